// The browser of blueprints: the public ones for each floor, the player's own slots, and the player's collection.
#pragma once
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "model/rules/layouts.h"
#include "restaurant/decoration/blueprints/blueprint_requests.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

// The pages of one public list that have been loaded so far. The page after the one that is shown is always requested,
// too.
struct ChannelBluePrint : Record {
  ChannelBluePrint(int request_Type, int orderType) : request_Type(request_Type), orderType(orderType) {}

  void switchSortTo(int order, callbackInt callInt);  // only calls back if the order changes

  // These never call back for a page without blueprints.
  void getPageInit(callbackBlueprints returnObj) { getPageContent(0, std::move(returnObj)); }
  void getNextPage(callbackBlueprints returnObj) { getPageContent(page + 1, std::move(returnObj)); }
  void getLastPage(callbackBlueprints returnObj) { getPageContent(std::max(page - 1, 0), std::move(returnObj)); }
  void getPageContent(int requestPage, callbackBlueprints returnObj);
  void tryRequest(int requestPage, callbackBlueprints returnObj);
  void setPageBluePrint(int page, const BlueprintList& prints);

  static constexpr int unknown = -1;
  int request_Type = 0, orderType = 0;
  int page = 0;                    // the page requested last, from 0
  List<BlueprintList> bluePrints;  // index: the page; empty if it isn't loaded
  int arrive_Page = unknown;       // the highest page that is loaded
  int endPage = unknown;
};

struct BluePrintItem_Data : GridItem_Data {
  Ref<PomBlueprint> bluePrint;
  bool isNeedRequest = false;  // `bluePrint` is null, and the row fetches it
  int request_BluePrintId = -1;
  int request_from = 0, request_state = 0;
};

class BluePrintItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setBluePrint(const Ref<PomBlueprint>& bluePrint);  // null while the blueprint is fetched

  void onEvent_Click(Node*);
  void onEvent_Delete(Node*);

  Ptr<Label> label_Name, label_Zan, label_Time;  // zan: likes
  Ptr<Node> obj_Lock, obj_close;
  Ptr<Picture> tex;
  Ref<PomBlueprint> bluePrint;
};

class BluePrintDialog : public DialogBehaviour {
 public:
  static constexpr int SORT_RATE = Layouts::byRating, SORT_TIME = Layouts::byTime;

  static BluePrintDialog* getInstance() { return instance.get(); }
  static void refreshMineBluePrint();
  static void refreshCollectBluePrint();
  static void request_BluePrint(int request_Type, int orderType, int rest_Page, callbackBlueprints callObj);

  void setToggle(int index);  // sets the order of the public list that is shown
  void showGrid_MyPrint(int page);
  void showGrid_CollectPrint(int page);
  void onEvent_but_ArrowLeft(Node*) { turnPage(-1); }
  void onEvent_but_ArrowRight(Node*) { turnPage(1); }

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  static inline Ptr<BluePrintDialog> instance;
  Ptr<Node> tabItem;
  Ptr<IconTable> topTable;
  List<Ptr<Grid>> grids;  // index: the tab
  Ptr<Node> itemPrefab, obj_Null;
  Ptr<Node> but_Right, but_Left;
  Ptr<Label> Label_Page;
  Ptr<Node> obj_Sort;
  List<Ptr<Toggle>> toggles;

  Ref<ChannelBluePrint> channel_Rest, channel_Room;
  int mineBluePrintPage = 0, collectBluePrintPage = 0;
  int tabIndex = PomBlueprint::FROM_CAFE;  // the tabs are numbered like a blueprint's `from`

 private:
  void addSortToggles();
  void addTabs();
  void showTab(int tab);
  void turnPage(int by);
  Ref<ChannelBluePrint> channel() const;  // null on the tabs of the player's own lists
  callbackBlueprints pageShower();
  void showRows(int tab, const List<Ref<BluePrintItem_Data>>& entries);
};

// Asks the player, and then deletes an own blueprint or removes a collected one.
void askToRemoveBlueprint(const Ref<PomBlueprint>& blueprint, std::function<void()> removed = {});

}  // namespace game
