// The host's take-out orders, "TakeOut/VisitTakeOut". The player can supply items for which the host asks for help.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/lists/grid_attach.h"

namespace game {

struct PomTakeoutOrderBean;

class VisitTakeOutInterface : public DialogBehaviour {
 public:
  static inline Ptr<VisitTakeOutInterface> instance;
  static VisitTakeOutInterface* getInstance() { return instance.get(); }
  static void refreshTakeOut();

  // `freshen` keeps the chosen order selected, even if its index has changed.
  void setLeft_TakeOut(bool freshen);
  void setTakeOutIndex(int index, bool freshen);
  void setRight_TakeOutMenu(const Ref<PomTakeoutOrderBean>& bean);
  void onEvent_buttonClose(Node* obj) { closeDialog(obj); }

  void onCreate() override;
  void onStart() override;

  List<Ref<PomTakeoutOrderBean>> listBean;
  Ref<PomTakeoutOrderBean> curBean;
  List<Ptr<Node>> takeOutList;

  // ---- set by the template
  Ptr<Label> label_NoOrder;
  Ptr<Node> rectSprite, siteItem;
  Ptr<GridAttach> siteItemGrid;
  Ptr<GridAdapter> menuGrid;

 private:
  int findChosenAgain(int otherwise) const;
};

}  // namespace game
