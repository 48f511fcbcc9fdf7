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
    [Layout] MapLine line = null!;
    [Layout] MapClock clock = null!;
    [Layout] MapDoor door = null!;
    [Layout] MapCameraTour cameraTour = null!;

    [Layout] List<MapIconSetting> settings = [];
    [Layout] List<MyPageMapIconButton> iconButtons = [];

    [Layout] public Camera mapCamera { get; private set; } = null!;
}
