using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Takes the touches of the whole board: taps become cells, one and two fingers move the camera.</summary>
public sealed class BattleStageCollider : BaseScript, IPerFrameUpdatableComponent, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag, IPinchable
{
    const float InchToMilliMeter = 25.4f;
    const float DefaultDpi = 326;

    /// <summary>A finger that moves farther does not tap.</summary>
    const float DragThresholdInMilliMeter = 0.70555556f;

    /// <summary>Positions count as on a screen of this width, from the upper left corner.</summary>
    const float ScreenWidth = 1136;

    readonly EventProcessedFlag _eventProcessedFlag = new();
    readonly Queue<PointerEvent> _pointerEvents = new();
    Camera? _camera;
    int _dragThresholdBackup;

    public delegate void OnTileClick(EventProcessedFlag flag, int x, int y);

    /// <summary>A tap on the board. Whoever makes use of it sets the flag.</summary>
    public event OnTileClick? onTileClick;

    /// <summary>A tap that nobody made use of.</summary>
    public Action? onPointerClick { get; set; }

    /// <summary>The pixel of the tap that is being told; null when a cell is touched without a finger.</summary>
    public Vector2? tappedAt { get; private set; }

    /// <summary>The first two fingers on the board.</summary>
    public Pointer[] pointers { get; } = new Pointer[2];

    public SceneObject sceneObject => Object;

    public bool IsDisposed => _camera == null;

    public void Setup(Camera camera, Action? onClick)
    {
        _camera = camera;
        onPointerClick += onClick;
        var dpi = Screen.Dpi > 0 ? Screen.Dpi : DefaultDpi;
        (_dragThresholdBackup, Pointers.DragThreshold) = (Pointers.DragThreshold, (int)(dpi * DragThresholdInMilliMeter / InchToMilliMeter));
    }

    /// <summary>The cell under a pixel, also beside the board; <see cref="BattleUtil.UnsetCell"/> where there is no ground.</summary>
    public void GetPointingPosition(out int x, out int y, Vector2 screenPosition)
    {
        (x, y) = (BattleUtil.UnsetCell, BattleUtil.UnsetCell);
        if (MathUtil.GetIntersectionToGround(_camera!.ScreenToRay(screenPosition), out var ground)) (x, y) = (BattleUtil.ToStageX(ground), BattleUtil.ToStageY(ground));
    }

    public void FireClick(int x, int y)
    {
        _eventProcessedFlag.Reset();
        onTileClick?.Invoke(_eventProcessedFlag, x, y);
    }

    public void OnPointerClick(Engine.Pointer pointer)
    {
        if (IsDisposed || pointer.Dragging) return;
        var isAllowed = true;
        _eventProcessedFlag.Reset();
        if (onTileClick != null)
        {
            GetPointingPosition(out var x, out var y, pointer.Position);
            tappedAt = pointer.Position;
            FireClick(x, y);
            tappedAt = null;
            isAllowed = BattleTutorialManager.CanMoveToPosition(x, y);
        }
        pointer.IsInVain = !_eventProcessedFlag.IsSet();
        if (pointer.IsInVain && isAllowed) onPointerClick?.Invoke();
    }

    public void OnPointerDown(Engine.Pointer pointer) => Note(PointerEvent.Type.Down, pointer);

    public void OnDrag(Engine.Pointer pointer) => Note(PointerEvent.Type.Move, pointer);

    public void OnPointerUp(Engine.Pointer pointer) => Note(PointerEvent.Type.Up, pointer);

    public void OnEndDrag(Engine.Pointer pointer) => Note(PointerEvent.Type.Up, pointer);

    public void OnBeginDrag(Engine.Pointer pointer) { }

    /// <summary>What has happened since the last frame, in its order.</summary>
    public void UpdatePerFrame(float deltaTime)
    {
        foreach (ref var finger in pointers.AsSpan()) finger.prevPosition = finger.position;
        while (_pointerEvents.TryDequeue(out var happened)) Apply(happened);
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        Pointers.DragThreshold = _dragThresholdBackup;
        _pointerEvents.Clear();
        Array.Clear(pointers);
        (_camera, onTileClick, onPointerClick) = (null, null, null);
    }

    void Note(PointerEvent.Type type, Engine.Pointer pointer)
    {
        if (!IsDisposed) _pointerEvents.Enqueue(new PointerEvent(type, pointer.Id, new Vector2(pointer.Position.X, Screen.Height - pointer.Position.Y) * (ScreenWidth / Screen.Width)));
    }

    void Apply(PointerEvent happened)
    {
        var isDown = happened.type == PointerEvent.Type.Down;
        if (Find(happened.id, isDown) is not { } index) return;
        ref var taken = ref pointers[index];
        switch (happened.type)
        {
            case PointerEvent.Type.Down:
                taken = new Pointer { id = happened.id, position = happened.position, prevPosition = happened.position, used = true };
                break;
            case PointerEvent.Type.Move:
                taken.position = happened.position;
                break;
            case PointerEvent.Type.Up:
                taken.used = false;
                break;
        }
    }

    /// <summary>The one with that id; a new finger may also take one that is free.</summary>
    int? Find(int id, bool isNew)
    {
        int? free = null;
        for (var i = 0; i < pointers.Length; i++)
        {
            if (pointers[i].id == id && (pointers[i].used || isNew)) return i;
            if (isNew && !pointers[i].used) free ??= i;
        }
        return free;
    }

    /// <summary>A finger and how far it has come since the last frame.</summary>
    public struct Pointer
    {
        public int id;
        public Vector2 position, prevPosition;
        public bool used;
    }

    readonly record struct PointerEvent(PointerEvent.Type type, int id, Vector2 position)
    {
        public enum Type { None = 0, Down = 1, Up = 2, Move = 3 }
    }

    /// <summary>Set by whoever makes use of a tap.</summary>
    public sealed class EventProcessedFlag
    {
        bool _eventProcessed;

        public bool IsSet() => _eventProcessed;

        public void Set() => _eventProcessed = true;

        public void Reset() => _eventProcessed = false;
    }
}
