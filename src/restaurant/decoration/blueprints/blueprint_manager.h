// The player's own and collected blueprints. The player's record only has their ids; each blueprint is fetched when it
// is first shown.
#pragma once
#include "api/callback.h"
#include "model/beans/belongings/blueprint.h"

namespace game {

struct GameDataBlueprintBlock;

GameDataBlueprintBlock& ownBlueprints();
bool hasFreeBlueprintSlot();

class PomBluePrintManager : public Record {
 public:
  static Ref<PomBluePrintManager> getInstance();
  void clear();

  // Calls back with the blueprint, but never if the server doesn't send it.
  void getMineBluePrint(int pomBluePrintId, callbackObj callObj);
  void setMineBluePrint(const Ref<PomBlueprint>& bluePrint);
  bool addMineBluePrint(const Ref<PomBlueprint>& bluePrint);  // false if all slots are taken
  void delMineBluePrint(const Ref<PomBlueprint>& bluePrint);

  void getCollectBluePrint(int pomBluePrintId, callbackObj callObj);
  void setCollectBluePrint(const Ref<PomBlueprint>& bluePrint);
  void addCollectBluePrint(const Ref<PomBlueprint>& bluePrint);
  void delCollectBluePrint(const Ref<PomBlueprint>& bluePrint);

  static inline Ref<PomBluePrintManager> instance;
  List<Ref<PomBlueprint>> mineBluePrints, mineCollectPrints;  // one for each id; null until it is fetched
};

}  // namespace game
