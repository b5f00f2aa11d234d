-- options: --player settled
-- A cook leaves her stove in every way that the game has. The player is asked once if something would be lost; a dish
-- that is ready stays.
local steps, fingers, staff = require("steps"), require("fingers"), require("staff")
local errands, family, visits, kitchen = require("errands"), require("family"), require("visits"), require("kitchen")
fingers.keepRoomStill()
function NetSender.sendTakeOut_CheckHelpList() end
local user, S = steps.waitForRoom(), UserStaff
local function map() return MapLayer.own() end
local place = map():getChuFangXian(0).jjbean.uid

-- Returns the cook at this stove, or makes one of the girls at home its cook: the best, since some of the ways need
-- good values.
local function newCook()
  local function cook() return map():getJiaJu(place).chufangdechushi end
  local girl = cook() and cook().ppbean
  for _, one in ipairs(cook() and {} or user:getStaffList()) do
    local work = one:getWorkType()
    local isFree = work == S.TYPE_WAITER or work == S.TYPE_PROMOTER or work == S.TYPE_STAFFROOM
    if isFree and (not girl or one:getSpeed(true) > girl:getSpeed(true)) then girl = one end
  end
  if not cook() then
    NetSender.sendChangeStaffWorkTypeOne(girl:getUid(), S.TYPE_COOK, place, false, false, nil)
    waitFor(function() return girl:getWorkType() == S.TYPE_COOK end)
    map():zhuanhang(girl, S.TYPE_COOK)
    waitFor(function() return cook() and cook().ppsta == 0 end, 60)
  end
  steps.onBothSides(function(data)
    local record = data:getStaff(girl:getUid())
    record.energy, record.favorability = girl:getEnergyLimit(), 800
    record.skills:clear() -- one talent finishes dishes at once
  end)
  return girl
end

local function cookHere()
  map():zuocai(map():getJiaJu(place), user:getDish(0))
  waitFor(function() return user.gameData:getCookingSequenceByKitchen(place) end)
end
local function cooks()
  local own, there = user.gameData:getCookingSequenceByKitchen(place), server.dataOf():getCookingSequenceByKitchen(place)
  expect((own == nil) == (there == nil), "game and server have the same job for the stove")
  return own ~= nil
end

-- ---- the ways. Each prepares everything and returns a function for the last tap

local function choose(girl) errands.pick(function(one) return one == girl end) end

local function byOrder(girl)
  local screen = errands.openOrders()
  errands.chooseOpenOrder()
  tap("Center/Item0")
  choose(girl)
  return function() steps.tapNode(screen.take_SiteBar.but_Go.node) end
end

local function toAnArea(girl)
  errands.openAreas()
  local dialog = errands.openArea(0)
  tap("StaffItems/Item0")
  choose(girl)
  return function() steps.tapNode(dialog.but_Go.node) end
end

local function toAnOfferInTheChat(girl)
  local chat = require("chat")
  chat.open()
  chat.showChannel(4)
  local row = chat.lastRow(ChatRecordBean.TYPE_WORK)
  return function()
    tap(row .. "/T_Work/VendIcon")
    choose(girl)
  end
end

local function toANeighboursCounter(girl)
  local there = visits.go(20)
  return function()
    if not find("StaffListGiven") then fingers.tap(there:getOneWaiMai().dagongpaopaintnode.node) end
    choose(girl)
  end
end

local function toTheFamily(girl)
  family.enter()
  family.tapBuilding(4)
  waitFor("FamilyWorkSpace")
  wait(0.8)
  family.press("Station1/Tap")
  choose(girl)
  family.press("Station1/Tap")
  family.press("FamilyWorkSpaceMenu/Scroll View/Grid/Item")
  return function() tap("Item/but_Do") end
end

local function byGirlsRow(button)
  return function(girl)
    GameUIInteface.getInstance():doShow_Node_StaffInfo(girl)
    wait(1)
    return button
  end
end

-- ---- research, whose ingredients are lost

local study = user.gameData.dishUpgradeSequenceList[1]
steps.onBothSides(function(data)
  data.dishUpgradeSequenceList[1].status, data.dishUpgradeSequenceList[1].startTime = 0, UserBean.getCurrTimeMM()
end)
map():resetchufangsta()
staff.open()
staff.choose(user:getStaff(study.staffUid))
tap("Staff_Job/Job_Server1")
steps.answerQuestion("放弃研发", "是")
expect(not find("Tip/textbg"), "after the answer the player isn't asked again")
staff.close()
waitFor(function() return not user.gameData:getDishUpgradeSequencebyStaff(study.staffUid) end)
agree()

