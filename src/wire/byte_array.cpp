#include "wire/byte_array.h"

#include "common/codecs.h"
#include "engine/values/texts.h"
#include "wire/byte_stream.h"

namespace game {

// ---- texts

static constexpr char32_t kFirstHalves = 0xD800, kSecondHalves = 0xDC00, kBeyondOneUnit = 0x10000, kUnreadable = 0xFFFD;

static bool isHalf(char32_t unit, char32_t halves) { return (unit & 0xFC00) == halves; }

static void appendUnit(std::string& bytes, char32_t unit) {
  if (unit >= 1 && unit <= 0x7F) return bytes.push_back(char(unit));
  if (unit <= 0x7FF)
    bytes += char(0xC0 | unit >> 6);
  else
    bytes += {char(0xE0 | unit >> 12), char(0x80 | (unit >> 6 & 0x3F))};
  bytes += char(0x80 | (unit & 0x3F));
}

static char32_t nextUnit(ByteSource& bytes) {
  const auto next = [&] { return char32_t(byte(bytes.take(1)[0])); };
  const char32_t lead = next();
  if (lead < 0x80) return lead;
  if (lead < 0xC0 || lead >= 0xF0) return kUnreadable;
  const char32_t second = next() & 0x3F;
  return lead < 0xE0 ? (lead & 0x1F) << 6 | second : (lead & 0x0F) << 12 | second << 6 | (next() & 0x3F);
}

static std::string textOfUnits(const std::u32string& units) {
  std::string text;
  for (size_t at = 0; at < units.size(); ++at) {
    char32_t character = units[at];
    if (isHalf(character, kFirstHalves) && isHalf(units[at + 1], kSecondHalves))
      character = kBeyondOneUnit + ((character - kFirstHalves) << 10) + (units[++at] - kSecondHalves);
    else if (isHalf(character, kFirstHalves) || isHalf(character, kSecondHalves))
      character = kUnreadable;
    append(text, character);
  }
  return text;
}

Array<byte> ByteArray::getByteArrFromUTF(const std::string& str) {
  std::string bytes(SHORT_SIZE, '\0');
  for (size_t at = 0; at < str.size();) {
    const char32_t character = nextCharacter(str, at);
    if (character >= kBeyondOneUnit) appendUnit(bytes, kFirstHalves + ((character - kBeyondOneUnit) >> 10));
    appendUnit(bytes, character >= kBeyondOneUnit ? kSecondHalves + (character & 0x3FF) : character);
  }
  const size_t count = bytes.size() - SHORT_SIZE;
  if (count > UINT16_MAX) fail("text of " + std::to_string(count) + " bytes is too long to be written");
  toBigEndian(bytes.data(), uint16_t(count));
  return asBytes(bytes);
}

// ---- the buffer

static int sizeOf(const Array<byte>& data) {
  if (data.isNull()) fail("a byte array without a buffer");
  return data.size();
}

// Moves the position on and returns where the bytes lie. Not a method, because a script can replace any method: with a
// wrong size, the game would write beyond the array.
static char* pass(Array<byte>& data, int& position, int count) {
  if (position < 0 || count > sizeOf(data) - position) badIndex(long(position) + count - 1, sizeOf(data));
  char* const passed = reinterpret_cast<char*>(data.raw().data()) + position;
  position += count;
  return passed;
}

static char* roomFor(Array<byte>& data, int& position, int count) {
  if (count >= sizeOf(data) - position) {
    data = data.copy();
    data.raw().resize(size_t(data.size()) + 2 * size_t(count));
  }
  return pass(data, position, count);
}

int ByteArray::size() const { return sizeOf(data); }

Array<byte> ByteArray::toArray() const { return currentPos < size() ? subArray(0, currentPos) : data; }

Array<byte> ByteArray::subArray(int start, int end) const {
  if (end < start) return nullptr;
  if (start < 0 || end > size()) badIndex(start < 0 ? start : end, size());
  return asBytes(viewOf(data).substr(size_t(start), size_t(end - start)));
}

// ---- reading

byte ByteArray::readByte() { return fromBigEndian<byte>(pass(data, currentPos, BYTE_SIZE)); }
int16_t ByteArray::readShort() { return fromBigEndian<int16_t>(pass(data, currentPos, SHORT_SIZE)); }
int ByteArray::readInt() { return fromBigEndian<int>(pass(data, currentPos, INT_SIZE)); }
int64_t ByteArray::readLong() { return fromBigEndian<int64_t>(pass(data, currentPos, LONG_SIZE)); }
float ByteArray::readFloat() { return fromBigEndian<float>(pass(data, currentPos, FLOAT_SIZE)); }

std::string ByteArray::readUTF() {
  const int count = uint16_t(readShort());
  const Array<byte> bytes = readByteArray(count);
  if (bytes.size() < count) return "";
  std::u32string units;
  for (const auto source = ByteSource::over(viewOf(bytes)); source->left();) units += nextUnit(*source);
  return textOfUnits(units);
}

Array<byte> ByteArray::readByteArray(int length) {
  const Array<byte> bytes = readByteArray(currentPos, length);
  currentPos += bytes.size();
  return bytes;
}

Array<byte> ByteArray::readByteArray(int off, int length) const {
  if (length < -1 || off > size()) badIndex(length < -1 ? length : off, size());
  return subArray(off, length == -1 || length > size() - off ? size() : off + length);
}

Array<int> ByteArray::bytesToInts(const Array<byte>& bytes) {
  if (bytes.size() < INT_SIZE) return nullptr;
  Array<int> ints(bytes.size() / INT_SIZE);
  const auto source = make<ByteArray>(bytes);
  for (int& number : ints) number = source->readInt();
  return ints;
}

// ---- writing

void ByteArray::writeByte(int value) { toBigEndian(roomFor(data, currentPos, BYTE_SIZE), byte(value)); }
void ByteArray::writeShort(int value) { toBigEndian(roomFor(data, currentPos, SHORT_SIZE), int16_t(value)); }
void ByteArray::writeInt(int value) { toBigEndian(roomFor(data, currentPos, INT_SIZE), value); }
void ByteArray::writeLong(int64_t value) { toBigEndian(roomFor(data, currentPos, LONG_SIZE), value); }

void ByteArray::writeByteArray(const Array<byte>& src) {
  const std::string bytes(viewOf(src));  // a copy, because `src` may be the buffer itself
  if (!bytes.empty()) bytes.copy(roomFor(data, currentPos, src.size()), bytes.size());
}

Array<byte> ByteArray::intsToBytes(const Array<int>& ints) {
  if (ints.empty()) return nullptr;
  std::string bytes(size_t(ints.size()) * INT_SIZE, '\0');
  for (int i = 0; i < ints.size(); ++i) toBigEndian(bytes.data() + i * INT_SIZE, ints[i]);
  return asBytes(bytes);
}

}  // namespace game
