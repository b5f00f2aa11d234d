// What a girl can do, as the formulas count it; her record and the texts of the tables count otherwise.
#pragma once

namespace game {

namespace FormulaHandle {
enum class STAFF_PROPERTYPE { charm, cook, speed, unknow };
}  // namespace FormulaHandle
using FormulaHandle::STAFF_PROPERTYPE;

}  // namespace game
