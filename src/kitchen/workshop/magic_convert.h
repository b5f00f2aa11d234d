// The cauldron, which smelts one recipe at a time. The server knows which one, and when it is done.
#pragma once
#include "kitchen/workshop/magic_dialog.h"
#include "kitchen/workshop/workshop_requests.h"

namespace game {

class PellixButtonCurrency;

class MagicDialogConvert : public MagicPanel {
 public:
  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ptr<PellixButton> but_matlting, but_finish;  // begins a smelt; collects it
  Ptr<PellixButtonCurrency> but_AddSpeed;
  Ptr<Label> label_Time;
  bool isShowFinishAni = false;  // true from collecting the product until it is confirmed

 private:
  void collect(void (*send)(callbackInt, callbackRewards));
  void reveal(const Ref<RewardBean>& product);
  void listen();
  void onActionOver(const std::string& action);
  void confirm();
  void rest();
};

}  // namespace game
