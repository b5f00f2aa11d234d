// What the furniture shop and the page of bought furniture share: a list of parts, a preview, and placing the parts.
#pragma once
#include "engine/touch/buttons.h"
#include "model/beans/belongings/items.h"
#include "staff/room/furnishings/room_preview.h"
#include "staff/room/wu_page.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class FurnishingPage : public WuPage {
 public:
  using Items = List<Ref<StorageStaffRoomItem>>;

  void setlisttype(int) { initBuyList(); }  // there is only one tab
  virtual void initBuyList() = 0;
  void startyulan(Node* button, const Ref<RoomDefBean>& dressDef);
  void clearCloth();  // removes all parts from the girl's room
  void refreshCards();

  // ---- set by the template
  Ptr<GridAdapter> shopGrid;
  Ptr<Node> crossItem;
  Ptr<Toggle> typecheck0;
  Ptr<Node> cangrenbut, huishoubut;  // hide the girl; "take back" all parts
  Ptr<Node> yulannode, yulanxbut, yulanbgbut;
  Ptr<WuRoomYuLanNode> roomyulannode;
  Ptr<Node> leftnode, rightnode;

  Ref<StaffBean> staffBean;

 protected:
  void prepare();
  void onSharedButton(Node* button);

  void placeOne(const Ref<RoomDefBean>& part);
  void placeAmongTheRest(const Items& items);
  // `items` are all parts that the room will contain. `show` is called after success, if the page still shows this
  // girl.
  void place(const Items& items, std::function<void()> show);
  virtual void roomChanged() = 0;

 private:
  void widenStrip();
  void showWhatIsSaved();
};

}  // namespace game
