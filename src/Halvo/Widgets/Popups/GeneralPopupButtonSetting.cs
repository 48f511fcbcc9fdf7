/*
 * Names the sets of buttons a popup can offer, such as OK alone for the alerts of PopupUtil.
 */
namespace Halvo;

public enum GeneralPopupButtonSetting
{
    OnlyOk = 0,
    OkAndCancel = 1,
    OkAndTopRightClose = 2,
    None = 3,
    OnlyTopRightClose = 4,
}
