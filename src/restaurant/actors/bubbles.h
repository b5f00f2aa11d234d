// The pictures of the bubbles over people and furniture, and how they are put up.
#pragma once
#include "anim/paint_node.h"
#include "engine/text/label.h"
#include "restaurant/actors/prefabs.h"

namespace game::Bubble {

inline constexpr const char* file = "qipao2.bin";
enum Action {
  plain = 0,
  icons = 1,
  opening = 2,
  tinted = 3,
  burst = 4,
  work = 5,
  workIcons = 6,
  speech = 8,
  feelings = 9
};
inline constexpr float tail = 65;  // its tip lies so far below the middle

// A still frame of any file.
inline PaintNode* addPicture(Node* parent, const std::string& from, int action, int frame, Vec2 at) {
  PaintNode* picture = newPrefab<PaintNode>("vpaintnode");
  picture->create(parent, from, action, frame, 1);
  picture->node->setPosition(at);
  return picture;
}

// Hidden at first. If it is stepped, it plays once and stays.
inline PaintNode* add(Node* parent, const std::string& name, Action action, int high) {
  PaintNode* bubble = addPicture(parent, file, action, 0, {0, float(high)});
  bubble->node->name = name;
  bubble->setAction(action);
  bubble->lastframestop = true;
  bubble->node->setActive(false);
  return bubble;
}

template <class T>
bool isShown(const Ptr<T>& part) {
  return part && part->node->active();
}

// One of speech grows upwards with its text.
inline void write(PaintNode& bubble, Label& label, const std::string& text) {
  constexpr int rims = 34;
  label.setText(text);
  bubble.paint();
  Picture& picture = *bubble.texlist[0];
  const int height = label.height() + rims;
  picture.setBorder({0, 32, 0, 26});
  picture.node->setPosition(picture.node->position() + Vec3{0, float(height - picture.height()) / 2, 0});
  picture.setHeight(height);
}

}  // namespace game::Bubble
