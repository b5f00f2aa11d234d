#include "tasks/contract/contract_window.h"

#include "api/help.h"
#include "common/tool.h"
#include "defs/rows/global.h"
#include "device/jni_handler.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "tasks/requests/task_requests.h"
#include "text/lan.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

using namespace GoalScreens;

ContractInteface* UIHelp::showContract() { return open<ContractInteface>("Contract/ContractInteface"); }
ContractBuyDialog* UIHelp::showContractDialog() { return open<ContractBuyDialog>("Contract/ContractBuyDialog"); }
ContractLevelup* UIHelp::showContractLevelupDialog(const Ref<PomContract>& bean) {
  auto* dialog = open<ContractLevelup>("Contract/ContractLevelupDialog");
  dialog->setData(bean);
  return dialog;
}

void Tasks::forgetContractRewards() { ContractInteface::rewardcount = -1; }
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

// ---- red dots

static int claimableRewards() {
  int count = 0;
  if (const auto contract = currentContract())
    for (const auto& level : GoalRules::levelsOf(*contract)) count += GoalRules::claimableCount(*contract, *level);
  return count;
}

int ContractInteface::getTipCount() {
  if (rewardcount == -1) rewardcount = claimableRewards();
  return UserBean::contractFinishCount + rewardcount;
}

// The main screen's dot is counted too: what is left after a claim may be none, or what the week's limit held back.
void ContractInteface::refreshtip() {
  if (!currentContract()) return;
  const auto& tasks = UserBean::own()->gameData->contractBlock->taskList;
  tip0->setCount(rewardcount = claimableRewards());
  tip1->setCount(UserBean::contractFinishCount = countWith(tasks, [](auto& task) { return task.isFinish(); }));
}

// ---- the window

void ContractInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(545, 378);
  levelupbut = PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, Lan::qiyue1[1], 59, 217,
                                       clickOf(this, &ContractInteface::onEvent_Up));
  allingbut = compact(PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::qiyue1[2], 444,
                                              115, clickOf(this, &ContractInteface::onEvent_All)));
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
  if (UserBean::own()) refreshinfo();  // else the template is shown alone
}

void ContractInteface::showPanelOf(int tab) {
  panel0->node->setActive(tab == REWARDS);
  panel1->node->setActive(tab != REWARDS);
}

void ContractInteface::setlisttype(int v) {
  listtype = staticlisttype = v;
  const auto showTab = [window = Ptr(this), v](int) {
    if (!window || window->listtype != v) return;  // he has gone on meanwhile
    window->showPanelOf(v);
    window->refreshinfo();
  };
  v == TASKS ? NetSender::sendContractTask(showTab) : showTab(Callback::SUCCESS);
}

void ContractInteface::refreshinfo() {
  if (const auto running = currentContract()) {
    contract = running;
    const auto season = Contract_MainDef::getnow();
    const int year = Date(UserBean::getCurrTimeMM(), true).getYear();
    namelabel->setText(season->Name);
    timelabel->setText(replaced(season->getDayStr(), "20XX", std::to_string(year)));  // the table serves every year
    showLevel();
    refreshtip();
  }
  if (listtype != REWARDS) return panel1->refreshlist();
  panel0->refreshlist();
  panel0->refresh();
}

void ContractInteface::showLevel() {
  constexpr int highest = 100;
  const int level = contract->getLevel(), perLevel = GlobalDef::getValue("CONTRACT_EXP_PELV_VALUE");
  lvlabel->setText("Lv." + std::to_string(level));
  levelupbut->node->setActive(level < highest);
  if (level < highest) return jindutiao->showCount(contract->exp - perLevel * level, perLevel);
  jindutiao->setValue(1);
  jindutiao->showText("MAX");
}

void ContractInteface::onEvent_All(Node*) {
  constexpr int all = -1;
  if (listtype == REWARDS) return NetSender::sendContractReward(all, 0, refreshContractWindow);
  NetSender::sendContractTaskReward(all, [](int code) {
    if (code == Callback::SUCCESS) UserBean::contractFinishCount = 0;
    refreshContractWindow(code);
  });
}

void ContractInteface::onEvent_Up(Node*) {
  if (const auto running = currentContract()) UIHelp::showContractLevelupDialog(contract = running);
}

