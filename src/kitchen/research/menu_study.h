// The research screen: the stoves on the left and below, and a card for each dish he knows. Closing only hides it.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class GridAdapter;
class IconGroup;
class IconTable;
class JiaJu;
class MenuViewer;
struct DishBean;

class MenuStudyInteface : public DialogBehaviour {
 public:
  static MenuStudyInteface* getInstance() { return instance.get(); }  // open or hidden
  static void refreshKitchen();                                       // cooks have come or gone

  // ---- what it shows; the id of a tab is its food type less 1
  void setCookStaff(Ptr<JiaJu> stove);
  Ptr<JiaJu> getKitchen() const { return kitchen; }
  void showFoodType(int type);
  void onToggle_TopEvent(int itemId) { switch_MenuType(byte(itemId + 1)); }
  void switch_MenuType(byte type);

  // ---- leaving
  void buyGoods(const Ref<DishBean>& dish);  // tells the listeners
  void onEvent_buttonEnterDev(Node*);        // to the cooking screen

  void onCreate() override;

  Handlers<Ref<DishBean>> OnMenuStudyEvent;
  byte foodType = 1;
  Ptr<Node> TopTab;
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<GridAdapter> uiGrid;
  Ptr<Node> itemObject;
  Ptr<MenuViewer> menuViewer;
  static inline Ptr<MenuStudyInteface> instance;
  Ptr<JiaJu> kitchen;  // for which it was opened

 private:
  void adaptToScreen();
};

}  // namespace game
