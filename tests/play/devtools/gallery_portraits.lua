-- options: --show Gallery
-- The large figures of all girls, in all expressions, motions and clothes.

tap("Tabs/Cast")
wait(1)
shot("cast.png")
tap("Cast/Moods")
wait(1)
shot("cast_other_moods.png")
for round = 1, 2 do
  tap("Cast/Moves")
  wait(0.15)
  shot("motions_" .. round .. "_beginning.png")
  wait(1)
  shot("motions_" .. round .. ".png")
end

tap("Tabs/Wardrobe")
for girl = 0, 3 do
  wait(1)
  shot("wardrobe_" .. girl .. ".png")
  tap("Wardrobe/Next")
end
