/*
 * Shows a girl's weapon and sends the two orders that change it, strengthening and refining.
 * `setStaffBean` fills both sheets, and `refreshInfo` alone is enough after a lock has changed,
 * since only the price and the refine button depend on it. The locks live nowhere but in the
 * `selectflag` of the holes; `locks` turns them into a string, which serves both to restore them
 * and to tell the server what to keep. Nothing is changed here before the server replies.
 */
#include "fight/training/weapon_page.h"

#include "api/pop_ups.h"
#include "api/training.h"
#include "defs/rows/fight.h"
#include "engine/touch/collider.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "fight/stages/stage_parts.h"
#include "fight/training/fight_training.h"
#include "player/user_bean.h"
#include "text/names/general.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/user_info.h"

namespace game {

// ---- a hole

void FightStaffTrain2Item::onStart() { touch(node.get()).click.set(this, &FightStaffTrain2Item::onEvent_but); }

// Also removes the lock, so whoever refills a hole and wants to keep its lock must read it
// beforehand, as `setStaffBean` does.
void FightStaffTrain2Item::setdata(const std::string& text, bool placeholder, bool atMax) {
  label->setText(text);
  selectnode->setActive(false);
  selectflag = false;
  kongflag = placeholder;
  maxflag = atMax;
}

void FightStaffTrain2Item::setSelect(bool locked) {
  // A placeholder can't be locked, so it never counts towards the price, and a lock that is
  // restored onto one is dropped.
  if (kongflag) return;
  selectflag = locked;
  selectnode->setActive(locked);
}

void FightStaffTrain2Item::press(bool over) {
  // Under the finger the mark is the opposite of the lock: an open hole lights up, a locked one
  // goes dark. Elsewhere `over` is false and the mark equals `selectflag` again. The lock itself
  // stays as it is.
  if (!kongflag) selectnode->setActive(over != selectflag);
}

void FightStaffTrain2Item::release() {
  if (kongflag) return;
  setSelect(!selectflag);
  // The number of locks sets the price, so the page has to work it out again after each toggle.
  FightStaffTrainInterface::instance->train_weapon->refreshInfo();
}

bool FightStaffTrain2Item::containspoint2(Vec2 point) const {
  // Holes that `showHoles` has hidden must not react, though their colliders may lie under the
  // finger.
  return node->active() && node->get<Collider>()->contains(point);
}

// ---- set-up

void FightStaffTrain2::onCreate() {
  const auto addButton = [](const Ptr<Node>& sheet, const std::string& caption, ClickCallback click) {
    auto* button = PellixButton::addButton(sheet.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, caption, 105, -318,
                                           std::move(click));
    button->node->name = "Confirm";
    return button;
  };
  confirm_ = addButton(node0, textOf(TrainText::raise), [this](Node* obj) { onEvent_Confirm(obj); });
  refine_ = addButton(node1, "洗练", [this](Node* obj) { onEvent_ConfirmXL(obj); });
  followTabs(this, checkboxarray, [this](int sheet) { settabindex(sheet); });
  // One layer takes the touches for all holes, so that a finger can slide from one to another;
  // what counts is where it is lifted.
  touch(pressdragnode.get()).press.set(this, &FightStaffTrain2::onNodePress);
  touch(pressdragnode.get()).drag.set(this, &FightStaffTrain2::onNodeDrag);
}

void FightStaffTrain2::settabindex(int tab) {
  node0->setActive(tab == 0);
  node1->setActive(tab != 0);
}

// ---- what it shows

const FightWeaponDefBean& FightStaffTrain2::row() const {
  return *FightWeaponDef::datas[staffBean->fightdef->WeaponID];
}

static std::string asWeaponLevel(int level) { return "+" + std::to_string(level); }

void FightStaffTrain2::setStaffBean(const Ref<StaffBean>& staff) {
  // Must be read before `showHoles`, which clears the locks through `setdata`. For another girl it
  // stays empty, and the loop below then restores nothing.
  const std::string kept = staff == staffBean ? locks() : "";
  staffBean = staff;
  showWeapon();
  showAttributes();
  showHoles();
  for (size_t hole = 0; hole < kept.size(); ++hole) xiitem[long(hole)]->setSelect(kept[hole] == '1');
  showNextLevel();
  // Comes after the locks are restored, because the price and the state of the button are derived
  // from them.
  refreshInfo();
}

void FightStaffTrain2::showWeapon() {
  constexpr int kPictureSize = 140;
  const int level = weapon().level;
  // A weapon at level 0 shows its bare name; from level 1 on, the level goes in front, as in "+3".
  namelabel->setText((level >= 1 ? asWeaponLevel(level) : "") + row().Name);
  for (int i = 0; i < baseattrlabel.size(); ++i) baseattrlabel[i]->setText(general(row().getattrb(level, i)));
  icondi->setSprite("fight_wpdi_" + std::to_string(FightWeaponLvDef::datas[level]->ShowStr - 1));
  icon->setShowRectLimit(kPictureSize);
  UIUntils::initPlayerNode(icon, "FightWeapon", row().WeaponIcon, 0);
  // One above the sprite behind it, or the picture could be covered.
  icon->setDepth(icondi->depth() + 1);
}

void FightStaffTrain2::showAttributes() {
  // A weapon whose row has any magic attack counts as magic. This picks the ids, icons and names
  // together; the three lists are read with the same index, so their order has to match.
  const bool isMagic = row().attrs[FightAttr::ATTR_MOGONG] != 0;
  const Array<int>& attributes = isMagic ? eattrid2 : eattrid1;
  const Array<int>& signs = isMagic ? staffattr1fighticon2 : staffattr1fighticon1;
  const auto& names = isMagic ? Lan::staffattr1fight2 : Lan::staffattr1fight1;
  for (int line = 0; line < attributes.size(); ++line) {
    const float now = row().getattr(weapon().level, attributes[line]);
    exattrlabel[line]->setText(names[line]);
    exattrlabel[line]->node->child<Label>("zhi")->setText("[796864]" + general(now));
    // Without a next level there is no gain to work out. The old texts may stay, as
    // `showNextLevel` hides the node around them.
    if (!canGrow()) continue;
    // The gain is the difference between two levels: 40 now and 42.5 at the next one gives "40 +
    // 2.5".
    const float gain = row().getattr(weapon().level + 1, attributes[line]) - now;
    Label& growth = *lvaddattrlabel[line];
    growth.setText(names[line]);
    growth.node->child<Sprite>("Icon")->setSprite("fight_icon_" + std::to_string(signs[line]));
    growth.node->child<Label>("zhi")->setText("[6577a6]" + general(now) + "[7eab73] + " + fixed(gain, 1));
  }
}

void FightStaffTrain2::showHoles() {
  jieshaolabel->setText(staffBean->getweaponattrstr());
  // Open holes are shown, and after them the first closed one as a placeholder. With ids {7, 4,
  // -1, -1}, holes 0 and 1 are open, hole 2 is the placeholder and hole 3 is hidden.
  const int firstClosed = weapon().holeId.indexOf(-1);
  for (int hole = 0; hole < xiitem.size(); ++hole) {
    const bool isOpen = weapon().holeId[hole] != -1;
    xiitem[hole]->node->setActive(isOpen || hole == firstClosed);
    xiitem[hole]->setdata(staffBean->getweaponattrstr(hole), !isOpen, staffBean->getweaponattrmax(hole));
  }
}

void FightStaffTrain2::showNextLevel() {
  const int level = weapon().level;
  // The rows are indexed by level, starting at 0, so the last index is the highest level.
  const int highest = FightWeaponLvDef::datas.size() - 1;
  node0lv0label->setText(asWeaponLevel(level));
  node0lv1label->setText(asWeaponLevel(level + 1));
  // The coins are in the row of the level that is left, while the materials are looked up by the
  // level that is reached: from +3 to +4 they come from 3 and 4. `onEvent_Confirm` charges by the
  // same row.
  needcoinlabel->setText(std::to_string(FightWeaponLvDef::datas[level]->CostGold));
  needcoinlabel->node->parent()->setActive(level < highest);
  node0maxnode->setActive(!canGrow());
  node0nomaxnode->setActive(canGrow());
  lvaddattrlabel.first()->node->parent()->setActive(canGrow());
  if (canGrow()) return showMaterials(train_Mat, FightWeaponDef::getLvUpgradeMaterial(staffBean->getId(), level + 1));
  // `canGrow` compares with the girl's own fight level, so a weapon can be stuck below the top of
  // the table. With weapon and girl both at 10 and a table up to 20, the text tells the player to
  // raise her first.
  const std::string why = level < highest ? "历练等级提升后可继续强化" : textOf(LabelText::atTheTop);
  ButtonState::of(confirm_).flat(why);
  node0maxnode->child<Label>("Label")->setText(why);
  node0maxnode->child<Label>("Label (1)")->setText(asWeaponLevel(level));
}

// ---- strengthening

void FightStaffTrain2::onEvent_Confirm(Node*) {
  if (ButtonState::of(confirm_).refuses() || !canGrow()) return;
  if (!hasCoinsOrExplain(FightWeaponLvDef::datas[weapon().level]->CostGold)) return;
  // The reply handler captures nothing of this page, so it doesn't matter whether the page still
  // exists by then.
  NetSender::sendStaffWeapon_LvUpgrade(train_Mat, staffBean, weapon().level + 1,
                                       [](int) { FightStaffTrainInterface::showTrainedGirl(); });
}

// ---- locks

std::string FightStaffTrain2::locks() const {
  // One character for each hole, in the order of `xiitem`, placeholders included: with four holes
  // and only the second locked, "0100". `setStaffBean` relies on these positions.
  std::string flags;
  for (const auto& hole : xiitem) flags += hole->selectflag ? '1' : '0';
  return flags;
}

int FightStaffTrain2::lockedHoles() const { return int(std::ranges::count(locks(), '1')); }

void FightStaffTrain2::onNodePress(Node* layer, bool pressed) {
  // A press is shown like a drag that has just arrived here, so the hole under the finger reacts
  // before any movement.
  if (pressed) return onNodeDrag(layer, {});
  const Vec2 finger = Touch::toWorld(Input::lastTouch(), node.get());
  for (const auto& hole : xiitem) {
    // Takes the preview off every hole first; then only the one under the lifted finger is
    // toggled. Lifting it beside the holes changes nothing.
    hole->press(false);
    if (hole->containspoint2(finger)) hole->release();
  }
}

void FightStaffTrain2::onNodeDrag(Node*, Vec2) {
  const Vec2 finger = Touch::toWorld(Input::lastTouch(), node.get());
  for (const auto& hole : xiitem) hole->press(hole->containspoint2(finger));
}

void FightStaffTrain2::onPointerDown() {
  pressPoint = Touch::toWorld(Input::lastTouch());
  UIHelp::showClickDown(pressPoint.x, pressPoint.y);
}

// ---- refining

static int ownRefiningCrystals() {
  constexpr int kRefiningCrystal = 120;
  return int(UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, kRefiningCrystal));
}

