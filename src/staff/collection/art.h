// The collection: paintings that turn up when the player helps his friends.
#pragma once
#include "defs/rows/items.h"
#include "model/beans/records.h"
#include "staff/cards/picture_viewers.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

namespace NetSender {

void send_GetCollectReward(int id, callbackInt callInt);

}  // namespace NetSender

// What gallery and card share: one painting with its name, and a magnifier that shows it on the whole screen.
class ArtDialog : public DialogBehaviour {
 public:
  void showcg(Node*);

  Ref<P_CollectionBean> bean;

  // ---- named by the template
  Ptr<Label> namelabel;
  Ptr<Picture> icontex;
  Ptr<Node> fdjbut;  // "fangdajing": magnifier
  Ptr<Node> but;
  Ptr<WuCGNode> cgnode;

 protected:
  void prepareViewer(int depthAbove);
  void showPainting(int collectId);
};

// All that he has found. Its `but` opens the card.
class ArtInterface : public ArtDialog {
 public:
  void initlist();
  void setSelectIndex(int index, const Ref<RewardBean>& rewardBean);
  void onEvent_button(Node*);  // claims the reward of the chosen one
  void showartshow(Node*);

  void onStart() override;

  Ref<PomCollect> pombean;

  // ---- named by the template. "kuang": frame; "ling": claim; "lingle": claimed
  Ptr<GridAdapter> grid;
  Ptr<Node> itemObject, selectkuang;
  Ptr<Label> totalnumlabel;
  Ptr<Node> lingbut, linglenode;
  Array<Ptr<RewardItem_Count>> reward;

 private:
  void showClaim();
};

// The card of one painting, also when it has just been found. Its `but` closes it.
class ArtShowInterface : public ArtDialog {
 public:
  void setcid(int id, bool isFirst, bool islook);  // `islook`: from the gallery
  void closeDialog1(Node*);

  void closeDialog(Node* obj) override { closeDialog1(obj); }
  void onStart() override;

  bool isnew = false;
  List<Ref<RewardBean>> rewards;  // what he got in place of one that he has already

  // ---- named by the template
  Ptr<Label> shuominglabel;  // "description"
  Ptr<Node> newnode, titlenode;
};

}  // namespace game
