-- options: --player settled
-- What can be tapped in the player's restaurant. The test only notes which screens would open, as these have tests of
-- their own.
local steps, fingers = require("steps"), require("fingers")
fingers.keepRoomStill()
local user = require("steps").waitForRoom()
local map = MapLayer.getInstance()

local opened = {}
for _, screen in ipairs({ "LimitShop", "MaterialShop", "TakeOut", "MagicDialog", "FamilyCenter", "Stage", "Menu", "Staff",
  "GoodShelf", "PowerDialog" }) do
  UIHelp["show" .. screen] = function() opened[#opened + 1] = screen end
end
function MonitorJumper.jump_ToID(id) opened[#opened + 1] = "jump " .. id end
local function expectOpened(screens)
  local real = table.concat(opened, ", ")
  expect(real == screens, "the taps have opened: " .. real .. "; they should have opened: " .. screens)
  opened = {}
end

local function books() return server.dataOf().userData.coinsPro, server.dataOf().feverProgress end
local function waitUntilAllHasLanded()
  waitFor(function() return #map.fxglist == 0 end)
  wait(0.2)
end

-- ---- the street
local function tapSpot(spot)
  local rect = MapLayer.otherrect[spot + 1]
  local middle = { x = rect.x + rect.width / 2, y = rect.y + rect.height / 2 }
  fingers.lookAt(fingers.onMap(middle))
  tapAt(fingers.onMap(middle))
end
for spot = MapLayer.limitShop, MapLayer.potionShop do tapSpot(spot) end
expectOpened("LimitShop, MaterialShop, TakeOut, jump 63")
for _, shown in ipairs({ false, true }) do
  map:setfashivisible(shown)
  tapSpot(MapLayer.mage)
end
expectOpened("MagicDialog")

-- ---- a tap, a drag and a pinch
local cabinet, stove = fingers.piece(JiaJu.JJK_HUOJIA), map:getChuFangXian(0)
for _, person in ipairs(map.pplist) do
  if person.bigkind == People.PPK_FUWUYUAN then person:putOnCell(28, 38) end -- so that they don't cover the furniture
end
fingers.tap(cabinet.node, 60)
expectOpened("GoodShelf")
for way, screen in pairs({ [28] = "GoodShelf", [32] = "" }) do
  local x, y = fingers.on(cabinet.node, 60)
  dragAt(x, y, way, 0)
  expectOpened(screen)
end
local x, y = fingers.on(cabinet.node, 60)
pinch(x, y, 10, 100)
expectOpened("")

-- Two thumbs tap. The second comes down in the frame in which the first lifts, or before that; or both lift together.
fingers.lookAt(fingers.on(cabinet.node, 60))
for _, lifting in ipairs({ "in turn", "overlapping", "together" }) do
  touchDown(1, fingers.on(cabinet.node, 60))
  wait(0)
  if lifting == "in turn" then touchUp(1, fingers.on(cabinet.node, 60)) end
  touchDown(2, fingers.on(stove.paopaintnode.node))
  wait(0)
  if lifting ~= "in turn" then touchUp(1, fingers.on(cabinet.node, 60)) end
  if lifting == "overlapping" then wait(0) end
  touchUp(2, fingers.on(stove.paopaintnode.node))
  wait(0.1)
  expectOpened("GoodShelf, Menu")
end

-- A window opens by itself while the player taps all over the map. The tap that hits its button does nothing.
UIHelp.showPlayerInfo(15)
wait(0.1)
tapOn(find("PlayerInfo/CloseButton"))
wait(0.5)
expect(find("PlayerInfo"), "a tap doesn't close a window that the player can't have seen yet")
tap("PlayerInfo/CloseButton")
wait(1)

-- A window that is closing doesn't stand in the way.
UIHelp.showPlayerInfo(15)
wait(0.5)
tap("PlayerInfo/CloseButton")
wait(0.05)
tapAt(fingers.on(cabinet.node, 60))
expect(find("PlayerInfo"), "the window still fades out")
expectOpened("GoodShelf")

-- Somebody else's message opens a window while the finger is still down. It lifts over the window, so the map gets no tap.
x, y = fingers.on(cabinet.node, 60)
touchDown(0, x, y)
UIHelp.showPlayerInfo(15)
wait(0.5)
touchUp(0, x, y)
wait(0)
expectOpened("")
tap("PlayerInfo/CloseButton")
wait(1)

-- After a tap beside a window has closed it, a finger can drag the map from there at once.
UIHelp.showPlayerInfo(15)
wait(0.5)
tapAt(-560, -150)
wait(0.1)
local before = map.pmap.node:position()
dragAt(-560, -150, -90, 150)
local moved = map.pmap.node:position()
expect(math.abs(moved.x - before.x) + math.abs(moved.y - before.y) > 50, "the map follows the finger")
expectOpened("")

-- ---- bubbles
fingers.tap(stove.paopaintnode.node)
expectOpened("Menu")
expect(map.nowchuguiorchufang == stove and map.nowchushi == stove.chufangdechushi,
  "the cooking screen opens for the tapped stove and its cook")

local chair = fingers.piece(JiaJu.JJK_YIZI)
local function tapOrder()
  local _, before = books()
  chair:setcaipao(true, 0)
  fingers.tap(chair.paopaintnode.node)
  waitUntilAllHasLanded()
  return select(2, books()) - before
end
expect(tapOrder() == 1 and not chair.paobaopaintnode.node:active(), "tapping an order brings a point for the party")

local sleeper = fingers.girl(People.PPK_CHUANDANYUAN)
sleeper:putOnCell(28, 30)
map:addEvent(CTEvent.EID_TOULAN, sleeper, nil, nil, -1, -1, nil)
waitFor(function() return sleeper.paovisible end)
fingers.tap(sleeper.paopaintnode.node)
expect(sleeper.sta == People.STA_TOULANDA and #map.fxglist == 1, "tapping the bubble wakes the dozing girl")
waitFor(function() return sleeper.ppsta == 0 end)

-- ---- the player clears a table. It counts, whichever girl would have done it
local used, TIDYING, tidied = chair.chairdetable, 89, 0
function NetSender.reportAction(monitorType, ...)
  if monitorType == TIDYING then tidied = tidied + 1 end
  return NetSender.original.reportAction(monitorType, ...)
end
fingers.lookAt(fingers.on(used.node))
local waitress, corner = fingers.girl(People.PPK_FUWUYUAN), PMap.getKongCell()
waitress:putOnCell(corner.x, corner.y)
local function clear(event, whose)
  used:youcai(0)
  local work = map:addEvent(event, nil, used, nil, -1, 0, nil)
  whose(work)
  tapAt(fingers.on(used.node, 40))
  expect(not used.caipaintnode.node:active(), "tapping the table removes its plate")
  work.sta = CTEvent.STA_END
  waitUntilAllHasLanded()
end
clear(CTEvent.EID_SHOUSHI, function(work)
  waitFor(function() return work.pp end)
end)
function MapLayer:getFuWuYuan() end
clear(CTEvent.EID_SHOUSHI, function() wait(0.1) end)
MapLayer.getFuWuYuan = nil
clear(CTEvent.EID_CHI, function(meal) -- the guest would like another helping
  meal.sta, meal.runsta, meal.waittime = CTEvent.STA_RUNNING, CTEvent.waitsForTap, 300
end)
expect(used.jjsta == 0 and tidied == 3, "three tables were cleared by taps, not " .. tidied)
NetSender.reportAction = nil

-- ---- a girl is selected, patted and sent somewhere
local girl = sleeper
girl:putOnCell(29, 30)
waitress:putOnCell(30, 30) -- the rectangle around her picture covers half of the girl behind her
fingers.lookAt(fingers.on(girl.node))
local skirtX, skirtY = fingers.on(girl.node, 50)
tapAt(skirtX + 10, skirtY)
waitress:putOnCell(28, 38)
waitFor(function() return girl.sta == People.STA_ZHAOHU end)
expect(girl.selectflag and map.selectpp == girl, "the tapped girl is selected and waves")
local favour = girl.ppbean:getUserStaff().favorability
for pat, wanted in ipairs({ { 4, 4 }, { 5, 9 }, { 7, 7 } }) do
  map:motou(girl.ppbean)
  local feeling = girl.bqpaoiconpaintnode.frameid
  expect(feeling >= wanted[1] and feeling <= wanted[2], "the girl's feeling after pat " .. pat .. " is " .. feeling)
  wait(0.6)
  if pat == 1 then shot("patted.png") end
  waitFor(function() return not girl.bqpaovisible end)
end
expect(girl.ppbean:getUserStaff().favorability == favour + 1, "only the first pat of the day counts")
expect(server.dataOf():getStaff(girl.ppbean:getUid()).favorability == favour + 1, "the server has counted one pat")

local function send(x, y)
  map:yidong(girl.ppbean)
  tapAt(fingers.onCell(x, y))
  waitFor(function() return not girl.nowevent end, 20)
  return girl.cellx == x and girl.celly == y
end
expect(send(29, 27), "the girl runs to the tapped cell of the street")
fingers.tap(girl.node, 90)
wait(0.5)
expect(not send(32, 27) and not girl.selectflag and not map.selectpp,
  "the girl doesn't leave the street, and isn't selected any more")

local cook, aisle = stove.chufangdechushi, CellData.roomnowbeginx + 1
map:yidong(girl.ppbean)
fingers.tap(cook.node, 90)
waitFor(function() return cook.sta == People.STA_ZHAOHU end)
fingers.lookAt(fingers.onCell(aisle, 27))
tapAt(fingers.onCell(aisle, 27))
wait(1)
expect(cook:isAt(stove.standpointarray[stove.fx + 1]), "a cook who is tapped meanwhile stays at her stove")

-- ---- upstairs, a bubble shows that a girl has learnt something
tap("Right/loft")
wait(1)
local trainee = fingers.girl(People.PPK_ERLOU)
trainee:seterloupao(true, JiaJu.JJK_SK_PC)
wait(0.5)
fingers.tap(trainee.erloupaopaintnode.node)
expect(not trainee.erloupaovisible and not trainee.selectflag,
  "a tap on the bubble removes it and doesn't select the girl")
tap("Right/loft")
wait(1)

-- ---- during a party only orders can be tapped; during the tutorial only what the hand points at
function MapLayer:runTicks() end
map.partyflag = true
fingers.tap(cabinet.node, 60)
expectOpened("")
chair:setcaipao(true, 0)
fingers.tap(chair.paopaintnode.node)
expect(not chair.paovisible, "tapping an order works during a party")
map.partyflag, MapLayer.runTicks = false, nil

fingers.lookAt(fingers.on(cabinet.node))
for _, case in ipairs({ { kind = 2, opens = "" }, { kind = 20, opens = "GoodShelf" } }) do
  for _, piece in ipairs(map.jjlist) do
    if piece.bigkind == JiaJu.JJK_CHUFANG then piece.paopaintnode.node:setActive(false) end
  end
  Teaching.teachflag, Teaching.teachshitubackkind = true, case.kind
  tapAt(fingers.on(cabinet.node, -200))
  Teaching.teachflag, Teaching.teachshitubackkind = false, 0
  expectOpened(case.opens)
end

-- ---- while the upper floor is shown, nothing on the lower one can be tapped
fingers.lookAt(fingers.on(cabinet.node))
map:settwoceng(true, false)
tapAt(fingers.on(cabinet.node, 60))
expectOpened("")
local resting = fingers.girl(People.PPK_ERLOU)
for _, piece in ipairs(map.jjlist) do
  if piece.bigkind == JiaJu.JJK_GONGNENG and piece.gongnengjiarenflag and not (resting.nowevent and resting.nowevent.jjto) then
    map:xunlian(piece, resting.ppbean:getUid())
  end
end
local sofa = resting.nowevent.jjto
waitFor(function() return sofa.pp end, 30)
fingers.tap(sofa.node, 30)
expect(sofa.selectflag, "tapping the furniture selects the girl who rests on it")
shot("upstairs.png")
local free = PMap.getKongCellUp()
touchDown(0, fingers.on(sofa.node, 30))
wait(1.1)
fingers.dropAt(fingers.onCell(free.x, free.y))
expect(not sofa.pp and sofa.jjsta == 0 and resting.visible, "the girl is lifted off the furniture")

-- ---- a question before feeding a fish that would be wasted. For each reason the player can switch it off for the day
local fed, box = 0, user.gameData.baseBlock.catBox
function MapLayer:zhenfish() fed = fed + 1 end
local function feed(words, button)
  map:fishboxfish()
  if not words then return end
  wait(0.5)
  expect(TutoriaInteface.object_tipDialog:get(Tip).tipLoop.text:find(words), "the question contains " .. words)
  steps.answer(button)
end
local host, article = map.visitbean:getUserData(), box.resId
host.autoRefish, host.storageFish = false, 0
feed()
host.autoRefish = true
feed("已经没有库存的小鱼干了", true)
box.dailySum = 1000
feed("今日获赠小鱼干已达到上限", true)
box.putSum = 1000
feed("投食箱已达到最高等级", true)
box.resId = -1
feed("还没有摆放投食箱", false)
expect(fed == 4, "a no to the question feeds no fish")
UIUntils.setfish2TipDay(UIUntils.today())
feed()
box.resId, box.dailySum, box.putSum, host.storageFish = article, 0, 0, 1
feed()
expect(fed == 6, "six fish are fed, not " .. fed)
waitUntilAllHasLanded()
