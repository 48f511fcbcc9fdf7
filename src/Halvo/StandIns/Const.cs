namespace Halvo;

public static class Const
{
    public const string PopupTagErrorPrefix = "Error.";
    public const string PopupTagErrorActionTypeReturnToTop = PopupTagErrorPrefix + "ActionType.ReturnToTop";
    public const string PopupTagErrorActionTypeReturnToMyPage = PopupTagErrorPrefix + "ActionType.ReturnToMyPageTop";
    public const string PopupTagErrorActionTypeClose = PopupTagErrorPrefix + "ActionType.Popup";
    public const string PopupTagErrorActionTypeUserRetry = PopupTagErrorPrefix + "ActionType.UserRetry";

    public static string GetVersionString() => "1.002001";
}
