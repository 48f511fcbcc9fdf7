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
    /// <summary>A party: three characters of different jobs with eight cards each.</summary>
    public const int NumOfCharacterInMatching = 3;
    public const int TypeOfJobInMatching = 3;
    public const int NumOfCardInDeck = 8;

    public const string EmptyTeamName = "チーム未所属";

    public static string GetVersionString() => "1.002001";
}
