#include "server/testing/whole_record.h"

#include <algorithm>
#include <array>
#include <map>

#include "common/durations.h"
#include "defs/server_time.h"
#include "engine/tables/class.h"
#include "engine/values/numbers.h"
#include "model/beans/counters.h"
#include "model/beans/family/missions.h"
#include "model/girls/user_staff.h"
#include "server/core/store.h"
#include "wire/flow.h"
#include "wire/wire_format.h"

namespace game::server {

namespace {
// Values by path. A missing path means 0, empty or null, which count as equal.
using Sheet = std::map<std::string, std::string>;

// Fields that may differ, by the beginnings of their paths. The paths don't contain the ids of records in lists.
constexpr auto kElsewhere = std::to_array<std::string_view>({
    // The game gets these when it opens their windows, or with other replies.
    ".buyList",
    ".marketBlock.tavrMarket",
    ".revenueRec",
    ".shopBlock.mysticShopItemList",
    ".shopBlock.mysticShopRefreshTime",
    ".staffBlock.shoppingList",
    ".taskBlock.actives",
    ".userData.like_sum",
    // Only for other players, or for their rankings.
    ".weather_",
    ".userData.cafeScore",
    ".userData.flower_week",
    ".userData.like_week",
    ".userData.social_week",
    // Each side gives its own ids, and computes these values only when it needs them.
    ".uid",
    ".contractBlock.lastTaskUpdateTime",
    ".cookSequenceList.nextAdjustTime",
    ".cookSequenceList.status",
    ".crystalsGuaranteeCountPro",
    ".myHandleAction.kitchenActions.time",
    ".myHandleAction.staffActions.time",
    ".staffList.energy",
    ".staffList.exp",
    ".staffList.giftSkill",
    ".taskBlock.achievementHistories",
    ".taskBlock.lastClearActiveTaskTime",
    // A girl who asks in the second of midnight asks again afterwards. Then both sides agree.
    ".taskBlock.staffTaskPool.isShow",
    // What the player has seen in the family. The server forgets mails that are gone, and telling it of a contest can
    // fail.
    ".familyBlock.familyMailReadIds",
    ".familyBlock.lastFamilyContestId",
    // The server counts a reconnection as a login, the game doesn't.
    ".loginTime",
    ".userData.last_login_time",
    ".userData.last_logout_time",
    // A portion that a girl is carrying keeps its own values, also if it is put back after the rest was sold.
    ".storageBlock.dishCategories.items.baseRate",
    ".storageBlock.dishCategories.items.comboRate",
    ".storageBlock.dishCategories.items.cook",
    // The next fields change with every guest. `differences` compares money and dishes.
    ".feverProgress",
    ".storageBlock.container",
    ".userData.coinsPro",
    ".userData.exp2",
    ".userData.friendship",
    ".userData.gp",
});

bool isKeptElsewhere(const std::string& path) {
  std::string plain;
  bool isName = false;
  for (const char letter : path) {
    isName = letter == ' ' || (isName && letter != '.');
    if (!isName) plain += letter;
  }
  return std::ranges::any_of(kElsewhere, [&](std::string_view start) { return plain.starts_with(start); });
}

void listValue(const std::string& path, const Type& type, void* at, Sheet& sheet);

// Makes counters comparable: one that was refilled equals one that is due for it, but that nobody has read since. In
// the same way, a family's mission whose time is over equals none: the game drops it when the player looks at it.
void bringUpToDate(SerializableBean& record) {
  if (auto* uses = dynamic_cast<PomDailyTimes*>(&record)) {
    uses->getTimes();
    uses->recoverTimestamp = 0;
  }
  if (auto* charge = dynamic_cast<PomChargeValue*>(&record)) {
    charge->syncValue();
    charge->lastTime = 0;
  }
  if (auto* mission = dynamic_cast<PomFamilyMission*>(&record)) {
    const int64_t now = ServerTime::now();
    const bool isOver = now >= mission->contestOverTime || (mission->isOverAt(now) && !mission->isFinish());
    if (isOver) *mission = *make<PomFamilyMission>();
  }
}

void listRecord(const std::string& path, SerializableBean& record, Sheet& sheet) {
  bringUpToDate(record);
  eachValue(record, [&](std::string_view name, const Type& type, void* at) {
    listValue(path + "." + std::string(name), type, at, sheet);
  });
}

void listElements(const std::string& path, const Type& type, void* at, Sheet& sheet) {
  if (type.handling->isNull(at)) return;
  const int count = type.handling->count(at);
  char* items = static_cast<char*>(type.handling->items(at));
  std::map<std::string, int> twins;
  for (int place = 0; place < count; ++place) {
    void* item = items + size_t(place) * type.element->size;
    std::string name = " " + std::to_string(place);
    if (type.element->kind == Kind::record) {
      const auto& record = *static_cast<Ref<SerializableBean>*>(item);
      if (!record) continue;
      if (const std::string id = wire::idOf(*record); !id.empty()) name = id;  // the order in the list may differ
      if (const int before = twins[name]++) name += " again" + std::to_string(before);
    }
    listValue(path + name, *type.element, item, sheet);
  }
}

void listValue(const std::string& path, const Type& type, void* at, Sheet& sheet) {
  std::string value;
  if (isWhole(type.kind)) {
    if (const int64_t number = wholeIn(type, at)) value = std::to_string(number);
  } else if (type.kind == Kind::float32) {
    if (const float number = *static_cast<float*>(at)) value = std::to_string(number);
  } else if (type.kind == Kind::float64) {
    if (const double number = *static_cast<double*>(at)) value = std::to_string(number);
  } else if (type.kind == Kind::text) {
    value = *static_cast<std::string*>(at);
  } else if (type.kind == Kind::record) {
    if (const auto& record = *static_cast<Ref<SerializableBean>*>(at)) listRecord(path, *record, sheet);
  } else if (type.kind == Kind::list || type.kind == Kind::array) {
    listElements(path, type, at, sheet);
  }
  if (!value.empty()) sheet[path] = value;
}

// Uses an encoded and decoded copy, because null and a blank record are the same there.
Sheet sheetOf(GameData& data) {
  Sheet sheet;
  listRecord("", *copyOf(data), sheet);
  return sheet;
}

// Whether both are times less than a minute apart. Each side notes the time of an action by its own clock.
bool isSameMoment(const std::string& one, const std::string& other) {
  constexpr size_t digitsOfATime = 13;
  if (one.size() != digitsOfATime || other.size() != digitsOfATime) return false;
  return std::abs(parseLong(one) - parseLong(other)) < kMinute;
}
}  // namespace

std::vector<std::string> unlikeFields(GameData& here, GameData& onServer) {
  std::map<std::string, std::pair<std::string, std::string>> both;
  for (const auto& [path, value] : sheetOf(here)) both[path].first = value;
  for (const auto& [path, value] : sheetOf(onServer)) both[path].second = value;
  std::vector<std::string> lines;
  const auto shown = [](const std::string& value) { return value.empty() ? "nothing" : value; };
  for (const auto& [path, values] : both)
    if (values.first != values.second && !isKeptElsewhere(path) && !isSameMoment(values.first, values.second))
      lines.push_back(path.substr(1) + ": " + shown(values.first) + " here, " + shown(values.second) +
                      " on the server");
  return lines;
}

}  // namespace game::server
