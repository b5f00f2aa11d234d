// What a girl's clothes shop and her wardrobe share: three tabs over a list, the girl's card, and saving an outfit.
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
  // The type of a list is a `StaffBean::WEAR_...`.
  static bool isListType(int type) { return type >= StaffBean::WEAR_CLOTHES && type <= StaffBean::WEAR_FACE; }
  static size_t slotOf(int listType) { return size_t(listType - StaffBean::WEAR_CLOTHES); }
  // Returns whether the costume was bought for this girl or a namesake.
  static bool owns(const StaffBean& girl, const DressDefBean& row);

  virtual void setlisttype(int type) = 0;  // `type` is the index of the tab

  // ---- set by the template
  Ptr<Toggle> typecheck0, typecheck1, typecheck2;
  Ptr<Node> crossItem;
  Ptr<Node> panzi;     // "tray", holds the girl's card
  Ptr<Node> tuoyibut;  // "undress"
  Ptr<Node> leftnode, rightnode, rightbg, rightbg1, grid;
  Ptr<Node> dropArea;  // over the girl's figure

  int listType = StaffBean::WEAR_CLOTHES;
  Ref<StaffBean> staffBean;
  Outfit nowcloths;
  Ptr<StaffShow> expaintnode;

 protected:
  using Costumes = List<Ref<StorageCostume>>;
  // In ms: until the busy sign appears; until it closes without a reply.
  static constexpr int64_t kBusySignDelay = 1000, kLongestWait = 10000;

  void prepare(Ptr<Node> mainButton);  // `mainButton` lies under the list
  void openFirstTab();
  void addCard(const std::string& templateName);
  void refreshCard();
  Ref<CrossDockItem1_Data> entryOf(const Ref<DressDefBean>& row, CROSSTYPE kind, int place) const;
  const WearKind& shownKind() const { return kWearKinds[slotOf(listType)]; }

  Costumes ownCopiesOfOutfit() const;  // the owned pieces of `nowcloths`
  // Asks the server to dress the girl in `pieces`. Her record changes once the server has accepted.
  void saveOutfit(const Costumes& pieces, int64_t signDelay);
  // saveOutfit() calls these two when its reply arrives, the first one only after success. The page may have been
  // created anew since the request.
  virtual void takeOffTrials() {}  // resets the girl's record to the saved outfit
  virtual void outfitAnswered(bool isSaved) = 0;
};

}  // namespace game
