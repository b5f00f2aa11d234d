-- options: --player settled
-- Free points are distributed and taken back. Then the requests for training that other screens send.
local steps, training = require("steps"), require("training")
local same = training.expectSame
steps.keepGuestsAway()
local user = steps.waitForRoom()
local girl = training.girls(1)[1]
local dialog = UIHelp.showStaffAdjustProDialog(girl)
local all = dialog.remainPoint
local function pending() return dialog.addCook .. " " .. dialog.addSpeed .. " " .. dialog.addCharm end
wait(0.5)

tap("StaffAdjustProDialog/Confirm")
steps.waitForToast("没有分配自由点数")
tap("But_Reset")
steps.waitForToast("没有分配过自由属性，不需要重置自由属性点。")

-- ---- the suggested distribution. Each case: weights of cooking, speed and charm, the points, and the result
local row = girl.def
local weights = { row.Knife, row.Speed, row.Charm }
for _, case in ipairs({ { 1, 1, 1, 10, "3 3 3" }, { 5, 3, 2, 7, "4 2 1" }, { 30, 15, 10, 1, "1 0 0" }, { 1, 2, 6, 10, "1 2 7" }, { 0, 0, 0, 9, "0 0 0" } }) do
  row.Knife, row.Speed, row.Charm, dialog.remainPoint = table.unpack(case)
  tap("StaffAdjustProDialog/Auto")
  same(pending(), case[5], "suggested points")
end
row.Knife, row.Speed, row.Charm = table.unpack(weights)
dialog:setInfo(girl)

-- ---- distributing by hand
tap("Cook/Reduce")
hold("Cook/Add", 0.2, function() same(dialog.addCook, 0, "points added before a held button repeats") end)
local speed
hold("Speed/Add", 0.8, function() speed = dialog.addSpeed end)
expect(dialog.addCook == 1 and speed > 3 and dialog.addSpeed == speed,
  "a tap adds one point, and a resting finger several, but none more when it lifts")
tap("Charm/Max")
tap("Cook/Add")
same(pending(), ("1 %d %d"):format(speed, all - 1 - speed), "points, which can't exceed the free ones")
tap("Charm/Reduce")
wait(3)
training.shot("points.png")
server.refuseNext(X10322Request, 10322101)
tap("StaffAdjustProDialog/Confirm")
steps.waitForToast("自由属性点不足")
tap("StaffAdjustProDialog/Confirm")
waitFor(function() return not find("StaffAdjustProDialog") end)
local function saved() return server.dataOf():getStaff(girl:getUid()) end
expect(girl.bean:getFreeSpeed() == speed and saved():getFreUserd() == all - 1, "the distributed points are saved")

dialog = UIHelp.showStaffAdjustProDialog(girl)
tap("But_Reset")
steps.answerQuestion("是否消耗一个遗忘日历", "确定")
expect(dialog.remainPoint == all and saved():getFreUserd() == 0 and user:getItemSum(63, 52) == 19,
  "the points are free again, for one item")
tap("StaffAdjustProDialog/CloseButton")
wait(0.5)

-- ---- furniture from the warehouse for the girl's room: it replaces only a piece in the same place
local function give(type, id)
  steps.onBothSides(function(data)
    local stack = StorageItem()
    stack.type, stack.id, stack.sum = type, id, 1
    data.storageBlock:addItem(stack)
  end)
  NetSender.sendUseStaffItem(girl, user:getItem(type, id), nil)
  wait(0.5)
end
local function furnishings()
  local count = 0
  for _, piece in ipairs(user:getStorageStaffRoomItemList()) do
    if piece.staffUid == girl:getUid() then count = count + 1 end
  end
  return count
end
local furnished = furnishings()
for id = 5, #C_RoomDef.datas - 1 do
  if C_RoomDef.datas[id + 1].Group == C_RoomDef.datas[1].Group then
    give(65, id)
    same(user:getRoomItem(id, 1).staffUid, girl:getUid(), "girl in whose room the piece stands")
    break
  end
end
same(furnishings(), furnished, "pieces in the girl's room")
give(34, 2)
expect(user:getItemSum(34, 2) == 0, "the girl has the hat, and the warehouse doesn't")
give(34, 2)
steps.waitForToast("此店员已经拥有该道具", 10)

-- ---- training for fights
local books = PomItem()
books.type, books.id, books.sum = 82, 95, 5
NetSender.sendStaffUpgrade_Level(girl, 1, { books }, nil)
waitFor("LvUp/ExpBar")
wait(3)
same(textOf("LvUp/ExpBar"), "Lv." .. girl:getFightLv(false), "level shown when the bar has stopped")
training.watch()
same(girl:getFightExp(), 5000, "the girl's experience in fights")
NetSender.sendStaffSkill_LvUpgrade_Fight({}, girl, 1, nil)
training.watch()
same(girl:getfightskilllv(1), 2, "level of the girl's fight skill")
NetSender.sendStaffSkill_LvUpgrade_Fight({}, girl, 1, nil)
steps.waitForToast("店员战斗等级不足", 10)

-- ---- the girl's talent, which only scripts can raise
NetSender.sendStaffSkill_LvUpgrade({}, girl, nil)
training.watch()
same(girl.bean.skills[1].skillLevel, 2, "level of the girl's talent")
