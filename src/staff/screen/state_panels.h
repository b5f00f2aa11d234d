// The strip below the selected girl on the girls' screen. There is one panel for each thing that she may be doing.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct PomWork;

// ---- at home: a flag (button) for each kind of work

// The flags of other work are grey, but can still be tapped.
void lightJobFlag(const Node& flag, bool isCurrentJob);

class Staff_State_Job : public GridItem {
 public:
  void setStaffFlag(const Ref<StaffBean>& staffBean, int workType);
  void onEvent_buttonChangeWorkType(Node* obj);
  void changeWork(int i);

  void onCreate() override;

  List<Ptr<Node>> jobFlag;
  Ptr<Node> obj_SelectRect;  // marks the work to which an idle girl would return
  int targetWorkType = 0;
  Array<int> targetWork = {UserStaff::TYPE_COOK, UserStaff::TYPE_WAITER, UserStaff::TYPE_PROMOTER,
                           UserStaff::TYPE_STAFFROOM};
};

// ---- away: a panel with a countdown

class AwayPanel : public GridItem {
 public:
  virtual void setStaffBean(const Ref<StaffBean>& staff) { staffBean = staff; }
  void onCreate() override;

  Ref<StaffBean> staffBean;
  Ptr<Label> label_RemainTime;

 protected:
  void showTimeUntil(int64_t end);
  void showFinished();
};

class Staff_State_Trail : public AwayPanel {  // for work that will be added later
 public:
  void uiUpdate() override;
};

// ---- on an errand that brings something back

class ErrandPanel : public AwayPanel {
 public:
  virtual void onEvent_but_Finish(Node*) = 0;
  void onCreate() override;

  Ptr<UIDovPlayer> player;
  Ptr<Node> but_Finish;

 protected:
  void showIcon(int type, int id);
  void showErrand(Node* whileItLasts, std::optional<int64_t> end);  // `end`: none if the errand is finished
  void requestWorkOnce();

 private:
  int64_t askedAbout_ = -1;
};

class Staff_State_Explore : public ErrandPanel {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;
  void onEvent_but_AddSpeed(Node*);
  void onEvent_but_Finish(Node*) override;

  void onCreate() override;
  void uiUpdate() override;

  Ptr<Node> but_AddSpeed;
  Ptr<Label> label_NeedPrice;
};

class Staff_State_Order : public ErrandPanel {  // take-out
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;
  void onEvent_but_Finish(Node*) override;

  void onCreate() override;
  void uiUpdate() override;

  Ptr<Label> label_OrderSending;
};

class Staff_State_FamilyCook : public Staff_State_Order {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;
  void onEvent_but_Finish(Node*) override;
  void uiUpdate() override;
};

// ---- with a friend: a tap on the friend's picture leads to the friend's restaurant

class FriendPanel : public AwayPanel {
 public:
  void onEvent_ClickHead(Node*);
  virtual void onEvent_but_Event(Node*) {}

  void onCreate() override;
  void uiUpdate() override;

  Ptr<ImgNode> imgNode;
  int friendId = 0;  // 0 if the friend is unknown

 protected:
  void showFriend(int userId, int64_t pictureTime, int size);
};

class Staff_State_Borrow : public FriendPanel {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;
  void onEvent_but_Event(Node*) override;
  void uiUpdate() override;
};

class PartTimePanel : public FriendPanel {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;

  Ref<PomWork> goalWork;
};

class Staff_State_RequestWork : public PartTimePanel {
 public:
  void onEvent_but_Event(Node*) override;  // withdraws the request for work

  void onCreate() override;
  void uiUpdate() override;

  Ptr<Node> but_Center;
  bool isAutoFinish = false;  // whether an expired request was withdrawn automatically
};

class Staff_State_Working : public PartTimePanel {
 public:
  void onCreate() override;
  void uiUpdate() override;

  Ptr<Label> label_Working;
  Ptr<Node> but_Finish;  // always hidden, because the girl's shift ends by itself
};

}  // namespace game
