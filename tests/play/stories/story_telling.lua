-- options: --player settled
-- Stories as the player sees them: from the list of past stories, with all buttons, and a girl's story with its reward.
local user = require("steps").waitForRoom()
local steps, stories = require("steps"), require("stories")
local layer = stories.layer()

local function openReview(thread, status)
  local task = PomTaskMainline()
  task.templateId, task.status = thread, status
  user.gameData.taskBlock.mainline = task
  UIHelp.showStaffStoryReview()
  wait(0.6)
  local screen = StoryReviewInteface.getInstance()
  return #screen.titleAdapter:getDataList() .. "/" .. #screen.contentAdapter:getDataList()
end
local function closeReview()
  StoryReviewInteface.getInstance():closeDialog(nil)
  wait(0.6)
end
local function review(scene)
  local row = StoryReviewInteface.getInstance().contentAdapter:getTransList()[scene].node
  tapAt(row:worldPosition().x + 241, row:worldPosition().y)
end

-- ---- the main line unlocks chapters and scenes
local realTask = user.gameData.taskBlock.mainline
expect(openReview(0, 0) == "0/0", "no story is listed before the first part of the main line is done")
shot("review_empty.png")
closeReview()
for _, case in ipairs({ { 7, 0, "1/2" }, { 7, 1, "1/3" } }) do
  expect(openReview(case[1], case[2]) == case[3], "a story is listed after its part of the main line is done")
  closeReview()
end
expect(openReview(19, 1) == "2/3", "both chapters are listed")
user.gameData.taskBlock.mainline = realTask
shot("review.png")

-- ---- speech, and the buttons for reading
review(1)
stories.readTo("终于又开门了")
expect(not layer.namedi.node:active(), "the narrator has no name")
stories.readTo("你的鼻尖上")
expect(layer.namelabel:text() == user:getNickName(), "the player's lines have the player's name")
stories.readTo("一次也没有响")
expect(layer.npcmodel[1].color.r < 1 and layer.npcmodel[2].color.r == 1,
  "the speaking girl is bright and the other one dark")
expect(layer.npcmodel[2]:depth() > layer.npcmodel[1]:depth(), "the speaking girl is in front")
expect(layer.npcmodel[1].node:position().x == -320 and layer.npcmodel[2].node:position().x == 320,
  "two girls stand on the left and on the right")
shot("two_girls.png")

tap("Box/Review")
wait(0.3)
shot("replay.png", "Replay")
back() wait(0.3)
tap("Box/Hide")
expect(stories.shown() == "", "the text can be hidden")
back() wait(0.3)
expect(stories.shown():find("一次也没有响"), "after the back key the same line is shown again")

tap("Box/Auto")
waitFor(function() return stories.shown():find("感冒") and layer.daziwanflag end, 20)
tapAt(0, 0) -- in the last second before the text would have gone on by itself
wait(4)
expect(stories.shown():find("没有生病") and not layer.autorunflag,
  "a tap shows the next line once and ends the automatic reading")
tap("Box/Hide")
shot("stranger_whole.png")
local feet = layer.stranger.node:worldPosition().y - layer.stranger:texture():height() / 2
expect(feet < -430, "without the text the guide's figure is shown down to her feet")
tapAt(0, 0)
tap("Box/Auto")
waitFor(function() return stories.shown():find("明天也准时开门") end, 40)
wait(4)
expect(layer.thread and not layer.autorunflag, "the last line stays until the player taps")
stories.readToTheEnd()

-- ---- skipping
review(2)
stories.readTo("攥着硬币")
for _, girl in ipairs({ 1, 2 }) do
  expect(layer.stranger:depth() > layer.npcmodel[girl]:depth(), "a speaker without a figure of her own is in front")
end
shot("memory.png")
tap("Skip")
wait(0.5)
shot("skip.png", "otherroot")
steps.answer(false)
expect(stories.shown():find("攥着硬币"), "the story stays at its line after the player has declined to skip it")
back() wait(0.3)
steps.answer(true)
stories.expectAllGone()

-- ---- the second chapter: moving panels, an object that is held up, the swirl, lines on the board
tapOn(StoryReviewInteface.getInstance().titleAdapter:getTransList()[2].node)
wait(0.2)
review(1)
waitFor(function() return layer.mhbutkind == 20 and #layer.mhlist == 3 end, 10)
shot("gliding_panels.png")
stories.readTo("最要紧的是")
shot("half_recipe.png")
stories.readToTheEnd()
review(2)
stories.readUntil(function() return layer.changbgkind == 2 and layer.jiaodu > 3 end)
shot("swirl.png")
stories.readTo("台阶后面")
shot("ruins.png")
stories.readToTheEnd()
review(3)
stories.readUntil(function() return layer.mhbutkind == 20 and #layer.jqlist == 3 end)
shot("lines.png")
stories.readUntil(function() return layer.cgnojump end)
expect(not layer.jumpbut:active() and stories.shown() == "", "a picture is shown without text and buttons")
shot("finale.png")
stories.readToTheEnd()
closeReview()

-- ---- a girl's story gives its reward once
local entry, coins = user:getStaffStory(0), user:getCoins()
for _ = 1, 2 do
  layer:loadluasjjq(entry.def.Script, RewardBean.decode(entry.def.Rewards), entry)
  stories.readToTheEnd()
  wait(1)
  expect(entry.lookoverflag and entry.lingleflag and user:getCoins() >= coins + 300,
    "the story is marked as seen, and its reward is paid")
  DialogPool.clearAll()
  wait(1)
end
expect(#server.dataOf().staffBlock.staffStoryRewardedList == 1, "the server has stored the reward once")
