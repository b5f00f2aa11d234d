// A girl's wardrobe ("yi": clothes): what was bought for the girl and isn't worn. A tap on a card puts it on at once.
#pragma once
#include "staff/room/clothes/costume_page.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class WuYiNode : public CostumePage {
 public:
  static WuYiNode* getInstance() { return instance.get(); }

  void refresh(const Ref<StaffBean>& staff) override;
  void setCloth(const Ref<DressDefBean>& def);  // null takes everything off
  void setlisttype(int type) override { initStoreList(type + StaffBean::WEAR_CLOTHES); }
  void initStoreList(int type);
  void clearStoreList() { storeGrid->clear(); }

  void onEvent_button(Node* button);

  void onCreate() override;

  Ptr<GridAdapter> storeGrid;
  Ptr<Node> shopbut;

  static inline Ptr<WuYiNode> instance;

 private:
  void outfitAnswered(bool isSaved) override;
};

}  // namespace game
