#include "common/codecs.h"

#include <iconv.h>
#include <libdeflate.h>
#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <zlib.h>

#include <memory>

#include "common/tool.h"
#include "engine/core/log.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"

namespace game {

static constexpr int kGzipWindow = 15 + 16;
static constexpr std::string_view kBase64Digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

// Other threads may still use the library while the process ends, so it must not free its locks at exit.
static const int keepsItsLocks = OPENSSL_init_crypto(OPENSSL_INIT_NO_ATEXIT, nullptr);

// The type that the libraries want.
static unsigned char* rawBytes(std::string_view bytes) {
  return reinterpret_cast<unsigned char*>(const_cast<char*>(bytes.data()));
}

// ---- on plain strings

std::string gzip(std::string_view bytes, int effort) {
  constexpr int usual = 6;
  libdeflate_compressor* packer = libdeflate_alloc_compressor(effort == kUsualEffort ? usual : effort);
  if (!packer) fail("gzip can't start");
  std::string packed(libdeflate_gzip_compress_bound(packer, bytes.size()), '\0');
  packed.resize(libdeflate_gzip_compress(packer, bytes.data(), bytes.size(), packed.data(), packed.size()));
  libdeflate_free_compressor(packer);
  return packed;
}

std::string gunzip(std::string_view packed, size_t longest) {
  z_stream stream{};
  if (packed.empty() || inflateInit2(&stream, kGzipWindow) != Z_OK) fail("gzip can't start");
  stream.next_in = rawBytes(packed);
  stream.avail_in = uInt(packed.size());
  std::string bytes;
  int result = Z_OK;
  while (result == Z_OK && bytes.size() <= longest) {
    const size_t filled = bytes.size();
    bytes.resize(std::min(std::max(filled * 2, packed.size() * 4), longest + 1));
    stream.next_out = rawBytes(bytes) + filled;
    stream.avail_out = uInt(bytes.size() - filled);
    result = inflate(&stream, Z_NO_FLUSH);
    bytes.resize(bytes.size() - stream.avail_out);
  }
  inflateEnd(&stream);
  if (bytes.size() > longest) fail("gzip of more than " + std::to_string(longest) + " bytes");
  if (result != Z_STREAM_END) fail("damaged gzip");
  return bytes;
}

std::string md5(std::string_view bytes) {
  std::string digest(16, '\0');
  if (!EVP_Digest(bytes.data(), bytes.size(), rawBytes(digest), nullptr, EVP_md5(), nullptr)) fail("no MD5 here");
  return digest;
}

std::string toBase64(std::string_view bytes) {
  std::string text((bytes.size() + 2) / 3 * 4, '\0');
  EVP_EncodeBlock(rawBytes(text), rawBytes(bytes), int(bytes.size()));
  return text;
}

std::string fromBase64(std::string_view text) {
  std::string bytes;
  unsigned waiting = 0, bits = 0;
  for (const char letter : text.substr(0, text.find('='))) {
    if (std::isspace(uint8_t(letter))) continue;
    const size_t digit = kBase64Digits.find(letter);
    if (digit == kBase64Digits.npos) fail("no Base64");
    waiting = waiting << 6 | unsigned(digit);
    bits += 6;
    if (bits < 8) continue;
    bits -= 8;
    bytes += char(waiting >> bits);
  }
  return bytes;
}

std::string encodedAs(std::string_view text, const std::string& encoding) {
  const iconv_t converter = iconv_open(encoding.c_str(), "UTF-8");
  if (converter == iconv_t(-1)) fail("no encoding \"" + encoding + "\"");
  std::string encoded;
  for (size_t at = 0; at < text.size();) {
    std::string letter;
    append(letter, nextCharacter(text, at));
    char room[16], *in = letter.data(), *out = room;
    size_t inLeft = letter.size(), outLeft = sizeof room;
    const bool known = iconv(converter, &in, &inLeft, &out, &outLeft) != size_t(-1);
    encoded += known ? std::string_view(room, out) : "?";
  }
  iconv_close(converter);
  return encoded;
}

Array<byte> asBytes(std::string_view bytes) {
  Array<byte> array;
  array.raw().assign(bytes.begin(), bytes.end());
  return array;
}

std::string_view viewOf(const Array<byte>& bytes) {
  return bytes.empty() ? "" : std::string_view(reinterpret_cast<const char*>(&bytes[0]), size_t(bytes.size()));
}

// ---- gzip

static Array<byte> bytesOrNone(const Array<byte>& source, const std::function<std::string()>& convert) {
  try {
    if (source.isNull()) fail("no bytes");
    return asBytes(convert());
  } catch (const Failure& failure) {
    Log::write(Log::normal, failure.what());
    return nullptr;
  }
}

Array<byte> ZipUtils::GZIPByte(const Array<byte>& sourceData) {
  return bytesOrNone(sourceData, [&] { return gzip(viewOf(sourceData)); });
}

Array<byte> ZipUtils::UnZipByte(const Array<byte>& sourceData) { return UnZipByte(sourceData, 0, sourceData.size()); }

Array<byte> ZipUtils::UnZipByte(const Array<byte>& sourceData, int index, int length) {
  constexpr size_t longest = 64 << 20;
  return bytesOrNone(sourceData, [&] {
    if (index < 0 || length < 0 || length > sourceData.size() - index) fail("gzip beyond its array");
    return gunzip(viewOf(sourceData).substr(size_t(index), size_t(length)), longest);
  });
}

// ---- MD5

Array<byte> DovMD5::getMD5(const std::string& value) { return asBytes(md5(value)); }
Array<byte> DovMD5::getMD5(const Array<byte>& value) { return asBytes(md5(viewOf(value))); }

std::string DovMD5::toHexString(const Array<byte>& bytes) {
  std::string text;
  for (const byte one : bytes)
    for (const int half : {one >> 4, one & 15}) text += "0123456789abcdef"[half];
  return text;
}

int DovMD5::RightMove(int value, int pos) { return Tool::bitMoveRight(value, pos); }

// ---- Base64

std::string DovBase64::encode(const Array<byte>& data) {
  constexpr size_t bytesInALine = 45;
  const std::string_view bytes = viewOf(data);
  std::string text;
  for (size_t at = 0; at < bytes.size(); at += bytesInALine) {
    const std::string_view line = bytes.substr(at, bytesInALine);
    text += toBase64(line) + (line.size() == bytesInALine ? " " : "");
  }
  return text;
}

std::string DovBase64::encodeMD5(const std::string& str) { return encode(DovMD5::getMD5(str)); }

Array<byte> DovBase64::decode(const std::string& text) {
  std::string bytes;
  for (size_t at = 0;; at += 4) {
    while (at < text.size() && uint8_t(text[at]) <= ' ') ++at;
    if (at == text.size()) break;
    if (text.size() - at < 4) fail("Base64 that ends inside a group");
    int group = 0;
    for (const char letter : text.substr(at, 4)) group = (group << 6) + decode(letter);
    bytes += char(group >> 16);
    if (text[at + 2] == '=') break;
    bytes += char(group >> 8);
    if (text[at + 3] == '=') break;
    bytes += char(group);
  }
  return asBytes(bytes);
}

int DovBase64::decode(char letter) {
  if (letter == '=') return 0;
  const size_t digit = letter == '.' ? kBase64Digits.size() : kBase64Digits.find(letter);
  if (digit == kBase64Digits.npos) fail(repaired(std::string("unexpected code: ") + letter));
  return int(digit);
}

std::string DovBase64::replace(const std::string& text, const std::string& from, const std::string& to) {
  return from.empty() ? text : replaced(text, from, to);
}

std::string DovBase64::removeHtml(const std::string& text) {
  if (text.find('<') == text.npos) return text;
  std::string plain;
  size_t at = 0;
  for (size_t tag = text.find('<'); tag != text.npos; tag = text.find('<', at)) {
    plain += text.substr(at, tag - at);
    const size_t end = text.find('>', tag);
    if (end == text.npos) {
      Log::write(Log::normal, "Error while removing HTML: a tag without an end");
      return text;
    }
    at = end + 1;
  }
  return trimmed(plain);
}

// ---- DES

static std::string throughDes(std::string_view bytes, const std::string& key, bool encrypt) {
  constexpr size_t block = 8;
  const std::string iv = setting("des_iv", std::string(block, '\0'));
  if (key.size() != block || iv.size() != block) fail("key and \"des_iv\" must have 8 bytes each");
  // The library has single DES only among its legacy ciphers. Triple DES with equal keys gives the same result.
  const std::string keys = key + key;
  const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
  std::string result(bytes.size() + block, '\0');
  int body = 0, end = 0;
  if (!EVP_CipherInit_ex(cipher.get(), EVP_des_ede_cbc(), nullptr, rawBytes(keys), rawBytes(iv), encrypt) ||
      !EVP_CipherUpdate(cipher.get(), rawBytes(result), &body, rawBytes(bytes), int(bytes.size())) ||
      !EVP_CipherFinal_ex(cipher.get(), rawBytes(result) + body, &end))
    fail("damaged cipher text, or another key");
  result.resize(size_t(body + end));
  return result;
}

Array<byte> DESUtils::Encrypt(const Array<byte>& data, const std::string& key) {
  return asBytes(throughDes(viewOf(data), key, true));
}
Array<byte> DESUtils::Decrypt(const Array<byte>& data, const std::string& key) {
  return asBytes(throughDes(viewOf(data), key, false));
}
std::string DESUtils::Encrypt(const std::string& text, const std::string& key) {
  return toBase64(viewOf(Encrypt(asBytes(text), key)));
}
std::string DESUtils::Decrypt(const std::string& text, const std::string& key) {
  return repaired(viewOf(Decrypt(asBytes(fromBase64(text)), key)));
}

}  // namespace game
