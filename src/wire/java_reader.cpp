#include "wire/java_reader.h"

#include "common/codecs.h"
#include "engine/values/texts.h"

namespace game {

static std::string textOf(std::string_view bytes) {
  const bool plain = std::all_of(bytes.begin(), bytes.end(), [](char c) { return byte(c) < 0x80; });
  return plain ? std::string(bytes) : repaired(bytes);
}

void DovBase64::decode(const std::string& text, JavaReader& out) { out.write(decode(text)); }

int IOUtils::turnInt(int value) { return int(__builtin_bswap32(uint32_t(value))); }

// ---- source and sink

bool JavaReader::loadPath(const std::string& path) {
  br = BinaryFile().readBinaryFile(path);
  return br != nullptr;
}

Array<byte> JavaReader::toByteArray() const { return asBytes(sink().all()); }

Array<byte> JavaReader::toByteArrayBR() const {
  source().seek(source().length());
  return asBytes(source().all());
}

std::string JavaReader::toString() const { return textOf(sink().all()); }

void JavaReader::release() {
  br.reset();
  if (const auto sink = std::move(bw)) sink->close();
}

void JavaReader::notAttached() { fail("stream used with nothing attached to it"); }

// ---- reading

std::string JavaReader::readUTF(bool converts) {
  const int count = readShort();
  if (count < 0) fail("text longer than texts may be");
  std::string text = textOf(source().take(std::min(size_t(count), source().left())));
  if (converts && convertText) return convertText(std::move(text));
  return text;
}

Array<byte> JavaReader::readBytes(int len) {
  ++readTimes;
  if (len < 0) badIndex(len, available());
  return asBytes(source().take(std::min(size_t(len), source().left())));
}

Array<byte> JavaReader::read(Array<byte> value, int start, int length) {
  ++readTimes;
  if (start < 0 || length < 0 || length > value.size() - start) badIndex(start + length, value.size());
  if (length > 0) std::memcpy(&value[start], source().take(size_t(length)).data(), size_t(length));
  return value;
}

// ---- writing

void JavaReader::writeChar(char16_t c) {
  if (c >= 0xD800 && c <= 0xDFFF) fail("half a character can't be written");
  if (c <= 0x7F) return put(byte(c));
  if (c <= 0x7FF) {
    put(byte(0xC0 | c >> 6));
  } else {
    put(byte(0xE0 | c >> 12));
    put(byte(0x80 | (c >> 6 & 0x3F)));
  }
  put(byte(0x80 | (c & 0x3F)));
}

void JavaReader::writeUTF(const std::string& value) {
  // A longer text could be written, but never read again.
  if (value.size() > INT16_MAX) fail("text of " + std::to_string(value.size()) + " bytes is too long to be written");
  writeShort(int16_t(value.size()));
  sink().add(value);
}

void JavaReader::write(const Array<byte>& bytes) { sink().add(viewOf(bytes)); }

}  // namespace game
