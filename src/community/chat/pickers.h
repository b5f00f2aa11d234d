// The two dialogs in which the player picks something for a chat line: an emoji, or the girl whose pieces are needed.
#pragma once
#include "api/chat.h"
#include "defs/reward_bean.h"
#include "engine/text/input.h"
#include "engine/text/label.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct EmojiDialogItem_Data : GridItem_Data {
  std::string key, value;  // the code that stands for the emoji in a text, and its sprite
};

class EmojiDialogItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_clickItem(Node*);

  Ptr<Sprite> sprite;
  Ref<EmojiDialogItem_Data> temp;
};

class EmojiDialog : public DialogBehaviour {
 public:
  static inline Ptr<EmojiDialog> instance;
  static EmojiDialog* getInstance() { return instance.get(); }

  void setCallbackEmoji(std::function<void(const std::string& key)> callObj) { callObjEmoji = std::move(callObj); }
  void initList();
  void event_Select(const std::string& key);
  void onCreate() override;

  Ptr<GridAdapter> gridAdapter;
  Ptr<Node> obj_Item;
  Ptr<Sprite> atlas;  // any sprite of the emoji's atlas
  std::function<void(const std::string& key)> callObjEmoji;
};

class ChatRequestPieceDialog : public DialogBehaviour {
 public:
  void init();
  void setSelectIndex(int index, const Ref<RewardBean>& piece);
  void onEvent_Send(Node* button);

  void onCreate() override;
  void onStart() override;

  Ref<RewardBean> rewardBean;
  Ptr<Label> Label_Title;
  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item;
  Ptr<TextInput> input;
  Ptr<PellixButton> but_AutoPick;  // sends the request
  // A colour code that the keyboard may put before the text. It is removed before sending.
  std::string colorDefulat = "[575757]";
};

}  // namespace game
