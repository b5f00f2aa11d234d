-- Steps in a girl's room.
local room = {}

function room.waitForGirl() waitFor(function() return StaffRoom.hasLoaded() end) end

function room.enter(girl, page)
  StaffRoom.startwu(UIHelp.getUIRoot(), page, girl)
  room.waitForGirl()
  return WuLayer.getInstance()
end

function room.tapOn(node)
  tapOn(node)
  wait(0.1)
end

-- Returns the card of a costume or a piece of furniture.
function room.cardOf(list, id)
  for _, card in ipairs(list.itemList) do
    if card.dressDef.Id == id then return card end
  end
end

function room.waitForToast(words)
  waitFor(function()
    for _, toast in ipairs(WuLayer.getInstance().otherroot:children()) do
      if toast.name == "Toast(Clone)" and toast:child("Sprite/Label"):get(Label):text() == words then return true end
    end
  end, 6)
end

return room
