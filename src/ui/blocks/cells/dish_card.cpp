/*
 * Fills the parts of a dish's card from the player's data and the tables of definitions: picture,
 * stars, experience, ingredients and the banner of a locked dish. Nothing is remembered between
 * calls, so a screen has to call again when the data change. The checks ending in `OrExplain`
 * return whether the cook is fit for the dish, and tell the player the reason if she isn't.
 * `lockText` and `showLock` work as a pair: the empty text of an unlocked dish is what hides the
 * banner.
 */
#include "ui/blocks/cells/dish_card.h"

#include "api/pop_ups.h"
#include "api/progress.h"
#include "api/shelves.h"
#include "api/staff_cards.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rows/tasks.h"
#include "device/sound_eventer.h"
#include "model/beans/belongings/menu.h"
#include "player/dish_bean.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game::dish_card {

// Numbers of actions in the icon file of dishes. Add the kind of food to get the action with the dish's picture.
static constexpr int onCard = 5, asIngredient = 15;

// A tab's id is the index of its kind of food, 0 to 4, so the names and the icons must both be in
// that order.
Node* addFoodTabs(IconTable& strip, const IconGroup& icons, callbackInt onChoice) {
  List<Ref<IconBaseItem_Data>> tabs;
  for (int index = 0; index < foodTypes; ++index) {
    auto tab = make<TopTabItem_Data>();
    tab->itemId = index;
    tab->itemTitle = Lan::menuTypeName[index];
    tab->icon = icons.mSprite[index];
    tabs.add(tab);
  }
  Node* tabTemplate = TopTabItem::getTopTabPrefab(&strip);
  strip.setGridItems(tabs, tabTemplate, std::move(onChoice), 0);
  return tabTemplate;
}

// ---- the dish

void showPicture(const Ptr<UIDovPlayer>& picture, const MenuDefBean& dish) {
  // A dish with FoodType 2 uses action 7 here, and action 17 when `showIngredient` draws it.
  UIUntils::initPlayerNode(picture, "Icon_Dish", dish.FoodType + onCard, dish.MonitorID);
}

// Leaves the bar of other dishes as it is, so their cards must come with the usual sprite.
void colourTitle(Node& card, const MenuDefBean& dish) {
  if (dish.FoodType == MenuDef::partyDishes) card.child<Sprite>("itemBg/Bar")->setSprite("menu_title_di2");
}

// Stars 6 to 10 take the places of the first five, in another colour.
void showStars(const Array<Ptr<Sprite>>& stars, int star) {
  // With five sprites and 7 stars, all five are visible and the first two (0 + 5 and 1 + 5 are
  // below 7) get the second colour. With 3 stars, the last two are hidden.
  for (int i = 0; i < stars.size(); ++i) {
    stars[i]->node->setActive(i < star);
    stars[i]->setSprite(i + stars.size() < star ? "caidan_xingji0" : "caidan_xingji");
  }
}

void showExperience(UIProgressNormal& bar, const DishBean& dish) {
  const int exp = dish.getFoodEXP(), limit = dish.getFoodEXPLimit();
  const bool isAtTop = dish.getStar() >= Menu::MAX_STAR;
  // A locked dish with enough experience still shows its numbers, because it can't be researched
  // yet.
  const bool isReady = dish.isUnlocked() && exp >= limit;
  if (isAtTop)
    bar.showText("MAX");
  else
    bar.showText(isReady ? "可研发" : filled("{0}/{1}", exp, limit));
  // The small addend prevents a division by zero if the limit is 0; the bar is then full at 0
  // experience. Otherwise it hardly matters: 30 of 120 gives 30.01 / 120.01, about a quarter.
  bar.setValue(isAtTop ? 1 : (float(exp) + 0.01f) / (float(limit) + 0.01f));
}

std::string heldText(const DishBean& dish) {
  return Lan::remain + std::to_string(NetSender::fill_OrderMenu(Statics::TYPE_STORAGE_DISH, dish.getDishId()));
}

// Has to be called for the release as well as for the press, since the release is what closes the
// explanation.
void explainWhilePressed(const DishBean& dish, Node* icon, bool isDown) {
  if (!isDown) return PlayerPushShow::closeDialog();
  UIHelp::showPlayerPushShow(make<RewardBean>(Statics::TYPE_UNLOCK_DISH, dish.getDishId(), 0), icon, false);
}

// ---- ingredients, and what the cook needs

std::string heldOf(int held, int needed, bool isEnough) {
  // 3 held of 5 needed becomes "[ff0000]3[5C6C88]/5": the colour of the first number tells whether
  // it is enough, and the second mark ends that colour before the slash.
  return filled("{0}{1}[5C6C88]/{2}", isEnough ? "[388a3e]" : "[ff0000]", held, needed);
}

// Null hides the whole group, so a card can have more places than the dish has ingredients. An
// item that fits none of the three branches leaves the icon unchanged.
void showIngredient(Node& group, const Ref<RewardBean>& item) {
  group.setActive(bool(item));
  if (!item) return;
  auto* icon = group.child<UIDovPlayer>("Sprite");
  if (item->type == Statics::TYPE_STORAGE_DISH) {
    const MenuDefBean& dish = *MenuDef::datas[item->id];
    UIUntils::initPlayerNode(icon, "Icon_Dish", dish.FoodType + asIngredient, dish.MonitorID);
  } else if (item->type == Statics::TYPE_DISH_MATERIAL) {
    UIUntils::initPlayerNode(icon, "Icon_MainMaterial", 1, item->id);
  } else if (P_Article::isArticle(item->type, item->id)) {
    UIUntils::initPlayerNode(icon, item->type, item->id);
  }
}

