#include "tasks/contract/contract_panels.h"

#include "api/help.h"
#include "defs/rows/global.h"
#include "model/player/blocks/contract.h"
#include "tasks/contract/contract_window.h"
#include "tasks/requests/task_requests.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"

namespace game {

using namespace GoalScreens;

// ---- the row of a level

void ContractLevelItem::onStart() {
  GridItem::onStart();
  for (const auto& icon : icons) icon->setPress1(true);
}

void ContractLevelItem::initItem(const Ref<GridItem_Data>& data) {
  bean = data.as<ContractLevelItem_Data>()->bean;
  lvlabel->setText(filled(textOf(LabelText::levelNumber), bean->Lv));
  for (int track = 0; track < GoalRules::kTracks; ++track) {
    const auto reward = GoalRules::rewardOnTrack(*bean, track);
    icons[track]->node->setActive(bool(reward));
    if (reward) icons[track]->setReward(reward, [this, track](int, const Ref<Record>&) { GetReward(track); });
  }
  refreshui();
}

void ContractLevelItem::refreshui() {
  contract = currentContract();
  for (int track = 0; track < GoalRules::kTracks; ++track) {
    lings[track]->setActive(contract && GoalRules::isClaimable(*contract, *bean, track));
    gous[track]->setActive(contract && GoalRules::claimedOnTrack(*contract, track).contains(bean->Id));
  }
}

static void showClaimOf(const Ptr<ContractLevelItem>& row) {
  ContractInteface* window = ContractInteface::getInstance();
  if (!window) return;
  if (row && row->staticflag) return window->refreshinfo();
  window->refreshtip();
  // Refresh all rows: the preview beside the list can show the same level.
  for (ContractLevelItem* shown : window->panel0->node->all<ContractLevelItem>()) shown->refreshui();
}

void ContractLevelItem::GetReward(int track) {
  contract = currentContract();
  if (!contract || !GoalRules::isClaimable(*contract, *bean, track)) return;
  NetSender::sendContractReward(bean->Id, track, [row = Ptr(this)](int code) {
    if (code == Callback::SUCCESS) showClaimOf(row);
  });
}

// ---- all levels

static Ref<ContractLevelItem_Data> entryOfLevel(const Ref<Contract_RewardBean>& level) {
  const auto entry = make<ContractLevelItem_Data>();
  entry->bean = level;
  return entry;
}

void ContractPanel0::refreshlist() {
  if (const auto running = currentContract()) {
    contract = running;
    datas = GoalRules::levelsOf(*running);
  }
  GridAdapter::Entries entries;
  for (const auto& level : datas) entries.add(entryOfLevel(level));
  refill(*grid, entries, itemObject, GRID_TYPE_READLOADPOOL);
  next5index = -1;  // refreshes the preview: its rewards may have been claimed
}

void ContractPanel0::refresh() {
  if (!contract || !currentContract()) return;
  const int first = firstIndexWith(datas, [&](auto& level) { return GoalRules::claimableCount(*contract, level) > 0; });
  correctScrollView_Item(std::max(first, 0));
}

void ContractPanel0::correctScrollView_Item(int showIndex) {
  const float view = scrollPanel->viewSize().x, cell = grid->cellWidth, atStart = grid->panelInitPosition.x;
  const float atEnd = atStart - cell * float(datas.size()) + view;
  const float x = std::min(std::max(view / 2 - cell * float(showIndex), atEnd), atStart);
  const Vec3 place = scrollPanel->node->position();
  scrollPanel->setClipOffset({-x, scrollPanel->clipOffset().y});
  scrollPanel->node->setPosition({x, place.y, place.z});
}

void ContractPanel0::setnext5item() {
  constexpr int ahead = 12, every = 5;
  const int passed = toInt(-scrollPanel->node->position().x / grid->cellWidth);
  const int last = std::min(GlobalDef::getValue("CONTRACT_LV_LIMIT_VALUE"), datas.size()) - 1;
  const int index = std::min((passed + ahead) / every * every - 1, last);
  gooditem->node->setActive(index >= 0);
  if (index < 0 || next5index == index) return;
  next5index = index;
  gooditem->staticflag = true;
  gooditem->initItem(entryOfLevel(datas[index]));
}

// ---- tasks

void ContractTaskItem::initWidget() {
  if (!bindOnce()) return;
  label_exp = node->child<Label>("exp");
  obj_Go = PellixButton::addButton(node.get(), BUTTON_SIZE::SMALL104, BUTTON_COLOR::NEW, Lan::toGo, 177, 0,
                                   clickOf(this, &ContractTaskItem::onEvent_but_Go));
  obj_Look = PellixButton::addButton(node.get(), BUTTON_SIZE::SMALL104, BUTTON_COLOR::YELLOR, Lan::but_getReward, 177,
                                     0, clickOf(this, &ContractTaskItem::onEvent_but_Look));
}

void ContractTaskItem::setTaskBean(const Ref<PomTaskContract>& task) {
  bean = task;
  def = Contract_TaskDef::getTaskDef(bean->templateId);
  label_Title->setText(def->Desc);
  label_exp->setText(std::to_string(def->Contract));
  obj_Finished->setActive(bean->isRewarded());
  obj_Look->node->setActive(bean->isFinish());
  if (UserBean::own()->gameData->contractBlock->isWeekFull())
    ButtonState::of(obj_Look).flat(kWeekIsFull);
  else
    ButtonState::of(obj_Look).claim();
  obj_Go->node->setActive(bean->isNotFinish());
  showProgress(*bgBarProgress, *bean);
}

void ContractTaskItem::onEvent_but_Go(Node* obj) {
  if (ContractInteface* window = ContractInteface::getInstance()) window->closeDialog(obj);
  MonitorJumper::jumpByMonitor(def->State, true);
}

void ContractTaskItem::onEvent_but_Look(Node*) {
  if (ButtonState::of(obj_Look).refuses()) return;
  NetSender::sendContractTaskReward(bean->templateId, [](int code) {
    ContractInteface* window = ContractInteface::getInstance();
    if (window && code == Callback::SUCCESS) window->refreshinfo();
  });
}

void ContractPanel1::refreshlist() {
  const GameDataContractBlock& block = *UserBean::own()->gameData->contractBlock;
  contract = currentContract();
  for (const auto& list : {grid, grid1}) {
    const auto tasks = rowsWith(block.taskList, [&](auto& task) {
      return contract && (task.type == PomTaskContract::TASK_CONTRACT_TYPE_WEEK) == (list == grid);
    });
    list->clear(true);
    list->setListData(entriesOf<ContractTaskItem_Data>(tasks), itemObject.get(), GRID_TYPE_NONE, true);
    list->scrollPanel->setDepth(node->nearest<Panel>()->depth() + 1);
  }
  explabel->setText(
      filled("{0}/{1}", block.expWeekLimit->getTimes(), GlobalDef::getValue("CONTRACT_TASKEXPLIMIT_WEEKLY_VALUE")));
}

}  // namespace game
