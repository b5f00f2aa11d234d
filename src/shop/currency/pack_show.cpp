#include "shop/currency/pack_show.h"

#include "api/shop.h"
#include "common/installation.h"
#include "text/lan.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

enum PackDisplay { plainItems = 1, itemsWithChances, droppedItems };  // values of a pack's `showPro`
static constexpr int kCellsInRow = 5, kCellWidth = 164;
static constexpr int kPackCell = 158, kPackCellWithBar = 182;  // heights of a cell, with the name below it

static bool isFiner(const Ref<RewardBean>& a, const Ref<RewardBean>& b) {
  return a->getItemQuality() > b->getItemQuality();
}
static bool isLikelier(const Ref<RewardBean>& a, const Ref<RewardBean>& b) { return a->baseProb > b->baseProb; }

static GridAdapter::Entries cellsOf(const P_PackDefBean& pack, decltype(isFiner) before) {
  RewardList sorted = pack.rewards.copy();
  exchangeSort(sorted, before);
  return entriesHolding(sorted, &RewardItem_Count_Data::bean);
}

static GridAdapter::Entries chancesOf(const P_PackDefBean& pack) {
  int total = 0;
  for (const int weight : pack.rewardsWeight) total += weight;
  GridAdapter::Entries entries;
  for (int i = 0; i < std::min(pack.rewards.size(), pack.rewardsWeight.size()); ++i) {
    const auto entry = make<PackShowProcentItem_Data>();
    entry->rewardBean = pack.rewards[i];
    entry->procent = float(pack.rewardsWeight[i]) / float(total);
    entries.add(entry);
  }
  exchangeSort(entries, [](const Ref<GridItem_Data>& a, const Ref<GridItem_Data>& b) {
    return isFiner(a.as<PackShowProcentItem_Data>()->rewardBean, b.as<PackShowProcentItem_Data>()->rewardBean);
  });
  return entries;
}

// ---- the dialog

PackShowDialog* UIHelp::showPackShowDialog(const Ref<P_PackDefBean>& bean) {
  auto* dialog = open<PackShowDialog>("PackShowDialog");
  if (dialog) dialog->setInfo(bean);
  return dialog;
}

void PackShowDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(445, 311);
  obj_Item = PrefabLoader::getPrefab("Tip/RewardItem_Count");
  but_AutoPick = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -279,
                                         [this](Node* obj) { onEvent_Confrim(obj); });
}

void PackShowDialog::setInfo(const Ref<P_PackDefBean>& bean) {
  const int display = bean->showPro;
  if (bean->ObtainType == P_PackDefBean::TYPE_OBTAINALL && display == plainItems) {
    Label_Title->setText("礼包内包含的物品");
    return list(cellsOf(*bean, isLikelier), obj_Item.get(), kPackCell);
  }
  if (bean->ObtainType != P_PackDefBean::TYPE_RANDOM || display < plainItems || display > droppedItems)
    return list({}, obj_Item.get(), kPackCell);
  Label_Title->setText(display == droppedItems ? "概率掉落的物品" : "礼包可能开出的物品");
  if (display == itemsWithChances) return list(chancesOf(*bean), obj_ProtItem.get(), kPackCellWithBar);
  list(cellsOf(*bean, isFiner), obj_Item.get(), kPackCell);
}

void PackShowDialog::list(const GridAdapter::Entries& entries, Node* cell, int cellHeight) {
  const int rows = (entries.size() + kCellsInRow - 1) / kCellsInRow;
  shrinkTo(std::max(rows, 1) * cellHeight);
  grid->clear();
  grid->setCell(kCellWidth, cellHeight);
  grid->setListData(entries, cell, GRID_TYPE_NONE, true);
  for (RewardItem_Count* plain : grid->node->all<RewardItem_Count>())
    addName(plain->node.get(), *plain->bean, cellHeight);
  for (PackShowProcentItem* rare : grid->node->all<PackShowProcentItem>())
    addName(rare->node.get(), *rare->rewardBean, cellHeight);
  if (rows == 1) centreRow(*grid);
}

// Makes the dialog lower, around its middle, if the list needs less room. Otherwise the sheet would be half empty.
void PackShowDialog::shrinkTo(int listHeight) {
  auto* list = grid->node->nearest<Panel>();
  const Vec4 window = list->baseRegion();
  const int spare = int(window.w) - listHeight;
  if (spare <= 0) return;
  list->setBaseRegion({window.x, window.y, window.z, float(listHeight)});
  node->child("Sweets")->setActive(false);
  for (const char* ground : {"Sheet", "Well"}) {
    auto* sprite = node->child<Sprite>(ground);
    sprite->setHeight(sprite->height() - spare);
  }
  const auto move = [](Node* part, int way) { part->setPosition(part->position() + Vec3{0, float(way) / 2, 0}); };
  for (Node* part : {node->child("Sheet"), node->child("Title"), node->all<PellixButtonClose>()[0]->node.get()})
    move(part, -spare);
  move(but_AutoPick->node.get(), spare);
}

void PackShowDialog::addName(Node* cell, const RewardBean& item, int cellHeight) {
  constexpr float top = 62, margin = 18;
  Node* name = addChild(cell, nameOfItem.get());
  name->setPosition({0, top + margin - float(cellHeight)});
  name->setActive(true);
  name->get<Label>()->setText(item.getItemName());
}

// ---- an item with its chance

void PackShowProcentItem::initWidget() {
  label_Count = node->child<Label>("Label");
  progress = node->child<UIProgressNormal>("Progress Bar");
  player = PrefabLoader::addUIDovPlayer(node.get(), true);
  touch(player->node.get()).press.set(this, &PackShowProcentItem::onEvent_Icon);
  bgs = List<Ptr<Node>>();
  for (int quality = 0; quality < kQualities; ++quality) bgs.add(qualityFrame(node.get(), quality));
}

void PackShowProcentItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<PackShowProcentItem_Data>();
  setRewardBean(temp->rewardBean);
}

void PackShowProcentItem::setRewardBean(const Ref<RewardBean>& bean) {
  rewardBean = bean;
  if (!bean) return node->setActive(false);
  setQuality(bean);
  showItemIcon(player, *bean, 107, 8);
  refreshInfo();
}

void PackShowProcentItem::setQuality(const Ref<RewardBean>& bean) {
  const int quality = bean->getItemQuality();
  for (int i = 0; i < kQualities; ++i) bgs[i]->setActive(i == quality);
  if (quality < 0 || quality >= kQualities) return;
  sprite_Count = bgs[quality]->child<Sprite>("count");
  UIUntils::setLabelEffect(label_Count.get(), kStyleOfQuality[quality], 24);
}

void PackShowProcentItem::refreshInfo() {
  label_Count->setText(std::to_string(rewardBean->copy()->getSum()));
  fitBadge();
  progress->setValue(temp->procent);
  progress->showText(general(double(roundEven(double(temp->procent * 100) * 10)) / 10) + "%");
}

void PackShowProcentItem::updateCountLabel(int count) {
  label_Count->setText(PellixStatic::isSarftVerstion ? std::to_string(count) : UIUntils::toShortCount(count));
  fitBadge();
}

// Makes the badge as wide as its number. It grows to the left.
void PackShowProcentItem::fitBadge() {
  constexpr int margins = 16, y = -43;
  fitAmountBadge(sprite_Count.get(), *label_Count, margins, y);
}

void PackShowProcentItem::onEvent_Icon(Node* pressed, bool state) {
  explainWhilePressed(make<RewardBean>(rewardBean->type, rewardBean->id, 0), pressed, state);
}

}  // namespace game
