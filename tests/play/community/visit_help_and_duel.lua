-- options: --player settled
-- The player visits a friend from the list, then the next one, and goes home. On the way there are help, a like and a
-- duel.
local steps, fingers, visits, errands = require("steps"), require("fingers"), require("visits"), require("errands")
local user = steps.waitForRoom()
local function intimacyWith(id) return user:getUserInfoBean(id):getUserInfo().friendship end

-- ---- refused visits change nothing
NetSender.sendVisit(user:getUserId(), 0, 0, nil, false)
steps.waitForToast("无法拜访自己的店")
local result
server.refuseNext(VisitRequest, Response.FAILED)
NetSender.sendVisit(22, 0, 0, function(code) result = code end, false)
waitFor(function() return result end)
expect(result == Callback.FAILED and not visits.host() and not find("VisitLoading") and find("GameUI"),
  "a refused visit leaves the player at home")

-- ---- a visit
local intimacy = intimacyWith(22)
NetSender.sendVisit(22, NetSender.VISIT_FOLLOW, 0, nil, false)
waitFor(function() return VisitLoading.instance and VisitLoading.instance.closeAnimationFinish end)
shot("doors.png", "VisitLoading")
local map = visits.waitForDoors()
expect(textOf("HeadIcon/PartyPanel/userName") == "镇长奶奶" and textOf("Exp_LvLabel") == "Lv.40" and not find("GameUI"),
  "the screen shows the host's name and level")
expect(intimacyWith(22) == intimacy + 5, "the day's first visit raises the intimacy by 5")
local coins, gp, dishes = user:getCoins(), user:getGp(), user:getStorageDishOnContainerSum()
wait(20)
expect(fingers.girl(People.PPK_GUKE), "the host's restaurant has guests")
expect(user:getCoins() == coins and user:getGp() == gp and user:getStorageDishOnContainerSum() == dishes,
  "the host's guests change nothing for the visitor")
shot("restaurant.png")
NetSender.sendVisit(22, 0, 0, nil, false)
steps.waitForToast("正在访问此人，换个好友访问吧。")

