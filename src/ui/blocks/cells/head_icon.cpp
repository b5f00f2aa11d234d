/*
 * Turns the bytes of a player's picture into textures and shows them with a frame round them.
 * setImgFromData() fills either `tex` or `gifTexList` of the record, and `isGif` tells the widget
 * which one to use. HeadIcon hands the record to its ImgNode, which sets a still texture once but
 * steps through an animation in onFrame(). Bytes that can't be decoded as a still picture end up
 * as the shared default picture.
 */
#include "ui/blocks/cells/head_icon.h"

#include "common/codecs.h"
#include "defs/numbers/item_types.h"
#include "engine/draw/sent_pictures.h"
#include "engine/host/resources.h"
#include "engine/scene/clock.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/item_icons.h"

namespace game {

static constexpr float kFramedPicture = 170;  // width of a picture at which its frame has its original size

// ---- the picture

Ref<ImgNodeData> ImgNodeData::defaultHead() {
  // A pointer, so that no texture is destroyed after main().
  static auto* shared = new Ref<ImgNodeData>(make<ImgNodeData>());
  // Tested on each call, so the texture is loaded at the first use and again if the shared record
  // has lost it.
  if (!(*shared)->tex) (*shared)->tex = load<Texture>("NUI/default");
  return *shared;
}

void ImgNodeData::setImgFromData(const Array<byte>& bytes) {
  if (Avatar::IsGif(bytes)) return setGifBytes(bytes, true);
  setPngBytes(bytes);
}

void ImgNodeData::setGifBytes(const Array<byte>& bytes, bool) {
  isGif = true;
  gifTexList = loadGif(viewOf(bytes));
  for (const Ref<MovingFrame>& frame : gifTexList) {
    frame->texture->setFilter(filterMode);
    frame->texture->setWrap(wrapMode);
  }
  // Without frames the size keeps its old value, 0 in a new record. That is why setImageNodeData()
  // tests the width before it divides by it.
  if (gifTexList.empty()) return;
  width = gifTexList[0]->texture->width();
  height = gifTexList[0]->texture->height();
}

void ImgNodeData::setPngBytes(const Array<byte>& bytes) {
  Pixels picture = decodeSentPicture(viewOf(bytes));
  setPng(picture.empty() ? defaultHead()->tex : make<Texture>(std::move(picture)));
}

void ImgNodeData::setPng(const Ref<Texture>& picture) {
  isGif = false;
  tex = picture;
  width = tex->width();
  height = tex->height();
}

void ImgNodeData::recycle() {
  // The default texture belongs to all records that fell back to it, so only the reference to
  // another texture is dropped.
  if (tex != defaultHead()->tex) tex = nullptr;
  gifTexList = nullptr;
}

// ---- the widget

void ImgNode::onCreate() {
  targetRenderer = node->get<Picture>();
  // A picture may have been set before the widget was created; it must not be replaced by the
  // default one.
  if (!data) targetRenderer->setTexture(ImgNodeData::defaultHead()->tex);
}

void ImgNode::setSize(int newWidth, int newHeight) {
  width = newWidth;
  height = newHeight;
}

// Still pictures are cut to a circle before they are sent to the server, animated ones aren't. So they are cut when
// they are shown.
static Ref<Look> middleDiscOf(const ImgNodeData& moving) {
  const auto disc = make<Look>();
  const float side = float(std::min(moving.width, moving.height));
  disc->shader = "Prefabs/fightui/yuanmack";
  // The shorter side decides. Frames of 200 x 100 give the scale {0.5, 1} and the offset {0.25,
  // 0}, which is the middle half of the width.
  disc->textureScale = {side / float(moving.width), side / float(moving.height)};
  disc->textureOffset = (Vec2{1, 1} - disc->textureScale) * 0.5f;
  return disc;
}

void ImgNode::setImageNodeData(const Ref<ImgNodeData>& shown) {
  // PlayerHead passes the same record in each frame. Without this test an animation would start
  // again every time.
  if (!shown || shown == data) return;
  data = shown;
  if (!targetRenderer) targetRenderer = node->get<Picture>();
  isPlaying = data->isGif;
  // A still picture gets no look, which also removes the disc that an earlier animation left on
  // this widget.
  targetRenderer->setLook(data->isGif && data->width > 0 ? middleDiscOf(*data) : nullptr);
  if (!data->isGif) return targetRenderer->setTexture(data->tex);
  // A row that is used again must not keep another player's picture if these frames are damaged.
  targetRenderer->setTexture(ImgNodeData::defaultHead()->tex);
  FinishedGetTextureList(0, targetRenderer->width(), targetRenderer->height(), true);
  updateTexture();
}

void ImgNode::FinishedGetTextureList(int loop, int w, int h, bool autoPlay) {
  loading = false;
  loopCount = loop;
  setSize(w, h);
  state = READY;
  if (rotateOnLoading) node->setRotation({});
  if (!autoPlay || !targetRenderer || !data || data->gifTexList.empty()) return;
  isPlaying = true;
  state = PLAYING;
  nowLoopCount = animIndex = 0;
  nextFrameTime = Clock::time() + data->gifTexList[0]->delay;
}

void ImgNode::updateTexture() {
  if (isMoving()) showFrame(0);
}

void ImgNode::onFrame() {
  if (!isMoving()) return;
  if (Clock::time() > nextFrameTime) {
    animIndex = (animIndex + 1) % data->gifTexList.size();
    // The index returns to 0 once per round. With a loopCount of 2 the second return stops the
    // animation, and the last frame stays visible because showFrame() isn't reached.
    if (animIndex == 0 && loopCount > 0 && ++nowLoopCount >= loopCount) {
      isPlaying = false;
      return;
    }
    nextFrameTime = Clock::time() + data->gifTexList[animIndex]->delay;
  }
  if (animIndex < data->gifTexList.size()) showFrame(animIndex);
}

void ImgNode::showFrame(int index) {
  targetRenderer->setTexture(data->gifTexList[index]->texture);
  targetRenderer->setSize(width, height);
}

// ---- the cell

void HeadIcon::initWidget() {
  if (imgNode) return;
  imgNode = node->child<ImgNode>("ImgNode");
  player = node->child<UIDovPlayer>("rect");
}

void HeadIcon::setImgNode(const Ref<ImgNodeData>& imgData, int64_t frameId) {
  initWidget();
  imgNode->setImageNodeData(imgData);
  setRect(int(frameId));
}

void HeadIcon::setRect(int id) {
  // Starts at -1, so the frame with id 0 is set up too. Later calls with the same id cost nothing.
  if (rectId == id) return;
  rectId = id;
  const Picture* picture = imgNode->node->get<Picture>();
  UIUntils::initPlayerNode(player, Statics::TYPE_HEADRECT, id);
  player->setDepth(picture->depth() + 1);
  // A picture 85 wide gives the frame a scale of 0.5.
  player->node->setScale(float(picture->width()) / kFramedPicture);
}

}  // namespace game
