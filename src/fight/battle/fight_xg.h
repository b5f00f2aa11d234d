// xg, xiaoguo: an effect of the battle. The owner of the list that it is in updates it, and removes it when it is
// `over`.
#pragma once
#include "anim/paint_node.h"
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/text/label.h"

namespace game {

class FightControl;
class FightObject;

class FightXG : public Component {
 public:
  enum Kind { number, once, lasting };                            // values of `bigkind`
  enum NumberKind { missSign = -1, hpNumber = 0, mpNumber = 1 };  // values of `smallkind` for a number
  enum Strength { usual, critical };                              // values of `otherkind` for a number

  void create(int id, FightControl* fightControl, Node* target);
  // Shows a number. `from`: the fighter; `delayindex`: how many numbers the fighter already shows; `delaytotal`: the
  // value.
  void iinit(int kind, int subKind, int otherKind, FightObject* from, FightObject* to, int delayindex, int delaytotal);
  // Returns false if the value needs a number of its own.
  bool addSimultaneousHit(int kind, bool isCritical, int value);
  void iinit3buf(FightObject* from, const std::string& actionname);
  void iinit4fly(FightObject* from, const std::string& actionname, int high);
  void iinittoworld(FightObject* from, const std::string& actionname);
  void logic(float dt);
  void setdepth(int depth);
  void setAlpha(int alpha);  // sets the opacity of `paintnode`
  void setsmallkind(int subKind);
  static Vec2 xiuzheng(float x, float y) { return {x + y, (y - x) / 2}; }

  static inline Array<Ref<Font>> font;

  Ptr<Node> agroot, labelgen;
  Ptr<APaintNodeSkel> xgpaintnode;
  Ptr<PaintNode> paintnode;  // null unless a script sets it
  int fx = 0;                // fangxiang, direction: the frame of that
  Ptr<FightControl> fc;
  Ptr<FightObject> rolefrom, roleto;
  int bigkind = number, smallkind = 0, otherkind = 0;
  std::string actionname;
  bool over = false;

  // Moves the numbers of all fighters upwards, so that they don't cover each other. They stay below `ceiling`; a number
  // that finds no room ends.
  static void spreadNumbers(const List<Ptr<FightObject>>& fighters, float ceiling);

 private:
  Label* label() const { return labelgen->child<Label>("Label"); }
  Rect area() const;  // the area of a number at its present size
  void lift(float way);
  void add(int value);
  void zoom();
  void drift(int turn);
  void rise(float seconds, float wait);
  void grow(float from, float seconds, float wait);
  void play(Kind kind, FightObject* owner, const std::string& action, Vec3 at);

  int value_ = 0, font_ = 0;  // value and font of a number
  float age_ = 0;
};

}  // namespace game
