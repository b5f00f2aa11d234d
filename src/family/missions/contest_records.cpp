#include "family/missions/contest_records.h"

#include "family/missions/mission_requests.h"
#include "model/beans/people/user.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyTaskRecord* UIHelp::showFamilyTaskRecord() { return open<FamilyTaskRecord>("TavrFamily/FamilyTaskRecord"); }

FamilyTaskLog* UIHelp::showFamilyTaskLog(int uid) {
  auto* dialog = open<FamilyTaskLog>("TavrFamily/FamilyTaskLog");
  if (dialog) dialog->setuserid(uid);
  return dialog;
}

// ---- the members

void FamilyTaskRecord::starOrderDesc(List<Ref<PomFamilyContestRec>>& list) {
  exchangeSort(list, [](auto& a, auto& b) { return a->score > b->score; });
}

void FamilyTaskRecord::onCreate() {
  setShowAnim(true);
  addCloseButton(455, 328);
  const auto received = [dialog = Ptr(this)](const List<Ref<PomFamilyContestRec>>& records) {
    if (dialog && !records.isNull()) dialog->showRecords();
  };
  FamilyNetSender::send_MissionRecord(ownFamily().family->id, ownFamily().contest->id, received);
}

void FamilyTaskRecord::showRecords() {
  starOrderDesc(ownFamily().contestRecList);
  for (const auto& record : ownFamily().contestRecList)
    addRow(*grid, itemnode.get())->get<FamilyTaskRecordItem>()->setdata(record);
  selfitem->node->setActive(bool(ownContestRecord()));
  if (ownContestRecord()) selfitem->setdata(ownContestRecord());
}

void FamilyTaskRecordItem::setdata(const Ref<PomFamilyContestRec>& record) {
  const Ref<PomFamilyMember> member = TavrFamilyData::getInstance()->getPomFamilyMember(record->memberUserId);
  const bool isMine = record->memberUserId == UserBean::own()->getUserId();
  data = record;
  namezi->setText(member ? member->nickname : record->nickname);
  levelzi->setText(member ? UIUntils::levelText(member->level) : "");
  zuzhang->setActive(member && member->leads());
  renwuzi->setText(filled("{0}/{1}", record->completeMissionTimes, record->takeMissionTimes));
  jifenzi->setText(std::to_string(record->score));
  shanzi->setText(std::to_string(record->removeMissionTimes));
  const int frame = isMine ? UserBean::own()->gameData->userData->avatar_frame : record->userAvatarFrame;
  PlayerHead::in(*headicon).showPlayer(record->memberUserId, frame);
}

void FamilyTaskRecordItem::onEvent_Log(Node*) { UIHelp::showFamilyTaskLog(data->memberUserId); }

// ---- the missions that a member has removed

void FamilyTaskLog::starOrderDesc(List<Ref<PomFamilyMissionRemoveLog>>& list) {
  exchangeSort(list,
               [](auto& a, auto& b) { return missionRow(a->missionId)->Score > missionRow(b->missionId)->Score; });
}

void FamilyTaskLog::onStart() {
  FamilyNetSender::send_MissionLog(userid, [dialog = Ptr(this)](const List<Ref<PomFamilyMissionRemoveLog>>& log) {
    if (dialog && !log.isNull()) dialog->showLog(log);
  });
}

void FamilyTaskLog::showLog(const List<Ref<PomFamilyMissionRemoveLog>>& log) {
  auto richestFirst = log.copy();
  starOrderDesc(richestFirst);
  const auto entries = entriesHolding(richestFirst, &FamilyTaskLogItem_Data::missionlog);
  refill(*grid, entries, itemnode);
}

void FamilyTaskLogItem::initItem(const Ref<GridItem_Data>& data) {
  setMenuDef(data.as<FamilyTaskLogItem_Data>()->missionlog);
}

void FamilyTaskLogItem::setMenuDef(const Ref<PomFamilyMissionRemoveLog>& entry) {
  if (!entry) return;
  missionlog = entry;
  const Ref<Fm_MissionBean> row = missionRow(entry->missionId);
  qianzi->setText(std::to_string(row->Score));
  timezi->setText(std::to_string(entry->sum));
  showMissionIcon(player, icongen.get(), *row);
}

}  // namespace game
