/*
 * Offers the player's useful potions for one girl and refreshes itself after each use. `setData`
 * chooses the girl and calls `init`, which collects the potions and fills the grid; each row then
 * carries both its potion and the girl. A tap on a row sends a request or opens the shop, and the
 * answer finds the dialog again through the static `instance`, which may be empty by then. For
 * this reason the rows hold no pointer to the dialog.
 */
#include "staff/cards/power_dialog.h"

#include "api/feedback.h"
#include "api/restaurant.h"
#include "api/shop.h"
#include "api/staff_cards.h"
#include "api/story.h"
#include "common/durations.h"
#include "common/tool.h"
#include "device/sound_eventer.h"
#include "engine/values/texts.h"
#include "model/girls/girl_care.h"
#include "player/user_bean.h"
#include "staff/cards/card_requests.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kFewPotions = 7;  // with at most this many kinds of potion, a row offers the shop
static constexpr int kShopTabOfProps = 6;

// Gives null if the dialog could not be opened, so callers have to check the result.
PowerDialogInteface* UIHelp::showPowerDialog(const Ref<StaffBean>& bean, callbackInt callInt) {
  auto* dialog = open<PowerDialogInteface>("Unit/PowerDialog");
  if (!dialog) return nullptr;
  TutoriaInteface::object_addPowerDialog = dialog->node;
  dialog->setData(bean);
  dialog->setCloseCallback(std::move(callInt));
  return dialog;
}

// ---- the dialog

void PowerDialogInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  label_Title = node->child<Label>("Title/Label");
  label_Title->setText(textOf(WorkText::refillTitle));
  label_Tip = node->child<Label>("Tip/Label");
  label_Tip->setText(textOf(WorkText::restIsFaster));
  staffCard = PrefabLoader::add<StaffShow>(node.get(), "Staff/StaffShow", -525, 11);
  staffCard->setShowType(STAFFSHOW::POWER);
  grid = node->child<GridAdapter>("Scroll View/Grid");
  itemObject = PrefabLoader::getPrefab("Unit/PowerDialogItem");
  PellixButtonClose::addButton(node.get(), 746, 377, [this](Node* obj) { onEvent_but_Close(obj); });
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::NEW, textOf(WorkText::goAndRest), 596, -350,
                          [this](Node* obj) { onEvent_but_GoRest(obj); })
      ->node->name = "GoRest";
}

void PowerDialogInteface::setData(const Ref<StaffBean>& bean) {
  // For the same girl the rows are kept, so that `init` can refresh them in place. `staffBean`
  // must be set before `init`, which uses it to judge the potions and passes it to the rows.
  if (bean != staffBean) grid->clear();  // its rows give their potions to the girl shown before
  staffBean = bean;
  staffCard->setStaffBean(bean, 1);
  init();
}

void PowerDialogInteface::init() {
  List<Ref<StorageItem>> potions;
  // The rows follow the order of the potion table, not the order in which the player got the
  // potions. A kind is left out if the player has none of it or if it would not help this girl.
  for (const Ref<P_ArticleBean>& def : P_Article::datas_potion) {
    const Ref<StorageItem> potion = UserBean::own()->getItem(def->Type, def->ID);
    if (potion && potion->getSum() > 0 && isPotionUseful(*def, *staffBean->bean)) potions.add(potion);
  }
  // The null entry becomes the row that leads to the shop. Seven kinds give eight rows with the
  // shop last; eight kinds also give eight rows, but without the shop. With no potions at all, the
  // shop row is the only one.
  if (potions.size() <= kFewPotions) potions.add(nullptr);
  // The same rows stay, so that the player can go on tapping a potion.
  if (showsExactly(*grid, potions, &PowerItem_Data::p)) return grid->refreshItemsData();
  // This point is reached only if the set of rows has changed, for example after the last potion
  // of a kind was used.
  const auto rows = entriesFor<PowerItem_Data>(potions, [this](auto& row, const auto& potion) {
    row.p = potion;
    row.staffBean = staffBean;
  });
  refill(*grid, rows, itemObject, GRID_TYPE_READLOAD, /*keepsPlace=*/true);
}

void PowerDialogInteface::onEvent_but_GoRest(Node* obj) {
  StaffFigures::sendToStaffRoom(staffBean);
  closeDialog(obj);
}

