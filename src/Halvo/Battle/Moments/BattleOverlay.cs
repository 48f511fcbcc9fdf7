using System;
using System.Collections.Generic;
using Engine;
using Halvo.BattleCore;

namespace Halvo;

public sealed partial class BattleOverlay : Component, IUiComponent, IPerFrameUpdatableComponent
{
    [Layout] Canvas fullScreenCanvasUnderEmoticon = null!;
    [Layout] Canvas safeAreaCanvas = null!;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    public UiRect safeAreaCanvasTransform => safeAreaCanvas.Rect;

    public float safeAreaCanvasScale => safeAreaCanvas.Rect.LocalScale.X;

    public int fullScreenCanvasUnderEmoticonSortingOrder => fullScreenCanvasUnderEmoticon.Order;

    public void SetupAfterBattleGameMasterInitialized(BattleGameMaster gameMaster) { }

    public void PlayBurst(IEnumerable<BattleCoreCharacter> characters, bool isAlly, Action? onActuallyStart, Action? onEnd)
    {
        onActuallyStart?.Invoke();
        onEnd?.Invoke();
    }

    public void DisposeTimer() { }

    public void UpdatePerFrame(float deltaTime) { }

    public void Dispose() => IsDisposed = true;
}
