-- options: --player settled
-- The animation of a draw, from its start to the last card: watched, tapped at random, and several draws in a row.
local steps, draws = require("steps"), require("draws")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local music = MusicPlayer.getInstance():getVolume()
local function look(name) shot(name .. ".png", "StaffRecruit") end

-- ---- a legendary girl
draws.setPrizes("36_12_1")
MonitorJumper.jump_ToID(20)
server.delay(3)
tap(draws.CRYSTALS .. "Free/Free")
waitFor("RecuritAnimation")
server.delay(0)
local fromElsewhere = RewardBean.decodeList("37_3_25")[1] -- pieces of a girl whom the player has, e.g. from a mail
fromElsewhere.extend, fromElsewhere.addStorageSuccess = "staffId=3", false
NetSender.addReward(fromElsewhere, false, false)
expect(user.gameData.lastFreeCrystalsRollTime == server.dataOf().lastFreeCrystalsRollTime,
  "the pause until the next free draw begins with the draw, and not with its late reply")
for step, pause in ipairs({ 0.85, 0.7, 0.8, 0.45 }) do
  wait(pause)
  tapAt(0, 0)
  look("summoning_" .. step)
end
back()
expect(find("RecuritAnimation") and not draws.results(), "taps and the back key don't shorten the summoning")
local shape = RecuritAnimation.getInstance().shapes[1]:texture().name
expect(shape == "girl12_summon", "the silhouette in the animation is that of the drawn girl: " .. shape)
local entrance = draws.waitForEntrance()
wait(0.5)
tapAt(300, 0)
look("entrance_begins")
expect(StaffRecruitStaffAnimation.getInstance(), "taps don't shorten a new girl's entrance")
expect(not UIPellixDrive.getInstance():isExiting(), "the back key doesn't ask about leaving during the animation")
waitFor(function() return find("Word/Label") and textOf("Word/Label") == "听说这里缺一位甜品师？" end)
expect(MusicPlayer.getInstance():getVolume() == music / 2 and not find("PieceLabel"),
  "the music is lower during a new girl's entrance")
look("entrance_ur")
local shared
function UIHelp.showShareDialog(path) shared = path end
tap("StaffRecruitStaffAnimation/Share")
waitFor(function() return shared and not find("StaffRecruitStaffAnimation/Logo") end)
expect(Files.exists(shared), "the girl's picture is stored for sharing")
tapAt(300, 0)
draws.waitForButton()
look("one_card")
expect(draws.results().cardLists[1].paintNode.node:scale().x > 0.6, "the girl's head fills her card")
expect(draws.results().cardLists[1].bgs[6]:active(), "the frame of the card shows that she is a UR girl")
local ticks = 0
function MapLayer:logic()
  ticks = ticks + 1
  MapLayer.original.logic(self)
end
wait(2)
MapLayer.logic = nil
expect(Clock.fps() == 60 and math.abs(ticks - 62) < 3,
  "the restaurant behind the cards runs at its usual speed; in two seconds it has run ticks: " .. ticks)
expect(user:getStaff(12):isNewRolled() and user:getCollectionInfo(12),
  "the new girl is among the player's girls and in the collection")
draws.confirm()
expect(draws.waitForEntrance().staff:getId() == 3, "the entrance of a girl from elsewhere has waited for the draw's end")
waitFor("PieceLabel")
wait(1.5)
back()
waitFor(function() return not StaffRecruitStaffAnimation.getInstance() end)

-- ---- a girl whom the player already has comes as pieces
draws.setPrizes("36_3_1")
local shards = user:getItemSum(37, 3)
draws.pay(draws.CRYSTALS .. "P1Times/1Times", "花费1张召唤券")
draws.waitForEntrance()
waitFor("PieceLabel")
expect(textOf("PieceLabel") == "已拥有该角色，自动分解成店员碎片x25", "the player is told why the girl comes as pieces")
wait(1.5)
look("entrance_shards")
back()
draws.waitForButton()
hold("StaffRecruitItem/BG/UIDovPlayer", 0.5, function()
  expect(find("PlayerPushShow"), "the pieces have a bubble that explains them")
end)
draws.confirm()
expect(user:getItemSum(37, 3) == shards + 25 and #user:getStaffListById(3, false) == 1,
  "a girl whom the player already has comes as 25 pieces")

draws.setPrizes("36_0_1")
draws.pay(draws.CRYSTALS .. "P1Times/1Times")
draws.waitForButton()
look("second_girl")
expect(textOf("StaffRecruit1Show/Hint"):find("又来一位栗子"), "a common girl can come again, and the player is told what for")
draws.confirm()

-- ---- two draws at the same time, with many taps
draws.setPrizes("36_0_1|36_1_1|36_5_1|31_3_1|63_48_1|37_8_120|40_9_1|31_1_1")
NetSender.sendRollStaff(1, false, false, nil, nil)
NetSender.sendRollStaff(0, false, false, nil, nil)
waitFor("RecuritAnimation")
wait(1.6)
look("summoning_coins")
while not (draws.results() and draws.results().node:find("But_Big237(Clone)")) do tapAt(-700, 200) end
wait(0.3)
expect(#draws.results().cardLists == 10 and #UIHelp.recuritDates == 1, "ten cards are shown, and the second draw waits")
look("ten_cards")
for _ = 1, 4 do tapAt(0, -275) end
expect(find("RecuritAnimation") and #UIHelp.recuritDates == 0, "the second draw's animation begins after the first")
while not (draws.results() and draws.results().node:find("But_Big237(Clone)")) do tapAt(-700, 200) end
draws.confirm()
wait(1)
expect(not find("RecuritAnimation") and MusicPlayer.getInstance():getVolume() == music,
  "after both draws the animation is gone and the music has its usual volume")

-- ---- the draw in the tutorial needs no server, and no tap to show the girl
local trainee = user:getStaff(2).bean -- a girl who owns nothing yet
user:removeStaff(trainee.uid)
Teaching.teachflag, Teaching.teachstep, Teaching.teachpplist = true, 50, { trainee }
server.refuseNext(RecruitRequest, 1001)
draws.pay(draws.CRYSTALS .. "P1Times/1Times")
draws.confirm()
Teaching.teachflag = false
