#include "kitchen/workshop/magic_recipes.h"

#include "api/feedback.h"
#include "api/research.h"
#include "common/durations.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rules/workshop.h"
#include "device/sound_eventer.h"
#include "kitchen/workshop/workshop_requests.h"
#include "model/player/blocks/shop.h"
#include "player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static int ownUsesLeft(const RecipeDefBean& recipe) {
  return usesLeft(recipe, UserBean::own()->gameData->shopBlock->getHadSmeltTimes(recipe.Id));
}

// Fills `view` with a recipe. It is a row of the list, or the dialog that asks how often to make it.
template <class View>
static void showRecipe(View& view, const RecipeDefBean& recipe, int count) {
  const auto show = [=](RewardItem_Count& cell, RewardBean& item) {
    cell.setReward(make<RewardBean>(item.type, item.id, item.getSum() * count), {});
  };
  view.label_Name->setText(recipe.Desc);
  view.label_Time->setText(UIUntils::timeText(recipe.Time * count * kSecond));
  for (int i = 0; i < view.rewardItems.size(); ++i) {
    RewardItem_Count& cell = *view.rewardItems[i];
    cell.isShowCountAndRemain = true;
    cell.node->setActive(i < recipe.formulaReward.size());
    if (cell.node->active()) show(cell, *recipe.formulaReward[i]);
  }
  show(*view.rewardFinish, *recipe.rewards.first());
}

// ---- the list

void UIHelp::showMagicRecipeDialog() { open<MagicRecipeDialog>("MagicDialog/MagicRecipeDialog"); }

static GridAdapter::Entries recipesToList() {
  const int hearts = UserStaff::getFavorabilityHeartSum(float(UserBean::own()->gameData->shopBlock->smeltFavorability));
  GridAdapter::Entries entries;
  for (const Ref<RecipeDefBean>& recipe : RecipeDef::datas) {
    if (ownUsesLeft(*recipe) < 1 || !isOnOffer(*recipe)) continue;
    auto entry = make<MagicRecipeItem_Data>();
    entry->bean = recipe;
    entry->isUnlock = recipe->UnlockHeart <= hearts;
    entries.add(entry);
    if (!entry->isUnlock) break;
  }
  const auto order = [](const Ref<GridItem_Data>& entry) { return entry.as<MagicRecipeItem_Data>()->bean->order; };
  exchangeSort(entries, [&](auto& one, auto& other) { return order(one) < order(other); });
  return entries;
}

void MagicRecipeDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(502, 371);
}

// Fills the list only now: the cells of rows that are created in onCreate() wouldn't work yet.
void MagicRecipeDialog::onStart() {
  grid->clear();
  grid->setListData(recipesToList(), obj_Item.get(), GRID_TYPE_NONE, true);
  node->setPosition({180, -37});
  if (auto* opening = node->get<ScaleTween>()) opening->to = {0.9f, 0.9f, 1};
}

void MagicRecipeItem::initWidget() {
  if (make_) return;
  make_ =
      PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, "制作", 400, -20, [this](Node*) {
        if (!temp->isUnlock) return UIHelp::showToast("爱心值不足，尚未解锁");
        if (!ButtonState::of(make_).refuses()) UIHelp::showMagicRecipeSelectDialog(temp->bean);
      });
}

void MagicRecipeItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<MagicRecipeItem_Data>();
  const RecipeDefBean& recipe = *temp->bean;
  showRecipe(*this, recipe, 1);
  ButtonState& make = ButtonState::of(make_);
  const auto lacking = firstRow(
      recipe.formulaReward, [](auto& item) { return UserBean::own()->getItemSum(item.type, item.id) < item.getSum(); });
  if (!temp->isUnlock)
    make.locked(filled("{0}颗爱心", recipe.UnlockHeart));
  else if (lacking)
    make.flat(lacking->getItemName() + "不足");
  else
    make.ready();
  if (!temp->isUnlock) label_Name->setText(recipe.Desc + " [ffff00](尚未解锁)");
  label_RemainTime->node->setActive(recipe.UseTime >= 1);
  label_RemainTime->setText(filled("剩余次数:{0}", ownUsesLeft(recipe)));
}

// ---- choosing how often

void UIHelp::showMagicRecipeSelectDialog(const Ref<RecipeDefBean>& bean) {
  if (auto* dialog = open<MagicRecipeSelectDialog>("MagicDialog/MagicRecipeSelectDialog")) dialog->setInfo(bean);
}

void MagicRecipeSelectDialog::onCreate() {
  const auto close = [this](Node* button) { closeDialog(button); };
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 454, 275, close);
  addCancelButton(node.get(), -153, -234, close);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 153, -234,
                          [this](Node*) { begin(); });
  stepper->changed.add(this, &MagicRecipeSelectDialog::choose);
}

void MagicRecipeSelectDialog::setInfo(const Ref<RecipeDefBean>& recipe) {
  bean = recipe;
  int most = ownUsesLeft(*recipe);
  for (const Ref<RewardBean>& item : recipe->formulaReward)
    most = std::min(most, item->getSum() == 0 ? 0 : UserBean::own()->getItemSum(item->type, item->id) / item->getSum());
  maxselecttCount = std::max(most, 1);
  stepper->setRange(1, maxselecttCount);
  choose(1);
}

void MagicRecipeSelectDialog::choose(int count) {
  selectCount = std::max(count, 1);  // the player can type less than 1
  stepper->setValue(selectCount);
  showRecipe(*this, *bean, selectCount);
}

void MagicRecipeSelectDialog::begin() {
  for (const Ptr<RewardItem_Count>& cell : rewardItems)
    if (cell->node->active() && !cell->isEngroy()) return UIHelp::showToast("道具不足");
  NetSender::sendMgic_Melting(bean->Id, selectCount, closeAfterSuccess(this, [] {
                                UIHelp::removeNotification(MagicRecipeDialog::instance.get());
                              }));
}

// ---- an article

void MagicStickDialogItem::onCreate() {
  touch(node.get()).click.set(this, [this](Node*) {
    if (held() < 1) return UIHelp::showToast(Lan::countLass);
    if (callObject) callObject(def);
  });
  SoundEventer::add_But_ClickSound(node.get());
}

void MagicStickDialogItem::setStick(const Ref<P_ArticleBean>& article, callbackObj onChoice) {
  def = article;
  callObject = std::move(onChoice);
  label_Name->setText(def->Name);
  label_Count->setText(filled("x{0}", held()));
  if (paintNode) destroy(paintNode->node.get());
  paintNode = newPrefab<PaintNode>("vpaintnode");
  UIUntils::initPlayerNode(node.get(), paintNode.get(), def->Type, def->ID);
  paintNode->setdepth(100);
  paintNode->node->setScale(0.7f);
}

int MagicStickDialogItem::held() const { return def ? UserBean::own()->getItemSum(def->Type, def->ID) : 0; }

}  // namespace game
