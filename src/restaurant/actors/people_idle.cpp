// What a person does while no event has her.
#include "defs/staff.h"
#include "engine/values/numbers.h"
#include "model/player/staff_bean.h"
#include "restaurant/actors/people.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void People::gaihang(int nbk) {
  bigkind = nbk;
  const auto rarity = float(StaffDef::getRareValue(ppbean->getId()));
  nextbigkind = -1;
  v = vbackup = float(ppbean->getSpeed(true)) / 200 + 1 + 0.25f * std::pow(rarity, 1.8f);
  sta = STA_STAND;
  if (nbk == PPK_CHUSHI) maplayer->jiajupeiren();
}

// ---- nothing to do: she stands or strolls for a while, takes a breath and thinks again

void People::logic() {
  if (pauseflag) return;
  if (upflag || bigkind == PPK_FUWUYUAN || bigkind == PPK_CHUANDANYUAN) idle();
  if (emoTime > 0 && --emoTime == 0) setEmo(0, -1);
}

void People::idle() {
  static constexpr int longestTry = 150;  // ticks, like the others
  const int stay = upflag ? 66 : 51, pause = upflag ? 41 : 51;
  ++waitDelay;
  switch (aista) {
    case released:
      if (sta == STA_STAND && pIndex >= path.size()) idleAs(deciding);
      return;
    case deciding: return decide();
    case standing:
      if (waitDelay >= stay) idleAs(pausing);
      return;
    case settingOut:
      if (waitDelay > longestTry || sta == STA_WALK) idleAs(strolling);
      return;
    case strolling:
      if (sta == STA_STAND) idleAs(pausing);
      return;
    case pausing:
      if (waitDelay >= pause) idleAs(deciding);
      return;
  }
}

void People::decide() {
  const bool strolls = Random::range(0, 2) == 1 && !isExhausted();
  idleAs(strolls ? settingOut : standing);
}

void People::idleAs(Idle next) {
  aista = next;
  waitDelay = 0;
  setAIStyle(next == settingOut || next == strolling ? aik_random : aik_astar);
}

// Of other players' girls we don't know.
bool People::isExhausted() const { return maplayer->zijiflag && !upflag && ppbean && ppbean->getEnergy() < 1; }

}  // namespace game
