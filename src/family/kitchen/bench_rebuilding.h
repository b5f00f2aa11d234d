// Dialogs in which officers choose the type of a workbench, both when it opens and when it is rebuilt. No two
// workbenches have the same type.
// Chongjian: rebuild; jiasu: hurry; gou: tick; zhezhao: mask; gen: a root.
#pragma once
#include "family/kitchen/workbench.h"
#include "family/property/builders.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

// ---- the list of the four workbenches

class FamilyWorkSpaceRebuildListItem : public Component {
 public:
  void refresh(int position);
  void onEvent_Rebuild(Node*);
  void onEvent_Hurry(Node*);
  void onFrame() override;

  int index = 0;
  Ptr<Node> butgen, timenode;
  Ptr<Label> namelabel, timelabel;
  Ptr<PellixButton> chongjianbut;
  Ptr<PellixButtonCurrency> jiasubut;
  Array<Ptr<UIDovPlayer>> paintnodearray;

 private:
  void addButtons();
  void tint(Colour colour);
};

class FamilyWorkSpaceRebuildList : public DialogBehaviour {
 public:
  static inline Ptr<FamilyWorkSpaceRebuildList> instance;

  void refresh();
  void onCreate() override;

  Ptr<Node> butgen, closebut;
  Array<Ptr<FamilyWorkSpaceRebuildListItem>> items;
};

// ---- choosing a type

class FamilyWorkSpaceReBuildItem : public Component {
 public:
  using Choices = Array<Ptr<FamilyWorkSpaceReBuildItem>>;
  static int chosenType(const Choices& choices);  // 0 if none is chosen

  void refresh(int typeLessOne, const Choices& all, bool);
  void setselect(bool flag);
  void onEvent_Click(Node*);

  Choices icons;
  int index = 0;  // its type minus 1
  bool selectflag = false;
  Ptr<Node> gou, zhezhao;
  Ptr<Label> namelabel;
  Array<Ptr<UIDovPlayer>> paintnodearray;
};

// A material that rebuilding needs.
class FamilyWorkSpaceReBuildItem2 : public Component {
 public:
  void setRewardBean(const Ref<RewardBean>& material);
  bool isEngroy() const;  // whether the family has enough

  Ptr<Label> label_Count;
  Ptr<UIDovPlayer> player;
  Ref<RewardBean> bean;
};

class FamilyWorkSpaceReBuild : public DialogBehaviour {
 public:
  static inline Ptr<FamilyWorkSpaceReBuild> instance;

  void refresh(int position);
  void refreshbut();
  void onEvent_button(Node*);
  void onCreate() override;

  int wzindex = 0;
  RewardList maters;
  Ptr<Node> butgen;
  Ptr<Label> timelabel;
  Array<Ptr<FamilyWorkSpaceReBuildItem>> icon;
  Array<Ptr<FamilyWorkSpaceReBuildItem2>> icon2;
  Ptr<PellixButton> zuocaibut;

 private:
  void start(int type, std::optional<int> extra);
};

// Chooses the type of the workbench that the kitchen's next level opens.
class FamilyWorkSpaceSelect : public DialogBehaviour {
 public:
  void setbuilditem(FamilyBuildItem* item);
  void onEvent_button(Node* button);
  void onCreate() override;

  Ptr<FamilyBuildItem> familyBuildItem;
  Ptr<Node> butgen;
  Array<Ptr<FamilyWorkSpaceReBuildItem>> icon;
};

}  // namespace game
