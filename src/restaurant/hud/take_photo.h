// Photo mode: the restaurant stands still in a viewfinder, and its picture becomes a card that can be shared. The first
// letters of the fields name their page: zx, the viewfinder; jp, the card; fx (fenxiang), sharing.
#pragma once
#include "engine/draw/picture.h"
#include "engine/scene/routine.h"
#include "engine/text/input.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class Camera;
struct Avatar;

class TakePhotoInteface : public DialogBehaviour {
 public:
  static inline bool runflag = false;  // photo mode is open, and the map ignores taps
  static inline std::string mastring;  // ma, "code": the code that invites a friend

  // ---- zooming; "out" draws the restaurant larger
  void onEvent_Node_Cap_ZoomOut(Node*);
  void onEvent_Node_Cap_ZoomIn(Node*);

  // ---- from the shutter to the card
  void onEvent_Node_Cap_ZoomTakePhoto(Node*);
  Routine doTakePhoto();
  Routine fenxiang(Ref<Texture> photo);
  void onEvent_FenXiang(Node*);

  void onEvent_Node_Cap_ZoomClose(Node*);
  void onCreate() override;
  void onFrame() override;
  void onDestroy() override { giveRestaurantBack(); }

  Ptr<Node> otherroot;  // the stage on which the card is composed
  Ref<Avatar> avatar;
  Ptr<ImgNode> imgNode;

  // ---- widgets, set by the template. p0, p1: two opposite corners; shan: flash; tu: picture; lihui: the girl
  Ptr<Node> zxroot, obj_ZoomOut, obj_ZoomIn, obj_ZoomTakePhoto, obj_ZoomClose, zxp0, zxp1, zxshan;
  Ptr<Node> jproot, jpp0, jpp1;
  Ptr<Picture> jpbg0, jpbg1, jplihui, jplogo, jpma, jptu0, jptu1, jptx, jpname;
  Ptr<Label> jpnamelabel, jpmalabel, jpmaonamelabel, jpcvlabel;
  Ptr<Node> fxroot, fxbut, fxclosebut;
  Ptr<Picture> fxtu;
  Ptr<TextInput> fxinput;

 private:
  void setUpStage();
  void signCard();
  void giveRestaurantBack();
  Routine flash();
  void fillCard(const Ref<Texture>& photo);
  Pixels renderCard();
  void emptyCard();

  Ptr<Camera> stageCamera_;
  bool hasRestaurant_ = false;
};

}  // namespace game
