// The gallery's pages of the girls' cells and cards. They show a made-up player, who has one girl of every kind.
#pragma once
#include "engine/scene/node.h"
#include "model/girls/staff_bean.h"

namespace game {

struct UserBean;

class StaffPage : public Component {
 public:
  void onCreate() override;
  void onDestroy() override;

  StaffList girls;

 private:
  Ref<UserBean> player_;
};

class StaffCellPage : public StaffPage {
 public:
  void pickOne();
  void pickSeveral();
  void pickFighter();
  void refill();

  void onStart() override;

 private:
  void takePick(const Ref<Record>& picked);
};

class StaffCardPage : public StaffPage {
 public:
  void showNext();
  void previewTraining();
  void addStar();

  void onStart() override { showNext(); }

  int shown = 4;  // index in `girls`
};

}  // namespace game