// Leaves the label alone if there is no item; `showIngredient` hides the group in that case.
void countIngredient(Label& label, const Ref<RewardBean>& item) {
  if (!item) return;
  const int held = NetSender::fill_OrderMenu(item->type, item->id);
  label.setText(heldOf(held, item->getSum(), held >= item->getSum()));
}

// The list must not be empty. Dishes should come first in it, because the toast about cooking
// names the first item, while the last item decides between a guest and the shop.
void showWhereToGet(const RewardList& lacking, const std::string& shopQuestion) {
  // The shop sells these, even if guests may leave them, too.
  const bool isSold = lacking.last()->type == Statics::TYPE_DISH_MATERIAL;
  if (anyWith(lacking, [](auto& item) { return item.type == Statics::TYPE_STORAGE_DISH; }))
    UIHelp::showToast(filled(textOf(ResearchText::cookItFirst), lacking.first()->getItemName()));
  else if (const auto guest = Staff_CustomerDef::getDropbyCustomer(lacking.last()); guest && !isSold)
    UIHelp::showToast(filled(textOf(ResearchText::askTheGuest), guest->StaffName));
  else
    UIHelp::showTip_NoTitle(shopQuestion, Lan::but_yes, Lan::but_no, ifConfirmed([] { UIHelp::showMaterialShop(); }));
}

std::string skillNeeded(int skill) { return filled("[be444e]厨艺需{0}", skill); }

// The skill is compared before its fraction is cut off. With 49.7 of 50 the check fails and the
// toast says 49; a rounded 50 would contradict the refusal.
bool hasSkillOrExplain(StaffBean& cook, int needed) {
  if (cook.getCook(true) >= needed) return true;
  SoundEventer::play(SoundEventer::snd_dont_allow);
  UIHelp::showToast(filled("这道甜品需要厨艺{0}，{1}现在是{2}，先培养她或换位甜品师吧", needed, cook.getName(),
                           int(cook.getCook(true))));
  return false;
}

bool hasEnergyOrExplain(const Ref<StaffBean>& cook, const DishBean& dish) {
  const int cost = dish.getAPCost();
  if (cook->isEnergyEnough(float(cost))) return true;
  // If the cost is 30 and her limit is 20, even a full refill wouldn't be enough, so none is
  // offered. With a limit of 50 and 10 left, it is.
  if (cook->getEnergyLimit() < cost)
    UIHelp::showToast("店员精力上限不足");
  else
    UIHelp::showTip(textOf(DialogText::refillEnergy), Lan::but_confirm, Lan::but_contle,
                    ifConfirmed([cook] { UIHelp::showPowerDialog(cook, {}); }));
  // Also false when the refill dialog is offered: the player answers later, so the caller has to
  // check again on the next attempt.
  return false;
}

// ---- locked dishes

std::string lockText(const DishBean& dish) {
  // `showLock` takes this empty text as the sign to hide the banner.
  if (dish.isUnlocked()) return "";
  switch (dish.getUnlockType()) {
    case MenuDef::UNLOCK_TYPE_LEVEL: return UIUntils::levelText(dish.getUnlockLv()) + "解锁";
    case MenuDef::UNLOCK_TYPE_Story: return textOf(DishText::byStory);
    case MenuDef::UNLOCK_TYPE_BuyBYCoins:
    case MenuDef::UNLOCK_TYPE_BuyBYCrystal: return textOf(DishText::byMysticShop);
    case MenuDef::UNLOCK_TYPE_Achieve: return textOf(DishText::byAchievement);
    case MenuDef::UNLOCK_TYPE_CUSTOMERTASK: return textOf(DishText::byGuest);
    default: return textOf(DishText::byUnknownWay);
  }
}

void showLock(Node& banner, const std::string& words) {
  constexpr int rims = 40;
  banner.setActive(!words.empty());
  banner.parent()->child("Star")->setActive(words.empty());  // the banner covers the stars
  if (words.empty()) return;
  auto* label = banner.child<Label>("Sprite/Label");
  // The text must be set before the width is read, because the banner is fitted to it: a label 120
  // wide gives a banner of 160.
  label->setText(words);
  banner.child<Sprite>("Sprite")->setWidth(label->width() + rims);
}

void explainLock(const DishBean& dish) {
  const auto tell = [](const std::string& text) { UIHelp::showTip(text, Lan::but_confirm, {}, {}); };
  // What the id refers to depends on the way of unlocking: a level, a story, an achievement or a
  // guest's task. For the shop it isn't used.
  const int id = dish.getMenuDef()->UnlockId;
  SoundEventer::play(SoundEventer::snd_dont_allow);
  switch (dish.getUnlockType()) {
    case MenuDef::UNLOCK_TYPE_LEVEL: return tell(filled(textOf(DishText::afterLevel), id));
    case MenuDef::UNLOCK_TYPE_Story: {
      const StaffStoryBean& story = *StaffStoryDef::datas[id];
      return tell(StaffDef::datas[story.StaffId]->Name + filled(textOf(DishText::afterStory), story.Name));
    }
    case MenuDef::UNLOCK_TYPE_BuyBYCoins:
    case MenuDef::UNLOCK_TYPE_BuyBYCrystal: return UIHelp::showToast(textOf(DishText::byMysticShop));
    case MenuDef::UNLOCK_TYPE_Achieve:
      return tell(filled(textOf(DishText::afterAchievement), AchievementDef::datas[id]->Name));
    // If no task has this id, the player only hears the sound.
    case MenuDef::UNLOCK_TYPE_CUSTOMERTASK:
      if (const auto task = Task_CustomerDef::getBean(id)) tell(filled(textOf(DishText::afterGuest), task->Name));
  }
}

}  // namespace game::dish_card
