// Friends' requests for goods of which the player has enough. The list opens by itself over the take-out screen.
#pragma once
#include "dispatch/takeout/order_rows.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct TakeHelpItem_Data : GridItem_Data {
  Ref<PomTakeoutFriendOrderItemBean> bean;
};

class TakeHelpItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override { setBean(data.as<TakeHelpItem_Data>()->bean); }
  void setBean(const Ref<PomTakeoutFriendOrderItemBean>& request);
  void onEvent_Help(Node*);
  void onEvent_Ignore(Node*);

  void onCreate() override;

  Ptr<ImgNode> imgNode;
  Ptr<Label> label_Content;
  Ptr<UIDovPlayer> paintNode;
  Ptr<Label> label_Count;
  Ptr<PellixButton> but_Ingore, but_help;
  Ref<PomTakeoutFriendOrderItemBean> bean;

 private:
  callbackInt thenRemoveRow();
};

class TakeHelpInteface : public DialogBehaviour {
 public:
  using Requests = List<Ref<PomTakeoutFriendOrderItemBean>>;

  static inline Ptr<TakeHelpInteface> instance;
  static TakeHelpInteface* getInstance() { return instance.get(); }

  void setMenuItemBean(const Requests& requests) { initList(requests); }
  void initList(const Requests& requests);
  static void removeNode(TakeHelpItem* row);  // closes the list after the last row
  void uiUpdate() override;
  void closeDialog(Node* obj) override;

  void onCreate() override;

  Ptr<Node> item;
  Ptr<GridAdapter> grid;
  Ptr<Label> label_Limit;
};

}  // namespace game
