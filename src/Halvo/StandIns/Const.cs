using System;

namespace Halvo;

public static class Const
{
    public const string PopupTagErrorPrefix = "Error.";
    public const string PopupTagErrorActionTypeReturnToTop = PopupTagErrorPrefix + "ActionType.ReturnToTop";
    public const string PopupTagErrorActionTypeReturnToMyPage = PopupTagErrorPrefix + "ActionType.ReturnToMyPageTop";
    public const string PopupTagErrorActionTypeClose = PopupTagErrorPrefix + "ActionType.Popup";
    public const string PopupTagErrorActionTypeUserRetry = PopupTagErrorPrefix + "ActionType.UserRetry";

    public static DateTime changeDayDateTime { get; } = new(2018, 1, 1, 5, 0, 0);

    public static string GetVersionString() => "1.002001";
}
