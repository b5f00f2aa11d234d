#include "staff/cards/material_cells.h"

#include "api/pop_ups.h"
#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "player/user_bean.h"
#include "staff/cards/card_parts.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kOverTheCell = 200;

void TrainStaffIcon::setStaffBean(const Ref<StaffBean>& staff) {
  constexpr int kSize = 132;
  const bool looksAwakened = staff->bean->isWakeUp() && !staff->isSpecialAvatar();
  player->setShowRectLimit(kSize);
  UIUntils::initPlayerNode(player, "Icon_Staff", looksAwakened ? 1 : 0, staff->getId());
  player->setDepth(kOverTheCell);
}

// ---- one material of a price

void Train_MaterialItem::initWidget() {
  if (label_Count) return;
  label_Count = node->child<Label>("Label");
  bgs = numbered(*node, "BG/W", kQualities);
}

void Train_MaterialItem::setMaterial(const Ref<RewardBean>& material) {
  constexpr int kSize = 100;
  initWidget();  // onCreate() hasn't been called yet if a parent is hidden
  reward = material;
  if (reward) {
    node->setActive(true);
    if (!paintNode) {
      paintNode = PrefabLoader::addUIDovPlayer(node.get(), true);
      touch(paintNode->node.get()).press.set(this, &Train_MaterialItem::onEvent_Icon);
    }
    paintNode->setShowRectLimit(kSize);
    UIUntils::initPlayerNode(paintNode, reward->type, reward->id);
    paintNode->setDepth(kOverTheCell);
  }
  refreshInfo();
}

bool Train_MaterialItem::isEnough() const {
  return !reward || UserBean::own()->getItemSum(reward->type, reward->id) >= reward->getSum();
}

void Train_MaterialItem::uiUpdate() {
  if (isUpdate) refreshInfo();
}

void Train_MaterialItem::refreshInfo() {
  node->setActive(bool(reward));
  showOnly(bgs, reward ? reward->getItemQuality() : 0);
  if (!reward) return label_Count->setText("");
  const std::string mark = isJustShow || isEnough() ? "[316b47]" : "[be444e]";
  const std::string held = std::to_string(UserBean::own()->getItemSum(reward->type, reward->id)) + "/";
  label_Count->setColour({1, 1, 1, 1});
  label_Count->setText(mark + (isJustShow ? "" : held) + std::to_string(reward->getSum()));
}

void Train_MaterialItem::onEvent_Icon(Node* obj, bool state) {
  if (!state || !reward) return PlayerPushShow::closeDialog();
  UIHelp::showPlayerPushShow(make<RewardBean>(reward->type, reward->id, 0), obj, false);
}

// ---- base of the cells for an item or a girl

void MaterialCell::findCellParts() {
  player = node->child<UIDovPlayer>("player");
  bgs = numbered(*node, "BG/W", kQualities);
  if (const Ptr<Node> level = node->find("Label_Lv")) label_Lv = level->get<Label>();
  item_Star = node->find("star");
  itemstarsList.clear();
  if (!item_Star) return;
  for (int n = kStarsInARow - 1; n >= 0; --n) itemstarsList.add(item_Star->child("star0 (" + std::to_string(n) + ")"));
}

void MaterialCell::showUnit(const Ref<PomItem>& unit, int64_t girlOfPicture, int depth) {
  constexpr int kSize = 110, kFaceSize = 88;
  constexpr Vec2 kPlace{0, 2}, kFacePlace{0, 17};  // leaves room for the girl's level
  player->node->setActive(bool(unit));
  showOnly(bgs, unit ? RewardBean::getItemQuality(unit->type, unit->id) : 0);
  if (label_Lv) label_Lv->node->setActive(false);
  UIUntils::setActive(item_Star.get(), false);
  for (const Ptr<Sprite>& part : {staffbg, staffrare})
    if (part) part->node->setActive(false);
  if (!unit) return;
  const bool isGirl = unit->type == Statics::TYPE_STAFF;
  player->setShowRectLimit(isGirl ? kFaceSize : kSize);
  player->node->setPosition(isGirl ? kFacePlace : kPlace);
  UIUntils::initPlayerNode(player, unit->type, unit->id, /*isUseImgs=*/false, /*staffwaketest=*/true, girlOfPicture);
  player->setDepth(depth);
}

