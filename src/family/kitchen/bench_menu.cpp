#include "family/kitchen/bench_menu.h"

#include "api/kitchen.h"
#include "api/progress.h"
#include "api/shelves.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "family/property/property_requests.h"
#include "model/girls/staff_bean.h"
#include "player/dish_bean.h"
#include "restaurant/scene/posts.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/dish_card.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyWorkSpaceMenu* UIHelp::showFamilyWorkSpaceMenu() {
  return open<FamilyWorkSpaceMenu>("TavrFamily/FamilyWorkSpaceMenu");
}

// ---- the menu

void FamilyWorkSpaceMenu::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(575, 291);
  SoundEventer::add_But_ClickSound(but_seleStaff.get());
  zuocaibut = PellixButton::addButton(butgen.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "开始制作", 0, 0,
                                      [this](Node* button) { onEvent_button(button); });
}

void FamilyWorkSpaceMenu::refresh(int type, int index, const Ref<StaffBean>& cook) {
  foodType = type;
  wzindex = index;
  selectstaffbean = cook;
  const DishList known = UserBean::own()->kitchen.getDishesList(type);
  const auto entries = entriesFor<FamilyWorkSpaceMenuItem_Data>(known, [&](auto& entry, const auto& dish) {
    entry.dishBean = dish;
    entry.playerID = entry.id;
  });
  grid->setListData(entries, itemObject.get(), GRID_TYPE_NONE, true);
  grid->toStart();
  paintNode_StaffIcon->node->setActive(false);
  yulanicon->node->setActive(false);
  if (cook)
    setselectren(cook);
  else
    yulan();
}

int FamilyWorkSpaceMenu::getnum(const Ref<DishBean>& dish) const {
  return FamilyRules::portionsOfBatch(ownFamily().building->getKitchenLevel(wzindex + 1), dish->getSumFm(),
                                      selectstaffbean->getCook(true), selectstaffbean->getSpeed(true));
}

void FamilyWorkSpaceMenu::yulan() {
  timelabel->setText(UIUntils::timeText(FamilyRules::cookingTime()));
  yulannumlabel->setText(selectdish && selectstaffbean ? std::to_string(getnum(selectdish)) : "???");
  yulannamelabel->setText(selectdish ? selectdish->getMenuDef()->Name : "请选择菜品");
  yulanicon->node->setActive(bool(selectdish));
  if (selectdish) dish_card::showPicture(yulanicon, *selectdish->getMenuDef());
  showWhatIsMissing();
}

void FamilyWorkSpaceMenu::showWhatIsMissing() {
  ButtonState& cook = ButtonState::of(zuocaibut);
  if (!selectdish) return cook.lack("icon_pot", "先选菜品");
  if (!selectstaffbean) return cook.lack("icon_staff", "先选店员");
  if (const int skill = selectdish->getTakeNeedCookFM(); selectstaffbean->getCook(true) < skill)
    return cook.lack("icon_pot", filled("厨艺需{0}", skill));
  if (UserBean::own()->kitchen.isEnoughMakeMaterialsfm(selectdish->getDishId()))
    cook.ready();
  else
    cook.lack("icon_basket", "食材不足");
}

void FamilyWorkSpaceMenu::showTakeItem(FamilyWorkSpaceMenuItem* item) {
  const Ptr<FamilyWorkSpaceMenuItem> before = std::exchange(showItem, item);
  setSelectDish(item->dishBean);
  if (before && before != showItem) before->hideButton_Do();
}

void FamilyWorkSpaceMenu::setSelectDish(const Ref<DishBean>& dish) {
  selectdish = dish;
  label_Limit->setText(std::to_string(dish->getAPCost()));
  label_Limit->node->setActive(item0AddSprite->active());
  yulan();
}

