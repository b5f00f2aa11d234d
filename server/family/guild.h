// A family as answers use it: its records, its members' rights, and what changes with time. The ledger books its funds
// and warehouse.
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
#include "server/core/guilds.h"

namespace game::server {

// By the member's user id. The list {"of", guild} has a family's members.
extern const Shared<PomFamilyMember> guildMembers;
// By id. The list {"of", guild} has a family's mails, {"from", user} a player's applications.
extern const Shared<PomFamilyMail> guildMails;

using Members = List<Ref<PomFamilyMember>>;

// Valid until the answer ends, like an `Account`.
struct Guild {
  Ref<PomFamily> family;
  Ref<PomFamilyBuilding> building;

  int id() const { return family->id; }
  bool isOfTheTown() const;  // true if a neighbour leads it

  // ---- members
  Members members() const;                          // those who joined first come first; with current names and levels
  Ref<PomFamilyMember> memberOf(int userId) const;  // null if the player isn't a member
  bool isFull() const;
  void admit(Account& account, int roleType = PomFamilyMember::FAMILY_ROLE_NORMAL) const;
  // If the leader leaves, the family is handed over; without members it is dissolved.
  void release(Account& account) const;
  // Makes the fittest candidate the leader, unless that is the present one, and tells everybody. If the old leader was
  // dissolving the family, this is cancelled. `why` begins the mail to the old leader. It isn't needed if the old
  // leader has left the family.
  void handOver(const Members& candidates, const std::string& why = "") const;
  void addActivity(int userId, int points) const;  // for member and family; also marks the day in the member's calendar

  // ---- buildings, by `PomFamilyBuilding::FAMILY_BUILDING_TYPE_...`
  int& levelOf(int type) const { return levelOfBuilding(*family, *building, type); }
  void finishConstruction() const;
  int64_t roomInStore() const;  // how many more items fit into the warehouse
  int64_t sizeOfStore() const;

  // ---- the officers' mail box
  void post(const Ref<PomFamilyMail>& mail) const;
  void announce(const Account& about, const std::string& title, const std::string& content) const;
  void reloadForOthers(int doer) const;  // tells all but `doer` that members, mails or buildings have changed

  void setEmblem(const Array<byte>& file) const;
  Ref<PomFamilyData> dataFor(Account& member) const;  // everything that a member's game keeps about the family
};

// Returns the family, brought up to date: new days have begun, and finished buildings are open. None if it doesn't
// exist, or has been dissolved.
std::optional<Guild> guildWith(int guildId);
Guild needGuild(Account& member);
// For requests that name a family: refuses another one than the player's own.
Guild needGuild(Account& member, int guildId);
// These refuse if the member doesn't have the right. What needs a right changes something that the other members see,
// so both functions tell them.
Guild needRight(Account& member, int authType, const Reason& why = "没有权限，请联系族长开启此权限。");
Guild needLeader(Account& member, const Reason& why = "只有族长才能这样做。");

Guild foundGuild(Account& founder, const std::string& name, const std::string& intro);
void sendApplication(Account& applicant, const Guild& guild);
void acceptApplicant(Account& applicant, const Guild& guild);  // and tells the applicant

// The contest runs from Monday to Monday, and its id is the week's number.
Ref<PomFamilyContest> runningContest();

// ---- for features of families. Like those for `Moment::fetched`, these steps must not refuse
Registered whenGuildFetched(Steps<const Guild&>::Step step);
Registered onGuildDay(Steps<const Guild&, int>::Step step);  // for each day that has begun, at most for a month
Registered inGuildData(Steps<const Guild&, Account&, PomFamilyData&>::Step step);
// Runs while the player is still a member, also when the family is dissolved.
Registered onLeavingGuild(Steps<const Guild&, Account&>::Step step);
Registered onGuildDissolved(Steps<const Guild&>::Step step);

}  // namespace game::server
