// The operators' notices, from their table.
#include "defs/rows/notices.h"

#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/server.h"
#include "protocol/account.h"
#include "protocol/servers.h"
#include "server/answers.h"

namespace game::server {

static Ref<NoticeBean> noticeOfRow(const NoticeDefBean& row) {
  const auto notice = make<NoticeBean>();
  notice->id = row.ID + 1;  // 0 stands for no notice
  notice->title = row.Title;
  notice->content = replaced(row.Content, "\\n", "\n");
  notice->team = kGuideName;
  notice->date = Date::parseDate(row.Date, true);
  notice->end_date = Date::parseDate(row.EndDate, true);
  return notice;
}

static List<Ref<NoticeBean>> noticesOfToday() {
  List<Ref<NoticeBean>> all;
  for (const auto& row : NoticeDef::datas) all.add(noticeOfRow(*row));
  removeAllWith(all, [](auto& notice) { return Clock::now() < notice.date || Clock::now() >= notice.end_date; });
  return all;
}

// Notices that are older than the player's account show the date of its registration.
static void showNotice(Account& reader, GetNoticeRequest& request, GetNoticeResponse& reply) {
  Ref<NoticeBean> wanted;
  for (const auto& notice : noticesOfToday()) {
    notice->date = std::max(notice->date, reader.note("registered"));
    reply.noticeIds.insert(0, notice->id);
    if (request.noticeId == -1 || request.noticeId == notice->id) wanted = notice;
  }
  need(bool(wanted), Response::FAILED);
  reply.notice = wanted;
  reader.data->popupNoticeId = std::max(reader.data->popupNoticeId, wanted->id);
}

static void nameNewestNotice(Account&, X10102Response& reply) {
  const auto notices = noticesOfToday();
  reply.serverParamName.add(kNewestNotice);
  reply.serverParamValue.add(std::to_string(notices.empty() ? 0 : notices.last()->id));
}

// Prepared players have read them all.
static void readAll(Account& account) {
  if (account.role() != Role::ordinary) account.data->popupNoticeId = NoticeDef::datas.size();
}

static const Answers notices = {serve(showNotice), atLogin(nameNewestNotice), prepare("notices", readAll)};

}  // namespace game::server
