-- options: --player settled
local steps, settings = require("steps"), require("settings")
steps.waitForRoom()
settings.open()
expect(find("ContentGroup/Code/Tick") and not find("ContentGroup/Family/Tick"), "the ticks are as the player left them")
steps.press("系统设置")
local switches = 0
for _, group in ipairs { "BaseSet", "PushSet", "RunSet" } do
  for _, row in ipairs(waitFor("Setting_SystemDialog/" .. group):children()) do
    if row.name:find("Switch_") then
      switches = switches + 1
      expect(not row:child("Switch"):get(UISwitchButton).isON, row.name .. " is still off")
    end
  end
end
expect(switches == 12 and not MusicPlayer.isPlayering, "all 12 switches were checked, and there is no music")
local played = false
function MusicEventer.play_Game() played = true end
tap("BaseSet/Switch_Music/Switch")
wait(0.1)
expect(played and MusicPlayer.isPlayering, "the music begins at once when it is switched on")
settings.close("Setting_SystemDialog")

-- Logging out still saves a box that was ticked just before, and leaves the link closed.
local id = UserBean.own():getUserId()
tap("SettingDialog/ContentGroup/Family")
steps.press("退出登录")
steps.press("是")
waitFor("Cover/Start", 20)
wait(5)
expect(server.dataOf(id).showFamilyOn, "the tick set just before the logout has reached the server")
expect(not NetSender.isOnlogin and find("Cover/Start"), "after the logout the game doesn't log in again by itself")
