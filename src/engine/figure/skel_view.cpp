/*
 * Draws a skeleton, posed by an animation state, as textured quads. Time moves in step(), called
 * by onFrame() or by the owner; emit() then takes the pose, dresses the slots and writes the
 * quads. setModel() comes before the calls about actions, which use the skeleton, and before
 * borrow(), whose state it would replace.
 */
#include "engine/figure/skel_view.h"

#include "engine/draw/batch.h"
#include "engine/scene/clock.h"

namespace game {

void SkelView::setModel(const Ref<SkeletonData>& data, const Ref<Texture>& picture) {
  picture_ = picture;
  skeleton_ = make<Skeleton>(data);
  state_ = make<AnimationState>(data);
  fubenflag = false;
  index_ = -1;
}

// The state's model must have the same bones and slots, because apply() uses its indices on this
// skeleton.
void SkelView::borrow(const Ref<AnimationState>& state) {
  state_ = state;
  fubenflag = true;
}

void SkelView::setAnimationIndex(int index) {
  if (index != index_) setAnimationIndexForce(index);
}

void SkelView::setAnimationIndexForce(int index) {
  index_ = index;
  // Too high a number is only logged. The state then keeps its present action and still calls
  // `complete`.
  if (index >= int(skeleton_->data->actions.size())) skeleton_->data->missAction(std::to_string(index));
  state_->set(0, index, loop);
}

int SkelView::FindAnimationId(const std::string& name) const { return skeleton_->data->FindAnimationId(name); }

void SkelView::step(float seconds) {
  if (state_ && !fubenflag) state_->advance(seconds * timeScale);
}

void SkelView::apply(float) {
  if (state_) state_->apply(*skeleton_);
}

void SkelView::repaint() {
  if (!skeleton_) return;
  dress();
  skeleton_->place();
}

void SkelView::onFrame() {
  if (logicflag) step(Clock::frameTime());
}

void SkelView::emit(Batch& batch) {
  if (!skeleton_) return;
  apply();
  // Comes after apply(), which resets the colours of the slots and what actions show in them.
  dress();
  batch.asOnePicture(colour().a, [this](Batch& to, float alpha) { write(to, alpha); });
}

void SkelView::write(Batch& batch, float alpha) {
  if (!batch.setTexture(picture_.get(), look().get())) return;
  skeleton_->colour = colour();
  skeleton_->colour.a = alpha;
  static std::vector<FigureQuad> quads;
  // The list is shared by all figures to save allocations, and draw() only appends to it.
  quads.clear();
  skeleton_->draw(quads);
  for (const FigureQuad& quad : quads) {
    // A region at y 0 with height 0.25 gets bottom 0.75 and top 1.
    const float left = quad.texture.x, right = quad.texture.right();
    // Regions of a figure's atlas are measured from the top.
    const float bottom = 1 - quad.texture.top(), top = 1 - quad.texture.y;
    const Pixel ink = batch.ink(quad.colour);
    const Vertex corners[] = {{quad.corners[0], {left, bottom}, ink},
                              {quad.corners[1], {right, bottom}, ink},
                              {quad.corners[2], {right, top}, ink},
                              {quad.corners[3], {left, top}, ink}};
    batch.quad(corners);
  }
}

void SkelView::copyFrom(const Component& source) {
  Widget::copyFrom(source);
  const auto& from = dynamic_cast<const SkelView&>(source);
  if (!from.skeleton_) return;
  setModel(from.skeleton_->data, from.picture_);
  if (from.skeleton_->skin()) skeleton_->SetSkin(from.skeleton_->skin());
  // Comes after SetSkin(), which empties the slots. Both skeletons have the same model, so the
  // slots match.
  for (size_t i = 0; i < skeleton_->slots.size(); ++i)
    skeleton_->slots[i].attachment = from.skeleton_->slots[i].attachment;
  if (from.index_ >= 0) setAnimationIndexForce(from.index_);
}

}  // namespace game
