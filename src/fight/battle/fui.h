// The screen over a running battle: the clock, three buttons, the boss's bar and a card for each girl's ultimate.
#pragma once
#include "anim/paint_node.h"
#include "engine/text/label.h"
#include "fight/battle/fight_control.h"

namespace game {

struct TipPoolDat;

class FUIskillcard : public Component {
 public:
  void setFO(FightObject* fighter);
  void setStaff(const Ref<StaffBean>& staff);

  void onCreate() override;
  void onFrame() override;

  Ptr<FightObject> fightobject;
  Ref<StaffBean> staffBean;
  Ptr<Sprite> neilitiao;                // neili tiao: the bar of her MP
  Ptr<Node> heizhezhao, guang;          // "black cover" until her MP is full; "glow" while she can cast
  Ptr<Node> stafftougen, skillicongen;  // tou: head, gen: root
  Ptr<PaintNode> toupaintnode, skilliconpaintnode;
  Ptr<Picture> texicon;  // shows the icon, which itself is hidden, in a circle
};

class FUI : public Component {
 public:
  void setFC(FightControl* control) { fc = control; }
  void init(const List<Ptr<FightObject>>& fighters);
  void setboss(FightObject* enemy);  // null for none; changes the music, too
  void qiehuan();                    // "switch": fades to black and starts the next wave
  void refreshbut();
  // The lower edge of the bar at the top, which has the clock and the boss's HP.
  float getLowEdgeOfBar() const;

  void changeSpeed();
  void changeAuto();
  void askToLeave();
  void stayForResult();  // closes the question of `askToLeave`

  void onCreate() override;
  void onFrame() override;

  Ptr<FightControl> fc;
  List<Ref<FightStarTask>> tasklist;
  Array<Ptr<FUIskillcard>> touarray;
  Ptr<FightObject> boss;
  Ptr<Node> bossnode, bossicongen;
  Ptr<PaintNode> toupaintnode;
  Ptr<Label> bosshplabel, timelabel;
  Ptr<Sprite> bosshptiao, autobut, jiasubut;
  Ptr<Node> pausebut;
  Ptr<Picture> mengban;  // the black cover

 private:
  void fitScreen();
  void showBossHp();
  Ref<TipPoolDat> question_;
};

}  // namespace game
