using System;
using Engine;

namespace Halvo;

public static class Const
{
    /// <summary>Seconds of a frame at 30 a second: animations are counted in them.</summary>
    public const float spf = 1 / 30f;

    public const float spf60 = 1 / 60f;

    /// <summary>A whole number with a comma every three digits.</summary>
    public const string ThreeDigitComma = "#,0";

    public const int referenceScreenWidth = 1136;
    public const int referenceScreenHeight = 640;

    public const string PopupTagErrorPrefix = "Error.";
    public const string PopupTagErrorActionTypeReturnToTop = PopupTagErrorPrefix + "ActionType.ReturnToTop";
    public const string PopupTagErrorActionTypeReturnToMyPage = PopupTagErrorPrefix + "ActionType.ReturnToMyPageTop";
    public const string PopupTagErrorActionTypeClose = PopupTagErrorPrefix + "ActionType.Popup";
    public const string PopupTagErrorActionTypeUserRetry = PopupTagErrorPrefix + "ActionType.UserRetry";
    public const string PopupTagErrorMaintenance = PopupTagErrorPrefix + "Maintenance";

    public const string sortCommonPopupContentPath = "Prefabs/PopupCustomContents/SortCommonPopup";
    public const string stoneShortageCommonPopupContentPath = "Prefabs/PopupCustomContents/StoneShortageCommonPopup";

    public const string storeName = "Google Play";
    public const string googlePlayStoreURL = "https://play.google.com/store";

    public static Color HalvoWhite { get; } = new Color32(254, 246, 223, 255);

    public static Color HalvoBlack { get; } = new Color32(34, 19, 37, 255);

    public static DateTime changeDayDateTime { get; } = new(2018, 1, 1, 5, 0, 0);

    /// <summary>A party: three characters of different jobs with eight cards each.</summary>
    public const int NumOfCharacterInMatching = 3;
    public const int TypeOfJobInMatching = 3;
    public const int NumOfCardInDeck = 8;

    /// <summary>Effects and voices that can be heard at once.</summary>
    public const int SeVoiceChannelCount = 12;

    public const string EmptyTeamName = "チーム未所属";

    public const string AndroidNotificationTitle = "Oskel Citadel";

    public static string GetVersionString() => "1.002001";
}
