using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>What the layout of the map provides.</summary>
public sealed partial class MyPageMapScene
{
    [Layout] Canvas mainCanvas = null!;
    [Layout] Canvas transitionCanvas = null!;

    /// <summary>Goes with the other one and draws the window of the home's button.</summary>
    [Layout] Camera mapRenderTextureCamera = null!;

    /// <summary>The tilted ground; what stands on it moves with it.</summary>
    [Layout] UiRect mapTransform = null!;

    [Layout] UiRect mapContentTransform = null!;
    [Layout] UiRect mapImage = null!;
    [Layout] Image mapColorImage = null!;
    [Layout] Image mapShadow = null!;

    [Layout] ShowHideTween buttonUi = null!;
    [Layout] MapButton[] mapButtons = [];
    [Layout] UIMeshPolygon lineMesh = null!;
    [Layout] UiRect meshAnchor = null!;

    [Layout] List<MapIconSetting> settings = [];
    [Layout] List<MyPageMapIconButton> iconButtons = [];

    /// <summary>Fills the screen with the place to which the player goes.</summary>
    [Layout] Image transitionImage = null!;

    [Layout] Image transitionBackgroundImage = null!;

    [Layout] MapBattleTimeLimitDisplay limitDisplay = null!;
    [Layout] SceneObject joinBattleButton = null!;
    [Layout] SceneObject voteLimitRoot = null!;
    [Layout] HalvoDigitController voteLimit = null!;
    [Layout] SceneObject dailyArenaRewardRoot = null!;
    [Layout] SceneObject dailyBattleRewardRoot = null!;
    [Layout] SceneObject arenaRoot = null!;

    [Layout] public Camera mapCamera { get; private set; } = null!;
}
