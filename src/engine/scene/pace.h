// Only for the loop. The game's rules count frames, so where drawing is slow, some frames have to do without a picture.
#pragma once

namespace game::Pace {

bool hasTimeToDraw();  // in this frame; asked once

}  // namespace game::Pace
