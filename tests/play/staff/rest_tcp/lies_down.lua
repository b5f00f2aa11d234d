-- 豆沙, whose skill lets her hold more energy than others, goes upstairs tired out.
local user = require("steps").waitForRoom()
server.change(user:getUserId(), function(data)
  for _, girl in ipairs(data.staffList) do
    if StaffDef.datas[girl.id + 1].Name == "豆沙" then
      girl.energy, girl.workType, girl.changeWorkTime = 0, UserStaff.TYPE_STAFFROOM, user:getCurrTimeMM()
    end
  end
end)
agree = nil  -- this game will not hear of it
