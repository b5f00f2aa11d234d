// Where features hook in. Nothing runs in the background: an account catches up when somebody asks for it, so a
// week's absence and a test's jump in time are the same thing.
#pragma once
#include <algorithm>
#include <functional>
#include <vector>

#include "server/footing/account.h"

namespace game {
struct X10102Response;
}

namespace game::server {

// What a feature's list of answers is made of.
struct Served {};

template <class... Arguments>
class Steps {
 public:
  using Step = std::function<void(Arguments...)>;

  // Lower orders run first. Among equal ones nothing is promised.
  Served add(Step step, int order = 0) {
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

// ---- the life of an account; steps run in this order

enum class Moment {
  created,   // once
  loaded,    // whenever it is read from the file, and when it is new: add what an older version didn't have
  newMonth,  // once, however many have passed, and when it is new. `lastDayOf` tells since when
  newWeek,
  newDay,
  fetched,  // before every answer that touches it, so be quick: jobs end, things expire, neighbours do their deeds
  entered,  // a game begins with his record. One that mends its link keeps its own, and doesn't hear of changes here
  left,     // its player has gone
  deleted,  // for good: forget what was his, and take him out of all that he was part of
};
Served when(Moment moment, Steps<Account&>::Step step, int order = 0);
inline int lastDayOf(const Account& account) { return int(account.note("day")); }  // it caught up with; 0 if new

Served atLogin(Steps<Account&, X10102Response&>::Step step, int order = 0);  // for what comes with the reply

// ---- what goals count: the feature that sees a deed tells it, those that count listen

struct Deed {
  int monitorType;
  int64_t amount = 1;
  int id = -1;       // of the dish, girl or item
  int staffId = -1;  // the row of the girl who did it
};
void did(Account& account, const Deed& deed);
Served onDeed(Steps<Account&, const Deed&>::Step step);

// ---- the footing's own

void runSteps(Moment moment, Account& account);
void runLoginSteps(Account& account, X10102Response& reply);
void catchUp(Account& account);

}  // namespace game::server
