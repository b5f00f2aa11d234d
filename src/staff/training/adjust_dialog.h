// The dialog in which the player distributes a girl's free points among cooking, speed and charm, or takes all of them
// back.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// "Server" in the names means speed.
class StaffAdjustProDialog : public DialogBehaviour {
 public:
  void setInfo(const Ref<StaffBean>& staff);

  // ---- taps
  void onEvent_AddCook(Node*) { change(addCook, 1); }
  void onEvent_AddServer(Node*) { change(addSpeed, 1); }
  void onEvent_AddCharm(Node*) { change(addCharm, 1); }
  void onEvent_ReduceCook(Node*) { change(addCook, -1); }
  void onEvent_ReduceServer(Node*) { change(addSpeed, -1); }
  void onEvent_ReduceCharm(Node*) { change(addCharm, -1); }
  void onEvent_MaxCook(Node*) { placeAll(addCook); }
  void onEvent_MaxSpeed(Node*) { placeAll(addSpeed); }
  void onEvent_MaxCharm(Node*) { placeAll(addCharm); }
  void onEvent_AutoAdjust(Node*);  // distributes the points in proportion to the girl's talents
  void onEvent_RestPoint(Node*);
  void onEvent_Contrim(Node*);

  void onCreate() override;

  Ref<StaffBean> staffBean;
  int remainPoint = 0;                          // free points when the dialog opened
  int addCook = 0, addSpeed = 0, addCharm = 0;  // not confirmed yet; together at most `remainPoint`

  Ptr<Label> label_RemainPoint, label_CookAdd, label_SpeedAdd, label_CharmAdd;
  Ptr<Sprite> sprite_AddCook, sprite_ReduceCook, sprite_maxCook;
  Ptr<Sprite> sprite_AddSpeed, sprite_ReduceSpeed, sprite_maxSpeed;
  Ptr<Sprite> sprite_AddCharm, sprite_ReduceCharm, sprite_maxCharm;

 private:
  using Tap = void (StaffAdjustProDialog::*)(Node*);
  Sprite* bindButton(const char* path, Tap tap);
  Sprite* bindRepeating(const char* path, Tap tap);
  int pending() const { return addCook + addSpeed + addCharm; }
  void change(int& points, int by);
  void placeAll(int& points);
  void refresh();
};

}  // namespace game
