-- options: --player settled
-- However the player ends the game, no change is lost without a question.
local steps, staff, arranging, fingers = require("steps"), require("staff"), require("arranging"), require("fingers")
fingers.keepRoomStill()
local user = steps.waitForRoom()

local atTheEnd -- the server's record at that time
function JniHandler:killPid() atTheEnd = server.dataOf() end
local function closeWindow() JniRevicer.exitGame("") end
local function waitForEnd()
  waitFor(function() return atTheEnd end, 10)
  expect(not find("Tip/textbg"), "no question is left when the game ends")
  UIHelp.removeAllNotification(true)
  wait(1)
  local data = atTheEnd
  atTheEnd = nil
  return data
end

-- ---- changes on an open screen are sent first, also over a slow link
staff.open()
local girl = staff.doing(UserStaff.TYPE_WAITER)
staff.choose(girl)
tap("Staff_Job/Job_Promo2")
server.delay(1)
closeWindow()
expect(waitForEnd():getStaff(girl:getUid()).workType == UserStaff.TYPE_PROMOTER,
  "the girl's new work is saved before the game ends")
server.delay(0)

UIHelp.showGoodShelf()
wait(1)
local before = user.gameData.dishPricePercent
if not find("obj_AdjustPrice") then tap("GoodShelf/swit_Shelf") wait(0.5) end
tap("obj_AdjustPrice/GameObject/Reduce")
closeWindow()
expect(waitForEnd().dishPricePercent < before, "the new price is saved before the game ends")

-- ---- a phone call puts the game into the background, where the system may end it: the changes are sent before that
staff.open()
staff.choose(girl)
tap("Staff_Job/Job_Server1")
Loop.setPaused(true)
wait(0.5)
expect(server.dataOf():getStaff(girl:getUid()).workType == UserStaff.TYPE_WAITER,
  "the girl's new work is saved when the game goes into the background")
Loop.setPaused(false)
staff.close()
UIHelp.showGoodShelf()
wait(1)
if not find("obj_AdjustPrice") then tap("GoodShelf/swit_Shelf") wait(0.5) end
tap("obj_AdjustPrice/GameObject/Add")
Loop.setPaused(true)
wait(0.5)
expect(server.dataOf().dishPricePercent == before, "the new price is saved when the game goes into the background")
Loop.setPaused(false)
UIHelp.removeAllNotification(true)

-- ---- changes are also sent if the link has just broken, though the reconnect is slow
staff.open()
staff.choose(girl)
expectError("the link was cut")
server.cutLink()
waitFor(function() return NetSender.isReLogining end)
tap("Staff_Job/Job_Promo2")
server.delay(2)
closeWindow()
wait(3)
server.delay(0)
expect(waitForEnd():getStaff(girl:getUid()).workType == UserStaff.TYPE_PROMOTER,
  "the girl's new work is saved although the link has just broken")

-- ---- and if the link has stopped working without being closed
staff.open()
staff.choose(girl)
server.loseLink()
tap("Staff_Job/Job_Server1")
closeWindow()
expect(waitForEnd():getStaff(girl:getUid()).workType == UserStaff.TYPE_WAITER,
  "the girl's new work is saved although the link has stopped working")

-- ---- a party is ended only if the player agrees
steps.onBothSides(function(data) data.feverProgress = UserBean.FEVER_MAX end)
UIHelp.startPartyTime()
wait(3)
closeWindow()
waitFor("Tip/textbg")
closeWindow()
wait(0.5)
shot("party.png", "Tip")
steps.answer(false)
wait(1)
expect(not atTheEnd and not find("Tip/textbg") and MapLayer.own().partyflag,
  "the party goes on after the player has declined to leave")
waitFor(function() return not MapLayer.own().partyflag end, 60)
wait(3)

-- ---- a room that isn't saved: the player is asked once, however often the window is closed
local function plants() return MapLayer.own():getJiaJuNum(JiaJu.JJK_ZHUANGSHI) end
local had = plants()
arranging.begin()
arranging.take(fingers.piece(JiaJu.JJK_ZHUANGSHI))
arranging.press("del")
for _, seconds in ipairs({ 1, 0 }) do  -- the game notices the broken link in the background, or after it
  Loop.setPaused(true)
  server.cutLink()
  wait(seconds)
  Loop.setPaused(false)
  waitFor(function() return NetSender.isReLogining end)
  waitFor(function() return not NetSender.isReLogining end)
end
closeWindow()
waitFor("Tip/textbg")
closeWindow()
wait(0.5)
tap("Tip/close")
wait(1)
expect(not atTheEnd and not find("Tip/textbg") and MapLayer.own().configflag,
  "after closing the question the player is still rearranging")
server.loseLink()
closeWindow()
waitFor("Tip/textbg")
steps.answer(true)
waitForEnd()
expect(plants() == had - 1, "the room is saved before the game ends")
agree()

-- ---- a server that doesn't reply can't stop the player from leaving
server.delay(60)
NetSender.sendGetRecentVisit(false, nil, nil)
closeWindow()
waitForEnd()
