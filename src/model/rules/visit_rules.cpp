#include "model/rules/visit_rules.h"

#include "defs/date.h"
#include "defs/reading/cells.h"
#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "model/beans/belongings/items.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/activity.h"
#include "model/player/blocks/tasks.h"
#include "model/player/game_data.h"

namespace game::VisitRules {

int helpsADay(const GameData& helper) { return kHelpsAVisit * helper.getFollowLimit(); }

// ---- gift packs

template <class Row>
static bool isSoldForCrystals(const Ref<Row>& row) {
  return row && row->isShow() && row->salesType && row->CurrencyType == Statics::TYPE_CRYSTALS;
}

const std::vector<std::vector<int>>& giftTypes() {
  static const std::vector<std::vector<int>> departments = {
      {C_DressDef::type, C_HeadwearDef::type, C_FacewearDef::type},
      {F_KitchenDef::type, F_ContainerDef::type, F_TableDef::type, F_ChairDef::type},
      {F_SecondFloor::type},
      {F_FloorDef::type, F_WallDef::type, F_WallDecoDef::type, F_DecoDef::type, F_OutDeco::type, F_RailDef::type}};
  return departments;
}

bool isGift(int type, int id) {
  if (std::ranges::none_of(giftTypes(), [=](auto& types) { return std::ranges::count(types, type) > 0; })) return false;
  const auto costume = rowById(GameData::getCostomeDefList(type), id);
  return isSoldForCrystals(costume) || isSoldForCrystals(GameData::getFurnitureDef(type, id));
}

int priceOfPack(const List<Ref<RewardBean>>& gifts) {
  int price = 0;
  for (const Ref<RewardBean>& gift : gifts) price += gift->getPrice();
  return price;
}

// ---- red packets

int packetId(int place) { return GlobalDef::getValue("REDPACKET_FIRST_ID_VALUE") + place; }
bool isPacket(int type, int id) { return type == Statics::TYPE_MIC && id >= packetId(0) && id < packetId(kPackets); }

static bool takesPackets(const PomActive& active) {
  return active.activeType == PomActive::ACTIVE_TYPE_10 && active.isInActiveTime() &&
         anyWith(active.rewardList, [](auto& row) {
           return !row.reward_type_cost_items.empty() && row.reward_type_cost_items.first()->type == Statics::TYPE_MIC;
         });
}

bool arePacketsSwapped(const GameData& giver, int64_t now) {
  const auto timeOf = [](const char* key) { return Date::parseDate(GlobalDef::getValueString(key), true); };
  return anyWith(giver.taskBlock->actives, takesPackets) && now >= timeOf("REDPACKET_START_TIME_VALUE") &&
         now < timeOf("REDPACKET_END_TIME_VALUE");
}

}  // namespace game::VisitRules
