/*
 * Tests the binary encoding that messages and records share. JavaReader writes numbers and texts
 * to a sink and reads them back from a byte source; records are built on it as a sequence of
 * named, typed fields with an end entry. The helpers `encoded` and `decoded` take a record to
 * bytes and back, and many tests change or build such bytes by hand. They pin down two things: the
 * exact bytes, and how far reading gets when the bytes are unknown, damaged or too many.
 */
#include <gtest/gtest.h>

#include "engine/script/script.h"
#include "model/beans/messages/mail.h"
#include "model/girls/user_staff.h"
#include "tests/unit/net_records.h"

namespace game {

static std::string text(std::string_view bytes) { return std::string(bytes); }

static JavaReader reading(std::string bytes) {
  JavaReader stream;
  stream.setBinaryReader(std::make_unique<ByteSource>(std::move(bytes)));
  return stream;
}

static JavaReader writing() {
  JavaReader stream;
  stream.initBinaryWrite();
  return stream;
}

TEST(Stream, WritesNumbersAndTextsInTheirFixedEncoding) {
  JavaReader out = writing();
  // Numbers are written with the highest byte first: -2 gives FF FF FF FE. A text has its length
  // in bytes before it, two for the é, while a single character is written without one. Together
  // that is 4 + 2 + 4 + 8 + 4 + 3 = 25 bytes.
  out.writeInt(-2);
  out.writeShort(0x0102);
  out.writeFloat(1);
  out.writeDouble(1);
  out.writeUTF("é");
  out.writeChar(u'中');
  EXPECT_EQ(out.sink().all(),
            std::string_view("\xFF\xFF\xFF\xFE\1\2\x3F\x80\0\0\x3F\xF0\0\0\0\0\0\0\0\2\xC3\xA9\xE4\xB8\xAD", 25));
  EXPECT_THROW(out.writeUTF(std::string(40000, 'x')), Failure);  // too long to be read back
  // 0xD800 is one half of a surrogate pair and has no encoding of its own.
  EXPECT_THROW(out.writeChar(0xD800), Failure);
}

TEST(Stream, ReadsValuesUpToTheEndAndCountsThem) {
  // The 14 bytes are a short, a boolean, a text of five bytes and four loose bytes. The literal is
  // split because "ab" would otherwise be read as further digits of \x5.
  JavaReader in =
      reading(std::string("\xFF\xFE\2\0\x5"
                          "ab\xFFzz"
                          "1234",
                          14));
  EXPECT_EQ(in.readShort(), -2);
  // The byte is 2, so a boolean is true for other values than 1, too.
  EXPECT_TRUE(in.readBoolean());
  EXPECT_EQ(in.readUTF(false), "ab\uFFFDzz");
  // Ten bytes are asked for, but the four that are left are returned without an error; the single
  // byte after that throws.
  EXPECT_EQ(in.readBytes(10).size(), 4);
  EXPECT_EQ(in.readTimes, 4);
  EXPECT_THROW(in.readByte(), Failure);
  EXPECT_EQ(reading(text({"\0\x9"
                          "abc",
                          5}))
                .readUTF(false),
            "abc");  // the text ends with the stream
  EXPECT_THROW(reading("\x80").readInt(), Failure);
}

// ---- records

static std::string encoded(SerializableBean& record) {
  JavaReader out = writing();
  EXPECT_TRUE(record.write(out));
  return text(out.sink().all());
}
template <class T>
static Ref<T> decoded(std::string bytes) {
  // The record starts with its default values, so a field that isn't read keeps its default. Tests
  // tell by this whether reading got that far.
  auto record = make<T>();
  JavaReader in = reading(std::move(bytes));
  record->read(in);
  return record;
}
static std::string bytes(std::initializer_list<std::string_view> parts) {
  std::string all;
  for (auto part : parts) all += part;
  return all;
}
// Takes the size from the literal, as a plain C string would end at the first zero byte. The final
// zero is left out.
#define BYTES(literal) std::string_view(literal, sizeof(literal) - 1)

// A field is its name with a two-byte length, a type byte and the value: 3 stands before an int of
// four bytes, 7 before a text. The entry named Z with the byte FF ends the record.
TEST(Records, AreEncodedAsNamedFields) {
  EXPECT_EQ(encoded(*make<Plate>()), BYTES("\0\1a\3\0\0\0\5\0\1Z\xFF"));
  auto cup = make<Cup>();
  cup->desc = "é";
  EXPECT_EQ(encoded(*cup), BYTES("\0\2id\3\0\0\0\1\0\4desc\7\0\2\xC3\xA9\0\1Z\xFF"));
}

TEST(Records, AreDecodedAsTheyWereEncoded) {
  auto tray = make<Tray>();
  tray->full = false;
  tray->coins = 3;
  tray->numbers = {1, -2};
  tray->plates.add(make<Plate>());
  // A null element is sent like a new Plate, so the copy has a record with the default 5 in its
  // place.
  tray->plates.add(nullptr);
  tray->rows = {{"a", "b"}, {}};
  tray->flags = {true, false};
  tray->fixed = {make<Plate>()};
  tray->fixed[0]->a = 9;
  static_cast<Cup&>(*tray).id = 11;
  tray->desc = "cake";

  auto copy = make<Tray>();
  copy->numbers = {8};            // reading appends to a list
  copy->plates = nullptr;         // reading creates a missing list
  copy->fixed = {make<Plate>()};  // an array of records keeps its size
  copy->read(tray->getData());
  EXPECT_EQ(copy->id, 11);  // both classes send an `id`; the second one is read, into the field of the derived class
  EXPECT_EQ(static_cast<Cup&>(*copy).id, 1);
  EXPECT_FALSE(copy->full);
  EXPECT_EQ(copy->coins, 3);
  EXPECT_EQ(copy->numbers.raw(), (std::vector{8, 1, -2}));
  ASSERT_EQ(copy->plates.size(), 2);
  EXPECT_EQ(copy->plates[1]->a, 5);
  EXPECT_EQ(copy->bytes.raw(), (std::vector<byte>{1, 2}));
  ASSERT_EQ(copy->rows.size(), 2);
  EXPECT_EQ(copy->rows[0].raw(), (std::vector<std::string>{"a", "b"}));
  EXPECT_EQ(copy->plate->a, 5);  // null was sent as a new record
  EXPECT_EQ(copy->fixed[0]->a, 9);
  EXPECT_TRUE(copy->flags[0]);
  EXPECT_FALSE(copy->flags[1]);
  EXPECT_EQ(copy->desc, "cake");
}

TEST(Records, SkipUnknownFieldsAndStopAtInvalidOnes) {
  const auto number = BYTES("\0\1a\3\0\0\0\7");
  const auto end = BYTES("\0\1Z\xFF");
  // The number 7 behind the tested bytes shows whether reading went on; 5 is the default of Plate
  // and means that it stopped before. Unknown fields of a known type can be skipped because their
  // size follows from their bytes. A long where an int belongs, an unknown tag or an impossible
  // count ends the reading, but without an exception.
  const struct {
    const char* what;
    std::string bytes;
    int a;
  } cases[] = {
      {"text", bytes({BYTES("\0\1b\7\0\2xy"), number, end}), 7},
      {"record", bytes({BYTES("\0\1b\x8\0\0\0\3abc"), number, end}), 7},
      {"list of records", bytes({BYTES("\0\1b\x1D\0\0\0\2\0\0\0\1a\0\0\0\0"), number, end}), 7},
      {"array of arrays of texts", bytes({BYTES("\0\1b\x20\0\0\0\1\0\0\0\1\0\1t"), number, end}), 7},
      {"list for a number", bytes({BYTES("\0\1a\x18\0\0\0\1\0\0\0\1"), number, end}), 7},
      {"no end entry", bytes({number}), 7},
      {"nothing is read behind the end", bytes({end, number}), 5},
      {"wrong kind", bytes({BYTES("\0\1a\5\0\0\0\0\0\0\0\1"), number, end}), 5},
      {"unknown tag", bytes({BYTES("\0\1b\x40"), number, end}), 5},
      {"huge count", bytes({BYTES("\0\1b\x18\x7F\xFF\xFF\xFF"), number, end}), 5},
  };
  for (const auto& one : cases) EXPECT_EQ(decoded<Plate>(one.bytes)->a, one.a) << one.what;
}

TEST(Records, ReadOnAfterADamagedInnerRecord) {
  auto tray = make<Tray>();
  tray->plates = {make<Plate>(), make<Plate>()};
  tray->desc = "still here";
  std::string data = encoded(*tray);
  // The search finds the name and type of the first plate's field, and the type byte is 3 further
  // on. Inner records carry their length, so the outer one finds its next field behind the damaged
  // plate.
  data[data.find(BYTES("\0\1a\3")) + 3] = 5;  // the type of the first plate's number is changed to that of a long
  const auto read = decoded<Tray>(data);
  EXPECT_EQ(read->plates.size(), 2);
  EXPECT_EQ(read->desc, "still here");
}

TEST(Records, StopAtTheEndOfTheirBytesDespiteAHugeCount) {
  const auto attachment = make<MailAttachment>();
  JavaReader in = reading(bytes({BYTES("\0\1\x7F\xFF\xFF\xFFx")}));  // no girl, two billion rewards, one byte
  EXPECT_THROW(attachment->read(in), Failure);
  // The list may grow only with what is really read; making room for the announced count first
  // would take memory for two billion entries.
  EXPECT_LE(attachment->reward.size(), 1);
}

TEST(Records, AreLimitedInNumberForEachMessage) {
  JavaReader stream;
  stream.initBinaryWrite();
  // Fifty lists of 20,000 make a million records, ten times the limit of 100,000. Lists for the
  // same field add up in `plates`, so its size shows the total. Each record is the smallest
  // possible: a length of 4 and the end entry.
  for (int list = 0; list < 50; ++list) {  // each list alone is below the limit
    stream.writeUTF("plates");
    stream.writeByte(SerializableBean::TYPE_BEAN_ARRAYLIST);
    stream.writeInt(20'000);
    for (int i = 0; i < 20'000; ++i) stream.sink().add(std::string_view("\0\0\0\4\0\1Z\xFF", 8));
  }
  stream.setBinaryReader(ByteSource::over(stream.sink().all()));
  const auto tray = make<Tray>();
  tray->read(stream);
  EXPECT_LE(tray->plates.size(), 100'000);
  EXPECT_FALSE(stream.wasReadWhole());
}

TEST(Records, AreNeverEncodedPartially) {
  auto tray = make<Tray>();
  tray->plates = {make<Plate>()};
  // The text is longer than writeUTF accepts. The result must be null, because a record cut off at
  // this field would look complete to the receiver.
  tray->desc = std::string(40000, 'x');
  EXPECT_TRUE(tray->getData().isNull());

  auto girl = make<UserStaff>();  // this class encodes itself
  girl->name = tray->desc;
  EXPECT_TRUE(girl->getData().isNull());
}

TEST(Records, ConvertAllTextsToTraditionalChineseExceptThoseOfPlayers) {
  const auto edition = make<ScriptState>();
  // The script replaces the conversion by one that puts brackets around a text, so the result
  // shows which fields went through it.
  if (!edition->run("function CTUTools.jiantofan(text) return '<' .. text .. '>' end").ok)
    GTEST_SKIP() << "built without the patch pass";
  const auto read = decoded<Tray>(encoded(*make<Tray>()));
  // Disposed before the checks, since the replaced function would otherwise affect the texts that
  // later tests decode.
  edition->dispose();
  EXPECT_EQ(read->sign, "x");
  EXPECT_EQ(read->desc, "<>");
}

}  // namespace game
