-- options: --player settled
-- Nobody touches the screen, and the link breaks now and then: the restaurant earns about what its level should.
local minutes = 10 -- the expected figures are for an hour; the test also passes with 60 here
local steps = require("steps")
local user = steps.waitForRoom()
local function stock() return server.dataOf().storageBlock:getShelfCapacity() end
local coins, portions = user:getCoins(), stock()
local passed, meals, cuts = 0, 0, 2
function People:jindianma()
  passed = passed + 1
  return People.original.jindianma(self)
end
function JiaJu:shengcai()
  meals = meals + 1
  return JiaJu.original.shengcai(self)
end

expectError("the link was cut")
for _ = 1, cuts do
  wait(30 * minutes / cuts)
  server.cutLink()
  wait(30 * minutes / cuts)
end
MapLayer.getInstance():setpeoplestop1(true, false)
wait(5)

local function expectAnHour(what, count, least, most)
  count = count * 60 // minutes
  expect(count >= least and count <= most, count .. " " .. what .. " an hour are as many as planned")
end
local sold = portions - stock()
expectAnHour("pass", passed, 1100, 1400)
expectAnHour("eat", meals, 280, 400)
expectAnHour("coins", user:getCoins() - coins, 35000, 50000)
expect(sold <= meals and sold >= meals - cuts, sold .. " portions are booked for " .. meals .. " meals")
