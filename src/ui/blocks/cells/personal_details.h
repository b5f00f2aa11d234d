// "PersonalDetails": a player's picture, name, level and counts. It is used on the card of any player and in the
// player's own settings.
#pragma once
#include "api/callback.h"
#include "engine/text/label.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct UserInfo;

class PersonalDetails : public GridItem {
 public:
  void setUserInfo(const Ref<UserInfo>& shown);
  void setAvaterData(const Ref<Avatar>& picture, int rectId);  // the caller has to release the picture
  void refreshSelfIcon();
  void addClickHead(callbackInt call) { callInt = std::move(call); }

  void onEvent_ClickHead(Node*);
  void onEvent_ReviseName(Node*);
  void onEvent_CheckInfo(Node*);
  void onEvent_TakeBlock(Node*);
  void onEvent_TakeJuBao(Node*);  // "jubao": to report

  void onCreate() override;
  void uiUpdate() override;

  Ref<UserInfo> bean;
  Ptr<HeadIcon> userHeadTex;
  Ptr<Label> label_Nick, label_Lv, label_Vip;
  Ptr<Label> label_todayVisit, label_follow, label_Fans;
  Ptr<Label> label_todayVisit_Tip, label_follow_Tip, label_Fans_Tip;
  Ptr<Node> obj_TakeBlock, obj_TakeJuBao;
  Ptr<Node> sex_Girl, sex_Boy;
  Ptr<Node> reviseObj, checkInfo;
  Ref<Avatar> avater;
  callbackInt callInt;  // called when the picture was tapped

 private:
  bool isOwn() const;
  void showCounts(int visitors, int follows, int fans);
  void showPerson(const std::string& name, int gender, bool showsGender);
  void showLevels();
};

}  // namespace game
