-- Steps in the window of the blueprints and its dialogs.
local blueprints = {}
local grids = { [0] = "ScrollView_Rest", "ScrollView_Room", "ScrollView_MyPrint", "ScrollView_MyCollect" }

function blueprints.open()
  MainScreen.doShowNormal()
  wait(0.8)
  tap("Bottom/Normal/forum")
  wait(1)
  tap("Forum/BluePrint")
  waitFor("BluePrintDialog")
  wait(1)
end

function blueprints.showTab(tab)
  tap("TopTable/item" .. tab)
  wait(0.6)
end

function blueprints.turn(arrow)
  tap("ArriwPanel/Arrow" .. arrow)
  wait(0.6)
end

function blueprints.card(place) return grids[BluePrintDialog.getInstance().tabIndex] .. "/Item" .. place end

function blueprints.shown(place) return find(blueprints.card(place)):get(BluePrintItem).bluePrint end

-- The titles on the current page.
function blueprints.page()
  local names = {}
  for place = 0, 5 do
    if find(blueprints.card(place)) then names[#names + 1] = textOf(blueprints.card(place) .. "/Name") end
  end
  return table.concat(names, " ")
end

function blueprints.look(place)
  tap(blueprints.card(place))
  wait(0.8)
  return find("BluePrintDetailsDialog/LeftThumb"):parent():get(BluePrintDetailsDialog)
end

-- Turns the pages of the public list until `wanted` accepts a blueprint, and opens that.
function blueprints.lookFor(wanted)
  while true do
    for place = 0, 5 do
      if find(blueprints.card(place)) and wanted(blueprints.shown(place)) then return blueprints.look(place) end
    end
    blueprints.turn("Right")
  end
end

return blueprints
