#include "restaurant/decoration/blueprints/blueprint_manager.h"

#include "api/blueprints.h"
#include "defs/rows/restaurant.h"
#include "engine/core/log.h"
#include "model/player/blocks/blueprints.h"
#include "player/user_bean.h"
#include "restaurant/decoration/blueprints/blueprint_requests.h"

namespace game {

GameDataBlueprintBlock& ownBlueprints() { return *UserBean::own()->gameData->blueprintBlock; }

bool hasFreeBlueprintSlot() {
  return ownBlueprints().mineIdList.size() < BlueprintLimitDef::getLimitCount(ownBlueprints().level);
}

void Blueprints::renewManager() {
  PomBluePrintManager::getInstance()->clear();
  PomBluePrintManager::getInstance();
}

Ref<PomBluePrintManager> PomBluePrintManager::getInstance() {
  if (instance) return instance;
  instance = make<PomBluePrintManager>();
  instance->mineBluePrints.raw().resize(size_t(ownBlueprints().mineIdList.size()));
  instance->mineCollectPrints.raw().resize(size_t(ownBlueprints().markIdList.size()));
  return instance;
}

void PomBluePrintManager::clear() {
  mineBluePrints.clear();
  mineCollectPrints.clear();
  instance = nullptr;
}

namespace {

// Ids and their blueprints. The two lists change together.
struct BlueprintFolder {
  List<int> ids;
  List<Ref<PomBlueprint>> slots;

  static BlueprintFolder own(const PomBluePrintManager& of) { return {ownBlueprints().mineIdList, of.mineBluePrints}; }
  static BlueprintFolder collected(const PomBluePrintManager& of) {
    return {ownBlueprints().markIdList, of.mineCollectPrints};
  }

  // Calls back with a blueprint, and fetches it if need be. The manager may have been replaced when the reply arrives,
  // so `keep` is called on the present one.
  void get(int id, void (PomBluePrintManager::*keep)(const Ref<PomBlueprint>&), const callbackObj& callObj) const {
    for (const Ref<PomBlueprint>& slot : slots)
      if (slot && slot->id == id) return callObj(slot);
    NetSender::send_BluePrint_Pull(List<int>{id}, [keep, callObj](const BlueprintList& found) {
      if (found.empty()) return;
      (*PomBluePrintManager::getInstance().*keep)(found[0]);
      callObj(found[0]);
    });
  }

  void set(const Ref<PomBlueprint>& blueprint) {
    const int place = ids.indexOf(blueprint->id);
    if (place >= 0)
      slots[place] = blueprint;
    else
      Log::write(Log::normal, "设置失败   没有找到我的图纸中的 blurId " + std::to_string(blueprint->id));
  }

  void add(const Ref<PomBlueprint>& blueprint) {
    ids.add(blueprint->id);
    slots.add(blueprint);
  }

  void remove(int id) {
    const int place = ids.indexOf(id);
    if (place < 0) return;
    ids.removeAt(place);
    slots.removeAt(place);
  }
};

}  // namespace

// ---- the player's own

void PomBluePrintManager::getMineBluePrint(int pomBluePrintId, callbackObj callObj) {
  BlueprintFolder::own(*this).get(pomBluePrintId, &PomBluePrintManager::setMineBluePrint, callObj);
}

void PomBluePrintManager::setMineBluePrint(const Ref<PomBlueprint>& bluePrint) {
  BlueprintFolder::own(*this).set(bluePrint);
}

bool PomBluePrintManager::addMineBluePrint(const Ref<PomBlueprint>& bluePrint) {
  if (!hasFreeBlueprintSlot()) return false;
  BlueprintFolder::own(*this).add(bluePrint);
  return true;
}

void PomBluePrintManager::delMineBluePrint(const Ref<PomBlueprint>& bluePrint) {
  BlueprintFolder::own(*this).remove(bluePrint->id);
}

// ---- collected ones

void PomBluePrintManager::getCollectBluePrint(int pomBluePrintId, callbackObj callObj) {
  BlueprintFolder::collected(*this).get(pomBluePrintId, &PomBluePrintManager::setCollectBluePrint, callObj);
}

void PomBluePrintManager::setCollectBluePrint(const Ref<PomBlueprint>& bluePrint) {
  BlueprintFolder::collected(*this).set(bluePrint);
}

void PomBluePrintManager::addCollectBluePrint(const Ref<PomBlueprint>& bluePrint) {
  BlueprintFolder::collected(*this).add(bluePrint);
}

void PomBluePrintManager::delCollectBluePrint(const Ref<PomBlueprint>& bluePrint) {
  BlueprintFolder::collected(*this).remove(bluePrint->id);
}

}  // namespace game
