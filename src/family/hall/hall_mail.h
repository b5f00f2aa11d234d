// The officers' mailbox: applications and notices. It closes when the last one has been dealt with.
#pragma once
#include "family/family_parts.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

struct FamilyHoleMailItem_Data : GridItem_Data {
  Ref<PomFamilyMail> mail;
};

class FamilyHoleMailItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override { setMailBean(data.as<FamilyHoleMailItem_Data>()->mail); }
  void setMailBean(const Ref<PomFamilyMail>& shown);

  void onEvent_but_Button1(Node*) { answer(PomFamilyMail::FAMILY_MAIL_STATUS_AGREED); }
  void onEvent_but_Button2(Node*) { answer(PomFamilyMail::FAMILY_MAIL_STATUS_REFUSED); }
  void onEvent_clickHead(Node*);

  Ptr<HeadIcon> imgNode;
  Ptr<Node> obj_New, obj_Item;
  Ptr<Label> label_Title, label_Time, label_Content, label_Content2;
  Ptr<PellixButton> button1, button2;
  Ref<PomFamilyMail> mail;

 private:
  void addButtons();
  void answer(int status);
};

class FamilyHoleMailIntefac : public DialogBehaviour {
 public:
  static inline Ptr<FamilyHoleMailIntefac> instance;
  static FamilyHoleMailIntefac* getInstance() { return instance.get(); }

  void init();
  void renew();  // called when the family's mails have changed
  void readAll();
  static void orderMailbyTime(List<Ref<PomFamilyMail>>& mails);  // oldest first
  void delMail(FamilyHoleMailItem* item);

  void onCreate() override;
  void onStart() override { readAll(); }

  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item;
};

}  // namespace game
