// The pictures of the bubbles over people and furniture, and how they are put up.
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
  ready = 10,    // as `opening`, for what can be taken
  settled = 11,  // as `tinted`, with nothing left to tap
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
inline PaintNode* add(Node* root, const std::string& name, Action action, int high, Overhead::Rank rank) {
  PaintNode* bubble = addPicture(root, file, action, 0, {0, float(high)});
  Overhead::of(root).hang(bubble->node.get(), rank);
  bubble->node->name = name;
  bubble->setAction(action);
  bubble->lastframestop = true;
  bubble->node->setActive(false);
  return bubble;
}

// Of work under way: it closes with the work.
inline Sprite& ringOf(const PaintNode& bubble) { return *bubble.node->child<Sprite>("ring"); }

template <class T>
bool isShown(const Ptr<T>& part) {
  return part && part->node->active();
}

// One of speech fits its words, and grows upwards with them.
inline void write(PaintNode& bubble, Label& label, const std::string& text) {
  constexpr int rims = 36;
  constexpr float bottom = -39;
  label.setText(text);
  bubble.paint();
  if (bubble.texlist.empty()) return;  // a damaged file
  Picture& sheet = *bubble.texlist[0];
  const Vec2 words = label.printedSize();
  sheet.setBorder({28, 26, 28, 26});
  sheet.setSize(std::max(int(words.x) + rims, 80), std::max(int(words.y) + rims * 2 / 3, 54));
  const Vec2 middle{0, bottom + float(sheet.height()) / 2};
  sheet.node->setPosition(middle);
  label.node->setPosition(middle);
}

}  // namespace game::Bubble
