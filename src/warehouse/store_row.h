// What all cards of the warehouse have: a picture that explains the item while it is pressed, a name, a count, and a
// dot if the item is new.
#pragma once
#include "anim/ui_dov_player.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

struct RewardBean;

class StoreRow : public GridItem {
 public:
  virtual int left() const = 0;  // how many of them are in the warehouse
  void onEvent_Icon(Node* pressed, bool state);

  void initWidget() override;
  void installTempResource() override;
  void uninstallTempResource() override;

  Ptr<Node> tipPoint;
  Ptr<Label> label_Title, label_Remain;
  Ptr<UIDovPlayer> paintNode;

 protected:
  static constexpr int kButtonRow = -222, kButtonAside = 76;

  static bool maySellOrExplain();  // if not, tells the player why
  PellixButton* addButton(const std::string& name, BUTTON_COLOR color, const std::string& text, int x,
                          ClickCallback clicked);
  void showPicture(int type, int id);

  template <class Stored>
  void showWhetherNew(Stored& stored) {
    tipPoint->setActive(stored.isNewed());
    stored.setNew(false);
  }

 private:
  Ref<RewardBean> pictured_;
};

}  // namespace game
