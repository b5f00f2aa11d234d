// The collection: paintings that the player can find when helping friends.
#pragma once
#include "defs/rows/items.h"
#include "model/beans/records.h"
#include "staff/cards/picture_viewers.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

namespace NetSender {

void send_GetCollectReward(int id, callbackInt callInt);

}  // namespace NetSender

// Base of the gallery and the card: one painting with its name, and a magnifier button that shows it on the whole
// screen.
class ArtDialog : public DialogBehaviour {
 public:
  void showcg(Node*);

  Ref<P_CollectionBean> bean;

  // ---- set by the template
  Ptr<Label> namelabel;
  Ptr<Picture> icontex;
  Ptr<Node> fdjbut;  // "fangdajing": magnifier
  Ptr<Node> but;
  Ptr<WuCGNode> cgnode;

 protected:
  void prepareViewer(int depthAbove);
  void showPainting(int collectId);
};

// The gallery of all paintings that the player has found. Its button `but` opens the card.
class ArtInterface : public ArtDialog {
 public:
  void initlist();
  void setSelectIndex(int index, const Ref<RewardBean>& rewardBean);
  void onEvent_button(Node*);  // claims the reward of the selected painting
  void showartshow(Node*);

  void onStart() override;

  Ref<PomCollect> pombean;

  // ---- set by the template. "kuang": frame; "ling": claim; "lingle": claimed
  Ptr<GridAdapter> grid;
  Ptr<Node> itemObject, selectkuang;
  Ptr<Label> totalnumlabel;
  Ptr<Node> lingbut, linglenode;
  Array<Ptr<RewardItem_Count>> reward;

 private:
  void showClaim();
};

// The card of one painting. It also opens when a painting has just been found. Its button `but` closes it.
class ArtShowInterface : public ArtDialog {
 public:
  void setcid(int id, bool isFirst, bool islook);  // `islook`: opened from the gallery
  void closeDialog1(Node*);

  void closeDialog(Node* obj) override { closeDialog1(obj); }
  void onStart() override;

  bool isnew = false;
  List<Ref<RewardBean>> rewards;  // what the player got instead of a painting found before
  Ref<BasePoolDat> popUp;         // null if the card was opened from the gallery

  // ---- set by the template
  Ptr<Label> shuominglabel;  // "description"
  Ptr<Node> newnode, titlenode;
};

}  // namespace game
