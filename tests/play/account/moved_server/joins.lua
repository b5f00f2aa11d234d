-- A server moves while a visitor's game waits on the cover. One tap must lead into a restaurant on the new server, with
-- the tables that it has published. Later starts go straight there.
local steps = require("steps")
steps.keepGuestsAway()
local visit = Preferences.get("test: visits", 0) + 1
Preferences.set("test: visits", visit)

local function agreeToLargeUpdate() steps.answerQuestion("新的资源文件", true) end

if visit == 1 then
  steps.acceptFirstDialogs()
  steps.openLogin()
  expectError("连接断开")
  print("cue: move the server")
  waitFor(function() return Files.exists(Files.data .. "moved") end, 30)
  tap("Login/Label_VisitLogin")
  agreeToLargeUpdate() -- the busy sign of the login doesn't cover the question
elseif visit == 2 then
  steps.waitForToast("服务器“绒铃纪事”没有回应，请稍后再试。", 30)
  print("cue: start the new server")
elseif visit == 3 then
  steps.answerQuestion("只是换了地址", true) -- this time the player joins by the new address itself
  agreeToLargeUpdate() -- the downloaded files are kept for each address
end
local player = steps.waitForRoom():getUserId()
expect(player == Preferences.get("test: player", player), "the visitor comes back to the same restaurant")
Preferences.set("test: player", player)
expect(ClientHelper.getInstance():getBestServer().logic_port == numberSetting("new_game_port", 0),
  "the restaurant is on the new server")
expect(MenuDef.datas[1].Name == "香草蛋糕", "the game uses the tables of the new server")
