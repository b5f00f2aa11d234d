// How one kind of item is kept in a player's record. The ledger checks counts and ids before it calls these methods.
#pragma once
#include "protocol/message.h"
#include "server/core/ledger.h"

namespace game::server {

class ItemStorage {
 public:
  static constexpr int64_t unlimited = INT64_MAX;
  virtual ~ItemStorage() = default;

  virtual int64_t held(Account& account, const Item& item) const { return 0; }
  virtual void take(Account& account, const Item& item) const {}
  virtual int codeWhenLacking() const { return Response::ERROR_NO_ENOUGH_ITEMS; }

  virtual int64_t room(Account& account, const Item& item) const { return unlimited; }
  virtual void put(Account& account, const Item& item, Granted& granted) const = 0;
  virtual int codeWhenFull() const { return Response::ERROR_OUT_OF_LIMIT; }
};

const ItemStorage& storageOf(int type);  // refuses a type that nobody can own
bool isKnown(const Item& item);
bool isOfTheContract(const Item& item);  // true for the two items that go to the running season of the contract

// These do without the ledger's checks, for code that creates new records. hire() also adds the girl to the album.
Ref<UserStaff> hire(GameData& data, int staffId, int64_t uid, int star = 0);
// Adds the skills from the girl's table row that she lacks. The second talent comes only after her awakening.
void giveSkills(UserStaff& girl);
void giveLastingCard(StorageFurniture& piece);  // makes a diamond tree last until 2099; leaves other pieces alone
void addStack(GameData& data, const Item& item);

}  // namespace game::server
