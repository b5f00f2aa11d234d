// The dialogs for the members' posts and for the deputies' rights. Both collect the changes and send them when they
// close.
#pragma once
#include "family/family_parts.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

// The new post and rights of a member.
struct PostChange {
  Ref<PomFamilyMember> member;
  int roleType = 0;
  std::string auth;
};

// Changes the records at once, and changes them back if the server refuses.
void changePosts(const std::vector<PostChange>& changes, callbackInt callInt = {});
PostChange newPostFor(const Ref<PomFamilyMember>& member, int roleType);  // a new post begins without rights
bool mayNameDeputyOrExplain(int deputies);  // whether one more deputy is allowed; if not, shows a toast
inline const std::string kOnlyTheLeader = "只有族长可以这样做";
void showPromoteOrDemote(PellixButton* button, bool promotes);

// ---- promoting, demoting, expelling

struct FamilyHoleGroupItem_Data : GridItem_Data {
  Ref<PomFamilyMember> member;
};

class FamilyHoleGroupItem : public FamilyPostItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setInfo();
  void uiUpdate() override;
  bool isRoleTypeRevise() const { return curRoleType != initRoleType; }

  void onEvent_Take(Node*);
  void onEvent_KickOut(Node*);

  Ptr<HeadIcon> imgNode;
  Ptr<Label> label_Lv, label_Name, label_Position, Label_Active;
  Ptr<PellixButton> but_Take, but_KickOut;
  int initRoleType = -1, curRoleType = -1;
  Ref<FamilyHoleGroupItem_Data> temp;
};

class FamilyHoleGroupInteface : public DialogBehaviour {
 public:
  static inline Ptr<FamilyHoleGroupInteface> instance;
  static FamilyHoleGroupInteface* getInstnce() { return instance.get(); }

  void init();
  int getAdminCount() const;  // number of deputies, including changes that aren't sent yet
  void kickOutMember(FamilyHoleGroupItem* item) { grid->removeItem(item); }

  void onCreate() override;
  void onStart() override { init(); }
  void saveChanges() override;

  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid;
};

// ---- rights

// One right of one member.
class FamilyPermissionState : public Component {
 public:
  void setState(char mark, bool mustBeNone, bool mustBeHad);  // each of the two flags makes it unchangeable
  void changeState(char mark);                                // changes only what is shown
  void onEvent_ClickItem(Node*);
  bool isReviseState() const { return !isMustNone && !isMustHad && state != initState; }
  char getState() const { return isReviseState() ? char('0' + state) : stateChar; }

  Ptr<Node> obj_Had, obj_NoHad, obj_None;
  char stateChar = '0';
  int initState = 0, state = 0;
  bool isMustNone = false, isMustHad = false;

 private:
  void showOnly(const Ptr<Node>& mark);
};

struct FamilyHolePermissionItem_Data : GridItem_Data {
  Ref<PomFamilyMember> member;
};

class FamilyHolePermissionItem : public FamilyPostItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setInfo(const std::string& auth);
  bool isRevisePermission() const;
  std::string getReviseState() const;  // the member's new `auth`

  Ptr<HeadIcon> imgNode;
  Ptr<Label> label_Lv, label_Name, label_Position;
  List<Ptr<FamilyPermissionState>> state;  // index: right
  Ref<FamilyHolePermissionItem_Data> temp;
};

class FamilyHolePermissionInteface : public DialogBehaviour {
 public:
  static inline Ptr<FamilyHolePermissionInteface> instance;
  static FamilyHolePermissionInteface* getInstance() { return instance.get(); }

  void init();

  void onCreate() override;
  void saveChanges() override;

  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid;
};

}  // namespace game
