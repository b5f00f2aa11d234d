-- options: --player new
-- The lesson about the wish tree for a new player: the tree is still in the warehouse, and has no wish yet.
local steps, stories, lessons = require("steps"), require("stories"), require("lessons")
steps.keepGuestsAway()
steps.waitForRoom()
steps.onBothSides(function(data)
  steps.setLevel(data, 16)
  stories.forget(data, "edu_wishtree")
end)
stories.layer():loadluajq("edu_wishtree.lua")
local last
lessons.followUntil(lessons.isOver, function(tip) last = tip end)
expect(MapLayer.getInstance():getWishTree() and last:find("许下愿望"),
  "after the lesson the tree is placed, and the last tip was about making a wish: " .. last)
