-- options: --player settled
-- A tired waitress gets another job at every step of her way upstairs, and a rested one at every step of her way down.
-- Then something interrupts a girl before she is at her post.
local steps, fingers, guests = require("steps"), require("fingers"), require("guests")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map, E = MapLayer.getInstance(), CTEvent
local WAITER, PROMOTER = 1, 2 -- indices into `worktypetrans`

local function expectAtWork(girl, job, case)
  guests.runUntil(function() return girl.bigkind == job and not girl.nowevent end)
  wait(0.3)
  expect(not girl.upflag and not girl.upingflag and not girl.autoflag and girl.high == 0,
    case .. ": the girl is downstairs")
  expect(girl.ppbean:getWorkType() == job, case .. ": the girl has her new job")
  expect(not girl.lastbigkind or girl.lastbigkind == -1, case .. ": the girl has no job to return to")
  agree()
end

local girl = fingers.girl(People.PPK_FUWUYUAN)
local function climb(one) map:addEvent(E.EID_SHANGLOU, one, nil, map:getLouTi(), 0, 0, nil) end

for _, at in ipairs({ { "SHANGLOU", 0 }, { "SHANGLOU", 2 }, { "UPJINMEN", -1 }, { "UPJINMEN", 0 }, { "UPJINMEN", 1 },
  { "UPCHUMEN", 1 }, { "UPCHUMEN", 3 }, { "XIALOU", 1 }, { "XIALOU", 3 } }) do
  local slot = girl.bigkind == People.PPK_FUWUYUAN and PROMOTER or WAITER
  climb(girl)
  if at[1]:find("CHUMEN") or at[1] == "XIALOU" then
    guests.runUntil(function() return girl.upflag and girl.ppsta == 0 end)
    agree()
    map:addEvent(E.EID_UPCHUMEN, girl, nil, map:getMen(true), -1, -1, nil)
  end
  guests.event(E["EID_" .. at[1]], at[2])
  local case = at[1] .. " " .. at[2]
  print("stairs: " .. case)
  map:zhuanhangone(girl.ppbean, slot, false)
  expectAtWork(girl, map.worktypetrans[slot + 1], case)
end

-- ---- two girls go to the last free place in the lounge

local other
for _, person in ipairs(map.pplist) do
  if person.bigkind == People.PPK_FUWUYUAN and person ~= girl then other = person end
end
local places = user:getStaffSum({ UserStaff.TYPE_STAFFROOM }) + 1
function GameData:getMaxRestStaffSum() return places end
for _, one in ipairs({ girl, other }) do climb(one) end
guests.runUntil(function() return girl.upflag and girl.ppsta == 0 end)
expectAtWork(other, People.PPK_FUWUYUAN, "the second girl, for whom there is no place")
GameData.getMaxRestStaffSum = nil
map:zhuanhangone(girl.ppbean, WAITER, false)
expectAtWork(girl, People.PPK_FUWUYUAN, "the girl called back from the lounge")

-- ---- the server refuses the girl's job when she has already come down

climb(girl)
guests.runUntil(function() return girl.upflag and girl.ppsta == 0 end)
agree()
server.refuseNext(X10301Request, X10301Response.ERROR_STAFF_LOCKING)
map:addEvent(E.EID_UPCHUMEN, girl, nil, map:getMen(true), -1, -1, nil)
guests.runUntil(function() return girl.lastbigkind == -1 end)
steps.waitForToast("店员锁定中")
guests.runUntil(function() return girl.upflag and not girl.nowevent end)
expect(girl.bigkind == People.PPK_ERLOU and girl.lastbigkind ~= -1,
  "the refused girl rests upstairs and will try again")
map:zhuanhangone(girl.ppbean, WAITER, false)
expectAtWork(girl, People.PPK_FUWUYUAN, "the girl called down")

-- ---- an interruption ends the girl's way, but doesn't change her job

climb(girl)
guests.event(E.EID_SHANGLOU, 2)
map:clearEventByPP(girl, false) -- a skill does the same
expect(girl.upflag and girl.bigkind == People.PPK_ERLOU, "the interrupted girl rests upstairs")

local function lookAtGirl()
  map:setSelectPP(girl)
  wait(1)
  map:setSelect(false)
end
local function lookRound()
  map:setconfig(true, MapLayer.CONFIG_JIAJU)
  wait(1)
  map.jjconfignode:fanhui()
end
for _, case in ipairs({ { WAITER, lookAtGirl }, { PROMOTER, lookRound }, { WAITER, lookRound },
  { PROMOTER, lookAtGirl } }) do
  local slot, interrupt = table.unpack(case)
  map:zhuanhangone(girl.ppbean, slot, false)
  guests.event(E.EID_ZHUANHANG, 0)
  wait(0.6)
  interrupt()
  expectAtWork(girl, map.worktypetrans[slot + 1], "interrupted")
  expect(girl:getneiwai() == (slot == WAITER and -1 or 1),
    "the girl stands where her job is, in the room or in the street")
end
