#include "activity/trees/wish_tree.h"

#include "activity/trees/tree_requests.h"
#include "anim/ui_dov_player.h"
#include "api/feedback.h"
#include "api/help.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/shops.h"
#include "defs/rules/trees.h"
#include "model/player/blocks/various.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

WishTreeInterface* UIHelp::showWishTreeInterface() { return open<WishTreeInterface>("WishTree/WishTreeInterface"); }
WishTreeLevelupDialog* UIHelp::showWishTreeLevelupDialog() {
  return open<WishTreeLevelupDialog>("WishTree/WishLevelup");
}

Ref<RewardBean> wishedItem(int resId) {
  const WishTreeBean& row = *WishTreeDef::datas[resId];
  return make<RewardBean>(row.Type, row.ItemID, row.Number);
}

void showWishTreeIcon(const Ptr<UIDovPlayer>& tree) {
  tree->setDepth(200);
  tree->setShowRectLimit(58);
  UIUntils::initPlayerNode(tree, "Icon_function", 0, 0);
}

// ---- the screen

void WishTreeInterface::onCreate() {
  instance = this;
  lvzhiarray = Trees::levelEnds(Trees::wishExpFor);
  lvunlocklvarray = Array<int>(Trees::wishSlots);
  for (int slot = 0; slot < Trees::wishSlots; ++slot) lvunlocklvarray[slot] = Trees::wishSlotLevel(slot);
  setShowAnim(true);
  addCloseButton(585, 302);
  showWishTreeIcon(tree);
  PlayerPushShowHandler::addClickShow(make<RewardBean>(Statics::TYPE_MIC, Trees::dewId, 0),
                                      node->child("BoughtCrystal/Sprite"));
}

void WishTreeInterface::refreshIfOpen(int) {
  if (instance) instance->refreshUI();
}

int WishTreeInterface::getlv() {
  if (lvzhiarray.empty()) lvzhiarray = Trees::levelEnds(Trees::wishExpFor);
  return Trees::levelIn(lvzhiarray, ownTrees().wishTree->exp);
}

int WishTreeInterface::getlvnum(int playerLevel) const {
  return int(std::ranges::count_if(lvunlocklvarray.raw(), [=](int level) { return level <= playerLevel; }));
}

void WishTreeInterface::refreshUI() {
  const PomWishTree& own = *ownTrees().wishTree;
  const int level = getlv();
  lvlabel->setText(UIUntils::levelText(level));
  shuilabel->setText(filled("{0}/{1}", dewInStock(), Trees::dewLimit(level)));
  const int blessings = Trees::blessingLimit(level);  // friends can give more if strangers have been faster
  tishilabel->setText(filled("{0}/{1}", std::min(own.dailyWishSum, blessings), blessings));
  if (level < Trees::topLevel) {
    const int from = level == 0 ? 0 : lvzhiarray[level - 1];
    jingyan->showCount(own.exp - from, lvzhiarray[level] - from);
  } else {
    jingyan->setValue(1);
    jingyan->showText("MAX");
  }
  listSlots();
}

// Lists the open slots and the next locked one.
void WishTreeInterface::listSlots() {
  GridAdapter::Entries slots;
  for (int slot = 0; slot < Trees::wishSlots; ++slot) {
    const auto entry = make<WishTreeItem_Data>();
    slots.add(entry);
    if (getlv() < lvunlocklvarray[slot]) {
      entry->unlocklv = lvunlocklvarray[slot];
      break;
    }
    entry->index = slot;
    entry->bean = firstRow(ownTrees().wishTree->treeItems, [slot](auto& wish) { return wish.itemIndex == slot; });
  }
  fill(*grid, slots, gridItem.get());
}

void WishTreeInterface::onEvent_LevelUp() {
  if (getlv() >= Trees::topLevel) return UIHelp::showToast("许愿树已经是最高等级");
  UIHelp::showWishTreeLevelupDialog();
}

void WishTreeInterface::onEvent_Records() { NetSender::sendWishTreeLog(UIHelp::showWishTreeRecordInterface); }
void WishTreeInterface::onEvent_Help() { HelpJumper::showHelper(HelpJumper::wishTree); }

