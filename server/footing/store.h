// Where accounts are kept: all in the file, and those in use in memory too. Answers reach it through `player`.
#pragma once
#include <functional>
#include <memory>

#include "server/footing/account.h"
#include "server/footing/database.h"

namespace game {
struct Type;
}

namespace game::server {

class Store {
 public:
  explicit Store(const std::string& folder) : file(folder) {}

  Database file;

  bool isInMemory(int id) const { return held_.contains(id); }
  Account* find(int id);  // throws when its record is damaged
  Account& add(Account account);
  bool save(const Account& account);  // false when nothing had changed
  void forget(int id) { held_.erase(id); }
  void forgetUnused();  // between two transactions

 private:
  struct Held {
    Account account;
    std::string saved;  // as it stands in the file
    int64_t used = 0;
  };
  std::map<int, Held> held_;
};

// A record in the game's own encoding. Reading throws unless all of it is sound; `what` names it in the log.
std::string bytesOf(SerializableBean& record);
void readWhole(std::string_view bytes, SerializableBean& record, const std::string& what);

// All that a record keeps, its own and inherited. What is inside it can be changed in place.
void eachValue(SerializableBean& record,
               const std::function<void(std::string_view name, const Type& type, void* at)>& work);

template <class T>
Ref<T> copyOf(T& record) {
  const auto copy = make<T>();
  readWhole(bytesOf(record), *copy, "a copy");
  return copy;
}

}  // namespace game::server
