-- options: --show Gallery
-- The gallery's pages of moving things: figures, meshes, particles, dragging, turning pages.

tap("Tabs/Figures")
local page = waitFor("Page/Figures"):get(FigurePage)
wait(3)
shot("figures.png")
local frame = page.dolls[1].frameid
tap("Waitress/Turn")
tap("Girl/Change")
wait(0.2)
expect(page.copies[5].beimian:visible(), "the copy of the figure turns round with the figure")
expect(page.dolls[1].frameid ~= frame, "the figure is moving")
shot("figures_turned.png")

tap("Tabs/Meshes")
local carousel = waitFor("Playing/Layer/Carousel"):get(SpriteDovPlayer).player
wait(0.5)
expect(carousel.currentFrameID > 3, "the carousel plays by itself")
expect(find("AniWidget/Pudding"):get(UIPellixPlayerNode).player.CurrentFrame > 3, "the widget plays by itself")
expect(find("AniMesh/Pudding"):get(PellixPlayerNode).player.CurrentFrame == 0, "the mesh plays only when it is told to")
shot("meshes.png")

tap("Tabs/Particles")
wait(3.35)
expect(waitFor("Car/Ride"):get(Particle2D):getParticleCount() > 15, "the moving car leaves stars behind")
shot("particles.png")

tap("Tabs/Motion")
drag("Sweets/cupcake", 0, 60)
wait(1)
local served = waitFor("Plate/Served"):get(Sprite)
expect(served:sprite() == "", "dragging along the list scrolls it and carries nothing")
drag("Sweets/macaron", 170, 20)
expect(served:sprite() == "icon_macaron", "dragging across the list carries the piece to the plate")
expect(find("List/Sweets"):childCount() == 5, "the dragged copy is gone")

drag("Pages/cake", 220, 0)
wait(0.5)
tap("Photo/Shutter")
shot("motion.png", "Ring/View")
wait(1)
tap("Pages/cookie") -- the pages form a ring, so the last one is next to the first
