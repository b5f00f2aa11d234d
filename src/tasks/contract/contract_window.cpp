#include "tasks/contract/contract_window.h"

#include "api/help.h"
#include "api/shop.h"
#include "defs/rows/global.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/values/texts.h"
#include "model/player/blocks/contract.h"
#include "tasks/requests/task_requests.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

using namespace GoalScreens;

ContractInteface* UIHelp::showContract() { return open<ContractInteface>("Contract/ContractInteface"); }
void ContractBuyDialog::openShop(Node* button) {
  closeDialog(button);
  UIHelp::showShopRecharge();
}

ContractBuyDialog* UIHelp::showContractDialog() { return open<ContractBuyDialog>("Contract/ContractBuyDialog"); }
ContractLevelup* UIHelp::showContractLevelupDialog(const Ref<PomContract>& bean) {
  auto* dialog = open<ContractLevelup>("Contract/ContractLevelupDialog");
  if (dialog) dialog->setData(bean);
  return dialog;
}

int Tasks::getContractTipCount() { return ContractInteface::getTipCount(); }

Ref<PomContract> currentContract() {
  if (!UserBean::own()) return nullptr;
  const GameDataContractBlock& block = *UserBean::own()->gameData->contractBlock;
  const int running = block.getnowindex();
  return running == -1 ? nullptr : block.contractList[running];
}

static void refreshContractWindow(int) {
  if (ContractInteface* window = ContractInteface::getInstance()) window->refreshinfo();
}

void Tasks::forgetContractRewards() {
  ContractInteface::rewardcount = -1;
  refreshContractWindow(Callback::SUCCESS);
  auto* purchase = UIHelp::find<ContractLevelup>();  // levels or season may have changed at midnight
  if (const auto running = currentContract(); purchase && running) purchase->setData(running);
}

// ---- red dots

static int claimableRewards() {
  int count = 0;
  if (const auto contract = currentContract())
    for (const auto& level : GoalRules::levelsOf(*contract)) count += GoalRules::claimableCount(*contract, *level);
  return count;
}

int ContractInteface::getTipCount() {
  if (!currentContract()) return 0;
  if (rewardcount == -1) rewardcount = claimableRewards();
  return UserBean::contractFinishCount + rewardcount;
}

// Counts the red dots anew, also the one of the main screen. After a claim something can be left, or the week's limit
// can be reached.
void ContractInteface::refreshtip() {
  if (!currentContract()) return;
  const GameDataContractBlock& block = *UserBean::own()->gameData->contractBlock;
  const int finished = countWith(block.taskList, [](auto& task) { return task.isFinish(); });
  rewardcount = claimableRewards();
  tip0->setCount(rewardcount);
  UserBean::contractFinishCount = block.isWeekFull() ? 0 : finished;
  tip1->setCount(UserBean::contractFinishCount);
  const int ready = listtype == REWARDS ? rewardcount : UserBean::contractFinishCount;
  if (ready > 0) return ButtonState::of(allingbut).claim();
  ButtonState::of(allingbut).flat(listtype == TASKS && block.isWeekFull() ? kWeekIsFull : "没有可领取的奖励");
}

// ---- the window

void ContractInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(545, 378);
  levelupbut =
      PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, textOf(ContractText::buyLevels), 59,
                              217, clickOf(this, &ContractInteface::onEvent_Up));
  allingbut = compact(PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR,
                                              textOf(ContractText::claimAll), 444, 115,
                                              clickOf(this, &ContractInteface::onEvent_All)));
  touch(helpbut.get()).click.add(this, &ContractInteface::onEvent_but_help);
  SoundEventer::add_But_ClickSound(helpbut.get());
  bindTab(typecheck0, REWARDS);
  bindTab(typecheck1, TASKS);
  listtype = staticlisttype;
  showPanelOf(listtype);
  (listtype == REWARDS ? typecheck0 : typecheck1)->setValue(true);
}

void ContractInteface::bindTab(const Ptr<Toggle>& toggle, int tab) {
  SoundEventer::add_But_ClickSound(toggle->node.get());
  toggle->change.add(this, [this, toggle, tab] {
    if (toggle->value() && UserBean::own()) setlisttype(tab);
  });
}

void ContractInteface::onStart() {
  if (UserBean::own()) refreshinfo();  // else `--show` displays the template alone
}

