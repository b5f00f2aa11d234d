// The summoning show between a draw and its results. Further draws wait in a queue.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/draw/panel.h"
#include "engine/draw/picture.h"
#include "ui/blocks/dialogs/reward_dialog.h"

namespace game {

bool isDrawOnShow();  // whether a summoning or the results of a draw are open

struct RecuritAnimation_Data : RewardDialogLoopDat {
  List<Ref<Record>> items;
  bool isCrystalRoll = false;  // whether crystals were paid, which gives a grander show

  bool isBeingRevealed() const override;  // true also while it waits for another draw or an entrance
  void open() override;
};

namespace UIHelp {

inline List<Ref<RecuritAnimation_Data>> recuritDates;

}  // namespace UIHelp

class RecuritAnimation : public DialogBehaviour {
 public:
  static inline Ptr<RecuritAnimation> instance;
  static RecuritAnimation* getInstance() { return instance.get(); }

  void setBean(const List<Ref<Record>>& items, bool isCrystalRoll);
  void closeDialog(Node* obj) override;  // does nothing before `isPlayEnd`

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  Ptr<APaintNodeSkel> skelEffect;
  int panelDepth = 0;
  bool isPlayEnd = false;  // whether the results have been opened
  Ref<RecuritAnimation_Data> poolEntry;

  // ---- set by the template
  Ptr<Panel> front;
  Ptr<Picture> lace;          // has the colour for the draw's rarest girl ...
  List<Ptr<Picture>> shapes;  // ... who is shown as a silhouette

 private:
  void showRarestSilhouette();
  void showResults();

  List<Ref<Record>> items_;
};

}  // namespace game
