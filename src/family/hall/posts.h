// Who holds which post, and what the deputies may do. Both dialogs collect the changes and send them when they close.
#pragma once
#include "family/family_parts.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

// What a member is to become.
struct PostChange {
  Ref<PomFamilyMember> member;
  int roleType = 0;
  std::string auth;
};

// The records change at once, and change back if the server refuses.
void changePosts(const std::vector<PostChange>& changes, callbackInt callInt = {});
PostChange newPostFor(const Ref<PomFamilyMember>& member, int roleType);  // it comes without rights
bool mayNameDeputy(int deputies);  // beside so many; if not, the player has been told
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
  int getAdminCount() const;  // with the changes so far
  void kickOutMember(FamilyHoleGroupItem* item) { grid->removeItem(item); }

  void onCreate() override;
  void onStart() override { init(); }
  void onPause(bool paused) override;
  void closeDilaogEvent() override;

  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid;
};

// ---- rights

// One right of one member.
class FamilyPermissionState : public Component {
 public:
  void setState(char mark, bool mustBeNone, bool mustBeHad);  // these two fix it
  void changeState(char mark);                                // only shows it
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
  std::string getReviseState() const;  // his new `auth`

  Ptr<HeadIcon> imgNode;
  Ptr<Label> label_Lv, label_Name, label_Position;
  List<Ptr<FamilyPermissionState>> state;  // by right
  Ref<FamilyHolePermissionItem_Data> temp;
};

class FamilyHolePermissionInteface : public DialogBehaviour {
 public:
  static inline Ptr<FamilyHolePermissionInteface> instance;
  static FamilyHolePermissionInteface* getInstance() { return instance.get(); }

  void init();

  void onCreate() override;
  void onPause(bool paused) override;
  void closeDilaogEvent() override;

  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid;
};

}  // namespace game
