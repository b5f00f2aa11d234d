-- options: --player settled
-- A girl who is too tired for a job gets potions until her energy is full. On her card she can be renamed and locked.
local steps = require("steps")
local user = steps.waitForRoom()
local girl = user:getStaffList()[1]
local uid, limit = girl:getUid(), girl:getEnergyLimit()
local PLAIN, COOKING = 8, 9

steps.onBothSides(function(data) data:getStaff(uid).favorability = 800 end)
girl.bean.energy = limit - 70
local picked
local function pickFor(energy)
  UIHelp.showStaffListGiven({ girl }, energy, GIVEN_TYPE.GIVEN_SOLO, SHOW_TYPE.SHOW_TYPE_JOB, function(one) picked = one end)
  wait(0.6)
end
local function drink(place)
  steps.tapNode(PowerDialogInteface.getInstance().grid:getTransList()[place].node:child("Potion/Use"))
end

pickFor(limit + 1)
tap("GridList/StaffHeadCard")
steps.waitForToast("精力上限不足")
tap("StaffListGiven/CloseButton")
wait(3)

pickFor(limit)
expect(textOf("StaffHeadCard/Tip") == "精力不够", "the girl's cell says that her energy is too low")
tap("GridList/StaffHeadCard")
tap("Tip/But_Big237")
waitFor("PowerDialog")
wait(1)
shot("energy.png")
expect(not picked, "a girl with too little energy isn't chosen")

-- ---- a girl's name
girl.bean:setName("小栗子")
NetSender.sendChangeStaffName(girl)  -- patches call it without the other arguments
waitFor(function() return server.dataOf():getStaff(girl:getUid()).name == "小栗子" end)
local banned = SensitiveWords.datas[1].Word
tap("StaffShow/ReviseName")
for name, refusal in pairs({ [" 芋圆 "] = "不能修改成其他店员名字", [banned] = "包含敏感字，请重新输入。“" .. banned .. "”",
                             ["@糖"] = "不能使用@、颜色标记和换行" }) do
  steps.answerKeyboard(name)
  steps.waitForToast(refusal)
  expect(PellixVexaInput.Instance.keyboard:text() == name, "a refused name stays in the keyboard")
end
wait(0.5)
shot("energy_name.png", "Toast")
steps.answerKeyboard("糖炒小栗子")
waitFor(function() return textOf("StaffShow/Name/StaffName") == "糖炒小栗子" end)

-- ---- potions
server.refuseNext(UsePotionRequest, 1001)
drink(2)
steps.waitForToast("测试中的拒绝")
expect(user:getItemSum(40, COOKING) == 20, "a refused potion isn't used up")

local cooking = girl:getCook(true)
drink(2)
steps.waitForToast(("补充精力成功，糖炒小栗子当前精力值%d/%d"):format(limit - 40, limit))
expect(girl:getCook(true) == cooking + 20 and user:getItemSum(40, COOKING) == 19,
  "the potion raises the girl's cooking by 20 and is used up")
dragAt(400, 100, -500, 0)
wait(1)
shot("energy_drunk.png", "Toast")
dragAt(-100, 100, 700, 0)
wait(1)
drink(1)
waitFor(function() return not find("PowerDialog") end)
expect(girl:getEnergy() == limit and not find("StaffHeadCard/Tip"),
  "with full energy the dialog closes, and the warning is gone")
expect(girl:getCook(true) == cooking + 20, "the girl's cooking is still raised")
tap("GridList/StaffHeadCard")
expect(picked == girl, "a girl with full energy is chosen")
tap("StaffListGiven/CloseButton")

-- ---- a girl with full energy and without a job
local idle = user:getStaffList()[12]
UIHelp.showPowerDialog(idle, nil)
wait(0.6)
expect(#PowerDialogInteface.getInstance().grid:getDataList() == 2,
  "an idle girl is offered only the plain potion and the shop")
shot("energy_idle.png", "Toast")
drink(1)
steps.waitForToast("精力MAX，不需要补充哦。")
waitFor(function() return not find("PowerDialog") end)
expect(user:getItemSum(40, PLAIN) == 19, "a girl with full energy uses no potion")

-- ---- the two other buttons of the dialog
local shop, sent
function Shops.showList(tab, _, left) shop = { tab = tab, left = left } end
function StaffFigures.sendToStaffRoom(one) sent = one end
user:subItem(40, PLAIN, 19)
UIHelp.showPowerDialog(idle, nil)
tap("Grid/PowerDialogItem")
expect(shop.tab == 6, "without potions the dialog leads to the shop")
user:addItem(40, PLAIN, 19, false)
shop.left(0)
waitFor("PowerDialogItem/Potion")
tap("PowerDialog/GoRest")
waitFor(function() return not find("PowerDialog") end)
expect(sent == idle, "the button sends the girl to rest")

-- ---- the lock, on a card like that of the staff screen
local card = PrefabLoader.addCopy(waitFor("GameUI"), "Staff/StaffShow", 0, 0):get(StaffShow)
card:setStaffBean(girl, 1)
tap("StaffShow/Lock")
expect(find("Lock/Locked"), "the lock is shown before the reply")
waitFor(function() return server.dataOf():getStaff(uid).lockFlag end)
card.node:setActive(false)

-- ---- the link breaks: whether or not the potion was used, both sides must have the same afterwards
expectError("连接断开")
girl.bean.energy = 0
UIHelp.showPowerDialog(girl, nil)
wait(0.6)
server.cutAt(UsePotionRequest)
drink(1)
wait(30)
agree()
local before = user:getItemSum(40, PLAIN)
girl.bean.energy = 0
drink(1)
waitFor(function() return user:getItemSum(40, PLAIN) == before - 1 and girl:getEnergy() == 50 end)

-- ---- several potions of one kind
dragAt(400, 100, -500, 0)
wait(1)
local list = PowerDialogInteface.getInstance().grid
local scrolled, left = list.scrollPanel.node:position().x, user:getItemSum(40, COOKING)
girl.bean.energy = 0
steps.tapTwice(list:getTransList()[2].node:child("Potion/Use"), 0.45)
expect(user:getItemSum(40, COOKING) == left - 2, "each of two quick taps on a potion uses one")
expect(list.scrollPanel.node:position().x == scrolled, "the list stays where the player has scrolled it")

-- ---- the open dialog is shown for another girl
local other = user:getStaffList()[2]
other.bean.energy = 0
UIHelp.showPowerDialog(other, nil)
wait(1)
drink(1)
waitFor(function() return other:getEnergy() == 50 end)

-- ---- her energy is full, but the reply is late: the dialog is open for the first girl again
steps.onBothSides(function(data) data:getStaff(other:getUid()).energy = other:getEnergyLimit() - 10 end)
server.delay(12)
drink(1)
server.delay(0)
waitFor(function() return not UILoading.getInstance() end, 15)
back()
wait(0.6)
girl.bean.energy = 0
UIHelp.showPowerDialog(girl, nil)
waitFor(function() return other:getEnergy() == other:getEnergyLimit() end, 15)
wait(1)
expect(find("PowerDialog"), "a late reply about one girl doesn't close the dialog for another")
