#include "ui/blocks/cells/head_icon.h"

#include "defs/item_types.h"
#include "engine/host/resources.h"
#include "ui/core/item_icons.h"

namespace game {

static constexpr float kFramedPicture = 170;  // frames are drawn for a picture this wide

Ref<ImgNodeData> ImgNodeData::defaultHead() {
  static auto* shared = new Ref<ImgNodeData>(make<ImgNodeData>());  // textures in static variables outlive main()
  if (!(*shared)->tex) (*shared)->tex = load<Texture>("NUI/default");
  return *shared;
}

void ImgNode::onCreate() {
  if (!data) setImageNodeData(ImgNodeData::defaultHead());
}

void ImgNode::setImageNodeData(const Ref<ImgNodeData>& shown) {
  if (!shown || shown == data) return;
  data = shown;
  node->get<Picture>()->setTexture(data->tex);
}

void HeadIcon::initWidget() {
  if (imgNode) return;
  imgNode = node->child<ImgNode>("ImgNode");
  player = node->child<UIDovPlayer>("rect");
}

void HeadIcon::setImgNode(const Ref<ImgNodeData>& imgData, int frameId) {
  initWidget();
  imgNode->setImageNodeData(imgData);
  setRect(frameId);
}

void HeadIcon::setRect(int id) {
  if (std::exchange(rectId, id) == id) return;
  const Picture* picture = imgNode->node->get<Picture>();
  UIUntils::initPlayerNode(player, Statics::TYPE_HEADRECT, id);
  player->setDepth(picture->depth() + 1);
  player->node->setScale(float(picture->width()) / kFramedPicture);
}

}  // namespace game
