/*
 * Shows what the next star brings and costs, fills the slots with sweets or girls, and sends them
 * off. setStaffBean looks up `nextStarDef`, on which the rest depends: if it is null, no slot is
 * in use and the buttons do nothing. refreshInfo rewrites the texts each frame but doesn't look it
 * up again, so setStaffBean must be called once more after a star is gained. Both buttons remove
 * unusable choices before the slots count as final.
 */
#include "staff/training/star_page.h"

#include "api/feedback.h"
#include "api/help.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "defs/rules/formulas.h"
#include "engine/touch/buttons.h"
#include "model/girls/growth.h"
#include "model/girls/staff_formulas.h"
#include "player/user_bean.h"
#include "staff/training/growth_requests.h"
#include "staff/training/material_add_item.h"
#include "staff/training/spare_materials.h"
#include "staff/training/train_instance.h"
#include "text/names/staff.h"

namespace game {

void Train_1StarUp::onCreate() {
  constexpr int kHelp = 3;
  preparePage(kHelp);
  prepareSlots([this](Node* obj) { onEvent_AutoAdd(obj); }, [this](Node* obj) { onEvent_but_Confirm(obj); });
  for (int i = 0; i < kSlots; ++i) listItem[i]->node->get<Train_MaterialAddItem>()->setStarUp(this, i);
  findAttributeLines(*node->child("Top"));
  label_v_Lv = node->child<Label>("Top/Sprite_Lv/Label");
  obj_Centle = node->child("Center");
  needItem = obj_Centle->child<Train_MaterialItem>("Add0");
  label_Coins = obj_Bot->child<Label>("Coins/Label");
}

bool Train_1StarUp::isFilled() const { return getCloudSelectCount() == 0; }

// At the girl's limit this returns before the rule is read, as there is no next star to have one.
int Train_1StarUp::slotsInUse() const { return nextStarDef ? Growth::starRule(*staffBean->bean)->num : 0; }

// ---- contents of the page

void Train_1StarUp::setStaffBean(const Ref<StaffBean>& staff) {
  // Must be compared before setGirl replaces the girl shown so far. Afterwards both would be the
  // same, and the choices made for the previous girl would stay in the slots.
  const bool isAnotherGirl = staff != staffBean;
  setGirl(staff);
  // Rows start at index 0 for one star, so a girl with three stars uses datas[2].
  starDef = StaffStar::datas[staff->getStar() - 1];
  nextStarDef = Growth::nextStar(*staff->bean);
  obj_Bot->setActive(bool(nextStarDef));
  obj_Exps->setActive(bool(nextStarDef));
  if (nextStarDef) label_Coins->setText(std::to_string(Growth::starPrice(*staff->bean)));
  // slotsInUse reads `nextStarDef` and the new girl, so both must be set by now. The grid is laid
  // out after this, when it is settled which slots are visible.
  for (int i = 0; i < kSlots; ++i) listItem[i]->node->setActive(i < slotsInUse());
  obj_Exps->get<Grid>()->layout();
  needItem->node->setActive(false);
  refreshInfo();
  // For the same girl, as after a refresh, the player's choices are kept as far as they can still
  // be spent.
  if (isAnotherGirl)
    resetDate();
  else
    dropWhatCannotBeSpent();
}

void Train_1StarUp::refreshInfo() {
  using namespace FormulaHandle;
  const int cap = getStaff_LevelLimit(staffBean->bean);
  const int star = staffBean->getStar() + 1;
  // withGain takes the present value and the difference: 120 now and 150 with the next star are
  // passed as 120 and 30. At the limit the next star isn't looked up at all.
  writeAttributes(*staffBean, [&](int value, STAFF_PROPERTYPE kind) {
    return nextStarDef ? withGain(value, getStaff_PropertyStar(staffBean->bean, star, kind) - value) : atMost(value);
  });
  label_v_Lv->setText(nextStarDef ? withGain(cap, getStaff_LevelLimit(staffBean->getId(), star) - cap)
                                  : std::to_string(cap));
  label_LvLimit->setText(nextStarDef ? whatItTakes() : textOf(TrainText::atTopStar));
}

std::string Train_1StarUp::whatItTakes() const {
  const StaffStarUpBean& rule = *Growth::starRule(*staffBean->bean);
  // A type of -1 means that no item can replace the girls. There is then no article whose name
  // could be looked up.
  if (rule.rb->type == -1) return filled(textOf(TrainText::addGirls), rule.star, staffSSR[rule.rare]);
  return filled(textOf(TrainText::addGirlsOrItem), rule.star, staffSSR[rule.rare], P_Article::datas[rule.rb->id]->Name);
}

// ---- the two buttons

bool Train_1StarUp::isLastNamesake(const PomItem& unit) const {
  if (unit.type != Statics::TYPE_STAFF) return false;
  const int chosen = countWith(chosenGirls(), [&](auto& girl) { return girl.getId() == unit.id; });
  // True if choosing this girl too would leave none of her name: with three namesakes and two of
  // them chosen, 2 + 1 == 3.
  return chosen + 1 == UserBean::own()->girls.getStaffListById(unit.id, false).size();
}

void Train_1StarUp::onEvent_AutoAdd(Node*) {
  if (!nextStarDef) return;
  Spare::Units units = Spare::itemsForStar(*staffBean);
  // Sweets come first, so girls are used for what the sweets don't cover. The items are kept out
  // of withoutTheBest, which looks up each unit as a girl.
  units.addAll(Spare::withoutTheBest(Spare::girlsForStar(*staffBean)));
  int slot = 0;
  // Slots are filled from the first on, over what they held. isLastNamesake is asked anew for each
  // unit because the girls chosen in earlier rounds count.
  for (const Ref<PomItem>& unit : units)
    if (slot < slotsInUse() && !isLastNamesake(*unit)) setSelectItem(unit, slot++);
  // An item that was just chosen may also be in a later slot.
  dropWhatCannotBeSpent();
  showIfNothingFound("没有能当材料的空闲店员。\n召唤能请来更多店员，去看看吗？", MonitorJumper::toCoinDraw);
}

void Train_1StarUp::onEvent_but_Confirm(Node*) {
  constexpr int kPreciousStar = 5;
  if (!nextStarDef) return;
  // The player's belongings may have changed since the slots were filled, so this must come before
  // the chosen items are read.
  dropWhatCannotBeSpent();
  if (!hasCoinsOrExplain(Growth::starPrice(*staffBean->bean))) return;
  const List<Ref<PomItem>> items = chosenItems();
  if (!anyWith(chosenGirls(), [](auto& girl) { return girl.getStar() >= kPreciousStar; })) return send(items);
  // The list is captured by value, so exactly what the question was about is sent.
  askFirst(TrainText::spareGirlHasStars, [this, items] { send(items); });
}

void Train_1StarUp::send(const List<Ref<PomItem>>& items) {
  // The page may be gone when the reply arrives, hence the check of `page`. The girl is held
  // separately, because the screen may show another one by then, and the star is played just for
  // her.
  NetSender::sendStaffUpgrade_Star(staffBean, items, [page = Ptr(this), girl = staffBean](int code) {
    if (code != Callback::SUCCESS) return;
    if (page) page->emptySlotsOf(girl);
    Training::refresh();
    const TrainInstance* screen = TrainInstance::getInstance();
    if (screen && screen->staffBean == girl) screen->staffShow->showStarAnim(girl->getStar());
  });
}

void Train_1StarUp::onEvent_but_Confirm888(Node*) {
  if (!nextStarDef) return;
  const int pieces = UserBean::own()->getItemSum(Statics::TYPE_STAFF_PIECE, P_Chip::getChip(staffBean->getId())->ID);
  if (pieces < nextStarDef->ChipNumber) return UIHelp::showToast(textOf(TrainText::tooFewPieces));
  // Prices start at rarity R, which uses the first entry.
  hasCoinsOrExplain(nextStarDef->StarGold[staffBean->def->Rare - StaffRareDef::STAFF_RARE_R]);
}

}  // namespace game
