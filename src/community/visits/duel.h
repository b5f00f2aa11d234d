// The duel, "Visit/PkDialog": compares two restaurants. The result is known when it opens; after that the scores only
// count up on the screen.
#pragma once
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct UserBean;

// One side: its three scores count up in turn, then their mean.
class PkDialogItem : public GridItem {
 public:
  static inline const Array<std::string> evaluate = {"D", "C", "B", "A", "S", "SS", "SSS"};

  void setInfo(const Ref<UserBean>& user);
  float totleScore() const { return myScore; }
  void setHiScore(int) { hiScore = 100; }
  void setProgress(int value) { sprite_Progress->setValue(float(value) / float(hiScore)); }
  void showEvalute(int score);
  bool isFinish() const;

  void onCreate() override;
  void onFrame() override;

  int myDishScore = 0, myStaffScore = 0, myCafeScore = 0;
  float myScore = 0;
  int myRateLevel = 0;
  int hiScore = 100;
  int progress = 0;    // how far the count has come, over all three scores
  int totlePress = 0;  // how far the count of the mean has come
  List<Ptr<Node>> evaluList;

  // ---- set by the template
  Ptr<Label> label_MenuScore, label_StaffScore, label_ShopScore, label_TotleScore, label_Nick, label_Lv;
  Ptr<ImgNode> imgNode;
  Ptr<UIProgressNormal> sprite_Progress;

 private:
  int sum() const { return myDishScore + myStaffScore + myCafeScore; }
  void showParts();
  void countMean();

  Ref<Avatar> picture_;
};

class PkDialogInterface : public DialogBehaviour {
 public:
  void init();

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  bool win = false;
  bool isShowFinish = false;

  // ---- set by the template
  Ptr<PkDialogItem> friendItem, meItem;
  Ptr<Node> obj_Win, obj_Faild;
  Ptr<Label> label_Result;
};

}  // namespace game
