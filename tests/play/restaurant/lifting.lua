-- options: --player settled
-- Girls are carried to other jobs. Whatever goes wrong, no girl stays hidden and no place stays taken.
local steps, fingers, guests = require("steps"), require("fingers"), require("guests")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
local S = UserStaff
fingers.lookAt(0, 0, 0.7)

local function expectAtWork(girl, job, case)
  waitFor(function() return girl.ppsta == 0 and girl.sta == Role.STA_STAND end)
  local booked = server.dataOf():getStaff(girl.ppbean:getUid()).workType
  expect(girl.bigkind == job and girl.ppbean:getWorkType() == job and booked == job,
    case .. ": the girl has her job on the map, in her record and on the server, and not the job " .. girl.bigkind)
  expect(girl.spaintnode.node:active() and not girl.selectflag and not map.selectpp,
    case .. ": the girl is shown and not selected")
end

local function carry(girl, x, y)
  fingers.lift(girl)
  expect(map.linnode and map.selectpp == girl and not girl.spaintnode.node:active(),
    "the lifted girl is in the player's hand")
  expect(girl.selectflag, "the lifted girl is selected")
  fingers.dropAt(fingers.onCell(x, y))
end

-- ---- from the street into the room and back
local girl, free = fingers.girl(People.PPK_CHUANDANYUAN), PMap.getKongCell()
girl:putOnCell(28, 30)
fingers.lift(girl)
fingers.carryTo(fingers.onCell(27, 28))
wait(0.3)
shot("carried.png")
fingers.dropAt(fingers.onCell(free.x, free.y))
expect(girl.cellx == free.x and girl.celly == free.y and girl.sta == People.STA_DIAO,
  "the girl lands where the finger has let go")
expectAtWork(girl, S.TYPE_WAITER, "in the room")
fingers.tap(girl.node, 90)
waitFor("StaffInfo/back")
carry(girl, 31, 30)
expect(girl.cellx == 29 and girl.celly == 28, "the girl lands on the nearest cell of the street")
expectAtWork(girl, S.TYPE_PROMOTER, "in the street")

-- ---- the server refuses the new job
local function expectBack(case)
  expectAtWork(girl, S.TYPE_PROMOTER, case)
  expect(girl.cellx == 29 and girl.celly == 28, case .. ": the girl is back at her old place")
end
server.refuseNext(X10301Request, X10301Response.ERROR_STAFF_LOCKING)
carry(girl, free.x, free.y)
steps.waitForToast("店员锁定中")
expectBack("the refused girl")

fingers.lift(girl)
map:linovertest({ x = -9000, y = 0, z = 0 })
touchUp(0, 0, 0)
expectBack("outside of the map")

map:settwoceng(true, false)
local upstairs = PMap.getKongCellUp()
function GameData:getMaxRestStaffSum() return 0 end
carry(girl, upstairs.x, upstairs.y)
GameData.getMaxRestStaffSum = nil
steps.waitForToast("休息室的人太多啦，需要移出部分店员才行哦！")
expectBack("the girl for whom there is no place upstairs")
carry(girl, upstairs.x, upstairs.y)
expectAtWork(girl, S.TYPE_STAFFROOM, "upstairs")
expect(girl.upflag, "the girl is on the upper floor")
for _, other in ipairs(user:getStaffList(S.TYPE_STAFFROOM)) do -- nobody may stand in front of the girl
  if other ~= girl.ppbean then map:delppformmap(other) end
end
fingers.lift(girl)
map:xunlian(map:getGongNengByType(1), girl.ppbean:getUid())
fingers.dropAt(fingers.onCell(31, 30))
wait(3)
expectBack("the girl carried down on her way to a piece")
map:settwoceng(false, false)

expectError("the link was cut")
server.cutAt(X10301Request)
carry(girl, free.x, free.y)
waitFor(function() return ClientHelper.isLink end, 30)
wait(1)
expectAtWork(girl, S.TYPE_WAITER, "asked once more, over the next link")

-- ---- over a slow link the girl stays where the player has put her down, whatever is touched meanwhile

server.delay(8)
fingers.lift(girl)
fingers.letGoAt(fingers.onCell(29, 30))
wait(0.1)
server.delay(0)
local function isSeenAt(x, y)
  local copy, there = find("linnode"), { fingers.onCell(x, y) }
  local at = copy and copy:worldPosition()
  return at and math.abs(at.x - there[1]) < 1 and math.abs(at.y - there[2]) < 1 and not girl.spaintnode.node:active()
