-- Every button of the main screen, for a new player and for one who has unlocked all.
expectError("differ in dish on sale") -- the test changes the record by hand
expectError("differ in experience")
expectError("differ in goals")
local steps = require("steps")
steps.keepGuestsAway()
local converted, traffic = {}, 0
function CTUTools.tofan(made) converted[made.name] = true end
function Logger.LogNet() traffic = traffic + 1 end
local user = steps.enterRestaurant()
local data = user.gameData
local hud = GameUIInteface.getInstance()
local map = MapLayer.getInstance()

local function shows(path, text)
  expect(textOf("GameUI/" .. path) == tostring(text),
    path .. " shows " .. textOf("GameUI/" .. path) .. " instead of " .. text)
end

-- ---- the screen uses functions that a patch has replaced

expect(converted[hud.node.name], "the texts are converted to the other Chinese script")
expect(traffic > 20, "a patch can count the log's lines about the network")
Logger.LogNet = nil
function MailInteface.filterMail()
  local letter = MailBean()
  letter.mail = Mail()
  return { letter }
end
wait(0.1)
expect(hud.tipPoint_Mail:getCount() == 3, "the mail button counts the letters on both tabs and the unread notice")
MailInteface.filterMail = nil

-- ---- the player's numbers, also after a change

steps.onBothSides(function(record)
  local userData = record.userData
  userData.coinsPro, userData.reward_crystals = userData.coinsPro + 4321, userData.reward_crystals + 7
  userData.friendship = userData.friendship + 3
  userData.gp = userData.gp - 1
end)
wait(0.1)
shows("HeadIcon/ExpBar/Exp_LvLabel", "Lv." .. user:getRestaurantLevel())
shows("TopBar/Currency/TopIcon", user:getCoins())
shows("TopBar/Currency/TapDiamond", user:getCrystals())
shows("TopBar/Proterty/TopLove", user:getFriendshipValue())
shows("TopBar/Proterty/TopSmail", user:getGp() .. "/" .. user:getGpLimit())
shows("TopBar/capacity", user:getStorageDishOnContainerSum() .. "/" .. user:getShelfCapacity())

expect(find("LeftTop/TaskPoint"), "a new player's button for tasks has a pointing hand")
shot("new.png")
for _, icon in ipairs { "Flower/Icon", "HeadIcon/ExpBar", "TopIcon/Icon", "TapDiamond/Icon", "TopSmail/Icon", "TopLove/Icon",
  "TopCapacity/Icon" } do
  hold(icon, 0.6, function() expect(find("PlayerPushShow"), icon .. " has a bubble that explains it") end)
  waitFor(function() return not find("PlayerPushShow") end)
end

-- ---- floors and views

for _, upstairs in ipairs { true, false } do
  tap("Right/loft")
  wait(1)
  expect(map.twocengflag == upstairs, "the button changes the floor")
  shows("Right/loft", upstairs and "一楼" or "二楼")
end
local x, y = reach("Right/Mode")
for next = 1, 3 do
  tapAt(x, y)
  wait(0.3)
  expect(map.shitukind == next % 3, "each quick tap shows the next view")
end

-- ---- buttons that are locked for a new player

for _, button in ipairs { "Normal/publicity", "Normal/order", "Normal/market", "LeftTop/Match" } do
  expect(not find(button), button .. " is hidden for a new player")
end
tap("PartyPanel/Panel/Part_Weigh")
expect(textOf("Toast"):find("涨满"), "a party can't start before the gauge is full")
x, y = reach("Normal/staff")
tap("Normal/forum")
tapAt(x, y)
expect(GameIconGroups.isShowGroup(GameIconGroups.ICON_GROUP_FORUM), "buttons that are moving away can't be tapped")
-- The next buttons can be tapped before they have arrived.
function CTUTools.jiantofan(text) return (text:gsub("级", "級")) end
tap("Forum/Match")
expect(textOf("Tip/textbg"):find("20級"), "the contest says at which level it opens, in the patch's Chinese script")
CTUTools.jiantofan = nil
tap("Tip/But_Big237")
data.familyBlock.familyOpen = false
tap("Forum/Family")
steps.waitForToast("尚未开启，敬请期待")
tap("Forum/back")
wait(0.8)

-- ---- buttons that a level unlocks

for _, case in ipairs { { 4, "publicity", false }, { 5, "publicity", true }, { 11, "order", false }, { 12, "order", true },
  { 12, "market", false }, { 13, "market", true }, { 20, "fight", false } } do
  local level, button, unlocked = table.unpack(case)
  user.gameData.userData.exp2 = Restaurant.datas[level].Exp2
  hud:doShowNormal()
  wait(1.2)
  shows("HeadIcon/ExpBar/Exp_LvLabel", "Lv." .. level)
  expect((find("Normal/" .. button) ~= nil) == unlocked,
    button .. " is shown from its level on, and not before; not so at level " .. level)
