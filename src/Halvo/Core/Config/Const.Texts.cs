using Halvo.Models.Data;

namespace Halvo;

public static partial class Const
{
    public const string ThreeDigitComma = "#,0";
    public const string ThreeDigitCommaFormat = "{0:#,0}";

    public const string profileChangeToSkillButtonText = "技";
    public const string profileChangeToAbilityButtonText = "能力";
    public const string EmptyTeamName = UserinfoResponseExtension.NoTeam;

    public const string profileBuffTitleText = "拳力・蹴力UP";
    public const string profileBuffEffectText = "次回攻撃時の拳力・蹴力がUP！";
    public const string profileOneLimitText = "1回のみ";
    public const string profileCoveringTitleText = "味方をかばう";
    public const string profileCoveringEffectText = "味方の代わりに攻撃を受ける";
    public const string profileNextTurnLimitText = "次ターンに有効";
    public const string profileCoverdTitleText = "かばわれる";
    public const string profileCoverdEffectText = "味方が代わりに攻撃を受けてくれる";
    public const string profileDebuffTitleText = "防力DOWN";
    public const string profileDebuffEffectText = "防力がDOWNする";
    public const string profileCurrentTurnLimitText = "今のターンまで";
    public const string profileMultipleTurnLimitText = "あと{0}ターン";
    public const string profileEffectNoLimitText = "効果継続中";

    public const string StoryScenarioNumberFormat = "シナリオ{0}";
    public const string StoryEpisodeNumberFormat = "エピソード{0}";
    public const string StoryEpisodeAndScenarioNumberFormat = "{0}-{1}";
    public const string StoryLockedScenarioTitle = "？？？";
    public const string StoryClearedScenarioNumberFormat = "{0}/{1}";
    public const string StoryScenarioLockedLabel = "このシナリオは未開放です";

    public const string PopupTagErrorPrefix = "Error.";
    public const string PopupTagErrorActionTypeReturnToTop = PopupTagErrorPrefix + "ActionType.ReturnToTop";
    public const string PopupTagErrorActionTypeReturnToMyPage = PopupTagErrorPrefix + "ActionType.ReturnToMyPageTop";
    public const string PopupTagErrorActionTypeClose = PopupTagErrorPrefix + "ActionType.Popup";
    public const string PopupTagErrorActionTypeUserRetry = PopupTagErrorPrefix + "ActionType.UserRetry";
    public const string PopupTagErrorUpdate = PopupTagErrorPrefix + "Update";
    public const string PopupTagErrorMaintenance = PopupTagErrorPrefix + "Maintenance";

    public const string TutorialMovieFileName = "tutorial_introduction.mp4";
    public const string TutorialBattleMovieFileName = "tutorial_battle.mp4";
}
