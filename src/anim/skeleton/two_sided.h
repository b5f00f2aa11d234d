// A figure with a front and a back view, of which one is visible. The owner calls logic() to make it move.
#pragma once
#include "anim/skeleton/ui_skel_node.h"

namespace game {

class TwoSided : public Component {
 public:
  // ---- playing. With a `back` other than 0 the back view is shown. An action that is already playing isn't restarted.
  // Calling this again for an action that has ended doesn't set `isCurrEnd` again.
  void playAction(int id, bool loop, int back);
  void playActionGuang(int id, int back) { turn(back != 0); }  // for a glowing copy: only chooses the view
  void logic(float delta);
  void apply(float delta);        // computes the pose of the visible view; drawing also does this
  bool covers(Vec3 point) const;  // whether a part of the figure is drawn at this point of the world
  void zhengComplete(std::string action) { isCurrEnd = isCurrEnd || zhengmian->visible(); }
  void beiComplete(std::string action) { isCurrEnd = isCurrEnd || beimian->visible(); }
  void zhengHandleEvent(std::string event, int, std::string) { isEventDone = isEventDone || zhengmian->visible(); }
  void beiHandleEvent(std::string event, int, std::string) { isEventDone = isEventDone || beimian->visible(); }
  bool isCurrEnd = false;    // whether the visible view has come to the end of its action since playAction()
  bool isEventDone = false;  // whether the action of the visible view has sent an event since playAction()

  // ---- looks
  void setdepth(int depth);
  void setAlpha(int alpha) { setColour({1, 1, 1, float(alpha) / 255}); }  // 0 to 255
  void refresh() {
    zhengmian->applydrawcall();
    beimian->applydrawcall();
  }
  void backuppos() { paintnodebackposbackup = node->position(); }

  Ptr<UISkelNode> zhengmian, beimian;        // front, back
  Ref<AnimationState> zhengstate, beistate;  // those of this figure, or of the one that it copies
  int actionid = -1;
  bool loopflag = false;
  int zhengbei = 0;
  Vec3 paintnodebackposbackup;  // its position when it was created

 protected:
  void build(Node* parent, const Ref<SActionGroup>& front, const Ref<SActionGroup>& back);
  void setModels(const Ref<SActionGroup>& front, const Ref<SActionGroup>& back);  // for views that exist already
  bool wear(const std::string& skin);  // false if the model of a view has no such skin
  void turn(bool back);
  void setColour(Colour colour);

  // Copies the pose of another figure, without computing it again.
  void mirror(const TwoSided& other);
  // Also shifts the copy: it becomes one of four yellow ones (`copyIndex` 0 to 3) that make an outline.
  void glow(const TwoSided& other, int copyIndex, Vec3 pos);
  virtual void follow();                             // copies what else it shares with the other figure
  virtual Ptr<TwoSided> mirrored() const = 0;        // the figure that this one copies, or null
  virtual Ptr<TwoSided> half() const { return {}; }  // another figure that logic() also moves, or null

 private:
  void listen();
};

}  // namespace game
