// While the room is rearranged, people stand still and are invisible, and everything that the player isn't working on
// is dimmed.
#include "anim/skeleton/spaint_node.h"
#include "api/main_screen.h"
#include "api/restaurant.h"
#include "api/staff_room.h"
#include "api/teaching.h"
#include "engine/draw/panel.h"
#include "engine/text/label.h"
#include "player/own_formulas.h"
#include "player/timed_jobs.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/mao.h"
#include "restaurant/decoration/furniture_requests.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/touch_point.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/small_widgets.h"

namespace game {

namespace arranging_view {

constexpr int solid = 255, gone = 2;
constexpr float dimmed = 0.3f;

struct View {
  int doors;
  float furniture, carpets;
  std::optional<float> screens;
};
constexpr View views[] = {
    {solid, dimmed, dimmed, 1},   // floors and walls
    {solid, 1, dimmed, dimmed},   // furniture
    {solid, 1, 1, std::nullopt},  // flat
    {gone, dimmed, 1, dimmed},    // carpets
};

void setAlphaOf(const Ptr<Node>& layer, float alpha) { layer->ensure<Panel>()->setAlpha(alpha); }

void showUpperFloor(const PMap& map, bool shown) {
  for (const Ptr<Node>& layer :
       {map.nomalupfloorlayer, map.nomaluplayer, map.nomalupfrontwalllayer, map.nomalupwalllayer, map.nomalupditanlayer,
        map.nomalfrontwalllayer, map.nomalfrontjjlayer})
    layer->setActive(shown);
}

void setFlat(const MapLayer& scene, bool flat) {
  for (const List<Ptr<JiaJu>>& pieces : {scene.jjlist, scene.floorlist, scene.upfloorlist})
    for (const Ptr<JiaJu>& piece : pieces) piece->setpingmode(flat);
}

void showPlainly(const MapLayer& scene) {
  const PMap& map = *scene.pmap;
  for (const Ptr<Node>& layer : {map.nomalbackfloorlayer, map.nomalbackwallbacklayer, map.nomalbackwalllayer,
                                 map.nomallayer, map.nomalditanlayer, map.nomaloutsidelayer})
    layer->setActive(true);
  showUpperFloor(map, scene.twocengflag);
  for (const Ptr<Node>& layer : {map.nomallayer, map.nomaluplayer, map.nomalditanlayer, map.nomalupditanlayer})
    setAlphaOf(layer, 1);
  setFlat(scene, false);
}

void showForWorkOn(const MapLayer& scene, int kind) {
  const PMap& map = *scene.pmap;
  const View& view = views[kind];
  const bool up = scene.twocengflag, flat = kind == MapArranging::CONFIG_PINGMIAN;
  setAlphaOf(up ? map.nomaluplayer : map.nomallayer, view.furniture);
  setAlphaOf(up ? map.nomalupditanlayer : map.nomalditanlayer, view.carpets);
  if (view.screens) setAlphaOf(up ? map.nomaltemp44layer : map.nomaltemp33layer, *view.screens);
  map.nomaltemp33layer->setActive(!up);
  map.nomaltemp44layer->setActive(up);
  map.nomalditanlayer->setActive(!up || flat);
  if (flat) setFlat(scene, true);
}

void fadeDoors(const MapLayer& scene, int alpha) {
  for (const Ptr<JiaJu>& piece : scene.jjlist)
    if (piece->bigkind == JiaJu::JJK_MEN) piece->setAlpha(alpha);
}

}  // namespace arranging_view

// ---- beginning and ending

void MapArranging::setconfig(bool on, int view) {
  using namespace arranging_view;
  if (configflag == on && configkind == view) return;
  if (size_t(view) >= configcengflag.size()) badIndex(view, int(configcengflag.size()));
  FormulaHandle::get_ReviseSpeed(false);  // remembers the comfort of the old room, by which the girls go on resting
  FormulaHandle::get_ReviseExp(false);
  if (on && !configflag) beginArranging();
  configflag = on;
  configkind = view;
  configcengflag = {};
  configcengflag[size_t(view)] = true;
  for (const Ptr<JiaJu>& door : {map.men, map.upmen, map.upytmen}) door->setPaintVisible(on);
  if (map.scenery.fishbox) map.scenery.fishbox->setAlpha(on ? 0 : solid);
  if (on) jjconfignode->putDownOrReturn();
  showPlainly(map);
  MainScreen::showIcons();
  if (!on) return endArranging();
  fadeDoors(map, views[view].doors);
  showForWorkOn(map, view);
}

void MapArranging::beginArranging() {
  StaffRoom::clear();
  NetSender::prepareDataBeforeCafeArrangement();
  MainScreen::setViewMode(MapLayer::viewAll);
  setpeoplestop(true);
  NetSender::sendWhereabouts(false);
  jjconfignode->backupfloorandwall();
}

// Ends the events that use a piece which can't be reached any more. If nothing was moved, all other events go on.
static void clearPlaceAt(const List<Ref<CTEvent>>& events, JiaJu& cutOff) {
  for (int i = 0; i < events.size(); ++i)
    if (events[i]->concerns(cutOff)) events[i]->jjmovetest(&cutOff, false);
}

void MapArranging::endArranging() {
  jjconfignode->withdrawQuestion();
  jjconfignode->acceptall();
  arranging_view::setFlat(map, false);
  setpeoplestop(false);
  map.setpeoplestop1(/*stopped=*/false, /*withBubbles=*/false);  // the connection may be lost by now
  NetSender::sendWhereabouts(true);
  map.visit.resetdagongpao();
  for (const Ptr<JiaJu>& piece : map.jjlist) {
    if (Bubble::isShown(piece->gantanhaopaintnode)) clearPlaceAt(map.eventlist, *piece);
    piece->setgantanhaovisible(false);
  }
  for (const Ptr<JiaJu>& piece : map.jjlist) piece->backuplinkjj();
  map.huojia = map.getHuoJiaHavePath();
  map.order.yupaixu(true);
  jjconfignode->runAfterLeaving();
}

void MapArranging::setconfigforce(bool on, int view) {
  if (!on) return;
  arranging_view::showPlainly(map);
  if (!configflag) return;
  jjconfignode->putDownOrReturn();
  arranging_view::showForWorkOn(map, view);
  if (view != CONFIG_PINGMIAN) return;
  for (const Ptr<Node>& carpets : {map.pmap->nomalditanlayer, map.pmap->nomalupditanlayer}) carpets->setActive(false);
}

void MapArranging::resetpingnode() {
  if (configflag && configcengflag[CONFIG_PINGMIAN]) arranging_view::setFlat(map, true);
}

// ---- standing still

static void fadeBubblesOf(const JiaJu& piece, bool faded) {
  const int alpha = faded ? 1 : arranging_view::solid;
  for (const Ptr<PaintNode>& picture :
       {piece.paopaintnode, piece.paoiconpaintnode, piece.laifangpaopaintnode, piece.zuocaishejiaopaopaintnode,
        piece.shejiaopaopaintnode, piece.shejiaopaopaintnodeqian, piece.duihuapaopaintnode,
        piece.work.dagongpaopaintnode, piece.work.dagongpaopaintnodeqian,
        piece.bigkind == JiaJu::JJK_CHUFANG ? piece.caipaintnode : nullptr})
    if (picture) picture->setAlpha(alpha);
  const Ptr<Widget> visitor = piece.laifangimg ? piece.laifangimg->node->get<Widget>() : nullptr;
  for (const Ptr<Widget>& widget :
       std::initializer_list<Ptr<Widget>>{visitor, piece.namelabel, piece.nameicon, piece.comboloading, piece.combonum,
                                          piece.combodi, piece.comboguang, piece.shejiaoicon, piece.shejiaopaolabel,
                                          piece.duihualabel, piece.work.dagongicon, piece.work.dagonglabel})
    if (widget) widget->setAlpha(float(alpha) / arranging_view::solid);
}

static void resumeSteamOf(JiaJu& stove) {
  const auto batch = stove.task.as<CookingTask>();
  const auto research = stove.task.as<DishUpgradeTask>();
  const bool isDone = stove.task->isFinished() || (batch && batch->sequence->isStateFinish()) ||
                      (research && research->sequence->isStateFinish());
  stove.zuocai(!isDone, isDone || !batch);
}

void MapArranging::setpeoplestop(bool stopped) {
  map.pausePeople(stopped);
  map.fadePeople(stopped ? arranging_view::gone : arranging_view::solid);
  map.pmap->exlayer->setActive(!stopped);  // has girls whom the player has put down and who wait for the server's reply
  for (const List<Ptr<JiaJu>>& pieces : {map.jjlist, map.waimailist})
    for (const Ptr<JiaJu>& piece : pieces) {
      piece->pauseflag = stopped;
      fadeBubblesOf(*piece, stopped);
    }
  for (const Ptr<JiaJu>& piece : map.jjlist) {
    if (piece->bigkind != JiaJu::JJK_CHUFANG) continue;
    if (stopped) piece->zuocai(false, /*isResearch=*/false);
    if (!stopped && piece->task) resumeSteamOf(*piece);
  }
  for (const Ptr<People>& person : map.pplist) {
    if (stopped) person->shangxialouflag = true;
    person->setduihuapao(false, 0, 0, 0, "");
    person->delcanying();
  }
}

// ---- a tap takes a piece

namespace {

// Finds the piece that a tap takes. Never returns one on the floor that isn't shown.
class PiecePicker : TouchPoint {
 public:
  using TouchPoint::TouchPoint;

