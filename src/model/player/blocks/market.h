// A player's record: the market.
#pragma once
#include "model/beans/belongings/shops.h"
#include "model/player/blocks/base.h"

namespace game {

struct GameDataMarketBlock : GameDataBaseBlock {
  int max = 5;                // how many places the player's stall has, up to 10
  bool inviteUnlock = false;  // whether the stall has one more place, for invitations
  int level = 1;
  int64_t nextAdTime = 0;                         // from when the player can advertise goods again
  Ref<PomMarket> tavrMarket = make<PomMarket>();  // the stall of the town; stored, no effect
  List<Ref<PomMarketItem>> tavrMarketItemList;    // what the town sells
  int64_t tavrMarketNextUpdateTime = 0;           // when the town sells other goods

  int unlockCount() const { return max + (inviteUnlock ? 1 : 0); }

  int getMax() const { return max; }
  void setMax(int value) { max = value; }
  bool isInviteUnlock() const { return inviteUnlock; }
  void setInviteUnlock(bool value) { inviteUnlock = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  int64_t getNextAdTime() const { return nextAdTime; }
  void setNextAdTime(int64_t value) { nextAdTime = value; }
  Ref<PomMarket> getTavrMarket() const { return tavrMarket; }
  void setTavrMarket(const Ref<PomMarket>& value) { tavrMarket = value; }
  List<Ref<PomMarketItem>> getTavrMarketItemList() const { return tavrMarketItemList; }
  void setTavrMarketItemList(const List<Ref<PomMarketItem>>& value) { tavrMarketItemList = value; }
  int64_t getTavrMarketNextUpdateTime() const { return tavrMarketNextUpdateTime; }
  void setTavrMarketNextUpdateTime(int64_t value) { tavrMarketNextUpdateTime = value; }
};

}  // namespace game
