-- options: --player settled
-- Dishes gain stars: by waiting, or at once for crystals, on the card and at the stove. Also what can prevent it.
local steps, fingers, kitchen = require("steps"), require("fingers"), require("kitchen")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local map, data = MapLayer.getInstance(), user.gameData
local CUPCAKE, DOUGHNUT, ROLL, MATCHA = 3, 4, 6, 10
local function screen() return MenuStudyInteface.getInstance() end
local onBothSides = require("steps").onBothSides
local function card(dishId)
  local kind = MenuDef.datas[dishId + 1].FoodType
  if screen().foodType ~= kind then tap("MenuStudy/ContentGroup/UpTabGroup/TopTable/item" .. kind - 1) end
  local row = steps.row(screen().uiGrid, function(entry) return entry.dishBean:getDishId() == dishId end)
  return row and row:get(MenuStudyItem)
end
local function study(dishId) steps.tapNode(card(dishId).studyObject) end
local function asked(words, yes)
  waitFor("Tip")
  expect(textOf("Tip/textbg"):find(words, 1, true), words .. " is asked, but the question is " .. textOf("Tip/textbg"))
  steps.answer(yes)
end
local function celebrate(dishId, star, picture)
  waitFor("MenuUpgradeSuccess")
  wait(1)
  if picture then shot(picture) end
  local dish = user:getDish(dishId)
  expect(dish:getStar() == star and dish:getFoodEXP() == 0,
    "the dish has star " .. star .. " and no experience towards the next one")
  expect(MenuUpgradeInteface.getInstance().curMenu.label_Price:text() == "[54873f]" .. dish:getPrice(),
    "the dish costs more with the new star")
  tap("MenuUpgradeSuccess/But_Big237")
  wait(0.5)
end
local stove = map:getJiaJu(data.dishUpgradeSequenceList[1].kitchenUid)
local function open()
  UIHelp.showMenuStudy(stove)
  wait(0.3)
end

-- ---- on the cooking screen. One research has ended, and is collected on its card
tap("Normal/management")
tap("Manager/Menu")
tap("Menu/ContentGroup/UpTabGroup/TopTable/item1")
tap("EnterStore")
expect(screen().foodType == 2 and not find("Menu/LeftContent"),
  "the research opens with the kind of food that was shown before")
open()
expect(card(DOUGHNUT).obj_Shadow:active() and not card(CUPCAKE).obj_Shadow:active(),
  "the other dishes can't be researched while the stove is in use")
expect(not card(27), "a dish that the player doesn't know isn't listed")
shot("research_ready.png")
steps.tapNode(card(CUPCAKE).but_Finish.node)
celebrate(CUPCAKE, 2, "research_success.png")
kitchen.waitForStep(stove, -1)
steps.tapNode(card(CUPCAKE).expMaxLassObject.node)
steps.waitForToast("经验值不足")

-- ---- refusals cost nothing
local function matcha() return user:getStorageMaterialCount(MATCHA) end
local held, tin = matcha(), user:getStorageMaterialItem(MATCHA)
local needs = MenuDef.datas[ROLL + 1].ResearchCook
local need = needs[1]
needs[1] = 999
tin:setSum(1)
expect(card(ROLL).label_Mat1:text() == "[ff0000]1[5C6C88]/2" and card(ROLL).label_StudyPrice:text() == "[ff0000]999",
  "the card marks missing ingredients and skill in red")
study(ROLL)
asked("研发所需要的食材不足", false)
tin:setSum(held)
study(ROLL)
steps.waitForToast("研发需要厨艺999，先培养甜品师吧")
needs[1] = need
wait(2)
shot("research_cards.png")
server.refuseNext(DishUpgradeRequest, DishUpgradeResponse.ERROR_WRONG_LEVEL)
study(ROLL)
steps.waitForToast("甜品信息不同步，建议重新登录")
kitchen.waitForStep(stove, -1)
expect(matcha() == held, "refused research takes no ingredients")

-- ---- one is cancelled, begun again, completed in spite of a broken link, and collected at the stove
local function begin(dishId)
  open()
  study(dishId)
  waitFor(function() return stove.task end)
  expect(not find("MenuStudy/LeftContent") and user:getDish(dishId):isResearching(),
    "the research has begun, and its screen has closed")
