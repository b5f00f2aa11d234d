// Leafing through blueprints: the public ones of either floor, the player's own slots, and his collection.
#pragma once
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "model/rules/layouts.h"
#include "restaurant/decoration/blueprints/blueprint_requests.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

// The pages of one public list that have come so far. It asks for one more than is shown.
struct ChannelBluePrint : Record {
  ChannelBluePrint(int request_Type, int orderType) : request_Type(request_Type), orderType(orderType) {}

  void switchSortTo(int order, callbackInt callInt);  // calls back if that is another order

  // A page without blueprints never calls back.
  void getPageInit(callbackBlueprints returnObj) { getPageContent(0, std::move(returnObj)); }
  void getNextPage(callbackBlueprints returnObj) { getPageContent(page + 1, std::move(returnObj)); }
  void getLastPage(callbackBlueprints returnObj) { getPageContent(std::max(page - 1, 0), std::move(returnObj)); }
  void getPageContent(int requestPage, callbackBlueprints returnObj);
  void tryRequest(int requestPage, callbackBlueprints returnObj);
  void setPageBluePrint(int page, const BlueprintList& prints);

  static constexpr int unknown = -1;
  int request_Type = 0, orderType = 0;
  int page = 0;                    // asked for last, from 0
  List<BlueprintList> bluePrints;  // by page; empty for one that hasn't come
  int arrive_Page = unknown;       // the highest that has
  int endPage = unknown;
};

struct BluePrintItem_Data : GridItem_Data {
  Ref<PomBlueprint> bluePrint;
  bool isNeedRequest = false;  // instead, the row fetches it
  int request_BluePrintId = -1;
  int request_from = 0, request_state = 0;
};

class BluePrintItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void setBluePrint(const Ref<PomBlueprint>& bluePrint);  // none while it is fetched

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

  void setToggle(int index);  // the order of the public list that is shown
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
  List<Ptr<Grid>> grids;  // by tab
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
  Ref<ChannelBluePrint> channel() const;  // none on the tabs of his own lists
  callbackBlueprints pageShower();
  void showRows(int tab, const List<Ref<BluePrintItem_Data>>& entries);
};

// After a question: deletes an own blueprint or drops a collected one.
void askToRemoveBlueprint(const Ref<PomBlueprint>& blueprint, std::function<void()> removed = {});

}  // namespace game
