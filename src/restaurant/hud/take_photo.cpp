#include "restaurant/hud/take_photo.h"

#include "api/feedback.h"
#include "api/friends.h"
#include "api/main_screen.h"
#include "api/restaurant.h"
#include "api/settings.h"
#include "common/installation.h"
#include "community/visits/visit_screen.h"
#include "defs/numbers/statics.h"
#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/draw/camera.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/hud/party_time.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

TakePhotoInteface* UIHelp::showTakePhoto() { return open<TakePhotoInteface>("Unit/TakePhoto", false); }
bool MainScreen::isTakingPhoto() { return TakePhotoInteface::runflag; }
void MainScreen::setInviteCode(const std::string& code) { TakePhotoInteface::mastring = code; }

static std::string pathOfCard() { return PellixStatic::mainResourcePath + "/Screenshot.png"; }

// ---- opening and closing

static void setPosing(bool posing) {
  TakePhotoInteface::runflag = posing;
  const std::initializer_list<Component*> screens = {GameUIInteface::getInstance(), VisitUIInteface::getInstance()};
  for (const Component* buttons : screens)
    if (buttons) buttons->node->setActive(!posing);
  if (MapLayer* map = MapLayer::shown()) map->setpeoplestop1(posing, true);
  if (MapLayer::own()) NetSender::sendWhereabouts(!posing);
}

void TakePhotoInteface::onCreate() {
  setUpStage();
  signCard();
  for (const Ptr<Node>& button : {obj_ZoomOut, obj_ZoomIn, obj_ZoomTakePhoto, fxbut, fxclosebut})
    SoundEventer::add_But_ClickSound(button.get());
  Friends::closeAtOnce();
  hasRestaurant_ = true;
  setPosing(true);
  zxroot->setActive(true);
  fxroot->setActive(false);
}

void TakePhotoInteface::setUpStage() {
  otherroot = ResManager::getGameObject("allpre", "otherroot");
  const Vec3 place = otherroot->position();
  otherroot->setPosition({-place.x, -place.y, place.z});
  stageCamera_ = otherroot->child<Camera>("Camera");
  stageCamera_->depth = 0;  // this camera only draws the card into a texture, never on the screen
  otherroot->get<Panel>()->setDepth(0);
  jproot->setParent(otherroot.get());
  jproot->setScale(1);
  jproot->setActive(true);
}

void TakePhotoInteface::signCard() {
  constexpr int kNameStyle = 24;
  UserBean& user = *UserBean::own();
  UIUntils::setLabelEffect(jpnamelabel.get(), kNameStyle);
  jpnamelabel->setText(user.getNickName());
  jpmalabel->setText(mastring);
  avatar = user.getAvatar(user.getAvatar());
  imgNode = jptx->node->ensure<ImgNode>();
  imgNode->setImageNodeData(avatar->getImage());
}

// Ends photo mode, in whichever way the dialog is closed. Otherwise the map would go on ignoring taps, and the main
// screen's timed jobs would stand still.
void TakePhotoInteface::giveRestaurantBack() {
  if (!hasRestaurant_) return;
  hasRestaurant_ = false;
  stopAll(this);  // a card that is still being made needs the stage, which is destroyed here
  if (otherroot) destroy(otherroot.get());
  setPosing(false);
}

void TakePhotoInteface::onEvent_Node_Cap_ZoomClose(Node* obj) {
  giveRestaurantBack();
  closeDialog(obj);
}

// ---- zooming

void TakePhotoInteface::onEvent_Node_Cap_ZoomOut(Node*) { MapLayer::shown()->camera.setsuofang(1); }
void TakePhotoInteface::onEvent_Node_Cap_ZoomIn(Node*) { MapLayer::shown()->camera.setsuofang(-1); }

void TakePhotoInteface::onFrame() {
  // The player's picture may have been loaded only now.
  if (imgNode && avatar) imgNode->setImageNodeData(avatar->getImage());
}

// ---- the photo

void TakePhotoInteface::onEvent_Node_Cap_ZoomTakePhoto(Node*) {
  // Cancels an earlier photo, which would otherwise show the flash of this one.
  stopAll(this);
  start(this, flash());
}

Routine TakePhotoInteface::flash() {
  constexpr float kPause = 0.05f, kUp = 0.15f, kDown = 0.1f;
  zxshan->setActive(true);
  zxshan->get<Picture>()->setAlpha(0);
  for (const auto& [alpha, duration] : {std::pair(1.0f, kUp), std::pair(0.0f, kDown)}) {
    const Ptr<AlphaTween> fading = tween<AlphaTween>(zxshan.get(), duration, alpha);
    fading->delay = kPause;
    co_await until([fading] { return fading->progress() >= 1; });
  }
  zxshan->setActive(false);
  co_await doTakePhoto();
}

