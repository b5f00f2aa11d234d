/*
 * Keeps the units chosen for a training in expBooks and mirrors each one in its slot widget. A tap
 * on a slot goes to the page, never straight to the widget, and the page passes it to fillSlot(),
 * which updates the array, the widget and the confirm button together. The methods that change
 * slots on request then call slotsChanged() once, so a derived page recalculates after the last
 * slot and not after each. prepareSlots() has to run before the first change, because fillSlot()
 * uses the widgets it finds.
 */
#include "staff/cards/slot_page.h"

#include "api/help.h"
#include "api/pop_ups.h"
#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "model/girls/growth.h"
#include "player/user_bean.h"
#include "text/names/staff.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- one slot

void MaterialSlot::initWidget() {
  // Both onCreate() and setItemBean() come here, in either order. but_Add doubles as the mark that
  // the set-up is done.
  if (but_Add) return;
  but_Add = node->child("Add");
  findCellParts();
  player->setBoxCollider(player->node->ensure<Collider>());
  for (Node* part : {node.get(), player->node.get(), but_Add.get()})
    touch(part).click.set(this, &MaterialSlot::onEvent_ClickItem);
  touch(player->node.get()).press.set(this, &MaterialSlot::onEvent_Icon);
  SoundEventer::add_But_ClickSound(but_Add.get());
}

void MaterialSlot::setItemBean(const Ref<PomItem>& unit) {
  initWidget();  // the widgets of a hidden slot may not exist yet
  item = unit;
  refreshInfo();
}

void MaterialSlot::refreshInfo() {
  constexpr int kPictureDepth = 107;
  but_Add->setActive(!item);
  showUnit(item, -1, kPictureDepth);
  // Level, frame and stars belong to girls. A material, an empty slot or a template without a
  // level label ends here.
  if (!item || item->type != Statics::TYPE_STAFF || !label_Lv) return;
  const StaffBean& girl = *UserBean::own()->girls.getStaff(item->bean_id);
  showLevelOf(girl);
  showFrameOf(girl);
  if (girl.def->Rare != StaffRareDef::STAFF_RARE_N) showStarsOf(girl);
}

void MaterialSlot::onEvent_ClickItem(Node*) {
  SlotPage& owner = page();
  // Emptying goes through the page, so that expBooks, the confirm button and slotsChanged()
  // follow.
  if (owner.getSelectItem(index)) return owner.setSelectItem(nullptr, index);
  // The answer comes later, so `slot` is tested again then. An empty selection leaves the slots as
  // they are.
  openSelector([slot = Ptr(this)](const Ref<Record>& picked) {
    const List<Ref<PomItem>> units = picked.as<PickedMaterials>()->items;
    if (slot && !units.empty()) slot->page().setSelectItems(units, slot->index);
  });
}

void MaterialSlot::onEvent_Icon(Node* obj, bool state) {
  // The pop-up stays for as long as the icon is held; letting go closes it, and so does pressing
  // an empty slot.
  if (!state || !item) return PlayerPushShow::closeDialog();
  UIHelp::showPlayerPushShow(make<RewardBean>(item->type, item->id, 0), obj, false);
}

// ---- the page

void SlotPage::prepareSlots(ClickCallback addAll, ClickCallback confirm) {
  label_LvLimit = node->child<Label>("Center/Label_Limit");
  obj_Exps = node->child("Center/ExpAdds");
  // The children are named Add0 to Add4, and a slot's position here is its position in expBooks.
  for (int i = 0; i < kSlots; ++i) listItem[i] = obj_Exps->child<MaterialSlot>("Add" + std::to_string(i));
  obj_Bot = node->child("Bot");
  PellixButton::addButton(obj_Bot.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, textOf(TrainText::addAll), 70, -3,
                          std::move(addAll))
      ->node->name = "AutoAdd";
  addConfirm(obj_Bot.get(), TrainText::raise, std::move(confirm));
}

void SlotPage::fillSlot(const Ref<PomItem>& item, int index) {
  // expBooks must change before markConfirm(), because isFilled() reads it. Callers report the
  // change with slotsChanged() themselves.
  expBooks[index] = item;
  listItem[index]->setItemBean(item);
  markConfirm(isFilled());
}

void SlotPage::setSelectItem(const Ref<PomItem>& item, int index) {
  fillSlot(item, index);
  slotsChanged();
}

void SlotPage::setSelectItems(const List<Ref<PomItem>>& items, int index) {
  const int slots = slotsInUse();
  int placed = 0;
  // Full slots are skipped and surplus units dropped. With index 3, five slots, slot 4 full and
  // three units, the units go to slots 3, 0 and 1. If no slot is in use, the loop ends before the
  // modulo could divide by zero.
  for (int step = 0; step < slots && placed < items.size(); ++step)
    if (const int slot = (index + step) % slots; !expBooks[slot]) fillSlot(items[placed++], slot);
  slotsChanged();
}

