// The device's copy of the mailbox, and replies that the project's own server seldom gives.
#include "community/mail/mail_requests.h"

#include "common/codecs.h"
#include "community/mail/mailbox.h"
#include "defs/server_time.h"
#include "model/beans/tasks/jobs.h"
#include "protocol/mail.h"
#include "tests/unit/log_lines.h"
#include "tests/unit/with_login.h"
#include "wire/file_handler.h"

namespace game::NetSender {

class MailRequests : public RequestsTest {
 protected:
  static Ref<Mail> receive(int type, int status = Mail::STATUS_UNREAD, int64_t age = 0) {
    const auto mail = make<Mail>(ServerTime::now() - age);
    mail->type = type;
    mail->status = status;
    user->mail.addMail(mail);
    return mail;
  }
  // Loads the stored mails as after a new login, and returns their types.
  static std::string reloaded() {
    MailList lists[] = {user->mail.systemMails, user->mail.borrowAndRequestMails, user->mail.userMails};
    for (MailList& list : lists) list.clear();
    loadLocalMails();
    std::string types;
    for (const MailList& list : lists)
      for (const Ref<MailBean>& shown : list) types += std::to_string(shown->mail->type) + " ";
    return types;
  }
};

TEST_F(MailRequests, StoredMailsOmitAnsweredAndExpiredOnesAndADamagedFileLoadsAsEmpty) {
  constexpr int64_t day = 86'400'000;
  logIn();
  receive(Mail::TYPE_USER_FRIENDS_MSG);
  receive(Mail::TYPE_SYSTEM_BORROW_STAFF, Mail::STATUS_READ, day);
  receive(Mail::TYPE_SYSTEM_REQUEST_WORK, Mail::STATUS_READ, day + 1);
  receive(Mail::TYPE_USER_WISH_REWARD, Mail::STATUS_REWARD_OBTAINED, 9 * day);
  receive(Mail::TYPE_SYSTEM_REWARD, Mail::STATUS_DELETED);
  saveLocalMails();
  EXPECT_EQ(reloaded(), "13 3 1 ");

  const FileHandler file(PellixStatic::mainArchivePath + "1001/userMailsV110");
  const std::string whole(viewOf(file.getData()));
  for (const size_t length : {size_t(0), size_t(40), whole.size() / 2, whole.size() - 17}) {
    file.write(asBytes(whole.substr(0, length)), false);
    LogLines log;
    EXPECT_EQ(reloaded(), "") << length;
    EXPECT_EQ(log.take().size(), 1u) << length;
  }
}

TEST_F(MailRequests, MailsOfTheSameTimeAreAlwaysListedInTheSameOrder) {
  MailList mails;
  for (int i = 0; i < 5; ++i) mails.add(make<MailBean>()), mails.last()->mail = make<Mail>(0);
  MailList turned = mails.copy();
  std::ranges::reverse(turned.raw());
  for (MailList* list : {&mails, &turned}) MailInteface::orderMailbyTime(*list);
  EXPECT_EQ(mails.raw(), turned.raw());
}

TEST_F(MailRequests, AnOlderReplyDoesntMakeAMailUnreadAgain) {
  logIn();
  const Ref<Mail> mail = receive(Mail::TYPE_SYSTEM_REWARD);
  sendMailList();
  const int fetch = next<AllMailRequest>()->msgId;
  const auto written = make<AllMailResponse>();
  written->status = {Mail::STATUS_UNREAD};
  sendReadMail(user->mail.systemMails);
  EXPECT_TRUE(next<ReadMailRequest>());
  send(written, fetch);
  EXPECT_EQ(mail->status, Mail::STATUS_READ);
  EXPECT_TRUE(next<ReadMailRequest>()) << "the server may have refused the first one";
}

TEST_F(MailRequests, AfterARestoredBackupAClaimedGiftCanBeClaimedAgain) {
  logIn();
  const Ref<Mail> gift = receive(Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND, Mail::STATUS_REWARD_OBTAINED);
  sendMailList();
  const auto restored = make<AllMailResponse>();
  restored->status = {Mail::STATUS_UNREAD};
  send(restored, next<AllMailRequest>()->msgId);
  EXPECT_EQ(gift->status, Mail::STATUS_UNREAD);
}

TEST_F(MailRequests, APartlyFailedBatchRemovesThePaidMailsAndCallsBackOnce) {
  logIn();
  const Ref<Mail> paid = receive(Mail::TYPE_SYSTEM_REWARD), left = receive(Mail::TYPE_SYSTEM_REWARD);
  std::vector<int> codes;
  sendBatchGetMailReward({paid, left}, [&](int code) { codes.push_back(code); });
  const auto reply = make<BatchGetMailRewardResponse>();
  reply->deleteMailIds = {paid->uuid, "unknown"};
  send(reply, next<BatchGetMailRewardRequest>()->msgId, BatchGetMailRewardResponse::ERROR_FURNITURE_OUT_OF_LIMIT);
  EXPECT_EQ(codes, std::vector<int>{Callback::FAILED});
  EXPECT_EQ(takeMessages(), "家具超出仓库上限，请卖出部分家具|");
  EXPECT_FALSE(paid->isVisible());
  EXPECT_TRUE(left->isVisible());
}

TEST_F(MailRequests, ACancelledApplicationIsRemovedFromItsCounter) {
  logIn();
  const Ref<Mail> mail = receive(Mail::TYPE_SYSTEM_REQUEST_WORK);
  mail->extra_info = "furniture_y=27";
  getNewMails({mail});
  EXPECT_TRUE(user->help.getWorkBeans().empty()) << "an application without a girl is ignored";
  mail->attachment->staff = make<UserStaff>();
  getNewMails({mail, mail});
  ASSERT_EQ(user->help.getWorkBeans().size(), 1);
  user->help.addWorkBean(make<PomWork>(*user->help.getWorkBeans().first()));

  sendUpdateMailStatus(mail, Mail::STATUS_REQUEST_ACCEPTED, {});
  send(make<UpdateMailStatusResponse>(), next<UpdateMailStatusRequest>()->msgId,
       UpdateMailStatusResponse::STATUS_REQUEST_CANCELLED);
  EXPECT_EQ(takeMessages(), "您的好友已经取消打工申请|");
  EXPECT_TRUE(user->help.getWorkBeans().empty());
  EXPECT_FALSE(mail->isVisible());
}

}  // namespace game::NetSender
