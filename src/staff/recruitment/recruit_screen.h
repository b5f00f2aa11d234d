// The screen on which girls are drawn: one page for each pool, in a ring. Also the dialog with the odds of a pool.
#pragma once
#include "engine/text/label.h"
#include "engine/touch/pages.h"
#include "engine/touch/scroll_view.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class StaffRecruitInteface : public DialogBehaviour {
 public:
  // ---- turning pages with an animation, one page for each tap
  void onEvent_but_ArrowLeft(Node* obj);
  void onEvent_but_ArrowRight(Node* obj);
  Routine leftArrow();
  Routine rightArrow();

  // ---- turning pages at once, for callers that open the screen at a certain pool
  void ImleftArrow();  // moves the strip to the left: from coins to crystals
  void ImrightArrow();
  // These two do the same as ImrightArrow() if their pool isn't open.
  void move_Activity0();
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
  void setType(int type);  // 0: coins, 1: crystals, 2 and 3: events

  void onCreate() override;

  Ptr<Label> label_Content;
};

}  // namespace game
