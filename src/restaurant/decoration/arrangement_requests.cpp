// Saving a rearranged room.
#include <unordered_map>

#include "api/kitchen.h"
#include "api/teaching.h"
#include "defs/c_object.h"
#include "engine/core/log.h"
#include "model/girls/staff_formulas.h"
#include "model/rules/furniture_deeds.h"
#include "protocol/storage.h"
#include "requests/net_sender.h"
#include "restaurant/decoration/furniture_requests.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/names/general.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"

namespace game::NetSender {

// ---- before and now

// Each of his pieces, with its copy or none.
static void compareFurniture(const std::function<void(const Ref<StorageFurniture>&, StorageFurniture*)>& look) {
  std::unordered_map<int64_t, StorageFurniture*> before;
  for (const Ref<StorageFurniture>& copy : pre_furniture) before.emplace(copy->uid, copy.get());
  for (const Ref<StorageFurniture>& piece : user->gameData->storageFurnitureList) look(piece, before[piece->uid]);
}

static FurnitureList changedPieces() {
  constexpr int64_t nobodys = -1;
  FurnitureList changed;
  compareFurniture([&](auto& piece, const StorageFurniture* before) {
    if (piece->uid != nobodys && !(before && before->sameAs(piece))) changed.add(piece);
  });
  return changed;
}

void prepareDataBeforeCafeArrangement() {
  pre_furniture.clear();
  Log::write(Log::normal, "保存场景状态！");
  addprepareDataBeforeCafeArrangement(user->gameData->storageFurnitureList);
}

void addprepareDataBeforeCafeArrangement(const FurnitureList& pieces) {
  for (const Ref<StorageFurniture>& piece : pieces) pre_furniture.add(piece->copy());
}

void reprepareDataBeforeCafeArrangement() {
  compareFurniture([](auto& piece, StorageFurniture* before) {
    if (before) before->tileX = piece->tileX, before->tileY = piece->tileY;
  });
}

bool needUpdateArrangement() { return !changedPieces().empty(); }
bool isArrangementSaved() { return pre_furniture.empty(); }

FurnitureList piecesBeforeTheirChange() {
  FurnitureList copies;
  compareFurniture([&](auto& piece, const StorageFurniture* before) {
    if (before && !before->sameAs(piece)) copies.add(before->copy());
  });
  return copies;
}

// One without a copy has come since, into the warehouse.
void restoreArrangement() {
  if (pre_furniture.empty()) return;
  compareFurniture([](auto& piece, const StorageFurniture* before) {
    if (before) piece->takePlaceOf(*before);
  });
}

// ---- saving

static void logChange(const StorageFurniture& piece, const StorageFurniture* before) {
  const auto cell = [](auto& at) { return std::to_string(at.tileX) + " " + std::to_string(at.tileY); };
  const std::string which = "uid=" + std::to_string(piece.uid) + " type=" + CObject::typeName.at(piece.type) +
                            " id=" + std::to_string(piece.id) + " loc=";
  Log::write(Log::normal, before ? "移动" + which + cell(*before) + " ->" + cell(piece) + " " +
                                       before->getDescription() + "->" + piece.getDescription()
                                 : "新增" + which + cell(piece) + " " + piece.getDescription());
}

static void reportSaved(const FurnitureList& changed) {
  const MapLayer* map = MapLayer::own();
  for (const Ref<StorageFurniture>& piece : changed) {
    if (const int monitor = FurnitureDeeds::ofArranging(piece->type); monitor != Monitor::nothing)
      user->did(monitor, 1, piece->id);
    if (JiaJu* cabinet = map && piece->type == F_ContainerDef::type ? map->getJiaJu(piece->uid) : nullptr)
      cabinet->wucai(0);
  }
  user->reportTotal(Monitor::popularityLimit, user->getGpLimit());
  for (const FurnitureDeeds::Total& total : FurnitureDeeds::totals)
    user->reportTotal(total.monitor, total.of(*user->gameData));
}

// He may have gone on rearranging until the answer came. Then the room as it was sent is the one to compare with.
static void noteSaved(const FurnitureList& sent) {
  if (const MapLayer* map = MapLayer::own(); map && map->configflag) map->jjconfignode->emptyHand();
  for (const Ref<StorageFurniture>& piece : sent) {
    removeFirstWith(pre_furniture, [&](auto& copy) { return copy.uid == piece->uid; });
    pre_furniture.add(piece);
  }
  if (!needUpdateArrangement()) pre_furniture.clear();
}

// Of a slow save he may have thought better, and have the stove up again. To the server it was away all the same: what
// was on it is lost, and its cook has another.
static void takeOverLosses(const FurnitureList& sent, const List<Ref<UserStaff>>& cooks) {
  const auto isUpAgain = [](const StorageFurniture& piece) {
    const Ref<StorageFurniture> now = user->gameData->getStorageFurniture(piece.uid);
    return piece.type == F_KitchenDef::type && piece.useType == StorageFurniture::NOT_IN_USE && now &&
           now->useType != StorageFurniture::NOT_IN_USE;
  };
  if (!anyWith(sent, isUpAgain)) return;
  for (const Ref<UserStaff>& cook : cooks) Posts::takePost(cook);
  send_UpdateKitchenState();
}

// The copies stay even if he says no: without them he could never save again.
static void offerToSaveAgain(callbackInt callInt, int blueprintId) {
  const auto& words = rowOf(DialogText::sendAgain);
  UIHelp::showTip(words[0], words[1], words[2], [=](int button) {
    if (button == Tip::TIP_CONFIRM) sendUpdateFurnitures(callInt, blueprintId);
    if (button == Tip::TIP_CANCEL) callBack(callInt, Callback::FAILED);
  });
}

static void nothingToSave(const callbackInt& callInt) {
  pre_furniture.clear();
  callBack(callInt, Callback::SUCCESS);
}

void sendUpdateFurnitures(callbackInt callInt, int blueprintId) {
  for (const int step : {TutorialStep::buysTable, TutorialStep::arranges, TutorialStep::buysOrnaments})
    if (Teaching::isTutorialAt(step)) return nothingToSave(callInt);
  if (pre_furniture.empty()) return callBack(callInt, Callback::FAILED);
  const FurnitureList changed = rowsWith(changedPieces(), [](auto& piece) { return piece.uid >= 0; });
  if (changed.empty()) return nothingToSave(callInt);
  for (const auto& piece : changed) logChange(*piece, UserBean::getFurnitureFrom(pre_furniture, piece->uid).get());
  Log::write(Log::normal, "共需提交" + std::to_string(changed.size()) + "个变化的装饰。");

  FurnitureList sent;
  for (const auto& piece : changed) sent.add(piece->copy());
  const auto request = make<UpdateFurnituresRequest>();
  request->list = sent;
  request->blueprintId = blueprintId;
  ask(request, Busy{0, 10000}, [=](UpdateFurnituresResponse& reply) {
    switch (reply.code) {
      case Response::SUCCESS:
        PomFormula::fixFinish(reply.cms);
        noteSaved(sent);
        user->syncUserStaffs(reply.changedStaffs);
        takeOverLosses(sent, reply.changedStaffs);
        callBack(callInt, Callback::SUCCESS);
        return reportSaved(changed);
      case UpdateFurnituresResponse::ERROR_KITCHEN_OUT_OF_LIMIT:
        callBack(callInt, Callback::FAILED);
        return UIHelp::showToast(wordsOf(ExpansionText::tooManyStoves));
      case Response::FAILED: callBack(callInt, Callback::FAILED); return offerToSaveAgain(callInt, blueprintId);
    }
  });
}

}  // namespace game::NetSender
