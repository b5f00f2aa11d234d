#include "server/core/item_storage.h"

#include "defs/numbers/pellix_static.h"
#include "defs/rows/costumes.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "defs/rules/furniture_traits.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/growth.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/family.h"
#include "model/player/blocks/shop.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "model/rules/dish_stock.h"
#include "model/rules/new_day.h"
#include "server/core/guilds.h"
#include "server/core/refusal.h"

namespace game::server {

using namespace Statics;

template <class Number>
static void raise(Number& number, int64_t by) {
  need(!__builtin_add_overflow(number, by, &number), Response::ERROR_OUT_OF_LIMIT);
}

template <class Stack>
static int64_t sumIn(const Ref<Stack>& stack) {
  return stack ? stack->sum : 0;
}

template <class Stack>
static Ref<Stack> withId(const List<Ref<Stack>>& stacks, int id) {
  return firstRow(stacks, [=](auto& stack) { return stack.id == id; });
}

// ---- items in the tables

static std::vector<int> placesUpTo(int count) {
  std::vector<int> places;
  for (int place = 0; place < count; ++place) places.push_back(place);
  return places;
}

template <class Row>
static std::vector<int> idsIn(const Rows<Row>& rows) {
  std::vector<int> ids;
  for (const auto& row : rows) ids.push_back(row->ID);
  return ids;
}

static std::vector<int> packagesInUse() {
  std::vector<int> ids;
  for (const auto& pack : P_PackDef::datas)
    if (!pack->rewards.empty()) ids.push_back(pack->ID);
  return ids;
}

std::vector<int> idsOf(int type) {
  if (isFurniture(type)) return placesUpTo(GameData::getFurnitureDefList(type).size());
  switch (type) {
    case TYPE_STORAGE_DISH:
    case TYPE_UNLOCK_DISH: return placesUpTo(MenuDef::datas.size());
    case TYPE_DISH_MATERIAL: return placesUpTo(M_MainIngreDef::datas.size());
    case TYPE_GIFT: return placesUpTo(GiftDef::datas.size());
    case TYPE_DRESS:
    case TYPE_HEADWEAR:
    case TYPE_FACEWEAR: return placesUpTo(GameData::getCostomeDefList(type).size());
    case TYPE_STAFF_ROOM_ITEM: return placesUpTo(C_RoomDef::datas.size());
    case TYPE_STAFF: return placesUpTo(StaffDef::datas.size());
    case TYPE_STAFF_PIECE: return placesUpTo(P_Chip::datas.size());
    case TYPE_VEHICLE: return placesUpTo(Order_Ride::datas.size());
    case TYPE_GIFT_PACKAGE: return packagesInUse();
    case TYPE_HEADRECT: return idsIn(P_FrameDef::datas);
    case TYPE_ART: return idsIn(P_Collection::datas);
    default: return idsIn(rowsWith(P_Article::datas, [=](auto& row) { return row.Type == type; }));
  }
}

bool isKnown(const Item& item) {
  constexpr int withoutTable[] = {TYPE_COINS,
                                  TYPE_CRYSTALS,
                                  TYPE_FRIENDSHIP,
                                  TYPE_POPULARITY,
                                  TYPE_GP_NEGATIVE,
                                  TYPE_RESTAURANT_EXP,
                                  TYPE_VIP,
                                  TYPE_FLOWER,
                                  TYPE_SOCIAL_SCORE,
                                  TYPE_PARTY_SCORE,
                                  TYPE_SCORE,
                                  TYPE_SP_CUSTOMER_FAVOR,
                                  TYPE_ROLL_CARD,
                                  TYPE_FORTUNE_CAT,
                                  TYPE_FAMILY_Funds,
                                  TYPE_FAMILY_MEDAL,
                                  TYPE_FAMILY_CONTRIBUTION};
  return std::ranges::count(withoutTable, item.type) > 0 || std::ranges::count(idsOf(item.type), item.id) > 0;
}

bool isOfTheContract(const Item& item) {
  return item.type == TYPE_MIC && (item.id == kContractExp || item.id == kContractSignature);
}

// ---- for new records

// Adds the skill, unless the girl has one of the same group.
static void giveTalent(UserStaff& girl, const Staff_SkillBean& talent) {
  if (girl.getSkills(talent.Group)) return;
  girl.skills.add(make<UserStaffSkill>());
  girl.skills.last()->staffUid = girl.uid;
  girl.skills.last()->templateId = talent.ID;
}

// The first talent of a new girl. Girls with the same id all begin with the same one.
static const Staff_SkillBean& firstTalentOf(const UserStaff& girl) {
  const auto talents = rowsWith(Staff_SkillDef::datas, [](auto& row) { return row.Group == Growth::NORMAL_GROUP; });
  return *talents[girl.id % talents.size()];
}

void giveSkills(UserStaff& girl) {
  const auto row = rowById(StaffDef::datas, girl.id);
  if (row && girl.passiveSkill->templateId == -1) girl.passiveSkill->templateId = row->Skill;
  const auto awakening = firstRow(StaffAwakening::datas, [&](auto& one) { return one.StaffID == girl.id; });
  if (awakening && girl.activeSkill->templateId == -1)
    girl.activeSkill->templateId = GlobalDef::getValue("SERVER_AWAKENING_SKILL" + std::to_string(girl.id) + "_VALUE");
  if (row && row->Rare != StaffRareDef::STAFF_RARE_N) giveTalent(girl, firstTalentOf(girl));
  if (!awakening || !girl.isWakeUp()) return;
  if (const auto gained = rowById(Staff_SkillDef::datas, awakening->AwakeningSkill)) giveTalent(girl, *gained);
}

void giveLastingCard(StorageFurniture& piece) {
  constexpr int64_t year2099 = 4'070'880'000'000;
  if (piece.type != TYPE_MONTHCARD) return;
  piece.monthCard->id = piece.id;
  piece.monthCard->overtime = year2099;
}

Ref<UserStaff> hire(GameData& data, int staffId, int64_t uid, int star) {
  const int rare = StaffDef::getRare(staffId);
  const auto rarity = StaffRareDef::getStaffRareBean(rare);
  const auto girl = make<UserStaff>();
  girl->id = staffId;
  girl->uid = uid;
  girl->exp = StaffLv::datas.first()->Exp;
  girl->star = std::clamp(star, rarity->InitStar, rarity->UpperStaffStar);
  girl->quality = 1;
  girl->energy = float(GlobalDef::getAPMAX(rare - 1, girl->star, girl->quality));
  girl->changeWorkTime = Clock::now();
  giveSkills(*girl);
  // Girls with the same id share their favour.
  if (const auto sameGirl = data.getStaffById(staffId)) girl->favorability = sameGirl->favorability;
  data.staffList.add(girl);

  Growth::addToAlbum(data, *girl);
  return girl;
}

static List<Ref<StorageItem>> listFor(const GameData& data, const Item& item) {
  const GameDataStorageBlock& storage = *data.storageBlock;
  return GameDataStorageBlock::isUnlimited(item.type, item.id) ? storage.noLengthItemList : storage.storageItemList;
}

void addStack(GameData& data, const Item& item) {
  auto stack = data.storageBlock->getItem(item.type, item.id);
  if (!stack) {
    stack = make<StorageItem>(item.type, item.id, 0);
    listFor(data, item).add(stack);
  }
  raise(stack->sum, item.count);
  if (stack->sum < 1) listFor(data, item).remove(stack);
}

namespace {

// ---- plain numbers

template <class Number>
class Balance : public ItemStorage {
 public:
  using Place = Number& (*)(Account&, const Item&);
  explicit Balance(Place place, int lacking = Response::ERROR_NO_ENOUGH_ITEMS) : place_(place), lacking_(lacking) {}

