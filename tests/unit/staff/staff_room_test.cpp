#include "model/girls/room_favour.h"
#include "model/player/blocks/storage.h"
#include "staff/room/wu_room_tu_layer.h"
#include "tests/unit/own_player.h"

namespace game {

struct Bedroom : Sample::WithOwnPlayer {
  enum Part { wardrobe, bookcase, carpet, bed };  // they give 5, 5, 4 and 8 points a day

  void own(int part, int64_t placedWith, int boughtFor = Sample::taro) {
    const auto item = make<StorageStaffRoomItem>(part, Statics::TYPE_STAFF_ROOM_ITEM, placedWith);
    item->ownerStaffId = boughtFor;
    data->storageBlock->storageStaffRoomItemList.add(item);
  }

  Ref<UserStaff> girl = Sample::girl(Sample::taro, 1);
};

TEST_F(Bedroom, FavourGrowsByWholeHoursUpToALimit) {
  const auto waiting = [&](int64_t time) {
    return favourWaitingInRoom(*girl, data->storageBlock->storageStaffRoomItemList, Sample::start + time);
  };
  girl->lastGetStaffRoomFavorabilityTime = Sample::start;
  girl->tempStaffRoomFavorability = 2.1f;
  own(wardrobe, -1);
  own(bookcase, 2);
  own(bookcase, 1, Sample::chestnut);
  own(999, 1);
  EXPECT_EQ(waiting(Sample::day), 3) << "none of these pieces is in the girl's room";

  own(carpet, 1), own(bed, 1);
  using Sample::hour, Sample::minute;
  const std::pair<int64_t, int> cases[] = {{-5 * hour, 3},    {59 * minute, 3}, {hour, 1},
                                           {5 * hour - 1, 2}, {5 * hour, 3},    {999 * hour, 99}};
  for (const auto& [time, hearts] : cases) EXPECT_EQ(waiting(time), hearts) << time;
}

TEST_F(Bedroom, FurnitureThatIsTriedOutIsKeptOrReset) {
  own(bed, 1);
  data->addUserStaff(girl);
  auto* room = addChild(nullptr, "room")->add<WuRoomTuLayer>();
  for (int slot = 0; slot < WuRoomTuLayer::kSlots; ++slot)
    room->tuarray.add(addChild(room->node.get())->add<Picture>());
  const auto shows = [&](int slot, const char* file) { return room->tuarray[slot]->texture()->name == file; };
  room->refresh(logIn()->girls.getStaff(Sample::taro));
  EXPECT_TRUE(shows(bed, "fj_xk_cw"));
  EXPECT_TRUE(shows(carpet, "fj_pt_db"));
  EXPECT_EQ(WuRoomTuLayer::getTextureFromBuffer("fj_xk_cw.png"), room->tuarray[bed]->texture())
      << "the texture is loaded only once";

  room->changeTexYuLan(C_RoomDef::datas[carpet]);
  EXPECT_TRUE(shows(carpet, "fj_xk_db"));
  room->backTex();
  EXPECT_TRUE(shows(carpet, "fj_pt_db"));
  room->changeTexYuLan(C_RoomDef::datas[carpet]);
  room->resetTex();
  room->backTex();
  EXPECT_TRUE(shows(carpet, "fj_xk_db"));
  EXPECT_TRUE(shows(bed, "fj_xk_cw"));
  destroyNow(room->node.get());
}

}  // namespace game
