#include "family/kitchen/bench_rebuilding.h"

#include "defs/server_time.h"
#include "engine/touch/touch.h"
#include "family/property/property_requests.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyWorkSpaceRebuildList* UIHelp::showFamilyWorkSpaceRebuildList() {
  return open<FamilyWorkSpaceRebuildList>("TavrFamily/FamilyWorkSpaceRebuildList");
}

FamilyWorkSpaceReBuild* UIHelp::showFamilyWorkSpaceReBuild() {
  return open<FamilyWorkSpaceReBuild>("TavrFamily/FamilyWorkSpaceRebuild");
}

FamilyWorkSpaceSelect* UIHelp::showFamilyWorkSpaceSelect(FamilyBuildItem* familyBuildItem) {
  auto* dialog = open<FamilyWorkSpaceSelect>("TavrFamily/FamilyWorkSpaceSelect");
  if (dialog) dialog->setbuilditem(familyBuildItem);
  return dialog;
}

static int64_t rebuildingLeft() { return ownFamily().building->kitchenUpdateOverTime - ServerTime::now(); }
static int inFamilyStore(int type, int id) { return TavrFamilyData::getInstance()->getFamilyStorageItemSum(type, id); }

// ---- the list of workbenches

void FamilyWorkSpaceRebuildList::onCreate() {
  instance = this;
  setShowAnim(true);
  touch(closebut.get()).click.add(this, &FamilyWorkSpaceRebuildList::closeDialog);
  PellixButton::addButton(butgen.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::PAPER, "返回", 0, 0,
                          [this](Node* button) { closeDialog(button); });
  refresh();
}

void FamilyWorkSpaceRebuildList::refresh() {
  for (int i = 0; i < items.size(); ++i) items[i]->refresh(i);
}

void FamilyWorkSpaceRebuildListItem::addButtons() {
  chongjianbut = PellixButton::addButton(butgen.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, "重建", 0, 0,
                                         [this](Node* button) { onEvent_Rebuild(button); });
  jiasubut = PellixButtonCurrency::addButton(butgen.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS, "加速", 0, 0,
                                             [this](Node* button) { onEvent_Hurry(button); });
}

void FamilyWorkSpaceRebuildListItem::tint(Colour colour) {
  for (const auto& layer : paintnodearray) layer->setColor(colour);
}

void FamilyWorkSpaceRebuildListItem::refresh(int position) {
  constexpr int kNameStyle = 3;
  index = position;
  if (!chongjianbut) addButtons();
  const bool isThisOne = ownFamily().building->kitchenUpdateIndex == index + 1;
  const bool isAnyAtWork = rebuildingLeft() > 0;
  const int type = isThisOne ? ownFamily().building->kitchenUpdateType : workbench::typeAt(index);
  timenode->setActive(isThisOne && isAnyAtWork);
  jiasubut->node->setActive(timenode->active());
  chongjianbut->node->setActive(type >= 1 && !isAnyAtWork);
  node->child("Closed")->setActive(type < 1);
  workbench::draw(paintnodearray, type);
  tint(timenode->active() ? UIUntils::kGrey : Colour{1, 1, 1, 1});
  namelabel->setText(type >= 1 ? workbench::nameOf(type) : textOf(FamilyText::notOpen));
  UIUntils::setLabelEffect(namelabel.get(), kNameStyle);
}

void FamilyWorkSpaceRebuildListItem::onFrame() {
  if (!timenode->active()) return;
  timelabel->setText(UIUntils::timeText(rebuildingLeft()));
  namelabel->setText("重建中");
  jiasubut->setPrice(float(FamilyRules::priceOfRebuildingNow(rebuildingLeft())));
}

void FamilyWorkSpaceRebuildListItem::onEvent_Rebuild(Node*) { UIHelp::showFamilyWorkSpaceReBuild()->refresh(index); }

void FamilyWorkSpaceRebuildListItem::onEvent_Hurry(Node*) {
  const int price = FamilyRules::priceOfRebuildingNow(rebuildingLeft());
  const int64_t agreed = ownFamily().building->kitchenUpdateOverTime;
  askYesOrNo(filled("是否花费[388a3e]@钻石x{0}[777777]瞬间完成重建？", price), [price, agreed] {
    if (price > UserBean::own()->getCrystals()) return UIHelp::showToast(textOf(GeneralText::tooFewCrystals));
    FamilyNetSender::send_Family_RebuildImmediately(ownFamily().family->id, {}, agreed);
  });
}

// ---- a type to choose from, and a needed material

int FamilyWorkSpaceReBuildItem::chosenType(const Choices& choices) {
  for (const auto& choice : choices)
    if (choice->selectflag) return choice->index + 1;
  return 0;
}

