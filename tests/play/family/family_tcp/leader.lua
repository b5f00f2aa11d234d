-- Accepts the new member and makes the member a deputy with all rights. Expels the deputy after one of the rights was
-- used.
local steps, family = require("steps"), require("family")
steps.keepGuestsAway()
steps.logInPreparedPlayer()
local newcomer = steps.otherPlayer()
family.enter()
local hall = family.openHall()
local function rowOf(dialog)
  for _, row in ipairs(dialog.grid:getTransList()) do
    if row.temp.member.userId == newcomer then return row end
  end
end

-- Neighbours have applied, too.
waitFor(function()
  for _, mail in ipairs(family.data().mails) do if mail.fromUserId == newcomer then return true end end
end, 60)
tap("FamilyHole/Left/Mail")
wait(1)
for _, row in ipairs(FamilyHoleMailIntefac.getInstance().grid:getTransList()) do
  if row.mail.fromUserId == newcomer then steps.tapNode(row.button1.node) end
end
waitFor(function() return TavrFamilyData.getInstance():getPomFamilyMember(newcomer) end)
if find("FamilyHoleMail") then steps.close("FamilyHoleMail") end

tap("FamilyHole/Left/Manager")
wait(1)
steps.tapNode(rowOf(FamilyHoleGroupInteface.getInstnce()).but_Take.node)
steps.close("FamilyHoleGroup")
steps.waitForToast("修改成功")
local funds, goods = family.data().family.gold, TavrFamilyData.getInstance():getFamilyStorageSpace()
tap("FamilyHole/Left/Permission")
wait(1)
for _, right in ipairs(rowOf(FamilyHolePermissionInteface.getInstance()).state) do steps.tapNode(right.node) end
steps.close("FamilyHolePermission")

waitFor(function() return family.data().family.gold == funds + 5 end, 60) -- both gifts are reported at the same time
waitFor(function() return TavrFamilyData.getInstance():getFamilyStorageSpace() > goods end, 10)
waitFor(function()
  wait(1)
  FamilyNetSender.send_Family_MyDetails(function() end)
  return family.data().family.intro == "欢迎回家"
end, 60)
hall:initList()
steps.tapNode(rowOf(hall).node)
waitFor("FamilyPlayerInfo")
wait(1)
steps.press("踢出家族")
steps.press("确定")
waitFor(function() return not TavrFamilyData.getInstance():getPomFamilyMember(newcomer) end)
