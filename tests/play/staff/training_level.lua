-- options: --player rich
-- Books, stones and common girls raise a girl's level. No girl can be used for herself, twice, or while she is locked.
local steps, staff, training = require("steps"), require("staff"), require("training")
local same, slots = training.expectSame, training.slots
steps.keepGuestsAway()
local user = steps.waitForRoom()
local BOOK, GIRL, STONE = 31, 36, 63

local function unitOf(type, id, uid)
  local unit = PomItem()
  unit.type, unit.id, unit.sum, unit.bean_id = type, id, 1, uid or 0
  return unit
end

local girl = training.girls(5)[1]
training.change(girl, { exp = 300 })

staff.open()
staff.choose(girl)
local screen = training.open(girl)
local page = screen.train_LevelUp
training.shot("level_empty.png")
tap("Bot/Confirm")
steps.waitForToast("请添加经验书或者属性曜石。")

-- ---- the dialog for choosing; the girls are listed below 240 stones and books
tap("ExpAdds/Add0/Add")
wait(0.5)
local lastList = ExpBookSelector.getInstance().grid_NStaff
waitFor(function()
  dragAt(0, -150, 0, 380)
  return lastList.node:worldPosition().y > -200
end, 40)
training.shot("selector_end.png")
tap("ExpBookSelector/Confirm")
wait(0.5)
for id, count in pairs({ [0] = 2, [1] = 1, [2] = 0, [3] = 0 }) do training.setItemCount(BOOK, id, count) end
for id = 48, 51 do training.setItemCount(STONE, id, 1) end
local function tick(grid, place) steps.tapNode(ExpBookSelector.getInstance()[grid]:getTransList()[place].node) end
tap("ExpAdds/Add3/Add")
wait(0.5)
tick("grid_Props", 4)
tick("grid_ExpBook", 1)
tick("grid_ExpBook", 2)
tick("grid_ExpBook", 2)
tick("grid_NStaff", 1)
training.shot("selector.png")
tap("ExpBookSelector/Confirm")
local spareUid = page.expBooks[1].bean_id
local spare = server.dataOf():getStaff(spareUid)
same(slots(page), ("36_%d - - 63_51 31_0"):format(spare.id),
  "material from the tapped slot on, and then from the first")
