-- options: --player settled
-- An evening on all screens of the game. The player waits only where it is necessary, and checks each setting just
-- after changing it. `run` compares what the player has in the end over a fast and a slow line. There are no guests and
-- no chance, and times may differ.
local steps, fingers, home, arranging = require("steps"), require("fingers"), require("home"), require("arranging")
local staff, stock, room, training = require("staff"), require("stock"), require("room"), require("training")
local kitchen, market, goals, mailbox = require("kitchen"), require("market"), require("goals"), require("mailbox")
local errands, family = require("errands"), require("family")

local ANSWER = Files.data:find("late/$") and 6 or 0
fingers.keepRoomStill()
local user = steps.waitForRoom()
local function map() return MapLayer.getInstance() end

-- ---- waits, which are longer over the slow line

for word, usual in pairs({ tap = 5, waitFor = 10 }) do
  local atOnce = _G[word]
  _G[word] = function(what, seconds) return atOnce(what, (seconds or usual) + 3 * ANSWER) end
end
local tapAnything = tapOn
function tapOn(node)
  waitFor(function() return not UILoading.getInstance() end)
  tapAnything(node)
end
local function yes()
  wait(0.6)
  home.answerQuestion()
end
local function goHome()
  MainScreen.doShowNormal()  -- hides the buttons that belong to the thing tapped last
  wait(0.8)
  expect(home.go(), "the player gets back to the restaurant")
end

steps.onBothSides(function(data) data.storageBlock:addItem(stock.stackOf(Statics.TYPE_HEADRECT, 1, 1)) end)
server.sameLuck()
server.delay(ANSWER)

-- ---- settings. The player closes the screen, opens it again before the reply, and closes it without a change

local function setAndLookAgain(open, set)
  open()
  wait(0.6)
  set()
  back()
  wait(0.6)
  open()
  wait(7)
  goHome()
end
setAndLookAgain(UIHelp.showGoodShelf, function() tap("obj_AdjustPrice/GameObject/Reduce") end)
setAndLookAgain(function() UIHelp.showLevelWord(user:getMessageList(), true) end, function() tap("Label/Promission1") end)
setAndLookAgain(function()
  if not find("SettingDialog") then require("settings").open() end
  tap("ContentGroup/HeadIcon/HeadIcon0/ImgNode0")
end, function()
  local window = find("Setting_HeadIconDialog/Setting_HeadIconDialog"):get(Setting_HeadIconDialog)
  steps.tapNode(window.gridAdapter:getTransList()[2].node)
end)
setAndLookAgain(staff.open, function()
  staff.choose(staff.doing(UserStaff.TYPE_WAITER))
  tap("Staff_Job/Job_Promo2")
  staff.choose(staff.doing(UserStaff.TYPE_PROMOTER))
  tap("Staff_Job/Job_Server1")
end)

-- ---- the girls

staff.open()
staff.choose(user:getStaff(1))
tap("StaffFaction/Gift")
waitFor("GiftList")
wait(1)
for _ = 1, 2 do
  steps.tapNode(GiftListInteface.getInstance().uiGrid:getTransList()[1].node)
  yes()
end
goHome()

training.open(user:getStaff(5))
tap("Bot/AutoAdd")
wait(0.5)
tap("Bot/Confirm")
yes()
goHome()

local TOFFEE, APRON, SAILOR = 10, 2, 0
room.enter(user:getStaff(TOFFEE), 0)
tap("wumenunode/Pages/Clothes")
wait(0.6)
room.tapOn(room.cardOf(WuShopNode.getInstance().shopGrid, APRON).node)
tap("wushopnode/Right/Save")
tap("Basket/Buy")
wait(0.5)
goHome()
room.enter(user:getStaff(TOFFEE), 3)
room.tapOn(room.cardOf(WuYiNode.getInstance().storeGrid, SAILOR).node)
tap("wuyinode/Right/Undress")
goHome()

-- ---- the restaurant

arranging.begin()
map():addjiajufromshop(Statics.TYPE_DECO, 1, -1, -1, 0, true, true)
wait(0.5)
arranging.press("gou")
if arranging.inHand() then arranging.press("del") end
tap("FixUp/ShopCar")
tap("ShopCart/botBar/Buy")
wait(1)
goHome()
for _, kind in ipairs({ JiaJu.JJK_ZHUANGSHI, JiaJu.JJK_ZHUOZI }) do
  arranging.begin()
  arranging.take(fingers.piece(kind))
  arranging.press("del")
  arranging.leave(true)
  goHome()
end

local stove = map():getJiaJu(user.gameData.cookSequenceList[2].furnitureUid)
kitchen.tapStove(stove)
waitFor("TakeTempeDialog")
wait(1)
kitchen.press("but_Contrim")
goHome()
kitchen.waitForStep(stove, -1)
map():zuocai(stove, user:getDish(kitchen.CAKE))
goHome()

tap("Normal/TempShop")
for _, id in ipairs({ 0, 1, 3 }) do
  waitFor(function() return not UILoading.getInstance() end)
  stock.tapIngredient(id)
end
goHome()

-- ---- the market stall

market.open()
tap("Bottom/ButtonMarket")
market.ready(MyMarketInterface)
steps.press("一键领取")
tap("Reward/But_Big237")
wait(0.5)
steps.tapNode(market.row(MyMarketInterface, 3).node:child("addMenu"))
market.pick(GoodListInteface, 5, "黄油")
market.ready(MarketSelectDialog)
steps.press("上架")
goHome()

-- ---- finished goals

goals.open()
tap("TaskMain/taskReward/doBuy")
tap("Reward/But_Big237")
goals.turnTo(goals.BRANCH)
goals.tap(goals.rows(TaskInteface.getInstance().taskFeeder.grid_FeederTask)[1].obj_getReward)
goHome()
goals.open()
goals.turnTo(goals.DAILY)
goals.tap(TaskDailyReward.instance.obj_DailyRewards:children()[1])
goHome()
tap("GameUI/LeftTop/Contract")
wait(1)
goals.tap(ContractInteface.getInstance().allingbut)
goHome()
mailbox.open()
mailbox.showTab(1)
tap("SysTip/All")
goHome()
UIHelp.showCheckIn()
wait(1)
goals.tap(CheckInteface.getInstance().obj_Check)
goHome()

-- ---- errands and friends

errands.openOrders()
steps.tapNode(TakeOutInteface.getInstance().take_SiteBar.but_Reward.node)
goHome()
errands.openAreas()
tap("Zone/ZoneItem1/BG")
errands.closeReward()
local run = errands.openArea(0)
tap("StaffItems/Item0")
errands.pick(function(girl) return girl:getWorkType() == UserStaff.TYPE_WAITER end)
steps.tapNode(run.but_Go.node)
yes()
goHome()

UIHelp.showPlayerInfo(20)
wait(1)
tap("PlayerInfo/Follow")
goHome()
family.enter()
family.tapBuilding(Family_Map.bank)
tap("Coins/Button/But_Mid178")
tap("FamilyBankQian/Button/But_Mid178")
goHome()

-- ---- what the player has in the end

server.delay(0)
wait(ANSWER + 1)
local blank, record = GameData(), server.dataOf()
for line in (unlikeFieldsOf(blank, record) .. differencesOf(blank, record)):gmatch("[^\n]+") do
  print("record: " .. line:gsub("%f[%d]" .. ("%d"):rep(13) .. "%f[%D]", "a time"))
end
wait(0)
