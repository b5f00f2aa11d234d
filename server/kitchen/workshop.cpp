// The alchemist's workshop: recipes in her cauldron, and pieces of girls in her magic circle.
#include "defs/rules/workshop.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"
#include "defs/rules/formulas.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/shop.h"
#include "protocol/kitchen.h"
#include "server/answers.h"

namespace game::server {

static constexpr const char* kSmeltCount = "smelt count";  // name of a note: how often the current recipe is made

static GameDataShopBlock& needWorkshop(Account& account) {
  need(account.level() >= PellixStatic::Magic_UnlockLv);
  return *account.data->shopBlock;
}

// ---- smelting

static void fillCauldron(Account& account, const RecipeDefBean& recipe, int count) {
  account.data->shopBlock->beginSmelt(recipe.Id, count, Clock::now() + int64_t(recipe.Time) * count * kSecond);
  account.notes[kSmeltCount] = count;
}

static void beginSmelt(Account& account, X10401Request& request, X10401Response& reply) {
  const GameDataShopBlock& workshop = needWorkshop(account);
  need(!workshop.isSmelting(), X10401Response::ERROR_100);
  const RecipeDefBean& recipe = need(rowById(RecipeDef::datas, request.recipeId));
  need(isOnOffer(recipe) &&
       recipe.UnlockHeart <= UserStaff::getFavorabilityHeartSum(float(workshop.smeltFavorability)));
  need(request.num <= usesLeft(recipe, workshop.getHadSmeltTimes(recipe.Id)), X10401Response::ERROR_101);
  const Items costs = times(costsOf(recipe.formulaReward), request.num);
  pay(account, costs);
  fillCauldron(account, recipe, request.num);
  for (const Item& item : costs) reply.costItems.add(make<PomItem>(item.type, item.id, int(item.count)));
  reply.recipeOverTime = workshop.smeltOverTime;
}

static int64_t smeltLeft(Account& account, int nothingThere) {
  const GameDataShopBlock& workshop = *account.data->shopBlock;
  need(workshop.isSmelting(), nothingThere);
  return std::max<int64_t>(workshop.smeltOverTime - Clock::now(), 0);
}

static RewardList emptyCauldron(Account& account) {
  GameDataShopBlock& workshop = *account.data->shopBlock;
  const RecipeDefBean& recipe = need(rowById(RecipeDef::datas, workshop.smeltRecipeId));
  workshop.endSmelt();
  return grant(account, times(drawn(recipe.rewards), account.note(kSmeltCount))).rewards;
}

static void collectSmelt(Account& account, X10402Request&, X10402Response& reply) {
  need(smeltLeft(account, X10402Response::ERROR_100) == 0, X10402Response::ERROR_101);
  reply.rewards = emptyCauldron(account);
}

// Finishes the recipe in the cauldron. If it has ended meanwhile, this costs nothing.
static void hurrySmelt(Account& account, X10404Request&, X10404Response& reply) {
  const int64_t left = smeltLeft(account, X10404Response::ERROR_100);
  reply.costPrice =
      payPrice(account, Statics::TYPE_CRYSTALS, left > 0 ? FormulaHandle::get_NeedCrystal_MagicShop(left) : 0);
  reply.rewards = emptyCauldron(account);
}

// ---- combining: three pieces give any one of the next quality

static void combinePieces(Account& account, X10403Request& request, X10403Response& reply) {
  using Reply = X10403Response;
  needWorkshop(account);
  need(!request.costItems.isNull() && request.costItems.size() == kPiecesToCombine, Reply::ERROR_100);
  int quality = -1;
  for (const Ref<PomItem>& piece : request.costItems) {
    need(need(piece).getSum() == 1, Reply::ERROR_100);
    need(piece->type == Statics::TYPE_STAFF_PIECE, Reply::ERROR_101);
    const int own = needRow(P_Chip::datas, piece->id, Reply::ERROR_101).Quality;
    need(quality == -1 || own == quality, Reply::ERROR_102);
    quality = own;
    pay(account, Item{piece->type, piece->id});
  }
  const auto better = randomRow(rowsWith(P_Chip::datas, [=](auto& row) { return row.Quality == quality + 1; }));
  const Item result{Statics::TYPE_STAFF_PIECE, need(better, Reply::ERROR_102).ID};
  payPrice(account, Statics::TYPE_COINS, combiningPrice(quality));
  reply.rewards = grant(account, result).rewards;
}

// ---- prepared players. The alchemist already likes them

static void prepareWorkshop(Account& account) {
  int& favour = account.data->shopBlock->smeltFavorability;
  if (account.role() == Role::rich) favour = int(PellixStatic::FAVOR_MAX);
  if (account.role() != Role::settled) return;
  favour = 150;
  fillCauldron(account, *RecipeDef::datas.first(), 2);
}

static const Answers workshopAnswers = {
    serve(beginSmelt),
    serve(collectSmelt),
    serve(hurrySmelt),
    serve(combinePieces),
    prepare("workshop", prepareWorkshop),
};

}  // namespace game::server
