// What all figures of one model share: bones, slots, skins and actions.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/core.h"
#include "engine/figure/figure_atlas.h"
#include "engine/scene/values.h"

namespace game {

// A picture that a slot can show, placed on the slot's bone.
class Attachment : public Record {
 public:
  std::string name;
  std::string path;  // name of its region in the atlas; if there is none, the attachment shows nothing
  Vec2 place;
  float rotation = 0;
  Vec2 scale{1, 1};
  bool drawable = false;
  FigureRegion region;
  Vec2 corners[4];  // in the bone's units: bottom left, bottom right, top right, top left

  Ref<Attachment> clone() const { return make<Attachment>(*this); }
  void UpdateOffset();  // call it after changing place, rotation, scale or region
};

// Attachments by slot and name, in the order in which they were added.
class Skin : public Record {
 public:
  struct Entry {
    std::string name;
    Ref<Attachment> attachment;
  };

  std::string name;

  explicit Skin(std::string name = "") : name(std::move(name)) {}
  void add(int slot, const std::string& name, const Ref<Attachment>& attachment);
  Ref<Attachment> get(int slot, const std::string& name) const;  // null if there is none
  const std::vector<Entry>& entries(int slot) const;

 private:
  std::vector<std::vector<Entry>> slots_;
};

struct BoneData {
  std::string name;
  int parent = -1;  // index; parents come before their children. -1 = none
  Vec2 place;
  float turn = 0;
  Vec2 scale{1, 1};
};

struct SlotData {
  std::string name;
  int bone = 0;
  std::string attachment;  // its name in the first pose; "" = none
};

// Values at certain times, interpolated between them.
struct FigureKeys {
  int target = 0;  // index of the bone or slot
  std::vector<float> times;
  std::vector<Vec4> values;

  Vec4 at(float time) const;
};

struct FigureAction {
  struct Show {
    int slot = 0;
    std::vector<float> times;
    std::vector<std::string> names;
  };
  struct Event {
    float time = 0;
    std::string name;
    int number = 0;
    std::string text;
  };

  std::string name;
  float time = 0;
  std::vector<FigureKeys> turns, moves, sizes, colours;
  std::vector<Show> shows;
  std::vector<Event> events;
};

class SkeletonData : public Record {
 public:
  std::string name;  // for the log
  std::vector<BoneData> bones;
  std::vector<SlotData> slots;  // back to front
  List<Ref<Skin>> skins;
  std::vector<FigureAction> actions;

  Ref<Skin> GetSkin(const std::string& name) const;    // null if there is none
  void missSkin(const std::string& name) const;        // logs this, unless the whole model is missing
  void missAction(const std::string& action) const;    // the same for an action
  int FindAnimationId(const std::string& name) const;  // index of the first action of that name, or -1
  int findBone(const std::string& name) const;         // or -1
  int findSlot(const std::string& name) const;         // or -1
};

// Reads a model; throws with the place of the first error. When everything has been read, calls `collect` with each
// attachment, in the order of the text.
Ref<SkeletonData> ReadSkeletonData(std::string_view text, const Ref<FigureAtlas>& atlas, float scale = 1,
                                   const std::function<void(const Ref<Attachment>&)>& collect = {});

}  // namespace game
