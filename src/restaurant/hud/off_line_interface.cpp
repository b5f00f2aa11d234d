#include "restaurant/hud/off_line_interface.h"

#include "api/main_screen.h"
#include "common/installation.h"
#include "defs/rows/stories.h"
#include "engine/draw/picture.h"
#include "engine/host/resources.h"
#include "engine/values/numbers.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "staff/figure/layer_node_new.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/speech/speech.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

OffLineInterface* UIHelp::showOffLine(int sellMenu, int sellMoney) {
  auto* dialog = open<OffLineInterface>("OffLineIncome");
  if (dialog) dialog->setSell(sellMenu, sellMoney);
  return dialog;
}

void OffLineInterface::onCreate() {
  setShowAnim(false);
  bg->get<Picture>()->setTexture(load<Texture>("tex/computer"));
  const UserBean& user = *UserBean::own();
  nowppbean = user.girls.getStaff(user.gameData->baseBlock->favStaffUid);
  if (!nowppbean) return;
  nowren = layernode->addren(LayerNodeNew::modelPath(nowppbean), nowppbean);
  nowren->resetclothbyppbean(nowppbean);
}

void OffLineInterface::onDestroy() {
  if (layernode) layernode->delallren(true);
}

void OffLineInterface::setSell(int sellMenu, int sellMoney) {
  label_SellMenuCount->setText(std::to_string(sellMenu));
  label_IncomeCount->setText(std::to_string(sellMoney));
  timelabel->setText(UIUntils::timeText(UserBean::own()->offlineTotleTime));
}

// ---- the receptionist's greeting

void OffLineInterface::onStart() {
  constexpr int kWelcome = 21, kComesIn = 9;  // a motion of the model; a group of lines in the dialogue table
  if (!nowppbean) return;
  act(kWelcome);
  const auto lines = Staff_DialogDef::getDialogs(nowppbean->getId(), kComesIn);
  if (!lines.empty()) setdh(lines[Random::range(0, lines.size())]);
}

void OffLineInterface::act(int motion) {
  if (const auto model = nowren->GetModel()) model->StartMotion(LayerModel::kMotions, motion, MotionQueue::force);
}

void OffLineInterface::setdh(const Ref<Staff_DialogBean>& row) {
  constexpr float kVoiceVolume = 1.2f;
  act(row->MotionID);
  if (row->Dialogue != "-1") dhlabel->setText(row->Dialogue);
  if (!PellixStatic::isSarftVerstion && row->DialogueVoice != "-1")
    Play("scriptuse/" + row->DialogueVoice, /*loop=*/false, /*usePool=*/false, kVoiceVolume);
}

void OffLineInterface::Play(const std::string& fileName, bool, bool, float volume) {
  if (UIUntils::cv_Switch) playVoice(UIHelp::getTopRoot(), "Audio/" + fileName, volume);
}

// ---- closing

void OffLineInterface::onEvent_butContrim(Node*) {
  const callbackInt seen = std::exchange(callInt, {});
  UIHelp::removeNotification(this);
  if (seen) seen(Callback::SUCCESS);
  UserBean::own()->offlineTotalEarnedMoney = UserBean::own()->offlineTotalSellDishSum = 0;
}

}  // namespace game
