// The large card of one girl, "Staff/StaffShow": her figure on a ground in the colour of her quality, and all that
// she has reached. It is 340 x 500, and follows her record in every frame.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "anim/ui_dov_player.h"
#include "model/girls/staff_bean.h"
#include "staff/figure/staff_portrait.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/player_push_show.h"

namespace game {

enum class STAFFSHOW { POWER, EXP, None };  // the bar at its foot. With none, her favour goes too, and stays away

class StaffShow : public Component {
 public:
  // ---- for the screen that holds it
  void setShowType(STAFFSHOW showType) { type = showType; }
  virtual void setStaffBean(const Ref<StaffBean>& staff, int layer);  // the scheme of her body is 1
  void setExpBuff(float buff);                                        // levels that a training would add; 0 for none
  virtual void showStarAnim(int star);                                // that star, from 1, drops into its place

  // ---- its parts
  void refreshInfo();
  void setStaffStar(int value);
  void setStaffQuality(int qualityIndex);
  void setStaffRare(int rareIndex);
  void setFavor() { setFavor(staffBean); }
  void setFavor(const Ref<StaffBean>& bean);
  // The heart that she is working on fills from below, -50 to 0; one that is just complete stays full.
  static float heightOfFilling(float progress);
  void showAllLightStars();
  virtual void setExp();
  void setPowerEnergy();

  // ---- the player's hand
  virtual void onEvent_Rename(Node*);
  void onEvent_Lock(Node*);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ref<StaffBean> staffBean;
  STAFFSHOW type = STAFFSHOW::EXP;

  // ---- named by the template
  Ptr<Node> suonode, suo, kaisuo;  // "suo": lock, "kaisuo": open lock. A card may do without
  float goalXLove = 0;             // place of the heart's filling
  float figureScale = 1;
  int rosetteDepth = 200;  // round the mark of rarity; the wings lie just below

  // ---- found by their names
  Ptr<StaffPortrait> portrait;    // hidden where her figure on the map is what he wants to see
  Ptr<APaintNodeSkel> paintnode;  // that figure; also of a girl without a portrait
  Ptr<Label> label_StaffName;
  Ptr<Node> reviseTran;                  // the button for a new name, if it has one
  List<Ptr<Node>> starList, starListDI;  // "di": ground
  List<Ptr<Node>> rareList;
  Ptr<UIDovPlayer> ssrPlayerD, ssrStar;  // round the mark of rarity
  Ptr<Node> obj_Fly;
  Ptr<UIDovPlayer> player_FlyLeft, player_RightLeft;

  Ptr<Picture> aerbeisi, aerbeisiguang;     // "Alps": the ground behind her; "guang": its glow
  Ptr<Node> obj_Star;                       // holds the twinkling lights
  int aerbeisiindex = -1, lightIndex = -1;  // the quality that these show

  Ptr<Node> love, heart1;
  Ptr<Label> label_HeartValue;
  Ref<PlayerPushShowHandler> iconHandler;
  float goalYLove = -50;

  Ptr<UIProgress> expProgress;
  Ptr<Label> label_Lv, label_LvMax;
  Ptr<UIProgressNormal> powerProgress;

 protected:
  virtual APaintNodeSkel* makeFigure();
  void showLevel(int level, int limit, int percent);
  void dropIntoPlace(Node* star);

 private:
  void findParts();
  void prepareRarity();
  void showLock();
};

}  // namespace game
