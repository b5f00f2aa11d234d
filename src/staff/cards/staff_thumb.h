// The cell in which every list shows a girl, or the pieces that make one: "Staff/StaffHeadCard".
// It is 176 x 200, and 26 higher with her name; lists step by 188 x 228.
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
  Ref<StorageItem> pieceBean;  // shown if there is no girl; only with `SHOW_TYPE_NONE`
  SHOW_TYPE showType = SHOW_TYPE_NONE;
  GIVEN_TYPE givenType = GIVEN_SOLO;
  callbackObj callObj;  // gets the girl who was tapped; none for pieces
  int needPower = 0;    // energy that the job takes
  bool isShowName = false;
  bool isTipStarUpgrade = false;
  bool marksNewStory = false;  // see `hasNewStoryHere`
};

class StaffThumb : public GridItem {
 public:
  // Sprites by the index of her quality: the ground, and two kinds of strips on it. "Dianyuan": staff.
  static const Array<std::string> staffbgnames, staffbgnames1, staffbgnames2;

  // ---- filling
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setStaffBean(const Ref<StaffBean>& girl, const Ref<StorageItem>& piece, SHOW_TYPE showType, GIVEN_TYPE picking,
                    callbackObj onClick);
  void setType(SHOW_TYPE view);
  void refreshUI();            // also by itself, every few frames
  void shrinkTo(float scale);  // outside a list; what would be too small to read is larger, or gone

  // ---- marks
  void setTip(int energy);  // warns if she hasn't that much energy
  void setSelected(bool selected);
  void setStarTip(bool flag);  // the mark of a star within reach is withdrawn: it stays off whatever is asked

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

  // ---- named by the template
  Ptr<Sprite> bg_Bar, heartBg;
  Ptr<Sprite> item_Type_Job_bar, item_Type_Job_jobBar, item_Type_Power_PowerBar, item_Type_Property_PropertyBar;
  Ptr<Sprite> item_Type_Fight_FightBar, item_Type_Fight_FightBar0;

  // ---- found by their names
  Ptr<UIDovPlayer> paintNode;
  Ptr<Label> label_GiveStaffName;
  List<Ptr<Node>> rareLists;
  Ptr<Node> obj_NewFlag, obj_NewStory, sprite_Select;
  Ptr<Sprite> obj_Tip;
  Ptr<Label> label_Tip;

  Ptr<Node> obj_Picec;  // the piece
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

  Ptr<Node> ob_ft, ob_ftt;  // ft: fight, ftt: her team in it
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
