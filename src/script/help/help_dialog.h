// The help: groups of pages, the pages of a group, and the paragraphs of a page.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/table_adapter.h"

namespace game {

class HelpInteface : public DialogBehaviour {
 public:
  static HelpInteface* getInstance() { return instance.get(); }
  static void closeHelp();  // if it is open
  void showIconTab(int iconIndex, int tabIndex);

  void onCreate() override;
  void closeDilaogEvent() override { instance = nullptr; }

  static inline Ptr<HelpInteface> instance;
  Ptr<IconTable> iconGridAdapter, topTable;  // groups; pages
  Ptr<TableAdapter> contentGrid;
  Ptr<Node> iconTab, tabItem, itemPrefab;  // templates of a group's icon, a page's tab and a paragraph
  int iconIndex = -1, tabIndex = -1;       // set by showIconTab()
  List<int> KindIds;                       // the pages of the group that is shown

 private:
  void addGroups();
  void showGroup(int chosen);
  void showPage(int place);
};

struct HelpContentItem_Data : GridItem_Data {
  std::string content;
};

// A paragraph. A link such as "[url=230]...[/url]" jumps to the screen with that number, see `MonitorJumper`.
class HelpContentItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;

  Ptr<Sprite> bg;
  Ptr<Label> label_Content;

 private:
  void followLink(Node*);
};

}  // namespace game
