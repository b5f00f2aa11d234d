// The thirty days before a girl's birthday: a window about them, the player's letter to her ("xin"), and her reply
// ("huixin").
#pragma once
#include "engine/draw/picture.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class birthdayinfo : public DialogBehaviour {
 public:
  void setStaff(const Ref<StaffBean>& girl);
  void onCreate() override;

  static inline Ptr<birthdayinfo> instance;
  Ref<StaffBean> bean;

  // ---- set by the template. "weituo": commissions that the girl gives; "wan": done
  Ptr<Label> infolabel, weituolabel;
  Ptr<Node> weituonode, weituowannode;
  Ptr<Node> xinnode, xinwannode;
};

// Base of both letters: a sheet of paper with one button.
class BirthdayLetter : public DialogBehaviour {
 public:
  void onCreate() override;

  Ptr<Picture> bg;
  Ptr<Node> but_Send;

 protected:
  virtual void onEvent_Send(Node* obj) { closeDialog(obj); }
};

class birthdayxin : public BirthdayLetter {
 public:
  void setStaff(const Ref<StaffBean>& girl) { bean = girl; }
  void onEvent_Input(Node*);
  void onEvent_Send(Node* obj) override;

  void onCreate() override;

  static inline std::string colorDefulat = "[575757]";  // colour of the ink
  Ptr<UIEmojiLabel> label_Input;
  Ref<StaffBean> bean;

 private:
  std::string written() const;
};

class birthdayhuixin : public BirthdayLetter {
 public:
  void setStaff(const Ref<StaffBean>& girl);

  Ptr<Label> words;
};

}  // namespace game
