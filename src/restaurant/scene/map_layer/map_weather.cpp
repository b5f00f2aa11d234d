/*
 * Gives the map its weather and its nightfall. `begin` takes the weather from a web service or
 * from the restaurant's record, and `initweather` builds the effect that fits it. `tianheitest`
 * sets the darkness for the time of day and moves the effect on by one step. Rain, snow and petals
 * share `falling` and the panels they are drawn in; each init method first clears these with
 * `removePanels`, so only one effect exists at a time. A render method builds its effect itself if
 * it is not there yet.
 */
#include "restaurant/scene/map_layer/map_weather.h"

#include "api/main_screen.h"
#include "common/tool.h"
#include "defs/date.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/draw/panel.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "engine/web/web_request.h"
#include "model/beans/people/user.h"
#include "player/user_bean.h"
#include "requests/client_helper.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/che.h"
#include "restaurant/effects/precipitation.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/weather_report.h"

namespace game {

void MapWeather::tianheitest() {
  const Date now;
  settianhei(darknessAt(now.getHours(), now.getMinutes()));
  if (weatherkind == rain) renderRain();
  if (weatherkind == snow) renderSnow();
  if (weatherkind == autumnLeaves || weatherkind == blossoms) drawSakura();
}

static void shine(Widget& part, Colour light) {
  // Sets the colour only if it changes, and keeps the part's own alpha, so fading is not
  // disturbed. Green need not be compared: all lights used here are mixes of white and one night
  // colour, so red and blue change with it.
  const Colour now = part.colour();
  if (now.r != light.r || now.b != light.b) part.setColour({light.r, light.g, light.b, now.a});
}

static void shine(const Ptr<SPaintNode>& figure, Colour light) {
  if (!figure) return;
  shine(*figure->zhengmian, light);
  shine(*figure->beimian, light);
}

static void shine(const Ptr<PaintNode>& drawing, Colour light) {
  if (!drawing) return;
  for (const Ptr<Picture>& picture : drawing->texlist) shine(*picture, light);
}

// Darkens everybody outdoors at night, but less in the light of the door.
static void darkenOutdoors(const MapLayer& map, float dark) {
  constexpr float kEvening = 0.36f, kInOpen = 0.25f, kAtDoor = 0.1f, kReachOfDoor = 2.5f;
  constexpr Vec2 kDoor{26.5f, 27.5f};
  // Full depth is reached at a darkness of 0.36. At 0.18 the depth is 0.5, and anything darker
  // than 0.36 still counts as 1.
  const float depth = std::min(dark / kEvening, 1.f);
  const auto lightOf = [&](float share) {
    constexpr Colour night{0x12 / 255.f, 0x13 / 255.f, 0x2E / 255.f, 1};
    share *= depth;
    // Mixes white with the night colour. In the open at half depth the share is 0.25 * 0.5 =
    // 0.125, so red becomes 1 - 0.125 * (1 - 18 / 255), about 0.88.
    return Colour{1 - share * (1 - night.r), 1 - share * (1 - night.g), 1 - share * (1 - night.b), 1};
  };
  const Colour day, open = lightOf(kInOpen), atDoor = lightOf(kAtDoor);
  for (const Ptr<People>& person : map.pplist) {
    const bool isOutdoors = !person->upflag && person->getneiwai() == onStreet;
    // Measured in cells from the door. Somebody at (26, 26) is about 1.6 away and lit; at (24, 27)
    // the distance is about 2.55, just too far.
    const bool isLit = (Vec2{float(person->cellx), float(person->celly)} - kDoor).length() < kReachOfDoor;
    const Colour outdoors = isLit ? atDoor : open;
    // People indoors or upstairs are given the day colour, not skipped; otherwise a person who
    // comes in from the street would stay dark.
    const Colour light = isOutdoors ? outdoors : day;
    shine(person->spaintnode, light);
    shine(person->sanpaintnode, light);
  }
  if (map.scenery.shenmiren) shine(map.scenery.shenmiren->spaintnode, open);
  shine(map.scenery.fashirenpaintnode, open);
  for (const Ptr<Che>& vehicle : map.scenery.chearray)
    if (vehicle) shine(vehicle->spaintnode, open);
  for (const Ptr<JiaJu>& stall : map.waimailist) {
    for (const Ptr<PaintNode>& layer : stall->paintnodearray) shine(layer, open);
    shine(stall->renpaintnode, open);
  }
}

static void lightBulb(JiaJu& wall, bool isOn) {
  constexpr int bulbs = 18, colours = 4;
  // Only walls of this kind carry a bulb, and nothing is done if the bulb is already in the wanted
  // state.
  if (wall.bigkind != JiaJu::JJK_QIANG || Bubble::isShown(wall.paintnodeex) == isOn) return;
  if (!wall.paintnodeex) {
    // The first four pictures are for an even `fx`, the next four for an odd one. Along a wall the
    // colour changes from cell to cell: with `fx` = 1 at (20, 26) it is 1 * 4 + 46 % 4 = 6.
    const int bulb = wall.fx % 2 * colours + (wall.cellx + wall.celly) % colours;
    wall.paintnodeex = Bubble::addPicture(wall.agroot.get(), "Obj_Out_Door.bin", bulbs, bulb, {});
    // The bulb has just been added, so the wall's unchanged depth is set once more with the bulb
    // in place.
    wall.setdepth(wall.dp);
  }
  wall.paintnodeex->node->setActive(isOn);
}

// Shows day or night in a window. Its first two pictures are for the day, one for each wall; the next two are for the
// night.
static void showSkyIn(const JiaJu& window, bool isDark) {
  constexpr int ofDay = 2;
  PaintNode& picture = *window.paintnodearray[0];
  const Ref<NAction> views = picture.agdata->getAction(window.smallkind);
  // A window that has only its two day pictures is left as it is. Otherwise an odd `fx` at night
  // gives picture 1 + 2 = 3.
  if (views && views->frames.size() > ofDay) picture.setFrameSpr(window.smallkind, window.fx % 2 + isDark * ofDay);
}

static void lightHouse(const MapLayer& map, bool isDark) {
  for (const List<Ptr<JiaJu>>& walls : {map.walllist, map.upwalllist})
    for (const Ptr<JiaJu>& wall : walls) lightBulb(*wall, isDark);
  for (const Ptr<JiaJu>& piece : map.jjlist)
    if (piece->bigkind == JiaJu::JJK_QIANGSHI) showSkyIn(*piece, isDark);
}

// Darkens everything except the rooms, which are lit.
void MapWeather::settianhei(float darkAlpha0) {
  constexpr int kNightPicture = 6;
  // From this darkness on, the bulbs are lit and the windows show the night. The last shade of a morning is less.
  constexpr float kLampsAtDusk = 0.3f, kNight = 0.2f;
  constexpr int kLookEvery = 8;  // frames between two updates
  const Ptr<Picture> night = map.pmap->bgtexs[kNightPicture];
  const bool isDark = darkAlpha0 > 0;
  // These two go through all people, walls and furniture, so they run in one frame out of eight.
  // They stand before the early return below, because daylight has to undo the dark colours and
  // put out the bulbs.
  if (Clock::frame() % kLookEvery == 0) {
    darkenOutdoors(map, std::max(darkAlpha0, 0.f));
    lightHouse(map, darkAlpha0 >= kNight);
  }
  const MapScenery& street = map.scenery;
  for (const Ptr<Node>& part :
       {map.weiqianghei->node, street.maptopcenghei->node, street.maptopcengdeng->node, night->node})
    part->setActive(isDark);
  // By day the dark layers have just been switched off, so their alpha does not matter.
  if (!isDark) return;
  map.weiqianghei->paintnodearray[0]->setColor({0, 0, 0, darkAlpha0});
  street.maptopcenghei->setColor({0, 0, 0, darkAlpha0});
  // The lamps are stronger than the dark around them by a fixed amount: at a darkness of 0.1 their
  // alpha is 0.4.
  street.maptopcengdeng->setColor({1, 1, 1, darkAlpha0 + kLampsAtDusk});
  night->setAlpha(darkAlpha0);
}

// ---- asking for the weather

namespace {

struct WeatherService {
  std::string address;  // empty if there is no service
  std::string key;
};

// Returns the service from the settings, or else the game's own server. Only that one needs no key.
WeatherService chooseWeatherService() {
  const std::string address = setting("weather_service");
  const std::string keys = setting("weather_keys");
  if (address.empty()) {
    // Before any server has been connected there is no address, and `getweather` then gives up.
    const Ref<ServerDefBean> server = ClientHelper::getInstance()->lastConnectServer;
    return {server ? ClientHelper::pagesOf(server) : "", ""};
  }
  // An address without keys counts as no service at all; the game's own server is not tried
  // instead.
  if (keys.empty()) return {};
  const std::vector<std::string> choice = split(keys, ",");
  // Keys are separated by commas and may have spaces around them. One is drawn at random for each
  // request.
  return {address, trimmed(choice[size_t(Tool::getRandom(int(choice.size())))])};
}

}  // namespace

void MapWeather::begin() {
  if (map.zijiflag) {
    // The reply comes later, so this branch must not go on to `initweather`; the routine calls it
    // itself.
    start(&map, getweather());
    return;
  }
  weatherkind = map.gameData->weather_type;
  weatherlevel = map.gameData->weather_level;
  windlevel = map.gameData->weather_wind_level;
  initweather();
}

Routine MapWeather::getweather() {
  // The sky stays clear until a reply has arrived, and also if there is no service or the request
  // fails.
  weatherkind = clearSky;
  const WeatherService service = chooseWeatherService();
  if (service.address.empty()) co_return;
  const Ref<UserExtraInfo> place = UserBean::own()->getUserData()->userExtraInfo;
  const auto addressWith = [&](const std::string& key) {
    return service.address + "/data/2.5/weather?lat=" + general(place->latitude) + "&lon=" + general(place->lontitude) +
           "&appid=" + key + "&lang=zh_cn";
  };
  // Takes the key out of any text that is to be logged, since an error or a reply may repeat the
  // address. An empty key leaves the text unchanged.
  const auto withoutKey = [&](const std::string& text) {
    return service.key.empty() ? text : replaced(text, service.key, "");
  };
  // The address is logged with an empty key, so the real one does not reach the log.
  Log::write(Log::normal, addressWith(""));
  const Ref<WebRequest> getData = WebRequest::download(addressWith(service.key));
  co_await done(getData);
  if (!getData->error().empty()) co_return Log::write(Log::normal, withoutKey(getData->error()));

  const std::string text = withoutKey(getData->text());
  Log::write(Log::normal, text);
  // Fills in all three values, which must be done before they are sent and before the effect is
  // built from them.
  WeatherReport::read(text).applyTo(Date(ServerTime::now(), true).getMonth(), weatherkind, weatherlevel, windlevel);
  NetSender::sendWeather(weatherkind, weatherlevel, windlevel);
  initweather();
}

// Any other kind builds nothing and also removes nothing, so an earlier effect has to be cleared
// by the caller.
void MapWeather::initweather() {
  if (weatherkind == rain) initRain(windlevel, weatherlevel);
  if (weatherkind == snow) initSnow(windlevel, weatherlevel);
  if (weatherkind == autumnLeaves || weatherkind == blossoms) initSakura(weatherkind, windlevel);
}

// rdm, "random": sets some weather, for trying things out.
void MapWeather::rdmweather() {
  constexpr int kUmbrellaDesigns = 5;
  constexpr std::array kRainLevels = {2, 3, 5}, kSnowLevels = {1, 4, 7};
  // Has to come first: if the new kind has no effect, `initweather` would leave the old one on the
  // screen.
  removeWeather();
  weatherkind = Tool::getRandom(4);
  windlevel = Tool::getRandom(3) + 1;
  if (weatherkind == rain) weatherlevel = kRainLevels[size_t(Tool::getRandom(3))];
  if (weatherkind == snow) weatherlevel = kSnowLevels[size_t(Tool::getRandom(3))];
  for (const Ptr<People>& guest : map.pplist) {
    if (guest->bigkind != People::PPK_GUKE) continue;
    // Designs are numbered from 1 to 5, and -1 means no umbrella. One that is already drawn is
    // hidden below, as it belongs to the weather before.
    guest->sankind = weatherkind == rain ? Tool::getRandom(kUmbrellaDesigns) + 1 : -1;
    if (guest->sanpaintnode) guest->sanpaintnode->node->setActive(false);
  }
  initweather();
}

// ---- rain, snow and petals

Node* MapWeather::panel(Ptr<Node>& panel, int depth) {
  // `falling` is made before the panel is looked at, so it exists after every call. The init
  // methods rely on this, and `removePanels` relies on there being no panel without it.
  if (!falling) falling = make<Precipitation>();
  if (panel) return panel.get();
  panel = addChild(map.node.get(), depth == MapDepth::inTheAir ? "xgtx1panel" : "xgtx0panel");
  panel->add<Panel>()->setDepth(depth);
  panel->get<Panel>()->tianqiflag = true;
  return panel.get();
}

// The part of the screen that the house covers. `air` is the panel in which the weather is drawn.
static Shelter houseOf(const MapLayer& map, const Node& air) {
  const float walls = map.twocengflag ? 480 : 240;
  constexpr float kCell = CellData::CELLW;
  // Leads from the weather's panel to the map. It depends on where both are placed at the moment,
  // so the shelter is worked out anew for each step.
  const Placing toMap = map.pmap->node->placing().inverse() * air.placing();
  const Vec2 origin = PMap::to90pos({0, 0});
  const Vec2 right = PMap::to90pos({1, 0}) - origin;
  const Vec2 up = PMap::to90pos({0, 1}) - origin;
  // The plane's axes are found by converting the points (0, 0), (1, 0) and (0, 1), which gives the
  // whole conversion as one placing.
  const Placing toPlane{right.x, right.y, up.x, up.y, origin.x, origin.y};
  using C = CellData;
  const auto floor = [&](int x0, int x1, int y0, int y1) {
    // Cells are centred on their coordinates, so the floor starts half a cell earlier. Cells 18 to
    // 24 give a start at 17.5 and a width of 7 cells.
    return Rect{(float(x0) - 0.5f) * kCell, (float(y0) - 0.5f) * kCell, float(x1 - x0 + 1) * kCell,
                float(y1 - y0 + 1) * kCell};
  };
  return {toPlane * toMap, floor(C::roomnowbeginx, C::roomnowendx, C::roomnowbeginy, C::roomnowendy), walls};
}

void MapWeather::removePanels() {
  if (!falling) return;
  // The haze hangs under another panel and would survive the removal of these two. It is known
  // only through `falling`, so it must be destroyed before `falling` is cleared.
  for (const Ptr<Node>& part : {falling->huimengmeng, xgtx1panel, xgtx0panel})
    if (part) destroy(part.get());
  xgtx1panel = xgtx0panel = nullptr;
  falling = nullptr;
}

static Node* addHaze(Node* panel) {
  auto* haze = addChild(panel, "huimengmeng")->add<Picture>();
  haze->setTexture(Texture::white());
  haze->setSize(4000, 4000);
  haze->setColour({0, 0, 0, 0.1f});
  haze->node->setPosition({800, 450});
  return haze->node.get();
}

void MapWeather::initRain(int wind, int level) {
  removePanels();
  // The panel for the air is fetched first, in a statement of its own, because this call creates
  // `falling`, which the next line already uses.
  Node* air = panel(xgtx1panel, MapDepth::inTheAir);
  falling->rain.emplace(wind, level, air, panel(xgtx0panel, MapDepth::wetGround));
  falling->huimengmeng = addHaze(map.xg1panel.get());
}

void MapWeather::renderRain() {
  // Builds light rain without wind if none exists. Afterwards `xgtx1panel` is sure to be there for
  // the next line.
  if (!falling || !falling->rain) initRain(0, 1);
  falling->rain->step(houseOf(map, *xgtx1panel));
}

void MapWeather::initSnow(int wind, int level) {
  removePanels();
  // Snow needs only the panel in the air; unlike rain it has no wet ground and no haze.
  Specks* flakes = Specks::create(panel(xgtx1panel, MapDepth::inTheAir), "Textures/snow");
  falling->snow.emplace(wind, level, flakes);
}

void MapWeather::renderSnow() {
  if (!falling || !falling->snow) initSnow(5, 5);
  falling->snow->step(houseOf(map, *xgtx1panel));
}

void MapWeather::initSakura(int kind, int) {
  removePanels();
  Node* air = panel(xgtx1panel, MapDepth::inTheAir);
  // The flag chooses autumn leaves; any other kind gives blossoms.
  falling->petals.emplace(kind == autumnLeaves, air);
}

void MapWeather::drawSakura() {
  if (!falling || !falling->petals) initSakura(blossoms, 5);
  falling->petals->step(houseOf(map, *xgtx1panel));
}

}  // namespace game
