-- Each refusal gives its reason and costs nothing. Then a cook's skills, and a broken link.
local steps, fingers, kitchen = require("steps"), require("fingers"), require("kitchen")
fingers.keepRoomStill()
local user = steps.enterRestaurant()
Restaurant.datas[2].Exp2 = 9999 -- so that no new level interrupts
local stove = kitchen.stove()
local cook = stove.chufangdechushi.ppbean
local onBothSides = require("steps").onBothSides
local function girlIn(data) return data:getStaff(cook:getUid()) end
local function asked(words)
  waitFor("Tip")
  expect(textOf("Tip/textbg"):find(words, 1, true), words .. " is asked, but the question is " .. textOf("Tip/textbg"))
end
local function flour() return user:getStorageMaterialCount(kitchen.FLOUR) end
local function order()
  if not find("Menu/LeftContent") then kitchen.tapStove(stove) end
  kitchen.tapCard(kitchen.CAKE)
end

-- ---- locked dishes
kitchen.tapStove(stove)
for dishId, words in pairs { [6] = "餐厅等级达到5级后解锁", [27] = "栗子剧情“欢迎光临”观看后解锁", [28] = "达成成就“熟能生巧”后解锁" } do
  kitchen.tapCard(dishId)
  asked(words)
  steps.answer(true)
end
shot("cooking_locked.png")

local sack = user:getStorageMaterialItem(kitchen.FLOUR)
local held = sack:getSum()
sack:setSum(1)
order()
asked("没有足够的食材")
steps.answer(false)
sack:setSum(held)

local energy = cook.bean.energy
cook.bean.energy = 2
order()
asked("是否补充精力")
steps.answer(true)
waitFor("PowerDialog")
wait(0.5)
back()
wait(0.6)
cook.bean.energy = energy

expectError("differ in goals") -- one of them counts the dish, which only the game unlocks
user:getDish(26):getMenu():unlock()
kitchen.tapCard(26)
steps.waitForToast("这道甜品需要厨艺130，樱桃现在是31，先培养她或换位甜品师吧")
user:getDish(26):getMenu().unlocked, user:getDish(26):getMenu().star = false, 0

server.refuseNext(CookingRequest, CookingResponse.ERROR_NO_AP)
order()
steps.waitForToast("精力不足")
kitchen.waitForStep(stove, -1)
expect(flour() == held and cook.bean.energy == energy and not stove.task,
  "refused orders cost neither flour nor energy")

-- ---- no hourglass, and no room for the dish
order()
kitchen.waitForStep(stove, CTEvent.jobRunning)
onBothSides(function(data)
  local glasses = data.storageBlock:getItem(Statics.TYPE_CONSUMABLE, kitchen.HOURGLASS)
  if glasses then data.storageBlock:subItem(Statics.TYPE_CONSUMABLE, kitchen.HOURGLASS, glasses:getSum()) end
end)
waitFor(function() return stove.zuocaishejiaopaovisible end)
fingers.tap(stove.zuocaishejiaopaopaintnode.node)
waitFor("TakeTempeDialog/Button")
expect(TakeTempeDialog.getInstance().label_AddPrice:text() == "[be444e]0[5C6C88]/1",
  "the button shows that there is no hourglass")
kitchen.press("but_AddSpeed")
steps.waitForToast("没有足够的加速道具哦。")

jump(0.1)
kitchen.waitForStep(stove, CTEvent.waitsForTap)
local first = user.gameData.storageBlock.container[1]
first:addSum(9999)
sack = user:getStorageMaterialItem(kitchen.FLOUR)
sack:addSum(9999)
kitchen.tapStove(stove)
waitFor("TakeTempeDialog/Item/Progress")
kitchen.press("but_Contrim")
kitchen.press("but_Contrim")
asked("橱柜和仓库容量不足，是否升级仓库？")
steps.answer(false)
first:subSum(9999)
sack:subSum(9999)

-- ---- the server doesn't know of the dish, so the stove becomes free
kitchen.tapStove(stove)
waitFor("TakeTempeDialog/Item/Progress")
server.refuseNext(X10908Request, X10907Response.ERROR_100)
kitchen.press("but_Contrim")
steps.waitForToast("这锅甜品已经收走了")
kitchen.waitForStep(stove, CTEvent.waitsForTap)

-- ---- the link breaks while the dish is collected: the game repeats the request
held = kitchen.portions(kitchen.CAKE)
kitchen.tapStove(stove)
waitFor("TakeTempeDialog/Item/Progress")
expectError("the link was cut")
server.cutAt(X10908Request)
kitchen.press("but_Contrim")
kitchen.waitForStep(stove, -1)
expect(kitchen.portions(kitchen.CAKE) > held, "the dish is collected once, in spite of the broken link")
agree()

-- ---- skills: more portions, and a dish that is ready at once
local ADDS_PORTIONS = 59
Skill_workDef.datas[ADDS_PORTIONS + 1]:getLvEffectBean(1).Effect1 = 1
onBothSides(function(data)
  girlIn(data).passiveSkill.templateId, girlIn(data).instantaneousCookingTimes = ADDS_PORTIONS, 1
end)
held = kitchen.portions(kitchen.CAKE)
order()
waitFor("TakeTempeDialog/Skill", 15)
expect(textOf("TakeTempeDialog/Skill/Count") == "+2", "the dialog shows the portions that the cook's skill adds")
wait(6)
shot("stove_skill.png")
expect(kitchen.collect(stove) + held == kitchen.portions(kitchen.CAKE),
  "the portions that the skill adds are collected")

-- ---- no stove has a cook
for _, girl in ipairs(user:getStaffList(UserStaff.TYPE_COOK)) do
  NetSender.sendChangeStaffWorkTypeOne(girl:getUid(), UserStaff.TYPE_WAITER, -1, true, false, function()
    MapLayer.getInstance():zhuanhang(girl, UserStaff.TYPE_WAITER)
  end)
end
waitFor(function() return not stove.chufangdechushi end, 30)
UIHelp.showMenu(nil)
wait(0.6)
kitchen.tapCard(kitchen.CAKE)
wait(0.3)
shot("no_cook.png")
steps.waitForToast("找不到可用的工作台")
wait(0.6)
expect(find("Menu/LeftContent"), "without a cook the cooking screen stays open")
