// One request's work: all that it fetches is saved together, or put back together.
#pragma once
#include <functional>
#include <set>
#include <vector>

#include "model/girls/staff_formulas.h"
#include "server/footing/store.h"

namespace game {
struct GameData;
}

namespace game::server {

class SharedKind;

// It also tells the girls' formulas whose girl she is.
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
    Ref<SerializableBean> record;  // none: there is none, or no longer
    std::string saved;             // as it stands in the file
    bool isDamaged = false;        // it can't be read, and stays as it is unless another takes its place
  };
  Fetched& fetch(const SharedKind& kind, const std::string& key);
  void write(const SharedKind& kind);  // so that its lists show what has changed

  // ---- its end
  struct Push {
    static constexpr int everybody = -1;
    int userId;
    std::string message;
  };
  std::vector<Push> pushes;  // they leave after the commit
  // When all records are written, and all can still be undone.
  void atCommit(std::function<void()> step) { lastSteps_.push_back(std::move(step)); }
  bool hasBooked() const { return file.changes() != changesBefore_; }
  void commit();

 private:
  const GameData* playerOf(const UserStaff& girl) const;
  Ref<StaffBean> ownStaff(const Ref<UserStaff>& staff) const override;
  float energyAnHour(const UserStaff* staff) const override;
  float experienceAnHour(const UserStaff* staff) const override;

  Store& store_;
  const StaffOwner* ownerBefore_;  // inside the game, its own player
  std::set<int> accounts_;
  std::map<const SharedKind*, std::map<std::string, Fetched>> records_;
  std::vector<std::function<void()>> lastSteps_;
  int changesBefore_ = 0;
  bool committed_ = false;
};

}  // namespace game::server
