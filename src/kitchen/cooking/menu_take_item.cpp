/*
 * Runs the card of one dish on the cooking screen. `setMenuDef` fills in what stays the same for a
 * dish, and `uiUpdate` refreshes the rest each frame. What the card offers isn't stored: `faceFor`
 * derives it from the stove, the dish made there and the previewed dish, all of which the viewer
 * holds. So a method that changes one of these calls `uiUpdate` afterwards instead of setting the
 * widgets itself. Orders leave through the screen's `buyGoods`, while the other buttons act
 * directly on the viewer's stove.
 */
#include "kitchen/cooking/menu_take_item.h"

#include "api/kitchen.h"
#include "defs/rules/formulas.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "kitchen/cooking/menu_take.h"
#include "kitchen/cooking/menu_viewer.h"
#include "kitchen/stove.h"
#include "player/dish_bean.h"
#include "player/user_bean.h"
#include "text/names/restaurant.h"
#include "text/names/trade.h"
#include "ui/blocks/cells/dish_card.h"
#include "ui/blocks/cells/progress.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

namespace dish_card {

// Needs an existing cooking screen, as it doesn't check for one. `uiUpdate` does so before
// anything there gets here.
MenuViewer& viewer() { return *MenuTakeInteface::getInstance()->menuViewer; }

}  // namespace dish_card

std::string Kitchen::lockMessage(const Ref<DishBean>& dish) { return MenuTakeItem::lockMessage(dish); }

std::string MenuTakeItem::lockMessage(const Ref<DishBean>& dish) { return dish_card::lockText(*dish); }

// ---- set-up. The template sets the widgets.

void MenuTakeItem::onCreate() { SoundEventer::add_But_ClickSound(node.get()); }

void MenuTakeItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<MenuTakeItem_Data>();
  setMenuDef(entry->dishBean, entry->playerID);
}

void MenuTakeItem::setMenuDef(const Ref<DishBean>& dish, int place) {
  // Without a dish, the card keeps what it showed.
  if (!dish) return;
  dishBean = dish;
  playerID = place;
  const MenuDefBean& row = *dish->getMenuDef();
  dish_card::colourTitle(*node, row);
  label_Title->setText(row.Name);
  dish_card::showIngredient(*objValue1, row.material0);
  dish_card::showIngredient(*objValue2, row.material1);
  dish_card::showPicture(menuIcon, row);
  // Fills in the changing parts at once, so that a reused card doesn't show the figures of its
  // former dish until the next frame.
  uiUpdate();
}

// ---- each frame

void MenuTakeItem::uiUpdate() {
  if (!dishBean || !MenuTakeInteface::getInstance()) return;
  const int dishId = dishBean->getDishId();
  // After a reconnection all records are new, while this screen can still exist.
  dishBean = UserBean::own()->kitchen.getDish(dishId);
  label_Count->setText(FormulaHandle::takeMenu_BaseCountRange(dishId, dishBean->getStar()));
  label_Remain->setText(dish_card::heldText(*dishBean));
  // Has to follow the renewal of `dishBean` above, since it reads the figures from that record.
  refreshInfo();

  const Face face = faceFor(dish_card::viewer());
  // A face names at most one button, so switching one on switches the other three off. A face
  // without a button hides all four.
  for (const Ptr<Node>& button : {but_Do, but_Adjust, but_getMenu, but_AddSpeed})
    button->setActive(button.get() == face.button);
  obj_Bottom->setActive(face.figures);
  obj_Power->setActive(face.energy);
  obj_Shadow->setActive(face.dimmed);
  State_Label->node->setActive(!face.state.empty());
  if (!face.state.empty()) State_Label->setText("[10456d]" + face.state);
}