void FamilyWorkSpaceMenu::onEvent_SelectStaff(Node*) {
  const int needed = selectdish ? selectdish->getTakeNeedCookFM() : 0;
  workbench::pickCook([=](const Ref<StaffBean>& girl) { return girl->getCook(true) >= needed; }, SHOW_TYPE_Cook,
                      [menu = Ptr(this)](const Ref<StaffBean>& girl) { menu->setselectren(girl); });
}

void FamilyWorkSpaceMenu::setselectren(const Ref<StaffBean>& cook) {
  const bool looksAwakened = cook->getUserStaff()->isWakeUp() && !cook->isSpecialAvatar();
  selectstaffbean = cook;
  label_StaffName->setText(cook->getDef()->Name);
  paintNode_StaffIcon->node->setActive(true);
  UIUntils::initPlayerNode(paintNode_StaffIcon, "Icon_Staff", looksAwakened, cook->getId());
  item0AddSprite->setActive(false);
  label_Limit->node->setActive(false);
  yulan();
}

void FamilyWorkSpaceMenu::onEvent_button(Node*) {
  if (ButtonState::of(zuocaibut).refuses()) return;
  const callbackInt begun = closeAfterSuccess(this, FamilyScene::refreshKitchen);
  const auto cook = [begun, bench = wzindex + 1, type = foodType, girl = selectstaffbean->getUid(), dish = selectdish] {
    FamilyNetSender::send_Family_Cook(ownFamily().family->id, bench, type, girl, dish, begun);
  };
  Posts::ifStaffMayLeave(selectstaffbean, cook);
}

// ---- a dish's card. The template sets its widgets.

std::string FamilyWorkSpaceMenuItem::lockMessage(const Ref<DishBean>& dish) {
  if (dish->isUnlocked() || dish->getUnlockType() != MenuDef::UNLOCK_TYPE_LEVEL) return dish_card::lockText(*dish);
  return UserBean::own()->getRestaurantLevel() < dish->getUnlockLv() ? UIUntils::levelText(dish->getUnlockLv()) + "解锁"
                                                                     : "已解锁";
}

void FamilyWorkSpaceMenuItem::onCreate() { SoundEventer::add_But_ClickSound(node.get()); }

void FamilyWorkSpaceMenuItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<FamilyWorkSpaceMenuItem_Data>();
  setMenuDef(entry->dishBean, entry->playerID);
}

void FamilyWorkSpaceMenuItem::setMenuDef(const Ref<DishBean>& dish, int place) {
  if (!dish) return;
  dishBean = dish;
  playerID = place;
  const MenuDefBean& row = *dish->getMenuDef();
  label_Title->setText(row.Name);
  dish_card::showIngredient(*objValue1, row.fmmaterial0);
  dish_card::showIngredient(*objValue2, row.fmmaterial1);
  dish_card::showPicture(sprite_Icon_dov, row);
  uiUpdate();
}

void FamilyWorkSpaceMenuItem::uiUpdate() {
  const Ptr<FamilyWorkSpaceMenu> menu = FamilyWorkSpaceMenu::instance;
  if (!dishBean || !menu) return;
  label_Count->setText(std::to_string(menu->getnum(dishBean)));
  if (dishBean->isUnlocked()) label_Remain->setText(dish_card::heldText(*dishBean));
  refreshInfo();
  const bool isChosen = menu->selectdish && menu->selectdish->getDishId() == dishBean->getDishId();
  but_Do->setActive(isChosen);
  obj_Bottom->setActive(!isChosen);
  obj_Shadow->setActive(menu->selectstaffbean->getEnergyLimit() < dishBean->getAPCost() || lacksSkill());
}

void FamilyWorkSpaceMenuItem::setStaffStar(int star) { dish_card::showStars(starList, star); }

static void showHeldOfNeeded(Label& label, int held, int needed, bool isEnough, const char* rest) {
  label.setText(filled("{0}{1}{2}/{3}", isEnough ? "[316b47]" : "[be444e]", held, rest, needed));
}

