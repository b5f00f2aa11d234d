-- Played in real time by `run`, which changes the server at each "cue:" that is printed here.
local steps = require("steps")
expectError("连接断开")
steps.keepGuestsAway()
steps.acceptFirstDialogs()
steps.openLogin()
expect(MenuDef.datas[1].Name == "蓝莓蛋糕", "the game uses the table that the server has published")

-- The server cuts the link at the first login.
tap("Login/Label_VisitLogin")
steps.waitForToast("通信失败，请重试", 20)
expect(not NetSender.isOnlogin, "without a reply the player isn't logged in")
tap("Login/Label_VisitLogin")
steps.waitForRoom()

local user, room = NetSender.user, MapLayer.getInstance()
local coins = user:getCoins()
user:setCoins(1)
print("cue: stop the server")
waitFor(function() return ClientHelper.reconnectTime > 0 end, 20)
print("cue: start the server")
waitFor(function() return not NetSender.isReLogining end, 20)
expect(NetSender.isOnlogin and NetSender.user == user and MapLayer.getInstance() == room,
  "after the server's restart the player is in the same restaurant")
expect(user:getCoins() == coins, "after the server's restart the player has the coins that the server has stored")

print("cue: publish another table")
steps.answerQuestion("小镇的内容有更新，请重新登录。", true)
steps.waitForRoom()
expect(MenuDef.datas[1].Name == "香草蛋糕", "a game that was open loads the new table before it plays on")

print("cue: log in elsewhere")
waitFor("Cover/Start", 40)
wait(10)
steps.answerQuestion("您的账号在另一台设备上登录了，这边先下线啦", true) -- the question stays until the player answers it