// Goes through the cases in order: the previewed dish, the dish being made, then all others. The
// first match decides.
MenuTakeItem::Face MenuTakeItem::faceFor(const MenuViewer& viewer) const {
  const int dishId = dishBean->getDishId();
  const int made = viewer.getMakeMenuId();
  const Ptr<JiaJu> stove = viewer.getJiaju();
  const Ref<StaffBean> cook = cookOf(stove);
  // Compares with the cook's energy limit, not with what she has left, so a dish is dimmed only if
  // even full energy wouldn't do. With a limit of 80 and 30 left, a dish for 60 stays bright and
  // one for 90 is dimmed. While something is being made, the cook isn't considered.
  const bool isTooHardForCook =
      made == -1 && cook && (cook->getEnergyLimit() < dishBean->getAPCost() || lacksSkill(*cook));
  // The previewed dish gets the cook button. If the stove is in use, it gets an empty face
  // instead: no button, no figures and no text.
  if (stove && viewer.readyMenuId() == dishId)
    return stove->isInUse() ? Face() : Face{.button = but_Do.get(), .energy = true, .dimmed = isTooHardForCook};
  if (made == dishId) return faceWhileMade(viewer);
  // All other dishes keep their figures and have no button. They are dimmed while the stove makes
  // something else, if they are too hard for the cook, or if they are still locked.
  return {.figures = true, .energy = true, .dimmed = made != -1 || isTooHardForCook || !dishBean->isUnlocked()};
}

// Expects that the viewer has a stove with a current event; `faceFor` calls it only for the dish
// that is made there.
MenuTakeItem::Face MenuTakeItem::faceWhileMade(const MenuViewer& viewer) const {
  const bool isResearch = viewer.getJiaju()->nowevent->eid == CTEvent::EID_ZUOCAI2;
  const Ref<CookingTask> job = viewer.getMenuTask().as<CookingTask>();  // null also while the order is pending
  const std::string& running = textOf(isResearch ? DishText::isResearched : DishText::isCooked);
  // Without a job the dish can't be done, so a pending order already reads as running.
  const std::string& state = job && isDone(job) ? Lan::but_Finished : running;
  if (!viewer.getJiaju()->xglist.empty()) return {.state = state};
  // While the order is pending there is nothing yet to adjust, speed up or collect, so only the
  // figures and the state appear.
  if (!job) return {.figures = true, .state = state};
  if (isDone(job)) return {.button = but_getMenu.get(), .state = state};
  // There is room for one button: adjusting the heat goes first, and speeding up is offered
  // whenever no adjustment is due.
  const Ptr<Node>& button = isHeatDue(*job->sequence) ? but_Adjust : but_AddSpeed;
  return {.button = button.get(), .state = state};
}

void MenuTakeItem::refreshInfo() {
  const DishBean& dish = *dishBean;
  dish_card::showStars(stars, dish.getStar());
  dish_card::showExperience(*progress, dish);
  label_Time->setText(UIUntils::timeText(dish.getCookTimeMM()));
  label_TempelCount->setText(std::to_string(MenuDef::getTempMaxCount(dish.getDishId(), dish.getStar())));
  label_Exp->setText(std::to_string(dish.getEXP()));
  label_Money->setText(std::to_string(dish.getPrice()));
  showEnergy();
  dish_card::countIngredient(*label_Value1, dish.getMenuDef()->material0);
  dish_card::countIngredient(*label_Value2, dish.getMenuDef()->material1);
  dish_card::showLock(*obj_Unlock, lockMessage(dishBean));
}

// Equal skill is enough: a cook with 50 can make a dish that needs 50, but not one that needs 51.
bool MenuTakeItem::lacksSkill(StaffBean& cook) const { return cook.getCook(true) < dishBean->getTakeNeedCook(); }

// Shows the energy that the dish takes, or, if the cook isn't skilled enough for it, the skill that it needs.
void MenuTakeItem::showEnergy() {
  const int cost = dishBean->getAPCost();
  const Ref<StaffBean> cook = cookOf(dish_card::viewer().getJiaju());
  // A locked dish shows its energy even if the cook lacks the skill.
  if (cook && dishBean->isUnlocked() && lacksSkill(*cook))
    return label_Power->setText(dish_card::skillNeeded(dishBean->getTakeNeedCook()));
  // Without a cook there is nothing to compare with, so only the cost appears.
  label_Power->setText(cook ? dish_card::heldOf(cook->getEnergy(), cost, cook->isEnergyEnough(float(cost)))
                            : "[388a3e]" + std::to_string(cost));
}

