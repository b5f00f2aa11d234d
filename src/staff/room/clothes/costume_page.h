// What her clothes shop and her wardrobe share: three tabs over a list, her card, and the way an outfit is saved.
#pragma once
#include "defs/rows/costumes.h"
#include "engine/touch/buttons.h"
#include "model/girls/outfits.h"
#include "staff/cards/staff_show.h"
#include "staff/room/clothes/cross_dock_item.h"
#include "staff/room/wu_page.h"

namespace game {

class CostumePage : public WuPage {
 public:
  // A list's type is a `StaffBean::WEAR_...`.
  static bool isListType(int type) { return type >= StaffBean::WEAR_CLOTHES && type <= StaffBean::WEAR_FACE; }
  static size_t slotOf(int listType) { return size_t(listType - StaffBean::WEAR_CLOTHES); }
  static bool owns(const StaffBean& girl, const DressDefBean& row);  // it was bought for her, or for a namesake

  virtual void setlisttype(int type) = 0;  // the tab

  // ---- named by the template
  Ptr<Toggle> typecheck0, typecheck1, typecheck2;
  Ptr<Node> crossItem;
  Ptr<Node> panzi;     // "tray", for her card
  Ptr<Node> tuoyibut;  // "undress"
  Ptr<Node> leftnode, rightnode, rightbg, rightbg1, grid;
  Ptr<Node> dropArea;  // over her figure

  int listType = StaffBean::WEAR_CLOTHES;
  Ref<StaffBean> staffBean;
  Outfit nowcloths;
  Ptr<StaffShow> expaintnode;

 protected:
  using Costumes = List<Ref<StorageCostume>>;
  static constexpr int64_t kPatience = 1000, kLongestWait = 10000;  // ms until the busy sign shows; gives up

  void prepare(Ptr<Node> mainButton);  // which lies under the list
  void openFirstTab();
  void addCard(const std::string& templateName);
  void refreshCard();
  Ref<CrossDockItem1_Data> entryOf(const Ref<DressDefBean>& row, CROSSTYPE kind, int place) const;
  const WearKind& shownKind() const { return kWearKinds[slotOf(listType)]; }

  Costumes ownCopiesOfOutfit() const;                          // of `nowcloths`
  void saveOutfit(const Costumes& pieces, int64_t signDelay);  // she wears them once the server agrees
  // The answer is told to the page that shows her by then.
  virtual void takeOffTrials() {}  // her record is as saved again
  virtual void outfitAnswered(bool isSaved) = 0;
};

}  // namespace game
