// Shows a player's picture in the `HeadIcon` or `ImgNode` on the same node, as soon as it has been loaded.
#pragma once
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/cells/head_icon.h"

namespace game {

class PlayerHead : public Component {
 public:
  // Returns the component of this cell, and adds it if there is none.
  static PlayerHead& in(const Component& cell) { return *cell.node->ensure<PlayerHead>(); }

  void show(int userId, int64_t lastChange, int size, int frame = 0);
  void showOwn(int slot, int frame = 0);
  // For any player, also the own one; uses the newest picture that the game knows of.
  void showPlayer(int userId, int frame = 0, int size = Avatar::SIZE_SMALL);
  bool isShowing(int userId) const { return avatar && avatar->getUserId() == userId; }
  void onFrame() override;
  void onDestroy() override { hold(nullptr, false, 0); }

  Ref<Avatar> avatar;

 private:
  void hold(const Ref<Avatar>& picture, bool isBorrowed, int frame);

  bool isBorrowed_ = false;  // whether the picture is from the cache and has to be released
  int frame_ = 0;
};

}  // namespace game
