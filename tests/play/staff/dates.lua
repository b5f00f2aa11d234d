-- options: --player settled
-- A date: from the girl's page over the map, the scenes and the trader's stall to the hearts and the next place.
local steps, inRoom, draws = require("steps"), require("room"), require("draws")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local TARO, STREET, PARK, SQUARE, GUIDE = 1, 0, 3, 4, 21
local girl = user:getStaff(TARO)
local room = inRoom.enter(girl, 0)
local function guides() return user:getItemSum(63, GUIDE) end
local function hearts(spot) return user.gameData.staffBlock:getshoppingstar(TARO, spot) end

tap("wumenunode/Pages/Nurture")
wait(0.3)
shot("care.png")
tap("wuyangnode/Right/Present")
wait(0.6)
shot("presents.png")
local lowest = room.wuyangnode.goalYLove
inRoom.tapOn(GiftListInteface.getInstance().uiGrid:getTransList()[1].node)
steps.answer(true)
waitFor(function() return room.wuyangnode.goalYLove > lowest end)
StaffScreen.closeGiftList()
wait(3)
server.refuseNext(X12002Request, 1001)
tap("wuyangnode/Right/Date")
wait(0.5)
expect(room.sta == 2, "the map doesn't open if the server refuses to send the girl's hearts")
tap("wuyangnode/Right/Date")
wait(0.6)
local page = room.wujuqingnode
local function tapSpot(spot) inRoom.tapOn(page.gjbutgobjarray[spot + 1]) wait(0.4) end
local function isLocked(spot) return page.gjbutgobjarray[spot + 1]:child("dhbut/suo"):active() end
shot("map.png")

tapSpot(PARK)
inRoom.waitForToast("钟楼广场达成三心后解锁")
expect(page.nowindex == -1, "a locked place opens no card")

-- ---- beginning a date

local function setGuides(count)
  local function set(data) data.storageBlock:getItem(63, GUIDE).sum = count end
  set(user.gameData)
  server.change(user:getUserId(), set)
end
tapSpot(SQUARE)
shot("card.png")
setGuides(0)
tap("Card/Go")
inRoom.waitForToast("约会前还是有约会指南比较安心~")
setGuides(5)
server.refuseNext(X12001Request, 104)
draws.pay("Card/Go", "钟楼广场")
wait(1)
expect(guides() == 5 and page.butroot:active(), "a refused date costs nothing")

-- Makes sure that the date has all its scenes, and that the trader comes with the first of the goods.
server.change(user:getUserId(), function(data)
  for _, record in ipairs(data.staffBlock.shoppingList) do record.times = 2 end
end)
function staff_DateShop.getrdm(spot) return staff_DateShop.getlistbyw(spot)[1] end
function WuJuQingNode:nextjq()
  local seed = 0
  repeat seed = seed + 1 Random.seed(seed) until Random.range(0, 100) < 20
  Random.seed(seed)
  WuJuQingNode.original.nextjq(self)
end
local favour = girl.bean.favorability
draws.pay("Card/Go", "钟楼广场")
waitFor(function() return page.labeldi:active() end)
expect(guides() == 4 and hearts(SQUARE) == 3 and girl.bean.favorability == favour + 50,
  "guide, hearts and favour are booked when the date begins")

-- ---- the scenes

local function readUntil(reached)
  while true do
    waitFor(function() return reached() or page.dhbut:activeInScene() end, 10)
    if reached() then return end
    tapAt(0, 0)
  end
end
wait(0.4)
tapAt(0, 0)
expect(page.daziwanflag and #page.duihualist == 1, "the first tap only completes the line")
tap("Box/Auto")
waitFor(function() return #page.duihualist == 2 and page.daziwanflag end)
shot("scene.png")
wait(6)
expect(#page.duihualist == 3 and page.thread and not page.autorunflag, "the last line stays until the player taps")
tap("Box/Review")
wait(0.2)
shot("replay.png")
tapAt(0, -300)
readUntil(function() return page.step == 2 and not page.thread end)
waitFor("Reward")
wait(1.5)
shot("keepsake.png")
tap("Reward/But_Big237")

-- ---- the trader. The costume is bought, but the server refuses to put it on; the date ends nevertheless

readUntil(function() return page.tipnode:active() end)
wait(0.5)
shot("stall.png")
local ware, crystals = page.qiangmaibean, user:getCrystals()
expectError("refusal 1001 of X10316")
server.refuseNext(X10316Request, 1001)
draws.pay("Stall/Buy", ware.Name)
readUntil(function() return page.butroot:active() end)
expect(user:getCrystals() == crystals - 50 and girl:getFacewearId() == -1,
  "the costume is bought, but the girl doesn't wear it after the refusal")
wait(0.6)
shot("hearts.png")
waitFor("Tip/textbg")
expect(textOf("Tip/textbg") == "森林公园已解锁" and not isLocked(PARK), "three hearts unlock the next place")
wait(0.5)
shot("end.png")
steps.answer(true)
agree()

-- ---- a faulty scene counts as played. This time the girl wears the new costume

function ResManager.getLuaText(file) return file:find("_1_2") and "" or ResManager.original.getLuaText(file) end
expectError("street_1_2.lua")
server.change(user:getUserId(), function(data) data.staffBlock.shoppingList[1].shoppingStar = 2 end)
wait(3)
tapSpot(STREET)
back()
wait(0.5)
expect(not find("Card/Go") and page.node:active(), "the back key closes the card and not the map")
tapSpot(STREET)
draws.pay("Card/Go")
readUntil(function() return page.step == 2 and not page.thread end)
wait(1.5)
tap("Reward/But_Big237")
function StaffBean.isbirthday() return true end
readUntil(function() return page.tipnode:active() end)
wait(0.5)
local price, purse = page.tipqdbutlabel:text(), user:getCrystals()
draws.pay("Stall/Buy", "x" .. price)
inRoom.waitForToast("购买成功")
expect(girl:getHeadwearId() == 0 and user:getCrystals() == purse - price,
  "the girl wears the bought hat, which is cheaper on her birthday")
StaffBean.isbirthday = nil
readUntil(function() return page.butroot:active() end)
agree()

-- ---- the player has left before the reply

-- Makes sure that the date has all its scenes.
server.change(user:getUserId(), function(data)
  for _, record in ipairs(data.staffBlock.shoppingList) do
    if record.shoppingId == SQUARE then record.shoppingStar = 2 end
  end
end)
wait(3)
tapSpot(SQUARE)
server.delay(9)
draws.pay("Card/Go")
wait(0.1)  -- until the server has replied
server.delay(0)
waitFor(function() return not UILoading.getInstance() end, 10)
while room.sta ~= WuLayer.nurture do back() wait(0.5) end
inRoom.waitForToast("芋圆自己去逛了一圈，好感+50")
steps.takeReward()
agree()

page.nowppbean = user:getStaff(0)
expect(not page:getqiangmaiqiangmai(), "the trader doesn't come to a common girl, who has no room for a costume")

-- ---- every scene of every girl exists and is a valid script

for _, spot in ipairs(Staff_ShoppingDef.datas) do
  local name = Staff_ShoppingBranchDef.datas[spot:firstBranch() + 1].ScriptName
  local files = { "x_4" }
  for id = 0, #StaffDef.datas - 1 do
    for scene = 1, 3 do files[#files + 1] = id .. "_" .. scene end
  end
  for _, file in ipairs(files) do
    local text = ResManager.original.getLuaText("mylua/shopping/" .. name .. "_" .. file .. ".lua")
    expect(load(WuJuQingNode.addyiald(text)), name .. "_" .. file)
  end
end
