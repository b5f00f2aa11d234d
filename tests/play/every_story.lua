-- options: --player settled
-- Every script that a table names runs to its end, with all its pictures and sounds, and each of its lines fits.
require("steps").waitForRoom()
local stories = require("stories")
function UIHelp.showCustomInterface() end -- what follows a guest's story has tests of its own

local played = 0
for rows, column in pairs({ [Task_StoryDef] = "Script", [StaffStoryDef] = "Script", [Staff_CustomerDef] = "Taskstage" }) do
  for _, row in ipairs(rows.datas) do
    local file = row[column]
    local _, written = ResManager.getLuaText("mylua/" .. file):gsub("mission:showDialog", "")
    stories.layer():loadluajq(file)
    stories.readUntil(function()
      expect(stories.layer().label:height() <= 120, file .. " has more than two rows: " .. stories.shown())
      return stories.isOver()
    end)
    stories.expectAllGone()
    expect(#stories.layer().duihualist == written, file .. " has shown each of its lines once")
    played = played + 1
  end
end
expect(played >= 46, "the tables name them all")
