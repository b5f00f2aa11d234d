// The part of a date that shows its lines, and the buttons of the dialogue box.
#include "common/installation.h"
#include "common/logger.h"
#include "engine/text/typewriter.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "player/user_bean.h"
#include "staff/room/dates/wu_ju_qing_node.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "ui/blocks/speech/speech.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

void WuJuQingNode::wireDialogue() {
  for (const auto& button : {huifangbut, autobut, xbut}) styleCaption(button, 3, 30);
  addClickHandler(this, &WuJuQingNode::tapLine, {dhbut}, nullptr);
  addClickHandler(this, &WuJuQingNode::onEvent_button_auto, {autobut}, nullptr);
  addClickHandler(this, &WuJuQingNode::onEvent_button_huifang, {huifangbut}, nullptr);
  addClickHandler(this, &WuJuQingNode::onEvent_button_duihua, {huifangdibut}, nullptr);
  addClickHandler(this, &WuJuQingNode::onEvent_button_x, {xbut, noxbut}, nullptr);
  dhlabel->node->get<Typewriter>()->finished.add(this, &WuJuQingNode::lineTyped);
}

// ---- showing a line

void WuJuQingNode::showDialog(const std::string& name, int personId, int expression, int motion, int sound,
                              const std::string& content) {
  constexpr float kVoiceVolume = 0.8f;
  Logger::Log(name + " " + std::to_string(motion) + " " + std::to_string(expression) + " " + content);
  const std::string speaker = replacestaffname(name);
  const std::string words = replaced(content, "${name}", UserBean::own()->gameData->getNickName());
  dhbut->setActive(true);
  labeldi->setActive(true);
  showSpeaker(*namedi, *namelabel, speaker, "");
  dhlabel->setText(replacestaffname(words));
  dhlabel->node->get<Typewriter>()->restart();
  daziwanflag = false;
  duihualist.add(speaker + "&" + words);

  if (const Ptr<LayerModelProxy> girl = WuLayer::instance->nowren) {
    if (motion != -1) girl->GetModel()->StartMotion(LayerModel::kMotions, motion, MotionQueue::force);
    girl->setvisible(!name.empty());
  }
  if (sound == -1 || PellixStatic::isSarftVerstion) return;
  Play("scriptuse/" + std::to_string(personId) + "_" + std::to_string(sound), /*loop=*/false, /*usePool=*/false,
       kVoiceVolume);
}

void WuJuQingNode::Play(const std::string& fileName, bool, bool, float volume) {
  if (!UIUntils::cv_Switch) return;
  ac = playVoice(node.get(), soundPath + fileName, volume);
  if (ac) Logger::Log("加载到该音效====" + general(ac->length()));
}

// ---- going on to the next line

void WuJuQingNode::lineTyped() {
  daziwanflag = true;
  if (autorunflag) autoSleep(kPause);
}

void WuJuQingNode::tapLine(Node*) {
  Logger::Log("dhbut.onClick" + std::to_string(dhkind));
  const int tap = std::exchange(dhkind, nextLine);
  if (tap == leaves) WuLayer::instance->setSta(WuLayer::nurture);
  if (tap == showsMap) butroot->setActive(true);
  if (tap != nextLine) return;
  setautoflag(false);
  if (!daziwanflag) return dhlabel->node->get<Typewriter>()->finish();
  dhbut->setActive(false);
  continuescript();
}

void WuJuQingNode::setautoflag(bool on) {
  autorunflag = on;
  autobut->child("Sprite2")->setActive(on);
  zidongicon->setActive(on);
  shoudongicon->setActive(!on);
}

// Switching to automatic goes on at once only if a finished line is shown. Otherwise the script may be waiting for
// something else, such as the shop.
void WuJuQingNode::onEvent_button_auto(Node*) {
  setautoflag(!autorunflag);
  if (!autorunflag || dhkind != nextLine || !daziwanflag || !dhbut->active()) return;
  dhbut->setActive(false);
  continuescript();
}

void WuJuQingNode::onEvent_button_x(Node* button) {
  setautoflag(false);
  labeldi->setActive(button == noxbut.get());
  noxbut->setActive(button == xbut.get());
}

// ---- the list of earlier lines

void WuJuQingNode::onEvent_button_huifang(Node*) {
  setautoflag(false);
  sethuifang(true);
}

void WuJuQingNode::sethuifang(bool on) {
  huifangpanel->setActive(on);
  huifangbut->child("Sprite2")->setActive(on);
  if (!on) return;
  for (Node* row : writeReplay(*huifangview, huifangitem.get(), duihualist, ""))
    touch(row).click.add(this, &WuJuQingNode::onEvent_button_duihua);
}

}  // namespace game
