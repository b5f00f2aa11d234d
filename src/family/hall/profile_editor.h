// The dialog for changing the family's emblem, name and introduction. It shows the family's record, which changes only
// when the server has replied.
#pragma once
#include "family/family_parts.h"

namespace game {

class FamilyHeadIcon;

class FamilyHoleReviseInteface : public DialogBehaviour {
 public:
  void uiUpdate() override;

  void onEvent_Revise(Node*);  // changes the introduction
  void onEvent_changeName(Node*);
  void onEvent_changeAvatar(Node*);

  void onCreate() override;
  void onStart() override { uiUpdate(); }

  Ptr<Label> label_Name, label_Notice;
  Ptr<FamilyHeadIcon> imgNode;
};

}  // namespace game
