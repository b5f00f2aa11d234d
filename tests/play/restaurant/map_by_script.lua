-- options: --player settled
-- Functions of the restaurant that only scripts call. Each must do what it says and leave the restaurant working.
local steps, fingers, guests = require("steps"), require("fingers"), require("guests")
fingers.keepRoomStill()
function CTEvent:getcombo() return false end
local user = steps.waitForRoom()
local map = MapLayer.getInstance()

-- ---- guests who come
local guest = guests.bringPasserBy()
guest:setbijin()
expect(guest.spflag and guest.emoId == 1, "`setbijin` makes a guest come in for sure")
local people = #map.pplist
map:addzhishi()
expect(#map.pplist == people + 1 and map.zhishi.bigkind == People.PPK_ZHISHI, "`addzhishi` brings the butler")
guests.event(CTEvent.EID_CHI)

-- ---- all pictures are loaded again
map:resetpp()
map:xishuashua()
wait(0.2)
shot("as_before.png", "xg1panel")

-- ---- the weather changes, and each kind ends with the next
local seen = {}
for _ = 1, 24 do
  map:rdmweather()
  wait(0.2)
  seen[map.weatherkind] = true
  expect(map.windlevel >= 1 and map.windlevel <= 3, "the wind has a strength of 1 to 3")
end
expect(seen[0] and seen[1] and seen[2] and seen[3], "`rdmweather` draws each kind of weather")

-- ---- the cabinets are emptied
guests.runUntil(guests.isAllWorkDone)
local cabinet = fingers.piece(JiaJu.JJK_HUOJIA)
map.nowchuguiorchufang = cabinet
map:rengcai()
waitFor(function() return #user.gameData.storageBlock.container == 0 end)
expect(#server.dataOf().storageBlock.container == 0, "game and server have empty cabinets")
agree()

-- ---- who may help at a stove: each friend once a day, and one friend for each dish
local help = PomAdjustHelp()
help.helper_id, help.seq_uid, help.createTime = 12, 77, UserBean.getCurrTimeMM()
for _, case in ipairs({ { 12, 78, false }, { 13, 77, false }, { 13, 78, true } }) do
  expect(MapLayer.canhelp({ help }, case[1], 0, case[2]) == case[3],
    "whether friend " .. case[1] .. " can help with dish " .. case[2])
end
help.createTime = help.createTime - 24 * 3600000
expect(MapLayer.canhelp({ help }, 12, 0, 78), "a friend can help again on the next day")

-- ---- going home without a loading screen
require("visits").go(22)
SimpleGame.instance.map:backtohome()
wait(1)
expect(not BeanInstance.getInstance().isVisiting and find("GameUI") and not find("GameUI_Friend"),
  "the player is at home")
