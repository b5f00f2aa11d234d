#include "kitchen/research/menu_study_item.h"

#include "api/research.h"
#include "common/logger.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "kitchen/cooking/menu_take_item.h"
#include "kitchen/cooking/menu_viewer.h"
#include "kitchen/research/menu_study.h"
#include "kitchen/stove.h"
#include "player/dish_bean.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/dish_card.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace study_card {

constexpr const char* noRecord = "没有找到研发序列";

bool isAtTop(const DishBean& dish) { return dish.getStar() >= Menu::MAX_STAR; }
std::string gain(int amount) { return filled("+{0}", amount); }

Ref<DishUpgradeSequence> recordOf(const DishBean& dish) {
  return UserBean::own()->gameData->getDishUpgradeSequence(dish.getDishId());
}

// Returns the research of the dish as long as it runs, else null.
Ref<DishUpgradeSequence> runningResearch(const DishBean& dish) {
  const Ref<DishUpgradeSequence> job = recordOf(dish);
  return job && !job->isStateFinish() && job->getFinishTime() > ServerTime::now() ? job : nullptr;
}

Ref<RewardBean> materialOf(const DishBean& dish, int place) {
  const RewardList materials = dish.getMenuDef()->getStudyMaterial(dish.getStar());
  return !materials.isNull() && place < materials.size() ? materials[place] : nullptr;
}

}  // namespace study_card

// ---- set-up. The template sets the widgets.

void MenuStudyItem::initWidget() {
  constexpr int y = -198;
  constexpr float toFitTheCard = 0.8f;
  const auto calls = [this](void (MenuStudyItem::*tap)(Node*)) { return [=, this](Node* on) { (this->*tap)(on); }; };
  expMaxLassObject = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::expLass, 0, y,
                                             calls(&MenuStudyItem::onEvent_but_LassOrMax));
  but_Finish = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_Finish, 0, y,
                                       calls(&MenuStudyItem::onEvent_but_Finish));
  ButtonState::of(but_Finish).claim();
  AddSpeedObject =
      PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS, Lan::but_AddSpeed, 0,
                                      y, calls(&MenuStudyItem::onEvent_but_AddSpeed));
  for (const Ptr<Node>& button : {expMaxLassObject->node, but_Finish->node, AddSpeedObject->node})
    button->setScale(toFitTheCard);
}

void MenuStudyItem::initItem(const Ref<GridItem_Data>& data) { setMenuDef(data.as<MenuStudyItem_Data>()->dishBean); }

void MenuStudyItem::setMenuDef(const Ref<DishBean>& dish) {
  dishBean = dish;
  dish_card::colourTitle(*node, *dish->getMenuDef());
  label_Title->setText(dish->getName());
  showMaterials();
  dish_card::showPicture(paintNode, *dish->getMenuDef());
  uiUpdate();
}

void MenuStudyItem::showMaterials() {
  shownStar_ = dishBean->getStar();
  int place = 0;
  for (const Ptr<Node>& group : {objValue1, objValue2}) {
    const Ref<RewardBean> item = study_card::materialOf(*dishBean, place++);
    dish_card::showIngredient(*group, item);
    if (item) PlayerPushShowHandler::addClickShow(item, group->child("Sprite"));
  }
}

// ---- each frame

void MenuStudyItem::uiUpdate() {
  if (!dishBean || !MenuStudyInteface::getInstance()) return;
  const int dishId = dishBean->getDishId();
  const int made = getMakeMenuId();
  if (shownStar_ != dishBean->getStar()) showMaterials();  // a new star was collected at the stove
  setStaffStar(dishBean->getStar());
  setValue(dishBean);
  setButton(dishBean);
  updateMenuStatus();
  obj_Shadow->setActive(made != -1 && made != dishId);
}

void MenuStudyItem::setStaffStar(int star) { dish_card::showStars(starList, star); }

void MenuStudyItem::setValue(const Ref<DishBean>& dish) {
  using namespace study_card;
  const Menu& menu = *dish->getMenu();
  const bool top = isAtTop(*dish);
  const int moreExp = menu.getUpdateIncarseExp();
  label_Time->setText(UIUntils::timeText(dish->getResearchTimeMM()));
  label_TempelCount->setText(top ? std::to_string(MenuDef::getTempMaxCount(menu.id, Menu::MAX_STAR))
                                 : gain(menu.getUpdateIncarseTemple()));
  label_Exp->setText(moreExp != 0 ? gain(moreExp) : std::to_string(dish->getEXP()));
  label_MaterialCount->setText(top ? std::to_string(dish->getSum()) : gain(menu.getUpdateIncarseCount()));
  dish_card::countIngredient(*label_Mat1, materialOf(*dish, 0));
  dish_card::countIngredient(*label_Mat2, materialOf(*dish, 1));
}

Node* MenuStudyItem::buttonFor(const DishBean& dish) const {
  if (study_card::isAtTop(dish)) return expMaxLassObject->node.get();
  if (study_card::runningResearch(dish)) return AddSpeedObject->node.get();
  if (study_card::recordOf(dish)) return but_Finish->node.get();
  return dish.getMenu()->isExpFull() ? studyObject.get() : expMaxLassObject->node.get();
}

