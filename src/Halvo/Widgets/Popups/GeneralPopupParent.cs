/*
 * Tells whether a popup lies below or above the shields.
 */
namespace Halvo;

public enum GeneralPopupParent
{
    UnderShield = 0,
    OverShield = 1,
}
