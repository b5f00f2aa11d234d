// Messages to the player for the error codes that any reply can have.
#include <map>

#include "api/help.h"
#include "api/shelves.h"
#include "api/warehouse.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/items.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "model/player/blocks/storage.h"
#include "requests/client_helper.h"
#include "requests/login.h"
#include "requests/net_sender.h"
#include "requests/pushes.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/core/ui_feedback.h"

namespace game::NetSender {

// Returns the game's text for an error code, or else the server's.
static std::string textFor(const Response& reply) {
  static const std::map<int, std::string> known = {
      {Response::ERROR_NO_COINS, textOf(GeneralText::tooFewCoins)},
      {Response::ERROR_NO_FRIENDSHIP, textOf(GeneralText::tooLittleFriendship)},
      {Response::ERROR_OUT_OF_LIMIT, textOf(GeneralText::overTheLimit)},
      {Response::ERROR_CANT_UPDATE_CURRENCY, textOf(GeneralText::coinsNotTaken)},
      {Response::ERROR_NEED_RELOGIN, textOf(GeneralText::logInAgain)},
      {Response::ERROR_NOT_AVAILABLE, textOf(GeneralText::notAvailable)},
      {Response::ERROR_NO_AP, textOf(GeneralText::tooTired)},
      {Response::ERROR_NO_PERMISSION, "功能被禁"},
      {Response::ERROR_RES, textOf(GeneralText::brokenTemplate)},
      {Response::ERROR_NO_ENOUGH_ITEMS, textOf(GeneralText::tooFewItems)},
      {Response::ERROR_NO_CONTAINER_SPACE, textOf(GeneralText::cabinetsAreFull)},
      {Response::ERROR_NO_ENOUGH_FAMILY_GOLD, "家族资金不足"},
      {Response::ERROR_NO_ENOUGH_FAMILY_ITEM, "家族道具不足"},
      {Response::ERROR_NOT_IN_A_FAMILY, "你已经不在这个家族里了"},
      {Response::ERROR_1100, "金币出现不同步问题"},
      {Response::ERROR_1101, "钻石出现不同步问题"},
  };
  const auto found = known.find(reply.code);
  return found == known.end() ? reply.codeInfo : found->second;
}

// Returns a text that only helps developers. Refusals that players can meet need a text of their own above.
static std::string lineFor(const Response& reply) {
  switch (reply.code) {
    case Response::ERROR_WRONG_PARAM: return textOf(GeneralText::wrongParameter);
    case Response::ERROR_UNKNOWN: return textOf(GeneralText::unknownError);
    case Response::UNCERTAIN: return "error 1015";
  }
  return filled("未知错误  类型={0}  消息id={1}     错误码 = {2}   邀请码 = {3}   version={4}", reply.msgType,
                reply.msgId, reply.code, user->getPromoCode(), JniHandler::getInstance()->getVersionCode());
}

static void offerUpgrade(const std::string& question, void (*openUpgrade)()) {
  UIHelp::showTip_NoTitle(question, Lan::but_confirm, Lan::but_contle, ifConfirmed(openUpgrade));
}

void showDishStorageFull() {
  offerLargerDishStorage(textOf(GeneralText::enlargeDishStore), textOf(GeneralText::dishStoreIsFull));
}

void offerLargerDishStorage(const std::string& question, const std::string& whenLargest) {
  const int upgrades = user->gameData->storageBlock->addStorageLengthTimes;
  if (upgrades >= F_ShelfLimitDef::datas.size() - 1) return UIHelp::showToast(whenLargest);
  offerUpgrade(question, [] {
    if (!Shelves::isOpen()) {
      UIHelp::showGoodShelf();
      Shelves::showDishStore();
    }
    UIHelp::showGoodShelfUpgradeDialog(0, [](int) {});
  });
}

void showItemStorageFull() {
  const int level = user->gameData->storageBlock->itemStorageLevel;
  if (level >= PellixStatic::MAXLevel_StorageLimit) return UIHelp::showToast(textOf(GeneralText::itemStoreIsFull));
  offerUpgrade(textOf(GeneralText::enlargeItemStore), [] {
    constexpr int toTheWarehouse = 61;
    if (!Warehouse::isShown()) MonitorJumper::jump_ToID(toTheWarehouse, nullptr);
    UIHelp::showStoreItemLimitDialog([](int) {});
  });
}

bool accepted(const Response& reply) {
  if (reply.code == Response::SUCCESS) return true;
  explain(reply);
  return false;
}

bool accepted(const Response& reply, const std::map<int, std::string>& toasts) {
  if (const auto own = toasts.find(reply.code); own != toasts.end()) explain(reply, own->second);
  return accepted(reply);
}

void explain(const Response& reply) {
  if (!std::exchange(reply.wasExplained, true)) handleErrorCode(reply);
}

void explain(const Response& reply, const std::string& why) {
  const bool hasReason = reply.code == Response::FAILED && !reply.codeInfo.empty();
  if (!std::exchange(reply.wasExplained, true)) UIHelp::showToast(hasReason ? reply.codeInfo : why);
}

void handleErrorCode(const Response& response) {
  response.wasExplained = true;  // scripts call this function without accepted()
  // A screen can send its last request when the login has already ended. On the cover the player knows what to do.
  if (response.code == Response::ERROR_NEED_RELOGIN && !isOnlogin) return;
  switch (response.code) {
    case Response::ERROR_NO_CRYSTALS: return UIHelp::showCrystalLassTip();
    case Response::ERROR_NO_BOUGHT_CRYSTALS:
      return UIHelp::showBoughtCrystalLassTip(textOf(GeneralText::onlyBoughtCrystals));
    case Response::ERROR_NO_STORAGE_SPACE: return showDishStorageFull();
    case Response::ERROR_NO_ITEM_STORAGE_SPACE: return showItemStorageFull();
  }
  const std::string words = textFor(response);
  if (words.empty())
    Log::write(Log::warning, filled("no words for the refusal {0} of {1}", response.code, classOf(response).name));
  UIHelp::showToast(words.empty() ? lineFor(response) : words);
  if (response.code == Response::ERROR_NOT_IN_A_FAMILY) leaveFamily();
}

}  // namespace game::NetSender
