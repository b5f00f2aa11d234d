-- options: --player settled
-- Changes by another officer appear in the dialogs that the player has open. The family may be dissolved while the
-- player is at home.
local steps, family, friends, draws = require("steps"), require("family"), require("friends"), require("draws")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local MAYOR, BOOKSELLER, FARMER = 22, 14, 15
local home = { familyId = user:getFamilyId() }
local me = PomFamilyMember()
me.userId, me.roleType, me.auth = user:getUserId(), PomFamilyMember.FAMILY_ROLE_ADMIN, "11111"
for _ = 1, 2 do -- first the post, then its rights
  steps.requestAs(MAYOR, X12111Request, { familyId = home.familyId, memberList = { me } })
end
steps.requestAs(BOOKSELLER, X12106Request, home)

-- ---- two officers handle the same applications
family.enter()
local hall = family.openHall()
local members = #hall.grid:getDataList()
tap("FamilyHole/Left/Mail")
wait(1)
local function mails() return FamilyHoleMailIntefac.getInstance().grid end
local function waitForMails(count) waitFor(function() return #mails():getDataList() == count end, 15) end
local function buttonOf(row) return mails():getTransList()[row].button1.node end
local function answer(row, status)
  steps.requestAs(MAYOR, X12109Request,
    { familyId = home.familyId, familyMailId = mails():getTransList()[row].mail.id, status = status })
end
steps.requestAs(FARMER, X12106Request, home)
waitForMails(2)
waitFor(function() return hall.tip_Mail:getCount() == 0 end, 5) -- what shows in the open mailbox counts as read

local button = buttonOf(1):worldPosition()
answer(1, PomFamilyMail.FAMILY_MAIL_STATUS_REFUSED)
waitForMails(1)
wait(0.3)
tapAt(button.x, button.y)
wait(1)
expect(#mails():getDataList() == 1, "the player, who has tapped the application that was here before, accepts nobody")

-- The player refuses the first of three applications, and the other officer the second one. The player sees this after
-- the reply to the own refusal, or just before it.
for _, order in ipairs({ "after", "before" }) do
  for _, name in ipairs({ "stranger", "newcomer" }) do
    local applicant = friends.register(name .. order)
    server.change(applicant, function(data) steps.setLevel(data, 20) end)
    steps.requestAs(applicant, X12106Request, home)
  end
  waitForMails(3)
  wait(0.5)
  button = mails():getTransList()[1].button2.node:worldPosition()
  if order == "after" then
    tapAt(button.x, button.y)
    waitForMails(2)
    answer(1, PomFamilyMail.FAMILY_MAIL_STATUS_REFUSED)
  else
    server.delay(0.3)
    answer(2, PomFamilyMail.FAMILY_MAIL_STATUS_REFUSED)
    FamilyNetSender.send_Family_MyDetails(nil)
    tapAt(button.x, button.y)
  end
  waitForMails(1)
  wait(0.25)
  tapAt(button.x, button.y)
  wait(1)
  expect(find("FamilyHoleMail"), "the third application, which has just moved up twice, isn't refused unseen")
end
server.delay(0)

steps.requestAs(BOOKSELLER, X12106Request, home)
waitForMails(2)
wait(0.5)
buttonOf(2).name = "Agree"
hold("Agree", 0, function()
  answer(1, PomFamilyMail.FAMILY_MAIL_STATUS_AGREED)
  waitFor(function() return #family.data().mails == 1 end, 15)
  wait(0)
end)
waitFor(function() return not find("FamilyHoleMail") end)
waitFor(function() return #hall.grid:getDataList() == members + 2 end, 5)
steps.close("FamilyHole")

UIHelp.showFamilyBuild()
wait(1)
expect(not FamilyBuildDialog.getInstance().obj_Top:active(), "the building window shows nothing under construction")

-- ---- the game offers to pay with funds for missing stones. Before the player answers, the last stones are sold
local STONES = 58
local function truth() return server.answerAs(MAYOR, X12108Request()).familyData end
local function stones() return TavrFamilyData.getInstance():getFamilyStorageItemSum(Statics.TYPE_FAMILY_ITEM, STONES) end
local function leaveStones(count)
  steps.requestAs(MAYOR, X12129Request, { type = Statics.TYPE_FAMILY_ITEM, id = STONES, sum = stones() - count })
  waitFor(function() return stones() == count end, 5)
end
leaveStones(3)
expect(textOf("Grid/Item/Need2") == "3/60", "the open dialog shows how many stones are left")
family.press("Grid/Item/Upgrade")
family.press("FamilyBuildUpgradeSuccess/Confirm")
leaveStones(0)
steps.answer(true)
steps.waitForToast("家族仓库的材料刚刚有变动，补齐的花费也变了，再看看吧。")
expect(truth().building.upgradeType == -1, "the upgrade hasn't begun, as it would cost more than the question has said")

steps.requestAs(MAYOR, X12118Request, { type = PomFamilyBuilding.FAMILY_BUILDING_TYPE_PEOPLE, autoRoundUp = true })
waitFor(function() return FamilyBuildDialog.getInstance().obj_Top:active() end, 15)

-- ---- before the player agrees to finish the houses at once, another officer has done so, and has begun with the shop
FamilyBuildDialog.getInstance().grid:toEnd()
wait(0.5)
tap("Grid/Item/Hurry")
wait(0.5)
steps.requestAs(MAYOR, X12123Request)
steps.requestAs(MAYOR, X12118Request, { type = PomFamilyBuilding.FAMILY_BUILDING_TYPE_SHOP, autoRoundUp = true })
steps.answer(true)
steps.waitForToast("那座建筑已经完工了，现在在建的是另一项工程。")
expect(truth().building.upgradeType == PomFamilyBuilding.FAMILY_BUILDING_TYPE_SHOP,
  "the shop's upgrade goes on, as the player has agreed to pay only for the houses")
waitFor("FamilyBuildUpgradeSuccess", 15) -- the notice that the houses are finished
UIHelp.removeAllNotification(true)

-- ---- while the player is in the village, a workbench is rebuilt, and the daily upkeep is paid
steps.requestAs(MAYOR, X12125Request,
  { kitchenIndex = 2, kitchenType = PomFamilyBuilding.FAMILY_KITCHEN_TYPE_BREAD, autoRoundUp = true })
waitFor(function() return family.data().building.kitchenUpdateIndex == 2 end, 15)
family.tapBuilding(Family_Map.kitchen)
waitFor("FamilyWorkSpace")
wait(1)
jump(0.51)
waitFor(function() return textOf("Station2/Plate"):find("面包工作台") end, 5)
steps.close("FamilyWorkSpace")
jump(14)
waitFor(function() return textOf("FamilyUI/HeadIcon/Money") == tostring(truth().family.gold) end, 15)
UIHelp.removeAllNotification(true)

-- ---- the shop gets new goods, which the other officer has seen first
family.tapBuilding(Family_Map.shop)
waitFor("FamilyShop")
wait(1)
local card = find("FamilyShop/Cards/Offer")
local news = X11309Response()
news.type = X11309Response.FAMILY_CHANGED
server.tell(news)
wait(5)
expect(alive(card), "a finger on an offer still presses it after a change elsewhere in the village")
jump(4.1)
steps.requestAs(MAYOR, X12122Request, home)
draws.pay("FamilyShop/Cards/Offer/UIDovPlayer")
steps.waitForToast("家族商店刚刚更新了商品，再挑一挑吧")
wait(1)
local shown = FamilyShopInteface.instance.grid.node:children()
for place, offer in ipairs(truth().shopList) do
  expect(shown[place]:get(FamilyShopItem).shopItem.id == offer.id, "the shop shows the new goods")
end
UIHelp.removeAllNotification(true)

-- ---- the family is dissolved while the player is in the village
steps.requestAs(MAYOR, X12141Request)
UIHelp.showFamilyTaskBarInteface()
jump(24 * 7 + 1)
waitFor(function() return find("NotifyMessage") and textOf("NotifyMessage"):find("家族已经解散") end, 30)
wait(1)
shot("dissolved.png", "GameUI")
waitFor(function() return user:getFamilyId() <= 0 and not find("FamilyTask") end, 30)
wait(10)
