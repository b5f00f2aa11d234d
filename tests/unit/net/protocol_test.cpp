/*
 * Checks rules that hold for whole families of messages by walking the table of all classes, so a
 * new message is covered without a new test. The helpers pick the classes of a family, read their
 * type numbers and fill records field by field from the same tables. With them the tests look for
 * numbers used twice and for fields that are lost between writing and reading.
 */
#include <gtest/gtest.h>

#include <map>

#include "engine/tables/class.h"
#include "net/message_process.h"
#include "protocol/message.h"
#include "protocol/operator.h"

namespace game {
namespace {

// Returns 0 for a class without the constant. The uniqueness test relies on this when it finally
// checks that no message has the number 0.
int numberOf(const Class& message) {
  for (const Field& constant : message.statics)
    if (constant.name == std::string_view("TYPE_NUMBER")) return int(wholeIn(*constant.type, constant.address));
  return 0;
}

// Leaves out the base itself and three classes that serve as bases for requests and are no
// messages of their own.
std::vector<const Class*> classesOf(const Class& base) {
  std::vector<const Class*> found;
  const auto isKind = [](const Class& type) {
    return &type == &classOf<FormRequest>() || &type == &classOf<SettingRequest>() ||
           &type == &classOf<BackgroundRequest>();
  };
  for (const Class* each : allClasses())
    if (each != &base && each->isA(base) && !isKind(*each)) found.push_back(each);
  return found;
}

TEST(Messages, HaveUniqueNumbers) {
  std::map<int, std::string> requests;
  for (const Class* each : classesOf(classOf<Request>())) {
    // A number seen for the first time gets an empty owner here. Otherwise the owner is the class
    // that already has the number, and the failure names both. Requests and replies have separate
    // maps, so one of each may share a number.
    std::string& owner = requests[numberOf(*each)];
    EXPECT_EQ(owner, "") << each->name;
    owner = each->name;
    // Such a name holds the number as five hexadecimal digits: X0044C must have the number 1100.
    if (each->name[0] == 'X') EXPECT_EQ(numberOf(*each), std::stoi(std::string(each->name + 1, 5), nullptr, 16));
    Request& made = *static_cast<Request*>(Ref<Record>(each->makeRecord()).get());
    EXPECT_EQ(made.msgType, numberOf(*each)) << each->name;
  }
  std::map<int, std::string> replies;
  for (const Class* each : classesOf(classOf<Response>())) {
    std::string& owner = replies[numberOf(*each)];
    EXPECT_EQ(owner, "") << each->name;
    owner = each->name;
    if (each->name[0] == 'X') EXPECT_EQ(numberOf(*each), std::stoi(std::string(each->name + 1, 5), nullptr, 16));
  }
  EXPECT_EQ(requests.count(0) + replies.count(0), 0u);
}

// Gives every number and text a different value, so that a field that isn't sent is noticed.
void fill(Record& record, const Class& type) {
  // The counter runs on from record to record. Whole numbers stay between 1 and 100, so they fit
  // even a signed byte and differ from 0.
  static int next = 1;
  for (const Class* each = &type; each; each = each->base)
    for (const Field& field : each->fields) {
      void* at = field.in(&record);
      if (isWhole(field.type->kind)) setWhole(*field.type, at, next = next % 100 + 1);
      if (field.type->kind == Kind::text) *static_cast<std::string*>(at) = "text " + std::to_string(++next);
      // An empty list instead of null, because null is read back as an empty one.
      if (field.type->kind == Kind::list) field.type->handling->resize(at, 0);
    }
}

// Whether it has a field of the same name as its base class, of which only its own is read back.
bool hidesAField(const Class& type) {
  // The same map is used along the whole chain of bases, so the second class with the same field
  // name brings its count to 2.
  std::map<std::string, int> names;
  for (const Class* each = &type; each; each = each->base)
    for (const Field& field : each->fields)
      if (++names[field.name] > 1) return true;
  return false;
}

TEST(Messages, OfOperatorsHaveTheirOwnNumbers) {
  int known = 0;
  for (int number = 0; number < 1300; ++number) known += bool(GMMessageProcess::arrayToResponse(number));
  // The count must be raised when a message for operators is added.
  EXPECT_EQ(known, 18);
  EXPECT_STREQ(classOf(*GMMessageProcess::arrayToResponse(1218)).name, "GMSendUpdateInfoResponse");
  EXPECT_FALSE(GMMessageProcess::arrayToResponse(1219));
}

TEST(Messages, AreDecodedAsTheyWereEncoded) {
  int count = 0;
  for (const Class* each : classesOf(classOf<SerializableBean>())) {
    if (!each->makeRecord || hidesAField(*each)) continue;
    if (each->name == std::string_view("GMGetAnalyseDataResponse")) continue;  // lists of lists can't be encoded
    const Ref<SerializableBean> sent(static_cast<SerializableBean*>(each->makeRecord()));
    const Ref<SerializableBean> received(static_cast<SerializableBean*>(each->makeRecord()));
    // Only the sent record is filled. The other one keeps its defaults, so a field that reading
    // misses changes the bytes when it is encoded again.
    fill(*sent, *each);
    const Array<byte> bytes = sent->getData();
    ASSERT_FALSE(bytes.isNull()) << each->name;
    received->read(bytes);
    EXPECT_EQ(received->getData().raw(), bytes.raw()) << each->name;
    ++count;
  }
  // Guards the skips above: without a lower limit, the test would still pass if the loop left out
  // nearly all classes.
  EXPECT_GT(count, 1100);
}

}  // namespace
}  // namespace game