  int64_t held(Account& account, const Item& item) const override { return place_(account, item); }
  void take(Account& account, const Item& item) const override { raise(place_(account, item), -item.count); }
  void put(Account& account, const Item& item, Granted&) const override { raise(place_(account, item), item.count); }
  int codeWhenLacking() const override { return lacking_; }

 private:
  Place place_;
  int lacking_;
};

// For what players earn but never spend, such as experience.
class Earning : public ItemStorage {
 public:
  explicit Earning(void (*book)(Account&, const Item&)) : book_(book) {}
  void put(Account& account, const Item& item, Granted&) const override { book_(account, item); }

 private:
  void (*book_)(Account&, const Item&);
};

class Crystals : public ItemStorage {
  int64_t held(Account& account, const Item&) const override {
    return int64_t(account.user().reward_crystals) + account.user().bought_crystals;
  }
  void take(Account& account, const Item& item) const override {  // spends earned crystals before bought ones
    const int earned = int(std::min<int64_t>(account.user().reward_crystals, item.count));
    account.user().reward_crystals -= earned;
    account.user().bought_crystals -= int(item.count - earned);
  }
  void put(Account& account, const Item& item, Granted&) const override {
    need(held(account, item) + item.count <= INT_MAX, Response::ERROR_OUT_OF_LIMIT);
    account.user().reward_crystals += int(item.count);
  }
  int codeWhenLacking() const override { return Response::ERROR_NO_CRYSTALS; }
};

// The points of activities. All activities with the same `scoreId` share them, and each holds the same number.
class Scores : public ItemStorage {
  static Rows<PomActive> counting(Account& account, int id) {
    return rowsWith(account.data->taskBlock->actives, [=](auto& one) { return id != 0 && one.scoreId == id; });
  }
  int64_t held(Account& account, const Item& item) const override {
    const auto activities = counting(account, item.id);
    return activities.empty() ? 0 : activities.first()->score;
  }
  void take(Account& account, const Item& item) const override {
    for (const auto& activity : counting(account, item.id)) raise(activity->score, -item.count);
  }
  void put(Account& account, const Item& item, Granted&) const override {
    for (const auto& activity : counting(account, item.id)) raise(activity->score, item.count);
  }
};

// ---- the store of dishes and ingredients

class InDishStore : public ItemStorage {
  int64_t room(Account& account, const Item&) const override {
    const GameDataStorageBlock& storage = account.storage();
    int64_t room = F_ShelfLimitDef::datas[storage.addStorageLengthTimes]->Limit - storage.getAllMaterialCount();
    for (const auto& category : storage.dishCategories) room -= sumOf(category->items);
    return room;
  }
  int codeWhenFull() const override { return Response::ERROR_NO_STORAGE_SPACE; }
};

class Dishes : public InDishStore {
  int64_t held(Account& account, const Item& item) const override {
    return sumIn(account.storage().getShelfDish(item.id)) + sumIn(account.storage().getStorageDish(item.id));
  }
  void take(Account& account, const Item& item) const override {
    takeDish(account.storage(), item.id, int(item.count));
  }
  void put(Account& account, const Item& item, Granted&) const override {
    const auto dish = make<StorageDish>(item.id, int(item.count), account.nextUid());
    dish->star = std::max(item.star, 1);
    account.storage().addStorageDish(dish);
  }
};

class Ingredients : public InDishStore {
  int64_t held(Account& account, const Item& item) const override {
    return sumIn(withId(account.storage().materialCategory->materials, item.id));
  }
  void take(Account& account, const Item& item) const override {
    account.storage().subStorageMaterial(item.id, int(item.count));
  }
  void put(Account& account, const Item& item, Granted&) const override {
    account.storage().addMaterialCategories(make<StorageMaterial>(item.type, item.id, int(item.count)));
  }
};

// ---- the warehouse

class Stacks : public ItemStorage {
 protected:
  int64_t held(Account& account, const Item& item) const override {
    return sumIn(account.storage().getItem(item.type, item.id));
  }
  void take(Account& account, const Item& item) const override {
    addStack(*account.data, {item.type, item.id, -item.count});
  }
  int64_t room(Account& account, const Item& item) const override {
    if (GameDataStorageBlock::isUnlimited(item.type, item.id)) return unlimited;
    return account.storage().getStorageItemLimitSum() - account.storage().getStorageItemSum();
  }
  void put(Account& account, const Item& item, Granted&) const override { addStack(*account.data, item); }
  int codeWhenFull() const override { return Response::ERROR_NO_ITEM_STORAGE_SPACE; }
};

// The record counts the free flowers that a player has sent. Winning a flower lowers that count, so that one more can
// be sent.
class Flowers : public Stacks {
  void put(Account& account, const Item& item, Granted&) const override {
    raise(account.user().userStatus->send_free_flower_available_sum, -item.count);
  }
};

// The game redeems a vehicle's card as soon as it is won. If that request was lost, the card waits in the warehouse,
// which always has room for it.
class VehicleCards : public Stacks {
  int64_t room(Account&, const Item&) const override { return unlimited; }
};

// Miscellaneous items. Those for the contract go to its running season; between two seasons they are lost.
class MiscellaneousItems : public Stacks {
  void take(Account& account, const Item& item) const override {
    Stacks::take(account, item);
    if (item.id == PellixStatic::ID_MAGICSTORE)
      raise(account.data->shopBlock->smeltFavorability, item.count);  // the alchemist's favour
  }
  void put(Account& account, const Item& item, Granted& granted) const override {
    if (!isOfTheContract(item)) return Stacks::put(account, item, granted);
    const auto contract = firstRow(account.data->contractBlock->contractList, [](auto& season) {
      return season.startTime < Clock::now() && Clock::now() < season.endTime;
    });
    if (!contract) return;
    if (item.id == kContractExp)
      raise(contract->exp, item.count);
    else
      contract->signType = PomContract::SIGN_TYPE_SACRED;
  }
};

class Presents : public ItemStorage {
  int64_t held(Account& account, const Item& item) const override {
    return sumIn(withId(account.data->gifts, item.id));
  }
  void take(Account& account, const Item& item) const override {
    const auto present = withId(account.data->gifts, item.id);
    present->sum -= int(item.count);
    if (present->sum < 1) account.data->gifts.remove(present);
  }
  void put(Account& account, const Item& item, Granted&) const override {
    auto present = withId(account.data->gifts, item.id);
    if (!present) {
      present = make<GiftBean>();
      account.data->gifts.add(present);
    }
    present->id = item.id;
    raise(present->sum, item.count);
  }
};

// ---- things with a record for each piece

class Furniture : public ItemStorage {
  static Rows<StorageFurniture> stored(Account& account, const Item& item) {
    return rowsWith(account.data->storageFurnitureList,
                    [&](auto& piece) { return piece.type == item.type && piece.id == item.id && !piece.isPutUp(); });
  }
  int64_t held(Account& account, const Item& item) const override { return stored(account, item).size(); }
  void take(Account& account, const Item& item) const override {
    const auto pieces = stored(account, item);
    for (int i = 0; i < item.count; ++i) account.data->removeFurniture(pieces[i]);
  }
  int64_t room(Account& account, const Item&) const override {
    constexpr int most = 10'000;  // the game has no limit, but every login sends the whole record
    return most - account.data->storageFurnitureList.size();
  }
  void put(Account& account, const Item& item, Granted& granted) const override {
    for (int i = 0; i < item.count; ++i) {
      const auto piece =
          make<StorageFurniture>(item.id, account.nextUid(), byte(item.type), StorageFurniture::NOT_IN_USE, 0, 0, 0);
      giveLastingCard(*piece);
      account.data->addFurniture(piece);
      granted.furnitures.add(piece);
    }
  }
};

class Girls : public ItemStorage {
  int64_t room(Account& account, const Item&) const override {
    return StaffLimit::datas[account.data->staffExpandSum]->Limit - account.data->staffList.size();
  }
  void put(Account& account, const Item& item, Granted& granted) const override {
    for (int i = 0; i < item.count; ++i) granted.staffs.add(hire(*account.data, item.id, account.nextUid(), item.star));
  }
};

// ---- the family's funds and items. Players without a family can't pay with them, and lose what they win of them

class OfTheGuild : public Balance<int> {
 public:
  using Balance::Balance;

