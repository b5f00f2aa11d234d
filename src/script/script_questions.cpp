#include <numeric>

#include "anim/ui_dov_player.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/stories.h"
#include "engine/values/texts.h"
#include "player/user_bean.h"
#include "resources/ct_global.h"
#include "restaurant/actors/people.h"
#include "restaurant/events/ct_event.h"
#include "script/script_manager.h"
#include "script/story_requests.h"
#include "staff/figure/layer_model_proxy.h"
#include "text/chance.h"
#include "ui/blocks/dialogs/pop.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"

namespace game {

namespace {
// A question of a guest or a girl. Their tables have the same columns.
struct Question {
  int id = -1;
  std::string text;
  Array<std::string> answers;
  std::string rightAnswer;

  template <class Row>
  explicit Question(const Ref<Row>& row) {
    if (!row) return;
    id = row->Id;
    text = row->StaffQuestion;
    answers = row->StaffOptions;
    rightAnswer = answers[row->Questionkey - 1];
  }
};
}  // namespace

// Lets the person who has asked continue. She may have been lifted or sent elsewhere meanwhile.
static void letAskerGoOn(const Ptr<People>& asker) {
  if (asker && asker->nowevent) asker->nowevent->endQuestion();
}

void ScriptManager::loadwenda(Ptr<People> asker) {
  askedByGuest_ = asker->bigkind == People::PPK_GUKE;
  const auto girlsRow = askedByGuest_ ? nullptr : Staff_QuestionDef::getQ(asker->ppbean->getId());
  const Question question =
      askedByGuest_ ? Question(Customer_QuestionDef::getQ(asker->visit.gukeid)) : Question(girlsRow);
  if (question.id < 0 || lua) return letAskerGoOn(asker);
  wendapp = asker;
  qid = question.id;
  wentilabel->setText(replaced(question.text, "${name}", UserBean::own()->gameData->getNickName()));

  std::iota(daanindex.begin(), daanindex.end(), 0);
  for (int left = int(daanindex.size()); left > 1; --left)
    std::swap(daanindex[left - 1], daanindex[CTTools::rd.Next(left)]);
  for (int i = 0; i < huidanode.size(); ++i) {
    const std::string& answer = question.answers[daanindex[i]];
    const bool isRight = answer == question.rightAnswer;
    Label* words = huidanode[i]->all<Label>(true).at(0);
    words->setText(zimu[i] + ":" + answer);
    // The right answer has an alpha of 254 instead of 255. Players can't see this, but a script can.
    words->setColour({63 / 255.f, 22 / 255.f, 2 / 255.f, isRight ? 254 / 255.f : 1});
    if (isRight) duiindex = i;
  }

  otherroot->setActive(true);
  showAsker(*asker);
  showQuestionPanel(true);
  callbackInt staging;
  if (girlsRow)
    staging = [=, this](int) { stageAsker(girlsRow->StaffID, girlsRow->DialogueVoice, girlsRow->MotionID); };
  addtan(wendapanel.get(), true, staging);
}

void ScriptManager::showQuestionPanel(bool shown) {
  wendapanel->setActive(shown);
  node->child("BehindQuestion")->setActive(shown);
}

// On a tablet the girls are larger, and stand further from the middle.
static bool isOnATablet() { return CTGlobal::realHeight == 1200; }

// Shows the asker's face on the panel. A girl will also stand beside the panel, so it moves aside.
void ScriptManager::showAsker(const People& asker) {
  const float besideGirl = isOnATablet() ? 210 : 130;
  constexpr int largestFace = 140, depth = 3;
  wendapanel->setPosition({askedByGuest_ ? 0 : besideGirl, 0});
  auto* face = wendapanel->child<UIDovPlayer>("Asker/Face");
  face->setDepth(depth);
  face->setShowRectLimit(largestFace);
  if (askedByGuest_) {
    face->setText("Icon_Customer");
    face->setActionFrame(0, asker.visit.gukeid);
  } else {
    UIUntils::initPlayerNode(face, Statics::TYPE_STAFF, asker.ppbean->getId());
  }
}

void ScriptManager::stageAsker(int staffId, const std::string& voice, int motion) {
  addNPC(staffId, 0);
  if (voice != "-1") playSound(voice);
  LayerModelProxy* girl = getModelById(staffId, true);
  girl->node->setPosition(placeOf(staffId, {isOnATablet() ? -320.f : -545.f, npcpos[0].y}));
  playMotion(girl, motion);
}

void ScriptManager::addtan(Node* obj, bool opens, callbackInt callInt) {
  if (!opens) return popOut(obj, [obj] { obj->setActive(false); });
  popIn(obj, [callInt] {
    if (callInt) callInt(Callback::SUCCESS);
  });
}

void ScriptManager::onclickhuida(Node* clicked) {
  const int place = huidanode.indexOf(clicked);
  if (place < 0) return;
  letAskerGoOn(wendapp);
  showQuestionPanel(false);
  clearStage();
  otherroot->setActive(false);

  const bool isRight = place == duiindex;
  const int did = daanindex[place] + 1;
  if (askedByGuest_) {
    NetSender::sendCustomQuestion(qid, did, {}, isRight);
    if (!isRight) UIHelp::showToast("答错了！");
    return;
  }
  UIHelp::showTip(isRight ? "答对了！" : "答错了！", "关闭", std::nullopt,
                  ifConfirmed([=, question = qid] { NetSender::sendStaffQuestion(question, did, {}, isRight); }));
}

}  // namespace game