-- ---- a dish. With `done` it gets ready before the player says yes; `done` is the question that follows, "" for none
local ways = {
  { "the girls' screen", S.TYPE_WAITER, function(girl)
    staff.open()
    staff.choose(girl)
    return function() tap("Staff_Job/Job_Server1") end
  end, leave = staff.close },
  { "the girl's row of buttons", S.TYPE_PROMOTER, byGirlsRow(function()
    tap("StaffInfo/Change")
    tap("StaffJob/Job_Promo2")
  end) },
  { "the dialog for the girl's energy", S.TYPE_STAFFROOM, byGirlsRow(function()
    tap("StaffInfo/Supply")
    tap("PowerDialog/GoRest")
  end) },
  { "a cat's form", S.TYPE_COOK, function(girl) return function() map():bian(girl) end end },
  { "an order", S.TYPE_TAKEOUT, byOrder },
  { "an area", S.TYPE_EXPLORE, toAnArea },
  { "a neighbour's counter", S.TYPE_REQUESTING_WORK, toANeighboursCounter, leave = visits.goHome },
  { "an offer in the chat", S.TYPE_REQUESTING_WORK, toAnOfferInTheChat, done = "打断其当前状态" },
  { "the family's kitchen", S.TYPE_FAMILY_COOKER, toTheFamily, done = "", leave = function()
    steps.close("FamilyWorkSpace")
    family.goHome()
  end },
}

for _, way in ipairs(ways) do
  local name, job, prepare = table.unpack(way)
  local girl = newCook()
  cookHere()
  local go = prepare(girl)
  go()
  steps.answerQuestion("正在制作甜品", "否")
  expect(cooks() and girl:getWorkTypeOnShow() == S.TYPE_COOK,
    name .. ": the cook goes on after the player has declined")
  if way.done then jump(0.5) wait(2) end
  go()
  if way.done ~= "" then steps.answerQuestion(way.done or "正在制作甜品", "是") end
  wait(1)
  expect(not find("Tip/textbg"), name .. ": after the answer the player isn't asked again")
  if way.leave then way.leave() end
  waitFor(function() return girl:getWorkType() == job end)
  expect(cooks() == (way.done ~= nil), name .. ": a dish that isn't ready is lost, and one that is ready stays")
  UIHelp.removeAllNotification(true)
  MainScreen.doShowNormal()
  wait(1)
  if way.done then
    local portions = kitchen.portions(0)
    kitchen.tapStove(map():getJiaJu(place))
    portions = portions + kitchen.collect(map():getJiaJu(place))
    expect(not cooks() and kitchen.portions(0) == portions, name .. ": the finished dish can be collected")
  end
end

-- ---- an order counts, however late its reply is
local girl = newCook()
local function orderSlowly()
  server.delay(15)
  map():zuocai(map():getJiaJu(place), user:getDish(0))
  wait(6) -- the busy sign has given up
end
-- Returns the cook once she is in the player's hand. The first time the player is asked instead.
local function lift()
  local cook = map():getJiaJu(place).chufangdechushi
  fingers.lift(cook)
  if map().linnode then return cook end
  touchUp(0, 0, 0)
  tap("LinTip/Yes")
  waitFor(function() return not find("LinTip") end)
end

orderSlowly()
expect(not lift() and lift(), "the player is asked before a cook is lifted, and the cook is lifted after a yes")
fingers.lookAt(0, 0, 0.7)
fingers.letGoAt(fingers.onCell(29, 28))
server.delay(0)
waitFor(function() return girl:getWorkType() == S.TYPE_PROMOTER end, 20)
wait(1)
expect(not cooks() and not find("Toast"), "in the street the cook has lost her dish, without a further message")

girl = newCook()
orderSlowly()
map():bian(girl)
steps.answerQuestion("正在制作甜品", "否")
lift()
local cook, stove = lift(), map():getJiaJu(place)
fingers.letGoAt(fingers.onCell(stove.cellx, stove.celly))
server.delay(0)
waitFor(function() return user.gameData:getCookingSequenceByKitchen(place) end)
wait(1)
expect(girl.bean.form == S.FORM_PERSON and cook.sta == People.STA_ZUOCAI,
  "the girl is still a girl and cooks at her stove")
expect(kitchen.step(stove) ~= -1, "the stove shows the dish that is cooking")

-- ---- a dish that gets ready before the player agrees to throw it away is kept; later it is gone without a message
local function throwAway()
  UIHelp.showTakeTempeDialog(map():getJiaJu(place))
  wait(0.6)
  kitchen.press("but_Throw")
end
throwAway()
waitFor("Tip/textbg")
jump(0.5)
wait(2)
steps.answerQuestion("是否丢弃甜品", "是")
steps.waitForToast("甜品刚刚做好了，收下吧~")
kitchen.tapStove(map():getJiaJu(place))
kitchen.collect(map():getJiaJu(place))
cookHere()
server.delay(1)
throwAway()
steps.answerQuestion("是否丢弃甜品", "是")
map():getJiaJu(place).task.finishTime = 0
wait(0.5) -- the stove notices that the dish should be ready
server.delay(0)
waitFor(function() return not map():getJiaJu(place).nowevent end)
wait(1)
