/*
 * Turns the books in the slots into experience, a price and a preview of the level the girl would
 * reach. A change of the slots leads through slotsChanged to refreshNeedCoins, which totals the
 * books and draws the preview on the large card of the training screen, so that screen has to be
 * open. Confirming sends the books, and a successful answer empties the slots and shows the girl
 * anew. The slot and selector classes at the end supply the books from which the page counts.
 */
#include "fight/training/fight_level_page.h"

#include "api/feedback.h"
#include "api/fight.h"
#include "api/help.h"
#include "api/training.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/global.h"
#include "defs/rows/staff.h"
#include "defs/rules/formulas.h"
#include "fight/training/fight_training.h"
#include "model/girls/growth.h"
#include "staff/cards/card_parts.h"
#include "text/names/general.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- the page

void FightStaffTrain0::onCreate() {
  constexpr int kHelp = 2;
  preparePage(kHelp);
  prepareSlots([this](Node* obj) { onEvent_AutoAdd(obj); }, [this](Node* obj) { onEvent_Confirm(obj); });
  for (int i = 0; i < kSlots; ++i) listItem[i]->node->get<FightTrain_MaterialAddItem>()->setLevelUp(this, i);
  label_coinsValue = obj_Bot->child<Label>("Coins/Label");
  staffProperty1 = node->child<FightStaffProperty>("Top");
}

// setGirl comes first because isAtLevelLimit reads the page's girl, not the argument. At the limit
// the experience and the bottom part give way to a label, which says either that she is at the top
// or that more stars raise her limit.
void FightStaffTrain0::setStaffBean(const Ref<StaffBean>& staff) {
  setGirl(staff);
  // Rare counts from 1 and the rows from 0, so a girl with Rare 3 is compared with datas[2].
  const bool hasAllStars = staff->getStar() >= StaffRareDef::datas[staff->def->Rare - 1]->UpperStaffStar;
  label_LvLimit->setText(textOf(hasAllStars ? LabelText::atTheTop : LabelText::starsRaiseLimit));
  label_LvLimit->node->setActive(isAtLevelLimit());
  obj_Exps->setActive(!isAtLevelLimit());
  obj_Bot->setActive(!isAtLevelLimit());
  // Goes before the totals, so that the price and the preview count just the books that stay in
  // the slots.
  dropWhatCannotBeSpent();
  refreshNeedCoins();
}

void FightStaffTrain0::refreshNeedCoins() {
  totleExp = gainFrom(chosenItems()).exp;
  needCoins = FormulaHandle::fightexpBook2Coins(totleExp);
  label_coinsValue->setText(std::to_string(needCoins));
  showLevelToCome();
}

// Adds the chosen experience to what she has and caps the resulting level at her limit. The bar
// gets whole levels gained plus the filled part of the last one: from level 5 to 30 percent of
// level 7 is 0.3 + 2 = 2.3. Without books it gets 0, which takes the preview away.
void FightStaffTrain0::showLevelToCome() {
  constexpr float kNearlyFull = 0.99f;
  const int now = staffBean->getFightLv(false);
  const int limit = staffBean->getFightLevelLimit();
  const int exp = staffBean->getFightExp() + totleExp;
  const int level = std::min(FormulaHandle::getFightLevel(exp), limit);
  // At the limit the fraction stays just below 1, so the whole part of the sum is still the number
  // of levels gained: from 5 to a limit of 7 gives 2.99, not 3.
  const float lastBar = level < limit ? float(staffBean->bean->getFightLevelPercent(exp)) / 100 : kNearlyFull;
  FightStaffTrainInterface::instance->staffShow->setExpBuff(totleExp < 1 ? 0 : lastBar + float(level - now));
  staffProperty1->setStaffBean(staffBean, level);
}

// Tells where books come from: from the ruins, which open much later than this page.
static std::string whereBooksComeFrom() {
  if (GlobalDef::getfightisopen()) return "遗迹的首次胜利会送格斗经验书";
  return filled("遗迹{0}开放，首次胜利会送经验书", UIUntils::levelText(GlobalDef::getValue("FIGHT_UNLOCK_LV_VALUE")));
}

