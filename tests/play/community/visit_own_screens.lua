-- options: --player settled
-- On a visit the player's screens still show the player's own restaurant.
local steps, fingers, visits, staff = require("steps"), require("fingers"), require("visits"), require("staff")
local errands, arranging = require("errands"), require("arranging")
fingers.keepRoomStill()
function NetSender.sendTakeOut_CheckHelpList() end
local user, S = steps.waitForRoom(), UserStaff
local map = MapLayer.own()
local smallest = 11

local stove = map:getChuFangXian(0)
map:zuocai(stove, user:getDish(0))
waitFor(function() return stove.task end)
local cook, place = stove.chufangdechushi.ppbean, stove.jjbean.uid
local function outlook()
  local energy, charm = 0, 0
  for _, girl in ipairs(user:getStaffList()) do
    energy, charm = energy + girl:getEnergyLimit(), charm + girl:getCharm(false)
  end
  return ("girls: energy %d, charm %d, rest %.1f an hour; cabinets for %d, a dish in %d minutes"):format(energy, charm,
    FormulaHandle.get_ReviseSpeed(false), user:getShelfCapacity(), user:getCookdoneTime() // 60000 + 1)
end
local before = outlook()
local there = visits.go(smallest)
expect(not MapLayer.own() and MapLayer.shown() == there, "the restaurant on the screen isn't the player's own")
expect(outlook() == before,
  "on a visit the player's own figures are the same as at home: " .. before .. " / " .. outlook())

-- ---- the player's girls
staff.open = function() MonitorJumper.jump_ToID(50, nil) wait(1) end -- a help page opens it like this
staff.open()
staff.choose(cook)
tap("Staff_Job/Job_Server1")
steps.answerQuestion("正在制作甜品", "否")
expect(cook:getWorkTypeOnShow() == S.TYPE_COOK, "the cook goes on cooking")
UIHelp.removeAllNotification(true)
local waitress = staff.doing(S.TYPE_WAITER)
StaffFigures.sendToStaffRoom(waitress)
waitFor(function() return waitress:getWorkType() == S.TYPE_STAFFROOM end)

-- ---- the player's order
MonitorJumper.jump_ToID(230, nil)
waitFor(function() return TakeOutInteface.getInstance() and TakeOutInteface.getInstance():isReadyFlag() end)
wait(0.5)
errands.chooseOpenOrder()
steps.tapNode(errands.itemRow(1))
expect(find("TakeOutAllcGoods/Normal") and not find("TakeOutAllcGoods/Visit"),
  "on a visit the player fills an own order, and doesn't help with another's")
shot("own_order.png")
tapAt(0, -440)
tap("Center/Item0")
errands.pick(function(girl) return girl == cook end)
steps.tapNode(TakeOutInteface.getInstance().take_SiteBar.but_Go.node)
steps.answerQuestion("正在制作甜品", "是")
waitFor(function() return not find("TakeOut") end)
expect(cook:getWorkType() == S.TYPE_TAKEOUT and #there.chelist == 0,
  "the girl delivers the order, without a vehicle in the neighbour's street")
expect(not user.gameData:getCookingSequenceByKitchen(place), "the job at the delivering girl's stove has ended")

-- ---- the size of the player's restaurant
for _, size in ipairs(Expand_Restaurant.datas) do size.UnlockLv, size.UnlockGPLimit, size.Price = 1, 0, 1 end
local width, depth, answer = user.gameData.restaurantXTileSum, user.gameData.restaurantYTileSum, nil
NetSender.sendBuyExpand(arranging.nextSize(), function(code) answer = code end)
waitFor(function() return answer end)
expect(answer == Callback.SUCCESS and user.gameData.restaurantXTileSum + user.gameData.restaurantYTileSum == width + depth + 1,
  "the player's restaurant has grown by one row")

map = visits.goHome()
expect(not map:getFuWuYuan(cook:getUid()) and map:getFuWuYuan(waitress:getUid()).upflag,
  "at home the cook is away and the waitress is upstairs in the staff room")
