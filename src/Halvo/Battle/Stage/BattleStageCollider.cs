using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Takes the touches of the whole board: taps become cells, one and two fingers move the camera.</summary>
public sealed partial class BattleStageCollider : BaseScript, IPerFrameUpdatableComponent
{
    /// <summary>Set by whoever makes use of a tap.</summary>
    public sealed class EventProcessedFlag
    {
        bool _eventProcessed;

        public bool IsSet() => _eventProcessed;

        public void Set() => _eventProcessed = true;

        public void Reset() => _eventProcessed = false;
    }

    public delegate void OnTileClick(EventProcessedFlag flag, int x, int y);

    public event OnTileClick? onTileClick;

    public SceneObject sceneObject => Object;

    public bool IsDisposed { get; private set; }

    public void Setup(Camera camera, Action? onClick) { }

    /// <summary>The cell under a pixel, also beside the board; <see cref="BattleUtil.UnsetCell"/> without ground there.</summary>
    public void GetPointingPosition(out int x, out int y, Vector2 screenPosition) => (x, y) = (BattleUtil.UnsetCell, BattleUtil.UnsetCell);

    public void FireClick(int x, int y) => onTileClick?.Invoke(new EventProcessedFlag(), x, y);

    public void UpdatePerFrame(float deltaTime) { }

    public void Dispose() => IsDisposed = true;
}
