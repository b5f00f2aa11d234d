-- options: --player settled
-- A tired waitress is given another job at every step of her way up, and a rested one on her way down.
local steps, fingers, guests = require("steps"), require("fingers"), require("guests")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map, E = MapLayer.getInstance(), CTEvent
local WAITER, PROMOTER = 1, 2 -- places in `worktypetrans`

local function expectAtWork(girl, job, case)
  guests.runUntil(function() return girl.bigkind == job and girl.ppsta == 0 end)
  wait(0.3)
  expect(not girl.upflag and not girl.upingflag and not girl.autoflag and girl.high == 0, case .. ": she is downstairs")
  expect(girl.ppbean:getWorkType() == job, case .. ": that is her job")
  expect(not girl.lastbigkind or girl.lastbigkind == -1, case .. ": she has no way back")
  agree()
end

local girl = fingers.girl(People.PPK_FUWUYUAN)
local function climb()
  girl.lastbigkind = girl.bigkind
  map:addEvent(E.EID_SHANGLOU, girl, nil, map:getLouTi(), 0, 0, nil)
end

for _, at in ipairs({ { "SHANGLOU", 0 }, { "SHANGLOU", 2 }, { "UPJINMEN", -1 }, { "UPJINMEN", 0 }, { "UPJINMEN", 1 },
  { "UPCHUMEN", 1 }, { "UPCHUMEN", 3 }, { "XIALOU", 1 }, { "XIALOU", 3 } }) do
  climb()
  if at[1]:find("CHUMEN") or at[1] == "XIALOU" then
    guests.runUntil(function() return girl.upflag and girl.ppsta == 0 end)
    agree()
    girl.lastbigkind = People.PPK_FUWUYUAN
    map:addEvent(E.EID_UPCHUMEN, girl, nil, map:getMen(true), -1, -1, nil)
  end
  guests.event(E["EID_" .. at[1]], at[2])
  local slot = girl.lastbigkind == People.PPK_FUWUYUAN and PROMOTER or WAITER
  local case = at[1] .. " " .. at[2]
  print("stairs: " .. case)
  map:zhuanhangone(girl.ppbean, slot, false)
  expectAtWork(girl, map.worktypetrans[slot + 1], case)
end
