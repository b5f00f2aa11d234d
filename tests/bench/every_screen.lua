-- options: --player rich
-- Played by figures.py. Opens every screen for the first time: at home, in the family's village and on a visit.
-- Measures the main thread's processor time in the longest frame, without the graphics card's part. The elapsed time
-- would depend on what else the machine does.
local steps, family, visits = require("steps"), require("family"), require("visits")
steps.keepGuestsAway()
local girl = steps.waitForRoom():getStaffList()[1]

local most, empty = 0, 0  -- in bytes; `empty` is the unused part of the textures that hold several pictures
local function measure(name, open)
  local longest, began = 0, mainThreadTime()
  open()
  for _ = 1, 15 do
    wait()
    longest, began = math.max(longest, mainThreadTime() - began), mainThreadTime()
  end
  print("time: " .. name:gsub(" ", "_") .. " " .. longest * 1000)
  local held = bytesInUse() + emptyBytesOfSheets()
  if held > most then most, empty = held, emptyBytesOfSheets() end
  UIHelp.removeAllNotification(true)
  StaffRoom.clear()
  wait(1)
end

local function measureAll(openers)
  for _, opener in ipairs(openers) do measure(opener, UIHelp[opener]) end
end

Drawing.setDrawingWithoutCard(true)
wait(5)
for _, jump in ipairs(require("jumps")) do
  measure("jump " .. jump, function() MonitorJumper.jumpByMonitor(jump, true, girl) end)
end
measureAll { "showCheckIn", "showRollWheelDialog", "showMatch", "showContract", "showVipDialog", "showArt",
  "showShopRecharge", "showHelpInteface", "showBluePrintDialog", "showTreeDialog", "showWishTreeInterface", "showInviteDialog" }
measure("showActivity", function() UIHelp.showActivity(nil) end)
measure("showFamilyCenter", function() UIHelp.showFamilyCenter("") end)

FamilyNetSender.send_Family_Create("夜宵会", "爱吃夜宵", nil)
waitFor(function() return UserBean.own():getFamilyId() > 0 end)
family.enter()
wait(5)
measureAll { "showFamilyHouse", "showFamilyHole", "showFamilyHoleGroup", "showFamilyHolePermission", "showFamilyHoleRevise",
  "showFamilyMail", "showFamilyContribute", "showFamilyBankQian", "showFamilyBankWu", "showFamilyBuild", "showFamilyStore",
  "showFamilyShop", "showFamilyPShop", "showFamilyHope", "showFamilyHopeHelp", "showFamilyWorkSpaceInteface",
  "showFamilyWorkSpaceMenu", "showFamilyWorkSpaceRebuildList", "showFamilyTaskBarInteface", "showFamilyTaskRecord",
  "showFamilyRank" }
family.goHome()

visits.go(11)
wait(5)
local host = visits.host():getMyUserInfo()
measureAll { "showPkDialog", "showGiveGiftPickDialog", "showWishTreeInterfaceFriend" }
measure("showGiveFlower", function() UIHelp.showGiveFlower(host) end)
measure("showDoWorkDialog", function() UIHelp.showDoWorkDialog(host) end)
measure("showVisitTakeOut", function() UIHelp.showVisitTakeOut(11) end)
print("empty: " .. empty / 1e6)
