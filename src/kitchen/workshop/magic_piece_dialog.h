// Lets the player choose the piece for one slot of the magic circle. Only pieces that fit those in the other slots are
// listed, the best ones first.
#pragma once
#include "defs/reading/cells.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class GridAdapter;
class PellixButton;
struct PomItem;

class MagicPieceDialog : public DialogBehaviour {
 public:
  void init(callbackObj onChoice, const Array<Ref<PomItem>>& slots);  // `onChoice` gets a `RewardBean`, or null
  void onEvent_AutoPick(Node*);  // for scripts; chooses three pieces of the lowest rarity that has three
  void closeDialog(Node* obj) override;
  void clickNullZone(Node* obj) override { closeDialog(obj); }

  void onCreate() override;
  void onStart() override { node->setPosition({180, -66}); }

  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Toggle;            // the tick of "only girls with five stars"
  Ptr<PellixButton> but_AutoPick;  // empties the slot
  callbackObj callObj;
  Array<Ref<PomItem>> costItems;  // shared with the panel
  RewardList showRewardBean;

 private:
  RewardList piecesOnOffer() const;
  void pick(const Ref<Record>& piece);
  void switchFilter(Node*);
};

}  // namespace game
