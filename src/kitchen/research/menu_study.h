// The research screen: the stoves on the left and below, and a card for each dish that the player knows. Closing only
// hides it.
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
  static MenuStudyInteface* getInstance() { return instance.get(); }  // also returns a hidden screen
  static void refreshKitchen();                                       // called when cooks have come or gone

  // ---- what it shows. The id of a tab is its food type - 1.
  void setCookStaff(Ptr<JiaJu> stove);
  Ptr<JiaJu> getKitchen() const { return kitchen; }
  void showFoodType(int type);
  void onToggle_TopEvent(int itemId) { switch_MenuType(byte(itemId + 1)); }
  void switch_MenuType(byte type);

  // ---- leaving
  void buyGoods(const Ref<DishBean>& dish);  // calls the handlers, then closes the screen
  void onEvent_buttonEnterDev(Node*);        // switches to the cooking screen

  void onCreate() override;

  Handlers<Ref<DishBean>> OnMenuStudyEvent;
  byte foodType = 1;  // `MenuDef::cakes`
  Ptr<Node> TopTab;
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<GridAdapter> uiGrid;
  Ptr<Node> itemObject;
  Ptr<MenuViewer> menuViewer;
  static inline Ptr<MenuStudyInteface> instance;
  Ptr<JiaJu> kitchen;  // the stove for which the screen was opened

 private:
  void adaptToScreen();
};

}  // namespace game
