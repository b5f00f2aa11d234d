// A red packet (红包) has crystals for other players. It is split into shares when it is posted. What nobody has taken
// within a day goes back to the sender.
#include "engine/values/numbers.h"
#include "model/beans/people/user.h"
#include "protocol/chat.h"
#include "protocol/pushes.h"
#include "server/chat/chat.h"
#include "server/core/new_accounts.h"
#include "server/friends/friends.h"
#include "server/town/town.h"
#include "text/lan.h"

namespace game::server::chat {

static constexpr const char* kPacketsEnd = "red packets end";  // name of a sender's note: when the next packet ends

// By the id of its line. The packet is kept longer than the line.
static const Shared<RedPacket> redPackets("red packet", [](const RedPacket& packet) -> Listings {
  return {{{packet.isSettled ? "settled" : "open", packet.line->from_user_id}, packet.line->id}};
});

static int64_t endOf(const RedPacket& packet) { return packet.line->createTime + kDay; }

// ---- posting

static void fillPacket(Account& sender, const Line& sent, Line& line) {
  using namespace ChatRules;
  need(line.channel == Line::CHANNEL_PUBLIC || line.channel == Line::CHANNEL_FAMILY);
  need(sent.hbSum >= fewestShares && sent.hbSum <= mostShares);
  need(sent.hbTC >= smallestShare * sent.hbSum && sent.hbTC <= largestShare * sent.hbSum);
  need(sent.hbType == Line::PACKAGE_LUCKY || (sent.hbType == Line::PACKAGE_NORMAL && sent.hbTC % sent.hbSum == 0));
  needPlayingTime(sender);
  payInBoughtCrystals(sender, sent.hbTC);
  line.hbType = sent.hbType;
  line.hbSum = sent.hbSum;
  line.hbTC = sent.hbTC;
}

// Returns from one crystal to nearly twice the average of what is left, so that it makes no difference who comes first.
static int luckyShare(int crystals, int shares) {
  return shares == 1 ? crystals : Random::range(1, std::max(2 * crystals / shares, 2));
}

static void splitPacket(Account& sender, const Line& line) {
  if (line.type != Line::TYPE_USER_HONGBAO) return;
  RedPacket& packet = redPackets.findOrAdd(line.id);
  packet.line = make<Line>(line);
  for (int shares = line.hbSum, left = line.hbTC; shares > 0; --shares) {
    const auto share = make<HongbaoRecBean>();
    share->from_user_id = sender.id;
    share->type = line.hbType;
    share->expire = endOf(packet);
    share->sum = line.hbType == Line::PACKAGE_LUCKY ? luckyShare(left, shares) : left / shares;
    left -= share->sum;
    packet.shares.add(share);
  }
  if (!sender.note(kPacketsEnd)) sender.notes[kPacketsEnd] = endOf(packet);
}

// ---- grabbing

static RedPacket& needPacket(const Account& reader, int id) {
  RedPacket& packet = need(redPackets.find(id), "这个红包已经过期了。");
  need(mayRead(reader, *packet.line), Response::ERROR_NO_PERMISSION);
  return packet;
}

// A player who gets no share is shown who got them.
static void grabPacket(Account& account, QiangHongbaoRequest& request, QiangHongbaoResponse& reply) {
  const RedPacket& packet = needPacket(account, request.id);
  need(Clock::now() < endOf(packet) && !anyWith(packet.shares, [&](auto& share) { return share.userId == account.id; }),
       reply.ERROR_ALREADY_GET);
  const Account& sender = need(player(packet.line->from_user_id));
  needToBenefit(sender, account);
  needRightToShare(sender, account);
  HongbaoRecBean& share =
      need(firstRow(packet.shares, [](auto& one) { return one.userId == 0; }), reply.ERROR_ALREADY_GET);
  share.userId = account.id;
  share.name = account.user().nick_name;
  reply.bean = grant(account, crystals(share.sum)).rewards;
}

static void sendPacketShares(Account& account, GetHongbaoResultRequest& request, GetHongbaoResultResponse& reply) {
  reply.rec = needPacket(account, request.hbId).shares;
  for (const auto& share : reply.rec)
    if (share->userId != 0) reply.infos.add(profileOf(share->userId));
  asSeenBy(account, reply.infos);
}

// ---- one day later

static void settlePacket(Account& sender, RedPacket& packet) {
  int left = 0;
  for (const auto& share : packet.shares) left += share->userId == 0 ? share->sum : 0;
  packet.isSettled = true;
  sender.user().bought_crystals += left;
  if (left == 0) return;
  const std::string news = filled("你的红包过期了，没人领取的{0}颗钻石已经放回你的钱包。", left);
  sendMail(sender.id, "红包退回", news);
  sendPush(sender, notice(X11309Response::TOAST, news));
}

static void settlePackets(Account& sender) {
  if (const int64_t due = sender.note(kPacketsEnd); !due || Clock::now() < due) return;
  sender.notes.erase(kPacketsEnd);
  for (const auto& packet : redPackets.list({"open", sender.id})) {
    if (Clock::now() >= endOf(*packet))
      settlePacket(sender, *packet);
    else
      sender.notes[kPacketsEnd] = endOf(*packet);  // the oldest packet comes last, and ends first
  }
  redPackets.keepOnly({"settled", sender.id}, ChatRules::linesAChannel);
}

// Crystals can't be bought with money here, so some of the prepared players' crystals count as bought.
static void prepareBoughtCrystals(Account& account) {
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  const int bought = account.user().reward_crystals / 5;
  account.user().reward_crystals -= bought;
  account.user().bought_crystals += bought;
}

static const Answers chatPackets = {
    takeLines(Line::TYPE_USER_HONGBAO, fillPacket),
    onLinePosted(splitPacket),
    serve(grabPacket),
    serve(sendPacketShares),
    when(Moment::fetched, settlePackets),
    prepare("red packets", prepareBoughtCrystals),
};

}  // namespace game::server::chat
