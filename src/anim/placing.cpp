#include "anim/placing.h"

#include "engine/core/log.h"

namespace game {

void putUnder(Node& node, Node* die, Vec2 at) {
  node.setParent(die);
  node.setScale(1);
  node.setPosition(at);
}

Vec2 outlineShift(int wzindex) {
  static constexpr Vec2 pianyiarray[] = {{0, 0}, {0, 2}, {0, -2}, {2, 0}, {-2, 0}};  // pian yi: shifted
  if (wzindex < 0 || wzindex >= int(std::size(pianyiarray))) badIndex(wzindex, std::size(pianyiarray));
  return pianyiarray[wzindex];
}

std::string loggedSignOfLife() {
  Log::write(Log::normal, "dll");
  return "dll";
}

}  // namespace game
