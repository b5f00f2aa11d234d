#include "model/rules/new_day.h"

#include "defs/calendar.h"
#include "defs/numbers/statics.h"
#include "defs/rows/shops.h"
#include "defs/rows/stories.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "model/player/game_data.h"
#include "model/rules/visit_rules.h"

namespace game {

static void renewTreesAndBox(GameDataBlock& block) {
  block.wishDailyUserIdList.clear();
  block.feedUserIdList.clear();
  block.wishTree->dailyWishCount = block.wishTree->dailyWishSum = 0;
  block.catBox->dailyCount = block.catBox->dailySum = 0;
}

// If a girl or guest has asked all her questions, she can ask them again.
template <class Row>
static void renewQuestions(List<int>& answered, const Rows<Row>& questions, int Row::* asker) {
  std::map<int, std::vector<int>> ofEach;
  for (const auto& question : questions) ofEach[(*question).*asker].push_back(question->Id);
  for (const auto& [who, questionsOfOne] : ofEach)
    if (std::ranges::all_of(questionsOfOne, [&](int id) { return answered.contains(id); }))
      for (const int id : questionsOfOne) answered.remove(id);
}

static void renewDay(GameData& data) {
  UserStatus& status = *data.userData->userStatus;
  status.borrow_staff_available_sum = 0;  // despite their names, this and the flowers count what has been used
  status.send_free_flower_available_sum = 0;
  status.handle_staff_available_sum = VisitRules::helpsADay(data);
  status.request_work_available_sum = data.getVipDef()->VendingNumber;
  data.rollTime = 0;
  data.pkRec.clear();
  data.rateRecord->clear();
  data.dailyCoinsRemain = Statics::MAX_DAILY_CLICK_COINS;
  data.dailyExpRemain = Statics::MAX_DAILY_CLICK_EXP;
  data.dailyFVRemain = 3 * data.getFollowLimit();
  data.dailyGPRemain = Statics::MAX_DAILY_CLICK_GP;
  data.dailyFreeOrderRemain = 5 * std::max(data.getUnlockedParkingPlaceSum(), 1) + 5;
  data.dailyCrystalRefreshOrderTime = 0;
  data.dailyGrabCrystalsRemain = Statics::MAX_GRAB_CRYSTALS_SUM;
  data.dailyGrabGashaponRemain = Statics::MAX_GRAB_GASHAPON_SUM;
  data.monthcardCrystalsPicked = data.monthcardGashaponPicked = false;
  data.dailyActive = 0;
  data.dailyRewardGetted = Array<bool>(5);
  // Commissions that the player hasn't accepted can be offered again.
  for (const auto& offer : data.taskBlock->staffTaskPool) offer->isShow = false;
  renewTreesAndBox(*data.baseBlock);
  renewQuestions(data.baseBlock->overStaffQuestionIdList, Staff_QuestionDef::datas, &Staff_QuestionBean::StaffID);
  renewQuestions(data.baseBlock->overCustomerQuestionIdList, Customer_QuestionDef::datas,
                 &Customer_QuestionBean::CustomerID);
}

static void renewWeek(UserData& user) { user.flower_week = user.like_week = user.dislike_week = user.social_week = 0; }

void resetCheckIns(UserData& user, int month) {
  const int days = dayOf(startOfMonth(month + 1)) - dayOf(startOfMonth(month));
  user.checkin_status = std::string(size_t(days), '0');
  user.recheck_time = 0;
}

void raiseAllowancesForVip(GameData& data, int levelBefore) {
  const VIPBean &before = *VIP::datas[levelBefore], &now = *data.getVipDef();
  UserStatus& today = *data.userData->userStatus;
  today.handle_staff_available_sum += VisitRules::kHelpsAVisit * (now.Friends - before.Friends);
  today.request_work_available_sum += now.VendingNumber - before.VendingNumber;
}

void resetAllowances(GameData& data, int lastDay, int today) {
  data.myHandleAction->cutRec(startOfDay(today), townZone);
  if (monthOf(today) > monthOf(lastDay)) resetCheckIns(*data.userData, monthOf(today));
  if (weekOf(today) > weekOf(lastDay)) renewWeek(*data.userData);
  renewDay(data);
}

}  // namespace game
