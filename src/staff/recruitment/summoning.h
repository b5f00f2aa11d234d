// The show between a draw and its results. Draws that come meanwhile wait their turn.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/draw/panel.h"
#include "engine/draw/picture.h"
#include "ui/blocks/dialogs/reward_dialog.h"

namespace game {

struct RecuritAnimation_Data : RewardDialogLoopDat {
  List<Ref<Record>> items;
  bool isCrystalRoll = false;  // gets the grander show

  bool isBeingRevealed() const override;  // or waits behind another draw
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
  void closeDialog(Node* obj) override;  // not before `isPlayEnd`

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  Ptr<APaintNodeSkel> skelEffect;
  int panelDepth = 0;
  bool isPlayEnd = false;  // the results are open
  Ref<RecuritAnimation_Data> unseen;

  // ---- named by the template
  Ptr<Panel> front;
  Ptr<Picture> lace;          // takes the colours of the rarest girl of the draw ...
  List<Ptr<Picture>> shapes;  // ... who is seen in the dark

 private:
  void foretell();
  void showResults();

  List<Ref<Record>> items_;
};

}  // namespace game
