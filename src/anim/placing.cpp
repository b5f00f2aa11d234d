/*
 * Places nodes below a parent and looks up outline shifts in a table, where a place outside 0 to 4
 * goes to badIndex() before the table is read.
 */
#include "anim/placing.h"

#include "engine/core/log.h"

namespace game {

void putUnder(Node& node, Node* parent, Vec2 at) {
  node.setParent(parent);
  node.setScale(1);
  node.setPosition(at);
}

Vec2 outlineShift(int place) {
  static constexpr Vec2 pianyiarray[] = {{0, 0}, {0, 2}, {0, -2}, {2, 0}, {-2, 0}};  // pian yi: shifted
  if (place < 0 || place >= int(std::size(pianyiarray))) badIndex(place, std::size(pianyiarray));
  return pianyiarray[place];
}

std::string logPatchMark() {
  Log::write(Log::normal, "dll");
  return "dll";
}

}  // namespace game
