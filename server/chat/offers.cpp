// Lines that offer goods or work. They show what the writer really has, whatever the game has attached.
#include "server/chat/chat.h"
#include "server/market/market.h"
#include "server/service/posts.h"

namespace game::server::chat {

void offerGoods(int sellerId, Line& line) {
  List<Ref<PomMarketItem>> goods;
  for (const Ref<MarketLot>& lot : market::lotsOf(sellerId)) goods.add(lot->goods);
  line.attachGoods(goods);
  line.type = line.attach.empty() ? Line::TYPE_USER_TEXT : Line::TYPE_SELL;
}

void offerWork(const Account& owner, Line& line) {
  const auto works = worksAt(owner.id);
  for (const Ref<StorageFurniture>& piece : owner.data->storageFurnitureList) {
    if (piece->type != Statics::TYPE_VENDING || piece->useType != StorageFurniture::USE_IN_CAFE) continue;
    if (!anyWith(works, [&](auto& work) { return work.furniture_y == piece->tileY; }))
      line.attachCounter(piece->id, piece->uid, piece->tileY);
  }
  line.type = line.attach.empty() ? Line::TYPE_USER_TEXT : Line::TYPE_WORK;
}

static void takeOffer(Account& writer, const Line& sent, Line& line) {
  need(sent.type == Line::offerTypeOf(line.channel, line.subChannel));
  if (sent.type == Line::TYPE_SELL)
    offerGoods(writer.id, line);
  else
    offerWork(writer, line);
}

static const Answers chatOffers = {takeLines(Line::TYPE_SELL, takeOffer), takeLines(Line::TYPE_WORK, takeOffer)};

}  // namespace game::server::chat
