// The questions to the design tables whose answer depends on the player.
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rows/tasks.h"
#include "model/beans/tasks/goals.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"

namespace game {

// Answers questions to the design tables from the record of the player that UserBean::own()
// returns, so that player must exist before any of these calls. The contract lookup goes from the
// running index to a phase and from there to a row. The question lookups first keep the rows of
// one girl or guest that are still unanswered, then test whether any are left or draw one at
// random.
bool GlobalDef::getfightisopen() { return isFightOpenAt(UserBean::own()->getRestaurantLevel()); }

Ref<Contract_MainBean> Contract_MainDef::getnow() {
  const auto contracts = UserBean::own()->gameData->contractBlock;
  const int running = contracts->getnowindex();
  // The index is a position in contractList and not a phase; -1 means that none is running and
  // must not be used as a position.
  if (running == -1) return nullptr;
  return firstRow(datas, [&](auto& season) { return season.Phase == contracts->contractList[running]->phase; });
}

// ---- what girls and guests haven't been answered yet

static Rows<Staff_QuestionBean> openStaffQuestions(int staffId) {
  // The id -1 stands for no girl, so it ends here and can't match a row that holds -1.
  if (staffId == -1) return {};
  return rowsWith(Staff_QuestionDef::datas, [=](auto& question) {
    return question.StaffID == staffId && !UserBean::own()->gameData->baseBlock->squestionisover(question.Id);
  });
}
bool Staff_QuestionDef::haveQ(int staffId) { return !openStaffQuestions(staffId).empty(); }
Ref<Staff_QuestionBean> Staff_QuestionDef::getQ(int staffId) { return randomRow(openStaffQuestions(staffId)); }

static Rows<Customer_QuestionBean> openGuestQuestions(int guestId) {
  if (guestId == -1) return {};
  return rowsWith(Customer_QuestionDef::datas, [=](auto& question) {
    return question.CustomerID == guestId && !UserBean::own()->gameData->baseBlock->cquestionisover(question.Id);
  });
}
bool Customer_QuestionDef::haveQ(int guestId) { return !openGuestQuestions(guestId).empty(); }
Ref<Customer_QuestionBean> Customer_QuestionDef::getQ(int guestId) { return randomRow(openGuestQuestions(guestId)); }

}  // namespace game
