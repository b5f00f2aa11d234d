// Everything that a feature's file on the server needs. README.md beside it explains how to write one.
//
//   static void expand(Account& account, X11907Request& request, X11907Response& reply) {
//     int& level = account.data->blueprintBlock->level;
//     pay(account, needRow(BlueprintLimitDef::datas, level, fullyGrown).beans);
//     reply.nowLevel = ++level;
//   }
//   static const Answers blueprints = {serve(expand), when(Moment::newDay, forgetLikes)};
#pragma once
#include <initializer_list>

#include "server/core/calendar.h"
#include "server/core/ledger.h"
#include "server/core/profiles.h"
#include "server/core/pushes.h"
#include "server/core/refusal.h"
#include "server/core/shared.h"
#include "server/core/steps.h"
#include "server/town/town.h"

namespace game::server {

// A feature's answers and steps. The functions in the list have already registered them, so it keeps nothing.
struct Answers {
  Answers(std::initializer_list<Registered>) {}
};

// Who sends a request. Answers that need no login get this in place of an `Account`.
struct Caller {
  std::string address;                // of the peer
  std::string host;                   // the address under which the peer reaches this server
  int userId = 0;                     // 0 if not logged in; an answer that sets it logs the peer in or out
  int wrongPasswords = 0;             // in a row; a refusal doesn't undo it
  bool lacksCertification = false;    // logged in, but without the certification that is needed to play now
  bool hasLoggedInElsewhere = false;  // the player has logged in elsewhere, and this game must still be told
  bool isInside = false;              // the game that runs this server: nobody else can read or use its link
};

struct Answer {
  bool needsPlayer;
  bool isKept;  // the reply is stored until the game has confirmed it
  std::function<void(Caller&, Request&, Response&)> call;
};
Registered addAnswer(int number, Answer answer);
const Answer* answerFor(int number);  // null if nothing answers it

// Brings goals that count a total, such as the number of girls, up to date with the player's record. (tasks/goals.cpp)
void updateTotals(Account& account);

template <class Who, class Asked, class Reply>
Registered addAnswerOf(void (*answer)(Who&, Asked&, Reply&), bool isKept) {
  static_assert(Asked::TYPE_NUMBER == Reply::TYPE_NUMBER);
  constexpr bool needsPlayer = std::is_same_v<Who, Account>;
  const auto call = [answer](Caller& caller, Request& request, Response& reply) {
    if constexpr (needsPlayer) {
      Account& account = need(player(caller.userId), Response::ERROR_NEED_RELOGIN);
      updateTotals(account);  // others may have changed the record since the last request, e.g. by a present
      answer(account, dynamic_cast<Asked&>(request), dynamic_cast<Reply&>(reply));
      if (reply.code != Response::SUCCESS) return;
      request.countFor(account, reply);
      updateTotals(account);
    } else {
      answer(caller, dynamic_cast<Asked&>(request), dynamic_cast<Reply&>(reply));
    }
  };
  return addAnswer(Asked::TYPE_NUMBER, {needsPlayer, isKept, call});
}

// Registers an answer: a function of (Account& or Caller&, its request, its reply). The reply already has its number
// and the code for success. The player's money is filled in afterwards.
template <class Function>
Registered serve(Function function) {
  return addAnswerOf(+function, true);
}

// Like serve(), but no reply is stored: a game that repeats its request gets the current state.
template <class Function>
Registered serveWithoutKeeping(Function function) {
  return addAnswerOf(+function, false);
}

// Registers an answer that only confirms the request.
template <class Asked, class Reply>
Registered accept() {
  return serve([](Account&, Asked&, Reply&) {});
}

}  // namespace game::server
