// Shows a figure. Its pose is computed only when it is drawn, so a hidden figure costs nothing.
#pragma once
#include "engine/draw/texture.h"
#include "engine/draw/widget.h"
#include "engine/figure/animation_state.h"

namespace game {

class SkelView : public Widget {
 public:
  SkelView() { isPellixDrawCall = true; }

  void setModel(const Ref<SkeletonData>& data, const Ref<Texture>& picture);
  Ref<Skeleton> skeleton() const { return skeleton_; }
  Ref<AnimationState> state() const { return state_; }
  void borrow(const Ref<AnimationState>& state);  // shares the state of another figure, whose owner advances it

  // ---- actions by number, on track 0
  int AnimationIndex() const { return index_; }
  void setAnimationIndex(int index);       // does nothing if it is the present one
  void setAnimationIndexForce(int index);  // starts the action again, too
  int FindAnimationId(const std::string& name) const;
  bool loop = true;  // whether the next action loops

  // ---- time. With `logicflag` it runs with the frames, else the owner calls step()
  bool logicflag = true;
  bool fubenflag = false;  // fu ben: copy. The state belongs to another figure and isn't advanced here
  float timeScale = 1;
  void step(float seconds);

  // ---- the pose. Drawing does all this itself. Call it only to look at bones and slots before that
  void apply(float delta = 0);  // takes the pose from the state
  void repaint();               // fills the slots with dress() and places the bones
  void UpdateForce() {
    apply();
    repaint();
  }
  virtual void dress() {}  // for subclasses: puts what the figure holds into its slots

  Ref<Look> mymaterial() const { return look(); }  // for scripts

  void onFrame() override;
  void emit(Batch& batch) override;
  void copyFrom(const Component& source) override;

 private:
  void write(Batch& batch, float alpha);

  Ref<Texture> picture_;
  Ref<Skeleton> skeleton_;
  Ref<AnimationState> state_;
  int index_ = -1;
};

}  // namespace game
