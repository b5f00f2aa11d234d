-- Goes out with a girl, if a task asks for it.
local steps, hand, wants = require("steps"), require("hand"), require("wants")
local befriending = {}
local DATE_GUIDE = 21

function befriending.goOut()
  if not wants.any(wants.DATE) or UserBean.own():getItemSum(Statics.TYPE_CONSUMABLE, DATE_GUIDE) == 0 then return end
  hand.open("Normal/staff", "Staff/RoomStaff")
  waitFor("Chooser/Window")
  hand.press(WuLayer.getInstance().selectrennode.grid.itemList[1])
  require("room").waitForGirl()
  hand.press("wumenunode/Pages/Nurture")
  hand.press("wuyangnode/Right/Date")
  local page = waitFor(function() return WuLayer.getInstance().wujuqingnode end)
  hand.press(page.gjbutgobjarray[1])
  hand.press("Card/Go")
  hand.agreeIfAsked()
  while not page.butroot:active() do
    if page.dhbut:activeInScene() then tapAt(0, 0) end
    if page.tipnode:active() then hand.press("Stall/Leave") end
    if steps.topDialog() then hand.takeReward() end
    wait(0.3)
  end
end

return befriending