end
map:addEvent(CTEvent.EID_TOULAN, stove.chufangdechushi, nil, nil, 0, 0, nil)
waitFor(function() return stove.chufangdechushi.paovisible end)
begin(ROLL)
expect(not stove.chufangdechushi.paovisible, "a dozing cook wakes up when her research begins")
expect(matcha() == held - 2, "the research has taken two of the ingredient")
map:qicai(stove)
kitchen.waitForStep(stove, -1)
expect(user:getDish(ROLL):getStar() == 1 and not user:getDish(ROLL):isResearching(),
  "a cancelled research brings no star")
begin(ROLL)
expectError("the link was cut")
server.cutLink()
wait(5)
jump(0.6)
kitchen.waitForStep(stove, CTEvent.waitsForTap, 20)
kitchen.tapStove(stove)
celebrate(ROLL, 2)
kitchen.waitForStep(stove, -1)

-- ---- finished at once at the stove, from five stars to six. A batch of the same dish, which is lost at another stove,
-- doesn't change the price
onBothSides(function(record)
  local dish = record:getMenu(0)
  dish.star, dish.exp = 5, 99
  for _, girl in ipairs(record.staffList) do girl.favorability, girl.freeCook = 100, 200 end
end)
begin(0)
-- Cooks a dish in place of the first batch, and returns the stove.
local function cookElsewhere(dishId)
  local other = map:getJiaJu(data.cookSequenceList[1].furnitureUid)
  map:qicai(other)
  kitchen.waitForStep(other, -1)
  map:zuocai(other, user:getDish(dishId))
  waitFor(function() return other.task end)
  return other
end
local other = cookElsewhere(0)
map:bian(other.chufangdechushi.ppbean)
steps.answerQuestion("正在制作甜品", "是")
waitFor(function() return not other.task end)
waitFor(function() return stove.zuocaishejiaopaovisible end)
fingers.tap(stove.zuocaishejiaopaopaintnode.node)
waitFor("MenuUpgradingDialog")
wait(0.5)
shot("research_running.png")
local dialog, crystals = find("MenuUpgradingDialog/MenuUpgradingDialog"):get(MenuUpgradingDialog), user:getCrystals()
expect(dialog.curMenu.starList[1]:sprite() == "caidan_xingji0"
  and dialog.curMenu.starList[2]:sprite() == "caidan_xingji",
  "six stars are shown as one of the second kind and four of the first")
local price = tonumber(dialog.but_Purches.label_Price:text())
steps.tapNode(dialog.but_Purches.node)
asked(tostring(price), true)
steps.waitForToast("快速升级完成，共耗费" .. price .. "钻石")
expect(user:getCrystals() == crystals - price, "finishing the research costs the shown price")
kitchen.waitForStep(stove, CTEvent.waitsForTap)

-- ---- the reply with the new star is lost
server.delay(3)
kitchen.tapStove(stove)
wait(1)
server.cutLink()
server.delay(0)
celebrate(0, 6)
kitchen.waitForStep(stove, -1)
expect(server.dataOf():getMenu(0).star == 6 and not stove.task, "the star counts once, and the stove is free")

-- ---- finished at once on its card, which also collects it; and a dish that has all stars
onBothSides(function(record) record:getMenu(2).star = 10 end)
begin(DOUGHNUT)
other = cookElsewhere(DOUGHNUT)
open()
expect(card(2).expProgress.label_Progress:text() == "MAX"
  and card(2).expMaxLassObject.node:child("State/Over/Text"):get(Label):text() == "等级已满",
  "a dish with all stars can't be researched")
shot("research_busy.png")
steps.tapNode(card(DOUGHNUT).AddSpeedObject.node)
asked("瞬间完成升级", true)
celebrate(DOUGHNUT, 2)
kitchen.waitForStep(stove, -1)
map:resetchufangsta()
expect(other.task.finishTime == other.task.sequence:getFinishTime(),
  "a batch that was begun before the dish's new star is ready when the server says")
tap("EnterMenu")
expect(MenuTakeInteface.getInstance().foodType == 2 and not find("MenuStudy/LeftContent"),
  "the cooking screen opens with the same kind of food")
