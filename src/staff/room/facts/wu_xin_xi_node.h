// A girl's page of facts ("xinxi": information): her profile, her lines, her pictures and her stories. Three toggles
// choose how the girl herself is shown.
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
  void refreshlist();  // called when a story has ended
  void initBuyList();  // fills the list of the girl's stories
  // Returns only the stories of this girl.
  List<Ref<StaffStoryLockBean>> initC_OrderDef(const List<Ref<StaffStoryLockBean>>& stories) const;

  void onEvent_button(Node* button);  // buttons that open and close the stories
  void onEvent_buttonnew(Node* button);

  void onCreate() override;
  void onStart() override;

  // ---- set by the template
  Ptr<Toggle> typecheck0, typecheck1, typecheck2;  // the tabs, and ...
  Ptr<Node> node0, node1, node2;                   // ... their contents: profile, lines, pictures
  List<Ptr<Label>> xxlabels;
  Ptr<Label> xxlabel1, xxlabel2;  // the name of the girl's voice actor, over the two lists
  Ptr<GridAdapter> grid, grid1;
  Ptr<Node> itemObject, itemObject1;

  // The girl as a moving figure; as a still picture; as the picture after her awakening.
  Ptr<Toggle> typecheck00, typecheck11, typecheck22;
  Ptr<Node> fangdajingbut;  // "magnifier"

  Ptr<Node> jqbut, hongdian;  // "juqing": the girl's stories
  Ptr<Node> jglistnode, tipqxbut, tipqxbigbut;
  Ptr<GridAdapter> storyGrid;
  Ptr<Node> storyItem;

  Ptr<Node> huanrenbut, cangrenbut, canguibut, canguibut1;  // as in `WuMenuNode`
  Ptr<Node> leftnode, rightnode, rightbg, rightbg1;
  Ptr<Node> rightkuai01, rightkuai02;  // "kuai": the blocks under `xxlabel1` and `xxlabel2`

  Ref<StaffBean> staffBean;
  Ptr<Node> titlenode;

  static inline int backtowhere = 0;  // where "back" leads: the girl's menu, or else the album

 private:
  void goBack();
  void adaptToScreen();
  static void standOnEdge(Sprite& ornament, const Sprite& sheet);
  void showTab(const Ptr<Node>& content);
  void showProfile();
  void listLines();
  void listPictures();
  void showGirl();
  void showStoryDot();
  void toggleButtons();
};

}  // namespace game
