// The machine's clock may have been ahead, by hours or by months. Once it is corrected, all times that were saved
// meanwhile lie in the future: until that date girls would regain no energy, and ingredients would stay sold out. So
// all these times are moved back by the same amount.
//
// Times are recognised by their size, so no list of fields is needed: no other number or id is close to the current
// time, and nothing lasts longer than a month.
#include "server/core/clock_correction.h"

#include <set>

#include "common/durations.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/tables/class.h"
#include "server/core/calendar.h"
#include "server/core/shared.h"
#include "server/core/transaction.h"

namespace game::server {

static const Key kLastSaved = "last saved";
static constexpr std::string_view kCorrected = "times corrected";
static constexpr int64_t kLongestWait = 31 * kDay;

void noteClock() { setCounter(kLastSaved, Clock::now()); }

namespace {

class SetBack {
 public:
  explicit SetBack(int64_t latest) : ahead_(latest - now_), end_(latest + kLongestWait) {}

  void record(SerializableBean& record) {
    if (!done_.insert(&record).second) return;
    eachValue(record, [&](std::string_view, const Type& type, void* at) { value(type, at); });
  }

  void time(int64_t& time) const {
    if (now_ < time && time < end_) time -= ahead_;
  }

 private:
  void value(const Type& type, void* at) {
    if (type.kind == Kind::int64 && done_.insert(at).second) time(*static_cast<int64_t*>(at));
    if (type.kind == Kind::record)
      if (const auto& child = *static_cast<Ref<SerializableBean>*>(at)) record(*child);
    if (type.kind != Kind::list || type.handling->isNull(at)) return;
    char* items = static_cast<char*>(type.handling->items(at));
    for (int place = 0; place < type.handling->count(at); ++place)
      value(*type.element, items + size_t(place) * type.element->size);
  }

  int64_t now_ = Clock::now(), ahead_, end_;
  std::set<const void*> done_;  // values already visited: some records are in several lists or fields
};

}  // namespace

// Returns whether the record still has to be corrected, and marks it as done. The mark is saved together with the
// record, so that a server that was killed in between moves no time twice.
static bool isUncorrected(const Key& record, int64_t latest) { return firstTime({kCorrected, latest, record.text}); }

static void setBackPlayer(Store& store, int id, int64_t latest) {
  Transaction transaction(store);
  Account* account = store.find(id);
  if (!account || !isUncorrected({"account", id}, latest)) return;
  SetBack times(latest);
  times.record(*account->data);
  account->data->loginTime = 0;  // refuses to let a game reconnect, because its copy of the record has the wrong times
  for (auto& [name, value] : account->notes) times.time(value);
  store.save(*account);
  transaction.commit();
}

static void setBackShared(Store& store, const SharedKind& kind, const std::string& key, int64_t latest) {
  Transaction transaction(store);
  if (!isUncorrected({kind.name, key}, latest)) return;
  if (const auto record = transaction.fetch(kind, key).record) SetBack(latest).record(*record);
  transaction.commit();
}

// Records that can't be read are skipped, so that the other players can still play.
static void setBackRecords(Store& store, int64_t latest) {
  std::vector<int> players;
  for (Query rows = store.file.ask("SELECT id FROM account"); rows.next();) players.push_back(int(rows.number(0)));
  for (const int id : players) {
    guarded("a player's times", [&] { setBackPlayer(store, id, latest); });
    store.forget(id);
  }
  for (const SharedKind* kind : SharedKind::all()) {
    std::vector<std::string> keys;
    for (Query rows = store.file.ask("SELECT key FROM shared WHERE kind = ?", kind->name); rows.next();)
      keys.push_back(rows.bytes(0));
    for (const std::string& key : keys) guarded("shared times", [&] { setBackShared(store, *kind, key, latest); });
  }
}

// Must be called last, because it also moves back the time by which the server notices that its clock was ahead. If the
// server stops earlier, the next start corrects the remaining records.
static void setBackCounters(Store& store, int64_t latest) {
  const int64_t now = Clock::now();
  store.file.run("UPDATE counter SET value = value - ? WHERE value > ? AND value < ?", latest - now, now,
                 latest + kLongestWait);
  store.file.run("DELETE FROM counter WHERE key GLOB ? || '*'", Key(kCorrected).text);
}

bool correctSavedTimes(Store& store) {
  const int64_t latest = store.file.number("SELECT value FROM counter WHERE key = ?", kLastSaved.text);
  if (latest <= Clock::now() + kHour) return false;  // smaller corrections of a clock are normal
  if (weekOf(today()) < 0) return false;             // the year is wrong, as on a device whose battery was empty
  Log::write(Log::normal, "server: the clock was ahead; moving all saved times back");
  setBackRecords(store, latest);
  setBackCounters(store, latest);
  return true;
}

}  // namespace game::server