void PowerDialogInteface::onEvent_but_Close(Node* obj) {
  if (stage != Stage::open) return;  // a reply may call this again while the dialog is closing
  // The callback runs before closing starts, while the dialog is still open.
  if (dialogCallInt) dialogCallInt(0);
  closeDialog(obj);
}

// ---- one row

void PowerItem::initWidget() {
  // The widgets are set up only once; a second pass would add another picture player and another
  // button.
  if (obj_Potion) return;
  obj_Potion = node->child("Potion");
  obj_Add = node->child("AddItem");
  label_Title = obj_Potion->child<Label>("LabelTitle");
  label_Count = obj_Potion->child<Label>("Label_Count");
  label_Power = obj_Potion->child<Label>("Power/Label");
  label_Time = obj_Potion->child<Label>("Time/Label");
  label_AddCook = obj_Potion->child<Label>("AddCook/Label");
  label_AddSpeed = obj_Potion->child<Label>("AddSpeed/Label");
  label_AddCharm = obj_Potion->child<Label>("AddCharm/Label");
  paintNode = PrefabLoader::addUIDovPlayer(obj_Potion.get(), false);
  PellixButton::addButton(obj_Potion.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::use, 0, -230,
                          [this](Node* obj) { onEvent_Click(obj); })
      ->node->name = "Use";
}

void PowerItem::initItem(const Ref<GridItem_Data>& data) {
  const auto row = data.as<PowerItem_Data>();
  setBean(row->p, row->staffBean);
}

// The same cell can show a potion or the way to the shop, depending on whether `potion` is null.
// `def` is null in the second case, and `onEvent_Click` relies on that to tell the two apart.
void PowerItem::setBean(const Ref<StorageItem>& potion, const Ref<StaffBean>& girl) {
  p = potion;
  staffBean = girl;
  def = p ? P_Article::datas[p->id] : nullptr;
  obj_Potion->setActive(bool(p));
  obj_Add->setActive(!p);
  if (p) return showPotion();
  // The button "Use" is inside `obj_Potion`, which is hidden here, so the cell itself has to take
  // the tap.
  touch(node.get()).click.set(this, &PowerItem::onEvent_Click);
  SoundEventer::add_But_ClickSound(node.get());
}

void PowerItem::showPotion() {
  // In English the word is dropped from the title, so "Small Potion" would read "Small".
  label_Title->setText(Lan::TYPE == Lan::TYPE_EN ? replaced(def->Name, " Potion", "") : def->Name);
  label_Count->setText("x" + std::to_string(p->getSum()));
  label_Power->setText(std::to_string(def->EffectNumber));
  label_AddCook->setText(std::to_string(def->getProperty(STAFF_PROPERTYPE::cook)));
  label_AddSpeed->setText(std::to_string(def->getProperty(STAFF_PROPERTYPE::speed)));
  label_AddCharm->setText(std::to_string(def->getProperty(STAFF_PROPERTYPE::charm)));
  // The whole block for the time is hidden if the potion has no lasting effect. `effect2Time`
  // counts minutes; it is widened to 64 bits before the multiplication, so that the product is not
  // computed in 32 bits.
  label_Time->node->parent()->setActive(def->effect2Time > 0);
  label_Time->setText(UIUntils::timeText(int64_t(def->effect2Time) * kMinute));
  paintNode->setShowRectLimit(150);
  UIUntils::initPlayerNode(paintNode, def->Type, def->ID);
  paintNode->node->setPosition({0, 93});
  paintNode->setDepth(50);
}

// Handed to the shop as its callback. The number it gets is not needed, because `init` counts the
// potions afresh.
static void refreshPotions(int) {
  if (auto* dialog = PowerDialogInteface::getInstance()) dialog->init();
}

void PowerItem::onEvent_Click(Node*) {
  if (!def) return Shops::showList(kShopTabOfProps, 0, refreshPotions);
  // When the reply arrives, the dialog may have been closed or show another girl.
  NetSender::sendUsePotion(staffBean->bean, def->ID, [girl = staffBean](int code) {
    if (code != Callback::SUCCESS) return;
    // The dialog is refreshed for the girl it shows now, not for `girl`; otherwise a late reply
    // would switch it back to the girl shown before. The message still names `girl`, who got the
    // potion, with her energy as it is when the reply arrives.
    if (auto* dialog = PowerDialogInteface::getInstance()) dialog->setData(dialog->staffBean);
    UIHelp::showToast(filled(textOf(WorkText::refilled), girl->getName(), girl->getEnergy(), girl->getEnergyLimit()));
  });
}

}  // namespace game
