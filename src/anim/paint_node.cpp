#include "anim/paint_node.h"

#include "anim/atlas/texture_packer.h"
#include "anim/sources.h"
#include "engine/draw/panel.h"
#include "engine/template/template.h"

namespace game {

// ---- set-up

void PaintNode::put(Node* die, Vec2 at) {
  node->setParent(die);
  node->setScale(1);
  node->setPosition(at);
  paintnodebackposbackup = node->position();
}

void PaintNode::take(Ref<Playerr> player, int action, int frame) {
  agdata = player;
  actionid = action;
  frameid = frame;
  depthkind = 1;
}

static Ref<Playerr> playerOf(const std::string& file) {
  auto player = make<Playerr>();
  player->init(file);
  player->setAction(0);
  return player;
}

void PaintNode::create(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk, int wzindex) {
  static constexpr Vec2 pianyi[] = {{0, 0}, {0, 2}, {0, -2}, {2, 0}, {-2, 0}};  // pian yi: shifted
  if (wzindex < 0 || wzindex >= int(std::size(pianyi))) badIndex(wzindex, std::size(pianyi));
  put(die, pianyi[wzindex]);
  take(agdata, actionid, frameid);
}

void PaintNode::create(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk, int wzindex, bool uiu) {
  useinuiflag = uiu;
  create(die, agdata, actionid, frameid, dpk, wzindex);
}

void PaintNode::create(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk) {
  create(die, agdata, actionid, frameid, dpk, 0);
}

void PaintNode::create(Node* die, Ref<Playerr> agdata, int actionid, int frameid, int dpk, bool uiu) {
  create(die, agdata, actionid, frameid, dpk, 0, uiu);
}

void PaintNode::create(Node* die, const std::string& agdataname, int actionid, int frameid, int dpk) {
  create(die, playerOf(agdataname), actionid, frameid, dpk, 0);
}

void PaintNode::create2(Node*, const std::string& agdataname, int actionid, int frameid, int) {
  take(playerOf(agdataname), actionid, frameid);
}

void PaintNode::create2(Node*, Ref<Playerr> agdata, int actionid, int frameid, int) { take(agdata, actionid, frameid); }

void PaintNode::onStart() { paint(); }  // else it would be seen one frame late

void PaintNode::copyFrom(const Component&) {
  if (!agdata) return;
  agdata = make<Playerr>(*agdata);  // else both would be stepped
  agdata->lastCallback = nullptr;
  paintactionid = paintframeid = -1;
}

// ---- choosing and playing

void PaintNode::logic() {
  const Ref<Playerr> player = agdata;
  player->playAction(player->currActionId, 0);
  if (player->isCurrEnd) {
    if (lastframestop)
      player->playBack();
    else
      onFinished();
  }
  actionid = player->currActionId;
  frameid = player->currFrameId;
}

void PaintNode::setAction(int a) {
  agdata->setAction(a);
  actionid = agdata->currActionId;
  frameid = agdata->currFrameId;
}

void PaintNode::setPaintNodeAction(int a, int loop) {
  agdata->setAction(a, loop);
  setFrameSpr(agdata->currActionId, agdata->currFrameId);
}

void PaintNode::setFrameSpr(int currActionId, int currentFrameID) {
  actionid = currActionId;
  setFrameSpr(currentFrameID);
}

void PaintNode::setFrameSpr(int currentFrameID) {
  frameid = currentFrameID;
  paint();
}

void PaintNode::setdata(PaintNode* texframe0) {
  actionid = texframe0->actionid;
  frameid = texframe0->frameid;
  if (const auto frame = frameOf(actionid, frameid)) show(*frame);
}

// ---- painting

Ref<Frame> PaintNode::frameOf(int action, int frame) const {
  if (!agdata) return nullptr;
  if (action == -1) return agdata->getFrame(frame);
  const auto shown = agdata->getAction(action);
  return shown ? shown->getFrame(frame) : nullptr;
}

void PaintNode::paint() {
  if (!agdata || (actionid == paintactionid && frameid == paintframeid)) return;
  paintactionid = actionid;
  paintframeid = frameid;
  const auto frame = frameOf(actionid, frameid);
  if (!frame) return;
  show(*frame);
  // A frame from the group's own table keeps the alphas of its modules until the next setAlpha.
  if (actionid != -1) setAlpha(myalpha);
  setdepth0(dp);
}

void PaintNode::paintforce() {
  paintactionid = paintframeid = -1;
  paint();
}

void PaintNode::show(const Frame& frame) {
  const int count = frame.modules.size();
  const TexturePacker* atlas = TexturePacker::ofScene();
  const int emptied = atlas ? atlas->timesEmptied() : 0;
  const auto fill = [&] {
    for (int i = 0; i < count; ++i) settex(*textureFor(i), *frame.modules[i], frame, size_t(i));
  };
  fill();
  // The atlas ran full on the way, and the places of the first modules are taken by others.
  if (atlas && atlas->timesEmptied() != emptied) fill();
  for (int i = count; i < texlist.size(); ++i) texlist[i]->node->setActive(false);
}

static Picture* newModulePicture(Node* parent) {
  static const std::string templatePath = "Prefabs/umodtex";
  Node* made = addChild(parent, templateNode(templatePath));
  made->ensure<modtex>();
  return made->get<Picture>();
}

Picture* PaintNode::textureFor(int i) {
  if (i == texlist.size()) {
    Picture* picture = newModulePicture(node.get());
    if (!shader.empty()) picture->setShader(shader);
    texlist.add(picture);
  }
  return &*texlist[i];
}

void PaintNode::settex(Picture& picture, Module& module, const Frame& frame, size_t i) {
  const Ref<Texture> texture = module.type == 0 && module.visible ? agdata->ag->getTex(this, module) : nullptr;
  picture.node->setActive(bool(texture));
  if (!texture) return;
  picture.setTexture(texture);
  picture.setAlpha(frame.moduleTransparency[i]);
  picture.node->ensure<modtex>()->a = frame.moduleTransparency[i];

  const bool packed = agdata->ag->drawsFromAtlas(this);
  const float shrunk = float(AnimationSources::shrunk(*texture));
  const float w = float(texture->width()) * shrunk, h = float(texture->height()) * shrunk;
  const Rect part =
      packed ? Rect{module.floatx, module.floaty, float(module.width), float(module.height)}
             : Rect{float(module.backx), float(module.backy), float(module.backwidth), float(module.backheight)};
  picture.setUv({part.x / w, (h - part.y - part.height) / h, part.width / w, part.height / h});
  picture.setSize(module.backwidth, module.backheight);

  // The screens are laid out for icons that lie one pixel further left when their width is even.
  const float odd = useinuiflag && agdata->ag->suituflag ? float(module.backwidth % 2 - 1) : 0;
  picture.node->setPosition({frame.locx[i] + module.halfW + odd, -frame.locy[i] - module.halfH});
  picture.node->setScale(Vec3(frame.moduleScaleX[i], frame.moduleScaleY[i], 1));
  picture.node->setRotation({0, 0, -frame.moduleFreeRotate[i]});
}

void PaintNode::paint1() {
  const auto frame = frameOf(actionid, frameid);
  if (!frame) return;
  for (int i = 0; i < std::min(frame->modules.size(), texlist.size()); ++i) texlist[i]->setTexture(Texture::black());
}

void PaintNode::painttotex(Node* gobj1, Node* gob, Vec2 midpos, int dp) {
  if (!node->active()) return;
  for (int i = 0; i < texlist.size(); ++i) {
    const Picture& from = *texlist[i];
    if (!from.node->active()) continue;
    Picture* still = newModulePicture(gob);
    still->setTexture(from.texture());
    still->setUv(from.uv());
    still->setSize(from.width(), from.height());
    still->setDepth(dp + i);
    still->node->setScale(from.node->scale());
    still->node->setPosition(from.node->position() + gobj1->position() - Vec3(midpos));
    still->node->setRotation(from.node->rotation());
  }
}

// ---- looks

void PaintNode::setdepth(int v) {
  dp = v;
  setdepth0(v);
}

void PaintNode::setdepth0(int v) {
  if (!node->active()) return;
  dp = v;
  if (depthkind != 1) {
    if (Panel* panel = node->get<Panel>()) panel->setDepth(v);
    return;
  }
  for (int i = 0; i < texlist.size(); ++i)
    if (texlist[i]->node->active()) texlist[i]->setDepth(v + i);
}

void PaintNode::setdepthandframe(int v) {
  paint();
  setdepth(v);
}

void PaintNode::setdepthkind(int dpk) {
  depthkind = dpk;
  if (dpk == 0) node->ensure<Panel>();
}

void PaintNode::setAlpha(int v) {
  myalpha = std::max(v, 0);
  const float alpha = float(myalpha) / 255;
  if (depthkind == 1) {
    for (const Ptr<Picture>& picture : texlist)
      if (picture->node->get<modtex>()->a != 0) picture->setAlpha(alpha);
  } else if (Panel* panel = node->get<Panel>()) {
    panel->setAlpha(alpha);
  }
}

void PaintNode::setColor(Colour c) {
  for (const Ptr<Picture>& picture : texlist)
    if (picture->node->get<modtex>()->a != 0) picture->setColour(c);
}

void PaintNode::setShader(const std::string& s) {
  shader = s;
  for (const Ptr<Picture>& picture : texlist) picture->setShader(s);
}

void PaintNode::setBaseScale(float sx, float sy) {
  scaleX = sx;
  scaleY = sy;
  setCurScale(sx, sy);
}

void PaintNode::setCurScale(float sx, float sy) {
  for (const Ptr<Picture>& picture : texlist) picture->node->setScale(Vec3(sx, sy, 1));
}

}  // namespace game
