-- options: --player settled
-- The button of each goal leads to the place where it can be done. Doing it there counts, in the game and on the
-- server.
local steps, fingers, errands, shops = require("steps"), require("fingers"), require("errands"), require("shops")
local kitchen, stock, market, visits = require("kitchen"), require("stock"), require("market"), require("visits")
local staff, draws, inRoom, arranging = require("staff"), require("draws"), require("room"), require("arranging")
local training = require("training")
fingers.keepRoomStill()
function NetSender.sendTakeOut_CheckHelpList() end -- friends who ask for help would cover the orders
local user = steps.waitForRoom()
local girl = user:getStaffList()[1]

-- ---- what the tables ask for: each action, by the number in the column MonitorType, with the jumps of its buttons

local COOK = 13
local isDoneElsewhere = {}
for _, monitorType in ipairs({
  39, 82, 109, 118, 156, 157, 158, 221, 240, 274, 277, 282, 283, 308, -- states, not actions
  89, 131, 132, 133, -- done with guests
  234, -- done in the window of tasks
}) do isDoneElsewhere[monitorType] = true end

local goals, open, dishesBy = {}, {}, {}
for _, source in ipairs({ { Task_DailyDef, "jumpId" }, { Task_BranchDef, "state" }, { Task_Thread_ChildsDef, "jumpId" },
  { Contract_TaskDef, "State" }, { Task_StaffsDef, "jumpId" }, { Task_Customer_ChildsDef, "jumpId" }, { Fm_Mission, "State" } }) do
  for _, row in ipairs(source[1].datas) do
    local monitorType, jump = row.MonitorType, row[source[2]]
    if monitorType == COOK and row.MonitorItemID >= 0 then
      dishesBy[jump] = dishesBy[jump] or {}
      table.insert(dishesBy[jump], row.MonitorItemID)
    elseif monitorType > 0 and not isDoneElsewhere[monitorType] then
      goals[monitorType], open[monitorType .. " by " .. jump] = true, true
    end
  end
end

-- Adds one goal for each action, with a number that can't be reached.
steps.onBothSides(function(data)
  data.taskBlock.achievementTasks:clear()
  for monitorType in pairs(goals) do
    local goal = PomTaskAchievement()
    goal.templateId, goal.monitorType, goal.monitorValue = 0, monitorType, 1000000000
    goal.statisticsType = Statics.MONITOR_STATISTICS_TYPE_ADD
    data.taskBlock.achievementTasks:add(goal)
  end
end)
local function counted(data, monitorType)
  for _, goal in ipairs(data.taskBlock.achievementTasks) do
    if goal.monitorType == monitorType then return goal.nowValue end
  end
end

-- ---- where the buttons lead

local function jumpTo(id, whose)
  StaffRoom.clear()
  steps.closeAll() -- also the presents of a date, which come by chance
  MonitorJumper.jumpByMonitor(id, true, whose)
  wait(0.8)
end

local function follow(jump, monitorTypes, act, whose)
  jumpTo(jump, whose)
  local before = {}
  for _, monitorType in ipairs(monitorTypes) do before[monitorType] = counted(user.gameData, monitorType) end
  act()
  for _, monitorType in ipairs(monitorTypes) do
    waitFor(function()
      local count = counted(user.gameData, monitorType)
      return count > before[monitorType] and count == counted(server.dataOf(), monitorType)
    end, 10)
    open[monitorType .. " by " .. jump] = nil
  end
end

for jump, dishes in pairs(dishesBy) do
  jumpTo(jump)
  local shown = {}
  for _, entry in ipairs(MenuTakeInteface.getInstance().nowShowGrid:getDataList()) do shown[entry.dishBean:getDishId()] = true end
  for _, dish in ipairs(dishes) do expect(shown[dish], "jump " .. jump .. " leads to a list with dish " .. dish) end
end

local function turnToStove(suits)
  for place, stove in ipairs(MapLayer.getInstance():getChuFangList()) do
    if suits(stove) then
      kitchen.choose(place)
      wait(0.5)
      return stove
    end
  end
end
follow(30, { COOK, 286, 288, 289 }, function()
  tap("Menu/AutoClose")
  local stove = turnToStove(function(one) return kitchen.step(one) == -1 and one.chufangdechushi end)
  kitchen.tapCard(kitchen.CAKE)
  waitFor(function() return stove.task end)
  stove = turnToStove(function(one) return kitchen.step(one) == CTEvent.jobRunning and one ~= stove and one.paovisible end)
  kitchen.tapCard(stove.caiid, "but_Adjust")
  waitFor("MenuItem/but_AddSpeed")
  kitchen.tapCard(stove.caiid, "but_AddSpeed")
  steps.answer(true)
  kitchen.collect(stove)
end)

