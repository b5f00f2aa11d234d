// A mail in the mailbox's lists, with the buttons that answer it.
#pragma once
#include "engine/text/label.h"
#include "player/mail_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/cells/head_icon.h"

namespace game {

struct MailItemBean : GridItem_Data {
  Ref<MailBean> bean;
  int use_type = 0;  // its tab: `MailInteface::USE_TYPE_SYS` ...
};

class MailItem : public GridItem {
 public:
  enum { NOTE, PARCEL, WISH, PRIZE, THANKS, GIFT, REQUEST };  // kinds of rows

  // ---- showing
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setMailBean(const Ref<MailBean>& shown, int useType, bool isRefresh);
  void refreshButton();
  void addAttachReward(int useType);  // shows only the first item
  void uiUpdate() override;

  // ---- answering
  void onEvent_but_Button1(Node*);
  void onEvent_but_Button2(Node*);
  void onEvent_clickHead(Node*);
  void acceptWorkRequest(const Ref<Mail>& request);
  void updateClick();  // called when the server has replied

  Ref<MailBean> bean;
  Ref<Mail> mail;
  int itemType = -1;
  Ptr<Node> obj_Item;  // the layout that is shown, of three in the template
  Ptr<Label> label_Title, label_Time, label_Content, label_Content2;
  Ptr<Node> obj_New;
  Ptr<HeadIcon> imgNode;
  Ptr<PellixButton> button1, button2;

 private:
  void addStaffCard();
  void letLongLetterScroll();
  void answerApplication();
  void returnGift();
  void claim();
  void setStatus(int status);
  callbackInt thenUpdate();
};

}  // namespace game
