-- options: --player settled --zone America/New_York --now "2027-01-31 10:00"
-- The daily check-in opens after the login. The player checks in for missed days, and February begins.
local steps, goals = require("steps"), require("goals")
require("fingers").keepRoomStill()
steps.waitForWelcome()
waitFor("CheckIn")
wait(0.5)
tapAt(-750, 0)
wait(0.5)
expect(find("CheckIn"), "a tap beside the check-in doesn't close it before the player has checked in")
local user, sheet = UserBean.own(), CheckInteface.getInstance()
local function press(button)
  goals.tap(button)
  goals.seeRewards()
end
local coins = user:getCoins()
press(sheet.obj_Check)
expect(user:getCoins() == coins + 2000 and sheet.couldAddTime == 30,
  "the check-in pays the first slot and what VIP 6 adds")

local cards = user:getItemSum(63, 45)
press(sheet.obj_Check_Cat)
expect(user:getItemSum(63, 45) == cards - 1 and user:getUserData().recheck_time == 0,
  "a card makes up for one missed day")
shot("check_in.png", "GameUI")
steps.onBothSides(function(data) data.storageBlock:subItem(63, 45, cards - 1) end)
local crystals = user:getCrystals()
goals.tap(sheet.obj_Check_Crystal)
steps.answer(true)
goals.seeRewards()
expect(user:getCrystals() == crystals - 20 and sheet.obj_Check_Crystal.label_Price:text() == "40",
  "the next missed day costs more crystals")
NetSender.sendCheckIn(function() end)
steps.waitForToast("今天已经签到过啦~")

steps.jumpDays(2)
expect(#goals.rows(sheet.uiGrid) == 28 and sheet.loginTime == 0,
  "the open window changes to February, without the check-in of the 31st")
expect(user:getUserData().recheck_time == 0, "in a new month, making up for a day costs as little as at first")
press(sheet.obj_Check)
expect(not sheet.obj_Check.node:active() and not sheet.obj_Check_Crystal.node:active(),
  "after the check-in there is nothing more to do today")
shot("check_in_february.png", "GameUI")

tapAt(-750, 0)
wait(5)
expect(UIHelp.isJustShowDefaultUI(), "the check-in is closed, and the restaurant is on the screen")
waitFor("RollReward", 60)
tapAt(-750, 0)
wait(1)
expect(find("RollReward"), "the wheel opens while the player only watches, and a tap beside it doesn't close it")
back() wait(1)
expect(not find("RollReward"), "the back key closes the wheel")
