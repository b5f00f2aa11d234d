#include "model/girls/growth.h"

#include "common/durations.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/furniture.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/items.h"
#include "model/beans/lists.h"
#include "model/beans/people/staff.h"
#include "model/girls/staff_bean.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/various.h"
#include "model/player/player.h"

namespace game::Growth {

// ---- the level

bool isStone(int type, int id) {
  using namespace PellixStatic;
  return type == TYPE_PERPROTY_PROPS && id >= ID_PERPROTY_COOK && id <= ID_PERPROTY_OMNIP;
}

static void addExperience(Gain& gain, int64_t more) { gain.exp = int(std::min<int64_t>(gain.exp + more, INT32_MAX)); }

void addMaterial(Gain& gain, const PomItem& item, int count) {
  using namespace PellixStatic;
  if (item.type != TYPE_PERPROTY_PROPS)
    return addExperience(gain, int64_t(P_Article::datas[item.id]->EffectNumber) * count);
  const auto pointsOf = [&](int stone) { return item.id == stone || item.id == ID_PERPROTY_OMNIP ? count : 0; };
  gain.cook += pointsOf(ID_PERPROTY_COOK);
  gain.speed += pointsOf(ID_PERPROTY_SPEED);
  gain.charm += pointsOf(ID_PERPROTY_CHARM);
}

void addSpareGirl(Gain& gain, const Ref<UserStaff>& girl) {
  const auto asShown = make<StaffBean>();
  asShown->setProperty(girl);
  addExperience(gain, FormulaHandle::staff2Exp(asShown));
}

// True for a locked girl, for the player's favourite, and for a cook whose dishes or research are still on a stove.
bool isProtected(const GameData& data, const UserStaff& girl) {
  return girl.lockFlag || girl.uid == data.baseBlock->favStaffUid || data.getCookingSequenceByStaff(girl.uid) ||
         data.getDishUpgradeSequencebyStaff(girl.uid);
}

// ---- the next step

static int costColumn(const UserStaff& girl) { return StaffDef::getRare(girl.id) - StaffRareDef::STAFF_RARE_R; }

template <class Row>
static Ref<Row> stepAfter(const Rows<Row>& steps, int reached, const UserStaff& girl, int StaffRareBean::* limit) {
  const StaffRareBean& rarity = *StaffRareDef::datas[StaffDef::getRare(girl.id) - 1];
  return costColumn(girl) >= 0 && reached < std::min(steps.size(), rarity.*limit) ? steps[reached] : nullptr;
}

Ref<StaffStarBean> nextStar(const UserStaff& girl) {
  return stepAfter(StaffStar::datas, girl.star, girl, &StaffRareBean::UpperStaffStar);
}

Ref<StaffQualityBean> nextQuality(const UserStaff& girl) {
  return stepAfter(StaffQualityDef::datas, girl.quality, girl, &StaffRareBean::UpperQuality);
}

Ref<StaffStarUpBean> starRule(const UserStaff& girl) {
  return StaffStar::datas[girl.getStarIndex()]->upbeans[costColumn(girl)];
}

int starPrice(const UserStaff& girl) { return StaffStar::datas[girl.getStarIndex()]->StarGold[costColumn(girl)]; }

void addToAlbum(GameData& data, const UserStaff& girl) {
  const auto page = make<StaffCollectionInfo>();
  page->id = girl.id;
  data.addCollection(page);
  int& most = data.getCollection(girl.id)->star;
  most = std::max(most, girl.star);
}

// ---- changes of the girl herself

static void refillEnergy(UserStaff& girl) { girl.setEnergy(float(girl.getEnergyLimit())); }

void setQuality(UserStaff& girl, int quality) {
  girl.quality = quality;
  refillEnergy(girl);
}

void setStar(GameData& data, UserStaff& girl, int star) {
  girl.star = star;
  refillEnergy(girl);
  addToAlbum(data, girl);
}

void addTrainedPoints(UserStaff& girl, const Gain& gain) {
  girl.addTrainCook(gain.cook);
  girl.addTrainSpeed(gain.speed);
  girl.addTrainCharm(gain.charm);
}

void practise(UserStaff& girl, const Gain& gain) {
  if (gain.cook + gain.speed + gain.charm > 0) girl.subTrainTime();
  addTrainedPoints(girl, gain);
}

// Training an attribute gives one point and uses up one of her training times, like the usual training. The value in
// the row isn't used for this: it is the energy that a rest gives in a minute.
void endTraining(Player& player, UserStaff& girl, const UserStaffTrain& training, int64_t now) {
  enum { cooking = 1, speed, charm, energy = 5 };
  const int kind = training.eventId;
  if (kind == energy) {
    const int regained = rowById(Furniture_EventDef::datas, kind)->Value * int((now - training.createTime) / kMinute);
    girl.addEnergy(float(regained));
    if (regained > 0) player.reportAction({Monitor::energyTrained, regained, -1, girl.id});
  } else if (cooking <= kind && kind <= charm && girl.couldTrain()) {
    practise(girl, {.cook = kind == cooking, .speed = kind == speed, .charm = kind == charm});
    constexpr int monitors[] = {Monitor::cookTrained, Monitor::speedTrained, Monitor::charmTrained};
    player.reportAction({monitors[kind - cooking], 1, -1, girl.id});
  }
}

int unplacedPoints(const UserStaff& girl) {
  return girl.getLevel() * StaffDef::datas[girl.id]->getTotlePerproty(girl.star) - girl.getFreUserd();
}

void placePoints(UserStaff& girl, int cook, int charm, int speed) {
  girl.setFreeCook(girl.getFreeCook() + cook);
  girl.setFreeCharm(girl.getFreeCharm() + charm);
  girl.setFreeSpeed(girl.getFreeSpeed() + speed);
}

void takePointsBack(UserStaff& girl) { girl.freeCook = girl.freeCharm = girl.freeSpeed = 0; }

// ---- skills

int topOldSkillLevel() { return Staff_SkillDef::datas[0]->Skill_Lv.size(); }

}  // namespace game::Growth