follow(270, { 200 }, function()
  steps.onBothSides(function(data) data.storageBlock.container:clear() end)
  tap("GoodShelf/swit_Store")
  tap("Grid/MenuItem/up")
end)

follow(170, { 55, 57, 59, 61, 217 }, function()
  require("friends").tapButtonOf(18, "Visit")
  local map = visits.waitForDoors()
  tap("TopPk/Za")
  tap("Right_Faction/flower")
  steps.tapNode(visits.dialog(GiveFlowerInterface).grid:getTransList()[1].but_yellow.node)
  steps.close("GiveFlower")
  local counter = map:getOneWaiMai()
  tap("Right_Faction/work")
  wait(2)
  fingers.tap(counter.dagongpaopaintnode.node)
  errands.pick(function(one) return one:getWorkType() == UserStaff.TYPE_WAITER end)
  steps.answerQuestion("此操作会打断其当前状态", "是")
  for _, person in ipairs(map.pplist) do
    if person.ppbean and person.shejiaopaovisible then return visits.tapBubbleOf(person) end
  end
end)
errands.closeReward()
visits.goHome()

follow(47, { 90 }, function()
  for _, person in ipairs(MapLayer.getInstance().pplist) do -- some may stand behind the wishing tree
    if find("StaffInfo/MT") then break end
    steps.closeAll()
    if person.bigkind == People.PPK_FUWUYUAN then fingers.tap(person.node, 90) wait(0.5) end
  end
  tap("StaffInfo/MT")
end)

follow(50, { 25 }, function()
  steps.onBothSides(function(data) data:getStaff(girl:getUid()).energy = 1 end)
  staff.choose(girl)
  tap("StaffValue/Power/Add")
  waitFor("PowerDialog")
  steps.tapNode(PowerDialogInteface.getInstance().grid:getTransList()[1].node:child("Potion/Use"))
end)

follow(210, { 278 }, function()
  tap("Bot/AutoAdd")
  tap("Bot/Confirm")
  training.watch()
end)

follow(139, { 95 }, function()
  inRoom.waitForGirl()
  wait(0.6)
  tap("wuyangnode/Right/Present")
  wait(0.6)
  inRoom.tapOn(GiftListInteface.getInstance().uiGrid:getTransList()[1].node)
  steps.answer(true)
end, girl)

follow(134, { 208 }, function()
  inRoom.waitForGirl()
  wait(0.6)
  tap("wuyangnode/Right/Date")
  wait(0.6)
  inRoom.tapOn(WuLayer.getInstance().wujuqingnode.gjbutgobjarray[1])
  draws.pay("Card/Go")
end, girl)

follow(160, { 52, 126, 129 }, function()
  tap("Zone/ZoneItem1/BG")
  errands.closeReward()
  errands.openArea(0)
  tap("StaffItems/Item0")
  errands.pick(function(one) return one:getWorkType() == UserStaff.TYPE_STAFFROOM end)
  steps.tapNode(PublicityReadyInteface.getInstance().but_Go.node)
end)

follow(230, { 170, 259 }, function()
  steps.tapNode(market.ready(TakeOutInteface).take_SiteBar.but_Reward.node)
  errands.closeReward()
end)

follow(251, { 218, 362 }, function()
  steps.tapNode(market.row(MyMarketInterface, 0).node)
  tap("MarketSelled/getCoins")
  steps.takeReward()
  steps.tapNode(market.row(MyMarketInterface, 0).but_PullOn.node)
  market.pick(GoodListInteface, 5, "黄油")
  market.ready(MarketSelectDialog)
  steps.press("上架")
end)

follow(250, { 237 }, function()
  steps.tapNode(market.row(MarketInteface, 0).node)
  steps.tapNode(market.row(FriendMarketInterface, 0).node)
end)

follow(240, { 198 }, function() stock.tapIngredient(0) end)

follow(310, { 134 }, function()
  tap("Good1/UIDovPlayer")
  steps.answer(true)
end)

follow(220, { 152 }, function() require("chat").say("大家好") end)

follow(330, { 312 }, function()
  require("ruins").openStage(3)
  tap("stageenter/Once/But_Big237")
  errands.closeReward()
end)

local function hangCurtain()
  shops.buy("草莓窗帘")
  waitFor(arranging.inHand)
  wait(0.6)
  arranging.press("gou")
  arranging.press("del")
  arranging.leave(true)
  tap("botBar/Buy")
  arranging.waitUntilOver()
end
follow(97, { 77 }, hangCurtain)
follow(90, { 10 }, function()
  shops.turnTo(3, 2)
  hangCurtain()
end)

expect(not next(open), "the test follows each goal's button, but not that of " .. (next(open) or ""))
