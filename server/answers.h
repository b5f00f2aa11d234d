// What the server answers: one function for each request, written in the file of its feature.
//
//   static const Answers blueprints = {
//       serve([](Account& a, X11907Request& request, X11907Response& reply) {
//         if (!a.payCoins(500)) return refuse(reply, Response::ERROR_NO_COINS);
//         reply.nowLevel = ++a.data->blueprintBlock->level;
//       }),
//   };
//
// The reply comes numbered and with the code for success; what the player has now is filled in afterwards, and his
// record is saved. A function that throws changes nothing, whatever it did before.
#pragma once
#include <initializer_list>

#include "server/server.h"

namespace game::server {

struct Answer {
  bool needsPlayer;
  std::function<void(Session&, Request&, Response&)> call;
};
void addAnswer(int number, Answer answer);
const Answer* answerFor(int number);

struct Served {};
struct Answers {
  Answers(std::initializer_list<Served>) {}
};

template <class Asked, class Reply>
Served addAnswerOf(void (*answer)(Account&, Asked&, Reply&)) {
  static_assert(Asked::TYPE_NUMBER == Reply::TYPE_NUMBER);
  addAnswer(Asked::TYPE_NUMBER, {true, [answer](Session& session, Request& request, Response& reply) {
                                   answer(*session.account, static_cast<Asked&>(request), static_cast<Reply&>(reply));
                                 }});
  return {};
}
template <class Asked, class Reply>
Served addAnswerOf(void (*answer)(Session&, Asked&, Reply&)) {  // before anyone is logged in
  static_assert(Asked::TYPE_NUMBER == Reply::TYPE_NUMBER);
  addAnswer(Asked::TYPE_NUMBER, {false, [answer](Session& session, Request& request, Response& reply) {
                                   answer(session, static_cast<Asked&>(request), static_cast<Reply&>(reply));
                                 }});
  return {};
}

template <class Function>
Served serve(Function function) {
  return addAnswerOf(+function);
}

// Nothing to tell but that it's done.
template <class Asked, class Reply>
Served accept() {
  return serve([](Account&, Asked&, Reply&) {});
}

inline void refuse(Response& reply, int code) { reply.code = code; }

}  // namespace game::server
