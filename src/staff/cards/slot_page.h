// The pages on which the player chooses what is spent, one unit in each of five slots: levels and stars.
#pragma once
#include "staff/cards/train_page.h"
#include "text/names/staff.h"

namespace game {

class SlotPage;

// A tap on an empty one opens the selector, a tap on a full one empties it.
class MaterialSlot : public MaterialCell {
 public:
  void setItemBean(const Ref<PomItem>& unit);
  Ref<PomItem> getPomItem() const { return item; }
  virtual void refreshInfo();

  void onEvent_ClickItem(Node*);
  void onEvent_Icon(Node* obj, bool state);

  void initWidget() override;
  void onCreate() override { initWidget(); }

  Ptr<Node> but_Add;
  Ref<PomItem> item;
  int index = 0;

 protected:
  virtual SlotPage& page() const = 0;
  virtual void openSelector(callbackObj take) = 0;  // `take` wants `PickedMaterials`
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
  void emptySlotsOf(const Ref<StaffBean>& girl);  // does nothing if the page shows another girl by now

  void onStart() override { resetDate(); }

  Array<Ref<PomItem>> expBooks = Array<Ref<PomItem>>(kSlots);
  Array<Ptr<MaterialSlot>> listItem = Array<Ptr<MaterialSlot>>(kSlots);
  Ptr<Node> obj_Exps, obj_Bot;
  Ptr<Label> label_LvLimit;

 protected:
  virtual int slotsInUse() const { return kSlots; }
  virtual void slotsChanged() {}
  virtual bool isFilled() const { return !chosenItems().empty(); }  // enough to begin

  void prepareSlots(ClickCallback addAll, ClickCallback confirm);
  List<Ref<PomItem>> chosenItems() const;
  StaffList chosenGirls() const;
  void dropWhatCannotBeSpent();  // the girl herself, a protected one, and whatever he no longer has or hasn't so often
  void askFirst(TrainText question, std::function<void()> ifAgreed);        // and says which girls will go
  void tellIfNothingWasFound(const std::string& whereItIsFound, int jump);  // "add all" has left every slot empty

 private:
  void fillSlot(const Ref<PomItem>& item, int index);
  bool canSpend(const PomItem& unit, int alreadyChosen) const;
};

}  // namespace game
