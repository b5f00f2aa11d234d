// Upgrades that cost building materials: those of the two stores and of the ingredient shop. The player can hand in the
// materials in advance, and pay crystals for missing ones. "Engroy" in the names means "enough".
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/reading/cells.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// "Unit/UpgradeItem": one material, with how many the player has and needs.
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
  bool isFillEnd = false;  // whether it has been handed in

 private:
  int missing() const;
};

// Its template must be a variant of "Unit/Upgrade". A dialog adds its confirm button, writes the three labels and calls
// `showMaterials`.
class UpgradeDialog : public DialogBehaviour {
 public:
  bool isEngroy() const;
  int getNeedCrystal() const;

  void onEvent_OnePull(Node*);  // asks for confirmation, then hands in the materials
  virtual void onEvent_but_confrim(Node*) = 0;
  void onEvent_but_cancel(Node* button) { closeDialog(button); }

  void onCreate() override;

  Ptr<Label> label_Title, label_Condition, label_Lv, label_EffectTitle, label_Effect, label_PullOver;
  List<Ptr<MaterialUpgradeItem>> items;
  Ptr<PellixButtonCurrency> but_pullMaterial;  // shown while something is missing
  Ptr<PellixButton> but_Fill;                  // shown when everything is there

 protected:
  static constexpr int kButtonRow = -221;

  // Sends the request, and refreshes the dialog when the reply arrives.
  virtual void handIn(int agreedCrystals) = 0;
  PellixButtonCurrency* addConfirmForCoins();
  // Shows below the confirm button what is missing: the level, or a material.
  void judge(const Ptr<Node>& confirm, int unlockLv) const;
  void showStoreStep(int steps, int unlockLv, std::optional<int> nextLimit);  // writes the labels of both stores
  void showMaterials(const RewardList& materials, bool areHandedIn);
  bool mayUpgradeOrExplain(int coins, int unlockLv) const;  // if not, a toast says why

 private:
  bool areHandedIn_ = false;
};

}  // namespace game
