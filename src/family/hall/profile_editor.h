// The family's emblem, name and introduction, to be changed. It shows the record, which changes only with a reply.
#pragma once
#include "family/family_parts.h"

namespace game {

class FamilyHeadIcon;

class FamilyHoleReviseInteface : public DialogBehaviour {
 public:
  void uiUpdate() override;

  void onEvent_Revise(Node*);  // the introduction
  void onEvent_changeName(Node*);
  void onEvent_changeAvatar(Node*);

  void onCreate() override;
  void onStart() override { uiUpdate(); }

  Ptr<Label> label_Name, label_Notice;
  Ptr<FamilyHeadIcon> imgNode;
};

}  // namespace game
