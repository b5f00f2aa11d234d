-- options: --player settled
-- The player is interrupted while doing something. No change is lost without a question.
local steps, fingers, arranging, stories = require("steps"), require("fingers"), require("arranging"), require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local neighbour = 14

local function map() return MapLayer.getInstance() end
local function passDoors(name)
  waitFor(name, 15)
  waitFor(function() return not find(name) end, 30)
  wait(0.5)
end
local function atHome() return sceneName() == "zhende" and map() and map().zijiflag and not BeanInstance.getInstance().isVisiting end

-- ---- every place to which an interruption can lead, and the way back

local function makeTeam()
  local request = X12204Request()
  request.teamList = user.gameData.fightBlock.fightTeamList
  for _, team in ipairs(request.teamList) do team.staffUidList:clear() end
  request.teamList[1].staffUidList:add(user:getStaffList()[1]:getUid())
  server.answerAs(user:getUserId(), request)
end
makeTeam()

local places = {
  visit = {
    go = function() NetSender.sendVisit(neighbour, 0, 0, nil, false) end,
    doors = "VisitLoading",
    back = back,
  },
  battle = {
    go = function()
      FightControl.fightteamindex, FightControl.fightlimittime = 0, 300
      FightControl.fightPointDefBean = FightPointDef.datas[1]
      UIUntils.enterFight()
    end,
    doors = "FightLoading",
    back = function() UIUntils.enterFightLoading(true) end,
  },
  village = {
    go = function() UIUntils.enterFamily() end,
    doors = "FamilyLoading",
    back = function() UIUntils.enterFamilyLoading(true) end,
  },
}

local function comeHome(place, look)
  place.back()
  passDoors(place.doors)
  waitFor(atHome)
  if look then look() end
  UIHelp.removeAllNotification(true)
  MainScreen.doShowNormal()
  wait(1)
  expect(find("Bottom/Normal/management") and not map().configflag, "back home the player sees the usual buttons")
end

-- ---- while the room is being rearranged: a table is moved, and a cabinet isn't paid for

local function moveTable()
  arranging.begin()
  local piece = fingers.piece(JiaJu.JJK_ZHUOZI)
  map().jjconfignode:setJJ(piece, false, true, true)
  wait(0.5)
  arranging.press("del")
end

for _, name in ipairs { "visit", "battle", "village" } do
  local place = places[name]
  local before = arranging.describeRoom()
  moveTable()
  map():addjiajufromshop(Statics.TYPE_CONTAINER, 1, -1, -1, 0, true, true)
  wait(0.5)
  arranging.press("gou")
  if arranging.inHand() then arranging.press("del") end
  place.go()
  waitFor("Tip")
  if name == "visit" then
    wait(0.5)
    tap("Tip/close")
    wait(1)
    expect(map().configflag and atHome() and find("Bottom/FixUp"),
      "after closing the question the player is still rearranging at home")
    place.go()
    waitFor("Tip")
  end
  steps.answer(false)
  passDoors(place.doors)
  expect(not atHome(), name)
  comeHome(place)
  expect(arranging.describeRoom() == before,
    "after going to the " .. name .. " without saving, the room is as it was before")
  agree()
end

-- A change that is saved on the way out is there when the player comes back.
local tables = map():getJiaJuNum(JiaJu.JJK_ZHUOZI)
moveTable()
places.visit.go()
steps.answer(true)
passDoors("VisitLoading")
comeHome(places.visit)
expect(map():getJiaJuNum(JiaJu.JJK_ZHUOZI) == tables - 1, "the room was saved before the visit")
agree()

-- ---- logging out asks, too, and a late reply doesn't hide the buttons

moveTable()
NetSender.sendLogout(false, nil)
waitFor("Tip")
wait(0.5)
tap("Tip/close")
wait(0.5)
MainScreen.doHideFixup()
MainScreen.doShowNormal()
wait(0.8)
expect(NetSender.isOnlogin and find("Bottom/FixUp/back") and not find("Bottom/Normal"),
  "after closing the question the player is still logged in and rearranging")
arranging.leave(false)
arranging.waitUntilOver()

-- Over a slow link the player has begun something else when the logout could take place.
server.delay(8)
NetSender.sendLogout(false, nil)
wait(5.5)
moveTable()
server.delay(0)
wait(3)
expect(NetSender.isOnlogin and map().configflag, "a late logout doesn't end what the player has begun since")
arranging.leave(false)
arranging.waitUntilOver()

-- ---- on the girls' screen: changes there are kept

local staff = require("staff")
staff.open()
local girl = staff.doing(UserStaff.TYPE_WAITER)
staff.choose(girl)
tap("Staff_Job/Job_Promo2")
wait(0.3)
places.visit.go()
passDoors("VisitLoading")
expect(server.dataOf().staffList and server.dataOf():getStaff(girl:getUid()).workType == UserStaff.TYPE_PROMOTER,
  "the girl's new work is saved before the visit")

