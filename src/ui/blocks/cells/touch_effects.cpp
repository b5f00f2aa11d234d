#include "ui/blocks/cells/touch_effects.h"

namespace game {

static constexpr double kSparkSeconds = 1, kTrailFadeSeconds = 2;

static List<Ptr<Particles>> particlesOf(const Node* node) {
  List<Ptr<Particles>> found;
  for (Particles* one : node->all<Particles>()) found.add(one);
  return found;
}

void ClickDownShow::onCreate() { particles = particlesOf(node.get()); }
void ClickDownShow::onStart() { destroy(node.get(), kSparkSeconds); }

void ClickDragShow::onCreate() { particles = particlesOf(node.get()); }
void ClickDragShow::onStart() {
  for (const Ptr<Particles>& one : particles) one->play();
}

void ClickDragShow::End() {
  setEnabled(false);  // onStart() mustn't run if the trail ends in the frame that created it
  for (const Ptr<Particles>& one : particles) one->stop();
  destroy(node.get(), kTrailFadeSeconds);
}

void ControlParticle::onStart() {
  renderer = node->get<Renderer>();
  onFrame();
}

void ControlParticle::onFrame() {
  const Ref<Look> look = renderer ? renderer->sharedLook() : nullptr;
  if (!look) return;
  look->renderQueue = renderQueue;
  if (runOnlyOnce) setEnabled(false);
}

}  // namespace game
