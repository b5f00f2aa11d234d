// The book of special guests ("customs"): a list of their faces, and a page for the chosen one. Guests whom the player
// hasn't won yet are shown as question marks.
#pragma once
#include "defs/rows/stories.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/ui_help.h"

namespace game {

class APaintNodeSkel;
class Grid;
class HeartShow1;
class Label;
class UIDovPlayer;
struct PomCustomer;

struct CustomItem_Data : GridItem_Data {
  Ref<Staff_CustomerBean> defbean;
  Ref<PomCustomer> pomcustom;
};

class CustomItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override { setMenuDef(data.as<CustomItem_Data>()); }
  void setMenuDef(const Ref<CustomItem_Data>& def);
  void onEvent_butDo(Node*);
  void onCreate() override;

  Ptr<UIDovPlayer> player, cai;                                 // the guest's face, and her favourite dish
  Array<Ptr<UIDovPlayer>> heicai = Array<Ptr<UIDovPlayer>>(4);  // hei, "black": the outline of the dish
  Ptr<Node> tounode, cainode;
  Ptr<HeartShow1> xin;  // hearts
  Ref<Staff_CustomerBean> defbean;
  Ref<PomCustomer> pomcustom;
  Ref<CustomItem_Data> itembean;

 private:
  void addPictures();
};

class CustomShow : public Component {
 public:
  void setDef(const Ref<CustomItem_Data>& entry);
  void onEvent_butDo(Node*);  // tells the guest's story again
  void onEvent_Icon(Node* obj, bool pressed);

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  Ptr<UIDovPlayer> cai;
  Ptr<Label> namelabel;
  Ptr<HeartShow1> xin;
  Ptr<Node> but, obj_Star, cainode;
  Ptr<Node> bgguang, bgpan;  // the background behind the guest, and the light on it
  Ptr<APaintNodeSkel> paintnode;
  Ptr<Grid> grid;  // icons of the guest's favourite themes
  Ref<Staff_CustomerBean> bean;
  Ref<CustomItem_Data> itembean;

 private:
  void showFigure();
  void showDish();
  void showThemes();
};

class CustomInterface : public DialogBehaviour {
 public:
  void refresh();
  // Returns the guests with those first whom the player has won.
  static Rows<Staff_CustomerBean> SortOder(const Rows<Staff_CustomerBean>& datas);
  void setselectcustom(const Ref<CustomItem_Data>& bean, Node* obj);
  void closeDialog1(Node*);
  void onCreate() override;

  static inline Ptr<CustomInterface> instance;
  Ptr<CustomShow> customshow;
  // Id of the guest whose tasks open when the book closes; -1 for none.
  int tanrenwuid = -1;
  Ptr<GridAdapter> grid;
  Ptr<Node> itemObject;
  Ptr<Node> selectkuang;  // kuang: the frame around the chosen guest
  Ref<Staff_CustomerBean> selectbean;
};

}  // namespace game
