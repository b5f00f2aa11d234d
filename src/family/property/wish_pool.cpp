#include "family/property/wish_pool.h"

#include "resources/res_manager.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"

namespace game {

FamilyHopePoolInteface* UIHelp::showFamilyHope() { return open<FamilyHopePoolInteface>("TavrFamily/FamilyHope"); }
FamilyHopeHelp* UIHelp::showFamilyHopeHelp() { return open<FamilyHopeHelp>("TavrFamily/FamilyHopeHelp"); }

// ---- the pool

void FamilyHopePoolInteface::onCreate() {
  setShowAnim(true);
  addCloseButton(526, 334);
  for (const auto& button : {hopebut, helpbut})
    touch(button.get()).click.add(this, &FamilyHopePoolInteface::onEvent_button);
  refresh();
}

// Updates the price, which goes back to that of the first wish at midnight.
void FamilyHopePoolInteface::uiUpdate() {
  wishdefbean = Fm_WishDef::datas[ownFamily().building->wishLevel];
  xunzhangnum = wishdefbean->priceAfter(UserBean::own()->gameData->familyBlock->wishDailyTimes->getTimes());
  butlabel->setText(std::to_string(xunzhangnum));
  ButtonState::of(hopebut).readyIf(ownMedals() >= xunzhangnum, kLacksMedals);
}

void FamilyHopePoolInteface::refresh() {
  uiUpdate();
  FamilyNetSender::send_Family_HopeLog(ownFamily().family->id, thenShowLog());
  icon->setTexture(ResManager::getTex11("bg/hopebg" + std::to_string(ownFamily().building->wishLevel) + ".png"));
  icon->pixelPerfect();
}

std::string FamilyHopePoolInteface::getrewardsstr(const std::string& rewards, int index) {
  return "[633d43]" + textOf(FamilyText::blessings, index % 3) + amountOf(rewards);
}

void FamilyHopePoolInteface::onEvent_button(Node* button) {
  if (button == helpbut.get()) {
    UIHelp::showFamilyHopeHelp();
    return;
  }
  if (ButtonState::of(hopebut).refuses()) return;
  FamilyNetSender::send_Family_Hope(ownFamily().family->id, wishdefbean, [pool = Ptr(this)](int code) {
    if (pool && code == Callback::SUCCESS) pool->refresh();
  });
}

// ---- the list of possible gifts

void FamilyHopeHelp::onCreate() {
  setShowAnim(true);
  addCloseButton(458, 294);
  PellixButton::addButton(butgen.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, 0,
                          [this](Node* button) { closeDialog(button); });
}

void FamilyHopeHelp::onStart() {
  DialogBehaviour::onStart();
  refresh();
}

float FamilyHopeHelp::fill(Grid& cells, const RewardList& rewards) const {
  for (Node* old : cells.node->children()) destroy(old);
  for (const auto& reward : rewards) {
    Node* cell = addChild(cells.node.get(), icon.get());
    cell->setActive(true);
    cell->get<RewardItem_Count>()->setReward(reward, {});
  }
  cells.layout();
  return float((rewards.size() + cells.perLine - 1) / cells.perLine) * cells.cellHeight;
}

void FamilyHopeHelp::refresh() {
  constexpr int kRareFrom = 100;
  const auto place = [](const Ptr<Node>& heading, const Ptr<Grid>& cells, float y) {
    heading->setPosition({heading->position().x, y});
    cells->node->setPosition({cells->node->position().x, y - 80});
  };
  const int level = ownFamily().building->wishLevel;
  const float second = 105 - fill(*grid, Fm_WishReward::gethelplist(level, kRareFrom, INT_MAX));
  const float third = second - fill(*grid1, Fm_WishReward::gethelplist(level, 0, kRareFrom)) - 60;
  label2->setActive(fill(*grid2, Fm_WishReward::gethelplist(level + 1)) > 0);
  place(label, grid, 165);
  place(label1, grid1, second);
  place(label2, grid2, third);
}

}  // namespace game
