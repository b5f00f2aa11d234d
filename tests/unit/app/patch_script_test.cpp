/*
 * Checks that runPatchScript runs a script from the package but not one in the data folder, with
 * networkType showing which script ran.
 */
#include "app/patch_script.h"

#include <gtest/gtest.h>

#include "common/installation.h"
#include "engine/host/files.h"
#include "engine/script/script.h"
#include "requests/net_sender.h"

namespace game {

TEST(PatchScript, OnlyThePackagedOneRuns) {
  const std::string content = Files::packaged, name = "mylua/hotfix/11121_launcher.lua";
  Files::packaged = Files::data + "packaged/";
  setTrust(isTrustedScript);
  NetSender::networkType = 0;

  Files::write(Files::data + "assets/" + name, "NetSender.networkType = 666");
  runPatchScript("_launcher");
  EXPECT_EQ(NetSender::networkType, 0);

  // The assignment before the error remains, and the error doesn't reach the caller.
  Files::write(Files::packaged + name, "NetSender.networkType = 2; error('and then it fails')");
  runPatchScript("_launcher");
  EXPECT_EQ(NetSender::networkType, 2);

  setTrust({});
  Files::packaged = content;
}

}  // namespace game