void MaterialCell::showLevelOf(const StaffBean& girl) {
  label_Lv->setText(UIUntils::levelText(girl.getLevel()));
  label_Lv->node->setActive(true);
}

void MaterialCell::showFrameOf(const StaffBean& girl) {
  static const Array<std::string> badges = {"", "", "R", "SR", "SSR", "UR"};
  if (!staffbg) return;
  staffbg->node->setActive(true);
  staffbg->setSprite(ExpBookSelectorItem::staffbgnames[girl.getQualityIndex()]);
  staffrare->node->setActive(true);
  staffrare->setSprite(badges[girl.def->Rare]);
  staffrare->pixelPerfect();
}

void MaterialCell::showStarsOf(const StaffBean& girl) {
  UIUntils::setActive(item_Star.get(), true);
  for (int i = 0; i < itemstarsList.size(); ++i)
    itemstarsList[i]->get<Sprite>()->setSprite(starSprite(girl.getStar(), i));
}

// ---- a cell that can be ticked

void ExpBookSelectorItem::initWidget() {
  if (obj_Select) return;
  obj_Select = node->child("Selected");
  findCellParts();
  touch(node.get()).click.set(this, &ExpBookSelectorItem::onEvent_clickItem);
  SoundEventer::add_Item_SelectSound(node.get());
  setSelected(false);
}

void ExpBookSelectorItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<ExpBookSelectorItem_Data>();
  setCallBack(temp->callObj, temp->item);
}

void ExpBookSelectorItem::setCallBack(callbackObj call, const Ref<PomItem>& item) {
  constexpr int kPictureDepth = 14;
  callObj = std::move(call);
  bean = item;
  showUnit(item, item->bean_id, kPictureDepth);
  if (item->type != Statics::TYPE_STAFF) return;
  const StaffBean& girl = *UserBean::own()->girls.getStaff(item->bean_id);
  showLevelOf(girl);
  if (girl.def->Rare == StaffRareDef::STAFF_RARE_N && temp->type != ExpBookSelectorItem_Data::girlForStar) return;
  showStarsOf(girl);
  showFrameOf(girl);
}

void ExpBookSelectorItem::setSelected(bool flag) {
  isSelected = flag;
  obj_Select->setActive(flag);
}

void ExpBookSelectorItem::onEvent_clickItem(Node*) {
  setSelected(!isSelected);
  const auto choice = make<ExpBookChoice>();
  choice->row = this;
  if (callObj) callObj(choice);
}

// ---- units

Ref<PomItem> unitOf(const PomItem& stack) {
  const auto unit = make<PomItem>(stack.type, stack.id, 1);
  unit->bean_id = stack.bean_id;
  return unit;
}

Ref<PomItem> unitOf(const StaffBean& girl) {
  const auto unit = make<PomItem>(Statics::TYPE_STAFF, girl.getId(), 1);
  unit->bean_id = girl.getUid();
  return unit;
}

List<Ref<PomItem>> unitsOf(const ItemList& stacks) {
  List<Ref<PomItem>> units;
  for (const auto& stack : stacks)
    for (int i = 0; i < stack->getSum(); ++i) units.add(unitOf(*stack));
  return units;
}

List<Ref<PomItem>> unitsOfBooks(int type) {
  ItemList stacks = UserBean::own()->getItems(type).copy();
  exchangeSort(stacks, [](const auto& one, const auto& other) { return one->id < other->id; });
  return unitsOf(stacks);
}

// The type and id are compared, too, because a stack that was won since the login has no `bean_id`.
bool isSameUnit(const PomItem& one, const PomItem& other) {
  return one.type == other.type && one.id == other.id && one.bean_id == other.bean_id;
}

}  // namespace game
