/*
 * Compares the player's restaurant with that of the visited friend and plays the result as a
 * count. init fills both sides, settles the winner and reports it before the count begins, so the
 * frames that follow merely display it. On each side, progress runs through the three scores in
 * turn, then the grade appears, and then the mean is counted up. The dialog checks both sides in
 * its own onFrame and reveals the outcome once both have finished.
 */
#include "community/visits/duel.h"

#include "common/installation.h"
#include "community/visits/visit_requests.h"
#include "defs/numbers/pellix_static.h"
#include "device/sound_eventer.h"
#include "staff/cards/card_parts.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

PkDialogInterface* UIHelp::showPkDialog() { return open<PkDialogInterface>("Visit/PkDialog"); }

// ---- one side

void PkDialogItem::onCreate() {
  // The nodes must keep the order of evaluate, because showEvalute picks one by its index.
  for (const std::string& grade : evaluate) evaluList.add(node->child("Evaluate/" + grade));
}

void PkDialogItem::setInfo(const Ref<UserBean>& user) {
  const GameData& data = *user->gameData;
  myDishScore = data.getDishScore();
  myStaffScore = data.getStaffScore();
  myCafeScore = data.getFurnitureScore();
  myScore = float(sum()) / 3;
  myRateLevel = data.getCafeRateLevel();
  for (const auto& label : {label_MenuScore, label_StaffScore, label_ShopScore, label_TotleScore}) label->setText("-");
  sprite_Progress->showText("0");
  setProgress(0);
  label_Nick->setText(user->getNickName());
  label_Lv->setText(UIUntils::levelText(user->getRestaurantLevel()));
  picture_ = user->getAvatar(0);
}

void PkDialogItem::showEvalute(int score) {
  if (!PellixStatic::isSarftVerstion) showOnly(evaluList, score);
}

// Needs both ends: the scores have run through with 20 to spare, and totlePress has gone beyond
// the mean.
bool PkDialogItem::isFinish() const {
  constexpr int lastLook = 20;
  return progress >= sum() + lastLook && myScore < float(totlePress);
}

void PkDialogItem::onFrame() {
  constexpr int step = 5, gradeUntil = 6, pauseUntil = 11;
  // Set anew in each frame, so that a picture that arrives late still appears.
  if (picture_) imgNode->setImageNodeData(picture_->getImage());
  progress += step;
  showParts();
  const int beyond = progress - sum();
  // progress moves in steps of 5, so it can't jump over this range of 7 values. A sum of 301 is
  // passed at 305, which is 4 beyond; the mean starts at 315, 14 beyond.
  if (beyond >= 0 && beyond <= gradeUntil) showEvalute(myRateLevel);
  if (beyond > pauseUntil) countMean();
}

// Hands progress on from one score to the next. With scores of 30, 20 and 10 and progress 40, the
// first shows 30, the second 10 and the third "-". Once the sum is reached, a score of 0 shows as
// "0" too.
void PkDialogItem::showParts() {
  int left = progress;
  for (const auto& [label, score] :
       {std::pair{label_MenuScore, myDishScore}, {label_StaffScore, myStaffScore}, {label_ShopScore, myCafeScore}}) {
    label->setText(left > 0 || progress >= sum() ? std::to_string(std::clamp(left, 0, score)) : "-");
    left -= score;
  }
}

// Counts up to the mean of the three scores, and one beyond, which ends the count.
void PkDialogItem::countMean() {
  const bool climbs = myScore > float(totlePress);
  sprite_Progress->showText(std::to_string(climbs ? totlePress : int(myScore)));
  // Also counts when the two are equal: at a mean of 100, totlePress goes from 100 to 101, and
  // only then is isFinish true.
  if (myScore >= float(totlePress)) ++totlePress;
  const int shown = climbs ? totlePress : int(myScore);
  setProgress(shown);
  label_TotleScore->setText(std::to_string(shown));
}

// ---- the dialog with both sides

void PkDialogInterface::onCreate() {
  setShowAnim(true);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::PAPER, Lan::close, 345, -237,
                          [this](Node* button) { closeDialog(button); })
      ->node->name = "Close";
}

void PkDialogInterface::onStart() {
  if (Visits::host()) init();
  if (PellixStatic::isSarftVerstion) node->child("BG/Sprite (2)")->setActive(false);
}

void PkDialogInterface::init() {
  friendItem->setInfo(Visits::host());
  meItem->setInfo(UserBean::own());
  // Both sides get the same upper score, so that their displays can be compared.
  const int higher = int(std::max(friendItem->totleScore(), meItem->totleScore()));
  for (const auto& side : {friendItem, meItem}) side->setHiScore(higher);
  // A tie counts as a win for the player.
  win = meItem->totleScore() >= friendItem->totleScore();
  NetSender::sendPK(win);
  SoundEventer::play_pk_start();
}

void PkDialogInterface::onFrame() {
  DialogBehaviour::onFrame();
  // isShowFinish lets the result and its sound come only once, although both sides stay finished
  // in later frames.
  if (isShowFinish || !friendItem->isFinish() || !meItem->isFinish()) return;
  isShowFinish = true;
  label_Result->setText(textOf(win ? VisitText::boast : VisitText::defiance));
  label_Result->node->setActive(true);
  (win ? obj_Win : obj_Faild)->setActive(true);
  if (win)
    SoundEventer::play_pk_win();
  else
    SoundEventer::play_pk_lose();
}

}  // namespace game