void ContractInteface::showPanelOf(int tab) {
  panel0->node->setActive(tab == REWARDS);
  panel1->node->setActive(tab != REWARDS);
}

void ContractInteface::setlisttype(int type) {
  listtype = staticlisttype = type;
  const auto showTab = [window = Ptr(this), type](int) {
    if (!window || window->listtype != type) return;  // the player has chosen another tab meanwhile
    window->showPanelOf(type);
    window->refreshinfo();
  };
  if (type == TASKS)
    NetSender::sendContractTask(showTab);
  else
    showTab(Callback::SUCCESS);
}

void ContractInteface::refreshinfo() {
  if (const auto running = currentContract()) {
    contract = running;
    const auto season = Contract_MainDef::getnow();
    const int year = Date(ServerTime::now(), true).getYear();
    namelabel->setText(season->Name);
    timelabel->setText(replaced(season->getDayStr(), "20XX", std::to_string(year)));  // the table is used in every year
    showLevel();
    refreshtip();
  }
  if (listtype != REWARDS) return panel1->refreshlist();
  panel0->refreshlist();
  panel0->refresh();
}

void ContractInteface::showLevel() {
  constexpr int highest = 100;
  const int level = contract->getLevel();
  const int perLevel = GlobalDef::getValue("CONTRACT_EXP_PELV_VALUE");
  lvlabel->setText(UIUntils::levelText(level));
  levelupbut->node->setActive(level < highest);
  if (level < highest) return jindutiao->showCount(contract->exp - perLevel * level, perLevel);
  jindutiao->setValue(1);
  jindutiao->showText("MAX");
}

void ContractInteface::onEvent_All(Node*) {
  constexpr int all = -1;
  if (ButtonState::of(allingbut).refuses()) return;
  if (listtype == REWARDS) return NetSender::sendContractReward(all, 0, refreshContractWindow);
  NetSender::sendContractTaskReward(all, [](int code) {
    if (code == Callback::SUCCESS) UserBean::contractFinishCount = 0;
    refreshContractWindow(code);
  });
}

void ContractInteface::onEvent_Up(Node*) {
  if (const auto running = currentContract()) {
    contract = running;
    UIHelp::showContractLevelupDialog(running);
  }
}

void ContractInteface::onEvent_but_help(Node*) { HelpJumper::showHelper(HelpJumper::contract); }

// ---- the dialog for buying levels

void ContractLevelup::onCreate() {
  setShowAnim(true);
  addCloseButton(256, 223);
  label_Name = node->child<Label>("tittle/Label_Title");
  label_Name2 = node->child<Label>("tittle/Label_Title2");
  bindCountBar();
  bindCountButton("min", [this](Node* button) { onEvent_but_minCount(button); });
  addCancelButton(node.get(), -122, -180, clickOf(this, &ContractLevelup::onEvent_but_Centle));
  butPrice = PellixButtonCurrency::addButton(node->child("Button"), BUTTON_TYPE::PURCHES, BUTTON_CURRENCY::CRYSTALS,
                                             Lan::buy, 0, 0, clickOf(this, &ContractLevelup::onEvent_but_Confrim));
}

void ContractLevelup::setData(const Ref<PomContract>& contract) {
  bean = contract;
  maxselecttCount = GlobalDef::getValue("CONTRACT_LV_LIMIT_VALUE") - bean->getLevel();
  choose(1);
}

void ContractLevelup::refreshInfo() {
  label_selectCount->setText("+" + std::to_string(selectCount));
  shownLevel_ = bean->getLevel();
  label_Name->setText(filled(textOf(LabelText::levelNumber), shownLevel_));
  label_Name2->setText(filled(textOf(LabelText::levelNumber), shownLevel_ + selectCount));
  butPrice->setPrice(float(selectCount * GlobalDef::getValue("CONTRACT_PRICE_PELV_VALUE")));
}

void ContractLevelup::onEvent_but_Confrim(Node* obj) {
  const auto refresh = [](int code) {
    if (code == Callback::SUCCESS) refreshContractWindow(code);
  };
  if (selectCount > 0) NetSender::sendContractBuyExp(selectCount, refresh, shownLevel_);
  closeDialog(obj);
}

}  // namespace game
