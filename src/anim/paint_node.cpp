/*
 * Turns an action and a frame number into pictures below the node and keeps them up to date. The
 * setters store the two numbers, and paint() skips its work when they equal the pair painted last.
 * For a new pair the frame is looked up in the group, show() fills one picture for each module,
 * and alpha and depth are applied again, because filling resets or adds pictures. The list of
 * pictures grows with the largest frame and isn't cut down here. A player must have been given
 * through create() or create2() before logic() or setAction() is called.
 */
#include "anim/paint_node.h"

#include "anim/atlas/texture_packer.h"
#include "anim/placing.h"
#include "anim/sources.h"
#include "engine/core/log.h"
#include "engine/draw/panel.h"
#include "engine/template/template.h"
#include "resources/ct_global.h"

namespace game {

// ---- set-up

void PaintNode::take(Ref<Playerr> player, int action, int frame) {
  agdata = player;
  paintactionid = paintframeid = -1;  // forces a repaint, since the same numbers may now mean another picture
  actionid = action;
  frameid = frame;
  depthkind = onPictures;
}

static Ref<Playerr> playerOf(const std::string& file) {
  auto player = make<Playerr>();
  player->init(file, /*enableFreeRotate=*/true, /*longImageArray=*/false, /*antiAlias=*/false, nullptr);
  player->setAction(0);
  return player;
}

void PaintNode::create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, int outlinePlace) {
  putUnder(*node, parent, outlineShift(outlinePlace));
  // Read after the node was placed, so it includes the outline shift, such as 2 up for place 1.
  paintnodebackposbackup = node->position();
  take(player, actionid, frameid);
}

void PaintNode::create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, int outlinePlace,
                       bool usedInUi) {
  useinuiflag = usedInUi;
  create(parent, player, actionid, frameid, depthKind, outlinePlace);
}

void PaintNode::create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind) {
  create(parent, player, actionid, frameid, depthKind, 0);
  initoverflag = true;
}

void PaintNode::create(Node* parent, Ref<Playerr> player, int actionid, int frameid, int depthKind, bool usedInUi) {
  useinuiflag = usedInUi;
  create(parent, player, actionid, frameid, depthKind);
}

void PaintNode::create(Node* parent, const std::string& groupName, int actionid, int frameid, int depthKind) {
  putUnder(*node, parent);
  create2(parent, groupName, actionid, frameid, depthKind);
}

// The numbers given here go to the node, while the new player stays at action 0. logic() copies
// the player's numbers over them, so call setAction() before playing another action.
void PaintNode::create2(Node*, const std::string& groupName, int actionid, int frameid, int) {
  take(playerOf(groupName), actionid, frameid);
}

void PaintNode::create2(Node*, Ref<Playerr> player, int actionid, int frameid, int) { take(player, actionid, frameid); }

void PaintNode::onStart() { paint(); }  // else the picture would appear one frame late

void PaintNode::copyFrom(const Component&) {
  if (!agdata) return;
  agdata = make<Playerr>(*agdata);  // a copy, else both nodes would step the same `Playerr`
  // The callback belongs to the source's owner, and the steps of the copy would call it too.
  agdata->lastCallback = nullptr;
  // With the source's numbers, paint() would take the copy for painted already.
  paintactionid = paintframeid = -1;
}

// ---- choosing and playing

void PaintNode::logic() {
  // Holds the player for the whole step, since a handler of onFinished may give the node another
  // one.
  const Ref<Playerr> player = agdata;
  // Naming the current action keeps its position, and a count of 0 leaves the player's own play
  // count as it is.
  player->playAction(player->currActionId, 0);
  if (player->isCurrEnd) {
    // The step has already gone back to frame 0. For an action of 4 frames, playBack() restores
    // frame 3, and as this happens before painting, frame 0 is never seen. The next step ends in
    // the same way, so the node stays there and onFinished isn't called.
    if (lastframestop)
      player->playBack();
    else
      onFinished();
  }
  // Only the numbers change here; onFrame() paints them.
  actionid = player->currActionId;
  frameid = player->currFrameId;
}

void PaintNode::setAction(int action) {
  agdata->setAction(action);
  actionid = agdata->currActionId;
  frameid = agdata->currFrameId;
}

