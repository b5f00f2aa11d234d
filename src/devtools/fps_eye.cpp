#include "devtools/fps_eye.h"

#include "api/connection.h"
#include "device/jni_handler.h"
#include "engine/scene/clock.h"
#include "requests/client_helper.h"
#include "text/lan.h"

namespace game {

void FPSEye::onCreate() {
  f_LastInterval = Clock::sinceStart();
  setAniReadyFlag(true);
  versionCode = JniHandler::getInstance()->getVersionCode();
}

void FPSEye::onFrame() {
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->getBestServer();
  fps = filled("{0}  {1}   {2}  {3}", int(f_Fps), versionCode, NetSender::getUserId(), server ? server->Name : "");
  ++i_Frames;
  const double now = Clock::sinceStart();
  if (now <= f_LastInterval + f_UpdateInterval) return;
  f_Fps = float(i_Frames / (now - f_LastInterval));
  i_Frames = 0;
  f_LastInterval = now;
}

}  // namespace game
