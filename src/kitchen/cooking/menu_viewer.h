// The part of the cooking and the research screen that shows the stoves: a list of those with a cook, and for the
// chosen one six lines about its job, its cook's energy and a close-up.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

class GridAdapter;
class JiaJu;
class Label;
class MenuTakeItem;
class UICF;
class UIDovPlayer;
class UIProgressNormal;
struct CTEvent;
struct Task;

struct MenuViewerItem_Data : GridItem_Data {
  Ptr<JiaJu> jiaju;
  callbackObj obj;  // called with this entry when its row is tapped
};

// One stove in the list.
class MenuViewerItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& entry) override;
  void uiUpdate() override;
  void onEvent_ClickEvent(Node*);

  void onShow() override;

  Ptr<UIDovPlayer> playerKitchen, playerStaffIcon;
  Ptr<Label> label_Time;
  Ptr<UIDovPlayer> playerMenuIcon;
  Ptr<Node> obj_AdjustFlag;  // shown when the heat can be set
  Ref<MenuViewerItem_Data> data;
  Ptr<JiaJu> kitchen;
  callbackObj obj;
  Ref<CTEvent> ctEvent;

 private:
  void showJob(int dishId, bool isOver, int64_t finishTime);
};

class MenuViewer : public DialogBehaviour {
 public:
  // ---- the stove
  void initList();
  void setKitchen(Ptr<JiaJu> stove);
  void setSelected(Ptr<JiaJu> stove);
  Ptr<JiaJu> getJiaju() const { return jiaju; }
  // Returns the dish that is cooked or researched there, also while its order is pending; -1 if there is none.
  int getMakeMenuId() const;
  Ref<Task> getMenuTask() const;

  // ---- the six lines
  void setLabelInfo(Ptr<JiaJu> stove);
  void showMenuTakeItem(Ptr<MenuTakeItem> card);  // previews what its dish would yield at this stove; null ends that
  int readyMenuId() const;                        // the dish of the preview; -1 if there is none
  void uiUpdate() override;

  void onEvent_but_Add(Node*);

  void onCreate() override;
  void onShow() override { initList(); }

  Handlers<Ptr<JiaJu>> switchEvent;
  Array<Ptr<Label>> Label_Title, Label_Info;
  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item, obj_Rect;  // a row's template; the frame round the chosen one
  Ptr<JiaJu> jiaju;
  Ptr<UICF> uicf;
  Ptr<UIProgressNormal> progress_Power;
  Ptr<Node> addPower;
  Ptr<MenuViewerItem> selectItem;
  Ptr<MenuTakeItem> showItem;

 private:
  struct Lines;
  void write(const Lines& lines);
  void addCloseUp();
  void adaptToScreen();
  void raiseWall();
  void showEnergy();
};

}  // namespace game
