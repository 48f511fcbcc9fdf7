using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>What the layout of the bar provides.</summary>
public sealed partial class GeneralHeader
{
    [Layout] GeneralBackButton generalBackButton = null!;
    [Layout] SceneObject headerRoot = null!;
    [Layout] ShowHideTween headerShowHide = null!;
    [Layout] Image headerGray = null!;

    /// <summary>Holds the title plate and what follows it, beside the common back button.</summary>
    [Layout] UiRect leftRoot = null!;
    [Layout] float cornerWidth = 0;

    /// <summary>The way home and the running line, behind the title plate.</summary>
    [Layout] UiRect afterTitle = null!;

    [Layout] RowLayout rightLayoutGroup = null!;
    [Layout] SceneObject batteryRoot = null!;
    [Layout] SceneObject descriptionRoot = null!;
    [Layout] SceneObject coinAndStoneRoot = null!;
    [Layout] SceneObject drinkRoot = null!;
    [Layout] SceneObject meritPointRoot = null!;
    [Layout] SceneObject timerRoot = null!;
    [Layout] SceneObject descriptionBgRoot = null!;

    [Layout] SceneObject titleRoot = null!;
    [Layout] AutoNarrowText titleText = null!;
    [Layout] Image sizeBgImage = null!;
    [Layout] UiRect titleTextRectDefaultPosition = null!;
    [Layout] UiRect titleTextRectHideEmblemPosition = null!;

    [Layout] Text descriptionText = null!;
    [Layout] RollingCount stoneCount = null!;
    [Layout] RollingCount coinCount = null!;
    [Layout] RollingCount drinkCount = null!;
    [Layout] GeneralHeaderMeritPointController meritPointController = null!;

    [Layout] Symbol headerSymbol = null!;
    [Layout] ButtonBase symbolButton = null!;
    [Layout] PressEffect symbolButtonEffect = null!;
    [Layout] List<Sprite> headerIconSprites = [];

    [Layout] SceneObject headerButtonRoot = null!;
    [Layout] SceneObject headerDetailButtonRoot = null!;
    [Layout] SceneObject headerLabelButtonRoot = null!;
    [Layout] Text headerLabelButtonText = null!;

    /// <summary>All that are greyed together.</summary>
    [Layout] List<ButtonBase> headerButtons = [];

    [Layout] SceneObject headerBackButtonRoot = null!;
    [Layout] Text headerBackButtonText = null!;
    [Layout] FlashEffect? backButtonFlashEffect = null;

    /// <summary>The middle of the way home: tutorials point at it.</summary>
    [Layout] public UiRect headerBackButtonCenter { get; private set; } = null!;

    [Layout] public ButtonBase headerBackButton { get; private set; } = null!;

    [Layout] public RaycastTarget2D headerBackRaycast { get; private set; } = null!;

    /// <summary>Lies above everything else, so it has a canvas of its own.</summary>
    [Layout] public HeaderBackButtonTransition backButtonTransition { get; private set; } = null!;
}
