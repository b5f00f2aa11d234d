#include "model/girls/girl_care.h"

#include "common/durations.h"
#include "defs/booking_time.h"
#include "defs/date.h"
#include "defs/numbers/monitors.h"
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/skills.h"
#include "defs/reading/cells.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rules/visiting_girls.h"
#include "engine/values/numbers.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/goals.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/staff_bean.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/staff.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

// ---- at work

bool isAtStove(const UserStaff& girl) { return girl.isCooker() && girl.form == UserStaff::FORM_PERSON; }

bool tire(const GameData& data, UserStaff& girl, float amount) {
  const float spent = std::min(amount, girl.getEnergy(0));
  girl.energy -= spent;
  for (const auto& sameGirl : data.getStaffByTemplateId(girl.id)) sameGirl->subFavorabilityPoint(amount - spent);
  return girl.addExp(std::max(toInt(spent), 1));
}

float valueOf(const PomStaffSkill& skill, int index) {
  return Skill_workDef::datas[skill.templateId]->getSkillValueF(skill.skillLevel, index);
}

bool applyWorkSkill(GameData& data, UserStaff& girl, const PomStaffSkill& skill, int64_t now) {
  switch (skill.templateId) {
    case WorkSkill::timedBoost:
      girl.skillBuffId = skill.templateId;
      girl.skillBuffLevel = skill.skillLevel;
      girl.skillBuffOverTime = now + toInt(valueOf(skill, 1)) * kHour;
      return tire(data, girl, valueOf(skill, 0));
    case WorkSkill::instantCooking: girl.instantaneousCookingTimes = toInt(valueOf(skill, 0)); break;
    case WorkSkill::finishesCooking:
      for (const auto& batch : data.cookSequenceList) {
        batch->status = CookingSequence::DISH_DONE;
        batch->endTime = std::min(batch->endTime, now);
      }
      break;
    case WorkSkill::refreshesCooks:
    case WorkSkill::refreshesCooksToo:
      for (const auto& cook : data.staffList)
        if (isAtStove(*cook)) cook->setEnergy(float(cook->getEnergyLimit()));
      break;
    case WorkSkill::endsExplorations:
      for (const auto& run : data.exploreSequenceList) {
        run->startTime = now - run->getExploreTimeMM();
        run->status = ExploreSequence::EXPLORE_DONE;
      }
  }
  return false;
}

// ---- the rest

bool isPotionUseful(const P_ArticleBean& potion, const UserStaff& girl) {
  constexpr int onlyAtWork = 3;
  return potion.Effect != onlyAtWork || UserStaff::isInShopWork(girl.getWorkType());
}

// A potion that only gives energy doesn't end the effect of an earlier one.
void startPotionEffect(UserStaff& girl, const P_ArticleBean& potion, int64_t now) {
  if (potion.effect2Time <= 0) return;
  girl.buffItemId = potion.ID;
  girl.buffOverTime = now + int64_t(potion.effect2Time) * kMinute;
}

bool canOfferCommission(const GameData& data, int staffId) {
  return anyWith(data.staffList, [=](const UserStaff& girl) {
    const bool hasFigure = girl.form == UserStaff::FORM_PERSON && UserStaff::isOnMap(girl.workType);
    return girl.id == staffId && (hasFigure || hasWardrobe(*StaffDef::datas[staffId]));
  });
}

void addFavour(Player& player, const UserStaff& girl, float points) {
  for (const auto& sameGirl : player.record().getStaffByTemplateId(girl.id)) sameGirl->addFavorabilityPoint(points);
}

int idOfGirl(const Player& player, int64_t uid) {
  const auto girl = player.record().getStaff(uid);
  return girl ? girl->id : -1;
}

static int commissionsForBirthday() { return GlobalDef::getValue("STAFFBIRTHDAY_TASK_NUMBER_VALUE"); }

// Counts the birthdays of all years, because the player can get to her story long after the birthday.
bool hasDoneBirthdayCommissions(const GameData& data, int staffId) {
  return anyWith(data.staffBlock->birthdayList, [=](const PomStaffBirthday& birthday) {
    return birthday.staffId == staffId && birthday.taskSum >= commissionsForBirthday();
  });
}

static bool hasGrownInto(const UserStaff& girl, const StaffStoryBean& story) {
  switch (story.UnlockType) {
    case Monitor::girlLevel: return girl.getLevel() >= story.UnlockValue;
    case Monitor::girlStar: return girl.getStar() >= story.UnlockValue;
    case Monitor::girlQuality: return girl.getQuality() >= story.UnlockValue;
    case Monitor::girlHearts: return girl.getFavorabilityHeartSum() >= story.UnlockValue;
    case Monitor::girlAwake: return girl.isWakeUp();
    default: return false;
  }
}

bool isStoryEarned(const GameData& data, const StaffStoryBean& story) {
  return anyWith(data.getStaffByTemplateId(story.StaffId), [&](const UserStaff& girl) {
    return story.UnlockType == Monitor::commissionsClaimed ? hasDoneBirthdayCommissions(data, girl.id)
                                                           : hasGrownInto(girl, story);
  });
}

bool hasOneLook(const StaffBean& girl) { return isFromAnotherGame(girl.getId()); }

bool hasWardrobe(const StaffDefBean& girl) {
  return girl.Rare != StaffRareDef::STAFF_RARE_N && !isFromAnotherGame(girl.Id);
}
bool hasWardrobe(const StaffBean& girl) { return hasWardrobe(*girl.def); }

bool hasTwoLooks(const UserStaff& girl) {
  const Ref<StaffAwakeningBean> awakening = StaffAwakening::getStaffAwakeBean(girl.id);
  return awakening && girl.isWakeUp() && !awakening->Initial;
}

static PomStaffBirthday& birthdayInYearOf(int64_t time, GameData& data, int staffId) {
  const int year = Date(time, true).getYear();
  List<Ref<PomStaffBirthday>>& all = data.staffBlock->birthdayList;
  Ref<PomStaffBirthday> birthday = firstRow(all, [=](auto& one) { return one.year == year && one.staffId == staffId; });
  if (!birthday) {
    birthday = make<PomStaffBirthday>();
    all.add(birthday);
    birthday->staffId = staffId;
    birthday->year = year;
  }
  return *birthday;
}

void countBirthdayCommission(GameData& data, const PomTaskStaff& commission) {
  const int64_t askedAt = commission.overtime - PellixStatic::entrust_OverTime;
  for (const int64_t time : {askedAt, ServerTime::bookingTimeOrNow()})
    if (isBirthdaySeason(*StaffDef::datas[commission.staffId], time)) {
      ++birthdayInYearOf(time, data, commission.staffId).taskSum;
      return;
    }
}

void keepBirthdayLetter(GameData& data, int staffId, const std::string& wishes) {
  PomStaffBirthday& birthday = birthdayInYearOf(ServerTime::bookingTimeOrNow(), data, staffId);
  birthday.hasReply = true;
  birthday.wishes = wishes;
}

}  // namespace game
