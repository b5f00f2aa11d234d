-- Helps in the restaurant between the chores, and starts a party when its bar is full.
local hand, lists = require("hand"), require("lists")
local serving = {}

local function isCleared(event) return event.eid == CTEvent.EID_SHOUSHI and event.pp end

function serving.help()
  local map = MapLayer.getInstance()
  for _, piece in ipairs(map.jjlist) do
    if piece.bigkind == JiaJu.JJK_YIZI then
      if piece.combopao and piece.combopao:activeInScene() then return hand.touch(piece.combopao) end
      if piece.paovisible then return hand.touch(piece.paopaintnode.node) end
    end
  end
  local clearing = lists.first(map.eventlist, isCleared)
  if clearing then hand.touch(clearing.jjfrom.node, 40) end
  wait(0.3) -- a tap on the tree in front of the table opens it a little later
end

function serving.celebrate()
  if UserBean.own():getFeverProgress() < UserBean.FEVER_MAX then return end
  hand.press("PartyPanel/Panel/Part_Weigh")
  hand.agree()
  waitFor("PartyTime")
  waitFor(function() return not PartyTime.isPartyTime end, 60)
end

return serving
