// A figure with a front and a back view, of which one is seen. Its owner lets the time run by logic().
#pragma once
#include "anim/skeleton/ui_skel_node.h"

namespace game {

class TwoSided : public Component {
 public:
  // ---- playing. `back`: not 0 shows that view. The action that runs already is not begun anew,
  // and a single one that is over doesn't end again.
  void playAction(int id, bool loop, int back);
  void playActionGuang(int id, int back) { turn(back != 0); }  // a copy only turns round
  void logic(float delta);
  void apply(float delta);        // works out the pose of the seen side; drawing does so by itself
  bool covers(Vec3 point) const;  // of the world: a part of the figure is drawn there
  void zhengComplete(std::string action) { isCurrEnd = isCurrEnd || zhengmian->visible(); }
  void beiComplete(std::string action) { isCurrEnd = isCurrEnd || beimian->visible(); }
  void zhengHandleEvent(std::string event, int, std::string) { isEventDone = isEventDone || zhengmian->visible(); }
  void beiHandleEvent(std::string event, int, std::string) { isEventDone = isEventDone || beimian->visible(); }
  bool isCurrEnd = false;    // the seen side has come to the end of a play since playAction
  bool isEventDone = false;  // likewise: the action has told of an event

  // ---- looks
  void setdepth(int depth);
  void setAlpha(int alpha) { setColour({1, 1, 1, float(alpha) / 255}); }  // 0 to 255
  void refresh() { zhengmian->applydrawcall(), beimian->applydrawcall(); }
  void backuppos() { paintnodebackposbackup = node->position(); }

  Ptr<UISkelNode> zhengmian, beimian;        // front, back
  Ref<AnimationState> zhengstate, beistate;  // their own, or those of the figure that this one mirrors
  int actionid = -1;
  bool loopflag = false;
  int zhengbei = 0;
  Vec3 paintnodebackposbackup;  // where it was put

 protected:
  void build(Node* parent, const Ref<SActionGroup>& front, const Ref<SActionGroup>& back);
  void take(const Ref<SActionGroup>& front, const Ref<SActionGroup>& back);  // into the views that are there
  bool wear(const std::string& skin);                                        // false if a view lacks it
  void turn(bool back);
  void setColour(Colour colour);

  // Does what another figure does, at no cost of its own.
  void mirror(const TwoSided& other);
  // Also stands beside it, as one of four yellow copies (0 to 3) that make an outline.
  void glow(const TwoSided& other, int copyIndex, Vec3 pos);
  virtual void follow();                             // takes over what else it shares with the one it mirrors
  virtual Ptr<TwoSided> mirrored() const = 0;        // that one, or none
  virtual Ptr<TwoSided> half() const { return {}; }  // one that this figure moves along with itself

 private:
  void listen();
};

}  // namespace game
