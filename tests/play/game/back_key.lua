-- options: --player settled
-- What works on every screen: the sparkle under a finger, background and foreground, the back key.
local steps = require("steps")
local dropped = 0
function AndroidPlatform:closePush() dropped = dropped + 1 end
steps.waitForRoom()
expect(dropped == 1, "the planned notifications are dropped when the player is back in the game")
AndroidPlatform.closePush = nil
local driver = UIPellixDrive.getInstance()
expect(UIPellixDrive.furnitureIcon[7] and UIPellixDrive.menuIcon, "the icons are loaded with the restaurant")

tapAt(-300, -330)
expect(find("PellixDrive/UI Root/ClickDown"), "a tap shows a sparkle")
shot("tap.png")
dragAt(-200, -200, 300, 60)
expect(find("ClickDrag") and not driver.drawShow, "a drag leaves a trail, which ends with it")
shot("trail.png")

local calls = {}
local function note(what) calls[#calls + 1] = what end
function JniHandler:openPush(_, _, _, cooked) note(cooked >= Statics.MIN_ALARM_INTEVAL and "push" or "too soon") end
function JniHandler:closePush() note("no push") end
UIPellixDrive.OnPasue:add(function() note("away") end)
UIPellixDrive.OnResume:add(function() note("back") end)
UIPellixDrive.ScreenOrientChange:add(note)
Loop.setPaused(true)
Loop.setPaused(false)
Window.turnedOver = true
wait(0.2)
expect(table.concat(calls, ",") == "away,push,back,no push,4",
  "background, foreground and a turned screen call these in order: " .. table.concat(calls, ","))

Teaching.teachflag = true
back() wait(0.5)
expect(not driver:isExiting(), "the back key doesn't leave the tutorial")
Teaching.teachflag = false
back() wait(0.5)
expect(driver:isExiting(), "after the tutorial the back key asks whether to leave the game")
back() wait(0.5)
expect(not driver:isExiting() and not find("Tip"), "the back key closes its own question without leaving")

for _, hasCardBehind in ipairs({ false, true }) do
  if hasCardBehind then UIHelp.showPlayerInfo(15) end
  UIHelp.showTip_NoTitle("是否保存", "是", "否", function() end)
  waitFor("Tip")
  wait(0.5)
  back() wait(0.1) back() wait(1)
  expect(not find("Tip") and not driver:isExiting(), "two quick presses of the back key close a question and ask nothing")
  expect(hasCardBehind == (find("PlayerInfo") ~= nil), "they don't close the card behind the question")
end
back() wait(0.5)
expect(not find("PlayerInfo"), "the next press closes the card")

local isTaken = false
local function typeOverCard()
  UIHelp.showPlayerInfo(15)
  waitFor("PlayerInfo")
  JniHandler.getInstance():showInput("", "", 10, function() isTaken = true end)
  waitFor(function() return PellixVexaInput.Instance.keyboard end)
  wait(0.5)
end
typeOverCard()
back() wait(0.5)
expect(not PellixVexaInput.Instance.keyboard and find("PlayerInfo"),
  "the back key closes the keyboard and not the card below")
back() wait(0.5)
expect(not find("PlayerInfo"), "the next press of the back key closes the card")
typeOverCard()
UIHelp.removeAllNotification(false) -- a visit or a broken link does the same
wait(0.5)
expect(not find("Keyboard") and not isTaken, "an unfinished text is dropped when its screen closes")

local function leaveAll(ways)
  for name, way in pairs(ways) do
    local open, itsButton = table.unpack(way)
    open()
    waitFor(itsButton)
    wait(0.5)
    back() wait(1.5)
    expect(not find(itsButton) and not driver:isExiting(),
      "the back key closes what is on the screen, and doesn't ask whether to leave the game: " .. name)
    if driver:isExiting() then back() wait(0.5) end
    LevelUpPool.clearAll()  -- removes the list of unlocked things, which a new level shows
  end
end
leaveAll {
  ["the manager's row"] = { function() tap("Normal/management") end, "Manager/back" },
  ["a girl's row"] = { function() MainScreen.doShow_Node_StaffInfo(UserBean.own():getStaffList()[1]) end, "StaffInfo/back" },
  ["a lesson's picture"] = { function() MapLayer.getInstance():showteachtip("tip_day") end, "TeachTip/Close" },
  ["the warning before a lift"] = { function() MapLayer.getInstance():showlintip() end, "LinTip/Close" },
}
require("family").enter()
back() wait(0.2) back() wait(0.4) back() wait(1)
expect(not driver:isExiting(), "on the way home from the village the back key doesn't ask whether to leave the game")
waitFor(function() return find("GameUI") and not find("FamilyLoading") end, 15)
leaveAll {
  warehouse = { UIHelp.showStore, "TitleBack" },
  rankings = { UIHelp.showRanking, "TitleBack" },
  shop = { UIHelp.showShop, "TitleBack" },
  exploration = { UIHelp.showPublicity, "Publicity/close" },
  cart = { UIHelp.showShopCart, "ShopCart/CloseButton" },
  camera = { UIHelp.showTakePhoto, "Finder/Close" },
  policy = { function() UIHelp.showYinSiDialog(PolicyPage.privacy) end, "YinSiDialog/Confirm" },
  ["a new level"] = { function() UIHelp.showLevelUp({}, 1) end, "LevelUp/But_Big237" },
  ["cards of a draw"] = { function() UIHelp.showStaffRecruitShow { RewardBean(Statics.TYPE_COINS, -1, 5) } end, "StaffRecruit1Show/But_Big237" },
}
