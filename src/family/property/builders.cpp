#include "family/property/builders.h"

#include "api/story.h"
#include "common/logger.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "family/property/property_requests.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyBuildDialog* UIHelp::showFamilyBuild() { return open<FamilyBuildDialog>("TavrFamily/FamilyBuild"); }

void FamilyScene::refreshBuildDialog() {
  if (FamilyBuildDialog* dialog = FamilyBuildDialog::getInstance()) dialog->refresh();
}

static const std::string kMayNotBuild = "您没有权限操作，请联系族长或者副族长创建升级吧~";

static int underWay() { return ownFamily().building->upgradeType; }
static int64_t timeLeft() { return ownFamily().building->upgradeOverTime - ServerTime::now(); }

void showBuildingIcon(const Ptr<UIDovPlayer>& icon, int buildType, int level, int size) {
  constexpr int kDepth = 200;
  icon->setShowRectLimit(size);
  UIUntils::initPlayerNode(icon, "Fm_IconBuild", buildType - 1, level);
  icon->setDepth(kDepth);
}

// The price isn't subtracted here, because the reply contains the family's new record.
Ref<TipPoolDat> offerToFinishBuilding() {
  const std::string question = filled("{0}正在升级，是否消耗@jz{1}立即完成？", Lan::familyBuilds[underWay()],
                                      FormulaHandle::get_NeedCrystal_FamilyAddBuild(timeLeft()));
  const int64_t agreed = ownFamily().building->upgradeOverTime;
  const auto finish = [agreed] {
    FamilyNetSender::send_Family_AddBuild([](int) { FamilyScene::refreshBuildDialog(); }, agreed);
  };
  return UIHelp::showTip_NoTitle(question, Lan::but_confirm, Lan::but_contle, ifConfirmed(finish));
}

// ---- the builders' yard

void FamilyBuildDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(620, 381);
  init(false);
}

void FamilyBuildDialog::init(bool isKeepPosition) {
  GridAdapter::Entries entries;
  datas.clear();
  for (const int type : FamilyRules::buildingTypes) {
    datas.add(make<FamilyBuildItem_Data>());
    datas.last()->buildType = type;
    entries.add(datas.last());
  }
  grid->clear(isKeepPosition);
  grid->setListData(entries, obj_Item.get(), GRID_TYPE_NONE, true);
  if (Story::isFamilyLessonDue()) grid->toEnd();
  showFamilyBuildItem(datas.first());
}

void FamilyBuildDialog::refresh() {
  grid->refreshItemsData();
  showFamilyBuildItem(datas.first());
}

void FamilyBuildDialog::showFamilyBuildItem(const Ref<FamilyBuildItem_Data>& data) {
  const bool isAtWork = underWay() != -1;
  buildType = isAtWork ? underWay() : data->buildType;
  const std::string& name = Lan::familyBuilds[buildType];
  const int level = ownFamily().levelOf(buildType);
  Logger::Log("显示的type= " + std::to_string(buildType));
  obj_StandBy->setActive(!isAtWork);
  obj_Top->setActive(isAtWork);
  updateData = FamilyRules::upgradeOfBuilding(buildType, level);
  top_State->setText(isAtWork ? name + textOf(FamilyText::isUpgraded) : "");
  top_Title->setText(name);
  top_CurLv->setText(UIUntils::levelText(level));
  top_NextLv->setText(UIUntils::levelText(level + bool(FamilyRules::upgradeOfBuilding(buildType, level + 1))));
  if (isAtWork) showBuildingIcon(topPlayer, buildType, level, 100);
}

static int64_t permilleDone(int64_t left, int64_t whole) {
  if (underWay() == -1) return 0;
  if (left <= 0 || whole <= 0) return 1000;
  return std::max<int64_t>(whole - left, 0) * 1000 / whole;
}

void FamilyBuildDialog::onFrame() {
  DialogBehaviour::onFrame();
  const int64_t left = std::max<int64_t>(timeLeft(), 0);
  const int64_t whole = updateData ? updateData->Time * 1000LL : 0;
  const int64_t permille = permilleDone(left, whole);
  progress->setValue(float(permille) / 1000);
  progress->showText(std::to_string(permille / 10) + "%");
  top_Time->setText(UIUntils::timeText(left));
}

// ---- a building's card

