// Small widgets that several screens use: a switch, rolling digits, a row of dots, a skill's ring.
#pragma once
#include "engine/draw/picture.h"
#include "engine/scene/node.h"

namespace game {

class Label;
struct PomStaffSkill;
struct StaffBean;

// A switch with a picture for each state. A tap changes the state.
class UISwitchButton : public Component {
 public:
  Handlers<Node*, bool> onSelectedChange;  // called after a tap, not by setSelectedState()
  Ptr<Node> on;
  Ptr<Node> off;
  bool isON = false;

  void setSelectedState(bool flag);
  void onCreate() override { init(); }

 private:
  void init();
  void tapped(Node* clicked);
  bool isInit_ = false;
};

// Shows a skill's picture cut to a circle, without the rim of its tile.
void showRound(Picture& place, const Picture& tile);

// Digits that roll to their number as in a slot machine (laohuji).
class laohuji : public Component {
 public:
  static constexpr int ziheight = 22, ziwidth = 12;  // height and width of a digit
  static constexpr int gunv = 30;                    // frames for rolling to a new number

  void setnum(int num, bool gunflag);  // `gunflag`: whether the digits roll to it
  void onStart() override { init(); }
  void onFrame() override;

  int totalwei = 8;  // how many digits there are
  Ptr<Node> yitiao;  // a strip of ten digits: digit d is 22 x d below its top
  int nownum = 0;
  int tonum = 0;

 private:
  struct Strip {
    Ptr<Node> node;
    float speed = 0;  // per frame
  };
  void init();
  float placeOf(int strip, int number) const;
  std::vector<Strip> strips_;
};

// A thermometer and up to six dots, some of them lit. They show how often the heat of a stove was set (tiaowendian).
class tiaowendian : public Component {
 public:
  void setdian(int lit, int count);  // numbers of dots; -1, -1 hides them
  void setdepth(int depth);
  void setAlpha(int alpha);

  Ptr<Sprite> sign;
  Array<Ptr<Sprite>> dian;
  int now = -1;
  int total = -1;
};

// The ring (quan) over a girl's active skill while it cools down; meanwhile the skill can't be tapped.
class skilliconquan : public Component {
 public:
  void setStaffBean(const Ref<StaffBean>& girl, Node* skillIcon);
  void onFrame() override;

  Ptr<Node> quangen;      // the whole ring
  Ptr<Sprite> jindutiao;  // "progress bar": its filling is the remaining time
  Ptr<Sprite> jinduquan;  // its background
  Ptr<Label> namelabel, timelabel;
  Ref<StaffBean> staffbean;
  Ref<PomStaffSkill> skill;
  int64_t CdTime = 0;  // ms of a complete cool-down
  Ptr<Node> icon;

 private:
  void setCooling(bool cooling);
};

}  // namespace game
