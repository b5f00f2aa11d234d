-- options: --player settled
-- Game and server calculate the same energy for a girl who rests, however late a reply comes and whatever ends her
-- rest.
local steps, fingers, arranging = require("steps"), require("fingers"), require("arranging")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
local girls = user:getStaffList(UserStaff.TYPE_WAITER)

local function expectAlike(when)
  for place = 1, 2 do
    local here, there = girls[place]:getUserStaff(), server.dataOf():getStaff(girls[place]:getUid())
    local energy, booked = here:getEnergy(0), there:getEnergy(0)
    -- One side may already count a minute that isn't over on the other.
    expect(math.abs(energy - booked) < 0.2,
      when .. ": " .. energy .. " energy in the game, and on the server " .. booked)
    expect(math.abs(here:getExp() - there:getExp()) < 2,
      when .. ": " .. here:getExp() .. " experience in the game, and on the server " .. there:getExp())
  end
end

local function tire(girl) girl.energy, girl.favorability = 20.9, 1000 end
for place = 1, 2 do
  tire(girls[place]:getUserStaff())
  server.change(user:getUserId(), function(data) tire(data:getStaff(girls[place]:getUid())) end)
end

-- The device sleeps before the reply comes.
local function answeredLate(ask)
  server.delay(5)
  ask()
  wait(1)
  jump(0.07)
  wait(6)
  server.delay(0)
end

answeredLate(function()
  NetSender.sendChangeStaffWorkTypeOne(girls[1]:getUid(), UserStaff.TYPE_STAFFROOM, -1, false, false, nil)
  NetSender.pushWorkChange(girls[2]:getUid(), UserStaff.TYPE_WAITER, UserStaff.TYPE_STAFFROOM)
  NetSender.sendChangeStaffWorkTypeNew(nil, true, NetSender.WALK_TYPE_NO, -1)
end)
expectAlike("after late replies")

for _ = 1, 3 do
  jump(0.09)
  arranging.begin()
  map.jjconfignode:setJJ(fingers.piece(JiaJu.JJK_ZHUOZI), false, true, true)
  wait(0.5)
  arranging.press("del")
  arranging.leave(true)
  arranging.waitUntilOver()
end
expectAlike("after the room was rearranged")

for _ = 1, 2 do
  jump(0.09)
  answeredLate(function() map:bian(girls[2]) end)
  expectAlike("while the girl changes into a cat and back")
end
