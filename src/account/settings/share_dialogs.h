// The dialogs for sharing the picture that was just taken, through an account service.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// What the dialogs of both editions have in common.
class PictureSharing : public DialogBehaviour {
 public:
  void setInfo(const std::string& picture, const std::string& words);

  void onCreate() override;
  void onPause(bool paused) override;

  std::string imgUrl, content;
  bool isClickShare = false;
  static inline int64_t pauseTime = 0;

 protected:
  enum Service { qq, wx, wb, qqFriend, wxFriend, fb, tt };  // numbered as in `JniHandler`
  void shareThrough(Service service);
};

class ShareDialog : public PictureSharing {
 public:
  void onEvent_clickQQ(Node* clicked) { shareThrough(qq); }
  void onEvent_clickWx(Node* clicked) { shareThrough(wx); }
  void onEvent_clickWb(Node* clicked) { shareThrough(wb); }
  void onEvent_clickQQFriend(Node* clicked) { shareThrough(qqFriend); }
  void onEvent_clickWxFriend(Node* clicked) { shareThrough(wxFriend); }

  void onCreate() override;
};

class ShareDialogGG : public PictureSharing {
 public:
  void onEvent_clickFB(Node* clicked) { shareThrough(fb); }
  void onEvent_clickTT(Node* clicked) { shareThrough(tt); }
};

}  // namespace game
