/*
 * Moves texts and raw bytes between a byte stream and the values of the game. Reading methods take
 * from source(), writing methods add to sink(), and release() lets go of both. A text is a 16-bit
 * length followed by that many bytes, so readUTF() and writeUTF() share the limit of 32767 bytes.
 * Texts that are read, and the result of toString(), pass through soundUtf8(), which replaces
 * bytes that aren't UTF-8.
 */
#include "net/java_reader.h"

namespace game {

namespace {

// Length of the well-formed sequence at `at`, 0 if there is none.
size_t soundLength(std::string_view text, size_t at) {
  // Past the end this gives 0, which is no continuation byte, so a sequence that the end cuts off
  // fails in follows().
  const auto byteAt = [&](size_t i) { return i < text.size() ? byte(text[i]) : 0; };
  const auto follows = [&](size_t i) { return (byteAt(i) & 0xC0) == 0x80; };
  const int first = byteAt(at), second = byteAt(at + 1);
  // 0x80 to 0xBF can only continue a sequence, 0xC0 and 0xC1 would spell ASCII in two bytes, and
  // 0xF5 upwards lies beyond U+10FFFF.
  if (first < 0xC2 || first > 0xF4 || !follows(at + 1)) return 0;
  if (first < 0xE0) return 2;
  if (!follows(at + 2)) return 0;
  // E0 80 to E0 9F would fit into two bytes; ED A0 upwards are surrogates.
  if (first < 0xF0) return (first == 0xE0 && second < 0xA0) || (first == 0xED && second > 0x9F) ? 0 : 3;
  if (!follows(at + 3)) return 0;
  return (first == 0xF0 && second < 0x90) || (first == 0xF4 && second > 0x8F) ? 0 : 4;
}

Array<byte> copyOf(std::string_view bytes) {
  Array<byte> array;
  array.raw().assign(bytes.begin(), bytes.end());
  return array;
}

}  // namespace

std::string soundUtf8(std::string_view text) {
  std::string sound;
  size_t from = 0;
  for (size_t at = 0; at < text.size();) {
    if (byte(text[at]) < 0x80) {  // most texts are names and numbers
      ++at;
      continue;
    }
    if (const size_t length = soundLength(text, at)) {
      at += length;
      continue;
    }
    // Only one byte is skipped, because the next may begin a good sequence. In "a\xFFb", "a" and
    // U+FFFD are added, `from` becomes 2, and the last append adds "b".
    sound.append(text, from, at - from).append("\uFFFD");
    from = ++at;
  }
  return sound.append(text, from);
}

int IOUtils::turnInt(int value) { return int(__builtin_bswap32(uint32_t(value))); }

// ---- what it works on

bool JavaReader::loadPath(const std::string& path) {
  br = BinaryFile().readBinaryFile(path);
  return br != nullptr;
}

Array<byte> JavaReader::toByteArray() const { return copyOf(sink().all()); }

Array<byte> JavaReader::toByteArrayBR() const {
  source().seek(source().length());
  return copyOf(source().all());
}

std::string JavaReader::toString() const { return soundUtf8(sink().all()); }

void JavaReader::release() {
  br.reset();
  if (bw) bw->close();
  bw.reset();
}

void JavaReader::notAttached() { fail("stream used with nothing attached to it"); }

// ---- reading

std::string JavaReader::readUTF(bool jtofflag) {
  const int count = readShort();
  if (count < 0) fail("text longer than texts may be");
  // A damaged length can't reach past the end: if 10 is announced and 4 bytes are left, the text
  // has 4.
  const size_t length = std::min(size_t(count), source().left());
  const char* at = source().take(length);
  std::string text = soundUtf8({at, length});
  return jtofflag && convertText ? convertText(text) : text;
}

Array<byte> JavaReader::readBytes(int len) {
  ++readTimes;
  if (len < 0) badIndex(len, available());
  const size_t length = std::min(size_t(len), source().left());
  return copyOf({source().take(length), length});
}

Array<byte> JavaReader::read(const Array<byte>& value, int start, int length) {
  ++readTimes;
  // Start 6 and length 5 in an array of 10 fail here, as 5 > 10 - 6.
  if (start < 0 || length < 0 || length > value.size() - start) badIndex(start + length, value.size());
  if (length > 0) std::memcpy(&value[start], source().take(size_t(length)), size_t(length));
  return value;
}

// ---- writing

void JavaReader::writeChar(char16_t c) {
  if (c >= 0xD800 && c <= 0xDFFF) fail("half a character can't be written");
  if (c <= 0x7F) return put(byte(c));
  if (c <= 0x7FF) {
    put(byte(0xC0 | c >> 6));
  } else {
    // U+20AC becomes E2 82 AC: the top 4 bits, then 6, then 6.
    put(byte(0xE0 | c >> 12));
    put(byte(0x80 | (c >> 6 & 0x3F)));
  }
  put(byte(0x80 | (c & 0x3F)));
}

void JavaReader::writeUTF(const std::string& value) {
  // Longer ones could be written but never read again.
  if (value.size() > INT16_MAX) fail("text of " + std::to_string(value.size()) + " bytes is too long to be written");
  writeShort(int16_t(value.size()));
  sink().add(value);
}

void JavaReader::write(const Array<byte>& b) {
  if (!b.empty()) sink().add({reinterpret_cast<const char*>(&b[0]), size_t(b.size())});
}

}  // namespace game