end

local tomorrow = UserBean.getCurrTimeMM() + 86400000
local customer = PomCustomer()
customer.unlock = true
data.baseBlock.customerList:add(customer)
data.storageBlock.collect:add(PomCollect())
data.storageBlock.collect[1].collectId = P_Collection.datas[1].ID
data.contestBlock.end_time = tomorrow
data.familyBlock.familyOpen = true
steps.onBothSides(function(record) record.feverProgress = 500 end)
map.hideuidelay = 0 -- the row of buttons would move away from a player who does nothing
hud:doShowNormal()

hud.refresh_Tip_LeaveWord(true, 3)
hud.refresh_Tip_LeaveWord(true, 9)
function UserBean:getContestScore() return 20481 end
wait(1.5)
shows("Bottom/Normal/forum/Tip", 12)
expect(not find("LeftTop/TaskPoint"), "at level 20 there is no pointing hand")
shot("unlocked.png", "Score")

-- ---- each button opens its feature, which has tests of its own

local function tapRow(opener, row, buttons)
  tap("Normal/" .. opener)
  wait(0.8)
  shot(opener .. ".png", "Score")
  steps.expectCalls(buttons)
  tap(row .. "/back")
  wait(0.8)
  expect(not find("Bottom/" .. row) and UIHelp.isJustShowDefaultUI(), row .. " closes and the usual buttons are back")
end

steps.expectCalls {
  { "HeadIcon/HeadPanel", UIHelp, "showSettting" },
  { "HeadIcon/Vip", UIHelp, "showVipDialog" },
  { "LeftTop/Task", UIHelp, "showTask" },
  { "LeftTop/Active", UIHelp, "showActivity" },
  { "LeftTop/Match", UIHelp, "showMatch" },
  { "LeftTop/Contract", UIHelp, "showContract" },
  { "LeftTop/IconInter/chatInter", UIHelp, "showChatDialog" },
  { "Normal/friend", UIHelp, "showFriend" },
  { "Normal/mail", UIHelp, "showMail" },
  { "Normal/market", NetSender, "sendMarket_CheckRandomMarket", false },
  { "Normal/order", UIHelp, "showTakeOut" },
  { "Normal/publicity", UIHelp, "showPublicity" },
  { "Normal/TempShop", UIHelp, "showMaterialShop" },
}
function FamilyNetSender.send_Family_MyDetails(answer) answer(-1) end
tapRow("forum", "Forum", {
  { "Forum/Match", UIHelp, "showMatch" },
  { "Forum/Family", UIHelp, "showFamilyCenter", "" },
  { "Forum/Rank", UIHelp, "showRanking" },
  { "Forum/TempWord", UIHelp, "showLevelWord" },
  { "Forum/BluePrint", UIHelp, "showBluePrintDialog" },
})
function MonitorJumper.jump_ToID() end
function Warehouse.hasPackages() return true end
tapRow("management", "Manager", {
  { "Manager/Help", UIHelp, "showHelpInteface" },
  { "Manager/Menu", UIHelp, "showMenu" },
  { "Manager/Achieve", UIHelp, "showAchieve" },
  { "Manager/Shop", UIHelp, "showShop" },
  { "Manager/Store", UIHelp, "showStore" },
  { "Manager/Store", MonitorJumper, "jump_ToID", 65 },
  { "Manager/Customer", UIHelp, "showCustomInterface", -1 },
  { "Manager/art", UIHelp, "showArt" },
})
data.lastFreeCrystalsRollTime = UserBean.getCurrTimeMM()
tapRow("staff", "Staff", {
  { "Staff/StaffSetting", UIHelp, "showStaff" },
  { "Staff/CallStaff", MonitorJumper, "jump_ToID", 21 },
  { "Staff/RoomStaff", StaffRoom, "startwu", -1 },
  { "Staff/CG", StaffRoom, "startwu", -2 },
  { "Staff/StaffWrod", UIHelp, "showStaffStoryReview" },
  { "Staff/fight", UIHelp, "showStaffFight" },
})
data.lastFreeCrystalsRollTime = 0
tapRow("staff", "Staff", { { "Staff/CallStaff", MonitorJumper, "jump_ToID", 20 } })

-- ---- a double tap presses one button, and nothing that has opened or appeared under the finger

local function closeByTwo(path)
  steps.tapTwice(path)
  expect(UIHelp.isJustShowDefaultUI2(), path .. " leads back to the restaurant, and the second tap does nothing")
  hud:doShowNormal()
  wait(1)
