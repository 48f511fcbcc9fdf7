using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>What the layout of the home provides.</summary>
public sealed partial class MyPageTopScene
{
    /// <summary>A curtain for those who come from the story, without any transition.</summary>
    [Layout] ShowHideTween firstViewShowHide = null!;

    [Layout] ShowHideTween characterShowHide = null!;
    [Layout] ShowHideTween buttonsLShowHide = null!;
    [Layout] ShowHideTween buttonsRShowHide = null!;
    [Layout] ShowHideTween teamButtonShowHide = null!;
    [Layout] ShowHideTween[] groundButtonShowHides = [];
    [Layout] ShowHideTween bannerButtonShowHide = null!;
    [Layout] CanvasGroup bannerCanvas = null!;
    [Layout] ShowHideTween subheaderShowHide = null!;

    /// <summary>Away while a window covers the home.</summary>
    [Layout] ShowHideTween[] showAfterSNSPopupClosedItems = [];

    [Layout] MyPageNotice mapNotice = null!;
    [Layout] SceneObject[] storyEventNotices = [];
    [Layout] Image comaNotice = null!;
    [Layout] Image teamNotice = null!;
    [Layout] Image firstPresentBoxBalloon = null!;

    /// <summary>All that wear the colour of the player's faction.</summary>
    [Layout] List<Image> unionColorImages = [];

    [Layout] Image background = null!;
    [Layout] LoopingBackground loopingBackground = null!;
    [Layout] MyPageCharacter myPageCharacter = null!;
    [Layout] MyPageSquad squad = null!;
    [Layout] ClassSubHeader subheader = null!;
    [Layout] ColorTintGroup subheaderColor = null!;

    [Layout] MyPageGroundButtonTween mailButtonTween = null!;
    [Layout] MyPageGroundButtonTween pressentButtonTween = null!;
    [Layout] MyPageGroundButtonTween teamButtonTween = null!;
    [Layout] MyPageGroundButtonTween newsButtonTween = null!;
    [Layout] MyPageMissionButtonTween missionButtonTween = null!;

    [Layout] Symbol teamSymbol = null!;
    [Layout] ColorTintGroup teamButtonColor = null!;
    [Layout] SceneObject tutorialMyTeamLock = null!;

    [Layout] SceneObject webPageButton = null!;
    [Layout] SceneObject twitterButton = null!;
    [Layout] SceneObject mirrativButton = null!;

    [Layout] SceneObject[] inBattleFrameRoot = [];
    [Layout] SceneObject offseasonRoot = null!;
    [Layout] SceneObject gvgStartAtRoot = null!;
    [Layout] HalvoDigitController gvgStartAtHour = null!;
    [Layout] HalvoDigitController gvgStartAtMin = null!;
    [Layout] Image gvgStartColon = null!;

    [Layout] MyPageMapButton mapButton = null!;

    [Layout] UiRect tutorialToStoryButton = null!;
    [Layout] UiRect characterButton = null!;
}