-- ---- one tap helps three girls and three stoves, also stoves without a cook, and no more
local friendship, stove = user:getFriendshipValue(), visits.stoveToHelp()
local stoves = map:getChuFangList()
expect(#stoves > 3, "the host has more than three stoves")
for _, other in ipairs(stoves) do other.chufangdechushi = nil end
fingers.tap(stove.shejiaopaopaintnode.node)
waitFor("Reward")
expect(user:staffHandledTime(22) == 3 and user:kitchenHandledTime(22) == 3,
  "one tap helps three girls and three stoves")
errands.closeReward()
wait(3)
shot("helped.png")
local kept = server.dataOf()
expect(#kept.myHandleAction.staffActions == 3 and kept.userData.friendship >= friendship + 6,
  "the server has counted the help and its reward")

-- ---- a like, which is possible once
local likes = visits.host():getLikeSum()
tap("TopPk/Za")
waitFor(function() return textOf("TopPk/Za") == tostring(likes + 1) end)
tap("TopPk/Cai")
wait(0.5)
expect(server.dataOf(22).userData.like_sum == likes + 1 and textOf("TopBar/Rate") == "10/11",
  "a player can like a host once a day")
local function looks(button) return find("TopPk/" .. button):get(Sprite):sprite() end
expect(looks("Za") == "button_grey" and looks("Cai") == "button_grey" and looks("PK") == "pill_button",
  "after a like the buttons for rating are grey, and the one for the duel isn't")

-- ---- a duel, which is possible once
tap("TopPk/PK")
waitFor("PkDialog/finishResult/faild", 20)
wait(0.5)
shot("duel_lost.png")
local host = server.dataOf(22)
local mean = (host:getDishScore() + host:getStaffScore() + host:getFurnitureScore()) // 3
expect(textOf("PkDialog/Friend/ScoreBar") == tostring(mean),
  "the duel shows the host's score as the host's own game computes it")
tap("PkDialog/Close")
tap("TopPk/PK")
steps.waitForToast("已经PK过了哦~")

tap("GameUI_Friend/loft")
wait(1.5)
expect(map.twocengflag and find("loft/upFloor") and not find("loft/downFloor"),
  "the button shows the host's upper floor")
shot("upstairs.png")

-- ---- the next friend, after one who can't be visited. The screen stays the same, and a refused like changes nothing
local screen, nextOne = visits.screen(), user:getNextFollowUserId(user:getNextFollowUserId(22))
server.refuseNext(VisitRequest, Response.FAILED)
tap("Bot_Faction/Visit")
wait(1)
server.delay(1)
tap("Bot_Faction/Visit")
wait(0.5)
UIHelp.showArtShow(8, false, true)  -- stands for any window that opens by itself
Collection.showFound(9, X11405Response())
visits.waitForDoors()
server.delay(0)
expect(visits.host():getUserId() == nextOne and visits.screen() == screen,
  "the visit goes on to the next followed player, whatever opens by itself meanwhile")
expect(find("ArtShow/Found"), "the painting found before the visit is shown again")
tap("ArtShow/Close")
expect(looks("Za") == "pill_button_pink", "the next host can be liked, too")
likes = visits.host():getLikeSum()
server.refuseNext(RateUserRequest, Response.ERROR_OUT_OF_LIMIT)
tap("TopPk/Za")
wait(0.5)
expect(visits.host():getLikeSum() == likes, "a refused like isn't counted")

-- ---- the host has dismissed one of the girls meanwhile: the help for the others counts, on both sides
local leaving = fingers.girl(People.PPK_FUWUYUAN)
server.change(nextOne, function(data) data:removeStaff(leaving.ppbean:getUid()) end)
fingers.tap(leaving.shejiaopaopaintnode.node)
waitFor("Reward")
errands.closeReward()
expect(user:staffHandledTime(nextOne) == 2 and #server.dataOf().myHandleAction.staffActions == 5,
  "the help for the two remaining girls counts")
expect(user.gameData.handleStaffDailyTimes:getTimes() == 5,
  "the help for the dismissed girl doesn't count for today's limit")

-- ---- a message for the host
tap("Bullet/BulletInput")
steps.answerKeyboard("  [ff0000]好香啊 ")
server.refuseNext(SendMessageRequest, Response.FAILED)
tap("Bot_Barrage/but_send")
steps.waitForToast("测试中的拒绝")
expect(VisitUIInteface.instance.inputlabel:text():find("好香啊"), "a refused message is in the input again")
tap("Bot_Barrage/but_Private")
steps.waitForToast("嘘！这条弹幕只有这间店的店长才能看到哦~")
tap("Bot_Barrage/but_send")
waitFor(function()
  for _, line in ipairs(visits.host():getMessageList().messageList) do
    if line.content == "[ff0000]好香啊" then return line.isPrivate end
  end
end)
tap("Bot_Barrage/but_show")
steps.waitForToast("弹幕退散！")

-- ---- the smallest restaurant loses a duel; the reply comes when the player has left
tap("Bullet/BulletInput")
steps.answerKeyboard("只告诉你")
visits.go(11)
expect(VisitUIInteface.instance.inputlabel:text() == "",
  "an unfinished message for one host isn't in the input for the next")
server.delay(12)
tap("TopPk/PK")
waitFor("PkDialog/finishResult/win", 20)
wait(0.5)
shot("duel_won.png")
expect(visits.host().gameData:getDishScore() == server.dataOf(11):getDishScore(),
  "the host's score doesn't count dishes that only the visitor knows")
server.delay(0)
tap("PkDialog/Close")
visits.goHome()
waitFor(function() return user:pked(11) end, 15)

-- ---- a second visit offers no help. After a random visit, the next one is random, too
map = visits.go(22)
for _, girl in ipairs(map.pplist) do
  local bubble = girl.shejiaopaopaintnode
  expect(not girl.ppbean or not bubble.node:active() or bubble.actionid == 11,
    "on the second visit the bubbles only show that the girls were helped")
end
expect(intimacyWith(22) == intimacy + 7, "the second visit of a day doesn't raise the intimacy")
NetSender.sendVisit(0, 0, 0, nil, true)
visits.waitForDoors()
local stranger = visits.host():getUserId()
expect(stranger ~= 22 and textOf("Bot_Faction/Visit") == "随机访问",
  "the random visit leads to somebody else, and the next one is random, too")

-- ---- the player is sent home while the doors open. The player's stoves have gone on cooking
steps.keepGuestsAway()
jump(3)
tap("Bot_Faction/Visit")
waitFor(function() return VisitLoading.instance and VisitLoading.instance.loadProcess == 160 end)
NetSender.comeBack()
waitFor(function() return MapLayer.getInstance().zijiflag and not VisitLoading.instance end, 10)
expect(#user.gameData.cookSequenceList == 2, "two of the player's stoves have batches")
for _, batch in ipairs(user.gameData.cookSequenceList) do
  local own = MapLayer.getInstance():getJiaJu(batch.furnitureUid)
  waitFor(function() return own.nowevent.runsta == CTEvent.waitsForTap end)
end