end
for _ = 1, 3 do
  dragAt(-300, -100, 60, 0)
  wait(2)
  expect(isSeenAt(29, 30), "the girl is shown where the player has put her")
end
map:settwoceng(true, false)
expect(not find("linnode"), "the carried girl isn't shown on the other floor")
map:settwoceng(false, false)
expect(isSeenAt(29, 30), "the girl is still shown where the player has put her")
fingers.waitForDrop()
expectAtWork(girl, S.TYPE_PROMOTER, "after eight seconds")
carry(girl, free.x, free.y)

-- ---- the player lifts the girl again before the reply: she stays in the hand, and begins the new job once she is put down
local function toStreet()
  fingers.lift(girl)
  fingers.letGoAt(fingers.onCell(29, 30))
end
local function toRest() map:zhuanhangone(girl.ppbean, Posts.slotOf(S.TYPE_REST), false) end
local function intoRoom() fingers.dropAt(fingers.onCell(free.x, free.y)) end
local function back()
  map:linovertest({ x = -9000, y = 0, z = 0 })
  touchUp(0, 0, 0)
  wait(0.2)
end
for _, case in ipairs({
  { "carried on", toStreet, intoRoom, S.TYPE_WAITER },
  { "put back", toStreet, back, S.TYPE_PROMOTER },
  { "needed after all", toRest, intoRoom, S.TYPE_WAITER },
}) do
  local what, choose, letGo, job = table.unpack(case)
  server.delay(7)
  choose()
  wait(0.1)
  server.delay(0)
  fingers.lift(girl)
  wait(7)
  expect(map.linnode and not girl.spaintnode.node:active(), what .. ": the girl is in the player's hand")
  letGo()
  expectAtWork(girl, job, what)
end

-- ---- there is one warning before a cook is lifted, and the dish goes on until the cook is put down elsewhere
local cook -- a cook whose stove isn't in use
for _, person in ipairs(map.pplist) do
  if person.bigkind == People.PPK_CHUSHI and not person.chushidechufang.nowevent then cook = person end
end
local function clearView(girl) -- nobody may stand in front of her
  for _, person in ipairs(map.pplist) do
    local isIdle = person.bigkind >= People.PPK_CHUSHI and person.sta ~= People.STA_ZUOCAI
    while person ~= girl and isIdle and not person.upflag and person:getDis(girl) < 5 do
      local cell = PMap.getKongCell()
      person:putOnCell(cell.x, cell.y)
    end
  end
end
clearView(cook)
local stove = cook.chushidechufang
local function addBatch(data)
  local batch = CookingSequence()
  batch.uid, batch.staffUid, batch.furnitureUid = 9999, cook.ppbean:getUid(), stove.jjbean.uid
  batch.startTime = UserBean.getCurrTimeMM()
  batch.endTime, batch.nextAdjustTime = batch.startTime + 3600000, batch.startTime + 3600000
  data:addCookSequence(batch)
  return batch
end
server.change(user:getUserId(), addBatch)
map:resumeCooking(addBatch(user.gameData))
waitFor(function() return cook.sta == People.STA_ZUOCAI end)
local another -- another cook who is cooking
for _, person in ipairs(map.pplist) do
  if person ~= cook and person.sta == People.STA_ZUOCAI then another = person end
end
for _, case in ipairs({ { "another cook", another, 0 }, { "a minute later", cook, 60 } }) do
  local what, next, pause = table.unpack(case)
  fingers.lift(cook)
  touchUp(0, fingers.on(cook.node, 300))
  tap("LinTip/Yes")
  waitFor(function() return not find("LinTip") end)
  wait(pause)
  clearView(next)
  fingers.lift(next)
  touchUp(0, fingers.on(next.node, 300))
  expect(not map.linnode and find("LinTip"), what .. ": the player is warned again")
  tap("LinTip/Close")
  waitFor(function() return not find("LinTip") end)
end
for _, answer in ipairs({ "Yes", "NotAgain" }) do  -- a yes counts only for this time
  fingers.lift(cook)
  touchUp(0, fingers.on(cook.node, 300))
  expect(not map.linnode, "a cook isn't lifted before the player has agreed")
  wait(0.4)
  if answer == "Yes" then shot("warning.png") end
  tap("LinTip/" .. answer)
  if answer == "NotAgain" then tap("LinTip/Close") end
  waitFor(function() return not find("LinTip") end)
  if answer == "Yes" then
    fingers.lift(cook)
    expect(map.linnode, "a cook is lifted after the player has agreed")
    touchUp(0, fingers.on(cook.node))
    waitFor(function() return cook.sta == People.STA_ZUOCAI end)
  end
