// Presents for a girl: the list to choose from, and the effect with hearts after she got one.
#pragma once
#include "defs/reward_bean.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"
#include "ui/blocks/cells/heart_show.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class GiftListInteface : public DialogBehaviour {
 public:
  static GiftListInteface* getInstance() { return instance.get(); }
  void setStaffBean(const Ref<StaffBean>& girl, bool onAScreen);
  // Called with the id of each present that the girl accepts, and with -1 when the list closes.
  void setCallback(callbackInt call) { callInt = std::move(call); }
  void setExtraEffect(int effect) { extraEffect = effect; }
  void selectedGift(const Ref<RewardBean>& bean);

  void closeDialog(Node*) override;
  void onCreate() override;
  void onStart() override;

  static inline Ptr<GiftListInteface> instance;
  Ptr<GridAdapter> uiGrid;
  Ptr<Node> obj_item;
  bool isUI = false;  // whether it was opened on a screen, not on the map
  callbackInt callInt;
  Ref<StaffBean> staffBean;
  int extraEffect = 0;

 private:
  void give(int giftId);
};

// The effect with hearts; it closes by itself. On a screen it is a dialog, otherwise a child of the node that shows the
// girl.
class Effect_Gift : public DialogBehaviour {
 public:
  Effect_Gift() { isPassing = true; }

  void setStaffBean(const Ref<StaffBean>& bean, int add, bool asDialog);

  void closeDialog(Node*) override;
  void onCreate() override;
  void onFrame() override { label->setAlpha(tween0Alpha->value()); }

  Ptr<Label> label;
  Ptr<HeartShow> heartShow;
  // `tween0...` moves and fades the number of gained points, `tween1...` the girl's five hearts.
  Ptr<AlphaTween> tween0Alpha, tween1Alpha;
  Ptr<PositionTween> tween0Position, tween1Position;
  bool isUI = false;
};

}  // namespace game
