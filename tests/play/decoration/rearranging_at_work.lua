-- options: --player settled
-- Rearranging while the restaurant is open, with a server that sometimes refuses.
local steps, fingers, arranging = require("steps"), require("fingers"), require("arranging")
local user = steps.waitForRoom()
local map = MapLayer.getInstance()
local aisle = CellData.roomnowbeginx + 1
local function first(list, test)
  for _, one in ipairs(list) do
    if test(one) then return one end
  end
end
local function inHand(piece) map.jjconfignode:setJJ(piece, false, true, true) wait(0.5) end

-- ---- seated guests stay if the player changes nothing, even though a chair without a table was marked meanwhile

arranging.begin()
inHand(fingers.piece(JiaJu.JJK_ZHUOZI))
arranging.press("del")
arranging.leave(true)
arranging.waitUntilOver()
local function eats(event) return event.eid == CTEvent.EID_CHI and event.sta == CTEvent.STA_RUNNING end
local seated = waitFor(function()
  map:addGKMan()
  return first(map.eventlist, eats)
end, 90)
arranging.begin()
expect(first(map.jjlist, function(piece)
  return piece.gantanhaopaintnode and piece.gantanhaopaintnode.node:active()
end),
  "a chair without a table is marked")
tap("FixUp/back")
waitFor(function() return not map.configflag end)
expect(eats(seated), "a guest's meal goes on if the player changes nothing")
arranging.waitUntilOver()

-- ---- a table is moved while a guest eats there: she leaves, and her chair is free again

local meal = waitFor(function()
  map:addGKMan()
  return first(map.eventlist, function(event) return event.eid == CTEvent.EID_CHI and event.sta == CTEvent.STA_RUNNING end)
end, 90)
local table_ = meal.jjfrom
local chair = table_.tabledechair
map:setconfig(true, MapLayer.CONFIG_JIAJU)
MainScreen.doShowFixup()
wait(1)
shot("paused.png")
inHand(table_)
arranging.press("fx")
arranging.press("gou")

server.refuseNext(UpdateFurnituresRequest, Response.FAILED)
arranging.leave(true)
waitFor(function() return (textOf("Tip/textbg") or ""):find("同步失败") end)
steps.answer(false)
expectError("连接断开")
server.cutAt(UpdateFurnituresRequest)
arranging.leave(true)
wait(1)
expect(map.configflag and chair.pp, "the guest keeps her chair until the server has saved the room")
waitFor(function() return not map.configflag end, 30)  -- the game repeats the request over the next link
expect(meal.sta == CTEvent.STA_END and not chair.pp and chair.jjsta == 0 and table_.jjsta == 0,
  "the guest's meal is over, and chair and table are free")
arranging.waitUntilOver()
steps.keepGuestsAway()
agree()

-- ---- late replies while the room is rearranged: whoever appears then is as invisible and still as everybody else

fingers.lookAt(0, 0, 0.7)
server.delay(9)
local carried = fingers.liftAny(People.PPK_FUWUYUAN)
fingers.letGoAt(fingers.onCell(aisle, 27))
expect(find("linnode"), "the girl is shown where the player has put her down")
local turned = first(user:getStaffList(UserStaff.TYPE_WAITER), function(girl) return girl ~= carried.ppbean end)
steps.onBothSides(function(data) data:getStaff(turned:getUid()):addFavorabilityPoint(1000) end)
map:bian(turned)
arranging.begin()
expect(not find("linnode"), "the girl who was put down is invisible, too")
server.delay(0)
local newCat = waitFor(function() return map:getMao(turned:getUid()) end)
local place = newCat.node:position()
wait(4)
expect(newCat.yingzi:alpha() < 0.1 and newCat.node:position().x == place.x, "the new cat is invisible and stands still")
tap("FixUp/back")
arranging.waitUntilOver()
expect(newCat.yingzi:alpha() == 1 and carried.spaintnode.node:activeInScene(), "afterwards both are visible")
map:bian(turned)
waitFor(function() return map:getFuWuYuan(turned:getUid()) end)
agree()

-- ---- a stove that is moved goes on cooking. One that is put away loses its dish, and its cook gets other work

