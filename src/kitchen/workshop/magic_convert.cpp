#include "kitchen/workshop/magic_convert.h"

#include "anim/skeleton/apaint_node_skel.h"
#include "api/pop_ups.h"
#include "api/research.h"
#include "common/loom.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "model/player/blocks/shop.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace cauldron {

constexpr int depth = 180;
constexpr Vec2 place{-106, 59}, placeOfProduct{34, 126};

}  // namespace cauldron

void MagicDialogConvert::onCreate() {
  constexpr int y = -290;
  but_matlting = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::NEW, "熔炼", 0, y, [this](Node*) {
    if (!rewardBean) UIHelp::showMagicRecipeDialog();
  });
  but_finish = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_getReward, 0, y,
                                       [this](Node*) { collect(NetSender::sendMgic_MeltingGet); });
  ButtonState::of(but_finish).claim();
  but_AddSpeed =
      PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS, Lan::but_AddSpeed, 0,
                                      y, [this](Node*) { collect(NetSender::sendMgic_MeltingImGet); });
  but_AddSpeed->setPrice(0);
  touch(node->child("tap1")).click.set(this, [this](Node*) {
    if (!rewardBean) MagicDialogInteface::instance->onEventTab(MagicDialogInteface::combining);
  });
}

void MagicDialogConvert::onStart() {
  addEffect([this] { confirm(); });
  rest();
}

void MagicDialogConvert::onFrame() {
  const GameDataShopBlock& workshop = *UserBean::own()->gameData->shopBlock;
  const int64_t left = workshop.smeltOverTime - ServerTime::now();
  const bool isFull = workshop.isSmelting() && !isShowFinishAni;
  const bool simmers = isFull && left >= 1;
  but_matlting->node->setActive(!isFull && !isShowFinishAni);
  but_finish->node->setActive(isFull && !simmers);
  but_AddSpeed->node->setActive(simmers);
  label_Time->node->setActive(simmers);
  if (simmers) {
    label_Time->setText(UIUntils::timeText(left));
    but_AddSpeed->setPrice(float(FormulaHandle::get_NeedCrystal_MagicShop(left)));
  }
  if (isFull || isShowFinishAni) skelEffect->logic();
}

void MagicDialogConvert::collect(void (*send)(callbackInt, callbackRewards)) {
  if (rewardBean) return;
  send({}, [panel = Ptr(this)](const RewardList& products) {
    if (panel && panel->node->activeInScene() && !products.empty()) return panel->reveal(products.first());
    UIHelp::showReward(products, "");  // the panel is no longer shown
  });
}

void MagicDialogConvert::reveal(const Ref<RewardBean>& product) {
  setResult(product);
  isShowFinishAni = isPlaying = true;
  if (!isAddEvent) {
    isAddEvent = true;
    listen();
  }
  play(boilingOver, cauldron::depth, cauldron::place);
}

void MagicDialogConvert::listen() {
  skelEffect->addEvent(this, [this](std::string event, int, std::string) {
    if (event == appears) showResult();
  });
  skelEffect->zhengstate->complete.add(this, [this](std::string action) { onActionOver(action); });
}

void MagicDialogConvert::onActionOver(const std::string& action) {
  showResult();
  if (action != "16_Gold pan2") {
    isPlaying = false;
    return;
  }
  Loom::QueueOnMainThread([panel = Ptr(this)] {
    if (panel) panel->play(afterglow, inFront, cauldron::placeOfProduct);
  });
}

void MagicDialogConvert::confirm() {
  if (isPlaying) return;
  rewardBean = nullptr;
  isShowFinishAni = false;
  rest();
}

void MagicDialogConvert::rest() {
  isPlaying = false;
  play(simmering, cauldron::depth, cauldron::place);
  finishReward->node->setActive(false);
}

}  // namespace game
