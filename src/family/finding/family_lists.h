// Lists of families: the one in which a player finds a family, and the rankings. All load further pages as they are
// scrolled.
#pragma once
#include "engine/text/input.h"
#include "family/emblems.h"
#include "family/family_parts.h"
#include "protocol/family.h"

namespace game {

// ---- rows of families

struct FamilyListItem_Data : GridItem_Data {
  Ref<PomFamily> pomFamily;
  callbackObj callObj;  // called with this entry after a tap
};
struct FamilyCenterItem_Data : FamilyListItem_Data {};
struct FamilyRankItem_Data : FamilyListItem_Data {};
struct FamilyRankDialogItem_Data : FamilyListItem_Data {};

class FamilyListItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  virtual void setInfo();
  void uiUpdate() override { imgNode->show(avatar, temp->pomFamily->danLevel); }

  Ptr<Label> label_Rank, label_Name;
  Ptr<Label> label_Job, label_Prestige, label_Memeber;  // activity, level, members
  Ptr<FamilyHeadIcon> imgNode;
  Ref<FamilyAvatar> avatar;
  Ref<FamilyListItem_Data> temp;
};
class FamilyCenterItem : public FamilyListItem {};
class FamilyRankItem : public FamilyListItem {};

class FamilyRankDialogItem : public FamilyListItem {
 public:
  void setInfo() override;

  Ptr<Label> label_Notice, label_MemberCount;
};

// ---- rows of their members

struct FamilyListMember_Data : GridItem_Data {
  Ref<PomFamilyMember> member;
};
struct FamilyCenterMember_Data : FamilyListMember_Data {};
struct FamilyRankMember_Data : FamilyListMember_Data {};

class FamilyListMember : public FamilyPostItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  virtual void setInfo();

  Ptr<Label> label_Rank, label_Name, label_Job, label_Prestige;
  Ptr<HeadIcon> headIcon;
  Ref<FamilyListMember_Data> temp;
};

class FamilyCenterMember : public FamilyListMember {
 public:
  void setInfo() override;

  Ptr<Sprite> label_Jobdi;  // the plate of the member's post
};

class FamilyRankMember : public FamilyListMember {
 public:
  void setInfo() override;
};

// ---- the dialogs

class FamilyList : public DialogBehaviour {
 public:
  virtual void initFamily(const List<Ref<PomFamily>>& familys);  // shows the first page

  void onFrame() override;

  Ptr<GridAdapter> grid_Family;
  Ptr<Node> obj_FamilyItem;
  bool isRequestPage = false;  // true while a page is requested, and after the last one
  std::string searchFlag;      // the name that was searched for; empty for all families

 protected:
  virtual Ref<FamilyListItem_Data> newEntry() const = 0;
  virtual void choose(const FamilyListItem_Data& entry) {}
  GRID_RUNTYPE runType_ = GRID_TYPE_READLOAD;

 private:
  GridAdapter::Entries entriesFor(const List<Ref<PomFamily>>& families);
  void askForNextPage();

  bool isFilled_ = false;
};

// Only a ranking, in which each family has its introduction.
class FamilyRankDialog : public FamilyList {
 public:
  void onCreate() override;

 private:
  Ref<FamilyListItem_Data> newEntry() const override { return make<FamilyRankDialogItem_Data>(); }
};

// A list with a search, and with the chosen family beside it.
class FamilyBrowser : public FamilyList {
 public:
  void initFamily(const List<Ref<PomFamily>>& familys) override;
  void setShowFamily(const Ref<PomFamily>& family, Node* obj);  // `obj` is its row
  void initGroup(List<Ref<PomFamilyMember>>& memberList);

  void onEvent_Search(Node*);
  virtual void onEvent_Create(Node* button);
  void onEvent_clickRequest(Node*);

  void onCreate() override;
  void onFrame() override;

  Ptr<TextInput> input_Search;
  Ptr<Node> itemRect;  // the frame round the chosen row
  Ptr<Label> label_FamilyCount, label_Notice;
  Ptr<FamilyHeadIcon> imgNode;
  Ptr<GridAdapter> grid_Member;
  Ptr<Node> obj_MemberItem;
  Ref<PomFamily> pomFamily;
  Ref<X12103Response> response;
  Ref<FamilyAvatar> avatar;

 protected:
  virtual GridAdapter::Entries entriesOf(const List<Ref<PomFamilyMember>>& members) const = 0;

 private:
  void choose(const FamilyListItem_Data& entry) override { setShowFamily(entry.pomFamily, entry.data_Object.get()); }
};

// For players who look for a family.
class FamilyCenterInteface : public FamilyBrowser {
 public:
  static inline Ptr<FamilyCenterInteface> instance;
  static FamilyCenterInteface* getInstance() { return instance.get(); }

  void onEvent_Create(Node* button) override;
  void onCreate() override;

 private:
  Ref<FamilyListItem_Data> newEntry() const override { return make<FamilyCenterItem_Data>(); }
  GridAdapter::Entries entriesOf(const List<Ref<PomFamilyMember>>& members) const override;
};

// The same list, opened from the village.
class FamilyRankInteface : public FamilyBrowser {
 public:
  static inline Ptr<FamilyRankInteface> instance;
  static FamilyRankInteface* getInstance() { return instance.get(); }

  void onCreate() override;

 private:
  Ref<FamilyListItem_Data> newEntry() const override { return make<FamilyRankItem_Data>(); }
  GridAdapter::Entries entriesOf(const List<Ref<PomFamilyMember>>& members) const override;
};

}  // namespace game