void ContractInteface::onEvent_but_help(Node*) { HelpJumper::showHelper(4, 9); }

// ---- buying levels

void ContractLevelup::onCreate() {
  setShowAnim(true);
  addCloseButton(256, 223);
  label_Name = node->child<Label>("tittle/Label_Title");
  label_Name2 = node->child<Label>("tittle/Label_Title2");
  label_selectCount = node->child<Label>("Bar_Count/Label_Count");
  bindCountBar(node->child("Bar_Count"));
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::RED, Lan::but_contle, -122, -180,
                          clickOf(this, &ContractLevelup::onEvent_but_Centle));
  butPrice = PellixButtonCurrency::addButton(node->child("Button"), BUTTON_TYPE::PURCHES, BUTTON_CURRENCY::CRYSTALS,
                                             Lan::buy, 0, 0, clickOf(this, &ContractLevelup::onEvent_but_Confrim));
}

void ContractLevelup::bindCountBar(const Node* bar) {
  const auto bind = [&](const char* button, void (ContractLevelup::*tap)(Node*)) {
    touch(bar->child(button)).click.add(this, tap);
    SoundEventer::add_But_ClickSound(bar->child(button));
  };
  bind("Add", &ContractLevelup::onEvent_but_addCount);
  bind("Reduce", &ContractLevelup::onEvent_but_reduceCount);
  bind("max", &ContractLevelup::onEvent_but_maxCount);
  bind("min", &ContractLevelup::onEvent_but_minCount);
  touch(bar->child("Add")).press.add(this, &ContractLevelup::onPress_but_Add);
  touch(bar->child("Reduce")).press.add(this, &ContractLevelup::onPress_but_Reduce);
  touch(label_selectCount->node.get()).click.add(this, &ContractLevelup::askForCount);
}

void ContractLevelup::setData(const Ref<PomContract>& contract) {
  bean = contract;
  maxselecttCount = GlobalDef::getValue("CONTRACT_LV_LIMIT_VALUE") - bean->getLevel();
  choose(1);
}

void ContractLevelup::choose(int count) {
  selectCount = count;
  refreshInfo();
}

void ContractLevelup::refreshInfo() {
  label_selectCount->setText("+" + std::to_string(selectCount));
  label_Name->setText(filled(Lan::newzhengli[78], bean->getLevel()));
  label_Name2->setText(filled(Lan::newzhengli[78], bean->getLevel() + selectCount));
  butPrice->setPrice(float(selectCount * GlobalDef::getValue("CONTRACT_PRICE_PELV_VALUE")));
}

void ContractLevelup::onEvent_but_addCount(Node*) {
  if (maxselecttCount > 0) choose(std::min(selectCount + 1, maxselecttCount));
}

void ContractLevelup::onEvent_but_reduceCount(Node*) {
  if (maxselecttCount > 0) choose(std::max(selectCount - 1, 0));
}

void ContractLevelup::hold(bool& isHeld, bool down) {
  isHeld = down;
  pressTime = Tool::currentTimeMillis();
}

void ContractLevelup::onFrame() {
  DialogBehaviour::onFrame();
  if (Tool::currentTimeMillis() - pressTime <= HoldToRepeat::kPatience) return;
  if (isPressAdd) onEvent_but_addCount(nullptr);
  if (isPressReduce) onEvent_but_reduceCount(nullptr);
}

void ContractLevelup::askForCount(Node*) {
  constexpr int digits = 10;
  JniHandler::getInstance()->showInput("", "", digits, [dialog = Ptr(this)](const std::string& text) {
    if (dialog && !text.empty()) dialog->takeTyped(text);
  });
}

void ContractLevelup::takeTyped(const std::string& text) {
  try {
    const int typed = parseInt(text);
    if (maxselecttCount > 0) choose(std::clamp(typed, 1, maxselecttCount));
  } catch (const Failure& failure) {
    UIHelp::showToast(Lan::netInfo[49]);
    Log::write(Log::normal, failure.what());
  }
}

void ContractLevelup::onEvent_but_Confrim(Node* obj) {
  if (selectCount > 0)
    NetSender::sendContractBuyExp(selectCount, [](int code) {
      if (code == Callback::SUCCESS) refreshContractWindow(code);
    });
  closeDialog(obj);
}

}  // namespace game
