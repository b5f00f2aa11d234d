-- options: --player settled
-- The furniture of an open restaurant: what stoves, chairs and tables show while guests come and go.
require("steps").waitForRoom()
local map = MapLayer.getInstance()

local ofKind = require("fingers").pieces
local function any(kind, test)
  for _, piece in ipairs(ofKind(kind)) do
    if test(piece) then return piece end
  end
end
local function isShown(part) return part.node:activeInScene() end

-- A meal, as the chair and the table show it.
local chair
waitFor(function()
  chair = any(JiaJu.JJK_YIZI, function(it) return it.paovisible end)
  return chair
end, 120)
local itsTable = chair.chairdetable
expect(isShown(chair.renpaintnode) and not chair.pp.node:active(), "a seated guest is drawn by her chair")
wait(0.4)
shot("ordered.png")
waitFor(function() return isShown(itsTable.caipaintnode) end, 120)
expect(not isShown(chair.paopaintnode), "a served guest has no bubble")
shot("served.png", "xg1panel")
waitFor(function() return itsTable.caipaintnode.actionid == 0 end, 120)
waitFor(function() return not isShown(itsTable.caipaintnode) end, 120)

-- Each stove gets another state. These jobs exist only in the game, not on the server, and none ends during the test.
local function giveJob(stove, dish, minutesToHeat, heated)
  local job = CookingSequence()
  job.dishId, job.star, job.adjustTimes = dish, 10, heated
  job.startTime = UserBean.getCurrTimeMM()
  job.endTime, job.nextAdjustTime = job.startTime + 7200000, job.startTime + minutesToHeat * 60000
  stove.task = CookingTask()
  stove.task.sequence, stove.task.finishTime = job, job:getFinishTime()
  stove.task.startTime = job.startTime - 3600000
  stove.caiid = dish
  if not stove.nowevent then map:addEvent(CTEvent.EID_ZUOCAI, stove.chufangdechushi, stove, nil, dish, 0, nil) end
end
local stoves = {}
for _, stove in ipairs(ofKind(JiaJu.JJK_CHUFANG)) do stoves[#stoves + 1] = stove.chufangdechushi and stove or nil end
giveJob(stoves[1], 6, 2, 1)
giveJob(stoves[2], 7, 0, 0)
giveJob(stoves[4], 8, 0, 9)
stoves[4]:setSelect(true)
local chairs = ofKind(JiaJu.JJK_YIZI)
chairs[#chairs]:setcombopao(3, true)
chairs[#chairs]:setcombopaotime(200)
chairs[1]:setgantanhaovisible(true)
wait(1)
expect(isShown(stoves[1].zuocaishejiaopaolabel) and not isShown(stoves[1].paopaintnode),
  "a stove shows one bubble at a time")
shot("stoves.png")
wheel(0, 0, -9)
wait(1.5)
shot("from_afar.png", "xg1panel")

-- Only the floor that is shown has bubbles.
tap("Right/loft")
wait(1)
expect(not isShown(stoves[2].paopaintnode), "the bubbles of the lower floor are hidden upstairs")
local bed = any(JiaJu.JJK_GONGNENG, function(it) return it.smallkind == JiaJu.JJK_SK_CHUANG end)
for _, girl in ipairs(map.pplist) do
  if girl.upflag and bed.jjsta == 0 then map:xunlian(bed, girl.ppbean:getUid()) end
end
waitFor(function() return isShown(bed.renpaintnode) end, 60)
wait(3)
shot("upstairs.png")
