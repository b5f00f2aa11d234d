// What the market's screens share. A "lot" is a `PomMarketItem`, a "want" a buy order.
#pragma once
#include "anim/ui_dov_player.h"
#include "api/market.h"
#include "defs/rules/trade.h"
#include "model/beans/belongings/shops.h"
#include "model/player/blocks/market.h"
#include "model/player/user_bean.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// A screen that is still closing counts as closed.
template <class Dialog>
Dialog* ifOpen(const Ptr<Dialog>& dialog) {
  return dialog && dialog->stage == DialogBehaviour::Stage::open ? dialog.get() : nullptr;
}

// A row of places under somebody's picture.
class StallScreen : public DialogBehaviour {
 public:
  void closeDialog(Node* obj) override;  // and tells its opener
  void onEvent_but_Market(Node*);
  void onCreate() override { setShowAnim(true); }

  // The template names these.
  Ptr<ImgNode> imgNode;
  Ptr<Label> label_Title;
  Ptr<Node> item;
  Ptr<GridAdapter> grid;

 protected:
  void addOwnersButtons(ClickCallback collectAll);
  void offerToCollect(int stalls);  // so many have something for him
  void showOwnPicture();

 private:
  Ptr<PellixButton> collectAll_;
};

// The ten keys for a stall's password.
class PwdInteface : public Component {
 public:
  static constexpr int kDelete = -1;

  void setCallInt(callbackInt call) { callInt = std::move(call); }
  void onEvent_Key(Node* key);
  void typeInto(std::string& pwd, int key);  // it goes away behind the last digit
  void onCreate() override;

  callbackInt callInt;  // gets a digit or `kDelete`
};

namespace Market {

void toast(MarketText text);

inline GameData& ownData() { return *UserBean::own()->gameData; }
inline GameDataMarketBlock& ownBlock() { return *ownData().marketBlock; }
Ref<PomMarketItem> lotAt(const List<Ref<PomMarketItem>>& lots, int place);
// Whichever of them there is.
const PomItem* stackOf(const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                       const Ref<StorageItem>& item);

// ---- on a template "market/Food"
inline constexpr int kIconOnStall = 29, kIconInDialog = 100, kIconInPicker = 200;  // depths
void showIcon(Node* food, int type, int id, int depth);
void showFrame(Node* food, int quality);
void showGoods(Node* food, int type, int id, int depth);  // both
void liftIcon(Node* food, int type);                      // all but ingredients stand a little higher

// ---- on a template "market/Lot"; no lot is fine
void showLot(Node* card, const Ref<PomMarketItem>& lot, bool isAd);  // all but its count and price
void showLock(Node* lock, const PomMarketItem& lot);
void showCount(Label* label, int count, const std::string& difference);
std::string differenceText(int difference);  // to the base price: "(+3)" in red, else in green
std::string trendText(int type, int id);     // of the recent price
void squeeze(Label* label, int width);

// One of a pair, which must shrink to stand so close.
PellixButton* addBigButton(Node* dialog, BUTTON_COLOR colour, const std::string& text, int x, int y,
                           ClickCallback click);

}  // namespace Market

}  // namespace game
