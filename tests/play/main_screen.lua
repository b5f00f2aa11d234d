-- Every button of the main screen, for a new player and for one who has unlocked them all.
require("steps").meetsUnbuiltScreens()
require("steps").keepGuestsAway() -- the sides never agree here, so a coin in the air would count too
expectError("differ in dish on sale") -- changed by hand
expectError("differ in experience")
local user = require("steps").enterRestaurant()
local hud = GameUIInteface.getInstance()
local map = MapLayer.getInstance()

local function shows(path, text)
  expect(textOf("GameUI/" .. path) == tostring(text), path .. " shows " .. textOf("GameUI/" .. path) .. ", not " .. text)
end

local function isClear() return UIHelp.isJustShowDefaultUI2() end

-- ---- the player's numbers, also after they change

user:addCoins(4321)
user:addRewardCrystals(7)
user:addFriendshipValue(3)
user:addGp(-1)
wait(0.1)
shows("HeadIcon/Name", user:getNickName())
shows("HeadIcon/ExpBar/Exp_LvLabel", "Lv." .. user:getRestaurantLevel())
shows("TopBar/Currency/TopIcon", user:getCoins())
shows("TopBar/Currency/TapDiamond", user:getCrystals())
shows("TopBar/Proterty/TopLove", user:getFriendshipValue())
shows("TopBar/Proterty/TopSmail", user:getGp() .. "/" .. user:getGpLimit())
shows("TopBar/capacity", user:getStorageDishOnContainerSum() .. "/" .. user:getShelfCapacity())

-- ---- floors and views

for _, upstairs in ipairs { true, false } do
  tap("Right/loft")
  wait(1)
  expect(map.twocengflag == upstairs, "the floor switch changes the floor")
  shows("Right/loft", upstairs and "一楼" or "二楼")
end
for next, button in ipairs { "ModeAll", "ModeStaff", "ModeKitchan" } do
  tap("Right/Mode/" .. button)
  expect(map.shitukind == next % 3, button .. " goes on to the next view")
end

-- ---- what a new player can't have yet

for _, button in ipairs { "Normal/publicity", "Normal/order", "Normal/market", "LeftTop/Match", "LeftTop/Contract" } do
  expect(not find(button), button .. " is locked at first")
end
tap("PartyPanel/Panel/Part_Weigh")
expect(textOf("Toast"):find("涨满"), "a party needs a full gauge")
tap("Normal/forum")
wait(0.8)
tap("Forum/Match")
expect(textOf("Tip/textbg"):find("20级"), "the contest names its level")
tap("Tip/But_Big237")
tap("Forum/back")
wait(0.8)

-- ---- with everything unlocked, each button says which feature isn't open yet

for _, case in ipairs { { 4, "publicity", false }, { 5, "publicity", true }, { 11, "order", false }, { 12, "order", true },
  { 12, "market", false }, { 13, "market", true }, { 20, "fight", false } } do
  local level, button, unlocked = table.unpack(case)
  user.gameData.userData.exp2 = Restaurant.datas[level].Exp2
  hud:doShowNormal()
  wait(1.2)
  shows("HeadIcon/ExpBar/Exp_LvLabel", "Lv." .. level)
  expect((find("Normal/" .. button) ~= nil) == unlocked, button .. " at level " .. level)
end

local data, tomorrow = user.gameData, UserBean.getCurrTimeMM() + 86400000
local customer, season = PomCustomer(), PomContract()
customer.unlock, season.endTime = true, tomorrow
data.baseBlock.customerList:add(customer)
data.contractBlock.contractList:add(season)
data.storageBlock.collect:add(PomCollect())
data.contestBlock.end_time = tomorrow
data.familyBlock.familyOpen = true
user:addFeverProgress(500)
hud:doShowNormal()

local function isNotOpenYet(template, feature)
  waitFor(template .. "/Message")
  expect(textOf(template .. "/Title") == feature, template .. " is called " .. feature)
  expect(textOf(template .. "/Message"):find(feature), template .. " says what isn't open")
  tap(template .. "/Confirm")
  waitFor(isClear)
end

local function tapEach(buttons)
  for _, button in ipairs(buttons) do
    tap(button[1])
    isNotOpenYet(button[2], button[3])
  end
end

local function tapRow(opener, row, buttons)
  tap("Normal/" .. opener)
  wait(0.8)
  tapEach(buttons)
  tap(row .. "/back")
  wait(0.8)
  expect(not find("Bottom/" .. row) and UIHelp.isJustShowDefaultUI(), row .. " gives way to the usual row")
end

for _, stack in ipairs(user.gameData.storageBlock.container) do stack.sum = 1 end
tap("PartyPanel/Panel/Part_Weigh")
expect(textOf("Tip/textbg"):find("不足100份"), "a party with few dishes is warned of")
tapEach {
  { "Tip/But_Big237", "PartyTime", "派对" },
  { "HeadIcon/HeadPanel", "SettingDialog", "设置" },
  { "HeadIcon/Vip", "VipDialog", "会员" },
  { "LeftTop/Task", "Task", "任务" },
  { "LeftTop/Active", "Activity", "活动" },
  { "LeftTop/Match", "Match", "比赛" },
  { "LeftTop/Contract", "ContractInteface", "契约" },
  { "LeftTop/IconInter", "ChatDialog", "聊天" },
  { "Normal/friend", "Friend", "好友" },
  { "Normal/mail", "Mail", "邮件" },
  { "Normal/market", "Market", "市场" },
  { "Normal/order", "TakeOut", "外卖" },
  { "Normal/publicity", "Publicity", "宣传" },
  { "Normal/TempShop", "MaterialShop", "食材商店" },
}
tapRow("forum", "Forum", {
  { "Forum/Match", "Match", "比赛" },
  { "Forum/Family", "FamilyCenter", "家族" },
  { "Forum/Rank", "Ranking", "排行榜" },
  { "Forum/TempWord", "LeaveWord", "留言板" },
  { "Forum/BluePrint", "BluePrintDialog", "图纸" },
})
tapRow("management", "Manager", {
  { "Manager/Help", "Help", "帮助" },
  { "Manager/Achieve", "Achieve", "成就" },
  { "Manager/PutIt", "vjjconfignode", "装修" },
  { "Manager/Shop", "Shop", "商店" },
  { "Manager/Store", "Store", "道具仓库" },
  { "Manager/art", "Art", "收藏" },
})
tapRow("staff", "Staff", {
  { "Staff/StaffSetting", "Staff", "店员安排" },
  { "Staff/CallStaff", "StaffRecruit", "招募" },
  { "Staff/fight", "FightStaff", "挑战编队" },
})

-- ---- stories take the screen for themselves, and give it back

local function isAbove(path) return find(path):worldPosition().y > AdaptiveUI.UIScreenHeight / 2 end

hud:doHideTop()
hud:doHideNormal()
wait(0.8)
expect(isAbove("HeadIcon/HeadPanel") and isAbove("Proterty/TopSmail") and not find("Bottom/Normal"), "it makes room")
hud:doShowTop()
hud:doShowNormal()
wait(0.8)
expect(not isAbove("HeadIcon/HeadPanel") and not isAbove("Proterty/TopSmail") and reach("Normal/mail"), "it comes back")