 private:
  static bool hasGuild(const Account& account) { return bool(guilds.find(account.user().familyId)); }
  int64_t held(Account& account, const Item& item) const override {
    return hasGuild(account) ? Balance::held(account, item) : 0;
  }
  void put(Account& account, const Item& item, Granted& granted) const override {
    if (hasGuild(account)) Balance::put(account, item, granted);
  }
};

int& guildFunds(Account& account, const Item&) { return guilds.find(account.user().familyId)->gold; }

int& guildStock(Account& account, const Item& item) {
  PomFamilyStorageItem& stack = guildItems.findOrAdd({account.user().familyId, item.type, item.id});
  if (stack.familyId < 0) {
    stack.id = guildItems.nextId();
    stack.familyId = account.user().familyId;
    stack.itemType = item.type;
    stack.itemId = item.id;
    stack.itemSum = 0;
  }
  return stack.itemSum;
}

// ---- other kinds

void changePopularity(Account& account, const Item& item) {
  const int64_t wanted = account.user().gp + (item.type == TYPE_GP_NEGATIVE ? -item.count : item.count);
  account.user().gp = int(std::clamp<int64_t>(wanted, 0, account.data->getGpLimit()));
}

void earnVipExp(Account& account, const Item& item) {
  const int level = account.data->getVipLevel();
  raise(account.user().vip_exp, item.count);
  raiseAllowancesForVip(*account.data, level);
}

void raiseGuestsFavour(Account& account, const Item& item) {
  auto& guests = account.data->baseBlock->customerList;
  auto guest = firstRow(guests, [&](auto& met) { return met.resId == item.id; });
  if (!guest) {
    guest = make<PomCustomer>();
    guests.add(guest);
  }
  guest->resId = item.id;
  raise(guest->favorability, item.count);
}

void collectArt(Account& account, const Item& item) {
  if (firstRow(account.storage().collect, [&](auto& piece) { return piece.collectId == item.id; })) return;
  account.storage().collect.add(make<PomCollect>());
  account.storage().collect.last()->collectId = item.id;
}

using ItemStorages = std::map<int, std::shared_ptr<const ItemStorage>>;

template <auto field>
auto& ofUser(Account& account, const Item&) {
  return account.user().*field;
}

template <auto field>
void earn(Account& account, const Item& item) {
  raise(account.user().*field, item.count);
}

ItemStorages allStorages() {
  using std::make_shared;
  ItemStorages all = {
      {TYPE_COINS, make_shared<Balance<int64_t>>(ofUser<&UserData::coinsPro>, Response::ERROR_NO_COINS)},
      {TYPE_CRYSTALS, make_shared<Crystals>()},
      {TYPE_FRIENDSHIP, make_shared<Balance<int>>(ofUser<&UserData::friendship>, Response::ERROR_NO_FRIENDSHIP)},
      {TYPE_RESTAURANT_EXP, make_shared<Earning>(earn<&UserData::exp2>)},
      {TYPE_VIP, make_shared<Earning>(earnVipExp)},
      {TYPE_SOCIAL_SCORE, make_shared<Earning>(earn<&UserData::socialPt>)},
      {TYPE_POPULARITY, make_shared<Earning>(changePopularity)},
      {TYPE_GP_NEGATIVE, make_shared<Earning>(changePopularity)},
      {TYPE_SP_CUSTOMER_FAVOR, make_shared<Earning>(raiseGuestsFavour)},
      {TYPE_PARTY_SCORE,
       make_shared<Balance<int>>([](Account& account, const Item&) -> int& { return account.data->feverProgress; })},
      {TYPE_SCORE, make_shared<Scores>()},
      {TYPE_STORAGE_DISH, make_shared<Dishes>()},
      {TYPE_DISH_MATERIAL, make_shared<Ingredients>()},
      {TYPE_UNLOCK_DISH,
       make_shared<Earning>([](Account& account, const Item& item) { account.data->unlockMenu(item.id); })},
      {TYPE_FLOWER, make_shared<Flowers>()},
      {TYPE_MIC, make_shared<MiscellaneousItems>()},
      {TYPE_GIFT, make_shared<Presents>()},
      {TYPE_ART, make_shared<Earning>(collectArt)},
      {TYPE_STAFF, make_shared<Girls>()},
      {TYPE_VEHICLE, make_shared<VehicleCards>()},
      {TYPE_FAMILY_MEDAL, make_shared<Balance<int>>(
                              [](Account& account, const Item&) -> int& { return account.data->familyBlock->badge; })},
      {TYPE_FAMILY_CONTRIBUTION,
       make_shared<Balance<int>>(ofUser<&UserData::contribution>, Response::ERROR_NO_CONTRIBUTION_VALUE)},
      {TYPE_FAMILY_Funds, make_shared<OfTheGuild>(guildFunds, Response::ERROR_NO_ENOUGH_FAMILY_GOLD)},
      {TYPE_FAMILY_ITEM, make_shared<OfTheGuild>(guildStock, Response::ERROR_NO_ENOUGH_FAMILY_ITEM)},
  };
  for (int type : {TYPE_ROLL_CARD, TYPE_EXP_BOOK, TYPE_DRESS, TYPE_HEADWEAR, TYPE_FACEWEAR, TYPE_STAFF_PIECE,
                   TYPE_FORTUNE_CAT, TYPE_GIFT_PACKAGE, TYPE_POTION, TYPE_CONSUMABLE, TYPE_STAFF_ROOM_ITEM,
                   TYPE_BUILDMATERIAL, TYPE_HEADRECT, TYPE_FIREWORKS, TYPE_EXP_BOOK_FIGHT, TYPE_CATBOX})
    all[type] = make_shared<Stacks>();
  return all;
}

}  // namespace

const ItemStorage& storageOf(int type) {
  static const ItemStorages storages = allStorages();
  static const Furniture furniture;
  if (isFurniture(type)) return furniture;
  const auto found = storages.find(type);
  need(found != storages.end());
  return *found->second;
}

}  // namespace game::server
