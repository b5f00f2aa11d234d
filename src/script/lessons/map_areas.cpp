// The names that scripts use for things in the restaurant, and where these are.
#include <map>

#include "anim/paint_node.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "script/script_manager.h"
#include "text/ctu_tools.h"

namespace game {

namespace map_areas {

enum Piece { busyStove, idleStove, wishTree, counter, cabinet };
enum Part { itself, itsBubble, itsCook };
enum Flags {
  pressed = 1,
  inMap = 2,
  keepsNowobj = 4
};  // `keepsNowobj`: asking for this target leaves `nowobj` as it is

// Values of `teachshitubackkind`: what can be tapped.
enum Taps { asBefore, onCook, onStove, onBubble, onOthers, onCounterBubble, onCabinet = 20, onBusyStove = 30 };

struct Target {
  Piece piece;
  Part part;
  Rect around;  // relative to the position of `part`
  Taps taps;
  int flags = 0;
};

constexpr Rect bubble{-75, -75, 150, 150}, figure{-75, -50, 150, 200}, tall{-40, -20, 180, 300};

const std::map<std::string, Target> targets = {
    {"灶台气泡10", {busyStove, itsBubble, bubble, onBusyStove, pressed}},
    {"灶台气泡", {idleStove, itsBubble, bubble, onBubble, pressed}},
    {"完成气泡", {busyStove, itsBubble, bubble, onBubble, pressed | keepsNowobj}},
    {"打工摊位气泡", {counter, itsBubble, bubble, onCounterBubble, keepsNowobj}},
    {"做菜灶台", {busyStove, itself, figure, onStove}},
    {"厨师位置", {idleStove, itsCook, figure, onCook}},
    {"祈愿树", {wishTree, itself, tall, onOthers}},
    {"打工摊位", {counter, itself, tall, onOthers}},
    {"点击橱柜", {cabinet, itself, {-75, -20, 230, 200}, onCabinet, pressed}},
    {"灶台气泡inmap", {idleStove, itsCook, figure, asBefore, inMap}},
    {"灶台气泡inmap10", {busyStove, itsCook, figure, asBefore, inMap}},
    {"祈愿树inmap", {wishTree, itself, figure, onOthers, inMap}},
    {"打工摊位inmap", {counter, itself, figure, onOthers, inMap}},
};

// Indexes in `MapScenery::otherrect`.
const std::map<std::string, int> sceneryInMap = {{"神秘商店inmap", 0}, {"inmap炼金", 4}, {"传送阵inmap", 7}};
const std::map<std::string, int> scenery = {{"神秘商店", 0}, {"炼金角色", 4}, {"传送阵", 7}};

JiaJu* pieceOf(const MapLayer& map, Piece piece) {
  switch (piece) {
    case busyStove: return map.getChuFangMang();
    case idleStove: return map.getChuFangXian(0);
    case wishTree: return map.getWishTree();
    case counter: return map.getOneWaiMai();
    default: return map.huojia.get();
  }
}

Node* nodeOf(const JiaJu& piece, const Target& target) {
  if (target.part == itself) return piece.node.get();
  if (target.part == itsCook) return piece.chufangdechushi ? piece.chufangdechushi->node.get() : nullptr;
  const Ptr<PaintNode> over = target.piece == counter ? piece.work.dagongpaopaintnode : piece.paopaintnode;
  return over ? over->node.get() : nullptr;
}

}  // namespace map_areas

Rect ScriptManager::getAreaInMap(const std::string& areaname0) {
  using namespace map_areas;
  const std::string name = CTUTools::tojianti(areaname0);
  const MapLayer* map = MapLayer::shown();
  areaname.clear();
  pointedName_.clear();
  pointedAt_ = nullptr;
  areapressstate = false;
  if (name == "测试") return {0, 0, 300, 300};
  if (!map) return kNoArea;
  if (sceneryInMap.contains(name)) return MapScenery::otherrect[sceneryInMap.at(name)];
  if (scenery.contains(name)) {
    const Rect onMap = MapScenery::otherrect[scenery.at(name)];
    const Vec2 corner = node->toLocal(map->pmap->node->toWorld({onMap.x, onMap.y}));
    return {corner.x, corner.y, onMap.width, onMap.height};
  }
  if (!targets.contains(name)) return kNoArea;

  const Target& target = targets.at(name);
  const JiaJu* piece = pieceOf(*map, target.piece);
  Node* shown = piece ? nodeOf(*piece, target) : nullptr;
  if (!shown) return kNoArea;
  areapressstate = target.flags & pressed;
  if (!(target.flags & keepsNowobj)) nowobj = target.part == itsCook ? shown : piece->node.get();
  if (target.taps != asBefore) teachshitubackkind = target.taps;
  const Vec2 place = (target.flags & inMap ? map->pmap->node : node)->toLocal(shown->worldPosition());
  return {place.x + target.around.x, place.y + target.around.y, target.around.width, target.around.height};
}

}  // namespace game
