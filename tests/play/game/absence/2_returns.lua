-- The girls have gone on selling. The receptionist tells the player once, though the reply to the first login is lost.
jump(0.5)
local steps = require("steps")
steps.keepGuestsAway()
steps.openLogin()
server.delay(1)
tap("Login/but_Login")
wait(0.5)
NetSender.closeLink(0)
waitFor(function() return not UILoading.getInstance() end, 35)
server.delay(0)
tap("Login/but_Login")
waitFor("OffLineIncome", 60)
tapAt(-740, 0)
wait(0.5)
expect(find("OffLineIncome"), "a tap that comes just as the receptionist's window opens doesn't close it")
local user = UserBean.own()
local sold = tonumber(Preferences.get("test: portions", "")) - user.gameData.storageBlock:getShelfCapacity()
local earned = user:getCoins() - tonumber(Preferences.get("test: coins", ""))
expect(sold == 30 and earned > 0, "30 portions are sold in half an hour's absence, not " .. sold)
expect(textOf("Screen/Sold/Count") == tostring(sold) and textOf("Screen/Income/Count") == tostring(earned),
  "the receptionist names the sold portions and the earned coins")
expect(textOf("Screen/Away/Count"):find("^30:"), "the receptionist names the length of the absence")
local receptionist = find("OffLineIncome/Screen"):parent():get(OffLineInterface).nowppbean
expect(receptionist:getUid() == user.gameData.baseBlock.favStaffUid,
  "the player is welcomed by the chosen receptionist")
local greetings = {}
for _, row in ipairs(Staff_DialogDef.getDialogs(receptionist:getId(), 9)) do greetings[row.Dialogue] = true end
expect(greetings[textOf("OffLineIncome/Speech")], "the receptionist says a line of her own")
wait(1)
shot("welcome.png")

local greetings = 0
function NetSender.showCheckinDialog() greetings = greetings + 1 end
tapAt(-740, 0)
wait(1)
expect(not find("OffLineIncome") and greetings == 1 and user.offlineTotalEarnedMoney == 0,
  "a tap beside the receptionist's window confirms it")

local coins = user:getCoins()
expectError("连接断开")
server.cutLink()
wait(35)
expect(user:getCoins() == coins, "a broken link of half a minute isn't an absence, so nothing is sold")

-- The time for which the device sleeps with the game open counts as an absence, whether the link lasts, breaks or falls
-- silent meanwhile.
for _, disturb in ipairs { function() end, server.cutLink, server.loseLink } do
  local before, portions = user:getCoins(), user.gameData.storageBlock:getShelfCapacity()
  disturb()
  jump(0.2)
  waitFor(function() return user:getCoins() > before end, 30)
  local gone = portions - user.gameData.storageBlock:getShelfCapacity()
  expect(gone == 11 or gone == 12,
    "11 or 12 portions are sold while the device sleeps for twelve minutes, not " .. gone)
end