void SlotPage::resetDate() {
  // Goes through all kSlots, not just slotsInUse(), so nothing stays behind in a slot that is out
  // of use.
  for (int slot = 0; slot < kSlots; ++slot) fillSlot(nullptr, slot);
  slotsChanged();
}

void SlotPage::emptySlotsOf(const Ref<StaffBean>& girl) {
  if (staffBean == girl) resetDate();
}

List<Ref<PomItem>> SlotPage::chosenItems() const {
  List<Ref<PomItem>> items;
  for (const Ref<PomItem>& item : expBooks)
    if (item) items.add(item);
  return items;
}

StaffList SlotPage::chosenGirls() const {
  StaffList girls;
  for (const Ref<PomItem>& item : expBooks)
    if (item && item->type == Statics::TYPE_STAFF) girls.add(UserBean::own()->girls.getStaff(item->bean_id));
  return girls;
}

List<Ref<PomItem>> SlotPage::getExceptBooks() const {
  List<Ref<PomItem>> items = chosenItems();
  items.add(unitOf(*staffBean));
  return items;
}

int SlotPage::getCloudSelectCount() const {
  int empty = 0;
  for (int slot = 0; slot < slotsInUse(); ++slot) empty += !expBooks[slot];
  return empty;
}

bool SlotPage::canSpend(const PomItem& unit, int alreadyChosen) const {
  const UserBean& player = *UserBean::own();
  // With two of a material in stock, the first two pass (0 < 2, 1 < 2) and a third does not.
  if (unit.type != Statics::TYPE_STAFF) return alreadyChosen < player.getItemSum(unit.type, unit.id);
  const Ref<StaffBean> girl = player.girls.getStaff(unit.bean_id);
  // A girl must still be owned, differ from the one being trained, be unprotected and be chosen
  // only once.
  return girl && girl->getUid() != staffBean->getUid() && alreadyChosen == 0 &&
         !Growth::isProtected(*player.gameData, *girl->bean);
}

void SlotPage::dropWhatCannotBeSpent() {
  // Counts just the units accepted in earlier slots, so a surplus is removed from the later ones.
  // slotsChanged() is left to the caller.
  List<Ref<PomItem>> kept;
  for (int slot = 0; slot < kSlots; ++slot) {
    const Ref<PomItem> unit = expBooks[slot];
    if (!unit) continue;
    if (canSpend(*unit, countWith(kept, [&](auto& other) { return isSameUnit(other, *unit); })))
      kept.add(unit);
    else
      fillSlot(nullptr, slot);
  }
}

Growth::Gain SlotPage::gainFrom(const List<Ref<PomItem>>& units) {
  Growth::Gain gain;
  for (const Ref<PomItem>& unit : units)
    if (unit->type == Statics::TYPE_STAFF)
      Growth::addSpareGirl(gain, UserBean::own()->girls.getStaff(unit->bean_id)->bean);
    else
      Growth::addMaterial(gain, *unit);
  return gain;
}

void SlotPage::addExperience(const List<Ref<PomItem>>& units, int missingExp) {
  int next = 0;
  for (int slot = 0; slot < kSlots; ++slot) {
    // If 250 is missing and each unit brings 100, the rest goes 150, 50, -50: three units are
    // placed in slots 0 to 2. The slots after them are emptied, but a stone there stays.
    if (missingExp > 0 && next < units.size()) {
      missingExp -= gainFrom({units[next]}).exp;
      fillSlot(units[next++], slot);
    } else if (expBooks[slot] && !Growth::isStone(expBooks[slot]->type, expBooks[slot]->id)) {
      fillSlot(nullptr, slot);
    }
  }
  slotsChanged();
}

void SlotPage::showIfNothingFound(const std::string& whereItIsFound, int jump) {
  // Judges by the slots, so it has to be called after they have been filled.
  if (!chosenItems().empty()) return;
  UIHelp::showTip_NoTitle(whereItIsFound, Lan::but_yes, Lan::but_no,
                          ifConfirmed([jump] { MonitorJumper::jump_ToID(jump); }));
}

void SlotPage::askFirst(TrainText question, std::function<void()> ifAgreed) {
  std::string words = textOf(question), girls;
  // The first name starts a new line and the others follow after "、". Without girls the question
  // stands alone; materials are not listed.
  for (const Ref<StaffBean>& girl : chosenGirls())
    girls += (girls.empty() ? "\n" : "、") + girl->getName() + " " + UIUntils::levelText(girl->getLevel());
  UIHelp::showTip_NoTitle(words + girls, Lan::but_yes, Lan::but_no, ifConfirmed(this, ifAgreed));
}

}  // namespace game
