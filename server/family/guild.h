// A guild as its answers see it: records, rights and its own clock. Funds and store are booked by the ledger.
//
//   static void sell(Account& account, X12129Request& request, X12129Response& reply) {
//     const Guild guild = needRight(account, PomFamilyMember::FAMILY_AUTH_BUILDING, X12129Response::ERROR_100);
//     ...
//   static const Answers store = {serve(sell), inGuildData(addOffers), onGuildDissolved(forgetOffers)};
#pragma once
#include <optional>

#include "defs/rows/family.h"
#include "model/beans/lists.h"
#include "server/answers.h"
#include "server/footing/guilds.h"

namespace game::server {

// Under the member's user id; a guild's are the list {"of", guild}.
extern const Shared<PomFamilyMember> guildMembers;
// Under their id. Those of a guild are the list {"of", guild}, a player's applications {"from", user}.
extern const Shared<PomFamilyMail> guildMails;

using Members = List<Ref<PomFamilyMember>>;

// Good until the answer ends, like an `Account`.
struct Guild {
  Ref<PomFamily> family;
  Ref<PomFamilyBuilding> building;

  int id() const { return family->id; }
  bool isOfTheTown() const;  // a neighbour leads it

  // ---- members
  Members members() const;                          // the longest there first, with their present names and levels
  Ref<PomFamilyMember> memberOf(int userId) const;  // none for a stranger
  bool isFull() const;
  void admit(Account& account, int roleType = PomFamilyMember::FAMILY_ROLE_NORMAL) const;
  void release(Account& account) const;  // a leader is followed by the next in rank; the last one ends the guild
  void handOver(PomFamilyMember& successor) const;
  void addActivity(int userId, int points) const;  // his and the guild's; it also marks the day in his calendar

  // ---- buildings, by `PomFamilyBuilding::FAMILY_BUILDING_TYPE_...`
  int& levelOf(int type) const { return levelOfBuilding(*family, *building, type); }
  void finishConstruction() const;
  int64_t roomInStore() const;  // of all that it could hold:
  int64_t sizeOfStore() const;

  // ---- the officers' mail box
  void post(const Ref<PomFamilyMail>& mail) const;
  void announce(const Account& about, const std::string& title, const std::string& content) const;
  void tellOthers(int doer) const;  // that members, mails or buildings have changed

  void setEmblem(const Array<byte>& file) const;
  Ref<PomFamilyData> dataFor(Account& member) const;  // all that his game keeps of it
};

// Brought up to date: days have turned, what was being built stands. None if there is none, or its time is over.
std::optional<Guild> guildWith(int guildId);
Guild needGuild(Account& member);
Guild needGuild(Account& member, int guildId);  // for requests that name it: it must be his own
// What takes a right changes what the others see, so these two tell them.
Guild needRight(Account& member, int authType, const Reason& why = "没有权限，请联系族长开启此权限。");
Guild needLeader(Account& member, const Reason& why = "只有族长才能这样做。");

Guild foundGuild(Account& founder, const std::string& name, const std::string& intro);
void sendApplication(Account& applicant, const Guild& guild);
void acceptApplicant(Account& applicant, const Guild& guild);  // and tells him

// The contest runs from Monday to Monday, and its id is the week's number.
Ref<PomFamilyContest> runningContest();

// ---- for the features that live in a guild. Like `Moment::fetched`, these steps must not refuse
Served whenGuildFetched(Steps<const Guild&>::Step step);
Served onGuildDay(Steps<const Guild&, int>::Step step);  // for each day that has begun, a month's at most
Served inGuildData(Steps<const Guild&, Account&, PomFamilyData&>::Step step);
Served onLeavingGuild(Steps<const Guild&, Account&>::Step step);  // he is still a member; also when it dissolves
Served onGuildDissolved(Steps<const Guild&>::Step step);

}  // namespace game::server
