#include "restaurant/scene/map_layer/map_scenery.h"

#include "anim/skeleton/action_group.h"
#include "anim/skeleton/apaint_node_skel.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "engine/draw/panel.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/fight.h"
#include "model/player/blocks/takeout.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "player/dish_bean.h"
#include "player/user_bean.h"
#include "requests/at_logout.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/che.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// Passers-by have panels of their own, so whatever is drawn over them needs one, too.
static constexpr int kVisitorDepth = MapDepth::overStreet + 3;
static constexpr const char* kPortalModel = "Adventure";
static constexpr const char* kNewOrderPreference = "shenmirenpaopaintnodevisible";

static Vec2 footOfSpot(MapScenery::Spot spot) {
  const Rect& area = MapScenery::otherrect[spot];
  return {area.x + area.width / 2, area.y + 30};
}

void MapScenery::addScenery() {
  addSign();
  addTopLayers();
  if (hasTownFigures()) addFishBox();
  addMage();
  addPortal();
  addVisitor();
}

// Whether the restaurant has the fish box, the mage, the portal and the visitor. Showrooms and the restaurant of the
// game's makers have none.
bool MapScenery::hasTownFigures() const { return !PlayerFriends::isBrackwellAccount(map.visitbean->getUserId()); }

// ---- the sign

void MapScenery::addSign() {
  Node* sign = addChild(map.pmap->nomalupfrontwalllayer.get(), templateNode("Prefabs/zhaopai"));
  sign->setPosition(PMap::getpos45by90(CellData::roommenx, CellData::roommeny));
  zhaopai = sign->child<Picture>("Container/name");
  refreshzhaopai();
}

// If the server has sent no picture for the sign, the restaurant's name is written on it.
void MapScenery::refreshzhaopai() {
  static constexpr int high = 56;
  const Ref<Texture>& painted = map.visitbean->signBoard;
  zhaopai->setTexture(painted);
  zhaopai->node->setActive(bool(painted));
  zhaopai->node->parent()->child<Label>("Label")->setText(painted ? "" : map.gameData->getCafeName());
  if (!painted) return;
  zhaopai->pixelPerfect();
  zhaopai->setWidth(zhaopai->width() * high / zhaopai->height());
  zhaopai->setHeight(high);
}

// ---- the parts of the map's picture that are drawn over people

static PaintNode* addMapPart(const Ptr<Node>& layer, const char* name, int action, int depth) {
  PaintNode* part = newPrefab<PaintNode>("vpaintnode");
  part->node->name = name;
  part->create(layer.get(), "Map.bin", action, 0, 0);
  part->node->setPosition({0, PMap::mappixheight});
  part->setdepthandframe(0);
  part->setdepthkind(PaintNode::onPanel);
  part->setdepth(depth);
  return part;
}

// Reads the positions of the shops from the third frame of the map's picture, if it has one. So another town can have
// them elsewhere.
static void readSpots(const Playerr& map) {
  static constexpr int frameOfSpots = 2;
  if (map.getFrameSum() <= frameOfSpots) return;
  const Array<Ref<CollisionArea>> areas = map.getFrame(frameOfSpots)->getCollisionAreas();
  for (int i = 0; i < std::min(areas.size(), int(MapScenery::otherrect.size())); ++i) {
    const CollisionArea& area = *areas[i];
    MapScenery::otherrect[size_t(i)] = {float(area.x), float(PMap::mappixheight - area.y - area.height),
                                        float(area.width), float(area.height)};
  }
}

void MapScenery::addTopLayers() {
  enum { scenery, lamps, boardsBehind, boardsBefore };
  const Ptr<Node>& street = map.pmap->nomaloutsidelayer;
  maptopceng = addMapPart(street, "maptopceng", scenery, MapDepth::overStreet);
  readSpots(*maptopceng->agdata);
  maptopcenghei = addMapPart(street, "maptopcenghei", scenery, MapDepth::overStreet + 1);
  maptopcenghei->node->setActive(false);
  maptopcengdeng = addMapPart(street, "maptopcengdeng", lamps, MapDepth::overStreet + 2);
  maptopcengdeng->node->setActive(false);
  maptopcengrenwupai = addMapPart(street, "maptopcengrenwupai", boardsBefore, MapDepth::overStreet + 3);
  maptopcengpaizi =
      addMapPart(map.pmap->nomalbackwallbacklayer, "maptoppaizi", boardsBehind, MapDepth::behindHouse + 2);
}

