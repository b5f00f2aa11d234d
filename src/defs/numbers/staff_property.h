// A girl's attributes, as the formulas number them. Her record and the texts of the tables number them differently.
#pragma once

namespace game {

namespace FormulaHandle {
enum class STAFF_PROPERTYPE { charm, cook, speed, unknow };
}  // namespace FormulaHandle
using FormulaHandle::STAFF_PROPERTYPE;

}  // namespace game
