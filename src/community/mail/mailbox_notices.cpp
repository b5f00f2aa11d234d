// The mailbox's first tab, which shows one notice per page.
#include "api/mail.h"
#include "community/mail/mail_requests.h"
#include "community/mail/mailbox.h"
#include "defs/date.h"
#include "model/beans/lists.h"
#include "model/beans/server.h"
#include "requests/net_sender.h"

namespace game {

// Only the first non-empty list counts. A later call leaves notices as it is, so that notices
// already loaded into it aren't replaced by bare ids.
void MailInteface::setNoticeBeanIds(const List<int>& ids) {
  if (!notices.empty()) return;
  for (const int id : ids) {
    notices.add(make<NoticeBean>());
    notices.last()->id = id;
  }
}

// Relies on ids that grow with each new notice: a newest id of 12 is unread while popupNoticeId is
// 11 or less.
bool Mails::isNoticeUnread() {
  return NetSender::serverValues.getIntValue(kNewestNotice) > UserBean::own()->gameData->popupNoticeId;
}

void MailInteface::setNoticeBean(const Ref<NoticeBean>& bean) {
  noticeBean = bean;
  int& newestRead = UserBean::own()->gameData->popupNoticeId;
  // Paging back to an older notice must not lower the mark: with 12 stored, showing notice 9
  // leaves 12.
  newestRead = std::max(newestRead, bean->id);
  start(this, refresh_TipPoint());
  const int index = getNoticeIndex(bean->id);
  if (index < 0) return;
  notices[index] = bean;
  drawNotice();
}

void MailInteface::getNotice(int noticeId) {
  if (const int index = getNoticeIndex(noticeId); index >= 0) {
    noticeBean = notices[index];
    if (noticeBean->isLoaded()) return drawNotice();
  }
  NetSender::sendGetNotice(noticeId, {});
}

int MailInteface::getNoticeIndex(int id) const {
  return firstIndexWith(notices, [=](auto& notice) { return notice.id == id; });
}

// Wraps round at the start. Adding the size keeps the dividend from going negative: from index 0
// of 5, (0 + 5 - 1) % 5 gives 4, the last one.
int MailInteface::getPrevNoticeId() const {
  const int index = noticeBean ? getNoticeIndex(noticeBean->id) : -1;
  return index < 0 ? -1 : notices[(index + notices.size() - 1) % notices.size()]->id;
}

int MailInteface::getNextNoticeId() const {
  if (!noticeBean || notices.empty()) return -1;
  return notices[(getNoticeIndex(noticeBean->id) + 1) % notices.size()]->id;
}

void MailInteface::drawNotice() {
  const int language = UserBean::own()->gameData->getLan();
  setTip_Game(noticeBean->getTitle(language), Date(noticeBean->date, true).toJustTimeData(),
              noticeBean->getContent(language));
}

void MailInteface::setTip_Game(const std::string& title, const std::string& time, const std::string& content) {
  constexpr int gap = 15;
  label_tip_Title->setText(title);
  label_tip_Time->setText(time);
  label_tip_Content->setText(content);
  // The width has to be read after setText, as it depends on the new title. A title 300 wide puts
  // the ornaments at -165 and 165.
  const auto beside = float(label_tip_Title->width() / 2 + gap);
  hw1->setPosition({-beside, hw1->position().y});
  hw2->setPosition({beside, hw2->position().y});
}

}  // namespace game