// Asks for the experience still missing up to her limit: if the limit takes 5000 in total and she
// has 4200, books for 800 are wanted. When nothing is found, the player is offered the way to the
// stages if fights are open, and otherwise just a hint.
void FightStaffTrain0::onEvent_AutoAdd(Node*) {
  addExperience(unitsOfBooks(Statics::TYPE_EXP_BOOK_FIGHT),
                FormulaHandle::getArriveFightLvExp(staffBean->getFightLevelLimit()) - staffBean->getFightExp());
  if (GlobalDef::getfightisopen())
    showIfNothingFound("没有格斗经验书了。\n遗迹的首次胜利会送，去看看吗？", MonitorJumper::toStages);
  else if (chosenItems().empty())
    UIHelp::showToast(whereBooksComeFrom());
}

// Nothing is sent without a book or for a girl at her limit. The books are checked first, so empty
// slots give the message about adding books even at the limit.
void FightStaffTrain0::onEvent_Confirm(Node*) {
  refreshNeedCoins();
  const List<Ref<PomItem>> books = chosenItems();
  if (books.empty()) return UIHelp::showToast("请添加经验书。");
  if (isAtLevelLimit()) return UIHelp::showToast("店员已达到最大等级，无法使用经验书提升经验~");
  sendLevelUp(books);
}

void FightStaffTrain0::sendLevelUp(const List<Ref<PomItem>>& books) {
  // The answer may come when the page is gone or shows another girl. So the page is tested before
  // use, and the girl is remembered from the moment of sending.
  const auto answered = [page = Ptr(this), girl = staffBean](int code) {
    if (code != Callback::SUCCESS) return;
    // Empties the slots before showTrainedGirl, which runs setStaffBean on the open page again and
    // there totals whatever the slots still hold. A failed request returns earlier and leaves the
    // books in place.
    if (page) page->emptySlotsOf(girl);
    FightStaffTrainInterface::showTrainedGirl();  // she may have reached her limit
  };
  NetSender::sendStaffUpgrade_Level(staffBean, NetSender::LEVEL_OF_FIGHTS, books, answered);
}

// ---- a slot

void FightTrain_MaterialAddItem::setLevelUp(FightStaffTrain0* page, int place) {
  // page() and openSelector both go through this pointer, so the page sets it for its slots in
  // onCreate, before they are used.
  levelUp = page;
  index = place;
}

void FightTrain_MaterialAddItem::refreshInfo() {
  MaterialSlot::refreshInfo();
  setQuality(item);
}

// An empty slot gets background 0; otherwise the quality of the book is the index of the
// background.
void FightTrain_MaterialAddItem::setQuality(const Ref<PomItem>& book) {
  showOnly(bgs, book ? RewardBean::getItemQuality(book->type, book->id) : 0);
}

void FightTrain_MaterialAddItem::openSelector(callbackObj take) {
  UIHelp::showFightExpBookSelector(std::move(take), levelUp->getExceptBooks(), levelUp->getCloudSelectCount());
}

// ---- the selector

FightExpBookSelector* UIHelp::showFightExpBookSelector(callbackObj callObj, const List<Ref<PomItem>>& remItems,
                                                       int maxCount) {
  auto* dialog = open<FightExpBookSelector>("FightStaff/FightExpBookSelector");
  if (dialog) dialog->setExpBookInfo(std::move(callObj), remItems, maxCount);
  return dialog;
}

void FightExpBookSelector::onCreate() {
  instance = this;
  MaterialSelector::onCreate();
}

// Only the middle grid has content here. The other two are filled with empty lists, and stackLists
// follows once all three are settled.
void FightExpBookSelector::initList() {
  fill(*grid_Props, {});
  fill(*grid_ExpBook, unitsOfBooks(Statics::TYPE_EXP_BOOK_FIGHT));
  fill(*grid_NStaff, {});
  stackLists();
  obj_Null->child<Label>("Words")->setText(whereBooksComeFrom());
}

}  // namespace game
