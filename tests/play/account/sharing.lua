-- options: --player settled
-- A photo is shared by each service through the phone's application, and the server counts it.
local steps, settings = require("steps"), require("settings")
steps.waitForRoom()
local picture, counted = PellixStatic.mainResourcePath .. "/Screenshot.png", 0
Files.makeFolders(PellixStatic.mainResourcePath)
Files.copy(Files.packaged .. "NUI/logo.png", picture)

UIHelp.showShareDialog(picture, "来坐坐吧", false)
wait(0.6)
shot("share.png")
tap("ShareDialog/WB")
steps.waitForToast("分享成功")
expect(#Files.list(Files.data .. "shared") == 1, "the phone's application has received the picture")
settings.waitUntilClosed("ShareDialog")
wait(3)

local sent
function AndroidPlatform:shareImage(service, path, words) sent = path == picture and words == "来坐坐吧" and service end
function NetSender.syncMonitor(monitorType) counted = counted + (monitorType == 56 and 1 or 0) end
for service, button in ipairs { "QQ", "WX", "WB", "QQFriend", "WXFriend", "fb", "tt" } do
  local dialog = service <= 5 and "ShareDialog" or "ShareDialogGG"
  UIHelp["show" .. dialog](picture, "来坐坐吧", false)
  wait(0.6)
  if button == "fb" then shot("share_overseas.png") end
  tap(dialog .. "/" .. button)
  settings.waitUntilClosed(dialog)
  expect(sent == service - 1, button .. " shares by the service with its number")
end

-- The version for one store can't share by one of the services.
JniHandler.userSource = 160136
local dialog = UIHelp.showShareDialog(picture, "来坐坐吧", false)
tap("ShareDialog/WXFriend")
steps.waitForToast("暂时不支持微信分享，店长大人使用其他方式分享吧~")

-- If the server allows it, being away from the game for seven seconds counts as a share.
local host = ClientHelper.getInstance().bestServer
for _, case in ipairs { { true, false, 7000, 0 }, { false, true, 7000, 0 }, { true, true, 6900, 0 }, { true, true, 7000, 1 } } do
  host.isShareCallbackEnable, dialog.isClickShare, counted = case[1], case[2], 0
  dialog:onPause(true)
  ShareDialog.pauseTime = ShareDialog.pauseTime - case[3]
  dialog:onPause(false)
  expect(counted == case[4], "away from the game for " .. case[3] .. " ms, the share counts this often: " .. case[4])
end
