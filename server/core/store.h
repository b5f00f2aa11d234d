// All accounts, in the file, and those in use also in memory. Answers get them by `player`.
#pragma once
#include <functional>
#include <memory>

#include "server/core/account.h"
#include "server/core/database.h"

namespace game {
struct Type;
}

namespace game::server {

class Store {
 public:
  explicit Store(const std::string& folder) : file(folder) {}

  Database file;

  bool isInMemory(int id) const { return held_.contains(id); }
  Account* find(int id);  // null if there is none; throws if the record is damaged
  Account& add(Account account);
  bool save(const Account& account);  // false if nothing had changed
  void forget(int id) { held_.erase(id); }
  void forgetUnused();  // frees memory; call it only between transactions

 private:
  struct Held {
    Account account;
    std::string saved;  // the record as it is in the file
    int64_t used = 0;
  };
  std::map<int, Held> held_;
};

// A record in the game's own encoding. Reading throws unless all the bytes are valid; `what` names the record in the
// log.
std::string bytesOf(SerializableBean& record);
void readWhole(std::string_view bytes, SerializableBean& record, const std::string& what);

// Calls `work` for each field that is saved, inherited ones included. `at` points to the value, which may be changed.
void eachValue(SerializableBean& record,
               const std::function<void(std::string_view name, const Type& type, void* at)>& work);

template <class T>
Ref<T> copyOf(T& record) {
  const auto copy = make<T>();
  readWhole(bytesOf(record), *copy, "a copy");
  return copy;
}

}  // namespace game::server
