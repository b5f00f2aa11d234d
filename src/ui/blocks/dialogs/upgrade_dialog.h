// Upgrades that take building materials: of the two stores and the ingredient shop. The materials can be handed in
// beforehand, with crystals for those that are missing. "Engroy" is the game's own spelling of "enough".
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/reading/cells.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// "Unit/UpgradeItem": one material, with what the player has of it and what it takes.
class MaterialUpgradeItem : public Component {
 public:
  void setRewardBean(const Ref<RewardBean>& material, bool isHandedIn);
  bool isEngroy() const { return missing() == 0; }
  int pullNeedCrystal() const;

  void onCreate() override;

  Ptr<Node> obj_Count, obj_Finish;
  Ptr<Label> label_Count;
  Ptr<UIDovPlayer> player;
  Ref<RewardBean> bean;
  bool isFillEnd = false;  // it has been handed in

 private:
  int missing() const;
};

// On a variant of "Unit/Upgrade". A dialog adds its confirm button, writes the three labels and calls `showMaterials`.
class UpgradeDialog : public DialogBehaviour {
 public:
  bool isEngroy() const;
  int getNeedCrystal() const;

  void onEvent_OnePull(Node*);  // asks, then hands the materials in
  virtual void onEvent_but_confrim(Node*) = 0;
  void onEvent_but_cancel(Node* button) { closeDialog(button); }

  void onCreate() override;

  Ptr<Label> label_Title, label_Condition, label_Lv, label_EffectTitle, label_Effect, label_PullOver;
  List<Ptr<MaterialUpgradeItem>> items;
  Ptr<PellixButtonCurrency> but_pullMaterial;  // while something is missing
  Ptr<PellixButton> but_Fill;                  // when all is there

 protected:
  static constexpr int kButtonRow = -221;

  virtual void handIn(int agreedCrystals) = 0;  // sends the request, and fills the dialog anew at its answer
  PellixButtonCurrency* addConfirmForCoins();
  // Tells below it what is missing: the level, or a material.
  void judge(const Ptr<Node>& confirm, int unlockLv) const;
  void showStoreStep(int steps, int unlockLv, std::optional<int> nextLimit);  // the labels of both stores
  void showMaterials(const RewardList& materials, bool areHandedIn);
  bool mayUpgrade(int coins, int unlockLv) const;  // if not, the player has been told why

 private:
  bool areHandedIn_ = false;
};

}  // namespace game
