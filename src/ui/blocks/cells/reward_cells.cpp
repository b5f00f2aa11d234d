/*
 * Shows items as an icon with an amount, in three kinds of cells that share the helpers at the
 * top. Each cell finds its child widgets first, then takes a RewardBean, which it keeps for later.
 * The two cells with an amount also open an explanation while their icon is pressed. Their
 * handlers read the kept bean, so it has to be set before a press.
 */
#include "ui/blocks/cells/reward_cells.h"

#include "api/pop_ups.h"
#include "defs/numbers/item_types.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- helpers for all cells that show items

Node* qualityFrame(const Node* cell, int quality) { return cell->child("BG/W" + std::to_string(quality)); }

void showItemIcon(const Ptr<UIDovPlayer>& icon, const RewardBean& item, int largest, int depth) {
  icon->setShowRectLimit(largest);
  UIUntils::initPlayerNode(icon, item.type, item.id);
  icon->setDepth(depth);
}

void fitAmountBadge(Sprite* badge, Label& amount, int margins, float y) {
  constexpr int narrowest = 42, middle = 37;
  // A text and margins of 70 together widen the badge to 70 and move the label left by half the
  // growth, to 37 - 14 = 23. Short amounts keep the narrowest width.
  const int width = std::max(amount.width() + margins, narrowest);
  if (badge) badge->setWidth(width);
  amount.node->setPosition({float(middle - (width - narrowest) / 2), y});
}

void explainWhilePressed(const Ref<RewardBean>& item, Node* icon, bool down) {
  // Called for both the press and the release; the release closes the explanation again.
  if (down) return UIHelp::showPlayerPushShow(item, icon, false);
  PlayerPushShow::closeDialog();
}

void showCurrencySign(int currencyType, Node* coin, Node* crystal, Node* heart) {
  coin->setActive(currencyType == Statics::TYPE_COINS);
  crystal->setActive(currencyType == Statics::TYPE_CRYSTALS);
  // The heart stands for every type that is neither coins nor crystals.
  heart->setActive(!coin->active() && !crystal->active());
}

void centreRow(GridAdapter& grid) {
  grid.scrollView->contentPivot = {0.5f, 0.5f};
  grid.resetPosition();
}

static std::string timesAmount(const RewardBean& item) { return "x" + std::to_string(item.finalSum); }

// ---- the cell with the item's name

void RewardItem::onCreate() {
  titleLabel = node->child<Label>("Name");
  countLabel = node->child<Label>("Number");
  // Starts with an empty list, since the index of a background in it has to equal the quality.
  bgs = List<Ptr<Node>>();
  for (int quality = 0; quality < kQualities; ++quality) bgs.add(qualityFrame(node.get(), quality));
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), true);
  touch(paintNode->node.get()).press.add(this, &RewardItem::onEvent_Icon);
}

void RewardItem::initItem(const Ref<GridItem_Data>& data) { setReward(data.as<RewardItem_Data>()->bean); }

static std::string shortItemName(const std::string& name) {
  constexpr int longest = 5;
  // Five characters are left as they are, while six become the first four and three dots.
  return length16(name) > longest ? cut16(name, 0, longest - 1) + "..." : name;
}

void RewardItem::setReward(const Ref<RewardBean>& item) {
  bean = item;
  titleLabel->setText(shortItemName(bean->getItemName()));
  countLabel->setText(timesAmount(*bean));
  showItemIcon(paintNode, *bean, 100, 100);
  setQuality(bean);
}

void RewardItem::setQuality(const Ref<RewardBean>& item) {
  const int quality = item->getItemQuality();
  // A quality outside the list hides all backgrounds.
  for (int i = 0; i < bgs.size(); ++i) bgs[i]->setActive(i == quality);
}

void RewardItem::setLabelColor(Colour color) {
  titleLabel->setColour(color);
  countLabel->setColour(color);
}

void RewardItem::onEvent_Icon(Node* pressed, bool state) {
  // Passes a new bean with an amount of 0, whereas the small cell passes its own one with the
  // amount.
  explainWhilePressed(make<RewardBean>(bean->type, bean->id, 0), pressed, state);
}

// ---- the small cell

void ItemRewardItem::onCreate() {
  label_Count = node->child<Label>("Label");
  player = node->child<UIDovPlayer>("player");
  touch(player->node.get()).press.add(this, &ItemRewardItem::onEvent_player_click);
}

void ItemRewardItem::onStart() { UIUntils::setLabelEffect(label_Count.get(), 7, 30); }

void ItemRewardItem::setRewardBean(const Ref<RewardBean>& item) {
  bean = item;
  label_Count->setText(timesAmount(*bean));
  showItemIcon(player, *bean, 64, 202);
}

void ItemRewardItem::onEvent_player_click(Node* pressed, bool state) { explainWhilePressed(bean, pressed, state); }

// ---- the icon on a sprite

void RectIcon::init() {
  BaseMono::init();
  bgSprite = node->get<Sprite>();
  iconPlayer = node->all<UIDovPlayer>(true).at(0);
}

void RectIcon::setRewardBean(const Ref<RewardBean>& item) {
  // Finds the sprite and the icon here, so the item can be set without an earlier call of init().
  init();
  bean = item;
  // The icon is limited to 65 on a sprite 100 wide, and lies one layer above it so that the sprite
  // doesn't cover it.
  showItemIcon(iconPlayer, *bean, toInt(0.65f * float(bgSprite->width())), bgSprite->depth() + 1);
}

}  // namespace game
