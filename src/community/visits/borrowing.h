// The dialog for borrowing one of the host's girls, "Visit/BorrowStaff".
#pragma once
#include "staff/cards/staff_show.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct Mail;
struct UserBean;

// A girl, and the player who last asked for her or borrowed her.
struct StaffListItem : Record {
  int id = 0;
  Ref<StaffBean> bean;
  int requestingUserId = -1;
  int64_t requestingTime = -1;

  void setAskedBy(int userId, int64_t time) {
    requestingUserId = userId;
    requestingTime = time;
  }
};

struct BorrowStaffItem_Data : GridItem_Data {
  Ref<StaffListItem> staffItemBean;
  std::function<void(GridItem* row)> callObj;
};

class BorrowStaffItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setBean(const Ref<StaffListItem>& staffItemBean, std::function<void(GridItem* row)> callObj);
  void setRare(int Rare);
  void refreshInfo();

  // ---- whether the girl is free
  bool isStaffBorrowding() const { return lentFor() > 0; }
  Ref<Mail> isStaffRequestingBorrow() const;  // the pending request; null if there is none
  bool couldBorrow() const;
  int64_t lentFor() const;  // ms that the loan still lasts

  void borrowStaff();
  void onEvent_clickItem(Node*) { callObj(this); }

  void onFrame() override;

  Ref<StaffListItem> staffItemBean;
  Ref<BorrowStaffItem_Data> temp;
  Ref<StaffBean> bean;
  Ref<UserBean> visit, user;
  std::function<void(GridItem* row)> callObj;
  int delay = 0, maxLoop = 30;

  // ---- set by the template
  List<Ptr<Node>> bg_colorBar, rareLists;
  Ptr<UIDovPlayer> paintNode;
  Ptr<Label> label_Lv, label_Flag;
  Ptr<Node> obj_Flag, obj_Flag_SpriteSelf, obj_Flag_SpriteOther;

 private:
  Ref<Mail> newRequest() const;
};

class BorrowStaffInterface : public DialogBehaviour {
 public:
  static inline Ptr<BorrowStaffInterface> instance;
  static BorrowStaffInterface* getInstance() { return instance.get(); }

  void initList(const List<Ref<StaffBean>>& data);
  static void starOrderDesc(List<Ref<StaffBean>>& staffList);  // sorts in place, best first
  void setShowItem(BorrowStaffItem* staffItem);
  void onEvent_ClickHead(Node*);
  void onEvent_Borrow(Node*);

  void uiUpdate() override;
  void onCreate() override;
  void onStart() override { uiUpdate(); }

  Ptr<BorrowStaffItem> staffItem;  // the chosen girl's cell
  Ptr<PellixButton> but_Borrow;

  // ---- set by the template
  Ptr<Node> gridItem, rect;
  Ptr<GridAdapter> grid;
  Ptr<StaffShow> staffCard;
  Ptr<ImgNode> headIcon;
  Ptr<Label> label_cook, label_speed, label_charm;

 private:
  Ref<StaffListItem> chosenGirlIfTaken() const;  // the chosen girl if she is lent or asked for, or else null
  int64_t timeToWait() const;                    // ms until the player may ask for the chosen girl; 0 if at once
};

}  // namespace game
