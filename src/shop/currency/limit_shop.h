// The mystic shop: a few goods that the server chooses. Each can be bought once. New goods come after a while, or at
// once for crystals.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/shops.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "model/beans/belongings/shops.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class LimitShopInteface : public DialogBehaviour {
 public:
  static inline Ptr<LimitShopInteface> instance;
  static LimitShopInteface* getInstance() { return instance.get(); }

  // As in the server's last reply.
  static inline List<Ref<PomMysticShopItem>> itemList;
  static inline int64_t nextTime = 0;

  void initList();
  void onEvent_clickReflush(Node*);
  void closeDialog(Node* obj) override;

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ptr<Label> label_Tip, label_Time;
  Ptr<Grid> grid;
  Ptr<Node> item;  // template
  Ptr<Picture> tex_Role;
  bool isRefreshList = false;  // false from when the time runs out until the new list arrives
};

class LimitItem : public Component {
 public:
  void setMysticShopDefBean(const Ref<PomMysticShopItem>& offer);
  void onEvent_but_Click(Node*);

  void onCreate() override;

  Ref<PomMysticShopItem> shopItem;
  Ref<MysticShopDefBean> shopDef;
  Ref<RewardBean> rewardBean;
  Ptr<Label> label_Title, label_Count, label_Price, labelType;
  Ptr<Node> obj_Finish, obj_Icon_Coins, obj_Icon_Crystal, obj_Icon_Friend;
  Ptr<UIDovPlayer> paintNode;

 private:
  int price() const;
};

}  // namespace game