// ---- a slot

void WishRow::showWish(const PomWishTreeItem& wish) {
  const Ref<RewardBean> item = wishedItem(wish.resId);
  namelabel->setText(item->getItemName());
  reward->setReward(item, {});
  jingyan->showCount(wish.nowWish, wish.needWish);
}

void WishTreeItem::initWidget() {
  if (water_) return;
  water_ = PellixButton::addButton(jiaobutgen.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, "浇水", 0, 0,
                                   [this](Node*) { onEvent_Water(); });
  auto* claim = PellixButton::addButton(lingbutgen.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, "领取", 0, 0,
                                        [this](Node*) { onEvent_Claim(); });
  ButtonState::of(claim->node).claim();
}

void WishTreeItem::initItem(const Ref<GridItem_Data>& data) {
  const WishTreeItem_Data& slot = *data.as<WishTreeItem_Data>();
  const bool locked = slot.unlocklv != -1;
  index = slot.index;
  suonode->setActive(locked);
  addnode->setActive(!locked && !slot.bean);
  nosuonode->setActive(bool(slot.bean));
  if (locked)
    suolabel->setText(textOf(LabelText::opensAtTreeLevel) + std::to_string(slot.unlocklv) +
                      textOf(LabelText::opensThen));
  if (!slot.bean) return;
  const bool full = slot.bean->nowWish >= slot.bean->needWish;
  wanchengnode->setActive(full);
  nowanchangnode->setActive(!full);
  showWish(*slot.bean);
  ButtonState::of(water_).readyIf(dewInStock() >= 1, "祈愿露水不足");
}

void WishTreeItem::onEvent_Add() { UIHelp::showWishTreeSelectInterface(-1); }
void WishTreeItem::onEvent_Change() { UIHelp::showWishTreeSelectInterface(index); }
void WishTreeItem::onEvent_Claim() { NetSender::sendWishTreeGet(index, WishTreeInterface::refreshIfOpen); }

void WishTreeItem::onEvent_Water() {
  if (ButtonState::of(water_).refuses()) return;
  NetSender::sendWishTreeWater(index, WishTreeInterface::refreshIfOpen);
}

// ---- the next level

void WishTreeLevelupDialog::onCreate() {
  setShowAnim(true);
  label_CurLv = node->child<Label>("Effect/CurLv");
  label_NextLv = node->child<Label>("Effect/NextLv");
  label_AddValue = node->child<Label>("Effect/PriceAdd");
  label_Price = node->child<Label>("Upgrade/Currency_Coins/Label_Price");
  for (const Ptr<Node>& holder : {but0gen, but2gen})
    addCancelButton(holder.get(), 0, 0, [this](Node* clicked) { closeDialog(clicked); });
  PellixButton::addButton(but1gen.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, 0,
                          [this](Node* clicked) { onEvent_Confirm(clicked); });

  lvlevelupshuiarray = Trees::forEachLevel(Trees::wishExpFor);
  lvlevelupqianarray = Trees::forEachLevel(Trees::wishLevelPrice);
  const int level = WishTreeInterface::getlv();
  const int lacking = lvlevelupshuiarray[level] - ownTrees().wishTree->exp;
  label_CurLv->setText(UIUntils::levelText(level));
  label_NextLv->setText(UIUntils::levelText(level + 1));
  label_AddValue->setText(std::to_string(WishTreeInterface::instance->getlvnum(level + 1)));
  label_Price->setText(std::to_string(lvlevelupqianarray[level]));
  keyinode->setActive(lacking <= 0);
  nokeyinode->setActive(lacking > 0);
  noleyilabel->setText(textOf(LabelText::treeGrowsAfter) + std::to_string(lacking) + textOf(LabelText::wishPoints));
}

void WishTreeLevelupDialog::onStart() {
  for (const Ptr<Label>& label : {label_CurLv, label_NextLv, label_AddValue})
    UIUntils::setLabelEffect(label.get(), 23, 24);
}

void WishTreeLevelupDialog::onEvent_Confirm(Node* clicked) {
  NetSender::sendWishTreeLevelUp(WishTreeInterface::refreshIfOpen);
  closeDialog(clicked);
}

}  // namespace game