void MenuTakeItem::showButton_Do() {
  // The viewer must learn of the preview before `uiUpdate`, which asks it whether this card gets
  // the cook button. The call also takes the button from the card previewed before.
  MenuTakeInteface::getInstance()->showTakeItem(this);
  node->setScale(1);
  uiUpdate();
}

void MenuTakeItem::hideButton_Do() {
  // `uiUpdate` returns early without a dish or a screen, so the button is switched off here in any
  // case. Otherwise `uiUpdate` has the last word and sets it by the viewer's state.
  but_Do->setActive(false);
  node->setScale(1);
  uiUpdate();
}

// ---- ordering

void MenuTakeItem::onEvent_butDo(Node*) {
  // Ignores the tap while the stove is making something or while this card already shows its cook
  // button.
  if (dish_card::viewer().getMakeMenuId() != -1 || but_Do->active()) return;
  // From here on the checks run in a fixed order: lock, stove, skill, ingredients, energy. The
  // first that fails tells the player why and ends the order, so only one message appears.
  if (!dishBean->isUnlocked()) return dish_card::explainLock(*dishBean);
  if (!dish_card::viewer().getJiaju()) return UIHelp::showToast(textOf(RestaurantText::noFreeStove));
  // May be null. Skill and energy are then left out, while the ingredients are still checked.
  const Ref<StaffBean> cook = cookOf(dish_card::viewer().getJiaju());
  if (cook && !dish_card::hasSkillOrExplain(*cook, dishBean->getTakeNeedCook())) return;
  if (!hasIngredientsOrExplain() || (cook && !dish_card::hasEnergyOrExplain(cook, *dishBean))) return;
  MenuTakeInteface* screen = MenuTakeInteface::getInstance();
  screen->buyGoods(dishBean);
  // `buyGoods` returns nothing, so whether the order was taken shows only in the viewer, which had
  // -1 at the start of this method. If it still has -1, the screen stays open, whatever the tick
  // says.
  const bool hasBegun = dish_card::viewer().getMakeMenuId() != -1;
  if (hasBegun && UIUntils::menuautoclose) UIHelp::removeNotification(screen);
}

// If ingredients are missing, tells the player where to get them.
bool MenuTakeItem::hasIngredientsOrExplain() const {
  if (UserBean::own()->kitchen.isEnoughMakeMaterials(dishBean->getDishId())) return true;
  dish_card::showWhereToGet(UserBean::own()->kitchen.getLassMakeMaterials(dishBean->getDishId()),
                            textOf(DishText::toIngredientShop));
  return false;
}

// ---- the other taps

void MenuTakeItem::onEvent_Icon(Node* icon, bool isDown) { dish_card::explainWhilePressed(*dishBean, icon, isDown); }

void MenuTakeItem::onEvent_rollDo(Node*) {
  MenuTakeInteface::getInstance()->buyGoods(dishBean);
  // After the order, so that the redrawn card already sees what the stove is making.
  hideButton_Do();
}

// The stove needs no check against this dish: `faceWhileMade` offers these buttons only on the
// card of the dish that the viewer's stove is making.
void MenuTakeItem::onEvent_rollAdjust(Node*) { MapLayer::own()->tiaowen(dish_card::viewer().getJiaju()); }
void MenuTakeItem::onEvent_rollAddSpeed(Node*) { MapLayer::own()->jiasucook(dish_card::viewer().getJiaju()); }

// The stove takes the tap only while it waits for one: not before the server has confirmed that the dish is done and
// the cook is free, nor while the dish is being collected.
void MenuTakeItem::onEvent_rollgetMenu(Node*) { callStoveEvent(dish_card::viewer().getJiaju(), &CTEvent::takeTap); }

}  // namespace game
