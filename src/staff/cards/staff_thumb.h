// The cell that shows a girl in every list, or the pieces that make one: "Staff/StaffHeadCard". It is 176 x 200, and 26
// higher with the name. Lists place a cell every 188 x 228.
#pragma once
#include "anim/ui_dov_player.h"
#include "api/staff_cards.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/cells/heart_show.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct StaffThumb_Data : GridItem_Data {
  Ref<StaffBean> bean;
  Ref<StorageItem> pieceBean;  // shown if `bean` is null; only with `SHOW_TYPE_NONE`
  SHOW_TYPE showType = SHOW_TYPE_NONE;
  GIVEN_TYPE givenType = GIVEN_SOLO;
  callbackObj callObj;  // called with the tapped girl; null for pieces
  int needPower = 0;    // energy that the work costs
  bool isShowName = false;
  bool isTipStarUpgrade = false;
  bool marksNewStory = false;  // see hasNewStoryHere()
};

class StaffThumb : public GridItem {
 public:
  // Sprites by the girl's quality: the background, and two kinds of strips on it. "Dianyuan" means staff.
  static const Array<std::string> staffbgnames, staffbgnames1, staffbgnames2;

  // ---- filling
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setStaffBean(const Ref<StaffBean>& girl, const Ref<StorageItem>& piece, SHOW_TYPE showType, GIVEN_TYPE picking,
                    callbackObj onClick);
  void setType(SHOW_TYPE view);
  void refreshUI();  // also called every few frames
  // For use outside a list. Parts that would be too small to read are enlarged or hidden.
  void shrinkTo(float scale);

  // ---- marks
  void setTip(int energy);  // warns if the girl has less energy than this
  void setSelected(bool selected);
  // `flag` has no effect: the mark for a star within reach isn't used any more and stays off.
  void setStarTip(bool flag);

  // ---- parts of the views
  void setStar();
  void setJob();
  void setHeart(int qualityIndex);
  void setJobQuality(int qualityIndex);
  void setPowerQuality();
  void setFightQuality();

  void onEvent_buttonClick(Node*);

  void onCreate() override { initWidget(); }
  void onFrame() override;

  Ref<StaffBean> bean;
  Ref<StorageItem> pieceBean;
  callbackObj callObj;
  GIVEN_TYPE givenType = GIVEN_SOLO;
  SHOW_TYPE type = SHOW_TYPE_NONE;
  int needPower = -1;
  bool isSelected = false;
  bool isInit = false;
  bool isTellStar = false;
  bool marksNewStory = false;

  // ---- set by the template
  Ptr<Sprite> bg_Bar, heartBg;
  Ptr<Sprite> item_Type_Job_bar, item_Type_Job_jobBar, item_Type_Power_PowerBar, item_Type_Property_PropertyBar;
  Ptr<Sprite> item_Type_Fight_FightBar, item_Type_Fight_FightBar0;

  // ---- found by name in the template
  Ptr<UIDovPlayer> paintNode;
  Ptr<Label> label_GiveStaffName;
  List<Ptr<Node>> rareLists;
  Ptr<Node> obj_NewFlag, obj_NewStory, sprite_Select;
  Ptr<Sprite> obj_Tip;
  Ptr<Label> label_Tip;

  Ptr<Node> obj_Picec;  // shown for pieces
  Ptr<Sprite> sprite_Piece;
  Ptr<Label> label_Name;

  Ptr<Node> item_Star;
  Ptr<Label> item_Star_label;
  List<Ptr<Sprite>> itemstarsList;
  Ptr<Sprite> obj_StartUpgrade;

  Ptr<Node> obj_Job, obj_Lv, obj_Power, obj_Heart, obj_Property;
  List<Ptr<Node>> item_Type_Job_jobType;
  Ptr<Label> item_Type_Job_labelLv;
  Ptr<UIProgressNormal> powerProgress;
  Ptr<HeartShow> heartShow;
  Ptr<Sprite> sprite_Property;
  Ptr<Label> label_Property;

  Ptr<Node> ob_ft, ob_ftt;  // ft: fight, ftt: the girl's team in the fight
  Ptr<Sprite> ob_ft_icon1, ob_ft_lvnode, ob_ftt_team;
  Ptr<Label> ob_ft_lv, ob_ft_zl;  // zl, "zhanli": fight power

 private:
  void findMarks();
  void findViews();
  void showFace();
  void showBoxes();
  void showWork();
  void showAttribute(const std::string& icon, int value);
  void showFight();
  void showNewFlag();
  void checkStarUpgrade();
  void offerEnergy();
};

}  // namespace game
