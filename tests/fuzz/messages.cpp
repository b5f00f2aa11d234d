// A message as game and server read it, or frames as they come over the network.
#include "net/frame.h"
#include "net/message_process.h"
#include "tests/fuzz/fuzzing.h"

namespace game {

void decode(std::string_view bytes) {
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(bytes));
  MessageProcess::arrayToResponse(stream);
  stream.source().seek(0);
  MessageProcess::arrayToRequest(stream);

  FrameCutter cutter;
  cutter.add(bytes);
  while (const auto frame = cutter.next()) unpackFrame(*frame);
}

// Puts an element into each list of records, so that the samples contain records of all classes.
static void furnish(Record& record, int depth) {
  for (const Field& field : classOf(record).fields) {
    const Type& type = *field.type;
    const bool isList = type.kind == Kind::list && type.element->kind == Kind::record;
    if (!isList && type.kind != Kind::record) continue;
    const Class* held = isList ? type.element->of : type.of;
    if (depth == 0 || !held->makeRecord) continue;
    if (isList) type.handling->resize(field.in(&record), 1);
    auto* place = static_cast<AnyRef*>(isList ? type.handling->items(field.in(&record)) : field.in(&record));
    *place = AnyRef(held->makeRecord());
    furnish(*place->record, depth - 1);
  }
}

std::map<std::string, std::string> samples() {
  std::map<std::string, std::string> all{{"frames", packFrame("one") + packFrame("two")}};
  for (const Class* type : allClasses()) {
    if (!type->makeRecord || !type->isA(classOf<Response>())) continue;
    const Ref<Response> reply(static_cast<Response*>(type->makeRecord()));
    reply->msgType = MessageProcess::numberOf(*reply);
    if (!reply->msgType) continue;  // a base class, which is never sent
    furnish(*reply, 3);
    all[type->name] = MessageProcess::toBytes(reply);
  }
  return all;
}

}  // namespace game
