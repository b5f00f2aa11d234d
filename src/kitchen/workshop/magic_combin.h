// The magic circle. It turns three girls' pieces of one quality, and coins, into a random piece of the next quality.
#pragma once
#include "defs/reading/cells.h"
#include "kitchen/workshop/magic_dialog.h"

namespace game {

struct PomItem;

class MagicDialogCombin : public MagicPanel {
 public:
  // ---- the slots
  void resetData();       // refreshes all slots
  void clearcostItems();  // empties the slot for which the picker is open
  void setCostItem(const RewardList& beans);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  static inline Ptr<MagicDialogCombin> instance;
  Ptr<Label> label_Tip, label_CostCoins;
  Ptr<PellixButton> but_Combin, but_add;
  Array<Ptr<Node>> obj_item;  // what an empty slot shows
  Array<Ref<PomItem>> costItems;
  Array<Ptr<RewardItem_Count>> rewardItems;
  int selectitemid = 0;    // the slot for which the picker is open
  int selectQuality = -1;  // quality of the pieces; stays set when the slots are emptied

  // ---- the rarity of the pieces that one tap puts into all slots
  Ptr<Node> selectbut;
  Ptr<Label> selectlabel;
  Array<std::string> selectstr = {"R", "SR", "SSR"};
  int selectid = 0;

 private:
  bool isBusy() const { return isPlaying || rewardBean; }
  void addSlot(int slot);
  void openPicker(int slot);
  void fillAtOnce();
  void combine();
  void reveal(const Ref<RewardBean>& result);
  void listen();
  void confirm();
};

}  // namespace game