end
for _, case in ipairs({
  { "outside of the map", function() map:linovertest({ x = -9000, y = 0, z = 0 }) end },
  { "at the place of the lift", function() end },
  { "on the same stove", function() fingers.dropAt(fingers.onCell(stove.cellx, stove.celly)) end },
  { "refused another job", function()
    server.refuseNext(X10301Request, X10301Response.ERROR_STAFF_LOCKING)
    fingers.dropAt(fingers.onCell(28, 32))
  end },
  { "with a second finger", function()
    touchDown(1, 0, 0)
    fingers.carryTo(fingers.onCell(28, 32))
    touchUp(1, 0, 0)
  end },
}) do
  local how, letGo = table.unpack(case)
  fingers.lift(cook)
  letGo()
  touchUp(0, fingers.on(cook.node, 90))
  wait(1)
  expect(not map.linnode and cook.sta == People.STA_ZUOCAI, how .. ": the cook is put back")
  expect(stove.task and stove.chufangdechushi == cook, how .. ": the cook's dish goes on")
end

carry(cook, 28, 32)
expectAtWork(cook, S.TYPE_PROMOTER, "the cook")
expect(not stove.task and stove.jjsta == 0 and not stove.chufangdechushi,
  "the dish has ended, and the stove has no cook")
agree()
carry(girl, stove.cellx, stove.celly)
expectAtWork(girl, S.TYPE_COOK, "on the stove")
expect(stove.chufangdechushi == girl and girl.chushidechufang == stove, "stove and new cook belong together")
expect(server.dataOf():getStaff(girl.ppbean:getUid()).furnitureUid == stove.jjbean.uid,
  "the server has the new cook's stove")

-- ---- the waitress is lifted at every step of a meal and carried into the street; the others finish the meal
local chair = fingers.piece(JiaJu.JJK_YIZI)
function MapLayer:haveKongZhuo() return chair.jjsta == 0 and chair or nil end
function CTEvent:getcombo() return false end
guests.bringGuest()
local portions = server.dataOf().storageBlock:getShelfCapacity()
for _, at in ipairs({ { "XIADAN", 3 }, { "XIADAN", 0 }, { "XIADAN", 1 }, { "SHANGCAI", 0 }, { "SHANGCAI", 1 },
  { "SHANGCAI", 2 }, { "SHANGCAI", 3 }, { "CHI", 0 }, { "SHOUSHI", 0 } }) do
  local waitress = guests.event(CTEvent["EID_" .. at[1]], at[2]).pp
  -- Lifts the waitress directly, since a finger would take a second, in which she would go on.
  map:paixu1()
  map.insidepaintlist1, map.outsidepaintlist1 = { waitress }, {}
  local x, y = fingers.on(waitress.node, 90)
  expect(map:onPressInOwnLin({ x = x, y = y, z = 0 }, { x = 0, y = 0, z = 0 }),
    "the waitress can be lifted in the step " .. at[1])
  map:logic()
  map:linluo(0, 0, 0, 28, 26, S.TYPE_PROMOTER)
  map.pauseflag = true
  fingers.waitForDrop()
  expect(waitress.bigkind == S.TYPE_PROMOTER and not waitress.duanflag,
    "the waitress has nothing in her hands after " .. at[1] .. at[2])
  map:zhuanhangone(waitress.ppbean, map:getworktypetransindex(S.TYPE_WAITER), false)
  wait(0.2)
  map.pauseflag = false
end
guests.runUntil(function()
  for _, event in ipairs(map.eventlist) do
    if event.eid ~= CTEvent.EID_ZUOCAI and event.eid ~= CTEvent.EID_ZUOCAI2 then return false end
  end
  return true
end)
expect(chair.jjsta == 0 and not chair.pp and chair.chairdetable.jjsta == 0, "chair and table are free after the meal")
for _, person in ipairs(map.pplist) do
  local waits = person.bigkind == People.PPK_FUWUYUAN
  expect(not waits or person.ppsta == 0 and person.spaintnode.node:active(),
    "every waitress is shown and has nothing to do")
end
expect(server.dataOf().storageBlock:getShelfCapacity() == portions - 1, "the guest has eaten one portion")
waitFor(function() return #map.fxglist == 0 end)
