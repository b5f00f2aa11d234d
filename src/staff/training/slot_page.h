// The pages on which the player chooses what is spent, one unit in each of five slots: level and stars.
#pragma once
#include "staff/training/train_page.h"

namespace game {

class SlotPage;
class Train_1StarUp;
class Train_4LevelUp;

// A tap on an empty one opens the selector, a tap on a full one empties it. "StaffTrain/Slot" is one.
class Train_MaterialAddItem : public MaterialCell {
 public:
  void setLevelUp(Train_4LevelUp* page, int index);
  void setStarUp(Train_1StarUp* page, int index);
  void setItemBean(const Ref<PomItem>& unit);
  Ref<PomItem> getPomItem() const { return item; }

  void onEvent_ClickItem(Node*);
  void onEvent_Icon(Node* obj, bool state);

  void initWidget() override;
  void onCreate() override { initWidget(); }

  Ptr<Node> but_Add;
  Ref<PomItem> item;
  int index = 0;
  Ptr<Train_4LevelUp> levelUp;  // one of these two
  Ptr<Train_1StarUp> starUp;

 private:
  SlotPage& page() const;
};

class SlotPage : public TrainPage {
 public:
  static constexpr int kSlots = 5;

  // ---- for the slots and the selector
  bool getSelectItem(int index) const { return bool(expBooks[index]); }
  void setSelectItem(const Ref<PomItem>& item, int index);          // none empties it
  void setSelectItems(const List<Ref<PomItem>>& items, int index);  // into the empty ones, from this one on and round
  List<Ref<PomItem>> getExceptBooks() const;                        // what they hold, and the girl herself
  int getCloudSelectCount() const;                                  // how many are empty
  void resetDate();                                                 // empties all

  void onStart() override { resetDate(); }

  Array<Ref<PomItem>> expBooks = Array<Ref<PomItem>>(kSlots);
  Array<Ptr<Train_MaterialAddItem>> listItem = Array<Ptr<Train_MaterialAddItem>>(kSlots);
  Ptr<Node> obj_Exps, obj_Bot;
  Ptr<Label> label_LvLimit;

 protected:
  virtual int slotsInUse() const { return kSlots; }
  virtual void slotsChanged() {}

  void prepareSlots(ClickCallback addAll, ClickCallback confirm);
  List<Ref<PomItem>> chosenItems() const;
  StaffList chosenGirls() const;
  void dropWhatCannotBeSpent();  // the girl herself, a protected one, and whatever he no longer has or hasn't so often
  void askFirst(TrainText question, std::function<void()> ifAgreed);

 private:
  void fillSlot(const Ref<PomItem>& item, int index);
  bool canSpend(const PomItem& unit, int alreadyChosen) const;
};

}  // namespace game
