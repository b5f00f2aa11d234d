// Beside a `HeadIcon` or an `ImgNode`: keeps a player's picture in it, which may still be on its way.
#pragma once
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/cells/head_icon.h"

namespace game {

class PlayerHead : public Component {
 public:
  // What holds the picture of this cell.
  static PlayerHead& in(const Component& cell) { return *cell.node->ensure<PlayerHead>(); }

  void show(int userId, int64_t lastChange, int size, int frame = 0);
  void showOwn(int slot, int frame = 0);
  void showPlayer(int userId, int frame = 0, int size = Avatar::SIZE_SMALL);  // whoever he is, as new as the game knows
  bool isShowing(int userId) const { return avatar && avatar->getUserId() == userId; }
  void onFrame() override;
  void onDestroy() override { hold(nullptr, false, 0); }

  Ref<Avatar> avatar;

 private:
  void hold(const Ref<Avatar>& picture, bool isBorrowed, int frame);

  bool isBorrowed_ = false;  // from the cache, which wants it back
  int frame_ = 0;
};

}  // namespace game
