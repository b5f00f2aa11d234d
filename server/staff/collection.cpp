#include "server/staff/collection.h"

#include "common/tool.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "model/beans/records.h"
#include "model/player/blocks/storage.h"
#include "protocol/storage.h"
#include "server/answers.h"

namespace game::server {

static const std::string kPaintingsToday = "paintings found today";
static std::string offerOf(int collectId) { return "painting offered " + std::to_string(collectId); }

static Ref<PomCollect> paintingOf(const Account& account, int collectId) {
  return firstRow(account.storage().collect, [=](auto& painting) { return painting.collectId == collectId; });
}

int offerPainting(Account& helper) {
  if (Tool::getRandom(100) >= GlobalDef::getValue("SERVER_COLLECTION_PERCENT_VALUE")) return -1;
  int weights = 0;
  for (const auto& row : P_Collection::datas) weights += row->Weight;
  int lot = Tool::getRandom(weights);
  for (const auto& row : P_Collection::datas) {
    lot -= row->Weight;
    if (lot >= 0) continue;
    helper.notes[offerOf(row->ID)] = 1;
    return row->ID;
  }
  return -1;
}

static void pickUpPainting(Account& account, X11405Request& request, X11405Response& reply) {
  const P_CollectionBean& painting = needRow(P_Collection::datas, request.collectId);
  need(++account.notes[kPaintingsToday] <= GlobalDef::getValue("SERVER_COLLECTION_DAILY_VALUE"),
       X11405Response::ERROR_100);
  need(account.notes.erase(offerOf(painting.ID)) > 0, "这幅画已经被收走了。");
  reply.isNewCollect = !paintingOf(account, painting.ID);
  if (reply.isNewCollect)
    grant(account, Item{Statics::TYPE_ART, painting.ID});
  else
    reply.rewards = grant(account, countedRewards(painting.Repeat)).rewards;
}

static void rewardPainting(Account& account, X11406Request& request, X11406Response& reply) {
  PomCollect& owned = need(paintingOf(account, request.collectId), X11406Response::ERROR_100);
  markOnce(owned.rewarded, X11406Response::ERROR_101);
  reply.rewards = grant(account, countedRewards(needRow(P_Collection::datas, owned.collectId).Reward)).rewards;
}

static void hangUpPaintings(Account& account) {
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  const int step = account.role() == Role::rich ? 1 : 2;
  for (int id = 0; id < P_Collection::datas.size(); id += step) grant(account, Item{Statics::TYPE_ART, id});
}

static const Answers collection = {
    serve(pickUpPainting),
    serve(rewardPainting),
    when(Moment::newDay, [](Account& account) { account.notes.erase(kPaintingsToday); }),
    prepare("collection", hangUpPaintings),
};

}  // namespace game::server
