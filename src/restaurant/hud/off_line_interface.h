// The dialog in which the receptionist greets the player and tells what was sold while the player was away.
#pragma once
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class LayerModelProxy;
class LayerNodeNew;
class PellixButton;
struct StaffBean;
struct Staff_DialogBean;

class OffLineInterface : public DialogBehaviour {
 public:
  void setSell(int sellMenu, int sellMoney);
  void setCallback(callbackInt call) { callInt = std::move(call); }  // called when the player closes the dialog

  void setdh(const Ref<Staff_DialogBean>& row);  // dh, duihua, "dialogue": lets the receptionist say this line
  void Play(const std::string& fileName, bool loop, bool usePool, float volume);

  void onEvent_butContrim(Node*);
  void clickNullZone(Node* obj) override { onEvent_butContrim(obj); }
  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  Ref<StaffBean> nowppbean;  // the receptionist; null if the player has chosen none
  Ptr<LayerModelProxy> nowren;
  callbackInt callInt;

  // ---- widgets, whose names the template gives
  Ptr<Label> label_Title, label_Desc, label_SellMenu, label_Income;
  Ptr<Label> label_SellMenuCount, label_IncomeCount, timelabel, dhlabel;
  Ptr<PellixButton> butContrim;
  Ptr<LayerNodeNew> layernode;
  Ptr<Node> bg;

 private:
  void act(int motion);
};

}  // namespace game
