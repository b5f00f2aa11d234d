#include "ui/core/scene_switches.h"

#include "engine/core/log.h"
#include "engine/scene/scene.h"
#include "net/client_helper.h"
#include "ui/core/base_loading.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game::UIUntils {

void enterCover(int closeCode, callbackInt callInt) {
  ClientHelper* client = ClientHelper::getInstance();
  client->closeLink(closeCode);
  if (isCovering()) return;
  scene_State = SCENE_COVER;
  Log::write(Log::normal, "========清理========");
  client->clearAllProtocal();
  setAutoLogin(false);
  leavingForCover();
  if (BaseLoading::loading) destroyNow(BaseLoading::loading->node.get());
  Log::write(Log::normal, "========跳转========");
  loadScene("Cover");
  if (closeCode != CLOSE_LOGOUT) {  // the server itself may be the trouble
    client->setBestServer(nullptr);
    client->serverList.clear();
  }
  if (callInt) callInt(Callback::SUCCESS);
}

void enterGame(bool isUseLoading, bool isFromLogin) {
  Log::write(Log::normal, "========跳转========");
  enterGameLoading(isUseLoading);
  Log::write(Log::normal, "========清理========");
  clearUp(isFromLogin);
}

void enterGameLoading(bool isUseLoading) {
  scene_State = SCENE_GAME;
  loadScene("Scenes/zhende");
  if (isUseLoading) BaseLoading::getInstance(BaseLoading::TYPE_LOGIN, false);
}

void clearUp(bool isFromLogin) {
  Log::write(Log::normal, "-----------清理弹框-------------");
  UIHelp::removeSceneAllNotification();
}

}  // namespace game::UIUntils
