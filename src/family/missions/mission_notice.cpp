#include "family/missions/mission_notice.h"

#include "common/tool.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "family/missions/mission_board.h"
#include "ui/core/ui_untils.h"

namespace game {

void FamilyTaskItem::onCreate() {
  SoundEventer::add_But_ClickSound(node.get());
  touch(node.get()).click.add(this, [this](Node* row) {
    if (!ingflag) FamilyTaskPanel0::instance->setselectmissionnotice(missionnotice, row);
  });
}

void FamilyTaskItem::initItem(const Ref<GridItem_Data>& data) {
  setMenuDef(data.as<FamilyTaskItem_Data>()->missionnotice);
}

void FamilyTaskItem::setMenuDef(const Ref<PomFamilyMissionNotice>& notice) {
  if (!notice) return;
  missionnotice = notice;
  const Ref<Fm_MissionBean> row = missionRow(notice->resId);
  qianzi->setText(std::to_string(row->Score));
  xunzhangzi->setText(std::to_string(row->medals()));
  showMissionIcon(player, icongen.get(), *row);
  neirongnode->setActive(false);
  suonode->setActive(isCovered(*notice));
  showLock();
  bgspr->pixelPerfect();
}

void FamilyTaskItem::showLock() {
  const bool isLocked = missionnotice->markUserId >= 1;
  headicon->node->setActive(isLocked && !ingflag);
  if (isLocked) {
    PlayerHead::in(*headicon).showPlayer(missionnotice->markUserId);
    headicon->node->child("rect")->setActive(false);
  }
  if (ingflag) return bgspr->setSprite(isLocked ? "lan" : "new_chengjiuxiangbindi");
  bgspr->setSprite(isLocked ? "tiaowen_di2" : "tiaowen_di1");
  qiannode->setActive(!isLocked);
  timenode->setActive(isLocked);
}

void FamilyTaskItem::updateBoard() const {
  const Ptr<FamilyTaskPanel0> board = FamilyTaskPanel0::instance;
  if (board && board->selectmissionnotice == missionnotice) board->refreshbut();
}

void FamilyTaskItem::uiUpdate() {
  if (!missionnotice) return;
  if (ingflag) return neirongnode->setActive(true);
  const int64_t now = ServerTime::now();
  const bool wasCovered = suonode->active();
  suonode->setActive(isCovered(*missionnotice));
  neirongnode->setActive(!suonode->active());
  if (suonode->active()) return timezi->setText(Tool::mmToTimeMMSS(missionnotice->showTime - now));
  if (wasCovered) updateBoard();

  if (missionnotice->markUserId < 1) return;
  if (now <= missionnotice->markOverTime)
    return suotimezi->setText(UIUntils::timeText(missionnotice->markOverTime - now));
  missionnotice->markUserId = -1;
  setMenuDef(missionnotice);
  updateBoard();
}

}  // namespace game
