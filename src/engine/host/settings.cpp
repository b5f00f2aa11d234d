/*
 * Keeps preferences, settings and credentials as files in the data folder. Preferences and
 * settings are read into maps at their first use and answered from there; changed preferences
 * reach the disk only through save(), while settings are not written back. Credentials are read
 * from disk at every call, one file each, encrypted with a key that installationKey() creates when
 * it is first needed. Both maps share one line format, and text that can't be read as the wanted
 * type gives way to the caller's default.
 */
#include "engine/host/settings.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <map>
#include <ranges>
#include <sstream>

#include "engine/core/failure.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// ---- files with lines of `name = value`

// A line without "=" gets an empty value, so that whoever checks the names can report it.
static std::map<std::string, std::string> readLines(const std::string& path) {
  std::map<std::string, std::string> values;
  std::istringstream lines(Files::read(path).value_or(""));
  for (std::string line; std::getline(lines, line);) {
    // Only the first "=" splits, so "a = b=c" gives the value "b=c". Without one, find gives npos,
    // and min makes the whole line the name.
    const size_t equals = std::min(line.find('='), line.size());
    const std::string name = trimmed(line.substr(0, equals));
    if (name.empty() || name.starts_with('#')) continue;
    // Trimming comes before the line breaks are put back, or a break at the end of a value would
    // be lost. If a name is repeated, its last line wins.
    values[name] = replaced(trimmed(line.substr(std::min(equals + 1, line.size()))), "\\n", "\n");
  }
  return values;
}

// ---- preferences

namespace {
struct PreferenceState {
  std::map<std::string, std::string> values = readLines(Files::data + "preferences.txt");
  bool changed = false;
};
// The file is read at the first call and not again, so Files::data must be right by then.
PreferenceState& preferences() {
  static PreferenceState state;
  return state;
}
// The reader's result decides the type of the default, so one template serves all overloads of
// get.
template <class Read>
auto read(const std::string& key, decltype(std::declval<Read>()("")) otherwise, Read read) {
  const auto found = preferences().values.find(key);
  if (found == preferences().values.end()) return otherwise;
  auto value = otherwise;
  // An entry that can't be read is dropped, so the next call finds nothing and doesn't fail again.
  // The flag for changes stays as it is, so this alone doesn't rewrite the file.
  if (!guarded("preference " + key, [&] { value = read(found->second); })) preferences().values.erase(found);
  return value;
}
}  // namespace

Preferences* Preferences::getInstance() {
  static Preferences instance;
  return &instance;
}

int Preferences::get(const std::string& key, int otherwise) {
  return read(key, otherwise, [](const std::string& text) { return parseInt(text); });
}
float Preferences::get(const std::string& key, float otherwise) {
  return read(key, otherwise, [](const std::string& text) { return float(parseFloat(text)); });
}
std::string Preferences::get(const std::string& key, const std::string& otherwise) {
  return read(key, otherwise, [](const std::string& text) { return text; });
}
void Preferences::set(const std::string& key, const std::string& value) {
  auto& kept = preferences().values[key];
  // An equal value doesn't count as a change, so setting the same thing in every frame costs no
  // write.
  if (kept == value) return;
  kept = value;
  preferences().changed = true;
}
void Preferences::set(const std::string& key, int value) { set(key, std::to_string(value)); }
void Preferences::set(const std::string& key, float value) { set(key, general(value)); }
void Preferences::remove(const std::string& key) { preferences().changed |= preferences().values.erase(key) > 0; }
bool Preferences::has(const std::string& key) { return preferences().values.contains(key); }
// Returns copies in the order of the map, so a caller may remove preferences while going through
// them.
std::vector<std::string> Preferences::names() {
  const auto keys = std::views::keys(preferences().values);
  return {keys.begin(), keys.end()};
}
void Preferences::save() {
  // A write that fails, e.g. on a full disk, is repeated only after the next change.
  if (!preferences().changed) return;
  preferences().changed = false;
  std::string text;
  // Each entry must stay on one line, because readLines takes every line as an entry of its own.
  for (const auto& [key, value] : preferences().values) text += key + " = " + replaced(value, "\n", "\\n") + "\n";
  Files::replace(Files::data + "preferences.txt", text);
}

// ---- settings

static std::map<std::string, std::string>& settings() {
  static std::map<std::string, std::string> values = readLines(Files::data + "settings.txt");
  return values;
}
std::string setting(const std::string& name, const std::string& otherwise) {
  const auto found = settings().find(name);
  return found == settings().end() ? otherwise : found->second;
}
// Like read() for preferences: a value that isn't a number is erased after the first attempt, and
// the default is returned from then on.
int numberSetting(const std::string& name, int otherwise) {
  const auto found = settings().find(name);
  int number = otherwise;
  if (found != settings().end() && !guarded("setting " + name, [&] { number = parseInt(found->second); }))
    settings().erase(found);
  return number;
}
// The call to settings() loads the file first, so the given value replaces the one from the file
// however early this runs.
void overrideSetting(const std::string& name, const std::string& value) { settings()[name] = value; }
// This is the live map. numberSetting can erase from it, so don't call that while iterating here.
const std::map<std::string, std::string>& givenSettings() { return settings(); }

