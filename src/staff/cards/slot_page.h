// Base of the training pages for levels and stars. The player chooses what to spend, one unit in each of five slots.
#pragma once
#include "staff/cards/train_page.h"
#include "text/names/staff.h"

namespace game {

namespace Growth {
struct Gain;
}

class SlotPage;

// One slot. A tap on an empty slot opens the selector; a tap on a full one empties it.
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
  virtual void openSelector(callbackObj take) = 0;  // `take` must be called with `PickedMaterials`
};

class SlotPage : public TrainPage {
 public:
  static constexpr int kSlots = 5;

  // ---- called by the slots and the selector
  bool getSelectItem(int index) const { return bool(expBooks[index]); }
  void setSelectItem(const Ref<PomItem>& item, int index);  // null empties the slot
  // Fills the empty slots, beginning at `index` and continuing with the first slot after the last.
  void setSelectItems(const List<Ref<PomItem>>& items, int index);
  // What the selector must not offer: the chosen units and the girl herself.
  List<Ref<PomItem>> getExceptBooks() const;
  int getCloudSelectCount() const;                // how many slots are empty
  void resetDate();                               // empties all slots
  void emptySlotsOf(const Ref<StaffBean>& girl);  // does nothing if the page shows another girl by now

  void onStart() override { resetDate(); }

  Array<Ref<PomItem>> expBooks = Array<Ref<PomItem>>(kSlots);
  Array<Ptr<MaterialSlot>> listItem = Array<Ptr<MaterialSlot>>(kSlots);
  Ptr<Node> obj_Exps, obj_Bot;
  Ptr<Label> label_LvLimit;

 protected:
  virtual int slotsInUse() const { return kSlots; }
  virtual void slotsChanged() {}
  virtual bool isFilled() const { return !chosenItems().empty(); }  // whether enough is chosen to begin the training

  void prepareSlots(ClickCallback addAll, ClickCallback confirm);
  List<Ref<PomItem>> chosenItems() const;
  StaffList chosenGirls() const;
  // Empties the slots that contain the girl herself, a protected girl, or a unit that the player doesn't have any more.
  void dropWhatCannotBeSpent();
  static Growth::Gain gainFrom(const List<Ref<PomItem>>& units);  // what they bring a girl who is trained with them
  // Fills the slots with the first of these units, until they bring the girl `missingExp` experience. What she gets
  // beyond her level limit is lost, so no further unit stays in a slot, except for stones.
  void addExperience(const List<Ref<PomItem>>& units, int missingExp);
  // Asks for confirmation and lists the girls who will be spent.
  void askFirst(TrainText question, std::function<void()> ifAgreed);
  // If "add all" has found nothing, offers to go where such materials can be won.
  void showIfNothingFound(const std::string& whereItIsFound, int jump);

 private:
  void fillSlot(const Ref<PomItem>& item, int index);
  bool canSpend(const PomItem& unit, int alreadyChosen) const;
};

}  // namespace game
