// Beside a `HeadIcon`: keeps a player's picture in it, which may still be on its way.
#pragma once
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/cells/head_icon.h"

namespace game {

class PlayerHead : public Component {
 public:
  void show(int userId, int64_t lastChange, int size, int frame);
  void showOwn(int slot, int frame);
  void showPlayer(int userId, int frame);  // whoever he is: small, and as new as the game knows it to be
  void onFrame() override;
  void onDestroy() override { hold(nullptr, false, 0); }

  Ref<Avatar> avatar;

 private:
  void hold(const Ref<Avatar>& picture, bool isBorrowed, int frame);

  bool isBorrowed_ = false;  // from the cache, which wants it back
  int frame_ = 0;
};

}  // namespace game