static void countBenchIngredient(Label& label, const Ref<RewardBean>& item) {
  if (!item) return;
  const int held = NetSender::fill_OrderMenu(item->type, item->id);
  showHeldOfNeeded(label, held, item->getSum(), held >= item->getSum(), "[8b7d7a]");
}

bool FamilyWorkSpaceMenuItem::lacksSkill() const {
  return FamilyWorkSpaceMenu::instance->selectstaffbean->getCook(true) < dishBean->getTakeNeedCookFM();
}

void FamilyWorkSpaceMenuItem::refreshInfo() {
  const DishBean& dish = *dishBean;
  StaffBean& cook = *FamilyWorkSpaceMenu::instance->selectstaffbean;
  setStaffStar(dish.getStar());
  label_Time->setText(UIUntils::timeText(FamilyRules::cookingTime()));
  label_TempelCount->setText(std::to_string(MenuDef::getTempMaxCount(dish.getDishId(), dish.getStar())));
  label_Exp->setText(std::to_string(dish.getEXP()));
  label_Money->setText(std::to_string(dish.getPrice()));
  showHeldOfNeeded(*label_Power, cook.getEnergy(), dish.getAPCost(), cook.isEnergyEnough(float(dish.getAPCost())),
                   "[5C6C88]");
  if (dish.isUnlocked() && lacksSkill()) label_Power->setText(dish_card::skillNeeded(dishBean->getTakeNeedCookFM()));
  countBenchIngredient(*label_Mat1, dish.getMenuDef()->fmmaterial0);
  countBenchIngredient(*label_Mat2, dish.getMenuDef()->fmmaterial1);
  dish_card::showLock(*obj_Unlock, Kitchen::lockMessage(dishBean));
}

void FamilyWorkSpaceMenuItem::showButton_Do() {
  FamilyWorkSpaceMenu::instance->showTakeItem(this);
  node->setScale(1);
  uiUpdate();
}

void FamilyWorkSpaceMenuItem::hideButton_Do() {
  but_Do->setActive(false);
  node->setScale(1);
  uiUpdate();
}

void FamilyWorkSpaceMenuItem::onEvent_butDo(Node*) {
  if (but_Do->active()) return;
  if (!dishBean->isUnlocked()) return dish_card::explainLock(*dishBean);
  const Ref<StaffBean> cook = FamilyWorkSpaceMenu::instance->selectstaffbean;
  if (!dish_card::hasSkillOrExplain(*cook, dishBean->getTakeNeedCookFM())) return;
  if (hasIngredientsOrExplain() && dish_card::hasEnergyOrExplain(cook, *dishBean)) showButton_Do();
}

// Whether the player has the ingredients. If not, tells where to get them.
bool FamilyWorkSpaceMenuItem::hasIngredientsOrExplain() const {
  if (UserBean::own()->kitchen.isEnoughMakeMaterialsfm(dishBean->getDishId())) return true;
  const RewardList lacking = UserBean::own()->kitchen.getLassMakeMaterialsfm(dishBean->getDishId());
  if (!lacking.empty() && allWith(lacking, [](auto& item) { return item.type == Statics::TYPE_STORAGE_DISH; }))
    UIHelp::showToast(filled("甜品原料不足，请先制作一些[{0}]吧~", lacking.first()->getItemName()));
  else
    UIHelp::showTip_NoTitle(textOf(DishText::toIngredientShop), Lan::but_yes, Lan::but_no,
                            ifConfirmed([] { UIHelp::showMaterialShop(); }));
  return false;
}

void FamilyWorkSpaceMenuItem::onEvent_Icon(Node* icon, bool isDown) {
  dish_card::explainWhilePressed(*dishBean, icon, isDown);
}

void FamilyWorkSpaceMenuItem::onEvent_rollDo(Node* button) { FamilyWorkSpaceMenu::instance->onEvent_button(button); }

}  // namespace game
