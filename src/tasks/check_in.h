// The check-in sheet of a month. Each check-in claims the next reward, and missed days can be made up for.
#pragma once
#include "tasks/goal_screens.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class CheckInteface : public DialogBehaviour {
 public:
  static CheckInteface* getInstance() { return instance.get(); }
  static int getLastDay(int year, int month) { return Date::getLastDay(year, month); }

  void initList();
  void setData(const Array<Ref<RewardBean>>& rewards, int shownMonth, int days);
  void refreshState();
  void setCheckTip();
  void reflushButton();

  // ---- buttons. "CheckUp" means making up for a missed day, "Cat" paying for it with a card.
  void onEvent_CheckIn(Node*);
  void onEvent_CheckUp_Cat(Node*);
  void onEvent_CheckUp_Crystal(Node*);
  void onEvent_Tip(Node*);

  void onCreate() override;
  void onStart() override;
  void uiUpdate() override;
  void closeDialog(Node* obj) override;
  void clickNullZone(Node* obj) override;
  bool handleBackKey() override;

  static inline Ptr<CheckInteface> instance;
  Array<Ref<RewardBean>> data;
  int month = 0;  // 0 to 11
  int daySum = 0;
  int loginTime = 0, couldAddTime = 0;  // days checked in, and missed
  bool ischeck = false;                 // whether the player has checked in today

  Ptr<Label> label_Tip, label_TipCheckIn, label_TipCheckUp;
  Ptr<GridAdapter> uiGrid;
  Ptr<Node> item, obj_Check_Cat;
  Ptr<PellixButton> obj_Check;
  Ptr<PellixButtonCurrency> obj_Check_Crystal;

 private:
  callbackInt thenRefresh();
  int shownDay_ = 0;
};

struct CheckInItem_Data : GridItem_Data {
  int index = 0;
  Ref<RewardBean> bean;
  int vipflag = 1;  // above 1 if VIP players get the reward doubled
  int vipId = 1;    // the lowest VIP level that gets it doubled
};

class CheckInItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setRewardBean(int index, const Ref<RewardBean>& reward, int vipflag, int vipId);
  void setQuality(const Ref<RewardBean>& reward);
  void updateCountLabel(int count);
  void refreushFlag(int index);
  void onEvent_Icon(Node* icon, bool pressed) { explainWhilePressed(bean, icon, pressed); }

  void onCreate() override;

  List<Ptr<Sprite>> bgs;  // frames; index: quality
  Ptr<Sprite> spriteBG, sprite_Count, finishObject;
  Ptr<Label> label_Count, label_vip;
  Ptr<Node> obj_vipFlag;
  Ptr<UIDovPlayer> player;
  Ref<RewardBean> bean;
};

}  // namespace game