void FamilyBuildItem::initWidget() {
  if (but_Upgrade) return;
  touch(node.get()).click.add(this, [this](Node*) { FamilyBuildDialog::instance->showFamilyBuildItem(buildData); });
  but_Upgrade = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "升级", 0, -218,
                                        [this](Node* button) { onEvent_Upgade(button); });
  but_AddSpeed = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::FamilyCoin, "加速",
                                                 0, -218, [this](Node* button) { onEvent_AddSpeed(button); });
  but_Upgrade->node->name = "Upgrade";
  but_AddSpeed->node->name = "Hurry";
}

void FamilyBuildItem::initItem(const Ref<GridItem_Data>& data) {
  buildData = data.as<FamilyBuildItem_Data>();
  refreshInfo();
  uiUpdate();
}

static std::string levelAfterName(int level, int highest) {
  if (level >= highest) return textOf(FamilyText::fullyGrown);
  return level < 1 ? textOf(FamilyText::notBuilt) : " " + UIUntils::levelText(level);
}

void FamilyBuildItem::refreshInfo() {
  const int type = buildData->buildType;
  maxLevel = FamilyRules::highestLevel();
  curLevel = ownFamily().levelOf(type);
  updateData = FamilyRules::upgradeOfBuilding(type, curLevel);
  showBuildingIcon(icon, type, curLevel, 150);

  const bool isComplete = curLevel >= maxLevel;
  label_Title->setText(Lan::familyBuilds[type] + levelAfterName(curLevel, maxLevel));
  but_Upgrade->setText(curLevel < 1 ? "建造" : "升级");
  label_MaxLevel->setActive(isComplete);
  obj_Time->setActive(!isComplete && updateData);
  for (const auto& slot : needs) slot->setActive(false);
  if (obj_Time->active()) showCosts();
}

static void showCost(Node& slot, const Ref<RewardBean>& item, const std::string& words) {
  constexpr int kSize = 44, kDepth = 45;
  slot.setActive(true);
  slot.child<Label>("Label")->setText(words);
  showItemIcon(slot.child<UIDovPlayer>("icon"), *item, kSize, kDepth);
  PlayerPushShowHandler::addClickShow(item, slot.child("icon"));
}

void FamilyBuildItem::showCosts() {
  label_Time->setText(UIUntils::timeText(updateData->Time * 1000LL));
  showCost(*needs[0], make<RewardBean>(Statics::TYPE_FAMILY_Funds, 0, 0),
           filled("[5B3B2E]{0}", updateData->FamilyGold));
  bool isShort = false;
  for (int i = 0; i < updateData->rewards.size() && i + 1 < needs.size(); ++i) {
    const Ref<RewardBean>& material = updateData->rewards[i];
    const int held = TavrFamilyData::getInstance()->getFamilyStorageItemSum(material->type, material->id);
    const char* pattern = held < material->getItemSum() ? "[b05e64]{0}[8b7d7a]/{1}" : "[5eb069]{0}[05355B]/{1}";
    showCost(*needs[i + 1], material, filled(pattern, held, material->getItemSum()));
    if (isShort) continue;
    ButtonState::of(but_Upgrade).lack(*material, held);
    isShort = held < material->getItemSum();
  }
  if (!mayBuild()) ButtonState::of(but_Upgrade).flat(kMayNotBuild);
}

void FamilyBuildItem::uiUpdate() {
  if (!buildData) return;
  const bool isAtWork = buildData->buildType == underWay();
  but_AddSpeed->node->setActive(isAtWork);
  but_Upgrade->node->setActive(!isAtWork && curLevel < maxLevel);
  if (isAtWork) but_AddSpeed->setPrice(float(FormulaHandle::get_NeedCrystal_FamilyAddBuild(timeLeft())));
}

void FamilyBuildItem::onEvent_Upgade(Node* button) {
  if (underWay() != -1) return onEvent_AddSpeed(button);
  if (!mayBuild()) return UIHelp::showToast(kMayNotBuild);
  const bool isKitchen = buildData->buildType == PomFamilyBuilding::FAMILY_BUILDING_TYPE_KITCHEN;
  if (isKitchen && FamilyRules::choosesWorkbench(curLevel))
    UIHelp::showFamilyWorkSpaceSelect(this);
  else
    onEvent_Upgade();
}

void FamilyBuildItem::onEvent_Upgade() {
  UIHelp::showFamilyBuildUpgrade(buildData->buildType, curLevel, curLevel + 1, false, this);
}

void FamilyBuildItem::onEvent_AddSpeed(Node*) {
  if (underWay() == -1) return UIHelp::showToast("没有建筑在升级");
  if (!mayBuild()) return UIHelp::showToast("您没有权限操作，请联系族长或副族长创建升级吧~");
  poolDat = offerToFinishBuilding();
}

}  // namespace game