end

for _, case in ipairs { { "Normal/friend", "Friend", "Close" }, { "Manager/Shop", "Shop", "TopTitle/TitleBack" } } do
  local button, screen, wayOut = table.unpack(case)
  UIHelp["show" .. screen] = nil
  if button:find("Manager") then tap("Normal/management") end
  steps.tapTwice(button)
  expect(find(screen) and not map.configflag and not find("VisitLoading"),
    screen .. " is open, and the second tap has done nothing")
  closeByTwo(screen .. "/" .. wayOut)
end
StaffRoom.startwu, MonitorJumper.jump_ToID = nil, nil
MonitorJumper.jumpByMonitor(134, true, user:getStaffList()[1])
closeByTwo("wuyangnode/TopTitle1/TitleBack")
UIHelp.showStaff = nil
UIHelp.showStaff()
UIHelp.showStaffTrain(user:getStaffList()[1])
steps.tapTwice("StaffTrain/TopTitle/TitleBack")
expect(find("Staff/TopTitle") and not find("StaffTrain"), "a double tap closes one screen, and not the one behind it")
closeByTwo("Staff/TopTitle/TitleBack")

-- ---- rearranging: limits on the lower floor, comfort on the upper one

tap("Normal/management")
wait(0.8)
tap("Manager/PutIt")
wait(0.8)
shows("Bottom/FixUp/Kitchen_Count", map:getJiaJuNum(JiaJu.JJK_CHUFANG) .. "/" .. data:getMaxKitchenSum())
expect(not find("LeftTop/Task") and not find("Right/Mode") and not find("FixUp/second"),
  "the buttons at the sides are hidden while rearranging")
shot("rearranging.png")
map:settwoceng(true, true)
for covered, word in pairs { [0.29] = "空旷", [0.3] = "舒适", [0.69] = "舒适", [0.7] = "拥挤" } do
  function FormulaHandle.get_Shushidu() return covered end
  function FormulaHandle.get_ReviseExp() return 1.96 end
  wait(0.3)
  shows("Bottom/FixUp/second/likeD/likeD/Sprite/ProSprite/Label", word)
end
shows("Bottom/FixUp/second/exp/Label", "1.9点/小时")
expect(not find("FixUp/Kitchen_Count") and not find("TopBar/Proterty"),
  "upstairs the comfort is shown in place of the stoves")
shot("comfort.png")
map:setconfig(false, MapLayer.CONFIG_DIBAN)
wait(0.8)

-- ---- the effect of a skill plays on its button and ends; lists of unlocked dishes are shown one after the other

hud:addxg(1, 56, 0, 2)
expect(#hud.xglist == 1 and hud.xglist[1].node:parent() == hud.mertialShop,
  "the effect plays on the button of the ingredients")
waitFor(function() return #hud.xglist == 0 end, 10)

for dish = 1, 2 do GameUIInteface.addMenuUnlockDialog(RewardBean.decodeList("21_" .. dish .. "_1")) end
for waiting = 1, 0, -1 do
  waitFor("Reward")
  wait(1.5)
  expect(#GameUIInteface.unlockMneusDialog == waiting, "lists of unlocked dishes are shown one after the other")
  back()
  wait(1)
end

-- ---- a story hides the main screen, and shows it again at its end

local function isAbove(path) return find(path):worldPosition().y > AdaptiveUI.UIScreenHeight / 2 end

hud:doHideTop()
hud:doHideNormal()
wait(0.8)
expect(isAbove("HeadIcon/HeadPanel") and isAbove("Proterty/TopSmail") and not find("Bottom/Normal"),
  "a story hides the main screen")
hud:doShowTop()
hud:doShowNormal()
wait(0.8)
expect(not isAbove("HeadIcon/HeadPanel") and not isAbove("Proterty/TopSmail") and reach("Normal/mail"),
  "the main screen is back after the story")

-- ---- the row moves away from a player who only watches, but its buttons still work

x, y = reach("Normal/management")
local staffX = reach("Normal/staff")
waitFor(function() return not find("Bottom/Normal") end, 20)
for _ = 1, 3 do
  touchDown(0, x, y) touchUp(0, x, y) -- within one frame
  wait(0.25)
end
wait(1)
expect(find("Bottom/Manager"), "quick taps open the row, and don't press the way back at the same place")
touchDown(0, staffX, y) touchMove(0, staffX, y + 60) touchMove(0, staffX, y) touchUp(0, staffX, y)
wait(1)
expect(find("Bottom/Manager"), "a finger that moves beside the buttons of an open row presses none of the hidden ones")