// ---- the fish box

void MapScenery::addFishBox() {
  static constexpr int underPassersBy = 310000;
  fishbox = newPrefab<JiaJu>("vzhuotest");
  fishbox->create(0, &map, map.pmap->nomaloutsidelayer.get());
  fishbox->iinit(JiaJu::JJK_BOX, 0, CellData::ROOMENDX + 1, CellData::ROOMBEGINY, 1, 1, 0, false);
  fishbox->agroot1->setParent(fishbox->node.get());  // or else its bubble would be drawn over the faces of passers-by
  fishbox->agroot1->setPosition({});
  fishbox->setdepth(underPassersBy);
  const int item = map.gameData->baseBlock->catBox->resId;
  setfishbox(item >= 0 && item < P_Article::datas.size() ? P_Article::datas[item]->EffectNumber : -1);
}

void MapScenery::setfishbox(int id) {
  if (!fishbox) return;
  fishbox->setActive2(id != -1);
  if (id != -1) fishbox->setsmallkind(id);
}

bool MapScenery::mayFeedFish() const {
  const UserBean& player = *UserBean::own();
  const Ref<PomCatBox>& box = map.gameData->baseBlock->catBox;
  const bool hasBox = box->resId >= 0;
  if (!hasBox || CatBoxDef::getman(box)) return false;
  if (box->dailySum >= GlobalDef::getValue("CATBOX_FEEDED_DAILYLIMIT_VALUE")) return false;
  return player.friends.isMyFolloww2(map.visitbean) && player.gameData->baseBlock->canfish(map.visitbean->getUserId());
}

void MapScenery::stepFishBox() {
  fishbox->move();
  fishbox->logic();
  if (!fishbox->node->active()) return;
  const bool mayFeed = !map.zijiflag && mayFeedFish();
  const int icon = mayFeed && map.visitbean->getUserData()->autoRefish ? BubbleIcon::fishGivenBack : BubbleIcon::fish;
  fishbox->setshejiaopao(map.zijiflag || mayFeed, Bubble::opening, icon, nullptr, false);
}

// ---- mage, portal and mystery visitor

void MapScenery::addMage() {
  static constexpr int skin = 42, hat = 24, fromLevel = 14, depth = MapDepth::overStreet + 2;
  fashirenpaintnode = newPrefab<SPaintNode>("spaintnode");
  SPaintNode& figure = *fashirenpaintnode;
  figure.create1(map.pmap->nomaloutsidelayer.get());
  figure.node->name = "fashi";
  figure.node->ensure<Panel>()->setDepth(depth);
  figure.setdepth(depth);
  figure.node->setPosition(footOfSpot(mage));
  figure.setSkin(skin, 0);
  figure.addSkin(StaffBean::WEAR_HEAD, hat);
  figure.playAction(0, true, 0);
  addChild(figure.node.get(), templateNode("Prefabs/vyingzi"));
  figure.node->setActive(false);
  setfashivisible(map.gameData->getRestaurantLevel() >= fromLevel);
}

void MapScenery::setfashivisible(bool shown) {
  if (hasTownFigures()) fashirenpaintnode->node->setActive(shown);
}

void MapScenery::addPortal() {
  static constexpr int onTheGround = 36;
  chuansongmen = newPrefab<APaintNodeSkel>("vapaintnodeskel");
  chuansongmen->create1(map.pmap->nomaloutsidelayer.get(), kPortalModel, kPortalModel);
  chuansongmen->playAction(0, true);
  chuansongmen->node->name = "chuansongmen";
  chuansongmen->node->ensure<Panel>()->setDepth(onTheGround);
  chuansongmen->node->setPosition(footOfSpot(portal));
  chuansongmen->node->setActive(false);
  setcuansongmenvisible(leadsToFights());
}

bool MapScenery::leadsToFights() const {
  return map.zijiflag && map.gameData->fightBlock->fightOpen && GlobalDef::getfightisopen();
}

void MapScenery::unload() { SActionGroup::delAGFromBuffer(kPortalModel, kPortalModel); }

void MapScenery::setcuansongmenvisible(bool shown) {
  if (hasTownFigures()) chuansongmen->node->setActive(shown);
}

