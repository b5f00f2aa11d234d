/*
 * Converts rewards between text and beans and does the arithmetic on their counts. A text is split
 * at "_" into type, id and count; decodeList and parse reject one that is too short, while decode
 * keeps what it could read. A count of -1 is open until getSum draws it from baseProb. For dishes,
 * finalSum has the star as a digit in front of the count, so plain arithmetic on it would damage
 * the star.
 */
#include "defs/reward_bean.h"

#include <cmath>

#include "defs/numbers/item_types.h"
#include "defs/server_tool.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

namespace {

// "2.5" means a count of 2, with a chance of 0.5.
void readCountAndChance(const std::string& field, RewardBean& reward) {
  const size_t point = field.find('.');
  // At least 1, so "0.05" from decode means one item with a chance of 0.05.
  reward.finalSum = std::max(parseInt(field.substr(0, point)), 1);
  reward.baseProb = float(parseFloat("0." + field.substr(point + 1)));
}

}  // namespace

RewardBean::RewardBean(const std::string& reward, int limit) {
  // A text of a single field also leaves the defaults; two fields reach parse, which throws.
  const int fields = int(split(reward, "_").size());
  if (fields > 1 && fields <= limit) parse(reward);
}

List<Ref<RewardBean>> RewardBean::decodeList(const std::string& code) {
  List<Ref<RewardBean>> rewards;
  if (code.size() < 2 || code == "-1") return rewards;
  // "||" has to go first: replacing "|" before it would leave two blanks between items.
  for (const std::string& item : split(replaced(replaced(code, "||", " "), "|", " "), " ")) {
    const std::vector<std::string> fields = split(item, "_");
    if (fields.size() < 3) fail("a reward needs type, id and count: " + code);
    auto reward = make<RewardBean>();
    reward->type = parseInt(fields[0]);
    reward->setIdOrQuality(fields[1]);
    const float count = float(parseFloat(fields[2]));
    // Up to 1 the number is a chance for a single item, so a plain "1" is one item for certain.
    if (count <= 1) {
      reward->baseProb = count;
      reward->finalSum = 1;
    } else if (fields[2].find('.') != std::string::npos) {
      readCountAndChance(fields[2], *reward);
    } else {
      reward->baseProb = 1;
      reward->finalSum = parseInt(fields[2]);
    }
    rewards.add(reward);
  }
  return rewards;
}

Ref<RewardBean> RewardBean::decode(const std::string& code) {
  const std::vector<std::string> fields = split(code, "_");
  if (fields.size() < 2) return nullptr;
  auto reward = make<RewardBean>();
  guarded("RewardBean::decode", [&] {
    reward->type = parseInt(fields[0]);
    reward->setIdOrQuality(fields[1]);
    // Without a count, finalSum stays -1, to be drawn later.
    if (fields.size() < 3) return;
    if (fields[2].find('.') != std::string::npos)
      readCountAndChance(fields[2], *reward);
    else
      reward->finalSum = parseInt(fields[2]);
  });
  return reward;
}

void RewardBean::parse(const std::string& code) {
  const std::vector<std::string> fields = split(code, "_");
  if (fields.size() < 3) fail("a reward needs type, id and count: " + code);
  type = parseInt(fields[0]);
  id = parseInt(fields[1]);
  finalSum = parseInt(fields[2]);
}

std::string RewardBean::getCode() const {
  return std::to_string(type) + "_" + std::to_string(id) + "_" + std::to_string(finalSum);
}

void RewardBean::setIdOrQuality(const std::string& field) {
  // The sign is kept: "-4" sets quality to -4 and leaves id at -1.
  const int value = parseInt(field);
  (value < 0 ? quality : id) = value;
}

int RewardBean::getSum() {
  calcFinalSum();
  return finalSum;
}

void RewardBean::calcFinalSum() {
  // A count is drawn once; later calls keep it.
  if (finalSum != -1) return;
  const int chance = toInt(std::fmod(baseProb + 100, 100) * 100);  // chance of one more, in ten-thousandths
  const bool oneMore = ServerTool::getProb(chance, 10'000);
  // A baseProb of 225 gives 2, and in one of four draws 3.
  finalSum = toInt(baseProb / 100) + (oneMore ? 1 : 0);
}

int RewardBean::getDishCount() const {
  const std::string digits = std::to_string(finalSum);
  return digits.size() > 1 ? parseInt(digits.substr(1)) : finalSum;
}

void RewardBean::subSum(int count) {
  if (type != Statics::TYPE_STORAGE_DISH) {
    finalSum = std::max(finalSum - count, 0);
    return;
  }
  const std::string digits = std::to_string(finalSum);
  const int left = std::max(getDishCount() - count, 0);
  // Taking 5 from 312 (star 3, count 12) gives 37, and taking all gives 30, so the star survives.
  finalSum = digits.size() > 1 ? parseInt(digits.substr(0, 1) + std::to_string(left)) : left;
}

void RewardBean::setSum(int sum) {
  // The star comes from the old finalSum, so 312 set to 5 becomes 35.
  finalSum = type == Statics::TYPE_STORAGE_DISH ? parseInt(std::to_string(getItemStar()) + std::to_string(sum)) : sum;
}

int RewardBean::getItemStar() const {
  int star = 0;
  // For girls the star is the tens digit, such as 3 in 31.
  if (type == Statics::TYPE_STAFF) star = finalSum / 10 % 10;
  if (type == Statics::TYPE_STORAGE_DISH && finalSum >= 1) star = std::to_string(finalSum)[0] - '0';
  return std::min(star, 5);
}

Ref<RewardBean> RewardBean::copy() const {
  auto other = make<RewardBean>(type, id, finalSum);
  // The chance goes along, but quality, extend and addStorageSuccess have their defaults in the
  // copy.
  other->baseProb = baseProb;
  return other;
}

bool RewardBean::sameAs(const Ref<RewardBean>& other) const {
  return other && type == other->type && id == other->id && finalSum == other->finalSum;
}

int RewardBean::getPieceStaffId() const {
  int staffId = -1;
  if (extend.starts_with(staffFlag))
    guarded("RewardBean::getPieceStaffId", [&] { staffId = parseInt(replaced(extend, staffFlag, "")); });
  return staffId;
}

}  // namespace game
