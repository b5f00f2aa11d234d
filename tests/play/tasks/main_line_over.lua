-- options: --player rich
-- After its last part the main line has no more rewards, and says where there are others.
local steps, goals, stories = require("steps"), require("goals"), require("stories")
steps.waitForRoom()
goals.open()
tap("TaskMain/taskReward/doBuy")
goals.seeRewards()
waitFor(function() return not stories.isOver() end)
Story.clear(stories.layer())
wait(1)
goals.open()
goals.turnTo(goals.MAIN)
expect(find("TaskMain/AllDone") and not find("TaskMain/taskReward"),
  "after the last part there is no button for a reward")
shot("main_line_over.png", "GameUI")
