-- options: --player settled
-- A reply that comes when the player is somewhere else opens no window there, closes none, and leaves nothing behind.
local steps, fingers, arranging, family = require("steps"), require("fingers"), require("arranging"), require("family")
local home, ruins, staff = require("home"), require("ruins"), require("staff")
fingers.keepRoomStill()
local user = steps.waitForRoom()
local function map() return MapLayer.getInstance() end

local function currentScreen()
  local open = {}
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    if dialog.node:activeInScene() and not dialog.isPassing then open[#open + 1] = dialog.node.name end
  end
  return sceneName() .. (map() and map().configflag and ", rearranging: " or ": ") .. table.concat(open, " ")
end

-- ---- a page that opens before the game has loaded the contest that it shows

server.delay(0.3)
UIHelp.showFamilyTaskBarInteface()
FamilyTaskBarInteface.instance:switchTab(1)
wait(2)
server.delay(0)
expect(textOf("Ranking/Scroll View/Grid/Item/Name") == "下午茶会", "the page lists the player's family and its rivals")
shot("ranking.png", "zhende")
steps.close("FamilyTask")

-- ---- replies that open windows: all are requested at once, and the player goes elsewhere before they come

local function openAll()
  fingers.tap(fingers.piece(JiaJu.JJK_WISHTREE).node, 110)
  fingers.tap(fingers.piece(JiaJu.JJK_TREE).node, 110)
  UIHelp.showTask(nil)
  UIHelp.showSecretDialog()
  UIHelp.showFamilyRank()
  NetSender.sendMarket_CheckRandomMarket(true)
  family.tapClub()
end

local elsewhere = {
  { "a battle", function()
    ruins.startBattle()
    waitFor("FightLoading", 15)
    waitFor(function() return sceneName() == "canting" and not find("FightLoading") end, 15)
  end },
  { "the rearranging", arranging.begin },
  { "the girls' screen", staff.open },
  { "a small window", function() UIHelp.showGoodShelf() wait(1) end },
}
for _, place in ipairs(elsewhere) do
  local name, go = table.unpack(place)
  server.delay(14)
  openAll()
  wait(0.5)
  server.delay(0)
  go()
  local before = currentScreen()
  wait(15)
  expect(currentScreen() == before, name .. ": the late replies lead from " .. before .. " to " .. currentScreen())
  expect(home.go(), "the player gets home from " .. name)
end
agree()

-- ---- replies that close or leave something. After 5 s the busy sign disappears and the player can go on

local SIGN = 5.5
local function answeredAfter(seconds, ask, goOn)
  server.delay(seconds)
  local began = UserBean.getCurrTimeMM()
  ask()
  wait(0.2)
  server.delay(0)
  wait(SIGN)
  goOn()
  local before = currentScreen()
  wait(seconds + 3 - (UserBean.getCurrTimeMM() - began) / 1000)
  expect(currentScreen() == before, "the late reply leads from " .. before .. " to " .. currentScreen())
end

local stock = require("stock")
steps.onBothSides(function(data) data.storageBlock:addItem(stock.stackOf(77, 61, 5)) end)
UIHelp.showFireWorksCreate(nil)
steps.fill("Count/PwdInput", "开业大吉")
wait(1)
local chat = require("chat")
server.delay(12)
tap("FireWorksCreateDialog/But_Big237")
wait(0.2)
server.delay(0)
wait(SIGN)
UIHelp.showChatDialog()
wait(0.5)
chat.write("今天天气真好")
waitFor("FireWorksDialog", 12)
wait(1)
expect(find("ChatDialog") and not find("FireWorksCreateDialog"),
  "the reply closes the fireworks' own dialog, and not the chat")
home.go()

-- ---- a request on a visit opens nothing at home

local visits = require("visits")
visits.go(22)
answeredAfter(16, function() NetSender.sendTakeOut_CheckVisitOrder(22) end, visits.goHome)

-- ---- effects of a reply whose target no longer exists

local room = require("room")
local function cardOf(id)
  for _, card in ipairs(WuLayer.getInstance().selectrennode.grid.itemList) do
    if card.bean and card.bean.def.Id == id then return card end
  end
end
local TARO, BERRY, DRESS = 1, 5, 1
StaffRoom.startwu(UIHelp.getUIRoot(), StaffRoom.CHOOSE_GIRL, nil)
waitFor("Chooser/Window")
wait(0.5)
answeredAfter(12, function() tapOn(cardOf(BERRY).xinnode) end, function()
  tapOn(cardOf(TARO).node)
  room.waitForGirl()
end)
tap("wumenunode/Pages/Clothes")
wait(0.6)
room.tapOn(room.cardOf(WuShopNode.getInstance().shopGrid, DRESS).node)
answeredAfter(25, function() tap("wushopnode/Right/Save") end, function() home.go() end)

server.delay(0.5)
UIHelp.showTask(nil)
server.delay(0)
waitFor("Task")
UIHelp.removeAllNotification(true)
wait(2)
agree()

-- ---- the player follows somebody and opens the warehouse: the question for the friend's group doesn't come up there

local GRANNY = 22
NetSender.sendCancelFollow(user:getUserInfoBean(GRANNY), nil)
waitFor(function() return not user:isMyFollowbyUserId(GRANNY) end)
UIHelp.showPlayerInfo(GRANNY)
wait(1)
answeredAfter(12, function() tap("PlayerInfo/Follow") end, function()
  tap("PlayerInfo/CloseButton")
  UIHelp.showStore()
  wait(1)
end)
expect(user:isMyFollowbyUserId(GRANNY), "the late reply to the follow has counted")
home.go()
agree()

-- ---- the reward of a main task arrives while the player rearranges the room: the task's story begins only afterwards

local goals, stories = require("goals"), require("stories")
steps.onBothSides(function(data) data.taskBlock.mainline.templateId = 0 end)
goals.open()
server.delay(9)
tap("TaskMain/taskReward/doBuy")
wait(0.2)
server.delay(0)
wait(SIGN)
goals.closeTop()
arranging.begin()
steps.takeReward()
wait(2)
expect(stories.isOver() and map().configflag, "no story begins while the player rearranges the room")
tap("FixUp/back")
waitFor(function() return not stories.isOver() end, 20)
Story.clear(stories.layer())
home.go()
agree()

-- ---- the player leaves the family, goes home, and begins to rearrange there

family.enter()
family.openHall()
answeredAfter(18, function()
  tap("FamilyHole/Left/Exit")
  steps.press("是")
  steps.press("确定")
end, function()
  steps.close("FamilyHole")
  family.goHome()
  arranging.begin()
end)
expect(UserBean.own():getFamilyId() == -1 and map().configflag,
  "the player has left the family and is still rearranging")
home.go()
