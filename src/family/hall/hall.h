// The hall ("hole"): the family and its members, with buttons that depend on the player's post.
#pragma once
#include "family/family_parts.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

class FamilyHeadIcon;

struct HoleRankItem_Data : GridItem_Data {
  Ref<PomFamilyMember> member;
  callbackObj callObj;
};

class HoleRankItem : public FamilyPostItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setInfo();
  void uiUpdate() override;

  Ptr<HeadIcon> imgNode;
  Ptr<Label> label_Lv, label_Name, label_Position, label_Active;
  Ptr<Label> label_Pergion;  // activity of this week
  Ref<HoleRankItem_Data> temp;
};

class FamilyHoleInteface : public DialogBehaviour {
 public:
  static inline Ptr<FamilyHoleInteface> instance;
  static FamilyHoleInteface* getInstance() { return instance.get(); }
  static void refreshMembers();  // does nothing if the hall isn't open

  void initList();
  void checkHandlerPersion();  // shows the buttons for the player's post
  void setVisible(bool flag) override;
  void backForce() override { setVisible(true); }
  void uiUpdate() override;

  // ---- taps
  void onEvent_Head(Node*);
  void onEvent_ReviseName(Node*);
  void onEvent_ReviseNotice(Node*);
  void onEvent_QQGroup(Node*);
  void onEvent_Manager(Node*);
  void onEvent_Permission(Node*);
  void onEvent_Mail(Node*);
  void onEvent_Revise(Node*);
  void onEvent_Exit(Node*);
  void onEvent_Release(Node*);
  void onEvent_CentleRelease(Node*);
  void onEvent_Accuse(Node*);

  void onCreate() override;
  void onStart() override { uiUpdate(); }
  void onDestroy() override;

  Ptr<FamilyHeadIcon> imgNode;
  Ptr<Label> label_Lv, label_Name, label_Fee, label_Active, label_Notice, label_QQGroup, label_QQClick;
  Ptr<Label> label_FamilyCount, label_FamilyState, label_FamilyAdminCount;
  Ptr<Node> obj_ReviseName, obj_ReviseNotice;
  Ptr<Sprite> sprite_QQClick, sprite_NoticeDi, sprite_NoticeDi2;  // "di": background
  Ptr<PellixButton> but_Manager, butPermission, but_Mail, but_Revise, but_Exit;
  Ptr<PellixButton> but_Release, but_CentleRelease, but_Accuse;  // dissolve, cancel that, impeach the leader
  Ptr<TipPoint> tip_Mail;
  Ptr<Node> obj_item;
  Ptr<GridAdapter> grid;
  std::string cafeName;  // the new name, while the player is asked to confirm it

 private:
  void addButtons(Node* left);
  void showCountdown();
  void showGroup();
};

}  // namespace game
