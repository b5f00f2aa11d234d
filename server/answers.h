// All that a feature's file on the server needs; README.md beside it shows the way.
//
//   static void expand(Account& account, X11907Request& request, X11907Response& reply) {
//     int& level = account.data->blueprintBlock->level;
//     pay(account, needRow(BlueprintLimitDef::datas, level, fullyGrown).beans);
//     reply.nowLevel = ++level;
//   }
//   static const Answers blueprints = {serve(expand), when(Moment::newDay, forgetLikes)};
#pragma once
#include <initializer_list>

#include "server/footing/calendar.h"
#include "server/footing/ledger.h"
#include "server/footing/profiles.h"
#include "server/footing/pushes.h"
#include "server/footing/refusal.h"
#include "server/footing/shared.h"
#include "server/footing/steps.h"
#include "server/town/town.h"

namespace game::server {

// A feature's answers and steps. Each has added itself by the time the list is made.
struct Answers {
  Answers(std::initializer_list<Served>) {}
};

// Who asks, for the few answers that need no login.
struct Caller {
  std::string address;     // from which he calls
  std::string host;        // the address under which he reaches us
  int userId = 0;          // an answer that sets it logs him in or out
  int wrongPasswords = 0;  // in a row; no refusal undoes it
  bool isKeptOut = false;  // logged in, but without the certification that would let him play now
  bool isOusted = false;   // has begun anew elsewhere, and is yet to hear that his game here is over
  bool isInside = false;   // the game that this server lives in: nobody can listen on its link, or knock
};

struct Answer {
  bool needsPlayer;
  bool isKept;  // the reply to a player, until his game has heard it
  std::function<void(Caller&, Request&, Response&)> call;
};
Served addAnswer(int number, Answer answer);
const Answer* answerFor(int number);  // none if nobody serves it

template <class Who, class Asked, class Reply>
Served addAnswerOf(void (*answer)(Who&, Asked&, Reply&), bool isKept) {
  static_assert(Asked::TYPE_NUMBER == Reply::TYPE_NUMBER);
  constexpr bool needsPlayer = std::is_same_v<Who, Account>;
  const auto call = [answer](Caller& caller, Request& request, Response& reply) {
    if constexpr (needsPlayer)
      answer(need(player(caller.userId), Response::ERROR_NEED_RELOGIN), dynamic_cast<Asked&>(request),
             dynamic_cast<Reply&>(reply));
    else
      answer(caller, dynamic_cast<Asked&>(request), dynamic_cast<Reply&>(reply));
  };
  return addAnswer(Asked::TYPE_NUMBER, {needsPlayer, isKept, call});
}

// A function of (Account& or Caller&, its request, its reply). The reply comes numbered and with the code for success;
// the purse is filled in afterwards.
template <class Function>
Served serve(Function function) {
  return addAnswerOf(+function, true);
}

// The same for what changes by itself: whoever asks once more hears how it stands by then.
template <class Function>
Served serveAnew(Function function) {
  return addAnswerOf(+function, false);
}

// Nothing to tell but that it's done.
template <class Asked, class Reply>
Served accept() {
  return serve([](Account&, Asked&, Reply&) {});
}

}  // namespace game::server
