// Records that belong to no single account: mails, families, stalls, chat lines. Each has a kind and a key.
//
//   inline const Shared<Lot> lots("lot", [](const Lot& lot) -> Listings {
//     return {{{"of", lot.seller}, lot.time}, {{"item", lot.type, lot.id}, lot.price}};
//   });
//   lots.list({"of", seller.id}, {.most = 20})
//
// A record that was found may be changed in place: it is saved with the answer, and its lists are updated.
#pragma once
#include <climits>
#include <functional>
#include <string>
#include <vector>

#include "wire/serializable_bean.h"

namespace game::server {

// A key made of numbers and texts: 17, "world", {"of", userId}.
struct Key {
  template <class... Parts>
    requires((std::integral<Parts> || std::convertible_to<Parts, std::string_view>) && ...)
  Key(const Parts&... parts) {
    (add(parts), ...);
  }
  std::string text;

 private:
  void add(int64_t number) { add(std::to_string(number)); }
  void add(std::string_view part);
};

// A list that a record is in, and the rank that gives its place there.
struct Listing {
  Key list;
  int64_t rank = 0;
};
using Listings = std::vector<Listing>;

// Selects part of a list. The highest rank comes first, e.g. the newest or the best.
struct Page {
  int most = INT_MAX;
  int skip = 0;
  bool lowestFirst = false;
  int64_t from = INT64_MIN, to = INT64_MAX;  // range of ranks, both ends included
};

// The part of `Shared` that doesn't depend on the records' class.
class SharedKind {
 public:
  const std::string name;
  const std::function<Ref<SerializableBean>()> blank;
  const std::function<Listings(const SerializableBean&)> listingsOf;
  const std::function<void(const SerializableBean&)> removed;

  void remove(const Key& key) const { put(key.text, nullptr); }
  bool isDamaged(const Key& key) const;                        // it can't be read: `find` throws, and lists skip it
  int nextId() const;                                          // see `nextNumber`
  int count(const Key& list, int64_t from = INT64_MIN) const;  // records with at least this rank
  void keepOnly(const Key& list, int most) const;              // removes all but the `most` of highest rank
  bool removeSome(const Key& list) const;                      // removes up to 20; false if there were none
  void rebuildLists() const;                                   // after adding a list: puts existing records into it
  static std::vector<const SharedKind*>& all();                // each file adds its kinds before main()

 protected:
  SharedKind(std::string name, decltype(blank) blank, decltype(listingsOf) listingsOf, decltype(removed) removed)
      : name(std::move(name)), blank(std::move(blank)), listingsOf(std::move(listingsOf)), removed(std::move(removed)) {
    all().push_back(this);
  }
  Ref<SerializableBean> get(const std::string& key) const;
  Ref<SerializableBean> getIfSound(const std::string& key) const;
  void put(const std::string& key, const Ref<SerializableBean>& record) const;
  std::vector<std::string> keys(const Key& list, const Page& page) const;
  std::vector<std::string> keysOfListsWith(const Key& family, const std::string& part, int most) const;
};

// One kind of shared record. There is one object for each kind, and it lives as long as the program.
template <class T>
class Shared : public SharedKind {
 public:
  // `removed` is called with each record that is removed, to remove what belongs to it.
  explicit Shared(std::string name, Listings (*index)(const T&) = nullptr, void (*removed)(const T&) = nullptr)
      : SharedKind(
            std::move(name), [] { return make<T>(); },
            [index](const SerializableBean& record) {
              return index ? index(static_cast<const T&>(record)) : Listings();
            },
            [removed](const SerializableBean& record) {
              if (removed) removed(static_cast<const T&>(record));
            }) {}

  Ref<T> find(const Key& key) const { return get(key.text).template as<T>(); }
  T& put(const Key& key, const Ref<T>& record) const {  // replaces the existing record, if any
    SharedKind::put(key.text, record);
    return *record;
  }
  T& findOrAdd(const Key& key) const {
    const Ref<T> found = find(key);
    return found ? *found : put(key, make<T>());
  }

  List<Ref<T>> list(const Key& list, const Page& page = {}) const { return all(keys(list, page)); }
  // Finds the records in lists {family, text} whose text contains `part`, ignoring case. Exact matches come first, then
  // the shortest texts. Records with a negative rank come last.
  List<Ref<T>> search(const Key& family, const std::string& part, int most) const {
    return all(keysOfListsWith(family, part, most));
  }

 private:
  List<Ref<T>> all(const std::vector<std::string>& keys) const {
    List<Ref<T>> records;
    for (const std::string& key : keys)
      if (const auto record = getIfSound(key)) records.add(record.template as<T>());
    return records;
  }
};

// ---- counters and marks, saved and undone like everything else

int64_t counted(const Key& key);
int64_t countUp(const Key& key, int64_t by = 1);  // returns the new value
inline void setCounter(const Key& key, int64_t value) { countUp(key, value - counted(key)); }
inline bool firstTime(const Key& key) { return countUp(key) == 1; }  // true only once for each key
bool firstTimeForGood(const Key& key);  // the same, but the mark stays even if the request is refused
// Returns a new number, higher than all before. Players' devices and the operator's settings remember some of them, but
// restoring a backup takes every counter back. It doesn't take back the clock, so this number is at least the seconds
// since 2020: whatever is made after the restore is new to everybody.
int nextNumber(const Key& key);

// Scores of players or families: Ranking({"flowers", weekOf(now)}).add(userId, 99).
class Ranking {
 public:
  struct Entry {
    int id;
    int64_t score;
  };
  explicit Ranking(Key name) : name_(std::move(name)) {}

  void set(int id, int64_t score) const;
  void add(int id, int64_t points) const { set(id, scoreOf(id) + points); }
  void remove(int id) const;
  int64_t scoreOf(int id) const;
  std::vector<Entry> list(const Page& page = {}) const;

 private:
  Key name_;
};

}  // namespace game::server
