-- options: --player settled
-- A prepared player is let in without a tap, and finds both floors furnished.
local user = require("steps").waitForRoom()
expect(user:getRestaurantLevel() == 22 and #user.gameData.staffList == 12, "he is the settled one")
shot("settled.png")
tap("Right/loft")
wait(2)
shot("settled_upstairs.png")

-- ---- each piece stands where he himself could have put it
local map = MapLayer.getInstance()
map:setconfig(true, MapLayer.CONFIG_JIAJU)
for _, upstairs in ipairs { true, false } do
  map:settwoceng(upstairs, false)
  local pieces = {}
  for _, piece in ipairs(map.jjlist) do
    if piece.jjbean and piece.upflag == upstairs then pieces[#pieces + 1] = piece end
  end
  for _, piece in ipairs(pieces) do
    map.jjconfignode:setJJ(piece, false, false, true)
    local copy = map.jjconfignode.nowjj
    local stays = copy.cellx == piece.cellx and copy.celly == piece.celly and map.jjconfignode:gou(true)
    expect(stays, "kind " .. piece.bigkind .. ", design " .. piece.smallkind)
  end
end
