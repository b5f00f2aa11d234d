#include "engine/motion/spring.h"

#include "engine/draw/panel.h"
#include "engine/scene/clock.h"

namespace game {

void scrollPanel(Node* panelNode, Vec2 way) {
  panelNode->setPosition(panelNode->position() + Vec3(way));
  if (Panel* panel = panelNode->get<Panel>()) panel->setClipOffset(panel->clipOffset() - way);
}

void Spring::begin(Vec3 wanted, float howStrong) {
  target = wanted;
  strength = howStrong;
  setEnabled(true);
}

void Spring::advance(bool atOnce) {
  const Vec2 left = Vec2(target) - Vec2(node->position());
  const bool arrived = atOnce || left.length() < 0.5f;
  scrollPanel(node.get(), arrived ? left : left * (1 - std::exp(-strength * Clock::frameTime())));
  if (!arrived) return;
  setEnabled(false);
  finished();
}

void Spring::stop(Node* panelNode) {
  if (Spring* spring = panelNode->get<Spring>()) spring->setEnabled(false);
}

}  // namespace game
