-- options: --player settled
-- What another officer does shows in what he has open, and the family may end while he is at home.
local steps, family = require("steps"), require("family")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local MAYOR, BOOKSELLER, FARMER = 22, 14, 15
local home = { familyId = user:getFamilyId() }
local me = PomFamilyMember()
me.userId, me.roleType, me.auth = user:getUserId(), PomFamilyMember.FAMILY_ROLE_ADMIN, "11111"
for _ = 1, 2 do -- the post, and then its rights
  family.deedOf(MAYOR, X12111Request, { familyId = home.familyId, memberList = { me } })
end
for _, applicant in ipairs { BOOKSELLER, FARMER } do family.deedOf(applicant, X12106Request, home) end

-- ---- two officers
family.enter()
local hall = family.openHall()
local members = #hall.grid:getDataList()
tap("FamilyHole/Left/Mail")
wait(1)
local function mails() return FamilyHoleMailIntefac.getInstance().grid end
expect(#mails():getDataList() == 2, "two have applied")
family.deedOf(MAYOR, X12109Request, { familyId = home.familyId, familyMailId = family.data().mails[1].id, status = 1 })
waitFor(function() return #mails():getDataList() == 1 end, 15)
wait(0.5)
steps.tapNode(mails():getTransList()[1].button1.node)
waitFor(function() return not find("FamilyHoleMail") end)
waitFor(function() return #hall.grid:getDataList() == members + 2 end, 5)
family.close("FamilyHole")

UIHelp.showFamilyBuild()
wait(1)
expect(not FamilyBuildDialog.getInstance().obj_Top:active(), "nothing is being built")
family.deedOf(MAYOR, X12118Request, { type = PomFamilyBuilding.FAMILY_BUILDING_TYPE_PEOPLE, autoRoundUp = true })
waitFor(function() return FamilyBuildDialog.getInstance().obj_Top:active() end, 15)
UIHelp.removeAllNotification(true)
family.goHome()

-- ---- the end
family.deedOf(MAYOR, X12141Request)
UIHelp.showFamilyTaskBarInteface()
jump(24 * 7 + 1)
waitFor(function() return user:getFamilyId() <= 0 and not find("FamilyTask") end, 30)
wait(10)
agree()
