// Compression, checksums, Base64, text encodings and DES.
#pragma once
#include "engine/core/core.h"

namespace game {

// ---- on plain strings, for any thread. They throw if the input is damaged
inline constexpr int kUsualEffort = -1;  // the usual compression; other levels are 0 to 9
std::string gzip(std::string_view bytes, int effort = kUsualEffort);
// Throws beyond `longest`: a few bytes can claim any length.
std::string gunzip(std::string_view packed, size_t longest);
std::string md5(std::string_view bytes);  // 16 bytes
std::string toBase64(std::string_view bytes);
std::string fromBase64(std::string_view text);  // blanks and line ends are skipped
// e.g. "GB2312"; "?" for letters that it lacks.
std::string encodedAs(std::string_view text, const std::string& encoding);

// ---- on the arrays that records and scripts hold
Array<byte> asBytes(std::string_view bytes);
std::string_view viewOf(const Array<byte>& bytes);  // valid until the array changes

namespace ZipUtils {

// Null after a failure, which is logged.
Array<byte> GZIPByte(const Array<byte>& sourceData);
Array<byte> UnZipByte(const Array<byte>& sourceData);
Array<byte> UnZipByte(const Array<byte>& sourceData, int index, int length);

}  // namespace ZipUtils

namespace DovMD5 {

Array<byte> getMD5(const std::string& value);
Array<byte> getMD5(const Array<byte>& value);
std::string toHexString(const Array<byte>& bytes);
int RightMove(int value, int pos);  // for scripts

}  // namespace DovMD5

namespace DovBase64 {

std::string encode(const Array<byte>& data);    // puts a blank after every 60 characters
std::string encodeMD5(const std::string& str);  // for scripts
// Blanks may stand between the groups of four; throws if the text is damaged.
Array<byte> decode(const std::string& text);
int decode(char letter);

std::string replace(const std::string& text, const std::string& from, const std::string& to);
std::string removeHtml(const std::string& text);  // for scripts; removes the tags, and all text after the last one

}  // namespace DovBase64

// DES in CBC mode, for peers that ask for it. It is easily broken today. Keys have 8 characters. All these throw.
namespace DESUtils {

Array<byte> Encrypt(const Array<byte>& data, const std::string& key);
Array<byte> Decrypt(const Array<byte>& data, const std::string& key);
std::string Encrypt(const std::string& text, const std::string& key);  // as Base64
std::string Decrypt(const std::string& text, const std::string& key);

}  // namespace DESUtils

}  // namespace game
