/*
 * Shows a doll as a fixed set of joints, each with one picture below it. create1() builds the
 * parts and links the node to an `APlayer`; logic() then advances the player and has setFrameSpr()
 * place the parts again if the action or frame changed. For each part, variantAt() combines the
 * frame with the doll's clothes, and cut() selects the piece of the shared texture.
 */
#include "anim/dolls/a_paint_node.h"

#include "engine/template/template.h"
#include "resources/ct_global.h"

namespace game {

// ---- set-up

void APaintNode::create1(Node* parent, Ref<APlayer> player, int outlinePlace) {
  putUnder(*node, parent, outlineShift(outlinePlace));
  agdata = player;
  aag = player->aag;
  frametex = aag->aTexture;
  actionid = player->currActionId;
  frameid = player->currFrameId;
  if (CTGlobal::paneldepth) {
    destroy(node->get<Sprite>());
    node->ensure<Panel>();
  }
  while (modlist.size() < kParts) addPart();
}

void APaintNode::create1(Node* parent, int schemeGroup, int scheme, int action, int outlinePlace) {
  constexpr int kDepth = 20;
  const auto player = make<APlayer>();
  player->init(AActionGroup::allPeople(), schemeGroup, scheme, kDepth);
  create1(parent, player, outlinePlace);
  // Set last, because the other create1() copies the player's action, which init() has just set to
  // 0.
  actionid = action;
}

void APaintNode::addPart() {
  Node* joint = addChild(node.get(), templateNode("Prefabs/umod"));
  modlist.add(joint->ensure<Widget>());
  modlist.last()->setAlpha(0);
  texlist.add(joint->child<Picture>("tex"));
  texlist.last()->setTexture(frametex);
}

// ---- drawing

void APaintNode::logic() {
  agdata->playAction(actionid, 0);
  if (agdata->currActionId != agdata->lastActionId || agdata->currFrameId != agdata->lastFrameId)
    setFrameSpr(agdata->currActionId, agdata->currFrameId);
}

void APaintNode::setFrameSpr(int currActionId, int currentFrameID) {
  if (aag->actions.empty()) return;  // the cast was damaged, which was logged when it was read
  const AFrame& frame = *aag->actions[currActionId]->frames[currentFrameID];
  actionid = currActionId;
  frameid = currentFrameID;
  // Goes over all parts, not only those that the frame places, so that leftovers from a longer
  // frame are hidden.
  for (int i = 0; i < modlist.size(); ++i) {
    const Ref<AModule> variant = variantAt(frame, i);
    modlist[i]->setAlpha(variant ? 1 : 0);
    if (!variant) continue;
    cut(*texlist[i], *variant);
    Node& joint = *modlist[i]->node;
    joint.setScale({frame.moduleScaleX[i], frame.moduleScaleY[i], 1});
    // The file has y down and clockwise angles, the scene has both the other way round, hence the
    // minus signs here and in the rotation.
    joint.setPosition({frame.locx[i], -frame.locy[i]});
    joint.setRotation({0, 0, -frame.moduleFreeRotate[i]});
  }
}

Ref<AModule> APaintNode::variantAt(const AFrame& frame, int place) const {
  if (place >= frame.modules.size() || frame.moduleTransparency[place] != 1) return nullptr;
  const AModule& slot = *frame.modules[place];
  const int variant = agdata->currScheme[slot.id];
  return variant != AScheme::kEmpty && agdata->currSchemeVisible[slot.id] == 1 ? slot.scheme[variant] : nullptr;
}

void APaintNode::cut(Picture& picture, const AModule& module) const {
  const float w = float(frametex->width()), h = float(frametex->height());
  const Rect image = aag->texrect.width > 0 ? aag->texrect : Rect{0, 0, w, h};
  // UVs start at the bottom left, but a module's position counts from the top left. In an unpacked
  // image of 1000 by 1000, a module of 50 by 80 at (100, 200) gets x = 0.1 and y = (1000 - 280) /
  // 1000 = 0.72.
  picture.setUv({(image.x + float(module.x)) / w, (image.top() - float(module.y + module.height)) / h,
                 float(module.width) / w, float(module.height) / h});
  picture.setSize(module.width, module.height);
  // Puts the reference point on the joint: for a module of 40 by 60 with the reference (10, 50),
  // the picture goes to (10, 20).
  picture.node->setPosition({module.halfW - float(module.refX), float(module.refY) - module.halfH});
}

// ---- looks

void APaintNode::setdepth(int depth) {
  if (CTGlobal::paneldepth) return node->ensure<Panel>()->setDepth(depth);
  // The parts take consecutive depths to keep their order: a depth of 20 uses 20 to 44.
  for (int i = 0; i < texlist.size(); ++i) texlist[i]->setDepth(depth + i);
}

void APaintNode::setAlpha(int alpha) {
  if (CTGlobal::paneldepth) return node->ensure<Panel>()->setAlpha(float(alpha) / 255);
  node->ensure<Sprite>()->setAlpha(float(alpha) / 255);
}

void APaintNode::setShader(const std::string& name) {
  shader = name;
  for (const Ptr<Picture>& picture : texlist) picture->setShader(name);
}

void APaintNode::reset() {
  for (const Ptr<Picture>& picture : texlist) picture->node->setPosition({});
}

void APaintNode::refresh() {
  for (const Ptr<Picture>& picture : texlist) picture->markChanged();
}

}  // namespace game
