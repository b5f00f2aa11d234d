// The totals that goals count and that can be read from the player's record, e.g. how many girls there are. Neither the
// game nor the server reports them.
#include <functional>
#include <map>
#include <set>
#include <span>

#include "defs/numbers/monitors.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/lists.h"
#include "model/beans/people/fight.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/girls/outfits.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/fight.h"
#include "model/player/blocks/market.h"
#include "model/player/blocks/material_shop.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/takeout.h"
#include "model/player/blocks/various.h"
#include "model/rules/dispatch_rules.h"
#include "model/rules/furniture_actions.h"
#include "model/rules/goal_rules.h"

namespace game {

namespace {

// `id`: the girl, dish, guest and so on that the goal is about; -1 for the best of all.
using Total = std::function<int64_t(const GameData& data, int id)>;
using Totals = std::map<int, Total>;  // by monitor

template <class Record, class Measure>
int64_t highest(const List<Ref<Record>>& list, Measure measure) {
  // Starting from 0 means that an empty list gives 0, and so do measures that are all negative.
  int64_t best = 0;
  for (const auto& record : list) best = std::max<int64_t>(best, measure(*record));
  return best;
}

// ---- the girls

template <class Measure>
Total bestGirl(Measure measure) {
  return [measure](const GameData& data, int id) {
    // Girls with another id measure 0, so they cannot win. If the player lacks the wanted girl,
    // the total is 0.
    return highest(data.staffList, [&](UserStaff& girl) { return id == -1 || girl.id == id ? measure(girl) : 0; });
  };
}

template <class Wanted>
Total girlsWith(Wanted wanted) {
  // The id of the goal is ignored: these totals count over the whole staff.
  return [wanted](const GameData& data, int) { return countWith(data.staffList, wanted); };
}

// The first monitor counts the girls who have at least `lowest`, the next one those who have one more, and so on.
template <class Measure>
void addSteps(Totals& all, std::span<const int> monitors, int lowest, Measure measure) {
  for (const int monitor : monitors) {
    // The function captures `lowest` by value, so raising it afterwards does not touch the
    // monitors already set. Three monitors from 2 on ask for at least 2, 3 and 4.
    all[monitor] = girlsWith([=](UserStaff& girl) { return measure(girl) >= lowest; });
    ++lowest;
  }
}

// Ten monitors in a row count the girls from level 10, from level 20 and so on.
template <class LevelOf>
void addTens(Totals& all, int firstMonitor, LevelOf levelOf) {
  // Step 0 asks for level 10 and step 9 for level 100. A girl of level 35 counts for the first
  // three monitors.
  for (int step = 0; step < 10; ++step)
    all[firstMonitor + step] = girlsWith([=](UserStaff& girl) { return levelOf(girl) >= 10 * (step + 1); });
}

// Girls have skills of an old and of a new kind. A goal counts whichever are more.
Total skillsFromLevel(int level) {
  return [level](const GameData& data, int) {
    const auto isHighEnough = [=](auto& skill) { return skill.skillLevel >= level; };
    int old = 0, forWork = 0;
    for (const auto& girl : data.staffList) {
      // Adds up skills, not girls, so one girl can bring several. Each kind has its own sum: 4 old
      // and 6 new ones give 6, not 10.
      old += countWith(girl->skills, isHighEnough);
      forWork += countWith(girl->getSkillsNew(false), isHighEnough);
    }
    return std::max(old, forWork);
  };
}

// Some measures have names because they serve twice: `bestGirl` looks for the highest value, and
// `addSteps` or `girlsWith` counts the girls who reach one.
void addGirls(Totals& all) {
  const auto star = [](UserStaff& girl) { return girl.star; };
  const auto quality = [](UserStaff& girl) { return girl.quality; };
  const auto speed = [](UserStaff& girl) { return girl.getSpeed(false); };
  const auto cook = [](UserStaff& girl) { return girl.getCook(false); };
  const auto charm = [](UserStaff& girl) { return girl.getCharm(false); };
  const auto isAwake = [](UserStaff& girl) { return girl.isWakeUp(); };

  all[Monitor::girls] = all[Monitor::girlsAfterDraw] = girlsWith([](UserStaff&) { return true; });
  // For -1 this is the size of the largest group of girls who share an id, not the size of the
  // staff.
  all[Monitor::copiesOfGirl] = [](const GameData& data, int id) {
    return highest(data.staffList, [&](UserStaff& girl) {
      return id == -1 || girl.id == id ? data.getStaffByTemplateId(girl.id).size() : 0;
    });
  };
  all[Monitor::girlExp] = bestGirl([](UserStaff& girl) { return girl.exp; });
  all[Monitor::girlLevel] = bestGirl([](UserStaff& girl) { return girl.getLevel(); });
  all[Monitor::girlStar] = bestGirl(star);
  all[Monitor::girlQuality] = bestGirl(quality);
  all[Monitor::girlHearts] = bestGirl([](UserStaff& girl) { return girl.getFavorabilityHeartSum(); });
  // The bool becomes 0 or 1, so the highest value tells whether a fitting girl is awake.
  all[Monitor::girlAwake] = bestGirl(isAwake);
  all[Monitor::speed] = all[Monitor::bestSpeed] = bestGirl(speed);
  all[Monitor::cook] = all[Monitor::bestCook] = bestGirl(cook);
  all[Monitor::charm] = all[Monitor::bestCharm] = bestGirl(charm);
  all[Monitor::energyLimit] = bestGirl([](UserStaff& girl) { return girl.getEnergyLimit(); });

  all[Monitor::girlsAwake] = girlsWith(isAwake);
  for (const auto [monitor, hearts] : Monitor::girlsByHearts)
    all[monitor] = girlsWith([=](UserStaff& girl) { return girl.getFavorabilityHeartSum() >= hearts; });
  addSteps(all, Monitor::girlsFromStar1, 1, star);
  addSteps(all, Monitor::girlsFromQuality2, 2, quality);
  // Makes a span of one element from a single monitor, so `addSteps` sets just that one, for the
  // top quality.
  addSteps(all, {&Monitor::girlsOfTopQuality, 1}, PellixStatic::MAX_STAFF_QUALITY, quality);
  addSteps(all, Monitor::girlsFromRarity2, 2, [](UserStaff& girl) { return StaffDef::getRare(girl.id); });

  // The monitors lie in a row from level 2 on: level 4 uses `skillsFromLevel2` + 2.
  for (int level = 2; level <= 5; ++level) all[Monitor::skillsFromLevel2 + level - 2] = skillsFromLevel(level);
  addTens(all, Monitor::fightersFromLevel10, [](UserStaff& girl) { return girl.getFightLevel(); });
  addTens(all, Monitor::weaponsFromLevel10, [](UserStaff& girl) { return girl.weapon->getLevel(); });
  // Slot 0 gets no monitors; each slot after it has its own ten.
  for (int slot = 1; slot < std::ssize(Monitor::fightSkillsFromLevel10); ++slot)
    addTens(all, Monitor::fightSkillsFromLevel10[slot], [=](UserStaff& girl) { return girl.fightSkillLevel[slot]; });
}

// ---- the furniture

// Calls `visit` for each piece that the player owns. Those with a negative uid are only tried out.
template <class Visit>
void forEachPiece(const GameData& data, Visit visit) {
  for (const auto& piece : data.storageFurnitureList)
    if (piece->uid >= 0) visit(*piece);
}

template <class Wanted>
Total designsWith(Wanted wanted) {
  return [wanted](const GameData& data, int) {
    // A set of type and id together, so a second piece of the same design adds nothing, and equal
    // ids of different types stay apart.
    std::set<std::pair<int, int>> designs;
    forEachPiece(data, [&](auto& piece) {
      if (wanted(piece.type)) designs.emplace(piece.type, piece.id);
    });
    return int64_t(designs.size());
  };
}

// What a player owns of one theme. Two equal pieces are one design, but both add to the
// popularity.
struct Theme {
  std::set<std::pair<int, int>> designs;
  int popularity = 0;
};

std::map<int, Theme> themesOf(const GameData& data) {
  std::map<int, Theme> themes;
  forEachPiece(data, [&](auto& piece) {
    const auto row = GameData::getFurnitureDef(piece.type, piece.id);
    // Ends the visit of this piece alone; the loop in `forEachPiece` goes on. Without a row or a
    // theme, the piece belongs nowhere.
    if (!row || row->zhutiid == -1) return;
    themes[row->zhutiid].designs.emplace(piece.type, piece.id);
    themes[row->zhutiid].popularity += row->GP;
  });
  return themes;
}

template <class Wanted>
Total themesWith(Wanted wanted) {
  // The themes are gathered anew on each call, and `wanted` gets pairs of a theme's id and its
  // `Theme`.
  return [wanted](const GameData& data, int) { return std::ranges::count_if(themesOf(data), wanted); };
}

int64_t designsOfTheme(const GameData& data, int id) {
  size_t most = 0;
  // For -1 this finds the theme with the most designs; for a given theme, its own number, or 0 if
  // the player has nothing of it.
  for (const auto& [theme, owned] : themesOf(data))
    if (id == -1 || theme == id) most = std::max(most, owned.designs.size());
  return int64_t(most);
}

void addFurniture(Totals& all) {
  all[Monitor::expansions] = [](const GameData& data, int) { return data.getExpandTimes(); };
  for (const auto& placed : FurnitureActions::totals)
    all[placed.monitor] = [placed](const GameData& data, int) { return placed.of(data); };
  all[Monitor::furnitureDesigns] = designsWith(
      [](int type) { return type != Statics::TYPE_MONTHCARD && type != Statics::TYPE_FUNCTION && isFurniture(type); });
  // Types whose `owned` is `Monitor::nothing` are left out, or they would all write to that one
  // key.
  for (const FurnitureTraits& traits : allFurniture())
    if (traits.owned != Monitor::nothing)
      all[traits.owned] = designsWith([wanted = traits.type](int type) { return type == wanted; });
  all[Monitor::popularThemes] = themesWith([](auto& theme) { return theme.second.popularity >= 2000; });
  all[Monitor::designsOfTheme] = designsOfTheme;
  all[Monitor::completeThemes] = themesWith([](auto& theme) {
    const auto row = ThemePoolTypeDef::getPoolTypeBean(theme.first);
    // A theme without a row has no known size, so it does not count as complete.
    return row && std::ssize(theme.second.designs) >= row->ModuleNumbers;
  });
}

// ---- the kitchen

Total hasDishOf(int star) {
  return [star](const GameData& data, int id) {
    // The total is 1 or 0. More stars than asked for are fine, and for an id of -1 any dish will
    // do.
    return anyWith(data.menuList, [=](auto& dish) { return dish.star >= star && (id == -1 || dish.id == id); });
  };
}

void addKitchen(Totals& all) {
  all[Monitor::dishesKnown] = [](const GameData& data, int) {
    // `isUnlocked` would also unlock the dish, but that has to wait until the player gets to see it.
    return countWith(data.menuList, [level = data.getRestaurantLevel()](auto& dish) {
      // Dishes that the level already allows count as known, even while `unlocked` is still false.
      return dish.unlocked || Menu::isDishUnlockLv(dish.id, level);
    });
  };
  // The order of the monitors sets the stars: the first asks for 2, and each one after it for one
  // more.
  for (int star = 2; const int monitor : Monitor::starsOfDish) all[monitor] = hasDishOf(star++);
  for (int star = 2; const int monitor : Monitor::starsOfAnyDish) all[monitor] = hasDishOf(star++);
  all[Monitor::dishStoreSteps] = [](const GameData& data, int) { return data.storageBlock->addStorageLengthTimes; };
  all[Monitor::ingredientShopLevel] = [](const GameData& data, int) { return data.matshopBlock->shopLevel; };
}

// ---- the player

template <auto field>
int64_t ofUser(const GameData& data, int) {
  // The field is a template argument, so each use is a plain function that fits `Total` and needs
  // no capture.
  return int64_t((*data.userData).*field);
}

void addProfile(Totals& all) {
  all[Monitor::restaurantLevel] = [](const GameData& data, int) { return data.getRestaurantLevel(); };
  all[Monitor::coinsHeld] = ofUser<&UserData::coinsPro>;
  // Both monitors read the current value. That a goal does not fall when points are spent is due
  // to `GoalRules::updateTotal`, which only raises it.
  all[Monitor::friendshipHeld] = all[Monitor::friendshipReached] = ofUser<&UserData::friendship>;
  all[Monitor::popularity] = all[Monitor::popularityHeld] = ofUser<&UserData::gp>;
  all[Monitor::popularityLimit] = [](const GameData& data, int) { return data.getGpLimit(); };
  all[Monitor::vipExperience] = [](const GameData& data, int) { return data.getVipExp(); };
  all[Monitor::flowers] = ofUser<&UserData::flower>;
  all[Monitor::socialPoints] = ofUser<&UserData::socialPt>;
  all[Monitor::fans] = ofUser<&UserData::fans_count>;
  all[Monitor::follows] = [](const GameData& data, int) { return data.followCount; };
  all[Monitor::phoneBound] = ofUser<&UserData::phone_bind>;
}

// ---- items

Total itemsOf(int type) {
  return [type](const GameData& data, int) {
    // The block keeps items in two lists, and a type's total is the sum over both.
    return sumOf(data.storageBlock->getStorageList(type)) + sumOf(data.storageBlock->getNoLengthItemList(type));
  };
}

int64_t itemsHeld(const GameData& data, int id) {
  const auto held = [=](auto& item) { return id == -1 || item.id == id ? item.getSum() : 0; };
  // Takes the largest single entry from either list and does not add them up: 3 in one and 5 in
  // the other give 5. For -1 it is the item held in the greatest number.
  return std::max(highest(data.storageBlock->storageItemList, held),
                  highest(data.storageBlock->noLengthItemList, held));
}

void addItems(Totals& all) {
  all[Monitor::itemsHeld] = itemsHeld;
  all[Monitor::expBooks] = itemsOf(Statics::TYPE_EXP_BOOK);
  all[Monitor::potions] = itemsOf(Statics::TYPE_POTION);
  for (const WearKind& kind : kWearKinds)
    all[kind.ownedMonitor] = [type = kind.type](const GameData& data, int) { return data.getStorageCostumeSum(type); };
  // Counts entries of the list, not the sum of what they hold, as `itemsOf` would.
  all[Monitor::costumes] = [](const GameData& data, int) { return data.storageBlock->storageCostumeList.size(); };
  all[Monitor::roomItems] = [](const GameData& data, int) {
    return data.storageBlock->storageStaffRoomItemList.size();
  };
}

// ---- the rest

int64_t heartsOfGuest(const GameData& data, int id) {
  return highest(data.baseBlock->customerList, [=](auto& guest) {
    // Guests store favorability, not hearts, so it is converted by the function that `UserStaff`
    // has for it.
    return id == -1 || guest.resId == id ? UserStaff::getFavorabilityHeartSum(float(guest.favorability)) : 0;
  });
}

int64_t isStageCleared(const GameData& data, int id) {
  // An entry in the list is enough, whatever its stars; `hasStageWithStar` is the one that looks
  // at them.
  return anyWith(data.fightBlock->fightPointList, [=](auto& stage) { return id == -1 || stage.templateId == id; });
}

int64_t hasStageWithStar(const GameData& data, int) {
  return anyWith(data.fightBlock->fightPointList,
                 [](auto& stage) { return stage.star1 || stage.star2 || stage.star3; });
}

// After the last thread of the main line, the record keeps this one.
int64_t threadsClaimed(const GameData& data, int) {
  const auto& line = data.taskBlock->mainline;
  // The threads before the current one count as claimed, so `templateId` 5 gives 4 until its
  // reward is claimed and 5 afterwards. Without a main line it is 0.
  return line ? line->templateId - !line->isRewarded() : 0;
}

void addRest(Totals& all) {
  all[Monitor::guestHearts] = heartsOfGuest;
  all[Monitor::specialGuestsFound] = [](const GameData& data, int) { return data.foundSpCustomers.size(); };
  int area = 0;
  for (const int monitor : Monitor::levelOfArea) {
    // The position in `levelOfArea` is the number of the area, from 0. It is captured by value,
    // since `area` goes on changing and ends with this function.
    all[monitor] = [area](const GameData& data, int) { return ExploreRules::levelOf(data, area); };
    ++area;
  }
  all[Monitor::vehiclesOwned] = [](const GameData& data, int) { return data.takeoutBlock->rides.size(); };
  all[Monitor::marketLevel] = [](const GameData& data, int) { return data.marketBlock->level; };
  all[Monitor::stagesCleared] = isStageCleared;
  all[Monitor::stageWithStar] = hasStageWithStar;
  all[Monitor::contestsWon] = [](const GameData& data, int) { return data.contestBlock->countFirst; };
  all[Monitor::dayPoints] = [](const GameData& data, int) { return GoalRules::pointsOfTheDay(*data.taskBlock); };
  all[Monitor::weekPoints] = [](const GameData& data, int) { return GoalRules::pointsOfTheWeek(*data.taskBlock); };
  all[Monitor::threadsClaimed] = threadsClaimed;
  all[Monitor::achievementsClaimed] = [](const GameData& data, int) {
    return GoalRules::achievementsClaimed(*data.taskBlock);
  };
}

Totals listTotals() {
  Totals all;
  // Each group writes into the same map by assignment, so if two used the same monitor, the later
  // group would replace the earlier one.
  for (const auto add : {addGirls, addFurniture, addKitchen, addProfile, addItems, addRest}) add(all);
  return all;
}

}  // namespace

std::optional<int64_t> GoalRules::totalInRecord(const GameData& data, int monitorType, int id) {
  // The table is built on the first call and then shared. That works for any player because its
  // functions hold no player's data and get `data` with each call.
  static const Totals totals = listTotals();
  const auto total = totals.find(monitorType);
  // A monitor that is not listed gives no value, which differs from a total of 0: it tells
  // `GoalRules::updateTotal` that this goal counts actions.
  return total == totals.end() ? std::nullopt : std::optional(total->second(data, id));
}

}  // namespace game