void FightStaffTrain2::refreshInfo() {
  const int locked = lockedHoles(), owned = ownRefiningCrystals();
  xilabel->node->setActive(staffBean->getweaponattrbopennum() > 0);
  xilabel->setText(locked > 0 ? filled("已锁定{0}个词条，锁定的词条将不会被重新随机", locked)
                              : "点击词条进行锁定，锁定越多花费越高");
  // If no open hole is left unlocked, nothing can be drawn and the price is shown as 0, as with
  // three open holes that are all locked.
  const int crystals = hasHoleToDraw() ? FightWeaponDef::crystalsToRefine(locked) : 0;
  xishuijingnumlabel->setColour({1, 1, 1, 1});
  // Red if she owns too few, green from the exact number on: 4/5 is red, 5/5 is green.
  xishuijingnumlabel->setText((owned < crystals ? "[ff5757]" : "[388a3e]") + filled("{0}/{1}", owned, crystals));
  needcoinlabel1->setText(std::to_string(hasHoleToDraw() ? FightWeaponDef::coinsToRefine(locked) : 0));
  // Nothing to draw has two causes. With at least one lock, all open holes are locked; without
  // any, the weapon has no open hole yet.
  if (hasHoleToDraw())
    ButtonState::of(refine_).ready();
  else
    ButtonState::of(refine_).flat(locked > 0 ? "词条都锁定了" : "先强化武器，解锁第一个词条");
}

