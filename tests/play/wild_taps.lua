-- A cat on the screen: taps, drags and keys anywhere, at any speed. Nothing may fail, and a way back must be left.
require("steps").meetsUnbuiltScreens()
require("steps").enterRestaurant()
math.randomseed(Random.range(0, 1 << 30))
function JniHandler:killPid() end -- it may say yes when it's asked whether to leave
function NetSender.sendLogout() end
function NetSender.sendDelUser() end

local function anywhere() return math.random(-799, 799), math.random(-449, 449) end
local function amongButtons()
  local x, y = anywhere()
  if math.random(2) == 1 then return x, -378 end
  return x < 0 and -736 or 736, y
end
local paws = {
  function() tapAt(anywhere()) end,
  function() tapAt(amongButtons()) end,
  function() tapAt(amongButtons()) end,
  function() local x, y = anywhere() dragAt(x, y, math.random(-400, 400), math.random(-400, 400), 0.1) end,
  function() local x, y = anywhere() pinch(x, y, math.random(0, 400), math.random(0, 400), 0.1) end,
  function() local x, y = anywhere() wheel(x, y, math.random(-3, 3)) end,
  function() if not UIHelp.isJustShowDefaultUI2() then back() end end,
  function() wait(math.random()) end,
}
for _ = 1, 3000 do paws[math.random(#paws)]() end

StaffRoom.clear() -- the back key doesn't leave a girl's room
for _ = 1, 5 do
  wait(1.5)
  local top = #UIHelp.getNotifyArray() > 0 and UIHelp.getNotifyArray()[#UIHelp.getNotifyArray()]
  if find("Tip/But_Big237") then
    tap("Tip/But_Big237")
  elseif top and top.node:find("TopTitle(Clone)") then -- nor the screens that have their own way back
    tap("TopTitle/TitleBack")
  elseif find("But_Big237") then
    tap("But_Big237")
  elseif not UIHelp.isJustShowDefaultUI2() then
    back()
  end
end
tap("HeadIcon/HeadPanel")
waitFor(function() return not UIHelp.isJustShowDefaultUI2() end)
