-- options: --player settled
-- Every script that a table names runs to its end, with all its pictures and sounds, and each of its lines fits into
-- its box.
require("steps").waitForRoom()
local stories = require("stories")
function UIHelp.showCustomInterface() end -- the window after a guest's story has tests of its own

local files = {}
for rows, column in pairs({ [Task_StoryDef] = "Script", [StaffStoryDef] = "Script", [Staff_CustomerDef] = "Taskstage" }) do
  for _, row in ipairs(rows.datas) do files[#files + 1] = row[column] end
end
for _, stage in ipairs(FightPointDef.datas) do
  for name in stage.Script:gmatch("ruins[^|]*") do files[#files + 1] = name .. ".lua" end
end

for _, file in ipairs(files) do
  local _, written = ResManager.getLuaText("mylua/" .. file):gsub("mission:showDialog", "")
  stories.layer():loadluajq(file)
  stories.readUntil(function()
    expect(stories.layer().label:height() <= 120, file .. " has a line of more than two rows: " .. stories.shown())
    return stories.isOver()
  end)
  stories.expectAllGone()
  expect(#stories.layer().duihualist == written, file .. " shows each of its lines once")
end
expect(#files >= 52, "the tables name at least 52 stories")
