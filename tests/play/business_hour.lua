-- options: --player settled
-- Nobody touches anything for an hour, and the link is cut three times: the restaurant earns what its level should.
local user = require("steps").waitForRoom()
local map = MapLayer.getInstance()
local function stock() return server.dataOf().storageBlock:getShelfCapacity() end
local coins, portions = user:getCoins(), stock()
local passed, meals = 0, 0
function People:jindianma()
  passed = passed + 1
  return People.original.jindianma(self)
end
function JiaJu:shengcai()
  meals = meals + 1
  return JiaJu.original.shengcai(self)
end

for minute = 1, 60 do
  wait(60)
  if minute % 20 == 10 then server.cutLink() end
end
require("steps").keepGuestsAway()
wait(150)

local sold, earned = portions - stock(), user:getCoins() - coins
local figures = ("%d passed, %d ate, %d paid %d coins"):format(passed, meals, sold, earned)
print(figures)
expect(passed > 800 and passed < 1100 and meals > 220 and meals < 360, figures)
expect(earned > 17000 and earned < 32000, figures)
expect(sold <= meals and sold >= meals - 3, "no meal is booked twice: " .. figures)
