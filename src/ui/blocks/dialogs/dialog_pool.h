// Queues for pop-ups that mustn't cover each other: each opens when the one before it was closed.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// A pop-up in a queue. Each subclass knows how to open its dialog.
struct BasePoolDat : Record {
  Ptr<DialogBehaviour> dialogMono;  // the dialog, once it is open
  bool isUnasked = false;           // see `addUnasked`

  void setDialogBehaviour(DialogBehaviour* dialog) { dialogMono = dialog; }
  bool isOnShow() const;
  virtual bool isNews() const { return true; }  // false for a question, which makes sense only where it was asked
  virtual void open() {}                        // opens the dialog, which then stores itself here

  // Whether an animation is already showing the player the same thing, e.g. a turning wheel or cards that are dealt.
  // That animation removes the pop-up from the queue once the player has seen it. If the animation ends early, for
  // whatever reason, the pop-up opens.
  virtual bool isBeingRevealed() const { return false; }
};

// For questions, rewards and finished dishes.
namespace DialogPool {
void addDialog(const Ref<BasePoolDat>& dialog);     // opens it at once if no other is open
void removeDialog(const Ref<BasePoolDat>& dialog);  // closes it and opens the next
void clearAll();                                    // also closes the one that is open
void clearPool();                                   // empties the queue, but closes nothing
void removeQuestions();                             // removes the questions, but closes nothing
// Pop-ups that `opener` adds wait until the tutorial has ended.
void addUnasked(const std::function<void()>& opener);
void showRemainDialog();
// Whether a question about something that the player has done is open.
bool isAsking();

// Called when the player skips the tutorial. Removes the pop-ups about its rewards and levels, because these don't
// exist in the real restaurant. Pop-ups about news from the server stay in the queue.
void removeTutorialPopUps();

// If the game returns to the cover before the player has seen a reward, its pop-up opens after the next login.
void keepUnseenRewards();     // call it when the game returns to the cover ...
void restoreUnseenRewards();  // ... and after the login; ignores what belongs to another player
}  // namespace DialogPool

// For new levels and what they unlocked. These pop-ups open only in the restaurant. They wait until a story or a lesson
// has ended, and until the player has closed other screens.
namespace LevelUpPool {
void addDialog(const Ref<BasePoolDat>& dialog);
void removeDialog(const Ref<BasePoolDat>& dialog);
void showRemainDialog();
void clearAll();
void clearPool();
}  // namespace LevelUpPool

bool isPopUp(const DialogBehaviour& dialog);  // whether one of the two queues has opened it

}  // namespace game
