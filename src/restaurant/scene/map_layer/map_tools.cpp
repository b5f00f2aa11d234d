// Functions that only scripts and developers call.
#include <arpa/inet.h>
#include <ifaddrs.h>

#include "anim/dolls/a_action_group.h"
#include "defs/rows/furniture.h"
#include "engine/core/log.h"
#include "engine/draw/texture.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/user_bean.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- pictures and figures

void MapLayer::xishuashua() {
  // Each drawing is handed the action and frame it already has, so this moves no animation on.
  for (PaintNode* drawing : node->all<PaintNode>()) drawing->setFrameSpr(drawing->actionid, drawing->frameid);
}

void MapLayer::resetpp() {
  for (const Ptr<People>& person : pplist) person->resetcloth2();
}

void MapLayer::readag() {
  // The table is static and shared by all people, so it is loaded once and a later call changes
  // nothing.
  if (!People::allpeopleagdata) People::allpeopleagdata = AActionGroup::allPeople();
}

void MapLayer::addzhishi() {
  // The figure is made at the birth cell and only then put before the door, because
  // `putBeforeDoor` needs an existing person. A further call makes another figure, and `zhishi`
  // then points to the newer one.
  zhishi = addpeople(People::PPK_ZHISHI, 0, 0, CellData::ppbornx, CellData::ppborny, Role::minusY, nullptr);
  putBeforeDoor(*zhishi);
}

// ---- queries

List<Ref<StaffBean>> MapLayer::getmapppbeanlist() const {
  List<Ref<StaffBean>> girls;
  // People without a `ppbean` are left out. Being busy excludes only those of kind PPK_ERLOU; a
  // busy person of another kind is still listed.
  for (const Ptr<People>& person : pplist)
    if (person->ppbean && (person->bigkind != People::PPK_ERLOU || !person->isBusy())) girls.add(person->ppbean);
  return girls;
}

bool MapLayer::getwaimaibuxian(int cellx, int celly) const {
  return firstActor(waimailist, [&](const JiaJu& counter) {
    // A counter covers its own cell and the next one in y. One at (5, 8) answers for (5, 8) and
    // (5, 9). It counts only while its `dagongbean` is not empty.
    const bool covers = counter.cellx == cellx && (counter.celly == celly || counter.celly == celly - 1);
    return covers && counter.jjbean && !counter.work.dagongbean.empty();
  });
}

Vec2 MapLayer::getRandomPosInDoor() const {
  // The search starts at a random cell and wraps round, so it looks at each cell at most once and
  // ends even on a full map. With a width of 10 and a start at 7, the columns come in the order 7,
  // 8, 9, 0 and so on to 6.
  const int firstx = Random::range(0, PMap::mapWidth);
  const int firsty = Random::range(0, PMap::mapHeight);
  for (int i = 0; i < PMap::mapWidth; ++i)
    for (int j = 0; j < PMap::mapHeight; ++j) {
      const int x = (firstx + i) % PMap::mapWidth, y = (firsty + j) % PMap::mapHeight;
      if (PMap::dataArray(x, y).szhi == CellData::free) return {float(x), float(y)};
    }
  // No cell is free. Callers have to test for this before they use the result as a position.
  return {-1, -1};
}

// Returns the first address of the last network interface that has one.
std::string MapLayer::GetIP(ADDRESSFAM version) {
  const int family = version == IPv4 ? AF_INET : AF_INET6;
  ifaddrs* all = nullptr;
  // On failure there is no list to free, so the early return leaks nothing.
  if (getifaddrs(&all) != 0) return "";
  std::string found, interface;
  for (const ifaddrs* one = all; one; one = one->ifa_next) {
    // An interface may have no address at all, hence the null test. The name test keeps the first
    // address of an interface when several follow one another: for eth0 with A and then B, A
    // stays.
    if (!one->ifa_addr || one->ifa_addr->sa_family != family || interface == one->ifa_name) continue;
    // The address lies at a different offset in the two structures, so the pointer has to be taken
    // from the one that fits the family.
    const void* address = &reinterpret_cast<const sockaddr_in*>(one->ifa_addr)->sin_addr;
    if (family == AF_INET6) address = &reinterpret_cast<const sockaddr_in6*>(one->ifa_addr)->sin6_addr;
    // The IPv6 length is also enough for IPv4. The text starts empty, so it stays a valid string
    // if the conversion fails.
    char text[INET6_ADDRSTRLEN] = "";
    inet_ntop(family, address, text, sizeof text);
    found = text;
    interface = one->ifa_name;
    if (version == IPv4) Log::write(Log::normal, "address " + found);
  }
  // `found` and `interface` are copies, so they outlive the list.
  freeifaddrs(all);
  return found;
}

