-- options: --player rich --size 1950x900
-- On a wide phone the buttons stay near the edges, but clear of the notch, on whichever side it is.
require("steps").waitForRoom()
local hud = GameUIInteface.getInstance()
local NOTCH_LEFT, NOTCH_RIGHT, EDGE = 3, 4, 736 + 175
AdaptiveScreen.frigePixel = 88
for _, way in ipairs { NOTCH_LEFT, NOTCH_RIGHT, NOTCH_LEFT } do
  hud:onScreen_OriChange(way)
  expect(hud.obj_Task:position().x == -EDGE + (way == NOTCH_LEFT and 88 or 0),
    "the buttons on the left are at the edge, or beside the notch")
  expect(hud.obj_Loft:position().x == EDGE - (way == NOTCH_RIGHT and 88 or 0),
    "the buttons on the right are at the edge, or beside the notch")
end
expect(find("Normal/forum"):position().x == -EDGE and find("Normal/management"):position().x == EDGE,
  "the row at the bottom has the width of the screen")
shot("wide.png", "xg1panel")

server.change(UserBean.own():getUserId(), function(data) data.feverProgress = 500 end)
UIHelp.startPartyTime()
wait(12)
shot("party.png", "xg1panel")