-- ---- changes on any other screen are kept, too, however it closes

local function changePrice()
  UIHelp.showGoodShelf()
  wait(1)
  if not find("obj_AdjustPrice") then tap("GoodShelf/swit_Shelf") wait(0.5) end
  tap("obj_AdjustPrice/GameObject/Reduce")
end
local function expectPrice(tenths) expect(math.abs(server.dataOf().dishPricePercent * 10 - tenths) < 0.1,
  "the dish prices on the server are as set: " .. server.dataOf().dishPricePercent) end
comeHome(places.visit)
local tenths = math.floor(user.gameData.dishPricePercent * 10 + 0.5)
changePrice()
MonitorJumper.jump_ToID(200)
wait(1)
expectPrice(tenths - 1)
tap("FixUp/back")
arranging.waitUntilOver()
changePrice()
places.village.go()
passDoors("FamilyLoading")
expectPrice(tenths - 2)
comeHome(places.village)

-- ---- a battle ends a visit. A guest who was about to talk doesn't keep later ones from talking

fingers.piece(JiaJu.JJK_YIZI):setshejiaopao(true, 2, 1, nil, false)
places.visit.go()
passDoors("VisitLoading")
places.battle.go()
passDoors("FightLoading")
comeHome(places.battle)
expect(map().visitbean == user, "a battle that interrupts a visit ends at home")
expect(not JiaJu.yizishejiaopaoflag, "the next guest can offer to talk")
agree()

-- ---- a reply that comes when the player is somewhere else doesn't lead away from there

for _, seconds in ipairs { 12, 45 } do
  server.delay(seconds)
  places.visit.go()
  wait(0.5)
  server.delay(0)
  places.battle.go()
  passDoors("FightLoading")
  if seconds < 20 then wait(seconds) end
  expect(sceneName() == "canting" and not BeanInstance.getInstance().isVisiting,
    "a late reply to a visit doesn't end the battle")
  comeHome(places.battle)
  wait(seconds)
  expect(atHome(), "a late reply to a visit doesn't lead away from home, " .. seconds .. " s later")
  agree()
end

places.visit.go()
passDoors("VisitLoading")
server.delay(0.5)
NetSender.sendVisit(neighbour + 1, 0, 0, nil, false)
server.delay(0)
NetSender.comeBack()
wait(8)
expect(atHome(), "a late reply to a visit doesn't lead away after a return home")

stories.write("short", { "mission:executeScriptLocal(script)", stories.say("一"), "mission:endScript(script)" })
server.delay(4)
places.visit.go()
server.delay(0)
stories.layer():loadluajq("short.lua")
wait(8)
expect(atHome() and stories.shown() == "一", "a late reply to a visit doesn't end a story")
stories.readToTheEnd()

-- ---- nothing else hides the buttons behind the closed doors

places.visit.go()
waitFor("VisitLoading", 15)
wait(0.7)
places.village.go()
waitFor(function() return not find("VisitLoading") end, 30)
wait(0.5)
tap("GameUI_Friend/Bot_Faction/goHome")
passDoors("VisitLoading")

-- ---- a new level that is reached in a battle is shown at home, and its lesson begins once no window is open there

