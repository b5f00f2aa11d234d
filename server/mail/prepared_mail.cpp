// The mails of prepared players.
#include "defs/reading/cells.h"
#include "model/beans/lists.h"
#include "model/beans/messages/mail.h"
#include "server/mail/mail.h"
#include "server/service/posts.h"

namespace game::server {

namespace {

struct Letter {
  int type;
  int sender;
  const char *title, *content;
  const char* items = "";
};

// Newest first. Requests for girls and for work are real ones, and are added beside these.
constexpr Letter kLetters[] = {
    {Mail::TYPE_SYSTEM_REWARD, kGuideId, "镇上的一点心意", "大家凑了些钻石，说是预付下个月的蛋糕钱。",
     "2_0_20|1_0_2000"},
    {Mail::TYPE_USER_WISH_HELP, 12, "帮帮我的愿望", "想要一个八音盒放在花店里，你见过哪里有吗？", "32_6_1"},
    {Mail::TYPE_USER_WISH_REWARD, 22, "愿望实现啦", "听说你想要这个，奶奶正好有一个。", "32_1_1"},
    {Mail::TYPE_SYSTEM_NOTIFY, kGuideId, "钟楼检修", "明天钟楼要上油，中午的钟声会晚一点，[CB5670]午饭请照常吃[-]。"},
    {Mail::TYPE_USER_PK, 21, "切磋的结果", "这次是你的店更热闹，下回我可不让了。", "1_0_1500"},
    {Mail::TYPE_USER_HELP_RESEARCH, 18, "帮你研发了甜品", "少放半勺糖，茶香就出来了。"},
    {Mail::TYPE_SYSTEM_BORROW_REPLY_ACCEPTED, 19, "申请借用店员", "今晚没有演出，她这就过去帮忙。"},
    {Mail::TYPE_SYSTEM_BORROW_REPLY_REFUSED, 16, "申请借用店员", "不好意思，船要靠岸了，今天走不开。"},
    {Mail::TYPE_SYSTEM_REQUEST_REPLY_ACCEPTED, 20, "申请打工", "来得正好，两个小时以后就送她回去。"},
    {Mail::TYPE_SYSTEM_REQUEST_REPLY_REFUSED, 17, "申请打工", "窗口正在修，这次就不麻烦她了，谢谢！"},
    {Mail::TYPE_SYSTEM_FLOWER_REPLY, 12, "收到你的花啦", "给花店送花的，你还是头一个。"},
    {Mail::TYPE_SYSTEM_INVITE_FRIEND_REPLY, 11, "我也开店啦", "多亏你的邀请，以后就是邻居了。"},
    {Mail::TYPE_SYSTEM_USE_STAFF_REPLY, 13, "谢谢你的店员", "她端盘子又快又稳，客人都在夸。"},
    {Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND, 15, "送你一份礼物", "牧场新做的奶糖，分给店员们尝尝吧。", "32_4_2"},
    {Mail::TYPE_REWARD_OVERFLOW, kGuideId, "仓库放不下啦", "这些先放在我这儿，腾出地方再来取吧。", "42_5_10"},
};

void deliver(const Account& account, const Letter& letter, int hoursAgo) {
  const Ref<Mail> mail = mailFrom(*player(letter.sender), letter.type, letter.title, letter.content);
  if (*letter.items) mail->attachment->reward = countedRewards(letter.items);
  sendMail(account.id, mail).time -= hoursAgo * kHour;
}

void askFavoursOf(Account& account) {
  constexpr int borrower = 14, applicant = 19;
  askToBorrow(*player(borrower), account, *account.data->staffList.first());
  const auto counters =
      rowsWith(account.data->storageFurnitureList, [](auto& piece) { return piece.type == Statics::TYPE_VENDING; });
  Account& neighbour = *player(applicant);
  const auto girl = firstRow(neighbour.data->staffList, [](auto& one) { return isAtHome(one) && !one.isCooker(); });
  if (girl && !counters.empty()) applyAtCounter(neighbour, *girl, account, *counters.last());
}

void fillMailbox(Account& account) {
  constexpr int kinds = std::size(kLetters), mailsOfTheRich = 100;
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  const int mails = account.role() == Role::rich ? mailsOfTheRich : kinds;
  for (int i = 0; i < mails; ++i) deliver(account, kLetters[i % kinds], i + 1);
  if (account.role() == Role::settled) askFavoursOf(account);
}

const Answers preparedMail = {prepare("mail", fillMailbox, 1)};

}  // namespace

}  // namespace game::server
