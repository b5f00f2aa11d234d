// Which guests come along the street, what they want to eat, and whether they come in.
#include "restaurant/actors/people/guest_visit.h"

#include "anim/skeleton/apaint_node_skel.h"
#include "anim/skeleton/spaint_node.h"
#include "api/teaching.h"
#include "common/tool.h"
#include "defs/reading/cells.h"
#include "defs/rows/global.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "defs/rules/supplies.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "model/player/blocks/various.h"
#include "player/dish_bean.h"
#include "player/user_bean.h"
#include "player/user_info_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/uniforms.h"
#include "ui/blocks/dialogs/notify_message.h"

namespace game {

// ---- reusing guests

static People* newGuest(MapLayer& map) {
  People* guest = newPrefab<People>("vpeople");
  guest->create(0, &map, map.pmap->nomaloutsidelayer.get());
  guest->iinit(People::PPK_GUKE, 1, 0, 0, 0, Role::minusY);
  GuestVisit::gukelist.add(guest);
  return guest;
}

// Returns the design of an umbrella, from 1. Every fifteenth guest has forgotten hers and gets 0.
static int umbrellaOfNextGuest(const MapLayer& map) {
  return map.guests.creatwmgkindex % 15 == 0 ? 0 : Tool::getRandom() % 5 + 1;
}

People* GuestVisit::getguke(MapLayer* maplayer, int takeOut) {
  constexpr int streetPlaces = 4, takeOutPlace = 7, kinds = 9;
  People* guest = nullptr;
  for (const Ptr<People>& known : gukelist) {
    if (!known || known->useflag) continue;
    known->setduihuapao(false, 0, 0, 0, "");  // the guest may have left while she was talking
    if (!guest) guest = known.get();
  }
  const bool comesWithTheScene = !guest && !maplayer->loadingover;
  if (!guest) guest = newGuest(*maplayer);
  GuestVisit& visit = guest->visit;
  if (comesWithTheScene)
    visit.bornindex = Random::range(1, streetPlaces);
  else
    visit.bornindex = takeOut == 1 ? takeOutPlace : Random::range(0, streetPlaces);
  visit.begin();
  visit.setgukekind(Random::range(0, kinds), takeOut);
  if (maplayer->weather.weatherkind == MapWeather::rain) guest->sankind = umbrellaOfNextGuest(*maplayer);
  guest->setAction();
  return guest;
}

void GuestVisit::leavePresents(Ptr<Role> beside) {
  constexpr int guestsPresent = 9;
  const List<Ref<RewardBean>> presents = std::exchange(customrewards, {});
  const bool isKept = anyWith(presents, [](auto& item) { return item.addStorageSuccess; });
  // A present that found no room came by mail, and the player was told so.
  if (isKept) guest.maplayer->addDW(Role::drop, guestsPresent, gukeid, beside);
}

void GuestVisit::nameUnseenPresents() {
  const RewardList unseen = std::exchange(customrewards, {});
  NotifyMessage::showPresents(unseen);
}

void GuestVisit::begin() {
  shouguodanflag = spflag = kuangchiflag = haopingchiflag = piaoxinflag = false;
  zhongjigailv = 0;
  fadanyuan = nullptr;
  gukedeyizi = nullptr;
  gukelaifangbean = nullptr;
  guest.appearAnew(JiaJu::chushengpointarray.at(size_t(bornindex)));
}

// ---- the kind of a guest

static constexpr int skinsOfAKind = 3, girl = 0;
static constexpr std::array shopDresses = {1, 2, 4, 6, 7};  // the others have aprons, which guests don't wear

// Returns how many guests of a kind can be in the restaurant at once: as many as there are skins. If the house is so
// full that all skins of all kinds are in use (`isCrowded`), more girls come, in other dresses.
static int mostAtOnce(const Staff_CustomerBean& row, bool isCrowded) {
  if (!isCrowded) return skinsOfAKind;
  return row.Gender == girl ? skinsOfAKind * int(shopDresses.size() + 1) : 0;
}

template <class Test>
static int othersAbout(const People& next, Test test) {
  return int(std::ranges::count_if(GuestVisit::gukelist.raw(), [&](const Ptr<People>& guest) {
    return guest && guest.get() != &next && guest->useflag && test(*guest);
  }));
}

// Draws the kind of the next guest. The more furniture there is of the theme that a kind likes, the more often it
// comes.
static int drawKindOfGuest(const MapLayer& map, const People& next, int otherwise, bool isCrowded = false) {
  std::vector<std::pair<int, float>> weights;
  float sum = 0;
  const auto limit = float(map.visitbean->getGpLimit());
  for (int kind = 0; kind < Staff_CustomerDef::datas.size(); ++kind) {
    const Staff_CustomerBean& row = *Staff_CustomerDef::datas[kind];
    if (row.LikeSweet == -1) continue;
    if (othersAbout(next, [=](auto& guest) { return guest.visit.gukeid == kind; }) >= mostAtOnce(row, isCrowded))
      continue;
    const std::string theme = row.LikeTheme.substr(row.LikeTheme.rfind('|') + 1);
    const auto points = float(theme.empty() ? 0 : map.arranging.getthemegp(parseInt(theme)));
    const float weight = points / limit * float(map.guests.keliuliang) * 0.5f + 1;
    weights.emplace_back(kind, weight);
    sum += weight;
  }
  if (weights.empty() && !isCrowded) return drawKindOfGuest(map, next, otherwise, true);
  float left = sum * float(Random::range(0, 100)) / 100;
  for (const auto& [kind, weight] : weights) {
    left -= weight;
    if (left < 0) return kind;
  }
  return otherwise;
}

static constexpr int ownClothes = -1;

static bool wears(const People& guest, int skin, int dress) {
  const auto& worn = guest.spaintnode->skinname;
  return worn[0] == Layers::skinName(Layers::body, skin) &&
         worn[Layers::clothes - 1] == (dress == ownClothes ? "" : Layers::skinName(Layers::clothes, dress));
}

bool GuestVisit::looksLikePortrait() const { return wears(guest, gukeresid, ownClothes); }

// Dresses a guest unlike all others: guests of the same kind differ in hair and clothes.
static void dressGuest(People& next) {
  constexpr int another = Uniforms::kNextColour;
  SPaintNode& figure = *next.spaintnode;
  const auto putOn = [&](int skin, int dress) {
    figure.setSkin(skin, 0);
    for (int k = Layers::clothes; k <= Layers::glasses; ++k) figure.addSkin(k, -1);
    figure.addSkin(Layers::clothes, dress);
  };
  std::vector<int> dresses = {ownClothes};
  if (Staff_CustomerDef::datas[next.visit.gukeid]->Gender == girl)
    dresses.insert(dresses.end(), shopDresses.begin(), shopDresses.end());
  for (const int dress : dresses)
    for (int skin = next.visit.gukeresid; skin < skinsOfAKind * another; skin += another)
      if (othersAbout(next, [=](const People& guest) { return wears(guest, skin, dress); }) == 0)
        return putOn(skin, dress);
  putOn(next.visit.gukeresid, ownClothes);
}

void GuestVisit::setgukekind(int otherwise, int takeOut) {
  constexpr int firstSkin = 300, visitorPercent = 2;
  const MapLayer& map = *guest.maplayer;
  gukeid = drawKindOfGuest(map, guest, otherwise);
  gukeresid = firstSkin + gukeid;
  pomcustomer = map.gameData->baseBlock->getpomcustom(gukeid, true);
  manyiflag = true;
  zhongjiflag = false;
  dressGuest(guest);
  guest.delcanying();

  const Staff_CustomerBean& row = *Staff_CustomerDef::datas[gukeid];
  const Ref<DishBean> onMenu = map.visitbean->kitchen.getRandomAvailableDishBean();
  const bool craves = GlobalDef::getValueF("CUSTOMER_ORDER_LIKESWEET_VALUE") * 100 > float(Random::range(0, 100));
  guest.likecaiid = row.LikeSweet;
  guest.caiid = guest.wantcaiid = craves || !onMenu ? row.LikeSweet : onMenu->getId();
  guest.xingbie = row.Gender;

  guest.setlaifangpao(false, nullptr);
  const bool quietDayAtHome = map.zijiflag && map.loadingover && !map.partyflag;
  if (quietDayAtHome && takeOut == 0 && Random::range(0, 100) < visitorPercent) dressAsAnotherPlayer();
}

// Turns the guest into another player's favourite girl. The players are those recommended to the host whom the host
// doesn't follow; they take turns.
void GuestVisit::dressAsAnotherPlayer() {
  constexpr int plainSkin = 13;
  const UserBean& host = *guest.maplayer->visitbean;
  List<Ref<UserInfoBean>> strangers;
  for (const Ref<UserInfoBean>& player : host.friends.recommandUsers)
    if (!host.friends.isBlockUser(player->getUserId()) && !host.friends.isMyFolloww(player->getUserId()))
      strangers.add(player);
  if (strangers.empty()) return;
  laifangindex = (laifangindex + 1) % strangers.size();
  gukelaifangbean = strangers[laifangindex];
  gukeid = -1;

  const Ref<UserStaff> girl = gukelaifangbean->getFavUserStaff();
  SPaintNode& figure = *guest.spaintnode;
  if (!girl || !rowById(StaffDef::datas, girl->id)) return figure.setSkin(plainSkin, 0);
  figure.setSkin(Uniforms::unlikeOthers(*guest.maplayer, People::bodySkin(*girl), figure), 0);
  int k = Layers::clothes;
  for (const int worn : {girl->clothId, girl->headwearId, girl->facewearId}) {
    if (worn >= 0) figure.addSkin(k, StaffBean::getDressAnimId(k, worn));
    ++k;
  }
}

// ---- at the door

static float appealOfPrices(const MapLayer& map) {
  const float expected = Supplies::expectedPrice(map.visitbean->getGp());
  const float asked = map.gameData->dishPricePercent;
  return std::min(expected, asked) / std::max(expected, asked);
}

static float appealOfLeaflet(StaffBean& girl) {
  return (float(girl.getCharm(true)) / 1050 + float(StaffDef::getRareValue(girl.getId())) / 50) * 100;
}

// If a guest doesn't come in, her chance is added to that of the next one, so that guests come in evenly.
bool GuestVisit::jindianma() {
  if (Teaching::teachflag || guest.maplayer->partyflag || zhongjiflag || gukeid == -1) return true;
  const float leaflet = fadanyuan && fadanyuan->ppbean ? appealOfLeaflet(*fadanyuan->ppbean) : 0;
  const auto whim = float(Random::range(20, 40));
  const float chance = (leaflet + (leigailv + whim)) * appealOfPrices(*guest.maplayer) + std::max(zhongjigailv, 0.f);
  const bool comes = chance > float(Random::range(0, 100));
  leigailv = comes ? leigailv - 100 : chance;
  return comes || spflag;
}

bool GuestVisit::maima() { return Random::range(0, 100) < 30; }

}  // namespace game
