-- options: --player settled
-- On the screens of the staff a girl is shown large, in the clothes that she wears.
local steps, staff, inRoom = require("steps"), require("staff"), require("room")
local user = steps.waitForRoom()
local TOFFEE, FESTIVE = 10, 1
local girl = user:getStaff(TOFFEE)

-- Returns the dress of the portrait on the card; nil if the card shows the girl's figure from the map instead.
local function dressOn(card)
  local portrait = card.node:find("Portrait/Girl")
  expect(card.paintnode.node:active() == (portrait == nil),
    "the card shows either the portrait or the figure from the map")
  return portrait and portrait:get(LayerModelProxy).model:getTexFileName(1):match("(%w+)_%w+%.png")
end

local screen = staff.open()
staff.choose(user:getStaff(0))
expect(dressOn(screen.staffCard) == "girl0", "the portrait wears the girl's first dress")
staff.choose(girl)
expect(dressOn(screen.staffCard) == "dress1", "the portrait wears the dress that the player has chosen")
expect(#screen.staffCard.portrait.node:children() == 1, "the card has only the selected girl's portrait")
screen.staffCard:setStaffBean(user:getStaff(0), 1)
expect(dressOn(screen.staffCard) == "girl0" and screen.staffCard.portrait.node:find("Girl"):get(LayerModelProxy):getvisible(),
  "the portrait changes in the same frame as the name")
screen.staffCard:setStaffBean(girl, 1)

-- ---- the girl's room covers the screen

tap("StaffFaction/Cloth")
inRoom.waitForGirl()
local room = WuLayer.getInstance()
local before = room.nototal
wait(15)
expect(room.nototal - before <= 4, "the portrait behind the room doesn't make the girl talk more often")
tap("wumenunode/Pages/Clothes")
wait(0.3)
local shop = WuShopNode.getInstance()
expect(not dressOn(shop.expaintnode), "beside the large figure the card shows the small one")
inRoom.tapOn(inRoom.cardOf(shop.shopGrid, FESTIVE).node)
tap("wushopnode/Right/Save")
wait(1)
for _ = 1, 3 do back() wait(0.8) end
expect(not WuLayer.getInstance() and StaffInteface.getInstance(),
  "the back key leads from the room to the girls' screen")
expect(dressOn(screen.staffCard) == "dress2", "the portrait wears the dress that was put on in the room")
shot("new_dress.png")

-- ---- a girl whose portrait is missing

expectError("no readable layer2d/model/lost.json")
StaffDef.datas[2].layer2djsonfilename = "model/lost.json"
staff.choose(user:getStaff(1))
expect(not dressOn(screen.staffCard), "without a portrait the card shows the figure from the map")
shot("without_portrait.png")
staff.choose(girl)
expect(dressOn(screen.staffCard) == "dress2", "the next girl's portrait is shown again")
