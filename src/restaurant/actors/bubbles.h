// The pictures of the bubbles over people and furniture, and how they are put up.
#pragma once
#include "anim/paint_node.h"
#include "restaurant/actors/prefabs.h"

namespace game::Bubble {

inline constexpr const char* file = "qipao2.bin";
enum Action { plain = 0, icons = 1, opening = 2, tinted = 3, burst = 4, speech = 8 };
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

inline bool isShown(const Ptr<PaintNode>& bubble) { return bubble && bubble->node->active(); }

}  // namespace game::Bubble
