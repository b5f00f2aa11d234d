// Shows a figure. Its pose is worked out when it is drawn, so a hidden one costs nothing and nobody has to ask for it.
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
  void borrow(const Ref<AnimationState>& state);  // shows what another figure does; its owner lets the time run

  // ---- actions by number, on track 0
  int AnimationIndex() const { return index_; }
  void setAnimationIndex(int index);       // the same number again changes nothing
  void setAnimationIndexForce(int index);  // starts anew
  int FindAnimationId(const std::string& name) const;
  bool loop = true;  // for the next action

  // ---- time: with `logicflag` that of the frames, else its owner calls step()
  bool logicflag = true;
  bool fubenflag = false;  // fu ben: copy. The state is borrowed and never advanced here
  float timeScale = 1;
  void step(float seconds);

  // ---- the pose. Drawing does all this by itself: call it only to look at bones and slots earlier.
  void apply(float delta = 0);  // that of the state
  void repaint();               // with what it holds
  void UpdateForce() { apply(), repaint(); }
  virtual void dress() {}  // puts on its slots what the figure holds

  Ref<Look> mymaterial() const { return look(); }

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
