// Presents, stories, birthday letters, an awakened girl's look, and room for more girls.
#include "defs/rows/sensitive_words.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/girls/girl_care.h"
#include "model/girls/staff_bean.h"
#include "model/player/blocks/staff.h"
#include "protocol/staff.h"
#include "protocol/staff_care.h"
#include "server/answers.h"

namespace game::server {

// Adds only whole points, as the game does.
static void givePresent(Account& account, SendGiftRequest& request, SendGiftResponse& reply) {
  need(request.type == SendGiftRequest::TYPE_STAFF);
  const UserStaff& girl = need(account.data->getStaff(request.personId), SendGiftResponse::PERSON_NOT_EXIST);
  const GiftDefBean& present = needRow(GiftDef::datas, request.giftId, SendGiftResponse::ERROR_NO_TIMES);
  need(held(account, Statics::TYPE_GIFT, present.ID) > 0, SendGiftResponse::ERROR_NO_TIMES);
  pay(account, Item{Statics::TYPE_GIFT, present.ID});

  const bool isLiked = anyWith(StaffDef::datas[girl.id]->likeGift, [&](auto& liked) { return liked.id == present.ID; });
  const int gain = isLiked ? toInt(float(present.Value) * present.HobbyCoefficient) : present.Value;
  addFavour(account, girl, float(gain));
  reply.favorability = girl.favorability;
}

// ---- stories and letters

static bool isStoryOpen(const GameData& data, int id) {
  constexpr int fromTheStart = -1;
  const Ref<StaffStoryBean> story = rowById(StaffStoryDef::datas, id);
  return !story || story->UnlockType == fromTheStart || data.staffBlock->staffStoryUnlockList.contains(id);
}

static void openStory(Account& account, X10320Request& request, X10320Response&) {
  const StaffStoryBean& story = needRow(StaffStoryDef::datas, request.staffStoryId);
  const GameData& data = *account.data;
  need(!isStoryOpen(data, story.ID) && isStoryOpen(data, story.UnlockScript) && isStoryEarned(data, story),
       "这段剧情现在不能解锁。");
  data.staffBlock->staffStoryUnlockList.add(story.ID);
}

static void deliverBirthdayLetter(Account& account, X10341Request& request, X10341Response&) {
  constexpr int starsPerFilteredWord = 3;  // the game's word filter can make a letter so much longer
  const auto girl = make<StaffBean>();
  girl->def = StaffDef::datas[need(account.data->getStaffById(request.staffId), Response::FAILED).id];
  const Ref<PomStaffBirthday> thisYear = account.data->staffBlock->getBirthday(request.staffId);
  need(girl->isbirthmonth(), "她的生日已经过去了，明年再写给她吧。");
  need(!(thisYear && thisYear->hasReply), "她的生日信已经送到了。");
  need(length16(request.wishes) <= kLongestLetter * starsPerFilteredWord);
  keepBirthdayLetter(*account.data, request.staffId, SensitiveWords::replaceIllegalWord2Level(request.wishes));
}

// ---- looks and places

static void chooseLook(Account& account, X10342Request& request, X10342Response&) {
  UserStaff& girl = needGirl(account, request.staffUid);
  need(hasTwoLooks(girl), Response::FAILED);
  girl.specialAvatar = request.specialAvatar;
}

// A row has the price for reaching it.
static void makeRoomForGirls(Account& account, X10343Request& request, X10343Response& reply) {
  need(request.nextStaffLimitLevel == account.data->staffExpandSum + 1);
  const StaffLimitBean& step = needRow(StaffLimit::datas, request.nextStaffLimitLevel, "店员上限已经升到最高了。");
  const Ref<RewardBean> cost = countedRewards(step.Material)[0];
  reply.price = payPrice(account, cost->type, cost->finalSum);
  account.data->staffExpandSum = request.nextStaffLimitLevel;
}

static const Answers care = {
    serve(givePresent), serve(openStory), serve(deliverBirthdayLetter), serve(chooseLook), serve(makeRoomForGirls),
};

}  // namespace game::server
