// The pictures of the bubbles over people and furniture, and functions that create them.
#pragma once
#include "anim/paint_node.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "restaurant/actors/overhead.h"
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
  feelings = 9,
  ready = 10,    // looks like `opening`; for something that the player can collect
  settled = 11,  // looks like `tinted`; a tap on it does nothing
};
inline constexpr float tail = 65;  // how far the tip of a bubble's tail lies below its middle

// Adds a still frame of any file to the parent.
inline PaintNode* addPicture(Node* parent, const std::string& from, int action, int frame, Vec2 at) {
  PaintNode* picture = newPrefab<PaintNode>("vpaintnode");
  picture->create(parent, from, action, frame, 1);
  picture->node->setPosition(at);
  return picture;
}

// Adds a bubble, hidden at first. While its `logic` is called, its animation plays once and stays at the last frame.
inline PaintNode* add(Node* root, const std::string& name, Action action, int high, Overhead::Rank rank) {
  PaintNode* bubble = addPicture(root, file, action, 0, {0, float(high)});
  Overhead::of(root).hang(bubble->node.get(), rank);
  bubble->node->name = name;
  bubble->setAction(action);
  bubble->lastframestop = true;
  bubble->node->setActive(false);
  return bubble;
}

// Returns the ring round the bubble of work under way. It shows the progress, and closes when the work is done.
inline Sprite& ringOf(const PaintNode& bubble) { return *bubble.node->child<Sprite>("ring"); }

template <class T>
bool isShown(const Ptr<T>& part) {
  return part && part->node->active();
}

// Writes a text into a speech bubble and fits the bubble to it. The bubble grows upwards.
inline void write(PaintNode& bubble, Label& label, const std::string& text) {
  constexpr int rims = 36;
  constexpr float bottom = -39;
  label.setText(text);
  bubble.paint();
  if (bubble.texlist.empty()) return;  // the file is damaged
  Picture& sheet = *bubble.texlist[0];
  const Vec2 words = label.printedSize();
  sheet.setBorder({28, 26, 28, 26});
  sheet.setSize(std::max(int(words.x) + rims, 80), std::max(int(words.y) + rims * 2 / 3, 54));
  const Vec2 middle{0, bottom + float(sheet.height()) / 2};
  sheet.node->setPosition(middle);
  label.node->setPosition(middle);
}

}  // namespace game::Bubble
