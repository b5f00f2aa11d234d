// xg, xiaoguo: an effect of the battle. Whoever has it in a list steps it, and takes it out once it is `over`.
#pragma once
#include "anim/paint_node.h"
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/text/label.h"

namespace game {

class FightControl;
class FightObject;

class FightXG : public Component {
 public:
  enum Kind { number, once, lasting };                            // `bigkind`
  enum NumberKind { missSign = -1, hpNumber = 0, mpNumber = 1 };  // a number's `smallkind`

  void create(int id, FightControl* fightControl, Node* target);
  // A number: its kinds, whether it is critical, whose it is, its turn among several, its value.
  void iinit(int kind, int subKind, int otherKind, FightObject* from, FightObject* to, int delayindex, int delaytotal);
  bool takeIn(int kind, bool isCritical, int value);  // false if that needs a number of its own
  void iinit3buf(FightObject* from, const std::string& actionname);
  void iinit4fly(FightObject* from, const std::string& actionname, int high);
  void iinittoworld(FightObject* from, const std::string& actionname);
  void logic(float dt);
  void setdepth(int depth);
  void setAlpha(int alpha);  // of `paintnode`
  void setsmallkind(int subKind);
  static Vec2 xiuzheng(float x, float y) { return {x + y, (y - x) / 2}; }

  static inline Array<Ref<Font>> font;

  Ptr<Node> agroot, labelgen;
  Ptr<APaintNodeSkel> xgpaintnode;
  Ptr<PaintNode> paintnode;  // a script may give it one
  int fx = 0;                // fangxiang, direction: the frame of that
  Ptr<FightControl> fc;
  Ptr<FightObject> rolefrom, roleto;
  int bigkind = number, smallkind = 0, otherkind = 0;
  std::string actionname;
  bool over = false;

  // Fighters stand close, and numbers rise: those that would be in each other's way make room upwards, as far as there
  // is any.
  static void keepApart(const List<Ptr<FightObject>>& fighters, float ceiling);

 private:
  Label* label() const { return labelgen->child<Label>("Label"); }
  Rect area() const;  // of a number, as large as it has grown
  void lift(float way);
  void add(int value);
  void zoom();
  void drift(int turn);
  void rise(float seconds, float wait);
  void grow(float from, float seconds, float wait);
  void play(Kind kind, FightObject* owner, const std::string& action, Vec3 at);

  int value_ = 0, font_ = 0;  // of a number
  float age_ = 0;
};

}  // namespace game
