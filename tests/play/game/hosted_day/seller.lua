-- He has a girl rest, loses his line, and sells what he has baked.
local day, visits, chat = require("day"), require("visits"), require("chat")
local user, other = day.begin()
day.growOverLunch(user)

day.at(1)
day.follow(user, other)
visits.goHome()

local girl = user:getStaffList(UserStaff.TYPE_WAITER)[1]
local function send(work)
  local answer
  NetSender.sendChangeStaffWorkTypeOne(girl:getUid(), work, -1, false, false, function(code) answer = code end)
  waitFor(function() return answer end, 60)
  expect(answer == Callback.SUCCESS, "she goes")
end
send(UserStaff.TYPE_STAFFROOM)
local tired = girl:getEnergy()
expect(tired < girl:getEnergyLimit(), "she needs a rest")

day.at(4)
day.talk(user, other, "谢谢光临", "蛋糕真好吃")

day.at(5.5)
print("cue: break off")
waitFor(function() return NetSender.isReLogining end, 600)
waitFor(function() return not NetSender.isReLogining end, 60)
expect(user:isMyFans(other), "and she is still his friend")

day.at(10.5)
local dish
for _, one in ipairs(user.dishesList) do
  if user:getStorageDishCount(one:getId()) >= 5 then dish = one end
end
local listed
NetSender.sendMarket_PullOn(dish:getId(), Statics.TYPE_STORAGE_DISH, 5, dish:getPrice(), "", false, 0, false, function() listed = true end)
waitFor(function() return listed end)
waitFor(function() return MainScreen.soldGoods() == 1 end, 180)

-- A shorter sleep than hers: his link outlasts it.
day.at(12.5)
day.sleep(5)
wait(35)
day.sleep(5)
day.at(24)
send(UserStaff.TYPE_REST)
expect(girl:getEnergy() > tired, "the rest has helped")
day.comeHome()