// Measures how long a small change of a large texture takes.
void MapLayer::MyMethod() {
  static constexpr int block = 40;
  // Runs the step at once and logs how long it took; the clock's seconds become milliseconds.
  const auto timed = [](const std::string& step, auto call) {
    const double began = Clock::sinceStart();
    call();
    Log::write(Log::normal, step + " " + fixed((Clock::sinceStart() - began) * 1000, 2) + " ms");
  };
  timed("texture made", [&] {
    // The texture is kept between calls, so only the first call measures its creation.
    if (!trialTexture) trialTexture = make<Texture>(4096, 2048);
  });
  // The time includes making the 40 by 40 block, not only copying it.
  timed("block set", [&] { trialTexture->setBlock(0, 0, Pixels(block, block)); });
  timed("texture applied", [&] { trialTexture->upload(); });
}

// ---- sample rooms

void MapLayer::addSamplePiece(int type, int id, int x, int y, int facing) {
  // Each piece gets a new uid, so equal pieces remain separate entries in the list.
  gameData->storageFurnitureList.add(
      make<StorageFurniture>(id, gameData->getNextUID(), type, StorageFurniture::USE_IN_CAFE, x, y, facing));
}

// Adds the floor and the four walls of the smallest room.
void MapLayer::addSampleRoom(int firstx, int firsty) {
  static constexpr int side = GameData::firstRestaurantSide;
  setSmallestRooms();
  // The walls stand one cell outside the floor. For a room at (15, 8) they are at y = 7 and y = 8
  // + side, and at x = 14 and x = 15 + side. The four corner cells get no wall.
  for (int i = 0; i < side; ++i) addSamplePiece(F_WallDef::type, 0, firstx + i, firsty + side, upperRight);
  for (int i = 0; i < side; ++i) addSamplePiece(F_WallDef::type, 0, firstx + i, firsty - 1, lowerLeft);
  for (int i = 0; i < side; ++i) addSamplePiece(F_WallDef::type, 0, firstx - 1, firsty + i, upperLeft);
  for (int i = 0; i < side; ++i) addSamplePiece(F_WallDef::type, 0, firstx + side, firsty + i, lowerRight);
  // One counter walks the square column by column. With a side of 7, i = 9 gives column 1 and row
  // 2.
  for (int i = 0; i < side * side; ++i)
    addSamplePiece(F_FloorDef::type, 1, firstx + i / side, firsty + i % side, lowerLeft);
}

// Adds to the furniture that is already there, whereas `test` empties the list first.
void MapLayer::gameDatainit1() { addSampleRoom(15, 8); }

void MapLayer::test() {
  gameData->storageFurnitureList.clear();
  addSampleRoom(19, 25);
  // Makes two equal groups, in columns 20 and 22: a table at y = 26, its chair at 27 and a kitchen
  // piece at 30.
  for (const int x : {20, 22}) {
    addSamplePiece(F_TableDef::type, 0, x, 26, lowerLeft);
    addSamplePiece(F_ChairDef::type, 0, x, 27, lowerLeft);
    addSamplePiece(F_KitchenDef::type, 0, x, 30, upperRight);
  }
  addSamplePiece(F_ContainerDef::type, 0, 24, 30, lowerLeft);
  addSamplePiece(F_DecoDef::type, 0, 19, 31, lowerLeft);
}

}  // namespace game
