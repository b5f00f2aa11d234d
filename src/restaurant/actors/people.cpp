// Making a person, and how she looks.
#include "restaurant/actors/people.h"

#include "defs/staff.h"
#include "engine/draw/panel.h"
#include "engine/text/label.h"
#include "engine/values/numbers.h"
#include "model/player/staff_bean.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- making

void People::create(int id, MapLayer* mapLayer, Node* target) {
  Role::create(id, mapLayer, target);
  cellkind = person;
}

static constexpr Colour nameColour(uint32_t rgb) {
  return {float(rgb >> 16) / 255, float(rgb >> 8 & 0xFF) / 255, float(rgb & 0xFF) / 255, 0.4f};
}
const std::array<Colour, 10> People::namecolor = {
    nameColour(0x333333), nameColour(0x00AA00), nameColour(0x0077BB), nameColour(0xBB22BB), nameColour(0xFF3300),
    nameColour(0xB790FF), nameColour(0xFFA0A4), nameColour(0x3183FF), nameColour(0xFF3F5F), nameColour(0xFF7E00)};

void People::setbean(const Ref<StaffBean>& b) {
  ppbean = b;
  namelabel->setText(b->getName());
  namelabel->setEffectColour(namecolor[size_t(std::clamp(b->getQuality(), 1, int(namecolor.size())) - 1)]);
  static constexpr int margin = 20;
  Widget& plate = *nameroot->child<Widget>("plate");
  plate.setWidth(toInt(float(namelabel->width() + margin) / plate.node->scale().x));
}

void People::iinit(int k, int sk, int ok, int cx, int cy, int mx) {
  static constexpr int guestSkin = 300, guideSkin = 401;
  bigkind = k;
  smallkind = sk;
  otherkind = ok;
  v = vbackup = 2;
  direct = mx;
  menrdmpoint = Random::range(0, 2);
  node->name = "people" + std::to_string(maplayer->rolelist.size());
  spaintnode = newPrefab<SPaintNode>("spaintnode");
  spaintnode->create1(agroot.get());
  spaintnode->setdepth(yingzi->depth() + 2);
  putOnCell(cx, cy);
  setEmo(0, -1);
  if (ppbean)
    resetcloth();
  else
    setCloth(1, k == PPK_ZHISHI ? guideSkin : guestSkin);
  nameroot->setActive(bool(ppbean));
  setAction();
  spaintnode->logic(Random::range(0.f, 3.f));  // else all would breathe and blink as one
}

// ---- looks

void People::setCloth(int, int id) { spaintnode->setSkin(id, 0); }
void People::addCloth(int k, int id) { spaintnode->addSkin(k, id); }

static int bodySkin(const StaffBean& girl) {
  const UserStaff& record = *girl.getUserStaff();
  const auto awake =
      record.isWakeUp() && !record.specialAvatar ? StaffAwakening::getStaffAwakeBean(record.id) : nullptr;
  return awake ? awake->AwakeningID : girl.getDef()->AnimaID;
}

void People::setCloth(int k, const Ref<StaffBean>& ppbean) { setCloth(k, bodySkin(*ppbean)); }

void People::resetcloth() {
  const UserStaff& record = *ppbean->getUserStaff();
  setCloth(1, ppbean);
  addCloth(2, record.showBodyWear ? ppbean->getClothesAnim() : -1);
  addCloth(3, record.showHeadWear ? ppbean->getHeadwearAnim() : -1);
  addCloth(4, record.showFaceWear ? ppbean->getFacewearAnim() : -1);
}

void People::setEmo(int time, int id) {
  emoTime = time;
  emoId = id;
  spaintnode->setEmo(id);
}

int People::getNowAction() {
  enum { stand, walk, holdLeaflets, walkWithLeaflets, doze = 120, dozeWithLeaflets };
  static constexpr int tiredBelow = 10;
  const bool leaflets = bigkind == PPK_CHUANDANYUAN;
  if (sta == STA_WALK) return leaflets ? walkWithLeaflets : walk;
  if (ppbean && ppbean->getEnergy() < tiredBelow) return leaflets ? dozeWithLeaflets : doze;
  return leaflets ? holdLeaflets : stand;
}

void People::setAction() {
  lastAction = std::exchange(nowAction, getNowAction());
  rotx = fxrotx.at(size_t(direct));
  zbvisible = fxzb.at(size_t(direct));
  agroot->setScale({rotx ? -1.f : 1.f, 1, 1});
  spaintnode->playAction(nowAction, true, zbvisible);
}

bool People::exMove() {
  static constexpr float secondsOfTick = 0.03f;
  if (nowAction != getNowAction() || rotx != fxrotx.at(size_t(direct)) || zbvisible != fxzb.at(size_t(direct)))
    setAction();
  if (pauseflag) return true;
  spaintnode->logic(secondsOfTick);
  return false;
}

// She has a panel of her own, so her parts keep their depths.
void People::setdepth(int v) {
  Role::setdepth(v);
  node->get<Panel>()->setDepth(v);
}

void People::setAlpha(int v) {
  spaintnode->setAlpha(v);
  yingzi->setAlpha(float(v) / 255);
  for (Widget* part : nameroot->all<Widget>(true)) part->setAlpha(float(v) / 255);
}

void People::checkrect() {
  aida();
  nameroot->setActive(ppbean && (!maplayer->twocengflag || upflag || getneiwai() != inRestaurant));
}

}  // namespace game
