// The blocks below chat lines that offer or ask for something. Each has a template "Chat/T_...".
#pragma once
#include "anim/ui_dov_player.h"
#include "model/beans/messages/chat.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/progress.h"

namespace game {

struct StaffBean;

class ChatBlock : public Component {
 public:
  virtual void setBean(const Ref<ChatRecordBean>& line) {}
  Ref<ChatRecordBean> bean;
};

// ---- work at take-out counters

class ChatItem_Normal_Vending : public Component {
 public:
  void setChatVender(const Ref<ChatRecordBean>& line, const Ref<ChatVenderBean>& counter);
  void onEvent_Click(Node* obj);
  void onFrame() override { obj_Expried->setActive(venderBean && venderBean->isExpired); }

  Ptr<UIDovPlayer> paintNode;
  Ptr<Node> obj_Expried;
  Ref<ChatRecordBean> recordBean;
  Ref<ChatVenderBean> venderBean;
};

class ChatItem_Normal_TWork : public ChatBlock {
 public:
  void setBean(const Ref<ChatRecordBean>& line) override;
  void onStart() override;

  Ptr<Node> obj_vend;
};

// ---- goods of a stall

class ChatItem_Normal_Menu : public Component {
 public:
  void setGood(const Ref<PomMarketItem>& good);

  Ptr<UIDovPlayer> pl;
  Ptr<Label> label_Count;
  Ref<PomMarketItem> goodsBean;
};

class ChatItem_Normal_TSell : public ChatBlock {
 public:
  void setBean(const Ref<ChatRecordBean>& line) override;
  void onEvent_Buy(Node* obj);

  Ptr<Label> but_Label;
  Ptr<ChatItem_Normal_Menu> mainMenu;
};

// ---- a family member's request for pieces of a girl

class ChatItem_Normal_Request : public ChatBlock {
 public:
  static inline const Array<std::string> qualityBg = {"chengjiu_tongyongkuang", "yin", "lv", "lan", "zi", "jin"};

  void setBean(const Ref<ChatRecordBean>& line) override;
  void onEvent_Give(Node* obj);
  void onFrame() override;

  Ptr<Label> label_Tip, label_Expred;
  Ptr<Sprite> sprite_BG;
  Ptr<UIDovPlayer> player;
  Ptr<UIProgressNormal> progress;
  Ptr<Node> obj_Expred, obj_Request;
};

// ---- a red packet

class ChatItem_Normal_Hb : public ChatBlock {
 public:
  void setBean(const Ref<ChatRecordBean>& line) override;
  void onEvent_Grab(Node* obj);
  void onFrame() override;

  Ptr<Node> obj_HB_Opened, obj_HB_noOpen;
  Ptr<Label> label_HB_Label;
  Ref<ChatRecordBean> recordBean;
};

// ---- a family that seeks members

class ChatItem_Normal_Family : public ChatBlock {
 public:
  void setBean(const Ref<ChatRecordBean>& line) override;
  void onEvent_Request(Node* obj);

  Ptr<Label> label_Name, label_Intro;
  Ptr<PellixButton> but_Request;
};

}  // namespace game
