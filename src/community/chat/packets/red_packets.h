// Red packets ("hongbao"): a player puts bought crystals into the chat, and the first players who click get a share
// each.
#pragma once
#include "api/chat.h"
#include "engine/text/input.h"
#include "protocol/chat.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

namespace NetSender {
void send_getHongbaoResult(const Ref<ChatRecordBean>& bean);  // shows the result, too
}

// The dialog for filling a red packet.
class HongBaoDialog : public DialogBehaviour {
 public:
  enum Page { equalShares, luckyShares };

  void initTab();
  void showPage(int page);
  void uiUpdate() override;
  void onEvent_Send(Node*);
  void onCreate() override;

  int index = equalShares;
  Ptr<IconTable> iconTable;
  Ptr<Node> iconItem;
  Ptr<TextInput> input_Count, input_Price, input_Word;
  Ptr<Label> label_Crystal, label_PriceTitle, label_PriceTip;
  Ptr<PellixButtonCurrency> butPrice;

 private:
  struct Typed {
    int count = 0, price = 0;
    int64_t total = 0;
  };
  Typed typed() const;
  std::string objectionTo(const Typed& packet) const;  // why the packet can't be sent; empty if it can
};

// Shows the share that the player has just got.
class HongbaoShowDialog : public DialogBehaviour {
 public:
  void setInfo(const Ref<ChatRecordBean>& packet, const List<Ref<RewardBean>>& rewardBean);
  void onEvent_ClickDetails(Node* button);
  void onCreate() override { setShowAnim(true); }

  Ref<ChatRecordBean> bean;
  Ptr<Label> label_Name, label_Content, label_Crystal, label_CrystalFlag;
  Ptr<HeadIcon> headIcon;

 private:
  void placeShare();
};

struct Chat_HongBaoListDialogItem_Data : GridItem_Data {
  Ref<HongbaoRecBean> recBean;
  Ref<UserInfo> userInfo;
  bool isLuckKing = false;  // got the largest share of a lucky packet, and none is left
};

class Chat_HongBaoListDialogItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_ClickVisit(Node*);

  Ref<Chat_HongBaoListDialogItem_Data> temp;
  Ptr<Node> obj_BG0, obj_BG1, obj_LuckFlag;
  Ptr<Label> label_Name, label_Count;
  Ptr<HeadIcon> headIcon;
};

// Lists who got which share of a packet.
class Chat_HongBaoListDialog : public DialogBehaviour {
 public:
  void initList(const Ref<ChatRecordBean>& packet, const Ref<GetHongbaoResultResponse>& response);
  void onCreate() override;

  Ref<ChatRecordBean> bean;
  Ptr<Label> label_Name, label_Crystal, label_Info;
  Ptr<HeadIcon> headIcon;
  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item;
};

}  // namespace game
