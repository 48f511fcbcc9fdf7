/*
 * Numbers the features for IsEnable, which looks for the row whose featureType equals the number;
 * renumbering a member would make it read another feature's row.
 */
namespace Halvo;

/// <summary>What the server can switch off.</summary>
public enum FeatureSwitch
{
    TransferLine = 1,
    TransferGoogle = 2,
    GooglePlayGameService = 3,
    AdjustSdk = 4,
    GoogleAnalytics = 5,
    GvGBattleNoticeToTeamButton = 6,
    CodeTransfer = 7,
    Ordeal = 8,
    HideDailyWeeklyMissionTab = 9,
}