static Rect pixelsBetween(const Camera& camera, const Ptr<Node>& corner, const Ptr<Node>& opposite) {
  const Vec2 from = camera.toScreen(corner->worldPosition());
  const Vec2 to = camera.toScreen(opposite->worldPosition());
  return {std::trunc(from.x), std::trunc(from.y), std::trunc(std::abs(to.x - from.x)),
          std::trunc(std::abs(to.y - from.y))};
}

// Hides everything that lies over the room, for the one frame in which the photo is taken. Banners and toasts don't
// belong in the photo; a party's light does.
class NoticesHidden {
 public:
  explicit NoticesHidden(const Node* photographer) {
    for (const Node* root : {UIHelp::getUIRoot(), UIHelp::getTopRoot()})
      for (Node* notice : root->children())
        if (notice != photographer && notice->active() && !notice->get<PartyTime>()) hidden_.emplace_back(notice);
    for (const Ptr<Node>& notice : hidden_) notice->setActive(false);
  }
  ~NoticesHidden() {
    for (const Ptr<Node>& notice : hidden_)
      if (notice) notice->setActive(true);
  }

 private:
  std::vector<Ptr<Node>> hidden_;
};

Routine TakePhotoInteface::doTakePhoto() {
  co_await frames(1);
  const Rect finder = pixelsBetween(*Camera::current(), zxp0, zxp1);
  const auto taken = [this](const Ref<Record>& photo) {
    SoundEventer::play("camera");
    start(this, fenxiang(photo.as<Texture>()));
  };
  const NoticesHidden notices(node.get());
  co_await PlatformTools::CutScreenCapture(int(finder.x), int(finder.y), int(finder.width), int(finder.height), "",
                                           taken, {});
}

// ---- the card

Routine TakePhotoInteface::fenxiang(Ref<Texture> photo) {
  co_await frames(1);
  fillCard(photo);
  co_await frames(1);
  Pixels card = renderCard();
  emptyCard();
  const bool isSaved =
      Files::makeFolders(PellixStatic::mainResourcePath) && Files::write(pathOfCard(), encodePng(card, false));
  if (!isSaved) UIHelp::showToast("照片保存失败，暂时无法分享");
  fxbut->setActive(isSaved);  // if this card wasn't saved, the file may be an older one
  fxtu->setTexture(make<Texture>(std::move(card)));
  fxroot->setActive(true);
  zxroot->setActive(false);
}

void TakePhotoInteface::fillCard(const Ref<Texture>& photo) {
  jptu0->setTexture(photo);
  jptu1->setTexture(photo);
  jplogo->setTexture(TextureManager::loadImagePng(PellixStatic::bgRoot + "logo.png"));
  jpbg0->setTexture(TextureManager::loadImagePng(PellixStatic::bgRoot + "fxbg.png"));
  jpbg1->setTexture(jpbg0->texture());
  jpma->setTexture(TextureManager::loadImagePng(PellixStatic::bgRoot + "fxma.png"));
  jpma->node->setActive(Statics::ENABLE_ERWEIMA);

  const Ref<StaffDefBean> girl = StaffDef::getRandomStaff();
  if (!girl) return;
  jplihui->setTexture(TextureManager::loadImagePng(PellixStatic::roleRoot + girl->LoadingPIC));
  jplihui->pixelPerfect();
  jpname->setTexture(TextureManager::loadImagePng(PellixStatic::roleRoot + girl->NamePIC));
  jpname->pixelPerfect();
  jpname->node->setScale(0.5f);
  jpmaonamelabel->setText(girl->品种);
  jpcvlabel->setText("CV:" + girl->声优);
}

Pixels TakePhotoInteface::renderCard() {
  const auto target = make<Target>(Window::pixelWidth(), Window::pixelHeight());
  stageCamera_->viewHeight = Window::units().y;
  stageCamera_->setTarget(target);
  stageCamera_->render();
  Pixels card = target->read(pixelsBetween(*stageCamera_, jpp0, jpp1));
  stageCamera_->setTarget(nullptr);
  return card;
}

void TakePhotoInteface::emptyCard() {
  for (const Ptr<Picture>& picture : {jpname, jplihui, jplogo, jpbg0, jpma}) {
    if (picture->texture()) TextureManager::releaseTexture(picture->texture());
    picture->setTexture(nullptr);
  }
  for (const Ptr<Picture>& picture : {jptu0, jptu1, jpbg1}) picture->setTexture(nullptr);
}

void TakePhotoInteface::onEvent_FenXiang(Node*) { UIHelp::showShareDialog(pathOfCard(), fxinput->text(), false); }

}  // namespace game
