-- options: --player settled
-- A prepared player is logged in without a tap, and both floors are furnished.
local user = require("steps").waitForRoom()
expect(user:getRestaurantLevel() == 22 and #user.gameData.staffList == 12,
  "the prepared player has level 22 and twelve girls")
shot("settled.png")
tap("Right/loft")
wait(2)
shot("settled_upstairs.png")

-- ---- whichever cabinet a dish comes from, the waitress doesn't stand in front of the guest's face
local map = MapLayer.getInstance()
local piecesOf = require("fingers").pieces
for _, table in ipairs(piecesOf(JiaJu.JJK_ZHUOZI)) do
  local chair = table.tabledechair
  for _, cabinet in ipairs(piecesOf(JiaJu.JJK_HUOJIA)) do
    local stand = table:getstandpoint(cabinet:getstandpoint(JiaJu.menpointarray[1]))
    local hidesFace = stand.x == chair.cellx + 1 and stand.y == chair.celly - 1
    expect(stand.x > 0 and not hidesFace,
      "the waitress doesn't hide the face of the guest at " .. chair.cellx .. ", " .. chair.celly)
  end
end

-- ---- each piece stands where the player could have put it, too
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
    expect(stays,
      "the player could put down each piece where it is; not so kind " .. piece.bigkind .. ", design "
      .. piece.smallkind)
  end
end