// ---- credentials: AES-256-GCM; nonce, tag, text

static constexpr int kNonce = 12, kTag = 16, kKey = 32;

// Returns the 32 bytes that AES-256 needs. A new key is made if the file is absent or has another
// size, and it is returned only once it has been written.
static std::string installationKey() {
  const std::string path = Files::data + "credentials/key";
  std::string key = Files::read(path).value_or("");
  if (key.size() == kKey) return key;
  if (Files::size(path) == kKey)
    fail("the key of this installation can't be read");  // a new key would make all secrets unreadable
  key.resize(kKey);
  if (RAND_bytes(reinterpret_cast<unsigned char*>(key.data()), kKey) != 1) fail("no random numbers");
  if (!Files::writePrivate(path, key)) fail("the key of this installation can't be kept");
  return key;
}

// The ending sets credentials apart from the file "key" in the same folder: names() passes over
// that file, and a credential called "key" becomes "key.secret".
static const std::string kEnding = ".secret";
static std::string credentialPath(const std::string& name) {
  if (!plainName(name)) fail("no name for a credential: " + name);
  return Files::data + "credentials/" + name + kEnding;
}

// Frees the context on every way out of put and get.
struct Cipher {
  EVP_CIPHER_CTX* context = EVP_CIPHER_CTX_new();
  ~Cipher() { EVP_CIPHER_CTX_free(context); }
};
static unsigned char* raw(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

bool Credentials::put(const std::string& name, const std::string& secret) {
  std::string key = installationKey(), nonce(kNonce, 0), tag(kTag, 0), plain = secret, hidden(secret.size(), 0);
  RAND_bytes(raw(nonce), kNonce);
  Cipher cipher;
  int written = 0;
  // GCM doesn't pad, so the hidden text is as long as the secret: 5 characters make a file of 12 +
  // 16 + 5 = 33 bytes. The tag can be fetched only after the final step.
  const bool good = EVP_EncryptInit_ex(cipher.context, EVP_aes_256_gcm(), nullptr, raw(key), raw(nonce)) == 1 &&
                    EVP_EncryptUpdate(cipher.context, raw(hidden), &written, raw(plain), int(plain.size())) == 1 &&
                    EVP_EncryptFinal_ex(cipher.context, raw(hidden) + written, &written) == 1 &&
                    EVP_CIPHER_CTX_ctrl(cipher.context, EVP_CTRL_GCM_GET_TAG, kTag, raw(tag)) == 1;
  return good && Files::writePrivate(credentialPath(name), nonce + tag + hidden);
}

std::optional<std::string> Credentials::get(const std::string& name) {
  auto file = Files::read(credentialPath(name));
  if (!file) return std::nullopt;
  // Must come before the calls of substr, which throw beyond the end. Exactly 28 bytes are valid
  // and hold an empty secret.
  if (file->size() < kNonce + kTag) {
    Log::write(Log::error, "the credential " + name + " is damaged");
    return std::nullopt;
  }
  std::string key = installationKey();
  std::string nonce = file->substr(0, kNonce);
  std::string tag = file->substr(kNonce, kTag);
  std::string hidden = file->substr(kNonce + kTag), plain(hidden.size(), 0);
  Cipher cipher;
  int written = 0;
  // The tag has to be set before the final step, which compares it. Until that succeeds the
  // decrypted text is unproven, so it is returned only if the whole chain is good.
  const bool good = EVP_DecryptInit_ex(cipher.context, EVP_aes_256_gcm(), nullptr, raw(key), raw(nonce)) == 1 &&
                    EVP_DecryptUpdate(cipher.context, raw(plain), &written, raw(hidden), int(hidden.size())) == 1 &&
                    EVP_CIPHER_CTX_ctrl(cipher.context, EVP_CTRL_GCM_SET_TAG, kTag, raw(tag)) == 1 &&
                    EVP_DecryptFinal_ex(cipher.context, raw(plain) + written, &written) == 1;
  if (good) return plain;
  Log::write(Log::error, "the credential " + name + " is damaged");
  return std::nullopt;
}

void Credentials::remove(const std::string& name) { Files::remove(credentialPath(name)); }

std::vector<std::string> Credentials::names() {
  std::vector<std::string> all;
  for (const std::string& file : Files::list(Files::data + "credentials/"))
    if (file.ends_with(kEnding)) all.push_back(file.substr(0, file.size() - kEnding.size()));
  return all;
}

std::string Credentials::random() {
  std::string made(32, 0);
  if (RAND_bytes(raw(made), int(made.size())) != 1) fail("no random numbers");
  // Takes the low four bits of each byte, so 0xA7 gives "7". All 16 digits are equally likely, and
  // 32 of them carry 128 random bits.
  for (char& digit : made) digit = "0123456789abcdef"[digit & 15];
  return made;
}

std::string Credentials::own(const std::string& name) {
  if (auto known = get(name)) return *known;
  std::string made = random();
  // Digits that weren't stored would differ at the next call, so the caller doesn't get them.
  if (!put(name, made)) fail("the credential " + name + " can't be kept");
  return made;
}

}  // namespace game
