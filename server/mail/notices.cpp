// The operators' notices, from their table.
#include "defs/rows/notices.h"

#include "engine/values/texts.h"
#include "model/beans/server.h"
#include "protocol/servers.h"
#include "server/answers.h"

namespace game::server {

static Ref<NoticeBean> noticeOfRow(const NoticeDefBean& row) {
  const auto notice = make<NoticeBean>();
  notice->id = row.ID + 1;  // 0 is what a player has seen who has seen none
  notice->title = row.Title;
  notice->content = replaced(row.Content, "\\n", "\n");
  notice->team = kGuideName;
  notice->date = Date::parseDate(row.Date, true);
  notice->end_date = Date::parseDate(row.EndDate, true);
  return notice;
}

// Those from before his time reach a new player with his arrival.
static void showNotice(Account& reader, GetNoticeRequest& request, GetNoticeResponse& reply) {
  Ref<NoticeBean> wanted;
  for (const auto& row : NoticeDef::datas) {
    const Ref<NoticeBean> notice = noticeOfRow(*row);
    if (Clock::now() < notice->date || Clock::now() >= notice->end_date) continue;
    notice->date = std::max(notice->date, reader.note("registered"));
    reply.noticeIds.insert(0, notice->id);
    if (request.noticeId == -1 || request.noticeId == notice->id) wanted = notice;
  }
  need(bool(wanted), Response::FAILED);
  reply.notice = wanted;
}

static const Answers notices = {serve(showNotice)};

}  // namespace game::server
