/*
 * Does the lookups and sums on the data that figures of one model share. Searches by name take the
 * first match and answer a missing name with null or -1; logging it is left to the caller, through
 * missSkin() and missAction(). Attachments keep their computed corners, so that drawing needs only
 * the placing of the bone.
 */
#include "engine/figure/skeleton_data.h"

#include <algorithm>

#include "engine/core/log.h"

namespace game {

void Attachment::UpdateOffset() {
  const Placing placing = Placing::of(Vec3(place), rotation, {scale.x, scale.y, 1});
  const Rect& r = region.drawn;
  corners[0] = placing({r.x, r.y});
  corners[1] = placing({r.right(), r.y});
  corners[2] = placing({r.right(), r.top()});
  corners[3] = placing({r.x, r.top()});
}

void Skin::add(int slot, const std::string& name, const Ref<Attachment>& attachment) {
  if (slot < 0) badIndex(slot, long(slots_.size()));
  if (size_t(slot) >= slots_.size()) slots_.resize(size_t(slot) + 1);
  // A known name is replaced where it stands, so the order of the entries doesn't change.
  for (Entry& entry : slots_[size_t(slot)])
    if (entry.name == name) {
      entry.attachment = attachment;
      return;
    }
  slots_[size_t(slot)].push_back({name, attachment});
}

Ref<Attachment> Skin::get(int slot, const std::string& name) const {
  for (const Entry& entry : entries(slot))
    if (entry.name == name) return entry.attachment;
  return nullptr;
}

const std::vector<Skin::Entry>& Skin::entries(int slot) const {
  static const std::vector<Entry> none;
  // A negative slot becomes a huge size_t and gets the empty list, like a slot beyond the last one
  // filled.
  return size_t(slot) < slots_.size() ? slots_[size_t(slot)] : none;
}

Vec4 FigureKeys::at(float time) const {
  // Needs at least one key, and as many values as times. Keys 10 at time 0 and 30 at time 2 give
  // 15 at time 0.5: the share is 0.25. Outside the keys the nearest value holds.
  const size_t next = size_t(std::upper_bound(times.begin(), times.end(), time) - times.begin());
  if (next == 0) return values.front();
  if (next == times.size()) return values.back();
  const Vec4 &a = values[next - 1], &b = values[next];
  const float share = (time - times[next - 1]) / (times[next] - times[next - 1]);
  return {a.x + (b.x - a.x) * share, a.y + (b.y - a.y) * share, a.z + (b.z - a.z) * share, a.w + (b.w - a.w) * share};
}

Ref<Skin> SkeletonData::GetSkin(const std::string& name) const {
  for (const Ref<Skin>& skin : skins)
    if (skin->name == name) return skin;
  return nullptr;
}

namespace figures {
template <class Items>
int numberOf(const Items& items, const std::string& name) {
  const auto found = std::find_if(items.begin(), items.end(), [&](const auto& item) { return item.name == name; });
  return found == items.end() ? -1 : int(found - items.begin());
}
}  // namespace figures

void SkeletonData::missSkin(const std::string& name) const {
  // A model without bones counts as missing altogether, and a message for each of its skins would
  // only repeat that.
  if (!bones.empty()) Log::write(Log::error, "Skin not found: " + name);
}

void SkeletonData::missAction(const std::string& action) const {
  if (!bones.empty()) Log::warnMissing("action " + action + " in " + name);
}

int SkeletonData::FindAnimationId(const std::string& name) const { return figures::numberOf(actions, name); }
int SkeletonData::findBone(const std::string& name) const { return figures::numberOf(bones, name); }
int SkeletonData::findSlot(const std::string& name) const { return figures::numberOf(slots, name); }

}  // namespace game
