// Bytes packed, summed up and spelled out.
#pragma once
#include "engine/core/core.h"

namespace game {

// ---- on plain strings, for any thread. They throw on what they can't read
inline constexpr int kUsualEffort = -1;  // else 0 to 9
std::string gzip(std::string_view bytes, int effort = kUsualEffort);
std::string gunzip(std::string_view packed, size_t longest);  // a few bytes can claim any length
std::string md5(std::string_view bytes);                      // 16 bytes
std::string toBase64(std::string_view bytes);
std::string fromBase64(std::string_view text);                              // blanks and line ends are skipped
std::string encodedAs(std::string_view text, const std::string& encoding);  // "GB2312" ...; "?" for what it lacks

// ---- on the arrays that records and scripts hold
Array<byte> asBytes(std::string_view bytes);
std::string_view viewOf(const Array<byte>& bytes);  // good while the array stays as it is

namespace ZipUtils {

// None after a failure; the log says which.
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

std::string encode(const Array<byte>& data);    // with a blank after every 60 characters
std::string encodeMD5(const std::string& str);  // for scripts
Array<byte> decode(const std::string& text);    // blanks may stand between the groups of four; throws
int decode(char letter);

std::string replace(const std::string& text, const std::string& from, const std::string& to);
std::string removeHtml(const std::string& text);  // for scripts; the tags, and all behind the last one

}  // namespace DovBase64

// DES in a chain, for peers that ask for it: it keeps no secret today. Keys have 8 characters. All throw.
namespace DESUtils {

Array<byte> Encrypt(const Array<byte>& data, const std::string& key);
Array<byte> Decrypt(const Array<byte>& data, const std::string& key);
std::string Encrypt(const std::string& text, const std::string& key);  // to Base64
std::string Decrypt(const std::string& text, const std::string& key);

}  // namespace DESUtils

}  // namespace game
