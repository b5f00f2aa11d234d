// One figure: its pose and what its slots show.
#pragma once
#include "engine/figure/skeleton_data.h"

namespace game {

// A piece of a figure as it is drawn: a part of the atlas picture on four corners, in the order of Attachment's.
struct FigureQuad {
  Vec2 corners[4];
  Rect texture;  // share of the picture, from its top left
  Colour colour;
};

class Skeleton : public Record {
 public:
  struct Bone {
    Vec2 move;
    float turn = 0;
    Vec2 size{1, 1};
    Placing placing;  // in the figure; known after place()
  };
  struct Slot {
    Ref<Attachment> attachment;  // what skins and the game gave it
    bool overruled = false;      // the running action shows something else
    Ref<Attachment> shown;       // that
    Colour colour;
  };

  const Ref<SkeletonData> data;
  Colour colour;
  std::vector<Bone> bones;
  std::vector<Slot> slots;

  explicit Skeleton(const Ref<SkeletonData>& data);

  // With `all` every slot is emptied first and the skin becomes the current one. Without, it lies over the current
  // skin: where a slot shows one of that skin's attachments, it takes the new skin's of the same slot and name.
  void SetSkin(const Ref<Skin>& skin, bool all = true);
  void SetSkin(const std::string& name, bool all = true);
  Ref<Skin> skin() const { return skin_; }

  void setAttachment(int slot, const Ref<Attachment>& attachment) { slots.at(size_t(slot)).attachment = attachment; }
  Ref<Attachment> attachment(int slot) const { return slots.at(size_t(slot)).attachment; }
  Ref<Attachment> find(int slot, const std::string& name) const;  // in the current skin, else in "default"

  void setToFirstPose();
  void place();                                   // the bones, after a change of the pose
  void draw(std::vector<FigureQuad>& out) const;  // back to front

 private:
  void wear(const Ref<Skin>& skin);
  void wearOver(const Ref<Skin>& skin);

  Ref<Skin> skin_;
  const Ref<Skin> common_;  // what any figure of the model can show
};

}  // namespace game
