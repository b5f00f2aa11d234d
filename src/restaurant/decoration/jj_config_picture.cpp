// The picture of the piece in the player's hand: its layers, an outline around them, and a pale copy where it would
// land.
#include <algorithm>

#include "engine/draw/window.h"
#include "engine/touch/buttons.h"
#include "model/beans/belongings/storage_furniture.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/actor_lists.h"

namespace game {

static constexpr int kPaleAlpha = 120;

static Vec2 offsetOfCell(Vec2 cell) { return JiaJu::xiuzheng(cell.x * CellData::CELLW, cell.y * CellData::CELLH); }

// ---- creation

void JJConfigNode::creatjjpaintnode(Ptr<JiaJu> piece) {
  for (List<Ptr<PaintNode>>* pictures : {&texframearray, &centertexframearray, &faguanglist, &gezilist, &takenMarks}) {
    for (const Ptr<PaintNode>& picture : *pictures) destroy(picture->node.get());
    pictures->clear();
  }
  agdata = piece->agdata;
  tint.clear();
  addMarks(*nowjj);
  for (int layer = 0; layer < agdata->cengnum; ++layer) {
    centertexframearray.add(addLayer(layer));
    texframearray.add(addLayer(layer));
    if (isSeenFlat()) continue;
    for (const Vec2 shift : pianyiarray) faguanglist.add(addLayer(layer, shift));
  }
  setshader(shaderyellow);
  faceTable();
}

PaintNode* JJConfigNode::addLayer(int layer, Vec2 at) {
  PaintNode* picture = newPrefab<PaintNode>("vpaintnode");
  picture->create(agroot.get(), agdata, nowjj->smallkind, nowjj->paintnodearray[layer]->frameid, 1);
  picture->node->setPosition(at);
  return picture;
}

void JJConfigNode::addMarks(const JiaJu& piece) {
  const auto add = [&](int action) { gezilist.add(Bubble::addPicture(agroot.get(), JiaJu::doorGroup, action, 0, {})); };
  if (piece.footprint.keepsUsersCell()) add(Footprint::usersMark);
  const bool hasColour = size_t(piece.bigkind) < Footprint::coloractionid.size();
  const int colour = hasColour ? Footprint::coloractionid[size_t(piece.bigkind)] : -1;
  if (!isSeenFlat() || colour < 0) return;
  for (int cell = 0; cell < piece.cellw * piece.cellh; ++cell) add(colour);
}

// ---- turning

void JJConfigNode::setfangxiang(int facing) {
  fx = facing;
  nowjj->setfangxiang(facing);
  nowjj->jjbean->direct = byte(facing);
  placeMarks();
  for (const List<Ptr<PaintNode>>& layers : {texframearray, centertexframearray})
    for (int i = 0; i < layers.size(); ++i) layers[i]->setFrameSpr(nowjj->smallkind, nowjj->paintnodearray[i]->frameid);
  const int kind = nowjj->bigkind;
  if (kind == JiaJu::JJK_GONGNENG || kind == JiaJu::JJK_WAIMAI || kind == JiaJu::JJK_DITAN)
    checkborder(Vec2{float(nowjj->cellx), float(nowjj->celly)} * CellData::CELLW);
  follow();
  guangreset();
  setdepth(pictureDepth);
  drop();
  butrootnode->setPosition(placeOfButtons());
}

void JJConfigNode::placeMarks() {
  const int ofUser = nowjj->footprint.keepsUsersCell() ? 1 : 0;
  for (int i = 0; i < gezilist.size(); ++i) {
    const int cell = i - ofUser;
    const Vec2 at =
        cell < 0 ? nowjj->xdstandpointarray[fx] : Vec2{float(cell / nowjj->cellh), float(cell % nowjj->cellh)};
    gezilist[i]->node->setPosition(offsetOfCell(at));
  }
}

void JJConfigNode::markTaken(const std::vector<Vec2>& cells, Vec2 landing) {
  constexpr int red = 8;
  while (takenMarks.size() < int(cells.size()))
    takenMarks.add(Bubble::addPicture(agroot.get(), JiaJu::doorGroup, red, 0, {}));
  for (int i = 0; i < takenMarks.size(); ++i) {
    const bool isUsed = i < int(cells.size());
    takenMarks[i]->node->setActive(isUsed);
    if (isUsed) takenMarks[i]->node->setPosition(landing + offsetOfCell(cells[size_t(i)] - cellOfActor(*nowjj)));
  }
}

// Returns the point below the middle of the piece. The piece itself is positioned by its leftmost cell.
Vec2 JJConfigNode::placeOfButtons() const {
  const int kind = nowjj->bigkind, width = nowjj->yuanshicellw;
  const bool hangs = kind == JiaJu::JJK_QIANGSHI || kind == JiaJu::JJK_QIANGSHI1;
  if (isWall(*nowjj) && isAtTheBack(fx)) return {fx == upperLeft ? 35.f : -35.f, 25};
  if (hangs && fx == upperLeft)
    return {float(qianshibutpianx[std::min(size_t(width), qianshibutpianx.size() - 1)]), float(25 * width)};
  if (hangs && fx == upperRight) return {float(30 * width - 65), 25};
  if (kind != JiaJu::JJK_ZHUANGSHI && kind != JiaJu::JJK_DITAN) return {};
  return offsetOfCell(Vec2{float(nowjj->cellw - 1), float(nowjj->cellh - 1)} * 0.5f);
}

// Returns the area that the layers cover, in the coordinates of the buttons' root.
Rect JJConfigNode::drawnArea() const {
  std::vector<Vec2> corners;
  for (const Ptr<PaintNode>& layer : texframearray)
    for (const Ptr<Picture>& part : layer->texlist) {
      const Rect area = part->area();
      if (!part->node->active()) continue;
      for (const Vec2 corner : {Vec2{area.x, area.y}, Vec2{area.right(), area.top()}})
        corners.push_back(butrootnode->toLocal(part->node->toWorld(corner)));
    }
  if (corners.empty()) return {};
  const auto [left, right] = std::ranges::minmax(corners, {}, &Vec2::x);
  const auto [low, high] = std::ranges::minmax(corners, {}, &Vec2::y);
  return {left.x, low.y, right.x - left.x, high.y - low.y};
}

// Returns how far the ring of buttons must move, so that it doesn't touch the buttons at the screen's edges. `reach` is
// the ring's size. It doesn't move far, so that it stays with its piece.
static Vec2 wayIntoReach(Vec2 middle, Vec2 reach) {
  constexpr float edge = 150, farthest = 130;
  const Vec2 free = Window::units() * 0.5f - reach - Vec2{edge, edge};
  const auto way = [=](float at, float room) {
    return std::clamp(std::clamp(at, -std::max(room, 0.f), std::max(room, 0.f)) - at, -farthest, farthest);
  };
  return {way(middle.x, free.x), way(middle.y, free.y)};
}

// Puts the buttons close around the picture, so that they hide as little as possible of what stands beside it.
void JJConfigNode::ringButtons() {
  constexpr float ring = 100, gap = 34, least = 84, most = 190;
  const Rect picture = drawnArea();
  if (picture.width <= 0) return;  // the picture hasn't been painted yet
  const auto reachOf = [=](float size) { return std::clamp(size / 2 + gap, least, most); };
  const Vec2 reach{reachOf(picture.width), reachOf(picture.height)};
  const Vec2 middle = picture.centre() + wayIntoReach(butrootnode->toWorld(picture.centre()), reach);
  const bool isNew = !butarray[BUT_NEXT]->node->active();
  for (int i = 0; i < butarray.size(); ++i) {
    const Vec3& way = butposarray[isNew && (i == BUT_FX || i == BUT_ALL) ? BUT_CHA : i];
    butarray[i]->node->setPosition({middle.x + way.x * reach.x / ring, middle.y + way.y * reach.y / ring});
  }
}

// Hides a warning that a button would partly cover, because it would look like a flaw of the button.
void JJConfigNode::showWarningsBesideButtons() {
  constexpr float touching = 68;
  for (const Ptr<JiaJu>& piece : maplayer->jjlist) {
    if (!Bubble::isShown(piece->gantanhaopaintnode)) continue;
    const Vec2 warning = butrootnode->toLocal(piece->gantanhaopaintnode->node->worldPosition());
    bool isCovered = false;
    for (const Ptr<Button>& button : butarray)
      isCovered |= button->node->activeInScene() && (Vec2(button->node->position()) - warning).length() < touching;
    piece->gantanhaopaintnode->setAlpha(isCovered ? 0 : 255);
  }
}

// ---- appearance

void JJConfigNode::guangreset() {
  for (int i = 0; i < faguanglist.size(); ++i) {
    const PaintNode& layer = *texframearray[i / int(pianyiarray.size())];
    faguanglist[i]->setFrameSpr(layer.actionid, layer.frameid);
  }
}

void JJConfigNode::setshader(const std::string& shader) {
  if (std::exchange(tint, shader) == shader) return;
  for (const Ptr<PaintNode>& outline : faguanglist) outline->setShader(shader);
}

void JJConfigNode::setdepth(int depth) {
  const int solid = isSeenFlat() ? kPaleAlpha : 255;
  const auto show = [](const Ptr<PaintNode>& picture, int at, int alpha) {
    picture->setdepth(at);
    picture->setAlpha(alpha);
  };
  for (const List<Ptr<PaintNode>>& marks : {gezilist, takenMarks})
    for (const Ptr<PaintNode>& mark : marks) mark->setdepth(depth - 2);
  for (const Ptr<PaintNode>& outline : faguanglist) show(outline, depth - 1, solid);
  for (int i = 0; i < texframearray.size(); ++i) {
    show(texframearray[i], depth + i, solid);
    show(centertexframearray[i], depth + i, kPaleAlpha);
  }
}

}  // namespace game
