#include "staff/room/wu_room_tu_layer.h"

#include "model/girls/room_favour.h"
#include "player/user_bean.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"

namespace game {

void WuRoomTuLayer::onStart() {
  if (CTGlobal::ispad) return node->setScale({1, float(CTGlobal::realHeight) / CTGlobal::scrHeight, 1});
  const float scale = float(CTGlobal::realWidth) / CTGlobal::scrWidth;
  node->setScale(scale);
  node->setPosition(
      // On a wide screen the ceiling is cut off rather than the carpet.
      {0, (scale - 1) * CTGlobal::scrHeight / 4});
}

// ---- parts

size_t WuRoomTuLayer::slotOf(const RoomDefBean& part) {
  if (part.Group < 1 || part.Group > kSlots) fail(part.Name + " has no place in a room");
  return size_t(part.Group - 1);
}

void WuRoomTuLayer::makeDefaultParts() {
  for (int slot = 0; slot < kSlots; ++slot) {
    const auto part = make<RoomDefBean>();
    part->Id = -1;
    part->Group = slot + 1;
    part->texfilename = texfilename[slot];
    defaultroomitem.add(part);
  }
}

void WuRoomTuLayer::refresh(const Ref<StaffBean>& girl) {
  if (defaultroomitem.empty()) makeDefaultParts();
  nowppbean = girl;
  for (int slot = 0; slot < kSlots; ++slot) beanarray[size_t(slot)] = defaultroomitem[slot];
  for (const auto& part : furnishingsOf(*girl->bean, UserBean::own()->wardrobe.getStorageStaffRoomItemList()))
    beanarray[slotOf(*part)] = part;
  yulanbeanarray = beanarray;
  for (const auto& part : beanarray) changeTex(part->Group - 1, part->texfilename);
}

void WuRoomTuLayer::put(RoomParts& parts, Ref<RoomDefBean> part) {
  Ref<RoomDefBean>& present = parts[slotOf(*part)];
  if (present->Id == part->Id) return;
  changeTex(part->Group - 1, part->texfilename);
  removeTextureFromBuffer(present->texfilename);
  present = part;
}

void WuRoomTuLayer::changeTex(const Ref<RoomDefBean>& dressDef) { put(beanarray, dressDef); }
void WuRoomTuLayer::changeTexYuLan(const Ref<RoomDefBean>& dressDef) { put(yulanbeanarray, dressDef); }

void WuRoomTuLayer::resetTex() {
  for (const auto& part : yulanbeanarray) changeTex(part);
}

void WuRoomTuLayer::backTex() {
  for (const auto& part : beanarray) changeTexYuLan(part);
}

void WuRoomTuLayer::changeTex(int place, const std::string& filename) {
  tuarray[place]->setTexture(getTextureFromBuffer(filename));
}

// ---- pictures. A texture counts its own holders, so no separate count can get out of step.

Ref<Texture> WuRoomTuLayer::getTextureFromBuffer(const std::string& key) {
  Ref<Texture>& known = textureBuffers[key];
  if (!known) known = ResManager::getTex11("room/" + ResManager::sizedName(key));
  return known;
}

void WuRoomTuLayer::removeTextureFromBuffer(const std::string& key) {
  const auto found = textureBuffers.find(key);
  if (found != textureBuffers.end() && found->second->holders() == 1) textureBuffers.erase(found);
}

}  // namespace game
