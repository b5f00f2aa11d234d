/*
 * Hands the widget's render queue and sorting order to the renderer on the same node, at the start
 * and again in each frame.
 */
#include "anim/particles/ui_particle_node.h"

#include "engine/template/template.h"

namespace game {

[[maybe_unused]] static const bool particlesNamed =
    (element("particles", [](Node& node) { node.add<UIParticleNode>(); }), true);

void UIParticleNode::onInit() {
  isPellixDrawCall = true;
  renderer = node->get<Renderer>();
  onSortingChange(0);
}

void UIParticleNode::onSortingChange(int) {
  const Ref<Look> shared = renderer ? renderer->sharedLook() : nullptr;
  // Without a renderer or a look there is nothing to set yet; the next frame tries again.
  if (!shared) return;
  shared->renderQueue = renderQueue();
  renderer->sortingOrder = sortingOrder();
}

}  // namespace game
