-- options: --player new
-- The wish tree's lesson as it is meant: the tree is still in the warehouse, and has no wish yet.
local steps, stories, pupil = require("steps"), require("stories"), require("pupil")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local function makeDue(data)
  data.userData.exp2, data.lastRewardLevel = Restaurant.datas[16].Exp2, 16
  for _, record in ipairs(data.finishedTutor) do
    if record.tutor_name == "edu_wishtree" then record.step = 0 end
  end
end
makeDue(user.gameData)
server.change(user:getUserId(), makeDue)
stories.layer():loadluajq("edu_wishtree.lua")
local last
pupil.followUntil(pupil.isOver, function(tip) last = tip end)
expect(MapLayer.getInstance():getWishTree() and last:find("许下愿望"), "the tree stands, and he has seen where to wish: " .. last)
