// The functions of `ChatRecordBean` that need the player: whether a line mentions the player, and which goods or jobs
// the player offers with it.
#include <span>

#include "engine/values/texts.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/messages/chat.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static std::string ownMention() { return "@" + UserBean::own()->getNickName(); }

bool ChatRecordBean::checkAtFlag() {
  isAtMeMsg = content.find(ownMention()) != content.npos;
  return isAtMeMsg;
}

std::string ChatRecordBean::getAtAfterContent(const std::string& defaultColor) const {
  return replaced(content, ownMention(), "[3333ff]" + ownMention() + defaultColor);
}

static bool hasAnyOf(const std::string& text, std::span<const char* const> words) {
  return std::ranges::any_of(words, [&](const char* word) { return text.find(word) != text.npos; });
}

void ChatRecordBean::reformTypes(const Ref<GameData>& gameData, int toChannel, int toSubChannel) {
  static const char* const selling[] = {"出", "售", "卖",   "求秒", "低价", "原价", "上架", "来买",    "販",
                                        "売", "賣", "低價", "原價", "來買", "sell", "sale", "救救孩子"};
  static const char* const hiring[] = {"招工", "打工", "募集", "アルバイト", "仕事", "work", "job"};
  type = offerTypeOf(toChannel, toSubChannel);
  if (type == TYPE_SELL && hasAnyOf(content, selling)) {
    attachGoods(gameData->getMyMarketGoods());
  } else if (type == TYPE_WORK && hasAnyOf(content, hiring)) {
    for (const auto& counter : MapLayer::getWaiMaiKong2()) attachCounter(counter->id, counter->uid, counter->tileY);
  } else {
    type = TYPE_USER_TEXT;
  }
  if (attach.empty()) type = TYPE_USER_TEXT;
}

}  // namespace game
