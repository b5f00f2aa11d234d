#include "server/core/transaction.h"

#include "model/girls/staff_bean.h"
#include "model/rules/rest.h"
#include "server/core/profiles.h"
#include "server/core/shared.h"
#include "server/core/steps.h"
#include "server/town/town.h"

namespace game::server {

static Transaction* runningTransaction = nullptr;

Transaction::Transaction(Store& store) : file(store.file), store_(store) {
  if (runningTransaction) fail("a transaction is already running");
  file.run("BEGIN");
  changesBefore_ = file.changes();
  runningTransaction = this;
  ownerBefore_ = std::exchange(staffOwner, this);
}

// To undo changes in accounts, they are removed from memory. The next request reads them from the file.
Transaction::~Transaction() {
  runningTransaction = nullptr;
  staffOwner = ownerBefore_;
  if (committed_) return;
  file.rollBack();
  for (int id : accounts_) store_.forget(id);
  guarded("marks", [&] {
    for (const std::string& mark : lastingMarks) file.run("REPLACE INTO counter VALUES (?, 1)", mark);
  });
}

Transaction& Transaction::current() {
  if (!runningTransaction) fail("the server's data can be used only inside a transaction");
  return *runningTransaction;
}

// ---- accounts

Account* Transaction::fetch(int id) {
  const bool wasInMemory = store_.isInMemory(id);
  if (!wasInMemory && residentOf(id) && !guarded("the town", [&] { store_.find(id); })) return &remakeResident(id);
  Account* account = store_.find(id);
  if (!account || !accounts_.insert(id).second) return account;
  try {
    if (!wasInMemory) runSteps(Moment::loaded, *account);
    catchUp(*account);
  } catch (const std::exception&) {  // the caller may go on, and must not save an account that is half up to date
    accounts_.erase(id);
    store_.forget(id);
    throw;
  }
  return account;
}

const GameData* Transaction::playerOf(const UserStaff& girl) const {
  for (int id : accounts_)
    if (const GameData& data = *store_.find(id)->data; data.getStaff(girl.uid)) return &data;
  return nullptr;
}

Ref<StaffBean> Transaction::ownStaff(const Ref<UserStaff>& staff) const {
  if (!playerOf(*staff)) return nullptr;
  const auto girl = make<StaffBean>();
  girl->setProperty(staff);  // copies everything that skills depend on
  return girl;
}

float Transaction::energyAnHour(const UserStaff* staff) const {
  const GameData* player = staff ? playerOf(*staff) : nullptr;
  return player ? Rest::energyAnHour(*player) : 0;
}

float Transaction::experienceAnHour(const UserStaff* staff) const {
  const GameData* player = staff ? playerOf(*staff) : nullptr;
  return player ? Rest::experienceAnHour(*player) : 0;
}

Account& Transaction::add(Account made) {
  Account& account = store_.add(std::move(made));
  accounts_.insert(account.id);
  runSteps(Moment::created, account);
  runSteps(Moment::loaded, account);
  catchUp(account);
  return account;
}

void Transaction::remove(int id) {
  file.run("DELETE FROM account WHERE id = ?", id);
  accounts_.erase(id);
  store_.forget(id);
}

// ---- shared records

Transaction::Fetched& Transaction::fetch(const SharedKind& kind, const std::string& key) {
  auto& ofKind = records_[&kind];
  if (const auto known = ofKind.find(key); known != ofKind.end()) return known->second;
  Fetched fetched;
  if (Query row = file.ask("SELECT record FROM shared WHERE kind = ? AND key = ?", kind.name, key); row.next()) {
    fetched = {kind.blank(), row.bytes(0)};
    fetched.isDamaged =
        !guarded("shared", [&] { readWhole(fetched.saved, *fetched.record, "the " + kind.name + " " + key); });
    if (fetched.isDamaged) fetched.record = nullptr;
  }
  return ofKind[key] = std::move(fetched);
}

void Transaction::write(const SharedKind& kind) {
  for (auto& [key, fetched] : records_[&kind]) {
    if (fetched.isDamaged) continue;
    std::string now = fetched.record ? bytesOf(*fetched.record) : "";
    if (now == fetched.saved) continue;
    file.run("DELETE FROM listing WHERE kind = ? AND key = ?", kind.name, key);
    if (fetched.record) {
      file.run("REPLACE INTO shared VALUES (?, ?, ?)", kind.name, key, Blob{now});
      for (const Listing& listing : kind.listingsOf(*fetched.record))
        file.run("REPLACE INTO listing VALUES (?, ?, ?, ?)", kind.name, listing.list.text, key, listing.rank);
    } else {
      file.run("DELETE FROM shared WHERE kind = ? AND key = ?", kind.name, key);
    }
    fetched.saved = std::move(now);
  }
}

// ---- committing

void Transaction::commit() {
  for (int id : accounts_) {
    const Account& account = *store_.find(id);
    if (store_.save(account)) renewProfile(account);
  }
  for (const auto& [kind, fetched] : records_) write(*kind);
  for (const auto& step : lastSteps_) step();
  file.run("COMMIT");
  committed_ = true;
}

}  // namespace game::server
