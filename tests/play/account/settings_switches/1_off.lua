-- options: --player settled
-- Every switch is turned off and has its effect at once.
local steps, settings = require("steps"), require("settings")
local user = steps.waitForRoom()
local forgotten = 0
function AndroidPlatform:closePush() forgotten = forgotten + 1 end

settings.open("系统设置")
shot("system.png")
for _, row in ipairs { "BaseSet/Switch_Music", "BaseSet/Switch_Sound", "BaseSet/Switch_Word", "BaseSet/Switch_Quart",
  "BaseSet/Switch_CV", "BaseSet/Switch_Cam", "PushSet/Switch_Explore", "PushSet/Switch_Power", "PushSet/Switch_SellOut",
  "PushSet/Switch_Cook", "RunSet/Switch_Offline", "RunSet/Switch_GetMenu" } do
  expect(find(row .. "/Switch/On"), row .. " is on at first")
  tap(row .. "/Switch")
end
wait(0.1)
expect(not MusicPlayer.isPlayering and not SoundPlayer.isPlayering, "music and sounds are off")
expect(forgotten == 6, "each of the last six switches drops the planned notifications")
local month = 30 * 24 * 3600 * 1000
expect(user:getExploreFinishTime() == month and user:getDishSoldoutTime() == month and user:getEnergyFullTime() == month
  and user:getCookdoneTime() == month, "no notification is planned within a month")
expect(server.dataOf().danmuOn, "the server gets the switches only when the dialog closes")
Loop.setPaused(true)
wait(0.5)
UIUntils.readInfo()
expect(not server.dataOf().danmuOn and not MusicPlayer.isPlayering,
  "the switches are also saved when the game goes into the background, because a phone may end it there")
Loop.setPaused(false)
settings.close("Setting_SystemDialog")

tap("SettingDialog/ContentGroup/Code")
tap("SettingDialog/ContentGroup/Family")
settings.close("SettingDialog")
wait(1)
