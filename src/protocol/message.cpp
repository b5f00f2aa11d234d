#include "protocol/message.h"

#include "engine/script/script.h"
#include "engine/tables/class.h"

namespace game {

// Returns the fields that a script can pass to a message's constructor before the message's own fields, e.g. the
// message's id in X10110Request(7, 2).
static std::vector<std::string> givenFirst(const Class& type) {
  if (type.isA(classOf<Response>())) return {"msgId", "code"};
  if (!type.isA(classOf<Request>())) return {};
  const bool isNumbered = type.name[0] == 'X' && type.name[1] == '1';
  return isNumbered ? std::vector<std::string>{"msgId"} : std::vector<std::string>{"msgId", "userId"};
}
[[gnu::used]] static const bool known = setFirstFields(givenFirst);

}  // namespace game