  JiaJu* pick() const {
    switch (map.arranging.configkind) {
      case MapArranging::CONFIG_JIAJU: return furniture();
      case MapArranging::CONFIG_DIBAN: return fitting();
      case MapArranging::CONFIG_PINGMIAN: return flatPiece();
      default: return frontmost(onShownFloor(), ofKind(JiaJu::JJK_DITAN));
    }
  }

 private:
  using Test = std::function<bool(const JiaJu&)>;

  const List<Ptr<Role>>& onShownFloor() const {
    return map.twocengflag ? map.order.upinsidepaintlist1 : map.order.insidepaintlist1;
  }
  Test ofKind(int kind) const {
    return [=, this](const JiaJu& piece) { return piece.bigkind == kind && hits(piece); };
  }

  JiaJu* frontmost(const List<Ptr<Role>>& actors, const Test& test) const {
    JiaJu* found = nullptr;
    offer<JiaJu>(actors, [&](JiaJu& piece) {
      if (piece.node->activeInScene() && test(piece)) found = &piece;
      return found != nullptr;
    });
    return found;
  }

  JiaJu* furniture() const {
    const bool up = map.twocengflag;
    JiaJu* inside = frontmost(onShownFloor(), [&](const JiaJu& piece) {
      const int kind = piece.bigkind;
      return kind != JiaJu::JJK_PINGFENG && kind != JiaJu::JJK_DITAN && !(up && kind == JiaJu::JJK_MEN) && hits(piece);
    });
    if (inside) return inside;
    if (JiaJu* outside =
            up ? frontmost(map.order.outsidejjpaintlist1, [&](auto& piece) { return hits(piece); }) : nullptr)
      return outside;
    return frontmost(map.order.backwallbackpaintlist1,
                     [&](const JiaJu& piece) { return hits(piece) && (up || piece.work.dagongbean.empty()); });
  }

