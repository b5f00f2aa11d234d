-- options: --player settled
-- A late reply is processed wherever the player is by then. A request that is repeated meanwhile counts once.
local steps, fingers, stock, arranging = require("steps"), require("fingers"), require("stock"), require("arranging")
local visits, guests = require("visits"), require("guests")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local function map() return MapLayer.getInstance() end
local function answerAfter(seconds, ask)
  server.delay(seconds)
  ask()
  server.delay(0)
  wait(seconds + 1)
end

-- ---- repeated after the busy sign has disappeared

local book = ItemDefBean()
book.Type, book.Id, book.CurrencyType, book.Price = 82, 6, Statics.TYPE_CRYSTALS, 180 -- takes no room in the warehouse
steps.onBothSides(function(data)
  data.userData.coinsPro = 1000000
  data.userData.reward_crystals = 10000
end)
local dish = user.gameData.storageBlock.container[1]
local board = GetMessageRequest()
board.targetUserId = 22
local actions = {
  { "bought books", function() NetSender.sendBuyItems(book, 1) end,
    function() return user:getItemSum(book.Type, book.Id) end, 1 },
  { "the stall's level", function() NetSender.sendMarket_Upgrade(nil) end,
    function() return user.gameData.marketBlock.level end, 1 },
  { "messages on the board",
    function() NetSender.sendSendMessage(nil, "好香啊", nil, 22, Message.TYPE_TEXT, 0, 0, false, "", false, false) end,
    function() return #server.answerAs(22, board).bean.messageList end, 1 },
  { "portions", function() NetSender.sendDropFormShelf(dish.id, 1, nil) end, function() return dish.sum end, -1 },
}
local before = {}
for place, action in ipairs(actions) do before[place] = action[3]() end
answerAfter(75, function()
  for _ = 1, 2 do
    for _, action in ipairs(actions) do action[2]() end
    wait(15)
  end
end)
for place, action in ipairs(actions) do
  expect(action[3]() == before[place] + action[4],
    action[1] .. ": " .. action[3]() .. " after the same request was sent twice, from " .. before[place])
end
agree()

-- ---- a girl's commission is finished just before its day is over, and the reply comes after that

local PRESENTS_GIVEN, commissionEnds, asking = 95, UserBean.getCurrTimeMM() + 4000
steps.onBothSides(function(data)
  data:getGift(1).sum = 1
  local commission = data.taskBlock.staffTaskPool[1]
  asking = commission.staffId
  data.taskBlock:takeCommission(commission, commissionEnds - PellixStatic.entrust_OverTime)
  for _, goal in ipairs(commission.tasks) do
    goal.monitorType, goal.itemType, goal.itemId, goal.monitorValue, goal.nowValue = PRESENTS_GIVEN, -1, -1, 1, 0
  end
end)
answerAfter(8, function()
  NetSender.sendSendGife2(user:getStaffListById(asking, true)[1], 1, 0, false, nil)
  wait(1)
end)
local commissions = user.gameData.taskBlock
local finished = commissions:getClaimStaffTaskbyId(asking)
expect(finished and finished:isFinish(), "the finished commission is still there, so that the player can claim its reward")
agree()

-- An unfinished one disappears, even if the line is so slow that some reply is always pending.
steps.onBothSides(function(data)
  local commission = data.taskBlock.staffTaskPool[1]
  asking = commission.staffId
  data.taskBlock:takeCommission(commission, UserBean.getCurrTimeMM() - PellixStatic.entrust_OverTime)
end)
server.delay(12)
waitFor(function() return not commissions:getClaimStaffTaskbyId(asking) end, 60)
server.delay(0)
wait(12)

-- ---- a purchase while the game moves to another server and the device sleeps meanwhile

local push, held = MoveToTargetServerResponse(), user:getItemSum(book.Type, book.Id)
push.targetServer = ClientHelper.getInstance().lastConnectServer
answerAfter(12, function()
  server.tell(push)
  wait(0.5)
  NetSender.sendBuyItems(book, 1)
  wait(0.3)
  jump(1)
end)
expect(user:getItemSum(book.Type, book.Id) == held + 1, "a purchase during the move to another server is booked")
agree() -- for the server the player wasn't away, so the girls have sold nothing

-- ---- a present for a girl on the floor that isn't shown

steps.onBothSides(function(data) data:addGift(0) end)
local upstairs = fingers.girl(People.PPK_ERLOU)
map():settwoceng(not upstairs.upflag, false)
local liked, given = upstairs.ppbean:getFavorablityPoint(), nil
NetSender.sendSendGife2(upstairs.ppbean, 0, 0, false, function(code) given = code end)
wait(2)
expect(given == Callback.SUCCESS and upstairs.ppbean:getFavorablityPoint() > liked,
  "the girl on the hidden floor gets the present")
map():settwoceng(false, false)

-- ---- a skill is raised before the reply to the girl's new level

local trainee, exercise = user:getStaff(5), PomItem()
local skill = trainee.bean.passiveSkill
local level = skill.skillLevel
exercise.type, exercise.id, exercise.sum = 31, 0, 1
steps.onBothSides(function(data)
  data:getStaff(trainee:getUid()).quality = level + 1
  data.storageBlock:addItem(stock.stackOf(31, 0, 1))
  for _, one in ipairs(Skill_workDef.datas[skill.templateId + 1]:getLvUpgradeMaterial(level)) do
    data.storageBlock:addItem(stock.stackOf(one.type, one.id, one.finalSum))
  end
end)
answerAfter(3, function()
  NetSender.sendStaffUpgrade_Level(trainee, 0, { exercise }, nil)
  NetSender.sendStaffSkill_LvUpgrade_New({}, trainee, skill.templateId, nil)
end)
expect(trainee.bean.passiveSkill.skillLevel == level + 1,
  "the skill is raised after the girl's new level: " .. trainee.bean.passiveSkill.skillLevel)
UIHelp.removeAllNotification(true)
agree()

-- ---- changed again before the reply: that reply confirms only what was sent, and the rest is sent next

local girl = fingers.girl(People.PPK_FUWUYUAN).ppbean
local function choose(job)  -- as on the girls' screen, which the player then leaves
  girl:setWorkTypeOnShow(job)
  NetSender.pushWorkChange(girl:getUid(), girl:getWorkType(), job)
  NetSender.sendChangeStaffWorkTypeNew(nil, false, NetSender.WALK_TYPE_NO, -1)
end
answerAfter(3, function()
  choose(UserStaff.TYPE_PROMOTER)
  girl:setWorkTypeOnShow(UserStaff.TYPE_REST)
  NetSender.pushWorkChange(girl:getUid(), girl:getWorkType(), UserStaff.TYPE_REST)
end)
expect(girl:getWorkType() == UserStaff.TYPE_PROMOTER and girl:getWorkTypeOnShow() == UserStaff.TYPE_REST,
  "the work chosen last is still to be sent")
expectError("the link was cut")
server.cutLink()
wait(10)
expect(girl:getWorkTypeOnShow() == UserStaff.TYPE_REST, "the chosen work is kept when the link breaks")
choose(UserStaff.TYPE_WAITER)
wait(3)
expect(girl:getWorkType() == UserStaff.TYPE_WAITER, "the girl is a waitress, as chosen last")
agree()

-- ---- switched back and forth before the reply: the last setting counts

answerAfter(18, function()
  for _, isLocked in ipairs({ true, false, true }) do
    NetSender.sendLockStaff(girl.bean, isLocked)
    wait(5.5)
  end
end)
expect(girl.bean.lockFlag and server.dataOf():getStaff(girl:getUid()).lockFlag,
  "game and server have the girl locked, as chosen last")
answerAfter(8, function()
  choose(UserStaff.TYPE_REST)
  wait(5.5)
  map():zhuanhangone(girl, Posts.slotOf(UserStaff.TYPE_PROMOTER), false)
  choose(UserStaff.TYPE_REST)
end)
expect(girl:getWorkType() == UserStaff.TYPE_REST, "the girl rests, as chosen last")
answerAfter(4, function()
  for _, job in ipairs({ UserStaff.TYPE_PROMOTER, UserStaff.TYPE_WAITER }) do
    map():zhuanhangone(girl, Posts.slotOf(job), false)
    wait(1)
  end
end)
expect(girl:getWorkType() == UserStaff.TYPE_WAITER, "the girl is a waitress, as chosen last")
agree()

local neighbour = user.follow[1]
answerAfter(18, function()
  for _, follows in ipairs({ false, true, false }) do
    if follows then NetSender.sendFollow(neighbour, nil, nil) else NetSender.sendCancelFollow(neighbour, nil) end
    wait(5.5)
  end
end)
expect(not user:isMyFollowbyUserId(neighbour:getUserId()), "the neighbour isn't followed, as chosen last")
NetSender.sendFollow(neighbour, nil, nil)
wait(1)

-- ---- the player goes on rearranging while the room is being saved

local function moveAway()
  map().jjconfignode:setJJ(fingers.piece(JiaJu.JJK_ZHUOZI), false, true, true)
  wait(0.5)
  arranging.press("del")
end
arranging.begin()
moveAway()
answerAfter(14, function()
  arranging.leave(true)
  wait(12)
  moveAway()
end)
expect(not map().configflag, "the rearranging ends when the room is saved")
agree()

-- ---- the same while the purchase is pending, also with one more piece, and while the room is saved after it

local function openCartWith(ornament)
  map():addjiajufromshop(Statics.TYPE_DECO, ornament, -1, -1, 0, true, true)
  wait(0.5)
  arranging.press("gou")
  if arranging.inHand() then arranging.press("del") end
  tap("FixUp/ShopCar")
  waitFor("ShopCart")
  wait(0.6)
end
local function buyOne()
  openCartWith(1)
  tap("ShopCart/botBar/Buy")
end
local function closeCart()
  waitFor(function() return reach("ShopCart/CloseButton") end, 15)
  tap("ShopCart/CloseButton")
  wait(0.5)
end
local coins, small, large = user:getCoins(), F_DecoDef.datas[2]:getActualPrice(), F_DecoDef.datas[3]:getActualPrice()
arranging.begin()
answerAfter(16, function()
  buyOne()
  closeCart()
  openCartWith(2)
  tap("ShopCart/botBar/Buy")
  steps.waitForToast("刚才那次还在等待答复，请稍候。")
end)
expect(find("ShopCart") and textOf("botBar/coinBar/Label") == tostring(large),
  "the cart that was opened anew stays open, and asks only for the piece that isn't paid yet")
tap("ShopCart/botBar/Buy")
arranging.waitUntilOver()
expect(user:getCoins() == coins - small - large, "each piece is paid once")
agree()
arranging.begin()
function ClientHelper:sendMessage(request, callback)
  if request.msgType == UpdateFurnituresRequest().msgType then server.delay(16) end
  ClientHelper.original.sendMessage(self, request, callback)
end
buyOne()
closeCart()
ClientHelper.sendMessage = nil
server.delay(0)
map():setconfig(true, MapLayer.CONFIG_JIAJU)
moveAway()
waitFor(function() return not map().configflag end, 30)
agree()

-- ---- the reply comes during a battle, when there is no restaurant

local runner = fingers.girl(People.PPK_FUWUYUAN).ppbean
local run
answerAfter(15, function()
  for second = 1, 2 do -- the second request must not fail because the girl has already left
    run = ExploreSequence(0, 0, { runner:getUserStaff() }, {}, UserBean.getCurrTimeMM() + second)
    NetSender.sendExplore(run, nil)
  end
  FightControl.fightteamindex, FightControl.fightPointDefBean = 0, FightPointDef.datas[1]
  UIUntils.enterFight()
  waitFor("FightLoading", 15)
end)
expect(runner:getWorkType() == UserStaff.TYPE_EXPLORE and user.gameData:getExploreSequence(run.uid),
  "the girl has left to explore")
UIUntils.enterFightLoading(true)
waitFor(function() return map() and not find("FightLoading") end, 40)
wait(2)
expect(not map():getFuWuYuan(runner:getUid()), "a girl who explores isn't shown in the restaurant")
agree()

-- ---- a stove whose restaurant has been rebuilt meanwhile

local function goToVillageAndBack()
  UIUntils.enterFamily()
  waitFor(function() return sceneName() == "Family" and not find("FamilyLoading") end, 15)
  UIUntils.enterFamilyLoading(true)
  waitFor(function() return map() and not find("FamilyLoading") end, 15)
end
local kitchen = require("kitchen")
local function emptyStoves()
  for _, stove in ipairs(map():getChuFangList()) do
    if stove.nowevent then map():qicai(stove) end
    kitchen.waitForStep(stove, -1)
  end
end
local function stoveAtWork()
  emptyStoves()
  local stove = map():getChuFangXian(0)
  map():zuocai(stove, user:getDish(0))
  wait(2)
  return stove
end
local function hurry(stove)
  map():jiasucook(stove)
  steps.answer(true)
end
steps.onBothSides(function(data)
  data.storageBlock:getItem(Statics.TYPE_CONSUMABLE, kitchen.HOURGLASS).sum = 100
  for _, one in ipairs(data.staffList) do one.energy = 500 end
  for _, portions in ipairs(data.storageBlock.container) do portions.sum = 1 end
end)
for what, action in pairs({
  ["cancelled"] = { function(stove) map():qicai(stove) end, -1 },
  hurried = { hurry, CTEvent.waitsForTap },
  collected = { function(stove) map():movecai(stove) end, -1, hurry },
}) do
  local stove = stoveAtWork()
  local uid = stove.jjbean.uid
  if action[3] then
    action[3](stove)
    kitchen.waitForStep(stove, CTEvent.dialogOpen)
    UIHelp.removeAllNotification(true)  -- as a jump to the map does
    expect(kitchen.step(stove) == CTEvent.waitsForTap, "the stove can be tapped again after its dialog was closed")
  end
  answerAfter(20, function()
    action[1](stove)
    goToVillageAndBack()
  end)
  expect(kitchen.step(map():getJiaJu(uid)) == action[2],
    "the stove's step is right after its job was " .. what .. ": " .. kitchen.step(map():getJiaJu(uid)))
  agree()
end

-- The player also sets the heat of the new stove before the first reply comes.
local HEAT_IS_DUE = 100100
for _, action in ipairs({ { hurry, CTEvent.waitsForTap, "the hurried dish can be taken out" },
  { function(stove) map():qicai(stove) end, -1, "the stove whose dish was thrown away is empty" } }) do
  local uid = stoveAtWork().jjbean.uid
  answerAfter(20, function()
    action[1](map():getJiaJu(uid))
    goToVillageAndBack()
    map():getJiaJu(uid).nowevent.runsta = HEAT_IS_DUE
  end)
  wait(5)
  expect(kitchen.step(map():getJiaJu(uid)) == action[2], action[3])
  agree()
end

emptyStoves()
answerAfter(20, function()
  for place = 1, 2 do map():zuocai(kitchen.stove(place), user:getDish(0)) end
  goToVillageAndBack()
end)
emptyStoves()
wait(1)
expect(not map():getChuFangMang(), "two orders that were confirmed together are one job for each stove")
agree()

-- ---- the state of all stoves, which was fetched before an order and before a dish was taken out, comes in between

local emptied = stoveAtWork()
hurry(emptied)
kitchen.waitForStep(emptied, CTEvent.dialogOpen)
UIHelp.removeAllNotification(true)
local ordered = map():getChuFangXian(0)
answerAfter(10, function()
  NetSender.send_UpdateKitchenState()
  wait(1)
  map():movecai(emptied)
  map():zuocai(ordered, user:getDish(0))
end)
expect(kitchen.step(emptied) == -1, "the stove is empty after its dish was taken out")
expect(ordered.task and kitchen.step(ordered) ~= -1, "the ordered dish is cooking")
agree()
map():qicai(ordered)

-- ---- the player has finished a dish for crystals, and looks at the girls when the reply comes

local waiting = stoveAtWork()
answerAfter(10, function()
  hurry(waiting)
  wait(1)
  UIHelp.showStaff()
end)
wait(3)
expect(kitchen.step(waiting) == CTEvent.waitsForTap and not find("TakeTempeDialog"),
  "the finished dish waits on the stove, and no dialog opens elsewhere")
UIHelp.removeAllNotification(true)

-- ---- the player no longer waits for the tasks, and is in a girl's room

answerAfter(14, function()
  UIHelp.showTask(nil)
  wait(12)
  StaffRoom.startwu(UIHelp.getUIRoot(), 0, girl)
end)
expect(#UIHelp.getNotifyArray() == 0, "the late tasks don't open over a girl's room")
StaffRoom.clear()

-- ---- the player has harvested the tree, and opens the tasks meanwhile: the reward is shown first

answerAfter(8, function()
  fingers.tap(fingers.piece(JiaJu.JJK_TREE).paopaintnode.node)
  waitFor(function() return not UILoading.getInstance() end)
  tap("GameUI/LeftTop/Task")
end)
expect(find("Task/CloseButton"), "the task window is open below the reward")
steps.takeReward()
tap("Task/CloseButton")

-- ---- the player no longer waits for the village, and carries a girl, or is asked something

local function wishForVillage(action)
  answerAfter(18, function()
    GameUIInteface.getInstance():onEvent_Node_Forum_Family(nil)
    wait(6)
    action()
  end)
  expect(sceneName() == "zhende" and not find("FamilyLoading"), "the late reply doesn't lead to the village")
end
wishForVillage(function() fingers.liftAny(People.PPK_FUWUYUAN) end)
expect(map().linnode, "the girl is still in the player's hand")
touchUp(0, 0, 0)
wait(3)
wishForVillage(back)
steps.answer(false)

-- ---- rewards that come while the player leaves for a visit are shown there, and so are two presents from guests: one
-- ---- still lies on the floor, the other comes with a late bill

local early, late = Staff_CustomerDef.datas[1], Staff_CustomerDef.datas[2]
for _, row in ipairs(GlobalDef.datas) do
  if row.Key == "SERVER_CUSTOMER_PRESENT_CHANCE_VALUE" then row.Value = "1" end
end
GlobalDef.onLoaded()
steps.onBothSides(function(data)
  data.baseBlock:getpomcustom(late.ID, true).unlock = true
  data.storageBlock:addShelfDish(StorageDish(late.LikeSweet, 5, data:getNextUID()))
end)
local guest = fingers.girl(People.PPK_FUWUYUAN)
guest.gukeid = late.ID
server.delay(8)
NetSender.sendTPDAction(1, late.LikeSweet, fingers.piece(JiaJu.JJK_ZHUOZI).jjbean.uid, 0, 0, 0, -1, -1, guest, nil, nil)
user:subDish(late.LikeSweet, 1, false)
wait(0.1)
server.delay(0)
NetSender.sendVisit(22, NetSender.VISIT_FOLLOW, 0, nil, false)
UIHelp.showReward(RewardBean.decodeList("1_0_5"), "")
map():addDW(DiaoWu.gift, 9, early.ID, guest)
visits.waitForDoors()
steps.takeReward()
local function waitForPresentsOf(givers)
  local words = ""
  waitFor(function()
    if find("NotifyMessage") then words = words .. textOf("NotifyMessage/Label") end
    for _, giver in ipairs(givers) do
      if not words:find("获得" .. giver.dropItem:getItemName(), 1, true) then return false end
    end
    return true
  end, 40)
end
waitForPresentsOf({ early, late })
visits.goHome()

-- ---- the reply to a meal comes when the guest is on her way out, or has gone

for _, isGone in ipairs({ false, true }) do
  wait(5) -- until the last banner has gone
  local leaving = guests.bringGuest(late.LikeSweet)
  leaving.gukeid = late.ID
  guests.event(CTEvent.EID_CHI)
  server.delay(9)
  guests.event(CTEvent.EID_SONGKE)
  if isGone then guests.runUntil(function() return not leaving.useflag end) end
  server.delay(0)
  waitForPresentsOf({ late })
end

-- ---- the link stops working without being closed: the game notices late, and goes on sending meanwhile

local books, stove = user:getItemSum(book.Type, book.Id), map():getChuFangXian(0)
server.delay(1000)
NetSender.sendBuyItems(book, 1)
map():zuocai(stove, user:getDish(0))
NetSender.sendVisit(22, NetSender.VISIT_FOLLOW, 0, nil, false)
wait(75)
server.delay(0)
expectError("the link was cut")
server.cutLink()
waitFor(function() return NetSender.isReLogining end)
waitFor(function() return not NetSender.isReLogining end)
wait(3)
expect(not find("VisitLoading") and map().zijiflag,
  "a visit that was requested long ago doesn't begin after the reconnect")
expect(user:getItemSum(book.Type, book.Id) == books + 1, "the purchase during the broken link counts once")
expect(stove.task and kitchen.step(stove) ~= -1, "the dish put on during the broken link is cooking")
agree()

-- ---- a working link is closed twice in a row, as by a player who wants to leave the game and then stays

server.delay(7)
ClientHelper.getInstance():linkBreak()
waitFor(function() return not NetSender.isReLogining end, 20)
ClientHelper.getInstance():linkBreak()
wait(20)
server.delay(0)
wait(10)
expect(NettyCallback.callbackIndex - ClientHelper.getInstance():firstUnanswered() < 5,
  "the server still answers after the link was closed twice")
agree()

-- ---- a girl has become a cat in a restaurant that has been rebuilt meanwhile

local turned = user:getStaffList(UserStaff.TYPE_WAITER)[1]
steps.onBothSides(function(data) data:getStaff(turned:getUid()):addFavorabilityPoint(2000) end)
answerAfter(20, function()
  map():bian(turned)
  goToVillageAndBack()
end)
expect(map():getMao(turned:getUid()) and not map():getFuWuYuanByUid(turned:getUid()),
  "the cat is shown, and not the girl")
agree()

-- ---- the same for a girl whom the player has carried out to the street

fingers.lookAt(0, 0, 0.7)  -- so that the street is seen from everywhere
local leaflets = fingers.liftAny(People.PPK_FUWUYUAN).ppbean
answerAfter(20, function()
  local x, y = fingers.onCell(29, 28)
  fingers.carryTo(x, y)
  touchUp(0, x, y)
  wait(0.2)
  goToVillageAndBack()
end)
expect(leaflets:getWorkType() == UserStaff.TYPE_PROMOTER and #require("figures").lastingFaults() == 0,
  "the girl works in the street, and all figures are where their records say")
agree()

-- ---- all replies come after the busy sign has disappeared: the player still gets to friends and home

server.delay(12)
visits.go(22)
visits.goHome()
server.delay(0)
agree()

-- ---- the same question is open again while the first yes is being processed. Another yes would cost more than it says

UIHelp.showLimitShop()
wait(3)
local crystals = user:getCrystals()
local function renewGoods(price, meanwhile)
  tap("LimitShop/Time/Reflush")
  waitFor("Tip")
  if meanwhile then waitFor(meanwhile, 10) end
  steps.answerQuestion("x" .. price, true)
end
server.delay(9)
renewGoods(10)
waitFor(function() return not UILoading.getInstance() end, 8)
steps.waitForToast("网络有点慢，还在等待答复，请稍候。")
renewGoods(10, function() return user:getCrystals() == crystals - 10 end)
server.delay(0)
steps.waitForToast("刚才那次已经办好了，没有重复。还想要的话，请再点一次。")
renewGoods(20)
waitFor(function() return user:getCrystals() == crystals - 30 end)

-- ---- a window that stays open shows what the player has got, so a second tap there is meant as a second purchase

function LimitShopInteface:onEvent_clickReflush() NetSender.send_LimitShopReflush() end
server.delay(9)
tap("LimitShop/Time/Reflush")
waitFor(function() return not UILoading.getInstance() end, 8)
UIHelp.removeAllNotification(true)
UIHelp.showLimitShop()
waitFor(function() return user:getCrystals() == crystals - 60 end, 10)
server.delay(0)
tap("LimitShop/Time/Reflush")
waitFor(function() return user:getCrystals() == crystals - 100 end, 15)
LimitShopInteface.onEvent_clickReflush = nil
UIHelp.removeAllNotification(true)
agree()

-- ---- a present for a friend stays open until the reply. Meanwhile the player adds something, and packs the same again

local function pack()
  UIHelp.showGiveGift(22)
  GiveGiftInterface.getInstance():addItem(RewardBean.decodeList("33_0_1")[1])
end
local function give() tap("GiveGift/BottomWord/Give") end
local purse = user.gameData:getBoughtCrystals()
pack()
local price = GiveGiftInterface.getInstance():getTotalPrice()
server.delay(9)
give()
waitFor(function() return not UILoading.getInstance() end, 8)
GiveGiftInterface.getInstance():addItem(RewardBean.decodeList("33_1_1")[1])
give()
steps.waitForToast("刚才那次还在等待答复，请稍候。")
tap("GiveGift/CloseButton")
pack()
waitFor(function() return user.gameData:getBoughtCrystals() == purse - price end, 10)
server.delay(0)
steps.takeReward()
give()
steps.waitForToast("刚才那次已经办好了，没有重复。还想要的话，请再点一次。")
expect(user.gameData:getBoughtCrystals() == purse - price, "the present is paid once")
give()
waitFor(function() return user.gameData:getBoughtCrystals() == purse - 2 * price end)
steps.closeAll()

-- ---- the player changes a setting twice, and the server refuses both: the change is seen at once, and then taken back

local percent = user.gameData.dishPricePercent
answerAfter(2, function()
  for more = 1, 2 do
    server.refuseNext(X10910Request, Response.ERROR_NOT_AVAILABLE)
    NetSender.send_AdjustMenuPrice(percent + more / 10)
    wait(0.1)
  end
end)
expect(user.gameData.dishPricePercent == percent,
  "after two refusals the price is as before: " .. user.gameData.dishPricePercent)
