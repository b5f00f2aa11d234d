// Where features register steps that run at certain moments. Nothing runs in the background: an account is brought up
// to date when it is fetched. So a week's absence is the same as a test that sets the clock forward.
#pragma once
#include <algorithm>
#include <functional>
#include <vector>

#include "server/core/account.h"

namespace game {
struct X10102Response;
}

namespace game::server {

// Result of everything that a feature registers. Its list of `Answers` is made of these.
struct Registered {};

template <class... Arguments>
class Steps {
 public:
  using Step = std::function<void(Arguments...)>;

  // Lower orders run first. Equal orders run in no particular order.
  Registered add(Step step, int order = 0) {
    steps_.insert(std::ranges::upper_bound(steps_, order, {}, &Ordered::order), {order, std::move(step)});
    return {};
  }
  void run(Arguments... arguments) const {
    for (const Ordered& one : steps_) one.step(arguments...);
  }

 private:
  struct Ordered {
    int order;
    Step step;
  };
  std::vector<Ordered> steps_;
};

// ---- moments in the life of an account, in the order in which their steps run

enum class Moment {
  created,   // once, when the account is new
  loaded,    // whenever the account is read from the file, and when it is new: add what it doesn't have yet
  newMonth,  // once, even after several months, and when the account is new; `lastDayOf` says since when
  newWeek,
  newDay,
  fetched,  // before every answer that uses the account, so be fast: jobs end, things expire, neighbours act
  entered,  // a game starts with this record. One that only reconnects keeps its own, and doesn't see changes made here
  left,     // the player has logged out or lost the connection
  deleted,  // for good: delete what the player had, and remove the player from everything that others share
};
Registered when(Moment moment, Steps<Account&>::Step step, int order = 0);
// The day up to which the account was brought up to date; 0 if it is new.
inline int lastDayOf(const Account& account) { return int(account.note("day")); }

Registered atLogin(Steps<Account&, X10102Response&>::Step step, int order = 0);  // fills in the reply to a login

// Registers a step that runs for each action that is reported for an account: it counts the action for goals.
Registered onAction(Steps<Account&, const Action&>::Step step);

// ---- only for server/core

void runSteps(Moment moment, Account& account);
void runLoginSteps(Account& account, X10102Response& reply);
void catchUp(Account& account);

}  // namespace game::server
