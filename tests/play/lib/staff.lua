-- Steps on the girls' screen.

local staff = {}

function staff.open()
  if not find("GameUI/Bottom/Staff") then tap("Normal/staff") end
  tap("Staff/StaffSetting")
  wait(0.5)
  return StaffInteface.getInstance()
end

function staff.close()
  tap("Staff/TopTitle/TitleBack")
  wait(2)
end

function staff.tab(index)
  tap("TopTable/item" .. index)
  wait(0.2)
end

function staff.cell(place) return StaffInteface.getInstance().staffGrid:getTransList()[place] end

function staff.choose(girl)
  StaffScreen.setShowStaff(girl)
  wait(0.3)
  expect(StaffInteface.getInstance().seleStaff == girl, girl:getName() .. " is the chosen girl on the girls' screen")
end

-- Returns the first of the player's girls with this work.
function staff.doing(work)
  return UserBean.own():getStaffList(work)[1] or error("nobody does the work " .. work)
end

return staff
