/*
 * Goes through the loaded tables and writes the largest sizes and levels they allow into the
 * variables of PellixStatic, logging each result. The tables must be loaded before initGameValue
 * runs. Room sizes are measured afresh each time, while the other limits start from their present
 * value.
 */
#include "defs/reading/limits.h"

#include <climits>

#include "common/logger.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/items.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "engine/scene/clock.h"

namespace game::UIPellixDrive {

using namespace PellixStatic;

void initGameValue() {
  const int64_t began = Clock::now();
  Logger::Log(Logger::headline("计算参数"));
  caleStaticValue();
  caleMaxStaffQulity();
  caleMaxLevel_Explore();
  caleMaxLevel_MaterialShop();
  caleMaxLevel_Market();
  caleMAXLevel_StorageLimit();
  Logger::LogTime(Logger::headline("计算参数"), began);
}

// Finds the smallest and the largest side. Returns them as text, e.g. "7-17".
template <class Step>
static std::string measureSide(int Step::* tiles, int& least, int& most) {
  // Starting from the opposite extremes lets the first open step replace both values, so a room's
  // limits can also shrink when the tables are loaded again. This needs at least one open step.
  least = INT_MAX;
  most = INT_MIN;
  for (const auto& step : Expand_Restaurant::datas) {
    if (!step->Open) continue;
    least = std::min(least, (*step).*tiles);
    most = std::max(most, (*step).*tiles);
  }
  return std::to_string(least) + "-" + std::to_string(most);
}

void caleStaticValue() {
  using Step = std::remove_reference_t<decltype(*Expand_Restaurant::datas.first())>;
  Logger::Log(Logger::headline("从数据表中计算变量"));
  // The limits are set while this text is put together: measureSide writes them through its
  // references. Without the log call they would keep their old values. Each call has its own pair
  // of variables, so the order of the calls doesn't matter.
  Logger::Log("计算得到餐厅最大尺寸=== x->" +
              measureSide(&Step::AreaXTileSum, MIN_RESTAURANT_TILE_SUMX, MAX_RESTAURANT_TILE_SUMX) + "   y->" +
              measureSide(&Step::AreaYTileSum, MIN_RESTAURANT_TILE_SUMY, MAX_RESTAURANT_TILE_SUMY));
  Logger::Log("计算得到休息室最大尺寸=== x->" +
              measureSide(&Step::StaffRoomAreaXTileSum, MIN_STAFFROOM_TILE_SUMX, MAX_STAFFROOM_TILE_SUMX) + "   y->" +
              measureSide(&Step::StaffRoomAreaYTileSum, MIN_STAFFROOM_TILE_SUMY, MAX_STAFFROOM_TILE_SUMY));
  Logger::Log(Logger::headline("从数据表中计算完毕"));
}

template <class Row, class Level>
static void raiseLimit(int& limit, const std::string& name, const Rows<Row>& rows, Level levelOf) {
  // The present limit takes part in the comparison: with a limit of 10, rows of 3 and 8 leave it
  // at 10, and so does an empty table.
  for (const Ref<Row>& row : rows) limit = std::max(limit, levelOf(*row));
  Logger::Log(name + "=" + std::to_string(limit));
}

void caleMaxStaffQulity() {
  raiseLimit(MAX_STAFF_QUALITY, "员工最大品质为", StaffQualityDef::datas, [](auto& row) { return row.StaffQuality; });
}
void caleMaxLevel_Explore() {
  raiseLimit(MAXLevel_Explore, "外出宣传的最大等级", Explore_AreaLv::datas, [](auto& row) { return row.ID; });
}
void caleMaxLevel_MaterialShop() {
  raiseLimit(MAXLevel_MaterialShop, "食材商店的最大等级", MainIngreCommodityDef::datas,
             [](auto& row) { return row.ID; });
}
void caleMaxLevel_Market() {
  // Ids in this table are one below the level, so a highest Id of 9 gives level 10.
  raiseLimit(MAXLevel_Market, "市场的最大等级", MarketLvDef::datas, [](auto& row) { return row.Id + 1; });
}
void caleMAXLevel_StorageLimit() {
  raiseLimit(MAXLevel_StorageLimit, "仓库容量限制的最大等级", Item_LimitDef::datas, [](auto& row) { return row.ID; });
}

}  // namespace game::UIPellixDrive