bool FightStaffTrain2::risksABestHole() const {
  // Only unlocked holes are drawn anew, so a best attribute is at stake only where there is no
  // lock.
  return std::ranges::any_of(xiitem.raw(), [](const auto& hole) { return hole->maxflag && !hole->selectflag; });
}

void FightStaffTrain2::onEvent_ConfirmXL(Node*) {
  if (ButtonState::of(refine_).refuses()) return;
  // Both prices are checked before the question below, so that the player isn't asked about a
  // refinement that can't be paid.
  if (ownRefiningCrystals() < FightWeaponDef::crystalsToRefine(lockedHoles()))
    return UIHelp::showToast(Lan::materialLass);
  if (!hasCoinsOrExplain(FightWeaponDef::coinsToRefine(lockedHoles()))) return;
  if (!risksABestHole()) return refine(locks());

  // The locks are copied now, so the answer applies to the holes the question was about. The page
  // is checked because it may be gone when the answer comes.
  const auto refineNow = [page = Ptr(this), locks = locks()] {
    if (page) page->refine(locks);
  };
  UIHelp::askUnlessSilent(UIUntils::weaponholeDay, UIUntils::setweaponholeDay,
                          "当前未锁定词条中包含[f0bb00]最高属性[777777]词条，洗练后属性将随机，是否确定洗练？", "确定",
                          "取消", refineNow);
}

void FightStaffTrain2::refine(const std::string& locks) {
  // Captures the girl and not the page: the power to renew is that of the girl who was refined,
  // even if another is shown by now. It is renewed before the cards are updated, so that they show
  // the new value.
  NetSender::sendStaffWeapon_RefreshHole(staffBean, locks, [girl = staffBean](int) {
    girl->renewFightPower();
    FightStaffTrainInterface::showTrainedGirl();
  });
}

}  // namespace game
