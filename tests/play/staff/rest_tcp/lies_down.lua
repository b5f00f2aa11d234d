-- The girl 豆沙 goes to rest without any energy. Her skill lets her have more energy than others.
local user = require("steps").waitForRoom()
server.change(user:getUserId(), function(data)
  for _, girl in ipairs(data.staffList) do
    if StaffDef.datas[girl.id + 1].Name == "豆沙" then
      girl.energy, girl.workType, girl.changeWorkTime = 0, UserStaff.TYPE_STAFFROOM, user:getCurrTimeMM()
    end
  end
end)
agree = nil  -- the game doesn't learn of this change before the next start
