-- Steps for rearranging the room by hand.
local steps, fingers = require("steps"), require("fingers")
local arranging = {}

local function map() return MapLayer.getInstance() end
local payCart  -- with `payAtOnce`: buys what is in the cart; nil if nothing is to be paid

function arranging.inHand() return map().jjconfignode.nowjj end

function arranging.begin()
  MainScreen.doShowNormal()  -- the row of buttons moves away while nobody touches the screen
  wait(0.8)
  tap("Bottom/Normal/management")
  wait(1)
  tap("Manager/PutIt")
  waitFor("Bottom/FixUp")
  wait(0.8)
end

-- Returns the first row of the next size of the restaurant. A second row sells the same for another currency.
function arranging.nextSize()
  local data = UserBean.own().gameData
  for _, size in ipairs(Expand_Restaurant.datas) do
    if size.AreaXTileSum + size.AreaYTileSum > data.restaurantXTileSum + data.restaurantYTileSum then return size end
  end
end

function arranging.switchTo(layer)
  while map().configkind ~= layer do
    tap("FixUp/Mode")
    wait(0.1)
  end
end

function arranging.take(piece, above)
  fingers.tap(piece.node, above or 20)
  waitFor(arranging.inHand, 1)
end

-- Drags the piece in the hand by its handle, until its first cell is this one.
function arranging.dragTo(x, y)
  wait(0.5)
  local fromX, fromY = fingers.on(map().jjconfignode.node)
  local toX, toY = fingers.onCell(x, y)
  drag("vjjconfignode/buttons/mov", toX - fromX, toY - fromY)
  wait(0.4)
end

-- Presses a button of the piece in the hand: "gou" puts it down, "del" puts it away, "fx" turns it; also "next" and
-- "all".
function arranging.press(button)
  tap("vjjconfignode/buttons/" .. button)
  wait(0.1)
end

function arranging.leave(saving)
  tap("FixUp/back")
  steps.answer(saving)
  if payCart then payCart() end
  payCart = nil
end

function arranging.waitUntilOver()
  waitFor(function() return not map().configflag end)
  waitFor("Bottom/Normal")
  wait(0.8)
end

-- Replaces the dialog of the cart: `leave` buys all that is in it, and saves the room.
function arranging.payAtOnce()
  function Shops.showCart(designs, counts)
    local numbers = {}
    for place, count in ipairs(counts) do numbers[place] = count end
    arranging.cart = table.concat(numbers, " ")
    function payCart()
      NetSender.sendBuyFurniture(designs, numbers, false, nil, function(pieces)
        if not pieces then return end
        UserBean.own():addFurnitures(pieces, false)
        map():shopcarbeanreset(pieces)
        map().jjconfignode:testall(true, true, -1)
      end)
    end
  end
end

-- Describes every piece in the room as it is seen.
function arranging.describeRoom()
  local words = {}
  for _, pieces in ipairs { map().jjlist, map():slots() } do
    for _, piece in ipairs(pieces) do
      local uid = piece.jjbean and piece.jjbean.uid or 0
      local facing = piece.bigkind == JiaJu.JJK_DIBAN and 0 or piece.fx
      words[#words + 1] = table.concat({ uid, piece.bigkind, piece.smallkind, piece.cellx, piece.celly, facing, tostring(piece.upflag) }, ",")
    end
  end
  table.sort(words)
  return table.concat(words, " ")
end

return arranging
