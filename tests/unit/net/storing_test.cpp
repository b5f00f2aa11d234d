/*
 * Tests how data is encoded, packed and kept on the disk. The first half compares codecs, gzip,
 * DES and ByteArray with known bytes and checks what they do with damaged input: some throw,
 * others return null and write one line to the log. The second half works in the data folder
 * through the Storing fixture, which opens the same record anew for each access, so what a test
 * reads comes from the file. There most failures are reported by a result and a log line, which
 * the tests take and count.
 */
#include <gtest/gtest.h>

#include "common/archives.h"
#include "common/codecs.h"
#include "common/tool.h"
#include "defs/server_time.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "tests/unit/log_lines.h"
#include "wire/byte_array.h"
#include "wire/data_base.h"

namespace game {
namespace {

std::string hex(const Array<byte>& bytes) { return DovMD5::toHexString(bytes); }

TEST(Codecs, EncodeBase64InLinesOfSixtyCharacters) {
  for (size_t length = 0; length < 100; ++length) {
    const Array<byte> bytes = asBytes(std::string(length, char(200 + length)));
    const std::string text = DovBase64::encode(bytes);
    // Each started group of three bytes gives four characters, and each full 45 bytes give a line
    // of sixty characters and a break. So 45 bytes become 60 + 1 = 61 characters, and 44 become
    // 60.
    EXPECT_EQ(text.size(), (length + 2) / 3 * 4 + length / 45);
    EXPECT_EQ(DovBase64::decode(text).raw(), bytes.raw());
  }
  EXPECT_EQ(DovBase64::encodeMD5(""), "1B2M2Y8AsgTpgAmY7PhCfg==");
  for (const char* wrong : {"QQ*=", "QUJDQ", "QU JD"}) EXPECT_THROW(DovBase64::decode(wrong), Failure) << wrong;
  // Text behind the last tag is dropped and spaces at the ends are removed. The next line has a
  // "<" that is not closed, and the text stays as it is.
  EXPECT_EQ(DovBase64::removeHtml("<b> Hi</b> lost"), "Hi");
  EXPECT_EQ(DovBase64::removeHtml("<b>1 < 2"), "<b>1 < 2");
}

TEST(Codecs, ReturnNullForDamagedGzipAndLogItOnce) {
  // Empty data is packed and unpacked to an empty array, which callers can tell from the null of a
  // failure.
  EXPECT_FALSE(ZipUtils::UnZipByte(ZipUtils::GZIPByte({})).isNull());
  const std::string packed(viewOf(ZipUtils::GZIPByte(asBytes("蛋糕"))));
  const Array<byte> amid = asBytes("head" + packed + "tail");
  EXPECT_EQ(viewOf(ZipUtils::UnZipByte(amid, 4, int(packed.size()))), "蛋糕");
  LogLines log;
  // The ranges start before the packed bytes, end one byte too early, reach four bytes past the
  // array and start below zero. Each gives null and a single log line.
  const std::pair<int, int> wrong[] = {{0, amid.size()}, {4, int(packed.size()) - 1}, {4, amid.size()}, {-1, 4}};
  for (const auto& [index, length] : wrong) {
    EXPECT_TRUE(ZipUtils::UnZipByte(amid, index, length).isNull());
    EXPECT_EQ(log.take().size(), 1u);
  }
}

TEST(Codecs, EncryptLikeTheDesStandard) {
  const std::string key = "\x01\x23\x45\x67\x89\xab\xcd\xef";
  // The text fills one block of eight bytes. Only the 16 hex digits of that block are compared,
  // because padding follows it.
  EXPECT_EQ(hex(DESUtils::Encrypt(asBytes("Now is t"), key)).substr(0, 16), "3fa40e8a984d4815");
  const std::string hidden = DESUtils::Encrypt(std::string("草莓蛋糕"), "12345678");
  EXPECT_EQ(DESUtils::Decrypt(hidden, "12345678"), "草莓蛋糕");
  EXPECT_THROW(DESUtils::Decrypt(hidden.substr(4), "12345678"), Failure);
  EXPECT_THROW(DESUtils::Encrypt(hidden, "short"), Failure);
}

TEST(ByteArrays, EncodeEachUtf16UnitOfATextSeparately) {
  // Zero is written as C0 80, so the bytes of a text contain no zero. The cake lies beyond 16 bits
  // and is split into two surrogates of three bytes each, hence the length 6 where plain UTF-8
  // needs 4.
  const std::pair<std::string, const char*> cases[] = {
      {std::string(1, '\0'), "0002c080"}, {"aé", "000361c3a9"}, {"店", "0003e5ba97"}, {"🍰", "0006eda0bcedbdb0"}};
  for (const auto& [text, bytes] : cases) {
    EXPECT_EQ(hex(ByteArray::getByteArrFromUTF(text)), bytes);
    EXPECT_EQ(make<ByteArray>(ByteArray::getByteArrFromUTF(text))->readUTF(), text);
  }
  // The length announces five bytes, but three follow. This gives an empty text and moves the
  // position to the end, while a length that cuts through a character throws.
  const auto cut = make<ByteArray>(Array<byte>{0, 5, 'a', 'b', 'c'});
  EXPECT_EQ(cut->readUTF(), "");
  EXPECT_EQ(cut->currentPos, 5);
  EXPECT_THROW(cut->readByte(), Failure);
  EXPECT_THROW(make<ByteArray>(Array<byte>{0, 1, 0xE5, 0xBA, 0x97})->readUTF(), Failure);
  // The length has two bytes, so 65,535 is the largest possible.
  EXPECT_THROW(ByteArray::getByteArrFromUTF(std::string(65'536, 'a')), Failure);
}

TEST(ByteArrays, WriteInPlaceUntilTheyMustGrow) {
  // The array is used directly and not copied, which is why `given` shows the first twelve bytes
  // afterwards. Its last four stay zero because the 8 goes to the new storage.
  const Array<byte> given(16);
  const auto array = make<ByteArray>(given);
  array->writeLong(-2);
  array->writeInt(7);
  array->writeInt(8);  // would fill the given array exactly, so the content moves to a larger one
  // The size is that of the storage, 24 bytes, and not the 16 that were written; toArray returns
  // just those 16.
  EXPECT_EQ(array->size(), 24);
  EXPECT_EQ(hex(given), "fffffffffffffffe0000000700000000");
  EXPECT_EQ(ByteArray::bytesToInts(array->toArray()).raw(), (std::vector{-1, -2, 7, 8}));
  array->resetPosition();
  EXPECT_EQ(array->readLong(), -2);
  // With -1 the rest of the storage is read: 24 bytes less the 8 of the long, including the unused
  // ones.
  EXPECT_EQ(array->readByteArray(-1).size(), 16);
  array->close();
  EXPECT_THROW(array->writeInt(1), Failure);
}

// ---- on the disk

struct Storing : testing::Test {
  // Each call opens the file anew. setAntiCrack must be on for writing and reading alike, as it
  // puts the checksum behind the content.
  DataBase record() const {
    DataBase file(folder + "7/", "userMsg");
    file.setAntiCrack(true);
    return file;
  }
  void store(const std::string& text) const {
    DataBase file = record();
    file.putUTF(text);
    file.storeRec();
  }

  const std::string folder = Files::data;
  const std::string recordFile = folder + "7/userMsg";
  LogLines log;
};

TEST_F(Storing, TheChecksumDetectsAnyDamage) {
  // A longer record is stored first to show that the shorter one replaces the file and leaves no
  // rest of it at the end.
  store("a longer record");
  store("ok");
  const std::string payload("\0\2ok", 4), whole = payload + md5(payload);
  EXPECT_EQ(Files::read(recordFile), whole);
  EXPECT_EQ(viewOf(record().getCrackedRec()), payload);
  // Changes one bit in each byte, in the content as well as in the checksum, and also tries each
  // shorter piece of the file, down to an empty one.
  for (size_t at = 0; at < whole.size(); ++at) {
    std::string changed = whole;
    changed[at] ^= 1;
    EXPECT_FALSE(DataBase::isLegal(asBytes(changed))) << at;
    EXPECT_FALSE(DataBase::isLegal(asBytes(whole.substr(0, at)))) << at;
  }
  // The checksum is taken from the content as text, in which the invalid byte FF has become
  // U+FFFD.
  EXPECT_TRUE(DataBase::isLegal(asBytes("\xFF" + md5("\uFFFD"))));
}

TEST_F(Storing, AFailedSaveKeepsTheOldFile) {
  store("old");
  store(std::string(40'000, 'x'));  // can't be put
  EXPECT_TRUE(log.take().back().ends_with(" failed!"));
  // A file below this path makes "userMsg.new" a folder. The new content is first written under
  // that name, so saving fails before the old file is touched.
  Files::write(recordFile + ".new/in the way", "");
  store("new");
  EXPECT_TRUE(log.take().back().ends_with(" failed!"));
  EXPECT_TRUE(record().isLegal());
  EXPECT_EQ(record().getDataInputStream().readUTF(false), "old");
}

TEST_F(Storing, AMissingFolderIsCreatedOnlyOnRequest) {
  const FileHandler file(folder + "heads/3");
  EXPECT_TRUE(file.getData().empty());
  EXPECT_FALSE(file.write({1}, false));
  EXPECT_EQ(log.take().size(), 2u);
  EXPECT_TRUE(FileHandler::writeByte(file.file, {1}, true));
  // The second write appends, as the copy with both bytes shows.
  EXPECT_TRUE(file.write({2}, true));
  FileHandler::copyByFile(file.file, folder + "copies/3");
  EXPECT_EQ(Files::read(folder + "copies/3"), "\1\2");

  // The time of the file is taken from the server's clock, here 10^12 milliseconds, with five
  // seconds of tolerance. The clock is shared, so it is set back afterwards.
  ServerTime::set(1'000'000'000'000);
  file.writeBytesUseTime({3}, true);
  EXPECT_NEAR(double(Files::lastWrite(file.file)), 1e12, 5000);
  ServerTime::set(Clock::now());
}

TEST_F(Storing, AnInvalidSettingIsLoggedOnceAndReplacedByItsDefault) {
  overrideSetting("some_port", "70x");
  Preferences::set("some_switch", "yes");
  for (int i = 0; i < 3; ++i) {
    EXPECT_EQ(numberSetting("some_port", 7050), 7050);
    EXPECT_TRUE(Preferences::getBoolean("some_switch", true));
  }
  // Six reads of two invalid settings leave two lines, one for each setting.
  EXPECT_EQ(log.take().size(), 2u);
}

TEST_F(Storing, FilesAreCompressedAndRestored) {
  const std::string bytes(3 << 20, 'x');
  Files::write(folder + "plain", bytes);
  for (const ZipEnum kind : {ZipEnum::BZIP2, ZipEnum::GZIP}) {
    EXPECT_TRUE(ZipUtils::ZipFile(folder + "plain", folder + "packed", kind));
    EXPECT_TRUE(ZipUtils::UnZipFile(folder + "packed", folder + "again", kind));
    EXPECT_FALSE(ZipUtils::UnZipFile(folder + "plain", folder + "again", kind));
    // Compared inside EXPECT_TRUE so that a failure doesn't print three megabytes of text.
    EXPECT_TRUE(Files::read(folder + "again") == bytes);
    // Removed so that the next kind can't pass with the result of this one.
    Files::remove(folder + "again");
  }
  EXPECT_FALSE(ZipUtils::ZipFile(folder + "plain", folder + "packed", ZipEnum(2)));
}

TEST_F(Storing, ArchivesNeedTheirPasswordAndExtractOnlyIntoTheirFolder) {
  const std::string archive = folder + "album.zip";
  for (const char* name : {"in/AAAa.jpg", "in/below/b.jpg", "in/c.png"}) Files::write(folder + name, name);
  // The archive replaces this longer file, whose old bytes must not remain behind it.
  Files::write(archive, std::string(10'000, 'x'));
  ZipUtils::ZipFiles(folder + "in", archive, 9, "secret", "cakes");
  // Both names have eight characters, so the positions stored in the archive stay valid. The entry
  // now points out of the target folder, and on extraction ".." becomes the folder "$$" inside it.
  Files::write(archive, replaced(*Files::read(archive), "AAAa.jpg", "../a.jpg"));
  EXPECT_THROW(ZipUtils::UnZipFiles(archive, folder + "out/", "guess"), Failure);
  ZipUtils::UnZipFiles(archive, folder + "out/", "secret");
  // The picture from the subfolder lands directly in the target, and c.png is not among the
  // results.
  EXPECT_EQ(Files::list(folder + "out"), (std::vector<std::string>{"$$", "b.jpg"}));
  EXPECT_EQ(Files::read(folder + "out/$$/a.jpg"), "in/AAAa.jpg");
}

}  // namespace
}  // namespace game
