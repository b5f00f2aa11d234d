/*
 * Holds the pose of one figure and turns it into quads. Skins fill the slots, an animation changes
 * bones and slots, place() works out where the bones lie, and draw() reads the result. After a
 * change to the bones, place() must run before draw(), or the old placings are drawn.
 */
#include "engine/figure/skeleton.h"

namespace game {

Skeleton::Skeleton(const Ref<SkeletonData>& data)
    : data(data), bones(data->bones.size()), slots(data->slots.size()), common_(data->GetSkin("default")) {
  if (common_) wear(common_);
  place();
}

void Skeleton::SetSkin(const std::string& name, bool all) {
  if (const auto found = data->GetSkin(name)) return SetSkin(found, all);
  data->missSkin(name);
}

void Skeleton::SetSkin(const Ref<Skin>& skin, bool all) {
  if (!skin) return;
  // Without a current skin there is nothing to lay over, so the new one becomes current, and slots
  // it doesn't fill keep what they have.
  if (!all && skin_) return wearOver(skin);
  if (all)
    for (Slot& slot : slots) slot.attachment = nullptr;
  wear(skin);
  skin_ = skin;
}

void Skeleton::wear(const Ref<Skin>& skin) {
  for (size_t i = 0; i < slots.size(); ++i) {
    const std::string& first = data->slots[i].attachment;
    if (first.empty()) continue;
    if (const auto found = skin->get(int(i), first)) slots[i].attachment = found;
  }
}

void Skeleton::wearOver(const Ref<Skin>& skin) {
  for (size_t i = 0; i < slots.size(); ++i)
    for (const Skin::Entry& entry : skin_->entries(int(i))) {
      // Compares with the current skin, which laying over doesn't change. A slot that already
      // shows another skin's attachment is therefore left alone.
      if (!slots[i].attachment || slots[i].attachment != entry.attachment) continue;
      if (const auto found = skin->get(int(i), entry.name)) slots[i].attachment = found;
      break;
    }
}

Ref<Attachment> Skeleton::find(int slot, const std::string& name) const {
  if (name.empty()) return nullptr;
  if (skin_)
    if (const auto own = skin_->get(slot, name)) return own;
  return common_ ? common_->get(slot, name) : nullptr;
}

void Skeleton::setToFirstPose() {
  for (Bone& bone : bones) bone = {};
  for (Slot& slot : slots) {
    slot.overruled = false;
    slot.colour = {};
  }
}

void Skeleton::place() {
  for (size_t i = 0; i < bones.size(); ++i) {
    Bone& bone = bones[i];
    const BoneData& first = data->bones[i];
    bone.placing = Placing::of(Vec3(first.place + bone.move), first.turn + bone.turn,
                               {first.scale.x * bone.size.x, first.scale.y * bone.size.y, 1});
    // The parent has been placed earlier in this loop. If it lies at (10, 0) and the child at (5,
    // 0), without turn or scale, the child ends at (15, 0).
    if (first.parent >= 0) bone.placing = bones[size_t(first.parent)].placing * bone.placing;
  }
}

void Skeleton::draw(std::vector<FigureQuad>& out) const {
  for (size_t i = 0; i < slots.size(); ++i) {
    const Slot& slot = slots[i];
    // An overruled slot with nothing in `shown` is hidden, even if it has an attachment.
    const Ref<Attachment>& shown = slot.overruled ? slot.shown : slot.attachment;
    if (!shown || !shown->drawable) continue;
    const Placing& placing = bones[size_t(data->slots[i].bone)].placing;
    FigureQuad& quad = out.emplace_back();
    for (int corner = 0; corner < 4; ++corner) quad.corners[corner] = placing(shown->corners[corner]);
    quad.texture = shown->region.texture;
    quad.colour = colour * slot.colour;
  }
}

}  // namespace game
