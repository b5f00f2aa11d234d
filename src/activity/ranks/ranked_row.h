// What the rows of all rankings share.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

// Beside a `HeadIcon`: keeps a player's picture in it, which may still be on its way.
class PlayerHead : public Component {
 public:
  void show(int userId, int64_t lastChange, int size, int frame);
  void showOwn(int slot, int frame);
  void onFrame() override;
  void onDestroy() override { hold(nullptr, false, 0); }

  Ref<Avatar> avatar;

 private:
  void hold(const Ref<Avatar>& picture, bool isBorrowed, int frame);

  bool isBorrowed_ = false;  // from the cache, which wants it back
  int frame_ = 0;
};

// A place, a picture, a name.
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
