// Her page of facts ("xinxi"): who she is, her lines, her pictures and her stories; and how she herself is shown.
#pragma once
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "staff/room/wu_page.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct StaffStoryLockBean;

class WuXinXiNode : public WuPage {
 public:
  void refresh(const Ref<StaffBean>& staff) override;
  void refreshlist();                                                                                // after a story
  void initBuyList();                                                                                // her stories
  List<Ref<StaffStoryLockBean>> initC_OrderDef(const List<Ref<StaffStoryLockBean>>& stories) const;  // hers among them

  void onEvent_button(Node* button);  // those of the stories
  void onEvent_buttonnew(Node* button);

  void onCreate() override;
  void onStart() override;

  // ---- named by the template
  Ptr<Toggle> typecheck0, typecheck1, typecheck2;  // tabs ...
  Ptr<Node> node0, node1, node2;                   // ... for her profile, her lines, her pictures
  List<Ptr<Label>> xxlabels;
  Ptr<Label> xxlabel1, xxlabel2;  // her voice, over the two lists
  Ptr<GridAdapter> grid, grid1;
  Ptr<Node> itemObject, itemObject1;

  Ptr<Toggle> typecheck00, typecheck11, typecheck22;  // she moves; her still picture; the awakened one
  Ptr<Node> fangdajingbut;                            // "magnifier"

  Ptr<Node> jqbut, hongdian;  // "juqing": her stories
  Ptr<Node> jglistnode, tipqxbut, tipqxbigbut;
  Ptr<GridAdapter> storyGrid;
  Ptr<Node> storyItem;

  Ptr<Node> huanrenbut, cangrenbut, canguibut, canguibut1;  // as in her menu
  Ptr<Node> leftnode, rightnode, rightbg, rightbg1;
  Ptr<Node> rightkuai01, rightkuai02;  // "kuai": the blocks under `xxlabel1` and `xxlabel2`

  Ref<StaffBean> staffBean;
  Ptr<Node> titlenode;

  static inline int backtowhere = 0;  // her menu; else the album

 private:
  void goBack();
  void adaptToScreen();
  static void standOnEdge(Sprite& ornament, const Sprite& sheet);
  void showTab(const Ptr<Node>& content);
  void showProfile();
  void listLines();
  void listPictures();
  void showHer();
  void showStoryDot();
  void toggleButtons();
};

}  // namespace game
