#include "community/friends/lists/friend_item.h"

#include <gtest/gtest.h>

namespace game {

TEST(FriendItem, RoundsLongDistancesMoreThanShortOnes) {
  const std::pair<int, const char*> cases[] = {{0, "100米"},         {150, "100米"},   {999, "900米"},
                                               {1000, "1km"},        {1234, "1.23km"}, {123'456, "123.5km"},
                                               {2'500'999, "2500km"}};
  for (const auto& [metres, text] : cases) EXPECT_EQ(distanceText(metres), text);
}

}  // namespace game
