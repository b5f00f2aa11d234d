// The work of one request. Everything that it fetches is saved together, or undone together.
#pragma once
#include <functional>
#include <set>
#include <vector>

#include "defs/server_time.h"
#include "model/girls/staff_formulas.h"
#include "server/core/store.h"

namespace game {
struct GameData;
}

namespace game::server {

class SharedKind;

// It also tells the formulas for girls which player a girl belongs to.
class Transaction : public StaffOwner {
 public:
  explicit Transaction(Store& store);
  ~Transaction();  // undoes what wasn't committed, in the file and in memory
  Transaction(const Transaction&) = delete;
  static Transaction& current();

  Database& file;

  // ---- accounts
  Account* fetch(int id);
  Account& add(Account made);
  void remove(int id);
  const std::set<int>& fetchedAccounts() const { return accounts_; }

  // ---- shared records
  struct Fetched {
    Ref<SerializableBean> record;  // null if there is none, or if it was removed
    std::string saved;             // the record as it is in the file
    bool isDamaged = false;        // it can't be read; it stays in the file unless it is replaced
  };
  Fetched& fetch(const SharedKind& kind, const std::string& key);
  void write(const SharedKind& kind);  // before lists are read, so that they show the changes

  // ---- committing
  struct Push {
    static constexpr int everybody = -1;
    int userId;
    std::string message;
  };
  std::vector<Push> pushes;               // sent after the commit
  std::vector<std::string> lastingMarks;  // counters that are set even if everything else is undone
  // Adds a step that runs when all records are written, while everything can still be undone.
  void atCommit(std::function<void()> step) { lastSteps_.push_back(std::move(step)); }
  bool hasBooked() const { return file.changes() != changesBefore_; }
  void commit();

 private:
  const GameData* playerOf(const UserStaff& girl) const;
  Ref<StaffBean> ownStaff(const Ref<UserStaff>& staff) const override;
  float energyAnHour(const UserStaff* staff) const override;
  float experienceAnHour(const UserStaff* staff) const override;

  ServerTime::OnServer clock_;  // for the rules that game and server share
  Store& store_;
  const StaffOwner* ownerBefore_;  // set again at the end; inside the game it is the game's own player
  std::set<int> accounts_;
  std::map<const SharedKind*, std::map<std::string, Fetched>> records_;
  std::vector<std::function<void()>> lastSteps_;
  int changesBefore_ = 0;
  bool committed_ = false;
};

}  // namespace game::server
