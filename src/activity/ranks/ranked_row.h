// What the rows of all rankings share.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

// A row with place, picture and name.
class RankedRow : public GridItem {
 public:
  void showRankNum(int rank);
  void onCreate() override;

  Ptr<Label> label_UserName;
  Ptr<HeadIcon> imgNode;
  Ptr<PlayerHead> head;
  List<Ptr<Node>> rankShow;  // three medals, and the number of all other places
};

}  // namespace game