void PaintNode::setPaintNodeAction(int action, int loop) {
  // The count doesn't stop logic(), which goes by isCurrEnd alone. It decides after which play the
  // player's isEnd becomes true, with 2 after the second.
  agdata->setAction(action, loop);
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

void PaintNode::setdata(PaintNode* other) {
  actionid = other->actionid;
  frameid = other->frameid;
  // This passes by the record of the frame painted last. If the numbers are new, the next paint()
  // fills the pictures again and then adds alpha and depth.
  if (const auto frame = frameOf(actionid, frameid)) show(*frame);
}

// ---- painting

Ref<Frame> PaintNode::frameOf(int action, int frame) const {
  // Null stands for a missing player as well as for an action outside the group, so callers have
  // to test the result.
  if (!agdata) return nullptr;
  if (action == -1) return agdata->getFrame(frame);
  const auto shown = agdata->getAction(action);
  return shown ? shown->getFrame(frame) : nullptr;
}

// Logs that a frame is missing. Frames below 0 aren't logged, because owners use them to show nothing. Nor are those of
// a damaged file, which was logged when it was read.
static void missFrame(const Playerr& player, int action, int frame) {
  if (frame < 0 || player.getFrameSum() == 0) return;
  Log::warnMissing("frame " + std::to_string(frame) + " of action " + std::to_string(action) + " in " +
                   player.ag->path);
}

void PaintNode::paint() {
  if (agdata) setFrameSpr0(actionid, frameid);
}

// Leaves `actionid` and `frameid` alone, so if other numbers are given here, the next onFrame()
// returns to the stored frame. It needs a player, which paint() tests for.
void PaintNode::setFrameSpr0(int currActionId, int currentFrameID) {
  if (currActionId == paintactionid && currentFrameID == paintframeid) return;
  // Stored before the lookup, so that a missing frame is logged once and not again in each
  // onFrame().
  paintactionid = currActionId;
  paintframeid = currentFrameID;
  const auto frame = frameOf(currActionId, currentFrameID);
  if (!frame) return missFrame(*agdata, currActionId, currentFrameID);
  show(*frame);
  // A frame from the group's own table keeps the alphas of its modules until the next setAlpha.
  if (currActionId != -1) setAlpha(myalpha);
  // Needed after show(), which may have added pictures or switched some on that setdepth0() passed
  // over while they were hidden.
  setdepth0(dp);
}

void PaintNode::paintforce() {
  paintactionid = paintframeid = -1;
  repaint();
}

void PaintNode::show(const Frame& frame) {
  const int count = frame.modules.size();
  const TexturePacker* atlas = TexturePacker::ofScene();
  const int emptied = atlas ? atlas->timesEmptied() : 0;
  const auto fill = [&] {
    for (int i = 0; i < count; ++i) settex(textureFor(i), frame.modules[i].get(), frame, i, 0, 0);
  };
  fill();
  // The atlas was full and was emptied meanwhile, so the positions of the first modules are no longer valid.
  if (atlas && atlas->timesEmptied() != emptied) fill();
  // Pictures left over from a larger frame are hidden and kept for later. With 5 in the list and 3
  // modules, those at 3 and 4 are switched off.
  for (int i = count; i < texlist.size(); ++i) texlist[i]->node->setActive(false);
}

static Picture* newModulePicture(Node* parent) {
  static const std::string templatePath = "Prefabs/umodtex";
  Node* made = addChild(parent, templateNode(templatePath));
  made->ensure<modtex>();
  return made->get<Picture>();
}

// `i` may be at most the length of the list, so new pictures have to be asked for in ascending
// order, as show() does.
Picture* PaintNode::textureFor(int i) {
  if (i == texlist.size()) {
    Picture* picture = newModulePicture(node.get());
    // setShader() reaches only the pictures that exist when it is called, so later ones get the
    // stored name here.
    if (!shader.empty()) picture->setShader(shader);
    texlist.add(picture);
  }
  return &*texlist[i];
}

// Returns the part of the texture that shows the module, as fractions from the bottom left. `packed`: the texture is
// the atlas.
static Rect placeOn(const Texture& texture, const Module& module, bool packed) {
  // Modules are measured in pixels of the full image, so the size of a shrunk texture is scaled up
  // again before dividing.
  const float shrunk = float(AnimationSources::shrunk(texture));
  const float w = float(texture.width()) * shrunk;
  const float h = float(texture.height()) * shrunk;
  const Rect part =
      packed ? Rect{module.floatx, module.floaty, float(module.width), float(module.height)}
             : Rect{float(module.backx), float(module.backy), float(module.backwidth), float(module.backheight)};
  // Modules count y from the top, the result from the bottom. In a height of 256, a module at y 0
  // that is 64 high gets y (256 - 64) / 256 = 0.75.
  return {part.x / w, (h - part.top()) / h, part.width / w, part.height / h};
}

void PaintNode::settex(Picture* tex, Module* module, const Frame& frame, int i, int offx, int offy) {
  if (!module) return;
  const Ref<Texture> texture = module->type == Module::TYPE_IMG ? agdata->ag->getTex(this, *module) : nullptr;
  tex->node->setActive(bool(texture));  // else the picture would go on showing a part of the previous frame
  if (!texture) return;
  const size_t at = size_t(i);
  tex->setTexture(texture);
  const float alpha = frame.moduleTransparency.at(at);
  // Kept apart from the picture's alpha, which setAlpha() overwrites, so that modules hidden by
  // the frame can still be told later.
  tex->node->ensure<modtex>()->a = alpha;
  tex->setAlpha(alpha);
  const bool packed = agdata->ag->drawsFromAtlas(this);
  tex->setUv(placeOn(*texture, *module, packed));
  tex->setOutline(packed ? module->outline : VisibleShape());
  tex->setSize(module->backwidth, module->backheight);

  // The screens are laid out for icons that lie one pixel further left when their width is even.
  const int odd = useinuiflag && agdata->ag->suituflag ? module->backwidth % 2 - 1 : 0;
  // The frame gives the top left corner with y downwards, but the picture is placed by its middle
  // with y upwards. A locx of 10 with halfW 8 gives x 18, and a locy of 20 with halfH 5 gives y
  // -25. Where `odd` applies, a width of 16 gives -1 and one of 17 gives 0.
  const Vec2 place{frame.locx[at] + module->halfW + float(offx + odd), float(offy) - frame.locy[at] - module->halfH};
  // The place is turned about the node and the picture by the same angle below, so the modules
  // keep their positions relative to each other.
  tex->node->setPosition(turn_ == 0 ? place : Placing::of({}, turn_, {1, 1, 1})(place));
  tex->node->setScale(Vec3(frame.moduleScaleX[at], frame.moduleScaleY[at], 1));
  tex->node->setRotation({0, 0, turn_ - frame.moduleFreeRotate[at]});
}

void PaintNode::settex1(Picture* tex, Module* module, const Frame&, int, int, int) {
  if (module) tex->setTexture(Texture::black());
}

void PaintNode::paint1() {
  // Works on pictures that exist already, so before the first painting it does nothing. The record
  // of the painted frame stays, so paint() leaves them black until the frame changes.
  const auto frame = frameOf(actionid, frameid);
  if (!frame) return;
  for (int i = 0; i < std::min(frame->modules.size(), texlist.size()); ++i)
    settex1(texlist[i].get(), frame->modules[i].get(), *frame, i, 0, 0);
}

void PaintNode::painttotex(Node* ground, Node* target, Vec2 middle, int depth) {
  if (!node->active()) return;
  for (int i = 0; i < texlist.size(); ++i) {
    const Picture& from = *texlist[i];
    if (!from.node->active()) continue;
    Picture* still = newModulePicture(target);
    still->setTexture(from.texture());
    still->setUv(from.uv());
    still->setSize(from.width(), from.height());
    still->setDepth(depth + i);
    still->node->setScale(from.node->scale());
    // A picture at (5, 0) with the ground at (100, 50) and a middle of (80, 50) lands at (25, 0).
    still->node->setPosition(from.node->position() + ground->position() - Vec3(middle));
    still->node->setRotation(from.node->rotation());
  }
}

// ---- looks

bool PaintNode::usesPanel() const { return CTGlobal::paneldepth && depthkind != onPictures; }

void PaintNode::setdepth(int depth) {
  // Stored here as well, because setdepth0() returns early for an inactive node. The next painted
  // frame then uses it.
  dp = depth;
  setdepth0(depth);
}

void PaintNode::setdepth0(int depth) {
  if (!node->active()) return;
  dp = depth;
  if (usesPanel()) {
    if (Panel* panel = node->get<Panel>()) panel->setDepth(depth);
    return;
  }
  // Hidden pictures keep their number, so with depth 10 and the second one hidden, the others get
  // 10 and 12.
  for (int i = 0; i < texlist.size(); ++i)
    if (texlist[i]->node->active()) texlist[i]->setDepth(depth + i);
}

void PaintNode::setdepthandframe(int depth) {
  setFrameSpr(actionid, frameid);
  setdepth(depth);
}

// Call this after create(), because take() sets the kind back to onPictures. The panel is added
// here, since setdepth0() and setAlpha() only look for one.
void PaintNode::setdepthkind(int kind) {
  depthkind = kind;
  if (kind == onPanel) node->ensure<Panel>();
}

void PaintNode::setAlpha(int alpha) {
  myalpha = std::max(alpha, 0);
  // The share replaces a module's own alpha instead of scaling it: 51 gives 0.2 for a module of
  // 0.5 too. Only an alpha of 0 is kept.
  const float share = float(myalpha) / 255;
  if (!usesPanel()) {
    for (const Ptr<Picture>& picture : texlist)
      if (picture->node->get<modtex>()->a != 0) picture->setAlpha(share);
  } else if (Panel* panel = node->get<Panel>()) {
    panel->setAlpha(share);
  }
  // Also runs for each newly painted frame of an action, because setFrameSpr0() calls setAlpha().
  refresh();
}

// Unlike the shader, the colour isn't stored; it goes to the pictures that exist now.
void PaintNode::setColor(Colour colour) {
  for (const Ptr<Picture>& picture : texlist)
    if (picture->node->get<modtex>()->a != 0) picture->setColour(colour);
  refresh();
}

void PaintNode::setShader(const std::string& name) {
  shader = name;
  for (const Ptr<Picture>& picture : texlist) picture->setShader(name);
}

void PaintNode::setBaseScale(float x, float y) {
  scaleX = x;
  scaleY = y;
  setCurScale(x, y);
}

// Lasts until the next painted frame, whose settex() takes the scales from the frame again.
void PaintNode::setCurScale(float x, float y) {
  for (const Ptr<Picture>& picture : texlist) picture->node->setScale(Vec3(x, y, 1));
}

void PaintNode::setTurn(float degrees) {
  if (turn_ == degrees) return;
  turn_ = degrees;
  // The turn is worked into each picture's place and angle, so the same frame has to be filled
  // again, which paint() would skip.
  paintforce();
}

}  // namespace game
