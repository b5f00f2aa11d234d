#include "defs/rules/chat.h"

#include "common/durations.h"
#include "defs/rows/global.h"
#include "defs/rows/staff.h"

namespace game::ChatRules {

static int valueFromRareOn(int rare, std::initializer_list<const char*> keys) {
  const int place = rare - StaffRareDef::STAFF_RARE_R;
  return place >= 0 && place < int(keys.size()) ? GlobalDef::getValue(keys.begin()[place]) : 0;
}

int piecesAskedFor(int rare) {
  return valueFromRareOn(rare, {GlobalDef::CHIP_SEEKHELP_RCHIP_VALUE, GlobalDef::CHIP_SEEKHELP_SRCHIP_VALUE,
                                GlobalDef::CHIP_SEEKHELP_SSRCHIP_VALUE, GlobalDef::CHIP_SEEKHELP_URCHIP_VALUE});
}

int piecesGivenADay(int rare) {
  return valueFromRareOn(rare, {GlobalDef::CHIP_HELP_RCHIP_VALUE, GlobalDef::CHIP_HELP_SRCHIP_VALUE,
                                GlobalDef::CHIP_HELP_SSRCHIP_VALUE, GlobalDef::CHIP_HELP_URCHIP_VALUE});
}

int requestsADay() { return GlobalDef::getValue(GlobalDef::CHIP_SEEKHELP_TIMESDAILY_VALUE); }

int64_t timeBetweenRequests() { return GlobalDef::getValue(GlobalDef::CHIP_SEEKHELP_INTERVAL_VALUE) * kMinute; }

}  // namespace game::ChatRules
