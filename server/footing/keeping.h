// How each kind of item is kept in a player's record. The ledger has checked counts and ids before it books.
#pragma once
#include "protocol/message.h"
#include "server/footing/ledger.h"

namespace game::server {

class Keeping {
 public:
  static constexpr int64_t unlimited = INT64_MAX;
  virtual ~Keeping() = default;

  virtual int64_t held(Account& account, const Item& item) const { return 0; }
  virtual void take(Account& account, const Item& item) const {}
  virtual int codeWhenLacking() const { return Response::ERROR_NO_ENOUGH_ITEMS; }

  virtual int64_t room(Account& account, const Item& item) const { return unlimited; }
  virtual void put(Account& account, const Item& item, Granted& granted) const = 0;
  virtual int codeWhenFull() const { return Response::ERROR_OUT_OF_LIMIT; }
};

const Keeping& keepingOf(int type);  // refuses a kind that nobody can own
bool isKnown(const Item& item);
bool isOfTheContract(const Item& item);  // two of the odds and ends are no items, but go to the running season

// Without the ledger's checks, for those who make a record from nothing: her page in the collection comes with her.
Ref<UserStaff> hire(GameData& data, int staffId, int64_t uid, int star = 0);
void giveSkills(UserStaff& girl);               // those of her row that she lacks; the second waits for her awakening
void giveLastingCard(StorageFurniture& piece);  // a diamond tree bears for good; other pieces stay as they are
void addStack(GameData& data, const Item& item);

}  // namespace game::server
