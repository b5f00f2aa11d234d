#include "account/settings/share_dialogs.h"

#include "api/device.h"
#include "api/feedback.h"
#include "api/settings.h"
#include "api/store.h"
#include "common/installation.h"
#include "device/jni_handler.h"
#include "engine/scene/clock.h"
#include "model/beans/server.h"
#include "requests/client_helper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_help.h"

namespace game {

template <class Dialog>
static Dialog* offerToShare(const std::string& templateName, const std::string& imgUrl, const std::string& content,
                            bool isRollShare) {
  UIHelp::isRollShare = isRollShare;
  Dialog* dialog = UIHelp::open<Dialog>(templateName);
  if (dialog) dialog->setInfo(imgUrl, content);
  return dialog;
}

ShareDialog* UIHelp::showShareDialog(const std::string& imgUrl, const std::string& content, bool isRollShare) {
  return offerToShare<ShareDialog>("ShareDialog", imgUrl, content, isRollShare);
}

ShareDialogGG* UIHelp::showShareDialogGG(const std::string& imgUrl, const std::string& content, bool isRollShare) {
  return offerToShare<ShareDialogGG>("ShareDialogGG", imgUrl, content, isRollShare);
}

static bool serverAllows(bool ServerDefBean::* what) {
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->bestServer;
  return server && (*server).*what;
}

void PictureSharing::onCreate() {
  setShowAnim(true);
  addCloseButton(283, 135);
}

void ShareDialog::onCreate() {
  PictureSharing::onCreate();
  for (const char* button : {"QQFriend", "WXFriend"})
    node->child(button)->setActive(serverAllows(&ServerDefBean::isOpenShare));
}

void PictureSharing::setInfo(const std::string& picture, const std::string& words) {
  imgUrl = picture;
  content = words;
}

void PictureSharing::shareThrough(Service service) {
  if ((service == wx || service == wxFriend) && PellixStatic::is_Channel_Tx())
    return UIHelp::showToast("暂时不支持微信分享，店长大人使用其他方式分享吧~");
  isClickShare = true;
  JniHandler::getInstance()->shareImage(service, PellixStatic::mainResourcePath + "/Screenshot.png", content);
  closeDialog(nullptr);
}

// Some services don't report whether the player has shared the picture. So it counts as shared if the player was away
// long enough.
void PictureSharing::onPause(bool paused) {
  constexpr int64_t longEnough = 7000;
  if (paused) {
    pauseTime = Clock::now();
    return;
  }
  const bool wasAway = isClickShare && Clock::now() - pauseTime >= longEnough;
  if (wasAway && serverAllows(&ServerDefBean::isShareCallbackEnable)) JniRevicer::revice_Share0("");
}

}  // namespace game
