// What lies over a running battle: the clock, three buttons, the boss's bar and a card for each girl's ultimate.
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
  Ptr<Node> heizhezhao, guang;          // "black cover" until that is full; "glow" while she can cast
  Ptr<Node> stafftougen, skillicongen;  // tou: head, gen: root
  Ptr<PaintNode> toupaintnode, skilliconpaintnode;
  Ptr<Picture> texicon;  // shows the hidden icon, cut round
};

class FUI : public Component {
 public:
  void setFC(FightControl* control) { fc = control; }
  void init(const List<Ptr<FightObject>>& fighters);
  void setboss(FightObject* enemy);  // or none; the music follows
  void qiehuan();                    // "switch" to the next wave, in the dark
  void refreshbut();
  float getLowEdgeOfBar() const;  // of the clock and the boss's HP, at the top

  void changeSpeed();
  void changeAuto();
  void askToLeave();
  void stayForResult();  // he needn't choose any more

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
