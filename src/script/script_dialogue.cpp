#include "common/installation.h"
#include "common/logger.h"
#include "engine/text/typewriter.h"
#include "engine/touch/scroll_view.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "player/user_bean.h"
#include "script/script_manager.h"
#include "script/script_names.h"
#include "text/names/restaurant.h"
#include "ui/blocks/speech/speech.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

// ---- a line

static const std::string kKeeperOfTheBell = "铃铃";  // her portrait is on the dialogue box, unless she stands behind it

void ScriptManager::showDialog(const std::string& name, int personId, int, int motion, int sound,
                               const std::string& content) {
  constexpr float voiceVolume = 0.8f;
  const std::string speaker = replacestaffname(name);
  const std::string player = UIUntils::withoutColours(UserBean::own()->gameData->getNickName(), {6, 8, 2});
  label->setText(replacestaffname(replaced(content, "${name}", player)));
  label->node->get<Typewriter>()->restart();
  daziwanflag = false;
  duihualist.add(speaker + "&" + label->text());

  bg->setActive(false);
  labeldi->setActive(true);
  dhbut->setActive(true);
  if (!teachflag) jumpbut->setActive(true);
  namedi->node->child("Bell")->setActive(speaker == kKeeperOfTheBell && personId < kFirstStranger);
  showSpeaker(*namedi, *namelabel, speaker, "");

  if (personId == -1) return;
  if (personId >= kFirstStranger) showStranger(personId);
  playMotion(getModelById(personId, bool(npcmodel[0]) != bool(npcmodel[1])), motion);
  if (sound == -1 || PellixStatic::isSarftVerstion) return;
  Play("scriptuse/" + std::to_string(personId) + "_" + std::to_string(sound), /*loop=*/false, /*usePool=*/true,
       voiceVolume);
}

void ScriptManager::hideDialog() {
  for (const Ptr<Node>& part : {labeldi, dhbut, jumpbut, stranger->node}) part->setActive(false);
  tmbg->setActive(true);
}

void ScriptManager::Play(const std::string& fileName, bool, bool, float volume) {
  if (UIUntils::cv_Switch) ac = playVoice(node.get(), soundPath + fileName, volume);
}

// ---- continuing with the next line

void ScriptManager::nextLine(Node*) {
  setautoflag(false);
  if (!daziwanflag) return label->node->get<Typewriter>()->finish();
  dhbut->setActive(false);
  continuescript();
}

void ScriptManager::lineTyped() {
  daziwanflag = true;
  if (autorunflag) autoSleep(kAutoPause);
}

void ScriptManager::setautoflag(bool on) {
  autorunflag = on;
  autobut->child("Sprite2")->setActive(on);
  zidongicon->setActive(on);
  shoudongicon->setActive(!on);
}

void ScriptManager::toggleAuto(Node*) {
  setautoflag(!autorunflag);
  if (!autorunflag || !daziwanflag || !dhbut->active()) return;
  dhbut->setActive(false);
  continuescript();
}

void ScriptManager::toggleBox(Node* clicked) {
  setautoflag(false);
  const bool hides = clicked == xbut.get();
  labeldi->setActive(!hides);
  noxbut->setActive(hides);
  if (hides || !teachflag) jumpbut->setActive(!hides);
}

// ---- the lines so far

void ScriptManager::openReplay(Node*) {
  setautoflag(false);
  huifangpanel->setActive(true);
  huifangbut->child("Sprite2")->setActive(true);
  for (Node* row : writeReplay(*huifangview, huifangitem.get(), duihualist, ":"))
    touch(row).click.add(this, &ScriptManager::closeReplay);
  huifangview->moveBy({0, std::max(huifangview->bounds().height - huifangview->panel()->viewSize().y, 0.f)});
  huifangbar->setValue(1);
}

void ScriptManager::closeReplay(Node*) {
  huifangpanel->setActive(false);
  huifangbut->child("Sprite2")->setActive(false);
}

// ---- leaving a story

bool ScriptManager::handleBackKey() {
  const std::pair<Node*, void (ScriptManager::*)(Node*)> waysOut[] = {{huifangpanel.get(), &ScriptManager::closeReplay},
                                                                      {noxbut.get(), &ScriptManager::toggleBox},
                                                                      {jumpbut.get(), &ScriptManager::askToSkip}};
  for (const auto& [seen, leave] : waysOut)
    if (seen->activeInScene()) {
      (this->*leave)(seen);
      return true;
    }
  return false;
}

void ScriptManager::askToSkip(Node*) {
  if (skipQuestion_ && skipQuestion_->isOnShow()) return;
  dropSkipQuestion();  // an earlier one may never have been shown, or was closed with all dialogs
  skipQuestion_ = make<TipPoolDat>();
  const auto& words = rowOf(RestaurantText::skipStory);
  skipQuestion_->text = words[0];
  skipQuestion_->confirmText = words[1];
  skipQuestion_->centleText = words[2];
  skipQuestion_->dele = [me = Ptr(this)](int button) {
    if (!me || !me->skipQuestion_) return;
    const Ref<TipPoolDat> question = std::exchange(me->skipQuestion_, nullptr);
    if (button != Tip::TIP_CONFIRM) return;
    question->tip->setShowAnim(false);
    me->skip();
  };
  skipQuestion_->open();  // opens at once: the dialog that it would have to wait for may be a part of the lesson
  DialogPool::addDialog(skipQuestion_);
}

// Closes the question about skipping, also when the script has ended by itself meanwhile.
void ScriptManager::dropSkipQuestion() {
  if (!skipQuestion_) return;
  const Ref<TipPoolDat> question = skipQuestion_;
  question->dele(Tip::TIP_CLOSE);
  if (question->tip) question->tip->setShowAnim(false);
  DialogPool::removeDialog(question);
}

void ScriptManager::skip() {
  const std::string script = ScriptNames::ofRecord(file_);
  if (smallteachflag && script != ScriptNames::familyLesson) setstep(script, kFinished);
  if (teachflag) leaveTutorial();
  endbyjumpflag = true;
  scripterewardbean.addAll(lessonPresent_);
  endScript(nowluaname);
}

}  // namespace game