  JiaJu* fitting() const {
    if (JiaJu* screen = frontmost(onShownFloor(), ofKind(JiaJu::JJK_PINGFENG))) return screen;
    const auto isHit = [&](const JiaJu& piece) { return hits(piece); };
    const auto wall = [&](bool atTheBack) {
      return firstActor(map.walllist, [&](auto& one) { return isAtTheBack(one.fx) == atTheBack && hits(one); });
    };
    if (!map.twocengflag) {
      JiaJu* back = wall(true);
      return back ? back : firstActor(map.floorlist, isHit);
    }
    if (JiaJu* tile = firstActor(map.upfloorlist, isHit)) return tile;
    if (JiaJu* front = wall(false)) return front;
    const List<Ptr<JiaJu>> walls = actorsWith(map.upwalllist, [&](auto& one) { return one.jjbean && hits(one); });
    return walls.empty() ? nullptr : walls.last().get();
  }

  JiaJu* flatPiece() const {
    const auto coversPoint = [&](const JiaJu& piece) {
      return piece.bigkind != JiaJu::JJK_PINGFENG && piece.containspoint1(world);
    };
    if (JiaJu* window = frontmost(map.order.outsidejjpaintlist1, ofKind(JiaJu::JJK_QIANGSHI1))) return window;
    if (JiaJu* below = frontmost(map.order.insidepaintlist1, coversPoint)) return below;
    return frontmost(map.order.upinsidepaintlist1, coversPoint);
  }
};

}  // namespace

void MapFingers::onPressWhenConfig(Vec3 position1) {
  if (Teaching::teachflag || map.arranging.jjconfignode->setpositioningflag) return;
  JiaJu* piece = PiecePicker(map, position1).pick();
  if (!piece) return;
  JJConfigNode::playSound("select");
  map.arranging.jjconfignode->setJJ(piece, /*isNew=*/false, /*movescreenflag=*/false, /*byHand=*/true);
}

}  // namespace game
