// Texts that several shops use.
#pragma once
#include "defs/numbers/item_types.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_feedback.h"

namespace game::ShopTexts {

inline std::string owned(int count) { return textOf(LabelText::owned) + std::to_string(count); }
inline std::string struck(const std::string& formerPrice) { return "[s]" + formerPrice + "[/s]"; }
inline std::string struckInRed(int formerPrice) { return "[ff0000]" + struck(std::to_string(formerPrice)); }

inline const std::string& nameOfCurrency(int type) {
  if (type == Statics::TYPE_COINS) return Lan::coins;
  return type == Statics::TYPE_CRYSTALS ? Lan::crystal : Lan::friend_;
}

// A question such as "Spend 20 crystals on 5 of these?"
inline std::string askToBuy(int currencyType, int price, int count, const std::string& name) {
  return filled(Lan::isSpend, price, nameOfCurrency(currencyType), count, name);
}

inline BUTTON_CURRENCY buttonFor(int currencyType) {
  if (currencyType == Statics::TYPE_CRYSTALS) return BUTTON_CURRENCY::CRYSTALS;
  return currencyType == Statics::TYPE_FRIENDSHIP ? BUTTON_CURRENCY::FRIEND : BUTTON_CURRENCY::COINS;
}

}  // namespace game::ShopTexts
