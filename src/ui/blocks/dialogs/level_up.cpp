#include "ui/blocks/dialogs/level_up.h"

#include "api/main_screen.h"
#include "api/pop_ups.h"
#include "api/restaurant.h"
#include "api/story.h"
#include "defs/rows/furniture.h"
#include "device/sound_eventer.h"
#include "player/dish_bean.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/staff_figure.h"
#include "ui/core/ui_help.h"

namespace game {

enum CelebrationAction { emblemAction, starsAction, raysAction };  // in the file "Anim_UI"

// ---- openers

void UIHelp::showLevelUp(const List<Ref<RewardBean>>& list, int lv) {
  const auto waiting = make<LevelUpPoolDat>();
  waiting->list = list;
  waiting->lv = lv;
  LevelUpPool::addDialog(waiting);
  showUnlockThing(lv);
}

void LevelUpPoolDat::open() { UIHelp::showLevelUp(Ref<LevelUpPoolDat>(this)); }

LevelUpInteface* UIHelp::showLevelUp(const Ref<LevelUpPoolDat>& waiting) {
  MainScreen::refreshLockFation();
  auto* dialog = addPanel(PrefabLoader::getPrefab("LevelUp"), /*addBlockShadow=*/true, 0.5f, /*isForceUIRoot=*/true)
                     ->get<LevelUpInteface>();
  dialog->setLevelPoolDat(waiting);
  return dialog;
}

static List<Ref<RewardBean>> thingsUnlockedAt(int level) {
  List<Ref<RewardBean>> things;
  for (const Ref<DishBean>& dish : UserBean::own()->kitchen.getUnlockedDishesBetween(level - 1, level))
    things.add(make<RewardBean>(Statics::TYPE_MENU, dish->getId(), 1));
  for (const Ref<FurnitureDefBean>& piece : PlayerFurniture::getUnlockedFurnituresBetween(level - 1, level))
    things.add(make<RewardBean>(piece->type, piece->Id, 1));
  return things;
}

void UIHelp::showUnlockThing(int level) {
  const auto waiting = make<ThingUnlockDialogLoopDat>();
  waiting->lv = level;
  waiting->temp = thingsUnlockedAt(level);
  if (!waiting->temp.empty() && !Story::isTutorialRunning()) LevelUpPool::addDialog(waiting);
}

void ThingUnlockDialogLoopDat::open() { UIHelp::showUnlockThing(Ref<ThingUnlockDialogLoopDat>(this)); }

ThingUnlockDialog* UIHelp::showUnlockThing(const Ref<ThingUnlockDialogLoopDat>& waiting) {
  auto* dialog = open<ThingUnlockDialog>("ThingUnlockDialog");
  dialog->setLevel(waiting);
  return dialog;
}

// ---- the celebration

void GirlsOfTheHouse::onCreate() {
  const StaffList all = UserBean::own()->girls.getStaffList();
  const auto isOnDuty = [](auto& girl) { return UserStaff::isInShopWork(girl.getWorkType()); };
  StaffList girls = rowsWith(all, isOnDuty);
  girls.addAll(rowsWith(all, [&](auto& girl) { return !isOnDuty(girl); }));
  for (int i = 0; i < places.size(); ++i) {
    places[i]->node->parent()->setActive(i < girls.size());
    if (i < girls.size()) places[i]->setTexture(UIUntils::largePictureOf(*girls[i]));
  }
}

void LevelUpInteface::onCreate() {
  instance = this;
  setClickOutZoneClose(false);
  obj_Reward = node->child("Sprite");
  item = PrefabLoader::getPrefab("Tip/RewardItem");
  grid = obj_Reward->child<GridAdapter>("GridList/GridList");
  label_Lv = node->child<Label>("Panel/Label_Lv");
  playerRoll = node->child<UIDovPlayer>("Roll/playerRoll");
  playerStar = node->child<UIDovPlayer>("Panel/playerStar");
  playerAnim = node->child<UIDovPlayer>("Panel/playerAnim");
  button = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -210,
                                   [this](Node*) { confirm(); });
  wayOut = button->node;
}