void FamilyWorkSpaceReBuildItem::refresh(int typeLessOne, const Choices& all, bool) {
  const bool isTaken = ownFamily().building->havekitchentype(typeLessOne + 1);
  icons = all;
  setselect(selectflag && index == typeLessOne && !isTaken);
  index = typeLessOne;
  namelabel->setText(workbench::nameOf(index + 1));
  workbench::draw(paintnodearray, index + 1);
  zhezhao->setActive(isTaken);
}

void FamilyWorkSpaceReBuildItem::setselect(bool flag) {
  selectflag = flag;
  gou->setActive(flag);
}

void FamilyWorkSpaceReBuildItem::onEvent_Click(Node*) {
  if (selectflag || ownFamily().building->havekitchentype(index + 1)) return;
  for (const auto& choice : icons) choice->setselect(choice.get() == this);
  if (FamilyWorkSpaceReBuild::instance) FamilyWorkSpaceReBuild::instance->refreshbut();
}

bool FamilyWorkSpaceReBuildItem2::isEngroy() const {
  return !bean || inFamilyStore(bean->type, bean->id) >= bean->getSum();
}

void FamilyWorkSpaceReBuildItem2::setRewardBean(const Ref<RewardBean>& material) {
  constexpr int kSize = 100, kDepth = 7;
  bean = material;
  const int needed = bean->getSum();
  const int held = std::min(inFamilyStore(bean->type, bean->id), needed);
  label_Count->setText(filled("{0}{1}/{2}", isEngroy() ? "[388a3e]" : "[ff5757]", held, needed));
  showItemIcon(player, *bean, kSize, kDepth);
  PlayerPushShowHandler::addClickShow(bean, player->node.get());
}

// ---- rebuilding a workbench

void FamilyWorkSpaceReBuild::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(510, 375);
  zuocaibut = PellixButton::addButton(butgen.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "立即重建", 0, 0,
                                      [this](Node* button) { onEvent_button(button); });
}

void FamilyWorkSpaceReBuild::refresh(int position) {
  const Ref<Fm_UpdateData> price = FamilyRules::rebuildingOfBench();
  wzindex = position;
  for (int type = 1, place = 0; place < icon.size(); ++type)
    if (type != workbench::typeAt(position)) icon[place++]->refresh(type - 1, icon, true);
  maters = price->rewards;
  for (int i = 0; i < icon2.size(); ++i) {
    icon2[i]->node->setActive(i < maters.size());
    if (i < maters.size()) icon2[i]->setRewardBean(maters[i]);
  }
  timelabel->setText(UIUntils::timeText(price->Time * 1000LL));
  refreshbut();
}

void FamilyWorkSpaceReBuild::refreshbut() {
  ButtonState& rebuild = ButtonState::of(zuocaibut);
  if (FamilyWorkSpaceReBuildItem::chosenType(icon) == 0)
    rebuild.lack("", "先选工作台");
  else
    rebuild.ready();
}

void FamilyWorkSpaceReBuild::onEvent_button(Node*) {
  const int type = FamilyWorkSpaceReBuildItem::chosenType(icon);
  if (ButtonState::of(zuocaibut).refuses()) return;
  const std::optional<int> extra = FamilyRules::rebuildingOfBench()->fundsForWhatIsMissing(inFamilyStore);
  if (!extra) return start(type, extra);
  if (TavrFamilyData::getInstance()->getFamilyCoins() < *extra) return UIHelp::showToast("家族资金不足，无法补齐材料");
  UIHelp::showTip_NoTitle(filled("材料不足，是否花费@jz{0}补齐并重建？", *extra), Lan::but_confirm, Lan::but_contle,
                          ifConfirmed(this, [=, this] { start(type, extra); }));
}

// `extra`: funds that replace missing materials; none if all are there.
void FamilyWorkSpaceReBuild::start(int type, std::optional<int> extra) {
  const callbackInt started = closeAfterSuccess(this, [extra, used = maters] {
    payFromFamily(extra.value_or(0), used);
    FamilyScene::refreshKitchen();
  });
  FamilyNetSender::send_Family_Rebuild(ownFamily().family->id, wzindex + 1, type, extra.has_value(), started,
                                       extra.value_or(-1));
}

// ---- choosing the type of a new workbench

void FamilyWorkSpaceSelect::setbuilditem(FamilyBuildItem* item) { familyBuildItem = item; }

void FamilyWorkSpaceSelect::onCreate() {
  setShowAnim(true);
  addCloseButton(688, 329);
  PellixButton::addButton(butgen.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "立即创建", 0, 0,
                          [this](Node* button) { onEvent_button(button); });
  for (int i = 0; i < icon.size(); ++i) {
    icon[i]->refresh(i, icon, false);
    icon[i]->setselect(i + 1 == ownFamily().building->getselectkitchenbuildtype());
  }
}

void FamilyWorkSpaceSelect::onEvent_button(Node* button) {
  closeDialog(button);
  if (const int type = FamilyWorkSpaceReBuildItem::chosenType(icon)) familyBuildItem->kitchenType = type;
  familyBuildItem->onEvent_Upgade();
}

}  // namespace game