void MenuStudyItem::setButton(const Ref<DishBean>& dish) {
  using namespace study_card;
  const Node* fitting = buttonFor(*dish);
  for (const Ptr<Node>& button : {studyObject, expMaxLassObject->node, but_Finish->node, AddSpeedObject->node})
    button->setActive(button.get() == fitting);
  ButtonState& notNow = ButtonState::of(expMaxLassObject);
  if (isAtTop(*dish))
    notNow.over(textOf(ResearchText::atTopLevel));
  else
    notNow.flat(textOf(ResearchText::tooLittleExperience));
  if (const auto job = runningResearch(*dish)) AddSpeedObject->setPrice(float(crystalsToHurry(*job)));
  if (!studyObject->active()) return;
  const int need = dish->getStudyNeedCook();
  const bool isAble = couldUpgrade(need);
  label_StudyPrice->setText((isAble ? "" : "[ff0000]") + std::to_string(need));
  studybutbg->setSprite(isAble ? "chongzhi_jinbi" : "hui_zhengchang");
}

void MenuStudyItem::updateMenuStatus() {
  const DishBean& dish = *dishBean;
  const Ref<DishUpgradeSequence> running = study_card::runningResearch(dish);
  const bool isKnown = dish.isUnlocked();
  timeObject->setActive(bool(running));
  expObject->setActive(!running && isKnown);
  descObject->setActive(!running && !isKnown);
  if (running) {
    const int64_t left = running->getFinishTime() - ServerTime::now();
    timeProgress->setValue(float(left) / float(dish.getResearchTimeMM()));
    timeProgress->showText(UIUntils::timeText(left));
  } else if (isKnown) {
    dish_card::showExperience(*expProgress, dish);
  } else {
    descLabel->setText(MenuTakeItem::lockMessage(dishBean));
  }
  const int nextStar = std::min(dish.getStar() + 1, Menu::MAX_STAR);
  label_Count->setText(FormulaHandle::takeMenu_BaseCountRange(dish.getDishId(), nextStar));
  label_Remain->setText(dish_card::heldText(dish));
}

// ---- the chosen stove

int MenuStudyItem::getMakeMenuId() const { return MenuStudyInteface::instance->menuViewer->getMakeMenuId(); }
Ptr<JiaJu> MenuStudyItem::getKitchenJiaju() const { return MenuStudyInteface::instance->menuViewer->getJiaju(); }

bool MenuStudyItem::couldUpgrade(int need) const {
  const Ref<StaffBean> cook = cookOf(getKitchenJiaju());
  return cook && cook->isEnergyCook(float(need));
}

// ---- taps

void MenuStudyItem::onEvent_but_Study(Node*) {
  using namespace study_card;
  if (getMakeMenuId() != -1) return;
  if (!getKitchenJiaju()) return UIHelp::showToast("找不到可用的工作台");
  if (isAtTop(*dishBean)) return UIHelp::showToast(textOf(ResearchText::atTopLevel));
  if (runningResearch(*dishBean)) return UIHelp::showToast("正在升级中...");
  if (!dishBean->getMenu()->isExpFull()) return UIHelp::showToast(textOf(ResearchText::tooLittleExperience));
  if (!UserBean::own()->kitchen.isEnoughStudyMaterials(dishBean))
    return dish_card::showWhereToGet(UserBean::own()->kitchen.getLassStudyMaterials(dishBean),
                                     textOf(ResearchText::toIngredientShop));
  if (const int need = dishBean->getStudyNeedCook(); !couldUpgrade(need))
    return UIHelp::showToast(filled("研发需要厨艺{0}，先培养甜品师吧", need));
  MapLayer::own()->yanfa(getKitchenJiaju(), dishBean);
}

void MenuStudyItem::onEvent_but_AddSpeed(Node*) {
  const Ref<DishUpgradeSequence> job = study_card::runningResearch(*dishBean);
  if (!job) return;
  const int price = crystalsToHurry(*job);
  UIHelp::showTip(filled("是否花费[388a3e]@钻石x{0}[777777]瞬间完成升级？", price), Lan::but_confirm, Lan::but_contle,
                  ifConfirmed(this, [price, this] { hurry(price); }));
}

void MenuStudyItem::hurry(int price) {
  if (UserBean::own()->getCrystals() < price) return UIHelp::showCrystalLassTip();
  const Ref<DishUpgradeSequence> job = study_card::recordOf(*dishBean);
  if (!job) return Logger::LogE(study_card::noRecord);
  NetSender::sendImmediatelyCompleteDishUpgrade(job, [job, card = Ptr(this)](int result) {
    if (result == Callback::SUCCESS && card) card->collect(job);
  });
}

// The server must have confirmed the end of a research before the player can collect the star. Usually the stove has
// asked already, but its reply may still be on the way, or the stove may be gone.
void MenuStudyItem::onEvent_but_Finish(Node*) {
  const Ref<DishUpgradeSequence> job = study_card::recordOf(*dishBean);
  if (!job) return UIHelp::showToast(study_card::noRecord);
  if (job->isStateFinish()) return collect(job);
  const auto question = make<DishUpgradeTask>();
  question->sequence = job;
  NetSender::sendDishUpgradeIsComplete(question, [job, card = Ptr(this)](int result) {
    if (result == Callback::SUCCESS && card) card->collect(job);
  });
}

void MenuStudyItem::collect(const Ref<DishUpgradeSequence>& job) {
  NetSender::sendRemoveDishUpgradeSequence(ownStove(job->kitchenUid), job, [card = Ptr(this)](int) {
    if (card) card->setMenuDef(card->dishBean);
  });
}

void MenuStudyItem::onEvent_but_LassOrMax(Node*) {
  if (study_card::isAtTop(*dishBean)) return UIHelp::showToast("已经升至满级");
  UIHelp::showToast("经验值不足");
  SoundEventer::play(SoundEventer::snd_dont_allow);
}

void MenuStudyItem::onEvent_Icon(Node* icon, bool isDown) { dish_card::explainWhilePressed(*dishBean, icon, isDown); }

}  // namespace game
