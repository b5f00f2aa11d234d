// Rewards, and the texts for them that tables and messages use.
#pragma once
#include "defs/numbers/item_types.h"
#include "wire/pom_base_bean.h"

namespace game {

// One item to win. As text "type_id_count"; several are joined by "|", "||" or a blank:
//   "1_0_500|2_0_10"  500 coins and 10 crystals
//   "36_12_0.05"      the girl 12, one time in twenty
//   "42_3_2.5"        two of material 3, half of the time
//   "31_-4_1"         any item of type 31 and quality 4
struct RewardBean : PomBaseBean {
  int type = 0;
  int id = -1;
  double baseProb = -1;  // chance, or the expected count in hundredths; -1 for none
  int finalSum = -1;     // -1: not drawn yet. For dishes and girls it also has the star, see `getItemStar`
  int quality = 1;
  std::string extend;             // "staffId=12": these are pieces of the girl 12
  bool addStorageSuccess = true;  // false: there was no room for it, so it was sent by mail

  RewardBean() = default;
  RewardBean(int type, int id, int finalSum) : type(type), id(id), finalSum(finalSum) {}
  RewardBean(const std::string& reward, int limit);  // like parse(), but empty if the text has more than `limit` fields

  // ---- as text
  static List<Ref<RewardBean>> decodeList(const std::string& code);  // throws if the text is wrong
  static Ref<RewardBean> decode(const std::string& code);            // reads as much of the text as it can
  void parse(const std::string& code);
  std::string getCode() const;

  // ---- how many
  int getSum();  // draws the count if it hasn't been drawn yet
  void calcFinalSum();
  int getItemSum() const { return finalSum; }
  // Returns the count of a reward of cooked dishes. `finalSum` has it after one digit for the star; a single digit is
  // only the count.
  int getDishCount() const;
  void addSum(int count) { finalSum += count; }
  void subSum(int count);
  void setSum(int sum);
  int getItemStar() const;
  bool isSumType() const {  // for scripts
    return type == Statics::TYPE_COINS || type == Statics::TYPE_POPULARITY || type == Statics::TYPE_RESTAURANT_EXP;
  }

  // ---- what it is, from the tables
  static std::string getItemName(int type, int id);
  static std::string getItemDesc(int type, int id);
  static int getItemQuality(int type, int id);
  std::string getItemName() const { return getItemName(type, id); }
  std::string getItemDesc() const { return getItemDesc(type, id); }
  int getItemQuality() const { return getItemQuality(type, id); }
  std::string getTypeName() const;
  std::string getDescription();  // for the log
  int getPriceCurrency() const;  // -1 if it isn't sold
  int getSinglePrice() const;
  int getPrice() const { return getSinglePrice() * getItemSum(); }

  Ref<RewardBean> copy() const;
  bool sameAs(const Ref<RewardBean>& other) const;
  int getPieceStaffId() const;  // the girl to whom these pieces belong; -1 for other rewards
  bool isAddStorageSuccess() const { return addStorageSuccess; }
  void setAddStorageSuccess(bool value) { addStorageSuccess = value; }

 private:
  static constexpr std::string_view staffFlag = "staffId=";

  void setIdOrQuality(const std::string& field);
};

}  // namespace game
