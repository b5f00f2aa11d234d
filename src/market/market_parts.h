// What the market's screens share. A "lot" is a `PomMarketItem`, a "want" a buy order.
#pragma once
#include "anim/ui_dov_player.h"
#include "api/market.h"
#include "defs/rules/trade.h"
#include "model/beans/belongings/shops.h"
#include "model/player/blocks/market.h"
#include "player/user_bean.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// Returns the dialog if it is open, else null. One that is still closing counts as closed.
template <class Dialog>
Dialog* ifOpen(const Ptr<Dialog>& dialog) {
  return dialog && dialog->stage == DialogBehaviour::Stage::open ? dialog.get() : nullptr;
}

// The player's stall, another player's, or the buy orders: a list of places under the owner's picture.
class StallScreen : public DialogBehaviour {
 public:
  void closeDialog(Node* obj) override;  // also calls the opener's callback
  void onEvent_but_Market(Node*);
  void onCreate() override { setShowAnim(true); }

  // The template sets these.
  Ptr<ImgNode> imgNode;
  Ptr<Label> label_Title;
  Ptr<Node> item;
  Ptr<GridAdapter> grid;

 protected:
  void addOwnersButtons(ClickCallback collectAll);
  void offerToCollect(int stalls);  // `stalls`: how many places have something to collect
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
  void typeInto(std::string& pwd, int key);  // hides the keypad after the last digit
  void onCreate() override;

  callbackInt callInt;  // called with a digit or `kDelete`
};

namespace Market {

void toast(MarketText text);

inline GameData& ownData() { return *UserBean::own()->gameData; }
inline GameDataMarketBlock& ownBlock() { return *ownData().marketBlock; }
Ref<PomMarketItem> lotAt(const List<Ref<PomMarketItem>>& lots, int place);
// Returns whichever of them isn't null.
const PomItem* stackOf(const Ref<StorageMaterial>& ingredient, const Ref<StorageDish>& dish,
                       const Ref<StorageItem>& item);

// ---- for nodes of the template "market/Food"
inline constexpr int kIconOnStall = 29, kIconInDialog = 100, kIconInPicker = 200;  // depths of the icon
void showIcon(Node* food, int type, int id, int depth);
void showFrame(Node* food, int quality);
void showGoods(Node* food, int type, int id, int depth);  // shows frame and icon
void liftIcon(Node* food, int type);                      // shows all goods except ingredients a little higher

// ---- for nodes of the template "market/Lot". The lot may be null.
void showLot(Node* card, const Ref<PomMarketItem>& lot, bool isAd);  // shows everything except count and price
void showLock(Node* lock, const PomMarketItem& lot);
void showCount(Label* label, int count, const std::string& difference);
std::string differenceText(int difference);  // difference to the base price: "(+3)" in red, "(-3)" in green
std::string trendText(int type, int id);     // difference of the recent price to the base price; empty if there is none
void squeeze(Label* label, int width);

// Adds one of two big buttons. They are made smaller, so that they fit side by side.
PellixButton* addBigButton(Node* dialog, BUTTON_COLOR colour, const std::string& text, int x, int y,
                           ClickCallback click);

}  // namespace Market

}  // namespace game
