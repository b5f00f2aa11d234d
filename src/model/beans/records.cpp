#include "model/beans/records.h"

#include "common/durations.h"
#include "common/tool.h"
#include "defs/reading/cells.h"
#include "defs/server_tool.h"
#include "engine/values/texts.h"

namespace game {

// ---- income

void Revenue::addRevenue(int type, int sum) {
  if (type >= 0 && type < revenue.size()) revenue[type] += sum;
}

void Revenue::addRevenue(const Ref<Revenue>& other) {
  for (int source = 0; source < other->revenue.size(); ++source) addRevenue(source, other->revenue[source]);
}

int Revenue::sumFrom(int firstSource) const {
  int sum = 0;
  for (int source = firstSource; source < revenue.size(); ++source) sum += revenue[source];
  return sum;
}

Ref<Revenue> RevenueRecBean::getRevenue(int64_t time, int timeZone) {
  const int day = Tool::mmToDay(time + timeZone * kHour);
  if (const auto known = firstRow(revenues, [=](auto& income) { return income.day == day; })) return known;
  revenues.add(make<Revenue>(day));
  return revenues.last();
}

void RevenueRecBean::addRevenue(int64_t time, int timeZone, int type, int sum) {
  constexpr int daysKept = 365;
  while (revenues.size() > daysKept) revenues.removeAt(0);
  getRevenue(time, timeZone)->addRevenue(type, sum);
}

List<Ref<Revenue>> RevenueRecBean::getRevenues(int fromDay, int toDay) const {
  return rowsWith(revenues, [=](auto& income) { return fromDay <= income.day && income.day <= toDay; });
}

// ---- special guests, the fortune cat

void SpCustomerRecord::sendGift(int64_t time) {
  const bool newDay = ServerTool::mmToDay(lastSendGiftTime) < ServerTool::mmToDay(time);
  sendGiftTimeToday = newDay ? 1 : sendGiftTimeToday + 1;
  lastSendGiftTime = time;
}

std::string PomFortuneCatRec::getXXXName() const {
  size_t afterFirst = 0;
  if (!nickName.empty()) nextCharacter(nickName, afterFirst);
  return nickName.substr(0, afterFirst) + "***";
}

}  // namespace game
