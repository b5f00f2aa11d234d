// One figure: its pose and what its slots show.
#pragma once
#include "engine/figure/skeleton_data.h"

namespace game {

// A piece of a figure, ready to be drawn: part of the atlas picture on four corners, in the order of
// Attachment::corners.
struct FigureQuad {
  Vec2 corners[4];
  Rect texture;  // fractions of the picture, from its top left
  Colour colour;
};

class Skeleton : public Record {
 public:
  struct Bone {
    Vec2 move;
    float turn = 0;
    Vec2 size{1, 1};
    Placing placing;  // in the figure's units; computed by place()
  };
  struct Slot {
    Ref<Attachment> attachment;  // set by skins and by the game
    bool overruled = false;      // the present action shows `shown` instead
    Ref<Attachment> shown;       // null if the action shows nothing in this slot
    Colour colour;
  };

  const Ref<SkeletonData> data;
  Colour colour;
  std::vector<Bone> bones;
  std::vector<Slot> slots;

  explicit Skeleton(const Ref<SkeletonData>& data);

  // With `all`, empties every slot first and makes the skin the current one. Without it, lays the skin over the current
  // one: where a slot shows an attachment of the current skin, it gets the new skin's for the same slot and name.
  void SetSkin(const Ref<Skin>& skin, bool all = true);
  void SetSkin(const std::string& name, bool all = true);
  Ref<Skin> skin() const { return skin_; }

  void setAttachment(int slot, const Ref<Attachment>& attachment) { slots.at(size_t(slot)).attachment = attachment; }
  Ref<Attachment> attachment(int slot) const { return slots.at(size_t(slot)).attachment; }
  Ref<Attachment> find(int slot, const std::string& name) const;  // of the current skin, else of "default"

  void setToFirstPose();
  void place();                                   // places the bones; call it after changing the pose
  void draw(std::vector<FigureQuad>& out) const;  // back to front

 private:
  void wear(const Ref<Skin>& skin);
  void wearOver(const Ref<Skin>& skin);

  Ref<Skin> skin_;
  const Ref<Skin> common_;  // the skin "default", which all figures of the model can use
};

}  // namespace game
