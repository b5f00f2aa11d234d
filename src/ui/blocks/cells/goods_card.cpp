/*
 * Sets up the parts that cards of goods have in common: the background, the touch area, the
 * theme's badge and the lines with daily gains. The functions keep no state and find their parts
 * by fixed names below the node they are given, so a template that renames such a child must be
 * changed together with this code.
 */
#include "ui/blocks/cells/goods_card.h"

#include "defs/rules/furniture_traits.h"
#include "engine/text/label.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"

namespace game {

void GoodsCard::adaptCounter(const Node* screen) {
  using enum AdaptiveType;
  // A path that is listed twice is adapted in two steps, in this order.
  const std::pair<const char*, AdaptiveType> ways[] = {
      {"bg/bg_huawen", TYPE_BG_KEEPRATIO}, {"bg/Panel", TYPE_IMG_WIDTH},         {"bg/Panel", TYPE_IMG_HEIGHT},
      {"bg/bg_zhongjian", TYPE_IMG_WIDTH}, {"bg/bg_zhongjian", TYPE_IMG_HEIGHT}, {"bg/yeqianfenge", TYPE_IMG_WIDTH},
      {"bg/yeqianfenge", TYPE_TOP},        {"ContentGroup/IconGroup", TYPE_TL},  {"ContentGroup/TopTable", TYPE_TL},
  };
  for (const auto& [path, way] : ways) AdaptiveUI::adjustAdapter(screen->child(path), way);
}

void GoodsCard::chooseStage(const Node* card, int type) {
  using enum FurnitureTraits::Place;
  const FurnitureTraits* piece = traitsOf(type);
  // A type without traits is treated as something that hangs, so `piece` may be null here and
  // below.
  const bool hangs = !piece || piece->place == wallpaper || piece->place == onWall;
  const bool lies = piece && (piece->place == tile || piece->place == carpet);
  const char* stage = lies ? "shop_floor" : "shop_stage";
  card->child<Sprite>("Stage")->setSprite(hangs ? "shop_wall" : stage);
}

void GoodsCard::giveTouchBox(UIDovPlayer* picture) {
  picture->setBoxCollider(nullptr);
  auto* box = picture->node->ensure<Collider>();
  box->centre = {};
  box->size = {200, 150, 1};
}

UIDovPlayer* GoodsCard::addThemeBadge(Node* card, int themeId) {
  // The depth has to exceed `kPictureDepth`, which is 100, or the picture would cover the badge.
  constexpr int smallSign = 1, overThePicture = 200;
  UIDovPlayer* badge = PrefabLoader::addUIDovPlayer(card, true);
  badge->node->name = "Theme";
  UIUntils::initPlayerNode(badge, "Icon_theme", themeId, smallSign);
  badge->setDepth(overThePicture);
  badge->node->setPosition({-116, 0});
  PlayerPushShowHandler::addClickShowTheme(themeId, badge->node.get());
  return badge;
}

size_t GoodsCard::showDailyGains(const Node* card, const FurnitureDefBean& piece,
                                 std::initializer_list<float> heights) {
  // Both lines are hidden first, so that a card used again doesn't keep the gains of its previous
  // piece.
  card->child("ExpAdd")->setActive(false);
  card->child("PowerAdd")->setActive(false);
  // Event ids start at 1: id 1 is row 0, and id 0 gives -1, which means no gains.
  const int row = piece.eventId - 1;
  if (row < 0 || row >= Furniture_EventDef::datas.size()) return 0;
  const Furniture_EventBean& event = *Furniture_EventDef::datas[row];
  size_t shown = 0;
  for (const int effect : event.effType) {
    const bool isExp = effect == Furniture_EventDef::EXP_ADD;
    // Skips other effects, and further gains once each height has been used.
    if ((!isExp && effect != Furniture_EventDef::POWER_ADD) || shown == heights.size()) continue;
    Node* line = card->child(isExp ? "ExpAdd" : "PowerAdd");
    line->setActive(true);
    // Heights are given out in the order of the gains shown, not by kind. With heights 10 and -20,
    // a piece that brings only power has its line at 10, without a gap above it.
    line->setPosition({0, heights.begin()[shown++]});
    line->child<Label>("Label")->setText(filled("+{0}", event.Value) + textOf(LabelText::pointsADay));
  }
  return shown;
}

}  // namespace game
