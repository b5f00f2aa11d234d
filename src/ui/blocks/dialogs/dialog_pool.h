// Pop-ups that must never stand on top of one another wait here: each opens when the one before it is gone.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// One request. Its kind knows how to open it.
struct BasePoolDat : Record {
  Ptr<DialogBehaviour> dialogMono;  // the dialog that shows it
  bool isUnasked = false;           // see `addUnasked`

  void setDialogBehaviour(DialogBehaviour* dialog) { dialogMono = dialog; }
  bool isOnShow() const;
  virtual bool isNews() const { return true; }  // a question makes sense only where it was asked
  virtual void open() {}                        // the dialog stores itself here

  // He is being shown it in another way: a wheel turns, cards are dealt. Whoever shows it removes it from the pool once
  // he has seen it. If the show ends earlier, whatever has ended it, the dialog tells him.
  virtual bool isBeingRevealed() const { return false; }
};

// Questions, rewards, finished dishes.
namespace DialogPool {
void addDialog(const Ref<BasePoolDat>& dialog);        // opens at once when nothing is on show
void removeDialog(const Ref<BasePoolDat>& dialog);     // closes it and opens the next
void clearAll();                                       // closes what is open
void clearPool();                                      // forgets what waits, closes nothing
void keepNews();                                       // forgets the questions, closes nothing
void addUnasked(const std::function<void()>& opener);  // what it opens waits while he is taught
void showRemainDialog();
bool isAsking();  // about something that he has done, and he hasn't answered yet

// When the player skips the tutorial: the rewards and levels that it has given are make-believe, so nobody is told of
// them again at home. What the server has announced meanwhile is real, and waits on.
void forgetMakeBelieve();

// What he has got and not yet read of when he is thrown out to the cover, he reads at his next login.
void setGainsAside();  // he is thrown out ...
void takeUpGains();    // ... and plays again. Another player hears nothing of them
}  // namespace DialogPool

// New levels and what they unlocked. These wait for a restaurant, and for the end of a story, a lesson or his work in a
// screen.
namespace LevelUpPool {
void addDialog(const Ref<BasePoolDat>& dialog);
void removeDialog(const Ref<BasePoolDat>& dialog);
void showRemainDialog();
void clearAll();
void clearPool();
}  // namespace LevelUpPool

bool isPopUp(const DialogBehaviour& dialog);  // on show from one of the two

}  // namespace game
