-- options: --player settled --size 1200x900
-- On a tall screen the places on the map for dates are farther apart, but its houses aren't stretched.
local steps, inRoom = require("steps"), require("room")
steps.waitForRoom()
local page = inRoom.enter(UserBean.own():getStaff(1), 5).wujuqingnode
wait(0.6)
shot("map.png")
local picture, shown = page.bgtex:texture(), page.bgtex.node:scale()
local drawnOut = (900 * shown.y / picture:height()) / (1600 * shown.x / picture:width())
expect(math.abs(drawnOut - 1) < 0.02, "the map's picture isn't stretched; its height is multiplied by " .. drawnOut)
inRoom.tapOn(page.gjbutgobjarray[1])
wait(0.4)
expect(find("Card/Go"), "a tap between the street and its name opens the street's card")
back()
wait(0.3)
