// Running a family: its mail, the members' posts and rights, expelling members, dissolving the family, and impeaching
// its leader.
#include "defs/numbers/statics.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/family.h"
#include "protocol/family.h"
#include "protocol/pushes.h"
#include "server/family/guild.h"

namespace game::server {

// ---- mail

static Ref<PomFamilyMail> mailOf(const Guild& guild, int mailId) {
  const auto mail = guildMails.find(mailId);
  return mail && mail->familyId == guild.id() ? mail : nullptr;
}

static void getGuildMail(Account& officer, X12110Request& request, X12110Response& reply) {
  const Guild guild = needGuild(officer);
  need(guild.memberOf(officer.id)->isOfficer(), "只有族长和副族长才能看。");
  reply.mail = mailOf(guild, request.familyMailId);
  if (reply.mail) return;
  reply.mail = make<PomFamilyMail>();  // another officer has already answered it, which is no error
}

static void readGuildMails(Account& member, X12114Request& request, X12114Response&) {
  GameDataFamilyBlock& block = *member.data->familyBlock;
  List<int> read;
  for (const auto& mail : guildMails.list({"of", needGuild(member).id()}))
    if (block.Contains(mail->id) || request.familyMailReadIds.contains(mail->id)) read.add(mail->id);
  block.familyMailReadIds = read;
}

static void answerGuildMail(Account& officer, X12109Request& request, X12109Response&) {
  needGuild(officer, request.familyId);
  const Guild guild = needRight(officer, PomFamilyMember::FAMILY_AUTH_MAIL, X12109Response::ERROR_100);
  const bool agrees = request.status == PomFamilyMail::FAMILY_MAIL_STATUS_AGREED;
  need(agrees || request.status == PomFamilyMail::FAMILY_MAIL_STATUS_REFUSED);
  const Ref<PomFamilyMail> mail = mailOf(guild, request.familyMailId);
  need(mail, X12109Response::ERROR_101);
  guildMails.remove(mail->id);
  if (mail->type != PomFamilyMail::FAMILY_MAIL_TYPE_REQUEST) return;
  if (!agrees) {
    sendMail(mail->fromUserId, "加入申请没有通过",
             "家族“" + guild.family->name + "”这次没有通过你的加入申请。镇上还有别的家族在等你哦。");
    return;
  }

  need(!guild.isFull(), X12109Response::ERROR_102);
  need(countUp({"accepted by guild", guild.id(), today()}) <= Statics::MAX_DAILY_ACCEPT_FAMILY_TIME,
       X12109Response::ERROR_103);
  Account& applicant = need(player(mail->fromUserId));
  need(applicant.user().familyId <= 0, X12109Response::ERROR_101);  // already in another family by now
  acceptApplicant(applicant, guild);
}

// ---- posts

// Gives a member a post. Only deputies have rights.
static void givePost(PomFamilyMember& member, const PomFamilyMember& wanted) {
  need(!member.leads());
  need(wanted.roleType == PomFamilyMember::FAMILY_ROLE_ADMIN || wanted.roleType == PomFamilyMember::FAMILY_ROLE_NORMAL);
  const bool staysDeputy = member.isOfficer() && wanted.isOfficer();
  if (member.roleType != wanted.roleType) member.lastAuthTime = Clock::now();
  member.roleType = wanted.roleType;
  for (int right = 0; right <= PomFamilyMember::FAMILY_AUTH_TASK; ++right)
    member.setPermission(right, staysDeputy && wanted.may(right));
}

static void revisePosts(Account& leader, X12111Request& request, X12111Response&) {
  needGuild(leader, request.familyId);
  const Guild guild = needLeader(leader, X12111Response::ERROR_100);
  Batch posts;
  for (const auto& wanted : request.memberList)
    posts.book([&] { givePost(need(guild.memberOf(need(wanted).userId), "他刚刚已经离开家族了。"), *wanted); });
  posts.needOneBooked();
  const int deputies = countWith(guild.members(), [](auto& member) { return member.isOfficer() && !member.leads(); });
  need(deputies <= Fm_ChamberDef::getFm_ChamberDefBeanByLv(guild.family->level)->Assistant,
       Response::ERROR_OUT_OF_LIMIT);
}

static void expelMember(Account& officer, X12112Request& request, X12112Response&) {
  needGuild(officer, request.familyId);
  const Guild guild = needRight(officer, PomFamilyMember::FAMILY_AUTH_MEMBER, X12112Response::ERROR_100);
  const Ref<PomFamilyMember> member = guild.memberOf(request.memberUserId);
  need(!need(member, X12112Response::ERROR_101).leads() && request.memberUserId != officer.id);
  Account& expelled = *player(request.memberUserId);
  guild.release(expelled);
  sendPush(expelled, notice(X11309Response::FAMILY_EXPELLED));
  sendMail(expelled.id, "离开了家族", "你已被请出家族“" + guild.family->name + "”。一天之后就可以申请别的家族了。");
}

// ---- dissolving the family, and preventing it

static void needDissolving(const Guild& guild) { need(guild.family->disappearTime > 0, "家族现在没有在解散。"); }

static void beginDissolving(Account& leader, X12141Request&, X12141Response& reply) {
  const Guild guild = needLeader(leader);
  need(guild.family->disappearTime <= 0, "家族已经在解散了，七天之内可以取消。");
  reply.disappearTime = guild.family->disappearTime = Clock::now() + FamilyRules::waitUntilDissolved;
  for (const auto& member : guild.members())
    if (!member->leads())
      sendMail(member->userId, "家族即将解散", "族长决定在七天后解散家族。想留住它的话，可以到家族大厅弹劾族长。");
}

static void stopDissolving(Account& leader, X12143Request&, X12143Response&) {
  const Guild guild = needLeader(leader);
  needDissolving(guild);
  guild.family->disappearTime = -1;
  for (const auto& member : guild.members()) member->toImpeach = false;
}

// Counts a vote against the leader. Once more than half of the other members have voted, one of the voters becomes the
// leader.
static void impeachLeader(Account& voter, X12142Request&, X12142Response& reply) {
  const Guild guild = needGuild(voter);
  PomFamilyMember& member = *guild.memberOf(voter.id);
  needDissolving(guild);
  need(!member.leads());
  markOnce(member.toImpeach);
  const Members votes = rowsWith(guild.members(), [](auto& one) { return one.toImpeach; });
  reply.impeachSuccess = 2 * votes.size() > guild.family->playerSum - 1;
  if (reply.impeachSuccess) guild.handOver(votes, "大多数成员想留住“" + guild.family->name + "”，解散取消了");
}

static const Answers hall = {
    serve(getGuildMail), serve(readGuildMails),  serve(answerGuildMail), serve(revisePosts),
    serve(expelMember),  serve(beginDissolving), serve(stopDissolving),  serve(impeachLeader),
};

}  // namespace game::server
