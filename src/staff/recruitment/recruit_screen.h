// The screen on which girls are drawn: the pools' pages in a ring. And the dialog with a pool's odds.
#pragma once
#include "engine/text/label.h"
#include "engine/touch/pages.h"
#include "engine/touch/scroll_view.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class StaffRecruitInteface : public DialogBehaviour {
 public:
  // ---- gliding, a page for each tap
  void onEvent_but_ArrowLeft(Node* obj);
  void onEvent_but_ArrowRight(Node* obj);
  Routine leftArrow();
  Routine rightArrow();

  // ---- at once, for those who open it on a certain pool
  void ImleftArrow();  // the strip moves left: from the coins to the crystals
  void ImrightArrow();
  void move_Activity0();  // these two: like `ImrightArrow` while their pool has no page
  void move_Activity1();

  void onCreate() override;
  void onDestroy() override;

  Ptr<ScrollView> scrollView;
  Ptr<CentreOnChild> centerOnChild;
  Ptr<WrapContent> wrapContent;

 private:
  void addEventPages();
  Routine glide(int pages);
  void moveAtOnce(float way);
  void moveToEventPage(const char* name);
};

class RollProcentDialog : public DialogBehaviour {
 public:
  void setType(int type);  // 0 coins, 1 crystals, 2 and 3 the events

  void onCreate() override;

  Ptr<Label> label_Content;
};

}  // namespace game
