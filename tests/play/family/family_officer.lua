-- options: --player settled
-- A deputy, to whom the leader first gives no rights, and then all.
local steps, family = require("steps"), require("family")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local MAYOR, DEPUTY, TEA_GROWER, BOOKSELLER, FARMER = 22, 19, 18, 14, 15
local NO_RIGHT = "没有权限，请联系族长开启此权限。"
local home = { familyId = user:getFamilyId() }
local function becomeDeputy(rights)
  local me = PomFamilyMember()
  me.userId, me.roleType, me.auth = user:getUserId(), PomFamilyMember.FAMILY_ROLE_ADMIN, rights
  steps.requestAs(MAYOR, X12111Request, { familyId = home.familyId, memberList = { me } })
end
local function tapMail(button) steps.tapNode(FamilyHoleMailIntefac.getInstance().grid:getTransList()[1][button].node) end
local function rowOf(dialog, id)
  for _, row in ipairs(dialog.grid:getTransList()) do if row.temp.member.userId == id then return row end end
end

becomeDeputy("00000")
for _, applicant in ipairs { BOOKSELLER, FARMER } do steps.requestAs(applicant, X12106Request, home) end
family.enter()
family.openHall()
wait(1)
shot("hall.png", "Map")
tap("FamilyHole/Left/Mail")
wait(1)
tapMail("button1")
steps.waitForToast(NO_RIGHT)
steps.close("FamilyHoleMail")

tap("FamilyHole/Left/Manager")
wait(1)
local group = FamilyHoleGroupInteface.getInstnce()
expect(not rowOf(group, MAYOR) and not rowOf(group, user:getUserId()),
  "the list of members to manage has neither the leader nor the player")
steps.tapNode(rowOf(group, DEPUTY).but_KickOut.node)
steps.waitForToast("没有权限踢族长及副族长")
steps.tapNode(rowOf(group, TEA_GROWER).but_KickOut.node)
steps.press("是")
steps.waitForToast(NO_RIGHT)
wait(2)
shot("members.png", "Map")
steps.close("FamilyHoleGroup")

tap("FamilyHole/Left/Edit")
tap("FamilyHoleRevise/Input0")
steps.answerKeyboard("草莓议会")
steps.press("是")
steps.waitForToast(NO_RIGHT)
steps.close("FamilyHoleRevise")
steps.close("FamilyHole")

becomeDeputy("11111")
local hall = family.openHall()
tap("FamilyHole/Left/Mail")
wait(1)
tapMail("button2")
waitFor(function() return #family.data().mails == 1 end)
expect(server.dataOf(BOOKSELLER).userData.familyId == -1, "the refused applicant has no family")
wait(1)
tapMail("button1")
waitFor(function() return not find("FamilyHoleMail") and #family.data().memberList == 5 end)
tap("FamilyHole/Left/Mail")
wait(1)
shot("no_mail.png", "Map")
steps.close("FamilyHoleMail")

-- ---- expelling a member who has just left
tap("FamilyHole/Left/Manager")
wait(1)
group = FamilyHoleGroupInteface.getInstnce()
steps.requestAs(BOOKSELLER, X12107Request)
steps.tapNode(rowOf(group, BOOKSELLER).but_KickOut.node)
steps.press("是")
steps.waitForToast("他刚刚已经离开家族了")
waitFor(function() return not rowOf(group, BOOKSELLER) end)
steps.close("FamilyHoleGroup")

-- ---- to the leader's restaurant, and back to the village
steps.tapNode(rowOf(hall, MAYOR).node)
waitFor("FamilyPlayerInfo")
steps.press("拜访")
waitFor(function() return find("GameUI_Friend") and not find("FamilyLoading") end, 20)
expect(BeanInstance.getInstance().visitBean:getUserId() == MAYOR, "the leader's card leads to her restaurant")
steps.requestAs(TEA_GROWER, X12107Request)
wait(6)
tap("GameUI_Friend/Bot_Faction/goHome")
family.waitForVillage()
-- Members who have left meanwhile are no longer listed.
waitFor(function() return #family.data().memberList == 3 end, 2)
family.goHome()
