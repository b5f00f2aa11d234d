-- options: --player settled
-- The rankings of all players, and the contest: its tasks, its pause, and the next week.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()

-- ---- rankings
local window = UIHelp.showRanking()
local function rows()
  waitFor(function() return window:isReadyFlag() end)
  wait(0.2)
  return window.goodGrid:getDataList()
end
expect(#rows() == 13 and window.userRank.label_Flower:text() == "6",
  "the ranking lists the town and the player, with this week's flowers")
expect(rows()[user.myRank[2]].data.userId == user:getUserId(), "the player's row is at the player's rank")
shot("flowers.png")
expect(find("SelfRank/Rewards"), "the player's rank has a reward")
window.userRank:showLine(13, 22, "", 0)
expect(not find("SelfRank/Rewards"), "a player without points has no reward")
tap("Ranking/TopTable/item3")
expect(#rows() == 6 and find("SelfRankFont") and not find("SelfRank"), "the third tab lists what the week's ranks pay")
shot("week_rewards.png")

server.delay(1)
tap("Ranking/TopTable/item1")
tap("Ranking/TopTable/item3")
wait(1.5)
server.delay(0)
expect(#rows() == 6, "a list that arrives late doesn't fill another tab")
tap("Ranking/TopTable/item1")
expect(window.isNetReadyFinish and #rows() == 13 and not find("GridList/RankItem/Rewards"),
  "a list that arrived late is shown when the player returns to its tab")

server.delay(7)
tap("Ranking/IconGroup/item1")
wait(6.5) -- after this time the busy sign has disappeared
expect(find("GridList/GridNull/Waiting") and not find("GridList/GridNull/Words"),
  "a list that is late isn't called empty")
server.delay(0)
for group = 1, 3 do
  tap("Ranking/IconGroup/item" .. group)
  expect(#rows() == 13, "these restaurants are listed in group " .. group)
end
shot("restaurants.png")
steps.expectCalls { { "GridList/RankItem", NetSender, "sendVisit", rows()[1].data.userId } }
expect(RankInteface.rankType == 9, "a visit from the ranking goes on through its list")

local tied = RankListBean()
for place, score in ipairs { 20, 15, 15, 12 } do
  local line = UserInfo()
  line.userId, line.like_sum, line.rank_count = 10 + place, score, 57
  tied.userInfos:add(line)
end
window:initList(1, 1, tied)
for place, rank in ipairs { 57, 58, 58, 60 } do expect(rows()[place].rankid == rank, "equal scores share a rank") end
tap("Ranking/TopTitle/TitleBack")

-- ---- the contest
tap("Match")
local contest = waitFor("Match/Tasks"):parent():get(MatchInteface)
wait(0.6)
expect(contest.panel0itemarray[3].label0:text() == "再招待10位客人", "a repeatable task shows the next goal")
shot("contest_tasks.png")
for tab, name in ipairs { "ranks", "rewards", "record" } do
  tap("Match/TopTable/item" .. tab)
  wait(0.3)
  shot("contest_" .. name .. ".png")
end
expect(#contest.ranks >= 11 and contest.panel3itemarray[2].fenlabel:text() == "2次",
  "the contest lists the group, and the player's gold medals")

tap("Match/TopTable/item0")
jump(4 * 24 + 13)
waitFor("Match/Tasks/Pause")
expect(not find("Match/TimeLeft") and textOf("Pause/Label"):find("6:5"),
  "from Sunday night to Monday morning the contest says that it pauses")
shot("contest_pause.png")
wait(2)
jump(7)
waitFor("Match/TimeLeft", 10)
expect(user:getContestScore() == 0, "the game has loaded the next contest by itself")