static bool knowsAPartyDrink() {
  return bool(firstRow(UserBean::own()->kitchen.spListDrink, [](const DishBean& dish) { return dish.isUnlocked(); }));
}

void MapScenery::addVisitor() {
  static constexpr int skin = 501;
  shenmiren = newPrefab<People>("vpeople");
  shenmiren->create(0, &map, map.pmap->nomaloutsidelayer.get());
  shenmiren->iinit(People::PPK_GUKE, 1, 0, 0, 3, Role::minusY);
  shenmiren->node->name = "shenmiren";
  shenmiren->visit.shenmirenflag = true;
  shenmiren->setdepth(kVisitorDepth);
  shenmiren->setPosition2(footOfSpot(mysteryVisitor));
  shenmiren->setCloth(0, skin);
  if (Preferences::get(kNewOrderPreference, 0) != 0) shenmiren->setpao(true, BubbleIcon::newOrder, Role::forever);
  shenmiren->setActive2(false);
  setshenmirenvisible(isVisiting() || knowsAPartyDrink());
}

void MapScenery::setshenmirenvisible(bool shown) {
  if (hasTownFigures()) shenmiren->setActive2(shown);
}

void MapScenery::hideVisitorsCall() {
  if (shenmiren) shenmiren->setpao(false, BubbleIcon::newOrder, 0);
  Preferences::set(kNewOrderPreference, 0);
}

static const AtLogout forgetVisitorsCall([] { Preferences::set(kNewOrderPreference, 0); });

void MapScenery::stepVisitor() {
  shenmiren->move();
  shenmiren->logic();
  shenmiren->setdepth(kVisitorDepth);
  const int64_t nextOrder = UserBean::own()->gameData->getTaskBlock()->secretOrder->refreshTime;
  if (shenmiren->paovisible || nextOrder >= ServerTime::now()) return;
  shenmiren->setpao(true, BubbleIcon::newOrder, Role::forever);
  if (Preferences::get(kNewOrderPreference, 0) == 0) Preferences::set(kNewOrderPreference, 1);
}

void MapScenery::shenmirenlogic() {
  fashirenpaintnode->logic(Clock::frameTime());
  if (fishbox) stepFishBox();
  chuansongmen->logic();
  stepVisitor();
  setcuansongmenvisible(leadsToFights() && map.visitbean->isTutFinished("edu_fight"));
}

// ---- parked vehicles

static bool isKnownVehicle(int64_t design) { return design >= 0 && design < std::ssize(Che::cheduiying); }

void MapScenery::addche() {
  for (int place = 0; place < std::ssize(chearray); ++place) {
    Che* car = newPrefab<Che>("vche");
    chearray[size_t(place)] = car;
    car->create(0, &map, map.waimaipanel.get());
    car->iinit(0, place, place);
    car->gohome(place, true);
  }
  resetche();
}

void MapScenery::resetche() {
  const List<Ref<PomTakeoutOrderRide>> rides = map.gameData->takeoutBlock->getRides();
  for (int place = 0; place < std::ssize(chearray); ++place) {
    Che& car = *chearray[size_t(place)];
    const bool owned = place < rides.size() && isKnownVehicle(rides[place]->template_id);
    car.node->setActive(owned);
    if (owned) car.gohome(int(rides[place]->template_id), true);
    if (owned && car.spaintnode) car.spaintnode->refresh();
  }
}

// Shows a parked vehicle that has orders, unless it is out with one of them.
void MapScenery::chelogic() {
  const GameDataTakeoutBlock& takeOut = *map.gameData->takeoutBlock;
  for (int place = 0; place < std::ssize(chearray); ++place) {
    Che* car = chearray[size_t(place)].get();
    if (!car) continue;
    car->move();
    car->logic();
    if (place >= takeOut.rides.size()) continue;
    bool hasOrders = false, isOut = false;
    for (const Ref<PomTakeoutOrderBean>& order : takeOut.orders) {
      if (!isKnownVehicle(order->vehicle_uid) || Che::cheduiying[size_t(order->vehicle_uid)] != car->smallkind)
        continue;
      hasOrders = true;
      isOut = isOut || order->isSending();
    }
    if (hasOrders) car->node->setActive(!isOut);
  }
}

}  // namespace game
