// What he has got and not yet read of when he is thrown out to the cover, he reads at his next login.
#pragma once

namespace game::DialogPool {

void setGainsAside();  // he is thrown out ...
void takeUpGains();    // ... and plays again. Another player hears nothing of them

}  // namespace game::DialogPool