local function cooks(stove) return stove.bigkind == JiaJu.JJK_CHUFANG and stove.task and not stove.task:isFinished() end
local stove = first(map.jjlist, cooks)
local cook, batches = stove.chufangdechushi, #user.gameData.cookSequenceList
local waitress = user:getStaffList(UserStaff.TYPE_WAITER)[1]
steps.onBothSides(function(data) data:getStaff(waitress:getUid()):addFavorabilityPoint(1000) end)
map:bian(waitress)
local cat = waitFor(function() return map:getMao(waitress:getUid()) end)
cat:putOnCell(aisle, 27)
function Mao:logic() end
arranging.begin()
inHand(stove)
arranging.dragTo(aisle, 27)
arranging.press("gou")
arranging.leave(true)
arranging.waitUntilOver()
wait(2)
expect(cooks(stove) and stove.cellx == aisle and cook:isAt(stove.standpointarray[stove.fx + 1]),
  "the cook stands at the stove's new place")
expect(not PMap.haveX(cat, cat.cellx, cat.celly), "the cat that lay at the stove's new place can still walk")
Mao.logic = nil
map:bian(waitress)
shot("stove_moved.png")

arranging.begin()
inHand(stove)
arranging.press("del")
steps.answer(false)
expect(arranging.inHand(), "the stove is still in the player's hand after the player has declined")
arranging.press("del")
steps.answer(true)
arranging.leave(true)
arranging.waitUntilOver()
waitFor(function() return cook.chushidechufang or cook.bigkind == People.PPK_FUWUYUAN end, 10)
expect(#user.gameData.cookSequenceList == batches - 1, "putting away the stove has ended its job")
agree()

-- ---- a purchase that the server refuses costs nothing, and can be cancelled

local before, coins = arranging.describeRoom(), user:getCoins()
arranging.payAtOnce()
map:addjiajufromshop(Statics.TYPE_VENDING, 2, -1, -1, 0, true, true)
wait(1)
shot("counter.png")
arranging.dragTo(3, 30)
arranging.press("gou")
server.refuseNext(BuyFurnitureRequest, Response.ERROR_CANT_UPDATE_CURRENCY)
arranging.leave(true)
steps.waitForToast("无法扣除游戏币")
arranging.leave(false)
arranging.waitUntilOver()
expect(arranging.describeRoom() == before and user:getCoins() >= coins,
  "a cancelled purchase changes neither the room nor the coins")

-- ---- a blueprint for the staff room: it has no stoves, so there is no warning that dishes would be lost

expect(map:youzuocai(), "a stove is cooking")
map:yijianbuzhi(Layouts.of(server.dataOf(), true))
steps.waitForToast("布置成功！")
wait(5)  -- until the toast is gone, as the next blueprint shows the same text

-- ---- a blueprint for a whole floor, of which only the possible pieces are placed

local layout, tables = PomBlueprint(), 0
for _, piece in ipairs(user.gameData.storageFurnitureList) do
  if piece.useType == StorageFurniture.USE_IN_CAFE and piece.type ~= Statics.TYPE_DECO then
    local line = PomSimpleFurniture()
    line.type, line.id, line.tileX, line.tileY, line.direct = piece.type, piece.id, piece.tileX, piece.tileY, piece.direct
    if piece.type == Statics.TYPE_TABLE then
      tables = tables + 1
      if tables == 1 then line.id = 999 elseif tables == 2 then line.tileX = 30 end
    end
    layout.furnitures:add(line)
  end
end
map:zhenbuzhi(layout)
steps.waitForToast("布置成功！")
expect(not map.configflag and map:getJiaJuNum(JiaJu.JJK_ZHUOZI) == tables - 2,
  "the layout is applied without the two tables that can't be placed")
wait(3)
agree()

-- ---- while the player thinks about a new name for the restaurant, the girls go on selling

local function stock() return server.dataOf().storageBlock:getShelfCapacity() end
local name, portions, purse = user.gameData:getCafeName(), stock(), user:getCoins()
arranging.begin()
wait(120)
local function askForName()
  tap("FixUp/ReName")
  steps.answer(true)
  waitFor("Keyboard")
end
for typed, leave in pairs({ ["小"] = function() tapAt(0, 200) end, [""] = function() tap("Keyboard/Done") end }) do
  askForName()
  type(typed)
  wait(0.1)
  leave()
  wait(1)
  expect(not find("Keyboard") and user.gameData:getCafeName() == name,
    "the restaurant keeps its name, and the player can go on rearranging")
end
for _, case in ipairs { { "一二三四五六七a", "名字不能超过七个汉字或14个字符哦~" }, { "一二三四五六七", "店名修改成功" } } do
  local typed, toast = table.unpack(case)
  askForName()
  steps.answerKeyboard(typed)
  steps.waitForToast(toast)
end
expect(name ~= user.gameData:getCafeName(), "the restaurant has a new name")
tap("FixUp/back")
arranging.waitUntilOver()
waitFor(function() return user:getCoins() > purse end)
expect(stock() == portions - 2, "the girls sell 2 portions in two minutes, not " .. portions - stock())