void LevelUpInteface::setLevelPoolDat(const Ref<LevelUpPoolDat>& waiting) {
  tipLoop = waiting;
  tipLoop->setDialogBehaviour(this);
  showReward(tipLoop->list, tipLoop->lv);
}

void LevelUpInteface::showReward(const List<Ref<RewardBean>>& list, int lv) {
  label_Lv->setText(std::to_string(lv));
  label_Lv->setFontSize(lv > 9 ? 17 : 20);
  obj_Reward->setActive(!list.empty());
  if (list.empty()) return;
  showRewardRow<RewardItem_Data>(*grid, list, item.get());
  grid->toStart();
  if (!grid->isFullCell()) centreRow(*grid);
}

static void celebrate(UIDovPlayer& player, CelebrationAction action, int loops, int depth) {
  player.setText("Anim_UI");
  player.setDepth(depth);
  player.setAction(action, loops);
}

void LevelUpInteface::startAnimation() {
  celebrate(*playerRoll, raysAction, 1, 0);
  playerRoll->node->setScale(1.7f);
  celebrate(*playerStar, starsAction, -1, 101);
  playerStar->node->setPosition({0, -184.31f});
  celebrate(*playerAnim, emblemAction, 1, 100);
  playerAnim->player->setLastCallback([self = Ptr<LevelUpInteface>(this)](int) {
    if (self) start(self.get(), self->holdEmblem());
  });
  SoundEventer::play_cafe_lup();
}

// Keeps the emblem at its last frame. Without this, the widget would start the action again.
Routine LevelUpInteface::holdEmblem() {
  co_await frameDrawn();
  playerAnim->setActionFrame(emblemAction, playerAnim->player->getCurrActionFrameSum() - 1);
}

void LevelUpInteface::confirm() {
  if (stage != Stage::open) return;
  LevelUpPool::removeDialog(tipLoop);
  RestaurantScene::loadeduscript(tipLoop->lv);
}

void LevelUpInteface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  instance = nullptr;
}

// ---- what the level unlocked

void ThingUnlockDialog::onCreate() {
  label_Title = node->child<Label>("Title/Title");
  grid = node->child<GridAdapter>("GridList/GridList");
  obj_Item = node->child("UnlockItem");
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -200,
                          [this](Node* clicked) { onEvent_clickItem(clicked); });
}

void ThingUnlockDialog::setLevel(const Ref<ThingUnlockDialogLoopDat>& waiting) {
  dat = waiting;
  dat->setDialogBehaviour(this);
  initList(dat->temp);
}

void ThingUnlockDialog::initList(const List<Ref<RewardBean>>& rewards) {
  showRewardRow<ThingUnlockItem_Data>(*grid, rewards, obj_Item.get());
  if (!grid->isFullCell()) centreRow(*grid);
}

void ThingUnlockDialog::onEvent_clickItem(Node*) {
  if (stage != Stage::open) return;
  LevelUpPool::removeDialog(dat);
  RestaurantScene::loadeduscript2(dat->lv);
}

void ThingUnlockItem::initWidget() {
  label_Title = node->child<Label>("LabelTitle");
  label_Type = node->child<Label>("Type/Label");
  if (!player) player = PrefabLoader::addUIDovPlayer(node.get(), false);
}

void ThingUnlockItem::initItem(const Ref<GridItem_Data>& data) { setBean(data.as<ThingUnlockItem_Data>()->bean); }

void ThingUnlockItem::setBean(const Ref<RewardBean>& bean) {
  player->node->setPosition({0, -10});
  showItemIcon(player, *bean, 150, 8);
  label_Title->setText(bean->getItemName());
  label_Type->setText(bean->getTypeName() + Lan::but_unlock);
}

}  // namespace game
