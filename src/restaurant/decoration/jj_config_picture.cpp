// The picture of the piece in his hand: its layers, an outline round them, and a pale twin where it would land.
#include "restaurant/actors/bubbles.h"
#include "restaurant/decoration/jj_config_node.h"

namespace game {

static constexpr int kPaleAlpha = 120;

static Vec2 offsetOfCell(Vec2 cell) { return JiaJu::xiuzheng(cell.x * CellData::CELLW, cell.y * CellData::CELLH); }

// ---- making

void JJConfigNode::creatjjpaintnode(Ptr<JiaJu> jj) {
  for (const List<Ptr<PaintNode>>& pictures : {texframearray, centertexframearray, faguanglist, gezilist}) {
    for (const Ptr<PaintNode>& picture : pictures) destroy(picture->node.get());
    pictures.clear();
  }
  agdata = jj->agdata;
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
  if (piece.keepsUsersCell()) add(JiaJu::usersMark);
  const bool hasColour = size_t(piece.bigkind) < JiaJu::coloractionid.size();
  const int colour = hasColour ? JiaJu::coloractionid[size_t(piece.bigkind)] : -1;
  if (!isSeenFlat() || colour < 0) return;
  for (int cell = 0; cell < piece.cellw * piece.cellh; ++cell) add(colour);
}

// ---- turning

void JJConfigNode::setfangxiang(int v) {
  fx = v;
  nowjj->setfangxiang(v);
  nowjj->jjbean->direct = byte(v);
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
  const int ofUser = nowjj->keepsUsersCell() ? 1 : 0;
  for (int i = 0; i < gezilist.size(); ++i) {
    const int cell = i - ofUser;
    const Vec2 at =
        cell < 0 ? nowjj->xdstandpointarray[fx] : Vec2{float(cell / nowjj->cellh), float(cell % nowjj->cellh)};
    gezilist[i]->node->setPosition(offsetOfCell(at));
  }
}

// Under the middle of the piece, which is anchored at its leftmost cell.
Vec2 JJConfigNode::placeOfButtons() const {
  const int kind = nowjj->bigkind, width = nowjj->yuanshicellw;
  const bool hangs = kind == JiaJu::JJK_QIANGSHI || kind == JiaJu::JJK_QIANGSHI1;
  if (isWall(*nowjj) && (fx == 1 || fx == 2)) return {fx == 1 ? 35.f : -35.f, 25};
  if (hangs && fx == 1)
    return {float(qianshibutpianx[std::min(size_t(width), qianshibutpianx.size() - 1)]), float(25 * width)};
  if (hangs && fx == 2) return {float(30 * width - 65), 25};
  if (kind != JiaJu::JJK_ZHUANGSHI && kind != JiaJu::JJK_DITAN) return {};
  return offsetOfCell(Vec2{float(nowjj->cellw - 1), float(nowjj->cellh - 1)} * 0.5f);
}

// ---- looks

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

void JJConfigNode::setdepth(int dp) {
  const int solid = isSeenFlat() ? kPaleAlpha : 255;
  const auto show = [](const Ptr<PaintNode>& picture, int depth, int alpha) {
    picture->setdepth(depth);
    picture->setAlpha(alpha);
  };
  for (const Ptr<PaintNode>& mark : gezilist) mark->setdepth(dp - 2);
  for (const Ptr<PaintNode>& outline : faguanglist) show(outline, dp - 1, solid);
  for (int i = 0; i < texframearray.size(); ++i) {
    show(texframearray[i], dp + i, solid);
    show(centertexframearray[i], dp + i, kPaleAlpha);
  }
}

}  // namespace game
