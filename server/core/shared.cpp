#include "server/core/shared.h"

#include "common/durations.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "server/core/transaction.h"

namespace game::server {

static Database& runningFile() { return Transaction::current().file; }

// Escapes slashes, so that a text from a player can't pass for two parts of a key.
static std::string keyPart(std::string_view part) {
  std::string text;
  for (char letter : part) {
    if (letter == '/' || letter == '\\') text += '\\';
    text += letter;
  }
  return text;
}

void Key::add(std::string_view part) { text += keyPart(part) + "/"; }

// Returns keys and ranks. Equal ranks are sorted by key, so that pages neither skip nor repeat a record.
static Query listed(const std::string& kind, const Key& list, const Page& page) {
  const char* statement = page.lowestFirst
                              ? "SELECT key, rank FROM listing WHERE kind = ? AND list = ? AND rank BETWEEN ? AND ? "
                                "ORDER BY rank, key LIMIT ? OFFSET ?"
                              : "SELECT key, rank FROM listing WHERE kind = ? AND list = ? AND rank BETWEEN ? AND ? "
                                "ORDER BY rank DESC, key DESC LIMIT ? OFFSET ?";
  return runningFile().ask(statement, kind, list.text, page.from, page.to, std::max(page.most, 0), page.skip);
}

static std::vector<std::string> firstColumn(Query rows) {
  std::vector<std::string> texts;
  while (rows.next()) texts.push_back(rows.bytes(0));
  return texts;
}

// ---- records

std::vector<const SharedKind*>& SharedKind::all() {
  static std::vector<const SharedKind*> kinds;
  return kinds;
}

bool SharedKind::isDamaged(const Key& key) const { return Transaction::current().fetch(*this, key.text).isDamaged; }

Ref<SerializableBean> SharedKind::getIfSound(const std::string& key) const {
  return Transaction::current().fetch(*this, key).record;
}

Ref<SerializableBean> SharedKind::get(const std::string& key) const {
  const Transaction::Fetched& fetched = Transaction::current().fetch(*this, key);
  if (fetched.isDamaged) fail("the " + name + " " + key + " is damaged");
  return fetched.record;
}

void SharedKind::put(const std::string& key, const Ref<SerializableBean>& record) const {
  Transaction::Fetched& fetched = Transaction::current().fetch(*this, key);
  const Ref<SerializableBean> before = std::exchange(fetched.record, record);
  fetched.isDamaged = false;
  if (before && !record) removed(*before);
}

int SharedKind::nextId() const { return nextNumber({"last id", name}); }

int SharedKind::count(const Key& list, int64_t from) const {
  Transaction::current().write(*this);
  return int(runningFile().number("SELECT count(*) FROM listing WHERE kind = ? AND list = ? AND rank >= ?", name,
                                  list.text, from));
}

void SharedKind::keepOnly(const Key& list, int most) const {
  for (const std::string& key : keys(list, {.skip = most})) put(key, nullptr);
}

bool SharedKind::removeSome(const Key& list) const {
  constexpr int some = 20;
  const std::vector<std::string> found = keys(list, {.most = some});
  for (const std::string& key : found) put(key, nullptr);
  return !found.empty();
}

void SharedKind::rebuildLists() const {
  for (const std::string& key : firstColumn(runningFile().ask("SELECT key FROM shared WHERE kind = ?", name)))
    Transaction::current().fetch(*this, key).saved.clear();
}

std::vector<std::string> SharedKind::keys(const Key& list, const Page& page) const {
  Transaction::current().write(*this);
  return firstColumn(listed(name, list, page));
}

std::vector<std::string> SharedKind::keysOfListsWith(const Key& family, const std::string& part, int most) const {
  Transaction::current().write(*this);
  std::string behindFamily = family.text;
  ++behindFamily.back();
  return firstColumn(
      runningFile().ask("SELECT key FROM listing WHERE kind = ?1 AND list > ?2 AND list < ?3 AND "
                        "instr(lower(substr(list, length(?2) + 1)), lower(?4)) "
                        "ORDER BY list = ?2 || ?4 || '/' DESC, rank < 0, length(list), rank DESC LIMIT ?5",
                        name, family.text, behindFamily, keyPart(part), std::max(most, 0)));
}

// ---- counters

int64_t counted(const Key& key) { return runningFile().number("SELECT value FROM counter WHERE key = ?", key.text); }

int64_t countUp(const Key& key, int64_t by) {
  const int64_t value = counted(key) + by;
  runningFile().run("REPLACE INTO counter VALUES (?, ?)", key.text, value);
  return value;
}

bool firstTimeForGood(const Key& key) {
  Transaction::current().lastingMarks.push_back(key.text);
  return firstTime(key);
}

int nextNumber(const Key& key) {
  // `highest` leaves enough numbers even if the clock is decades ahead.
  constexpr int64_t from2020 = 1'577'836'800, highest = INT_MAX / 2;
  const int64_t seconds = std::min(Clock::now() / kSecond - from2020, highest);
  return int(countUp(key, std::max<int64_t>(seconds - counted(key), 1)));
}

// ---- rankings: lists without records

static const std::string kScores = "score";

void Ranking::set(int id, int64_t score) const {
  runningFile().run("REPLACE INTO listing VALUES (?, ?, ?, ?)", kScores, name_.text, std::to_string(id), score);
}

void Ranking::remove(int id) const {
  runningFile().run("DELETE FROM listing WHERE kind = ? AND list = ? AND key = ?", kScores, name_.text,
                    std::to_string(id));
}

int64_t Ranking::scoreOf(int id) const {
  return runningFile().number("SELECT rank FROM listing WHERE kind = ? AND list = ? AND key = ?", kScores, name_.text,
                              std::to_string(id));
}

std::vector<Ranking::Entry> Ranking::list(const Page& page) const {
  std::vector<Entry> entries;
  for (Query rows = listed(kScores, name_, page); rows.next();)
    entries.push_back({parseInt(rows.bytes(0)), rows.number(1)});
  return entries;
}

}  // namespace game::server
