/*
 * Carries the bonus and an optional callback into LoginBonusCharacterPopup.
 */
using System;

namespace Halvo;

public sealed record LoginBonusCharacterPopupParam(LoginBonusItemData loginBonusItemData, Action? onClose);
