/*
 * Builds the one-line texts of a shop entry and a log entry. Names and reward texts go in as they
 * are, without quotes or escapes, so the result suits reading, not parsing.
 */
#include "model/beans/family/property.h"

namespace game {

std::string PomFamilyShop::toString() const {
  return "(PomFamilyShop [id=" + std::to_string(id) + ", familyId=" + std::to_string(familyId) +
         ", shopItemId=" + std::to_string(shopItemId) + "])";
}

std::string PomFamilyLog::toString() const {
  return "(PomFamilyLog [id=" + std::to_string(id) + ", familyId=" + std::to_string(familyId) +
         ", type=" + std::to_string(type) + ", userId=" + std::to_string(userId) + ", nickname=" + nickname +
         ", costItems=" + costItems + ", rewards=" + rewards + "])";
}

}  // namespace game
