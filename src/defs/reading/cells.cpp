/*
 * Turns the texts of table cells into numbers, rewards, times and prices. The list readers split a
 * text at its separators and pass each piece to a parser, in the order of the text.
 */
#include "defs/reading/cells.h"

#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

List<int> wholeNumbers(const std::string& text, std::string_view separator) {
  List<int> numbers;
  for (auto& piece : split(text, separator)) numbers.add(parseInt(piece));
  return numbers;
}

RewardList rewardPieces(const std::string& text, std::string_view separator) {
  RewardList rewards;
  for (auto& piece : split(text, separator))
    if (auto reward = RewardBean::decode(piece)) rewards.add(reward);
  return rewards;
}

// No piece is dropped, unlike in rewardPieces, so a cost has the same index as its piece.
RewardList costPieces(const std::string& text) {
  constexpr int typeIdCount = 3;
  RewardList costs;
  for (auto& piece : split(text, "|")) costs.add(make<RewardBean>(piece, typeIdCount));
  return costs;
}

Ref<RewardBean> countedReward(const std::string& text) {
  const auto parts = split(text, "_");
  if (parts.size() < 3) fail("\"" + text + "\" is no reward: type_id_count");
  return make<RewardBean>(parseInt(parts[0]), parseInt(parts[1]), parseInt(parts[2]));
}

// "1_2_3|4_5_6" becomes "1_2_3 4_5_6" first, so that one split handles both separators. A single
// bad piece makes the whole call throw.
RewardList countedRewards(const std::string& text) {
  RewardList rewards;
  for (auto& item : split(replaced(text, "|", " "), " ")) rewards.add(countedReward(item));
  return rewards;
}

bool isBetween(const std::string& start, const std::string& end) {
  if (start.empty() || end.empty()) return false;
  const int64_t now = ServerTime::now();
  return Date::parseDate(start, true) <= now && now <= Date::parseDate(end, true);
}

// With a factor of 0.5, a price of 5 gives 2.5 and so 2, while 7 gives 3.5 and so 4.
int discounted(float factor, int price) { return int(roundEven(factor * float(price))); }

// What `read` has changed before it throws stays changed.
void logIfFails(const std::string& piece, const std::function<void()>& read) {
  try {
    read();
  } catch (const std::exception& failure) {
    Log::write(Log::normal, "\"" + piece + "\" is left out: " + failure.what());
  }
}

}  // namespace game
