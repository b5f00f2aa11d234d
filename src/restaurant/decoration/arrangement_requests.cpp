// Saving a rearranged room.
#include <map>
#include <unordered_map>

#include "api/kitchen.h"
#include "api/teaching.h"
#include "defs/c_object.h"
#include "engine/core/log.h"
#include "model/rules/furniture_actions.h"
#include "player/own_formulas.h"
#include "protocol/storage.h"
#include "requests/at_logout.h"
#include "requests/login.h"
#include "restaurant/decoration/furniture_requests.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/names/general.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"

namespace game {

static int rearrangings = 0;  // how often the player has begun to rearrange the room

std::function<bool()> Decoration::isSameRearranging() {
  return [which = rearrangings] {
    const MapLayer* map = MapLayer::own();
    return which == rearrangings && map && map->arranging.configflag;
  };
}

}  // namespace game

namespace game::NetSender {

// ---- what was sent. The player may give up the changes while they are still being saved, and begin anew.

// The message number of the last save. If two saves contain the same piece, the later one counts.
static int newestSave = 0;

// The pieces that any save has contained, as the server had them at its last reply, or null. Each further save contains
// them again, until the server has accepted the room as it is.
static std::map<int64_t, Ref<StorageFurniture>> atServer;
static const AtLogout forgetSaves([] { atServer.clear(); });

static bool isAtServer(const StorageFurniture& piece) {
  const auto known = atServer.find(piece.uid);
  return known != atServer.end() && known->second && piece.sameAs(known->second);
}

// ---- comparing with the room from before

// Calls `look` with each of the player's pieces and its copy from before, or null.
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

static FurnitureList sentPieces() {
  return rowsWith(user->gameData->storageFurnitureList, [](auto& piece) { return atServer.contains(piece.uid); });
}

static FurnitureList piecesToSave() {
  FurnitureList pieces = sentPieces();
  pieces.addAll(rowsWith(changedPieces(), [](auto& piece) { return !atServer.contains(piece.uid); }));
  return pieces;
}

void prepareDataBeforeCafeArrangement() {
  ++rearrangings;
  pre_furniture.clear();
  Log::write(Log::normal, "保存场景状态！");
  addprepareDataBeforeCafeArrangement(user->gameData->storageFurnitureList);
}

void addprepareDataBeforeCafeArrangement(const FurnitureList& pieces) {
  for (const Ref<StorageFurniture>& piece : pieces) pre_furniture.add(piece->copy());
}

void reprepareDataBeforeCafeArrangement() {
  compareFurniture([](auto& piece, StorageFurniture* before) {
    if (!before) return;
    before->tileX = piece->tileX;
    before->tileY = piece->tileY;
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

// ---- saving

static void logChange(const StorageFurniture& piece, const StorageFurniture* before) {
  const auto cell = [](auto& at) { return std::to_string(at.tileX) + " " + std::to_string(at.tileY); };
  const std::string which = "uid=" + std::to_string(piece.uid) + " type=" + CObject::typeName.at(piece.type) +
                            " id=" + std::to_string(piece.id) + " loc=";
  Log::write(Log::normal, before ? "移动" + which + cell(*before) + " ->" + cell(piece) + " " +
                                       before->getDescription() + "->" + piece.getDescription()
                                 : "新增" + which + cell(piece) + " " + piece.getDescription());
}

static void clearCabinets(const FurnitureList& sent) {
  const MapLayer* map = MapLayer::own();
  for (const Ref<StorageFurniture>& piece : sent)
    if (JiaJu* cabinet = map && piece->type == F_ContainerDef::type ? map->getJiaJu(piece->uid) : nullptr)
      cabinet->wucai(0);
}

// If the player has put a stove away and up again, the server still counts it as put away: what was on it is lost, and
// its cook has another stove. Shows that on the map.
static void takeOverLosses(const FurnitureList& sent, bool isGivenUp) {
  const auto hasMoved = [=](const StorageFurniture& piece) {
    const Ref<StorageFurniture> now = user->gameData->getStorageFurniture(piece.uid);
    const bool isUpAgain = !piece.isPutUp() && now && now->useType != piece.useType;
    return piece.type == F_KitchenDef::type && (isGivenUp || isUpAgain);
  };
  if (!anyWith(sent, hasMoved)) return;
  MapLayer* map = MapLayer::own();
  for (const Ref<StaffBean>& girl : user->girls.staffList.copy()) {
    const People* figure = map ? map->getFuWuYuan(girl) : nullptr;
    if (figure && figure->chushidechufang.get() != Posts::stoveOf(*map, *girl))
      map->zhuanhang(girl, girl->getWorkType());
  }
  send_UpdateKitchenState();
}

// Sends pieces to the server. The records are brought up to date here; everything else that follows from the reply is
// left to `then`.
static void sendChanges(const FurnitureList& pieces, int blueprintId, Busy busy,
                        const std::function<void(UpdateFurnituresResponse& reply, bool isNewest)>& then) {
  FurnitureList sent;
  for (const Ref<StorageFurniture>& piece : pieces) {
    sent.add(piece->copy());
    atServer.try_emplace(piece->uid, PlayerFurniture::getFurnitureFrom(pre_furniture, piece->uid));
  }
  const auto request = make<UpdateFurnituresRequest>();
  request->list = sent;
  request->blueprintId = blueprintId;
  ask(request, busy, [=, goesOn = Decoration::isSameRearranging()](UpdateFurnituresResponse& reply) {
    const bool isNewest = reply.msgId == newestSave;
    if (reply.code != Response::SUCCESS) return then(reply, isNewest);
    const FurnitureList moved = rowsWith(sent, [](auto& piece) { return !isAtServer(piece); });
    for (const Ref<StorageFurniture>& piece : sent) atServer[piece->uid] = piece;
    PomFormula::fixFinish(reply.cms);
    user->girls.syncUserStaffs(reply.changedStaffs);
    takeOverLosses(sent, !goesOn());
    then(reply, isNewest);
    for (const Ref<StorageFurniture>& piece : moved) FurnitureActions::countArranged(*user, *piece);
  });
  newestSave = std::max(newestSave, request->msgId);
}

// Puts every piece back to where its copy is. A piece without a copy is newer, and lies in the warehouse. What was sent
// before may have reached the server, or still reach it, so the restored room is sent at once.
void restoreArrangement() {
  if (pre_furniture.empty()) return;
  compareFurniture([](auto& piece, const StorageFurniture* before) {
    if (before) piece->copyPositionFrom(*before);
  });
  constexpr int noBlueprint = -1;
  const FurnitureList sent = sentPieces();
  if (sent.empty() || !isOnlogin) return;
  sendChanges(sent, noBlueprint, inBackground, [](UpdateFurnituresResponse& reply, bool isNewest) {
    if (isNewest && reply.code == Response::SUCCESS) atServer.clear();
  });
}

// Forgets the copies, unless the player has changed more since the save was sent.
static void noteSaved() {
  MapLayer::own()->arranging.jjconfignode->putDownOrReturn();
  if (anyWith(piecesToSave(), [](auto& piece) { return !isAtServer(piece); })) return;
  pre_furniture.clear();
  atServer.clear();
}

// A refused save has changed nothing on the server, so its pieces needn't be sent again.
static void noteRefused() {
  std::erase_if(atServer, [](const auto& sent) {
    const Ref<StorageFurniture> before = PlayerFurniture::getFurnitureFrom(pre_furniture, sent.first);
    return before && sent.second ? before->sameAs(sent.second) : before == sent.second;
  });
}

// Keeps the copies even if the player declines: the next save compares against them.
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
  const FurnitureList changed = rowsWith(piecesToSave(), [](auto& piece) { return piece.uid >= 0; });
  if (changed.empty()) return nothingToSave(callInt);
  for (const auto& piece : changed)
    logChange(*piece, PlayerFurniture::getFurnitureFrom(pre_furniture, piece->uid).get());
  Log::write(Log::normal, "共需提交" + std::to_string(changed.size()) + "个变化的装饰。");

  const auto onReply = [=, goesOn = Decoration::isSameRearranging()](UpdateFurnituresResponse& reply, bool isNewest) {
    if (isNewest && reply.code != Response::SUCCESS) noteRefused();
    if (!goesOn()) {
      reply.wasExplained = true;  // this rearranging is over, so the player isn't told of the error
      return;
    }
    switch (reply.code) {
      case Response::SUCCESS:
        if (isNewest) noteSaved();
        callBack(callInt, Callback::SUCCESS);
        return clearCabinets(changed);
      case UpdateFurnituresResponse::ERROR_KITCHEN_OUT_OF_LIMIT:
        callBack(callInt, Callback::FAILED);
        return explain(reply, textOf(ExpansionText::tooManyStoves));
      case Response::FAILED:
        reply.wasExplained = true;  // the question below tells the player
        callBack(callInt, Callback::FAILED);
        return offerToSaveAgain(callInt, blueprintId);
    }
  };
  sendChanges(changed, blueprintId, visibleAtOnceUpToTenSeconds, onReply);
}

}  // namespace game::NetSender
