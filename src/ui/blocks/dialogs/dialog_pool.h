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

  // Whether the player is just being shown the same in another way, e.g. a wheel turns or cards are dealt. Whoever
  // shows it removes the pop-up from the queue once the player has seen it. If the show ends earlier, for whatever
  // reason, the pop-up opens.
  virtual bool isBeingRevealed() const { return false; }
};

// For questions, rewards and finished dishes.
namespace DialogPool {
void addDialog(const Ref<BasePoolDat>& dialog);     // opens it at once if no other is open
void removeDialog(const Ref<BasePoolDat>& dialog);  // closes it and opens the next
void clearAll();                                    // also closes the one that is open
void clearPool();                                   // empties the queue, but closes nothing
void keepNews();                                    // removes the questions, but closes nothing
// Pop-ups that `opener` adds wait until the tutorial has ended.
void addUnasked(const std::function<void()>& opener);
void showRemainDialog();
// Whether a question about something that the player has done is open.
bool isAsking();

// When the player skips the tutorial: the rewards and levels that it has given are make-believe, so nobody is told of
// them again at home. What the server has announced meanwhile is real, and waits on.
void forgetMakeBelieve();

// If the player is thrown out to the cover before he has read what he got, he can read it after his next login.
void keepUnreadGains();     // call it when the player is thrown out ...
void restoreUnreadGains();  // ... and after the login; ignores what belongs to another player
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
