// Makes a blueprint of the floor that is shown: a list of its pieces, and a picture.
#include "api/blueprints.h"
#include "api/feedback.h"
#include "api/main_screen.h"
#include "common/codecs.h"
#include "engine/host/files.h"
#include "engine/scene/clock.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/decoration/blueprints/blueprint_manager.h"
#include "restaurant/decoration/blueprints/details.h"
#include "restaurant/decoration/blueprints/layout_stage.h"
#include "restaurant/decoration/blueprints/zhuang_xiu.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/ui_help.h"

namespace game {

void MapArranging::tuzhi() {
  if (!hasFreeBlueprintSlot()) return UIHelp::showToast("存放图纸已达上限，请删除部分图纸后再试。");
  if (!jjconfignode->putDownIfPossible()) return UIHelp::showToast("当前家具无法摆放");
  start(&map, suoluetu());
}

static bool isInSnapshot(const MapLayer& map, const JiaJu& piece) {
  const bool upstairs = map.twocengflag;
  const int kind = piece.bigkind;
  if (piece.upflag != upstairs || kind == JiaJu::JJK_TREE || kind == JiaJu::JJK_WISHTREE) return false;
  if (kind == JiaJu::JJK_MEN || kind == JiaJu::JJK_LOUTI) return upstairs;
  return kind != JiaJu::JJK_ZHUANGSHI || Layouts::isShareable(Statics::TYPE_DECO, piece.smallkind);
}

static Camera* stageSnapshot(const MapLayer& map) {
  const bool upstairs = map.twocengflag;
  const Layouts::Framing framing = Layouts::framingOf({CellData::roomwidth, CellData::roomheight}, upstairs);
  Node* stage = LayoutStage::open();
  Node* holder = LayoutStage::addHolder(stage, framing);
  Node* backdrop = ResManager::getGameObject("allpre", "jiepingbg");
  backdrop->setParent(stage);
  backdrop->setPosition({});
  backdrop->setScale(2.4f);

  const Vec2 middle = LayoutStage::middleOf(framing);
  const auto shell = upstairs ? std::vector{map.upfloorlist, map.upwalllist, map.otherjjlist}
                              : std::vector{map.floorlist, map.walllist};
  for (const List<Ptr<JiaJu>>& fittings : shell)
    for (const Ptr<JiaJu>& fitting : fittings) fitting->painttotex(holder, middle);
  for (const Ptr<JiaJu>& piece : map.jjlist)
    if (isInSnapshot(map, *piece)) piece->painttotex(holder, middle);
  return LayoutStage::cameraOf(stage);
}

Routine MapArranging::suoluetu() {
  const Ptr<Camera> camera = stageSnapshot(map);
  LayoutStage::aim(*camera);
  co_await frameDrawn();
  const Array<byte> picture = asBytes(encodeJpeg(LayoutStage::takeAndClose(*camera)));
  const Ref<PomBlueprint> blueprint = Layouts::of(*map.gameData, map.twocengflag);
  blueprint->createTime = Clock::now();
  UIHelp::showBluePrintDetailsDialog(blueprint, BluePrintDetailsDialog::TYPE_UPLOAD, picture);
}

// ---- for developers: shows the miniature of this floor over the main screen for some seconds

void MapArranging::yulantu() {
  constexpr double secondsShown = 5;
  const Ref<PomBlueprint> blueprint = Layouts::of(*map.gameData, map.twocengflag);

  const Ptr<Picture> preview = newPrefab<Picture>("umodtex");
  preview->node->setParent(MainScreen::root());
  preview->node->setPosition({0, 5});
  preview->node->setScale(1);
  preview->setTexture(make<Texture>(Layouts::pictureWidth, Layouts::pictureHeight));
  preview->setSize(Layouts::pictureWidth, Layouts::pictureHeight);
  after(preview.get(), secondsShown, [preview] { destroy(preview->node.get()); });
  getyulantu(blueprint, preview->texture());
}

static Routine photograph(Ref<ZhuangXiu> miniature, Ref<Texture> tex) {
  co_await miniature->paizhao();
  if (tex) tex->load(Files::read(ZhuangXiu::picturePath()).value_or(""));
}

void MapArranging::getyulantu(const Ref<PomBlueprint>& blueprint, const Ref<Texture>& tex) {
  start(&map, photograph(make<ZhuangXiu>(blueprint), tex));
}

}  // namespace game
