#include <gtest/gtest.h>
#include <unistd.h>

#include <array>

#include "engine/core/core.h"
#include "engine/core/log.h"
#include "engine/host/files.h"

namespace game {

struct Bead : Record {
  static inline int alive = 0;
  List<Ref<Bead>> string;
  explicit Bead(Ref<Bead>* self = nullptr) {
    if (self) *self = Ref<Bead>(this);
    ++alive;
  }
  ~Bead() { --alive; }
  void leave(List<Ref<Bead>> list) {
    list.clear();
    string.add(make<Bead>());  // the caller has dropped this object, but its memory must still be valid
  }
};

TEST(Records, StayAliveDuringTheirOwnMethodCall) {
  freeUnusedRecords();  // frees objects that an earlier test left
  List<Ref<Bead>> list{make<Bead>()};
  Bead* bead = list[0].get();
  bead->leave(list);
  EXPECT_EQ(Bead::alive, 2);
  freeUnusedRecords();
  EXPECT_EQ(Bead::alive, 0);
}

TEST(Records, MayBeReferencedInTheirConstructor) {
  Ref<Bead> self;
  Ref<Bead> bead = make<Bead>(&self);
  self = nullptr;
  freeUnusedRecords();
  EXPECT_EQ(Bead::alive, 1);
}

struct Unlucky : Record {
  std::array<int64_t, 12> row{};
  explicit Unlucky(Ref<Unlucky>* self = nullptr) {
    if (!self) return;
    *self = Ref<Unlucky>(this);
    fail("this constructor fails");
  }
};

TEST(Records, WhoseConstructorHasFailedLeaveTheirMemoryToNobody) {
  Ref<Unlucky> kept;
  EXPECT_THROW(make<Unlucky>(&kept), Failure);
  for (int others = 0; others < 100; ++others) EXPECT_NE(make<Unlucky>().get(), kept.get());
  EXPECT_EQ(kept->row[0], 0);
  (void)Ref<Unlucky>(kept.get());  // a Ref that comes and goes
  freeUnusedRecords();
}

struct Hasty : Record {
  Hasty() { const Ref<Hasty> shortly(this); }
};
struct HastyAndUnlucky : Hasty {
  HastyAndUnlucky() { fail("this constructor fails"); }
};

TEST(Records, MayBeReferencedInAConstructorThatFails) {
  EXPECT_THROW(make<HastyAndUnlucky>(), Failure);
  freeUnusedRecords();
}

TEST(Lists, ShareTheirElementsWithCopies) {
  List<int> empty;
  List<int> other = empty;  // both names share one list, even if it was empty when copied
  other.add(7);
  EXPECT_EQ(empty.size(), 1);
  List<int> none = nullptr;
  EXPECT_TRUE(none.isNull());
  EXPECT_TRUE(none.empty());
  none.add(1);
  EXPECT_FALSE(none.isNull());
}

TEST(Lists, ThrowWhenChangedDuringIterationOrMisused) {
  List<int> list{1, 2, 3};
  EXPECT_THROW(for (int x : list) list.add(x), Failure);
  EXPECT_THROW(list[99], Failure);
  EXPECT_THROW(Ref<Bead>()->leave({}), Failure);
}

TEST(Things, LeaveNullPointersEvenIfTheirMemoryIsReused) {
  auto* first = new Thing;
  Ptr<Thing> held(first);
  delete first;
  Thing second;  // gets the same address as the first
  EXPECT_FALSE(held);
  EXPECT_THROW(*held, Failure);
}

// The build logs to /dev/null. If this were renamed or replaced like a file, the whole machine would lose it.
TEST(Devices, StayInTheirPlaceWhenWrittenTo) {
  const auto device = std::filesystem::temp_directory_path() / ("log" + std::to_string(getpid()));
  std::filesystem::create_symlink("/dev/null", device);
  EXPECT_TRUE(Files::write(device, "a picture"));
  EXPECT_TRUE(std::filesystem::is_symlink(device));
  const auto logThere = [&] {
    Log::toFile(device);
    std::_Exit(std::filesystem::is_symlink(device) ? 0 : 1);
  };
  EXPECT_EXIT(logThere(), testing::ExitedWithCode(0), "");
  std::filesystem::remove(device);
}

}  // namespace game
