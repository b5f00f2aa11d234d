// This server has no operators, so it answers no request that only operators may send.
#include "tests/unit/with_server.h"

namespace game::server {

using ServerOperators = WithServer;

TEST_F(ServerOperators, RequestsOfOperatorsAreNotAnswered) {
  int tried = 0;
  for (const Class* type : allClasses()) {
    if (!type->makeRecord || !type->isA(classOf<Request>()) || !std::string_view(type->name).starts_with("GM"))
      continue;
    const Ref<Request> request(static_cast<Request*>(type->makeRecord()));
    EXPECT_FALSE(answerFor(request->msgType)) << type->name;
    ++tried;
  }
  EXPECT_GT(tried, 10);
}

}  // namespace game::server
