// Blueprints of the town's characters, which exist before any player's.
#include "defs/rows/restaurant.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/blueprints.h"
#include "server/blueprints/blueprints.h"
#include "server/town/new_player.h"
#include "server/town/rooms.h"

namespace game::server {

// Publishes a house's two layouts. Each is dated seven hours before the one published before it.
static void publishBothFloors(Account& author, const GameData& house, int likes) {
  for (const bool upstairs : {false, true}) {
    PomBlueprint& blueprint = fileBlueprint(author, Layouts::of(house, upstairs));
    blueprint.like_sum = upstairs ? likes / 2 : likes;
    blueprint.createTime -= blueprints.count({blueprint.type, int(Layouts::byTime)}) * 7 * kHour;
    blueprintPictures.findOrAdd(blueprint.id);
  }
}

// A layout fits only one size of house, and the layouts of neighbours with large houses need themes. So the guide
// publishes plain ones for the sizes that are missing.
static void publishPatterns(Account& guide) {
  for (const int level : {2, 9, 13, 22, 40}) {
    const Ref<GameData> house = barePlayer(guide.id);
    house->userData->nick_name = guide.user().nick_name;
    house->userData->exp2 = Restaurant::datas[level - 1]->Exp2;
    furnishRooms(*house, {.colour = level % 4});
    publishBothFloors(guide, *house, 130 - 2 * level);
  }
}

static void prepareTownBlueprints(Account& account) {
  if (account.role() == Role::guide) publishPatterns(account);
  if (account.role() == Role::neighbour)
    publishBothFloors(account, *account.data, 3 * account.level() + account.id % 7);
}

// For prepared players: a private blueprint of their own, and a collection with the town's best two.
static void preparePlayersBlueprints(Account& account) {
  if (account.isOfTheTown()) return;
  account.data->blueprintBlock->level = 1;
  PomBlueprint& own = fileBlueprint(account, Layouts::of(*account.data, false));
  own.isPublic = false;
  blueprintPictures.findOrAdd(own.id);
  const Key best{PomBlueprint::BLUEPRINT_TYPE_CAFE, int(Layouts::byRating)};
  for (const Ref<PomBlueprint>& liked : blueprints.list(best, {.most = 2})) collectBlueprint(account, *liked);
}

static const Answers townBlueprints = {prepare("blueprints", prepareTownBlueprints),
                                       prepare("blueprints", preparePlayersBlueprints, 1)};

}  // namespace game::server
