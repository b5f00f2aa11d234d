-- The first player lets a girl rest, loses the link, and sells dishes.
local steps, day, visits, staff, market = require("steps"), require("day"), require("visits"), require("staff"), require("market")
local user, other = day.begin()
day.growOverLunch(user)

day.at(1)
day.follow(user, other)
shot("at_guests.png")
visits.goHome()

local girl = user:getStaffList(UserStaff.TYPE_WAITER)[1]
local function send(place, work)
  staff.open()
  staff.choose(girl)
  tap("Staff_Job/" .. place)
  shot(place .. ".png")
  staff.close()
  expect(girl:getWorkType() == work, "the girl has her new work")
end
send("Job_Rest3", UserStaff.TYPE_STAFFROOM)
local tired = girl:getEnergy()
expect(tired < girl:getEnergyLimit(), "the working girl has lost energy")

day.at(4)
day.talk(user, other, "谢谢光临", "蛋糕真好吃")

day.at(5.5)
print("cue: break off")
waitFor(function() return NetSender.isReLogining end, 600)
waitFor(function() return not NetSender.isReLogining end, 60)
expect(user:isMyFans(other), "after the broken link the other player is still a fan")

day.at(10.5)
local dish
for _, one in ipairs(user.dishesList) do
  if not dish and user:getStorageDishCount(one:getId()) >= 5 then dish = one end
end
market.open()
tap("Bottom/ButtonMarket")
steps.tapNode(market.row(MyMarketInterface, 0).but_PullOn.node)
market.pick(GoodListInteface, dish:getFoodType() - 1, dish:getName())
market.ready(MarketSelectDialog)
wait(0.5)
shot("terms.png")
steps.press("上架")
waitFor(function() return MainScreen.soldGoods() == 1 end, 180)
wait(1)
shot("sold.png")
expect(not market.row(MyMarketInterface, 0).but_PullOff.node:active(), "the open stall shows that the dishes are sold")
steps.press("一键领取")
steps.takeReward()
expect(require("home").go(), "the player has closed the stall and is in the restaurant")

-- This sleep is shorter than the other player's, so the server keeps the link.
day.at(12.5)
day.sleep(5)
wait(35)
day.sleep(5)
day.at(24)
-- Checked before the girl works again, as clearing a table tires her.
expect(girl:getEnergy() > tired, "resting has given the girl energy")
send("Job_Server1", UserStaff.TYPE_WAITER)
day.comeHome()
