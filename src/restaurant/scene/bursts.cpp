#include "restaurant/scene/bursts.h"

#include "engine/core/log.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// Calls `call` with the actor as a person or as furniture. Both classes have the bubble functions, but not from a
// common base.
template <class Call>
static void asItsOwnKind(Role& actor, Call call) {
  if (auto* person = dynamic_cast<People*>(&actor)) return call(*person);
  call(dynamic_cast<JiaJu&>(actor));
}

static void playBurst(Ptr<Role> actor, int action, std::function<void()> then) {
  if (!actor) return;
  asItsOwnKind(*actor, [&](auto& it) { it.paobao(action); });
  const auto end = [actor, then] {
    actor->paobaopaintnode->node->setActive(false);
    if (then) then();
  };
  actor->paobaopaintnode->onFinished.add(actor.get(), end, true);
}

static void showSign(Role& actor, int action, BubbleIcon::Icon sign, const Ref<Avatar>& picture, bool withPicture) {
  asItsOwnKind(actor, [&](auto& it) { it.setshejiaopao(true, action, sign, picture, withPicture); });
}

void Bursts::pop(Ptr<Role> actor, std::function<void()> then) { playBurst(actor, Bubble::burst, std::move(then)); }

// ---- on a visit to a friend

void Bursts::popAndSign(Ptr<Role> actor, BubbleIcon::Icon sign) {
  pop(actor, [=] {
    UserBean& visitor = *UserBean::own();
    showSign(*actor, Bubble::settled, sign, visitor.getAvatar(visitor.getAvatar()), true);
  });
}

// Returns a callback that removes the piece's bubble and then calls `then`. If the server has refused, the bubble
// stays.
static callbackInt takeBubbleOff(Ptr<JiaJu> piece, std::function<void()> then) {
  return [=](int code) {
    Log::write(Log::normal, code == Callback::SUCCESS ? "成功2" : "shibai");
    if (code != Callback::SUCCESS || !piece) return;
    piece->setshejiaopao(/*shown=*/false, 0, 0, nullptr, /*iconvisible=*/false);
    then();
  };
}

callbackInt Bursts::afterHelpWithHeat(Ptr<JiaJu> stove) {
  return takeBubbleOff(stove, [=] { popAndSign(stove, BubbleIcon::heatSet); });
}

callbackInt Bursts::afterHarvest(Ptr<JiaJu> tree) {
  return takeBubbleOff(tree, [=] {
    pop(tree);
    tree->maplayer->visitbean->hosting.canUseMonthCard = false;
  });
}

callbackInt Bursts::afterWish(Ptr<JiaJu> tree) {
  return takeBubbleOff(tree, [=] { pop(tree); });
}

// If the player follows the friend, shows a request on everything that the player can still help with today.
void MapLayer::maopao() {
  constexpr int comingUp = 7;
  const UserBean& visitor = *UserBean::own();
  const bool follows = visitor.friends.isMyFolloww2(visitbean);
  const auto askForHelp = [](Ptr<Role> actor, BubbleIcon::Icon sign) {
    playBurst(actor, comingUp, [=] { showSign(*actor, Bubble::opening, sign, nullptr, false); });
  };
  const bool mayHelpAtStoves = follows && visitbean->hosting.couldHandleKitchen();
  for (const Ptr<JiaJu>& piece : jjlist) {
    if (piece->bigkind == JiaJu::JJK_TREE) playBurst(piece, comingUp, {});
    if (!mayHelpAtStoves || piece->bigkind != JiaJu::JJK_CHUFANG) continue;
    if (!visitor.help.checkKitchenActionStatus(piece->jjbean->uid)) askForHelp(piece, BubbleIcon::stoveWantsHelp);
  }
  if (!follows || !visitbean->hosting.couldHandleStaff()) return;
  for (const Ptr<People>& person : pplist)
    if (UserStaff::isInShopWork(person->bigkind) && !visitor.help.checkStaffActionStatus(person->ppbean->getUid()))
      askForHelp(person, BubbleIcon::girlWantsHelp);
}

}  // namespace game