local exp = 100 + math.floor(spare.exp * 0.75)
same(textOf("Bot/Coins/Label"), tostring(exp // 2), "coins for the experience")
wait(2.5)
training.shot("level_chosen.png")

tap("ExpAdds/Add1/Add")
wait(0.5)
local selector = ExpBookSelector.getInstance()
same(#selector.grid_Props:getDataList() .. " " .. #selector.grid_ExpBook:getDataList(), "3 2",
  "material that isn't chosen yet")
for place = 1, 3 do tick("grid_Props", place) end
steps.waitForToast("最多选2个升级材料")
expect(not selector.grid_Props:getTransList()[3].isSelected, "a third item can't be chosen for two free slots")
tap("ExpBookSelector/CloseButton")
wait(0.5)
same(page:getCloudSelectCount(), 2, "number of chosen items after closing the dialog without confirming")

-- ---- the player says no, the server refuses, the link breaks, and then it succeeds
local function confirm(answer)
  tap("Bot/Confirm")
  steps.answerQuestion("材料中有店员哦", answer)
end
local girls, before = #user:getStaffList(), slots(page)
tap("Bot/Confirm")
waitFor("Tip/textbg")
wait(0.5)
expect(textOf("Tip/textbg"):find(user:getStaff(spareUid):getName() .. " Lv.", 1, true),
  "the question names the girl who will be used up")
training.shot("who_goes.png")
steps.answerQuestion("材料中有店员哦", "否")
server.refuseNext(X10311Request, 101)
confirm("是")
expect(slots(page) == before and #user:getStaffList() == girls,
  "after a refusal the girls and the chosen material are as before")

local cook, coins, browsed = girl.bean.cook, user:getCoins(), #screen.leftrightlist
expectError("连接断开")
server.cutAt(X10311Request)
confirm("是")
waitFor("StaffTrainAnimation", 30)  -- after the reconnect
wait(0.2)
training.shot("show_level_flight.png")
training.watch(3, "show_level.png")
same(girl:getExp(), math.min(300 + exp, FormulaHandle.getArriveLvExp(girl:getLevelLimit())),
  "experience of the trained girl")
same(girl.bean.cook, cook + 1, "cooking of the girl after the stone")
same(user:getCoins(), coins - exp // 2, "coins left")
same(slots(page), "- - - - -", "slots after the training")
expect(#user:getStaffList() == girls - 1 and #screen.leftrightlist == browsed - 1,
  "the used up girl is gone from all lists")
expect(user.gameData:getStaff(girl:getUid()) == girl.bean, "the record has the same object for the girl as the screen")
agree()

-- ---- over a slow line the player adds a stone and taps again, which isn't sent, and chooses a stone for the next girl
-- before the reply
training.setItemCount(STONE, 49, 4)
local function choose(slot) page:setSelectItem(unitOf(STONE, 49), slot) end
local function confirmSlowly()
  server.delay(7)
  tap("Bot/Confirm")
  waitFor(function() return not UILoading.getInstance() end, 8)
  server.delay(0)
end
choose(0)
confirmSlowly()
choose(1)
tap("Bot/Confirm")
steps.waitForToast("刚才那次还在等待答复，请稍候。")
tap("ArriwPanel/ArrowRight")
page:resetDate()
choose(2)
waitFor(function() return user:getItemSum(STONE, 49) == 3 end)
wait(0.5)
same(slots(page), "- - 63_49 - -", "slots of the next girl after the late reply")
expect(screen.staffBean ~= girl, "the late reply leaves the screen on the next girl")

-- ---- the training of one girl doesn't hold up that of the next
confirmSlowly()
tap("ArriwPanel/ArrowRight")
page:resetDate()
choose(0)
tap("Bot/Confirm")
training.watch()
same(user:getItemSum(STONE, 49), 1, "stones left after the training of both girls")
page:resetDate()

-- ---- filling all slots: books first, then girls, except protected ones
local common = {}
for _, one in ipairs(user:getStaffListRare(1)) do
  if one:getWorkType() == 0 then common[#common + 1] = one end
end
for place = 3, #common do training.change(common[place], { lockFlag = true }) end
local first, second = common[1], common[2]
page:setSelectItem(unitOf(GIRL, second:getId(), second:getUid()), 4)
tap("Bot/AutoAdd")
local both = ("31_0 31_1 36_%d 36_%d -"):format(first:getId(), second:getId())
same(slots(page), both, "slots without a girl chosen twice")

page:resetDate()
local cake = CookingSequence()
cake.staffUid = second:getUid()
user.gameData.cookSequenceList:add(cake)
tap("Bot/AutoAdd")
same(slots(page), ("31_0 31_1 36_%d - -"):format(first:getId()),
  "slots without the girl whose dish is still on a stove")
user.gameData.cookSequenceList:remove(cake)

page:resetDate()
training.change(first, { quality = 2 })
tap("Bot/AutoAdd")
same(slots(page), ("31_0 31_1 36_%d - -"):format(second:getId()), "slots without the best girl of each name")
page:resetDate()
local fighters = user.gameData.fightBlock.fightTeamList[2].staffUidList
fighters:add(second:getUid())
tap("Bot/AutoAdd")
same(slots(page), "31_0 31_1 - - -", "slots without a girl of a fight team")
fighters:clear()
training.change(first, { quality = 1 })
page:resetDate()
tap("Bot/AutoAdd")

screen:setTrainStaffBean(first)
same(slots(page), ("31_0 31_1 - 36_%d -"):format(second:getId()), "slots without the girl who is trained")
expect(not find("StaffTrain/ContentGroup/TopTable/item1"), "a common girl has only the tab for levels")
screen:showTabView(training.STAR)
same(screen.itemId, training.LEVEL, "tab shown for a common girl")
training.shot("level_common.png")
training.change(second, { lockFlag = true })

-- ---- no more is added than the girl needs for her highest level
local function setMissingExp(exp)
  training.change(first, { exp = FormulaHandle.getArriveLvExp(first:getLevelLimit()) - exp })
  page:resetDate()
  tap("Bot/AutoAdd")
end
setMissingExp(1)
same(slots(page), "31_0 - - - -", "slots for the last step to the girl's highest level")
setMissingExp(0)
steps.waitForToast("该店员已达到最大等级，无法提升经验~")
setMissingExp(5000)

-- ---- at a girl's highest level only stones can be used
training.change(first, { exp = FormulaHandle.getArriveLvExp(first:getLevelLimit()) })
tap("Bot/Confirm")
steps.waitForToast("店员已达到最大等级，无法使用经验书提升经验~")
same(slots(page), "31_0 31_1 - - -", "slots without a girl who was locked meanwhile")
tap("ExpAdds/Add0/player")
tap("ExpAdds/Add1/player")
training.change(second, { lockFlag = false })
local spent = unitOf(GIRL, second:getId(), second:getUid())
page:setSelectItem(spent, 0)
tap("Bot/Confirm")
steps.waitForToast("该店员已达到最大等级，无法提升经验~")
NetSender.sendStaffUpgrade_Level(first, training.LEVEL, { spent }, nil) -- as some games do
steps.waitForToast("超越了上限值")
expect(server.dataOf():getStaff(second:getUid()), "a girl isn't used up if that brings nothing")
training.change(second, { lockFlag = true })
page:resetDate()
for id = 0, 1 do training.setItemCount(BOOK, id, 0) end
tap("Bot/AutoAdd")
steps.answerQuestion("没有经验书", "否")
page:setSelectItem(unitOf(STONE, 49), 0)
local speed = first.bean.speed
tap("Bot/Confirm")
training.watch()
same(first.bean.speed, speed + 1, "speed")

-- ---- the arrows lead round in a ring, the dialog to another girl, and the girls' screen then selects the last one
local list = screen.leftrightlist
screen:setTrainStaffBean(list[1])
tap("ArriwPanel/ArrowLeft")
same(screen.staffBean, list[#list], "girl to the left of the first")
tap("ArriwPanel/ArrowRight")
same(screen.staffBean, list[1], "girl to the right of the last")
tap("Staff_Info/Switch")
wait(0.6)
local cell = StaffListGiven.getInstance().grid:getTransList()[3]
local picked = cell.bean
steps.tapNode(cell.node)
waitFor(function() return not find("StaffListGiven") end)
same(screen.staffBean, picked, "girl chosen in the dialog")
tap("StaffTrain/TopTitle/TitleBack")
wait(0.6)
same(StaffInteface.getInstance().seleStaff, picked, "girl selected on the girls' screen afterwards")
