// The large card of one girl, "Staff/StaffShow", 340 x 500. It shows her figure on a background in the colour of her
// quality, her name, stars, rarity, hearts and level. It follows her record in every frame.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "anim/ui_dov_player.h"
#include "model/girls/staff_bean.h"
#include "staff/figure/staff_portrait.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/player_push_show.h"

namespace game {

// The bar at the bottom of the card. `None` also hides the hearts, which then stay hidden.
enum class STAFFSHOW { POWER, EXP, None };

class StaffShow : public Component {
 public:
  // ---- called by the screen that contains the card
  void setShowType(STAFFSHOW showType) { type = showType; }
  // `layer`: the group of the figure's skins that contains the bodies; always 1.
  virtual void setStaffBean(const Ref<StaffBean>& staff, int layer);
  void setExpBuff(float buff);          // levels that a training would add; 0 for none
  virtual void showStarAnim(int star);  // lets this star, counted from 1, drop into its place

  // ---- parts of the card
  void refreshInfo();
  void setStaffStar(int value);
  void setStaffQuality(int qualityIndex);
  void setStaffRare(int rareIndex);
  void setFavor() { setFavor(staffBean); }
  void setFavor(const Ref<StaffBean>& bean);
  // Returns the position of the filling in the heart that isn't complete yet, from -50 (empty) to 0 (full). A heart
  // that has just been completed stays full.
  static float heightOfFilling(float progress);
  void showAllLightStars();
  virtual void setExp();
  void setPowerEnergy();

  // ---- taps
  virtual void onEvent_Rename(Node*);
  void onEvent_Lock(Node*);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ref<StaffBean> staffBean;
  STAFFSHOW type = STAFFSHOW::EXP;

  // ---- set by the template
  Ptr<Node> suonode, suo, kaisuo;  // "suo": lock, "kaisuo": open lock. Null on a card without a lock
  float goalXLove = 0;             // x of the filling in the heart
  float figureScale = 1;
  int rosetteDepth = 200;  // depth of the rosette round the rarity; the wings are just below it

  // ---- found by name in the template
  Ptr<StaffPortrait> portrait;    // hidden on screens that show the girl's figure from the map instead
  Ptr<APaintNodeSkel> paintnode;  // the figure from the map; also shown if the girl has no portrait
  Ptr<Label> label_StaffName;
  Ptr<Node> reviseTran;                  // the button for renaming; null if the card has none
  List<Ptr<Node>> starList, starListDI;  // "di": background
  List<Ptr<Node>> rareList;
  Ptr<UIDovPlayer> ssrPlayerD, ssrStar;  // ornaments round the rarity
  Ptr<Node> obj_Fly;
  Ptr<UIDovPlayer> player_FlyLeft, player_RightLeft;

  Ptr<Picture> aerbeisi, aerbeisiguang;     // "Alps": the background behind the girl; "guang": its glow
  Ptr<Node> obj_Star;                       // contains the twinkling lights
  int aerbeisiindex = -1, lightIndex = -1;  // the qualities that the background and the lights show now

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
