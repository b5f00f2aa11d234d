// "Visit/GiveGift": a pack of up to eight gifts and a greeting for a friend, paid with bought crystals.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/text/input.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_attach.h"

namespace game {

struct Mail;
struct RewardBean;
struct UserInfoBean;

class GiveGiftInterface : public DialogBehaviour {
 public:
  static inline Ptr<GiveGiftInterface> instance;
  static GiveGiftInterface* getInstance() { return instance.get(); }

  // ---- called by the code that opens the dialog
  void setFriendId(int friendId);
  void addFreeGift(const Ref<Mail>& mail) { this->mail = mail; }  // the mail that this pack answers
  void setCallback(callbackInt callInt) { this->callInt = std::move(callInt); }

  // ---- the pack
  void addItem(const Ref<RewardBean>& obj);
  void removeItem(const Ref<RewardBean>& obj);
  int getTotalPrice() const;
  void initList();
  void refreshBottom() { but_GiveIn->setPrice(float(getTotalPrice())); }
  void onEvent_but_GiveIn(Node*);

  void uiUpdate() override;
  void closeDialog(Node* obj) override;
  void onCreate() override;
  void onStart() override;

  List<Ref<RewardBean>> beans;
  int friendId = 0, gender = 0;
  Ref<UserInfoBean> info;
  Ref<Mail> mail;
  callbackInt callInt;
  Ptr<PellixButtonCurrency> but_GiveIn;

  // ---- set by the template
  Ptr<Label> label_BoughtCrystal;
  Ptr<Node> item;
  Ptr<GridAttach> grid;
  Ptr<TextInput> input;

 private:
  void addRow(const Ref<RewardBean>& gift);
};

// A gift in the pack, or the empty place for the next one.
class GiveGiftItem : public GridItem {
 public:
  void setBean(const Ref<RewardBean>& def);
  void onEvent_but_Add(Node*);
  void onEvent_but_Reduce(Node*);

  Ref<RewardBean> def;

  // ---- set by the template
  Ptr<Label> label_Title, Label_Count;
  Ptr<Node> but_Add, but_Reduce;
  Ptr<UIDovPlayer> paintNode;
};

}  // namespace game
