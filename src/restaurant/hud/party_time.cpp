#include "restaurant/hud/party_time.h"

#include "api/main_screen.h"
#include "api/outcomes.h"
#include "device/music_player.h"
#include "engine/core/log.h"
#include "engine/scene/pace.h"
#include "engine/values/numbers.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/layers.h"
#include "ui/core/ui_help.h"

namespace game {

enum PartyPicture { wordParty = 3, wordTime, partyHeart, partyStar };  // actions of "Anim_UI"

PartyTime* UIHelp::startPartyTime() { return open<PartyTime>("PartyTime/PartyTime", false); }
bool MainScreen::isPartyTime() { return PartyTime::isPartyTime; }

static void logArrivalAtBar() { Log::write(Log::normal, "飘向进度条  之后 开始燃烧进度条"); }

void PartyTime::onCreate() {
  isPartyTime = true;
  progress = node->child<UIProgress>("PartyPanel");
  progressTween = node->child<PositionTween>("PartyPanel");
  progressTween->finished.add(this, logArrivalAtBar);
  particle = node->child("PartyPanel/Particle");
  particle0 = particle->child<Particles>("Particle0");
  particle1 = particle->child<Particles>("Particle1");
  particle->setActive(false);
  obj_light = node->child("Light");
  shadowAlpha = node->child<AlphaTween>("Shadow");
  for (const Ptr<Node>& cover : {obj_light, shadowAlpha->node})
    AdaptiveUI::adjustAdapter(cover.get(), AdaptiveType::TYPE_BG);
  for (const char* atBottom : {"PartyPanel", "Panel", "Light/Thrown"})
    AdaptiveUI::adjustAdapter(node->child(atBottom), AdaptiveType::TYPE_DOWN);
  bindOpening();
}

void PartyTime::onStart() {
  obj_light->get<Panel>()->setDepth(UIHelp::underButtons - 1);
  startPartyTime();
  startPartyBurn();
}

// ---- the opening

void PartyTime::bindOpening() {
  const auto bind = [this](const std::string& name, Ptr<UIDovPlayer>& picture, Ptr<PositionTween>& flight) {
    picture = node->child<UIDovPlayer>("Panel/" + name);
    flight = picture->node->get<PositionTween>();
    flight->setEnabled(false);
  };
  bind("Party", play_Party, tween_Party);
  bind("Time", play_Time, tween_Time);
  bind("Heart", play_Heart, tween_Heart);
  bind("Star", play_Star, tween_Star);
  const auto onLanding = [this](Ptr<PositionTween> flight, PartyPicture action, Ptr<PositionTween> next) {
    flight->finished.add(this, [=, this] {
      playOnce(flight->node->get<UIDovPlayer>(), action);
      next->setEnabled(true);
    });
  };
  onLanding(tween_Party, wordParty, tween_Time);
  onLanding(tween_Time, wordTime, tween_Heart);
  onLanding(tween_Heart, partyHeart, tween_Star);
  tween_Star->finished.add(this, logArrivalAtBar);
  logoTween = node->child<PositionTween>("Panel");
  logoTween->setEnabled(false);
  tween_partytime = node->child<PositionTween>("partytime");
  tween_partytime->finished.add(this, &PartyTime::sendTitleAway, true);
}

void PartyTime::startPartyTime() {
  NetSender::sendResetFever();
  MainScreen::doHideNormal();
  int action = wordParty;
  for (const Ptr<UIDovPlayer>& picture : {play_Party, play_Time, play_Heart, play_Star}) {
    picture->loadBin("Anim_UI", /*centerRotate=*/false, /*enableFreeRotate=*/true, /*smooth=*/false,
                     /*useInImgs=*/false);
    picture->setDepth(0);
    picture->setActionFrame(action++, 0);
  }
  tween_Party->setEnabled(true);
}

static Routine holdLastFrame(Ptr<UIDovPlayer> picture, int action) {
  co_await frames(1);
  picture->setActionFrame(action, picture->player->getCurrActionFrameSum() - 1);
}

void PartyTime::playOnce(Ptr<UIDovPlayer> picture, int action) {
  picture->setAction(action, 1);
  picture->player->setLastCallback([picture, action](int) {
    if (picture) start(picture.get(), holdLastFrame(picture, action));
  });
}

void PartyTime::sendTitleAway() {
  constexpr float kStay = 1, kWay = 0.6f, kShadow = 0.4f;
  const auto leave = [](Tween& part) {
    part.delay = kStay;
    part.duration = kWay;
    part.reset();
    part.play();
  };
  tween_partytime->from = tween_partytime->node->position();
  tween_partytime->to = {1200, 254, 0};
  tween_partytime->curve = {{{0, 0}, {0.25f, -0.04f}, {1, 1}}};  // moves back a little first
  leave(*tween_partytime);
  shadowAlpha->from = kShadow;
  shadowAlpha->to = 0;
  leave(*shadowAlpha);
}

// ---- the bar

void PartyTime::startPartyBurn() {
  isBurn = true;
  progress->setValue(1);
  feverRemain = delayRun = kFrames;
  particle->setActive(true);
  MapLayer::own()->beginparty(kFrames);
  playTune();
}

// Whether the party stands still, e.g. while the player takes photos.
static bool isInterrupted() {
  const MapLayer* map = MapLayer::own();
  return map && map->standsStill();
}

// The tune lasts as long as a party. Once the party has been interrupted, the tune has to be repeated.
void PartyTime::playTune() {
  // Frames. If more than these are left at the end of the tune, it is played once more.
  constexpr int kWorthAnEncore = 150;
  MusicEventer::play_Party([party = Ptr(this)](int) {
    if (party && party->isBurn && (party->delayRun > kWorthAnEncore || isInterrupted())) party->playTune();
  });
}

void PartyTime::onFrame() {
  for (const Ptr<PositionTween>& sign : {progressTween, logoTween}) sign->node->setActive(!MainScreen::isTakingPhoto());
  const Pace::RulesFrame step;  // the map counts the party's frames in the same way
  if (!isBurn || !step || isInterrupted()) return;
  const float left = float(delayRun) / float(feverRemain);
  const int width = progress->initForgWidth;
  progress->setValue(left);
  particle->setPosition({float(toInt(left * float(width)) - width / 2), 0});
  if (delayRun < 1) endPartyBurn();
  --delayRun;
}

// If the player leaves in the middle of the party, the usual music comes back.
void PartyTime::onDestroy() {
  isPartyTime = false;
  if (isBurn && MusicPlayer::instance) MusicEventer::play_Game();
}

void PartyTime::endPartyBurn() {
  constexpr float kWayDown = 400;
  isBurn = isPartyTime = false;
  MusicEventer::play_Game();
  particle0->stop();
  particle1->stop();
  obj_light->setActive(false);
  const Vec3 place = node->position();
  tween<PositionTween>(node.get(), 1, Vec3(place.x, place.y - kWayDown, 0))->finished.set(this, [this] {
    MainScreen::doShowNormal();
    UIHelp::removeNotification(this);
  });
}

}  // namespace game