local lessons, known = {}, stories.lesson(user.gameData, "edu_order")
local loadluajq, getRestaurantLevel = ScriptManager.loadluajq, UserBean.getRestaurantLevel
function ScriptManager:loadluajq(name)
  lessons[#lessons + 1] = name
  known.tutor_name = "edu_order"
end
function UserBean:getRestaurantLevel() return PellixStatic.LOCK_LV_ORDER end
local function readOfLevel()
  expect(known.tutor_name == "", "the lesson begins after the news of the level is closed")
  tap("LevelUp/But_Big237")
  tap("ThingUnlockDialog/But_Big237")
end

places.battle.go()
passDoors("FightLoading")
known.tutor_name = ""
UIHelp.showLevelUp({}, PellixStatic.LOCK_LV_ORDER)
back()
waitFor("Tip")
expect(textOf("Tip/textbg") == "确定要退出吗？", "during a battle the back key asks whether to leave the battle")
wait(0.5)
back()
waitFor(function() return not find("Tip") end)
expect(not find("LevelUp") and not FightManager.instance.fc.pauseflag,
  "the battle goes on, and the new level isn't shown yet")
comeHome(places.battle, readOfLevel)
expect(lessons[1] == "edu_order.lua" and #lessons == 1, "the new level's lesson begins at home")

arranging.begin()
known.tutor_name = ""
UIHelp.showLevelUp({}, PellixStatic.LOCK_LV_ORDER)
readOfLevel()
wait(1)
expect(find("Bottom/FixUp") and #lessons == 1, "the lesson doesn't begin while the player is rearranging")
tap("FixUp/back")
arranging.waitUntilOver()
expect(#lessons == 2, "the lesson begins after the rearranging")
ScriptManager.loadluajq, UserBean.getRestaurantLevel = nil, nil

-- ---- a window that opens while a story ends stays open, and a message of the operators waits for the end of a lesson

stories.write("short", { "mission:executeScriptLocal(script)", stories.say("一"), "mission:endScript(script)" })
stories.layer():loadluajq("short.lua")
waitFor(function() return stories.shown() == "一" end)
UIHelp.showTip("还在吗？", "是", "否", nil)
stories.layer():endScript("short")
stories.expectAllGone()
steps.answer(true)
waitFor(function() return not find("Tip") end)

stories.write("edu_short", { "mission:executeScriptLocal(script)", stories.say("二"), "mission:setstep(script,100)", "mission:endScript(script)" })
stories.layer():loadluajq("edu_short.lua")
waitFor(function() return stories.shown() == "二" end)
local notice = PushDialogResponse()
notice.content, notice.btnText = "今晚维护", "好"
server.tell(notice)
wait(2)
expect(not find("Tip"), "the operators' message waits until the lesson is over")
stories.readToTheEnd()
waitFor("Tip")
steps.answer(true)

-- ---- from a girl's room to a neighbour's restaurant, and back to the player's own

StaffRoom.startwu(UIHelp.getUIRoot(), 0, user:getStaffList()[1])
waitFor(StaffRoom.hasLoaded, 20)
places.visit.go()
passDoors("VisitLoading")
expect(not StaffRoom.dialogRoot() and map().pmap.node:activeInScene(),
  "the neighbour's restaurant is shown, and not the girl's room")
comeHome(places.visit)

StaffRoom.startwu(UIHelp.getUIRoot(), 0, user:getStaffList()[1])
waitFor(StaffRoom.hasLoaded, 20)
UIHelp.showShop()
wait(1)
UIHelp.removeNotification(UIHelp.getNotifyArray()[1])
wait(1)
expect(not map().pmap.node:active(), "the restaurant isn't drawn behind a girl's room")
MonitorJumper.jump_ToID(200)
wait(1)
expect(map().configflag and not StaffRoom.dialogRoot() and find("Bottom/FixUp"),
  "the player sees the room that is being rearranged")
tap("FixUp/back")
arranging.waitUntilOver()
agree()

-- ---- the player was asked, and has stayed. Applying a blueprint after that doesn't lead away

moveTable()
places.visit.go()
waitFor("Tip")
wait(0.5)
tap("Tip/close")
wait(0.5)
map():zhenbuzhi(PomBlueprint())
arranging.waitUntilOver()
wait(3)
expect(atHome(), "applying a blueprint doesn't begin the visit that the player has declined")
agree()

-- ---- the server throws the player out during the lesson in the village. It comes again next time; the back key works

user:isScriptFinished("tut_family").tutor_name = "forgotten"
map().mm.sm:getteachstatefm()
places.village.go()
passDoors("FamilyLoading")
expect(Teaching.smallteachflag, "the founder's lesson begins in the village")
server.tell(PlayerOfflineResponse())
waitFor(function() return sceneName() == "Cover" end)
require("home").go()
back()
waitFor("Tip")
local me = UserBean.own():getUserData()
local founded = me.familyId
me.familyId = founded + 1
expect(not Story.isFamilyLessonDue(), "another player's family doesn't get the founder's lesson")
me.familyId = founded
agree()

-- ---- thrown out on the way from the village to a neighbour, the player is at home after the login

local home = require("home")
home.go()
places.village.go()
passDoors("FamilyLoading")
home.go()  -- also ends the lesson
places.village.go()
passDoors("FamilyLoading")
places.visit.go()
waitFor("FamilyLoading")
server.tell(PlayerOfflineResponse())
waitFor(function() return sceneName() == "Cover" end)
waitFor(function() home.logIn() return not UIUntils.isCovering() end, 20)
waitFor(function() return map() and map().loadingover and not find("LoadingScene") end, 40)
expect(atHome(), "after the login the player is at home, and not at the neighbour's")

-- ---- the link breaks, and the reconnect is refused: the reason is shown on the cover

expectError("连接断开")
expectError("the link was cut")
for _, case in ipairs({
  { "您的账号在另一台设备上登录了，这边先下线啦", function() server.refuseNext(X10102Request, Response.ERROR_NEED_RELOGIN) end },
  { "服务器的记录有变动，请重新登录。", function() -- a server whose backup doesn't have this login
    server.change(UserBean.own():getUserId(), function(data) data.loginTime = 1 end)
  end },
}) do
  home.go()
  case[2]()
  server.cutLink()
  waitFor(function() return sceneName() == "Cover" end)
  wait(10)
  steps.answerQuestion(case[1], true)
end
