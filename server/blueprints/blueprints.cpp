#include "server/blueprints/blueprints.h"

#include <set>

#include "common/codecs.h"
#include "defs/rows/restaurant.h"
#include "engine/draw/sent_pictures.h"
#include "engine/scene/clock.h"
#include "model/player/blocks/blueprints.h"
#include "protocol/blueprints.h"
#include "server/core/disk.h"

namespace game::server {

const Shared<PomBlueprint> blueprints("blueprint", [](const PomBlueprint& blueprint) -> Listings {
  const Listing ofAuthor{{"by", blueprint.userId}, blueprint.id};
  if (!blueprint.isPublic) return {ofAuthor};
  const int64_t bestThenNewest = blueprint.like_sum * (int64_t(1) << 32) + blueprint.id;
  return {ofAuthor,
          {{blueprint.type, int(Layouts::byRating)}, bestThenNewest},
          {{blueprint.type, int(Layouts::byTime)}, blueprint.createTime}};
});
const Shared<BlueprintPicture> blueprintPictures("blueprint picture");

static GameDataBlueprintBlock& blueprintsOf(const Account& account) { return *account.data->blueprintBlock; }

// Null if another player's blueprint is private, unless this player collected it while it was public.
static Ref<PomBlueprint> blueprintSeenBy(const Account& account, int id) {
  const Ref<PomBlueprint> found = blueprints.find(id);
  const bool isOwn = blueprintsOf(account).isMine(id) || blueprintsOf(account).isCollect(id);
  return found && (found->isPublic || isOwn) ? found : nullptr;
}

static Ref<PomBlueprint> copyFor(const Account& account, const PomBlueprint& blueprint) {
  const auto shown = make<PomBlueprint>(blueprint);
  if (blueprint.isAnonymity && blueprint.userId != account.id) {
    shown->userId = 0;
    shown->userNickname.clear();
  }
  return shown;
}

// ---- the player's own

PomBlueprint& fileBlueprint(Account& author, const Ref<PomBlueprint>& layout) {
  layout->id = blueprints.nextId();
  layout->createTime = Clock::now();
  blueprintsOf(author).mineIdList.add(layout->id);
  return blueprints.put(layout->id, layout);
}

// Refuses pieces that don't fit into the room. The player needn't own them: a layout may be saved before its shopping
// cart is paid.
static void needPossiblePieces(const PomBlueprint& layout) {
  std::set<PiecePlace::Claim> taken;
  for (const Ref<PomSimpleFurniture>& line : layout.furnitures) {
    need(Layouts::hasPlaceFor(layout, need(line)) && Layouts::isShareable(line->type, line->id));
    for (const PiecePlace::Claim& claim : Layouts::placeOf(*line).claims(Layouts::floorOf(layout)))
      need(taken.insert(claim).second);
  }
}

static void uploadLayout(Account& account, X11901Request& request, X11901Response& reply) {
  const PomBlueprint& sent = need(request.blueprint);
  const GameDataBlueprintBlock& own = blueprintsOf(account);
  need(own.mineIdList.size() < BlueprintLimitDef::getLimitCount(own.level), Response::ERROR_OUT_OF_LIMIT);
  const Ref<PomBlueprint> layout = Layouts::blankOf(*account.data, Layouts::isUpstairs(sent));
  need(sent.type == layout->type && sent.area_x == layout->area_x && sent.area_y == layout->area_y);
  needPossiblePieces(sent);
  layout->isPublic = sent.isPublic;
  layout->isAnonymity = sent.isAnonymity;
  layout->furnitures = sent.furnitures;
  needDiskFor(account, *layout);
  reply.blueprintId = fileBlueprint(account, layout).id;
}

// A picture can be uploaded only once, because devices keep the first one that they have seen. It is encoded again,
// because the sent file can contain more than the picture.
static void uploadThumbnail(Account& account, X11910Request& request, X11910Response&) {
  need(blueprintsOf(account).isMine(request.blueprintId) && !blueprintPictures.find(request.blueprintId));
  const Pixels picture = decodeSentPicture(viewOf(request.blueprintImg));
  need(picture.width == Layouts::pictureWidth && picture.height == Layouts::pictureHeight);
  const std::string file = encodeJpeg(picture);
  needDiskFor(account, file.size());
  blueprintPictures.findOrAdd(request.blueprintId).file = asBytes(file);
}

static void reviseBlueprint(Account& account, X11902Request& request, X11902Response&) {
  need(blueprintsOf(account).isMine(request.blueprintId), "这张图纸不是你的，或者已经删除了。");
  PomBlueprint& blueprint = need(blueprints.find(request.blueprintId));
  blueprint.isPublic = request.isPublic;
  blueprint.isAnonymity = request.isAnonymity;
}

static void removeIfNobodys(const PomBlueprint& blueprint) {
  // Blueprints of deleted players have `kDeletedName` as their author, who needn't be loaded then.
  const bool isKeptByAuthor = blueprint.isPublic && blueprint.userNickname != kDeletedName;
  if (blueprint.mark_sum > 0 || isKeptByAuthor) return;
  const Account* author = player(blueprint.userId);
  if (author && blueprintsOf(*author).isMine(blueprint.id)) return;
  blueprints.remove(blueprint.id);
  blueprintPictures.remove(blueprint.id);
}

static void dropFromCollection(Account& account, PomBlueprint& blueprint) {
  blueprintsOf(account).markIdList.remove(blueprint.id);
  --blueprint.mark_sum;
  removeIfNobodys(blueprint);
}

static void giveUpOwn(Account& author, PomBlueprint& blueprint) {
  blueprintsOf(author).mineIdList.remove(blueprint.id);
  blueprint.isPublic = false;
  removeIfNobodys(blueprint);
}

static void removeBlueprint(Account& account, X11903Request& request, X11903Response&) {
  const int id = request.blueprintId;
  PomBlueprint& blueprint = need(blueprints.find(id), X11903Response::ERROR_100);
  if (blueprintsOf(account).isCollect(id)) return dropFromCollection(account, blueprint);
  need(blueprintsOf(account).isMine(id), X11903Response::ERROR_100);
  giveUpOwn(account, blueprint);
}

// While a reply is slow, the slot still looks locked, and the player may ask for it again. So the request names the
// level that the player has agreed to; -1 from games that don't send it.
static void unlockBlueprintSlot(Account& account, X11907Request& request, X11907Response& reply) {
  int& level = blueprintsOf(account).level;
  needAsRead(request.agreedLevel, level, "这个位置刚刚已经解锁了，再看看吧。");
  const BlueprintLimitDefBean& next = needRow(BlueprintLimitDef::datas, level + 1, Response::ERROR_OUT_OF_LIMIT);
  if (!next.beans.empty()) payPrice(account, request.currencyType, need(next.getReward(request.currencyType)).getSum());
  reply.nowLevel = ++level;
}

// The author's layouts stay for those who have collected them.
static void forgetAuthor(Account& author) {
  for (const Ref<PomBlueprint>& blueprint : blueprints.list({"by", author.id})) {
    blueprint->userNickname = kDeletedName;
    blueprintsOf(author).mineIdList.remove(blueprint->id);
    removeIfNobodys(*blueprint);
  }
  for (const int id : blueprintsOf(author).markIdList.copy())
    if (const Ref<PomBlueprint> collected = blueprints.find(id)) dropFromCollection(author, *collected);
}

// ---- all players'

static void listBlueprints(Account& account, X11904Request& request, X11904Response& reply) {
  need(request.type == PomBlueprint::BLUEPRINT_TYPE_CAFE || request.type == PomBlueprint::BLUEPRINT_TYPE_STAFFROOM);
  need(request.orderType == Layouts::byRating || request.orderType == Layouts::byTime);
  need(request.page >= 1 && request.page <= INT_MAX / Layouts::pageSize);
  const Page page{.most = Layouts::pageSize, .skip = (request.page - 1) * Layouts::pageSize};
  reply.blueprintList = {};
  for (const Ref<PomBlueprint>& blueprint : blueprints.list({request.type, request.orderType}, page))
    reply.blueprintList.add(copyFor(account, *blueprint));
}

static void fetchBlueprints(Account& account, X11905Request& request, X11905Response& reply) {
  need(request.blueprintIds.size() <= Layouts::pageSize);
  reply.blueprintList = {};
  for (const int id : request.blueprintIds)
    if (const Ref<PomBlueprint> found = blueprintSeenBy(account, id)) reply.blueprintList.add(copyFor(account, *found));
}

void collectBlueprint(Account& account, PomBlueprint& blueprint) {
  blueprintsOf(account).markIdList.add(blueprint.id);
  ++blueprint.mark_sum;
}

// Refuses the player's own blueprint, because removing it from the collection would be the same request as deleting it.
static void addToCollection(Account& account, X11908Request& request, X11908Response&) {
  const int id = request.blueprintId;
  need(!blueprintsOf(account).isMine(id), "这是你自己的图纸，不用收藏。");
  need(!blueprintsOf(account).isCollect(id), "这张图纸已经收藏过了。");
  collectBlueprint(account, need(blueprintSeenBy(account, id), "作者已经删除了这张图纸。"));
}

static void rateBlueprint(Account& account, X11909Request& request, X11909Response&) {
  PomBlueprint& blueprint = need(blueprintSeenBy(account, request.blueprintId), X11909Response::ERROR_100);
  need(!blueprintsOf(account).isRated(blueprint.id), X11909Response::ERROR_101);
  blueprintsOf(account).likeIdList.add(blueprint.id);
  blueprint.like_sum += request.isLike ? 1 : -1;
}

static void giveThumbnail(Account& account, X11911Request& request, X11911Response& reply) {
  const PomBlueprint& blueprint = need(blueprintSeenBy(account, request.blueprintId), X11911Response::ERROR_100);
  BlueprintPicture& picture = need(blueprintPictures.find(blueprint.id), X11911Response::ERROR_100);
  if (picture.file.empty()) picture.file = paintBlueprint(blueprint);
  reply.blueprintImg = picture.file;
}

static const Answers sharedLayouts = {
    serve(uploadLayout),
    serve(uploadThumbnail),
    serve(reviseBlueprint),
    serve(removeBlueprint),
    serve(listBlueprints),
    serve(fetchBlueprints),
    serve(addToCollection),
    serve(unlockBlueprintSlot),
    serve(rateBlueprint),
    serve(giveThumbnail),
    when(Moment::deleted, forgetAuthor),
};

}  // namespace game::server
