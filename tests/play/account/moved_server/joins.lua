-- A visitor taps once to log in, and must get into the restaurant on the new server, with the tables that it has
-- published.
local steps = require("steps")
steps.keepGuestsAway()
local visit = Preferences.get("test: visits", 0) + 1
Preferences.set("test: visits", visit)

local function agreeToLargeUpdate() steps.answerQuestion("新的资源文件", true) end
local function comeBack()
  expect(steps.waitForRoom():getUserId() == Preferences.get("test: restaurant", 0),
    "the visitor comes back to the same restaurant")
end

if visit == 1 then
  steps.acceptFirstDialogs()
  steps.openLogin()
  tap("Login/Label_VisitLogin")
  agreeToLargeUpdate() -- the busy sign of the login doesn't cover the question
  Preferences.set("test: restaurant", steps.waitForRoom():getUserId())
  Preferences.set("test: server", ClientHelper.getInstance():getBestServer().Id)
elseif visit == 2 then
  -- The game has another password for the id of the new server, because another server has claimed this id. At the old
  -- address the visitor must still get in, also after a logout.
  local credential = "visitor at " .. Preferences.get("test: server", 0)
  local right = Credentials.own(credential)
  Credentials.put(credential, "another one")
  comeBack()
  NetSender.sendLogout(false, nil)
  waitFor("Cover/Start", 20)
  comeBack()
  Credentials.put(credential, right)
else
  agreeToLargeUpdate()
  comeBack()
end
expect(ClientHelper.getInstance():getBestServer().logic_port == numberSetting("new_game_port", 0),
  "the restaurant is on the new server")
expect(MenuDef.datas[1].Name == "香草蛋糕", "the game uses the tables of the new server")
