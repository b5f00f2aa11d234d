-- options: --player settled
-- A dish is ready, its cook has left the stove, and the dish has gained stars meanwhile: the player gets the number
-- that the dialog shows. Then two researches end early.
local steps, fingers, kitchen, lists = require("steps"), require("fingers"), require("kitchen"), require("lists")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local MORE_BY_HEAT, SOONER_A_POINT, EACH = 56, 54, 3
local batch = user.gameData.cookSequenceList[2]
local dishId, cookUid = batch.dishId, batch.staffUid
local stove = MapLayer.own():getJiaJu(batch.furnitureUid)
for _, skill in ipairs { MORE_BY_HEAT, SOONER_A_POINT } do
  Skill_workDef.datas[skill + 1]:getLvEffectBean(1).Effect1 = EACH
end
steps.onBothSides(function(data)
  data:getCookingSequence(batch.uid).adjustTimes = 2
  data:getMenu(dishId).star, data:getMenu(dishId).exp = 6, 0
  local cook = data:getStaff(cookUid)
  cook.passiveSkill.templateId, cook.passiveSkill.skillLevel = MORE_BY_HEAT, 1
  cook.activeSkill.templateId, cook.activeSkill.skillLevel, cook.wakeup = SOONER_A_POINT, 1, true
end)
NetSender.sendChangeStaffWorkTypeOne(cookUid, UserStaff.TYPE_WAITER, -1, true, false, function()
  MapLayer.own():zhuanhang(user:getStaff(cookUid), UserStaff.TYPE_WAITER)
end)
waitFor(function() return not stove.chufangdechushi end, 30)

kitchen.tapStove(stove)
waitFor("TakeTempeDialog/Item/Progress")
waitFor(function() return not TakeTempeDialog.getInstance().isCollectMenuing end, 15)
wait(0.2)
local portions = tonumber(textOf("TakeTempeDialog/Item/Progress/Count"):match("^%d+"))
MenuDef.datas[dishId + 1].StarNumber[6] = portions + EACH -- just enough for one point with the cook's skill
wait(1.5)
shot("stove_without_cook.png")
local hasPoint = textOf("TakeTempeDialog/Item/TT/Count"):match("(%d+)%D*/") == "1"
local held = kitchen.portions(dishId)
kitchen.press("but_Contrim")
kitchen.waitForStep(stove, -1)
expect(kitchen.portions(dishId) - held == portions,
  portions .. " portions were shown, and the player gets " .. kitchen.portions(dishId) - held)
expect(user:getDish(dishId):getFoodEXP() == 1 and hasPoint, "the dish has gained the point that was shown")

local researches = user.gameData.dishUpgradeSequenceList
local others = #researches

-- Begins to research a dish, and returns the stove.
local function research(dishId)
  local function isFree(one) return one.chufangdechushi and not one.nowevent end
  local free = lists.first(MapLayer.own():getChuFangList(), isFree)
  steps.onBothSides(function(data)
    local cook = data:getStaff(free.chufangdechushi.ppbean:getUid())
    cook.energy, cook.favorability = 100, 100
  end)
  MapLayer.own():yanfa(free, user:getDish(dishId))
  waitFor(function() return #researches > others end)
  return free
end

-- ---- the server no longer has a research that the stove asks about
stove = research(4)
server.change(user:getUserId(), function(data) data.dishUpgradeSequenceList:clear() end)
jump(12)
kitchen.waitForStep(stove, -1, 20)

-- ---- a cook becomes a cat, which ends her research. The reply comes hours later, when it would have been over
others = #researches
stove = research(6)
server.delay(5)
MapLayer.own():bian(stove.chufangdechushi.ppbean)
steps.answer(true)
wait(1)
jump(12)
server.delay(0)
kitchen.waitForStep(stove, -1, 20)
expect(#researches == others, "the research has ended in the game as well")
