using System;
using System.Collections.Generic;
using System.Numerics;

namespace Halvo;

/// <summary>Plays the moves of one figure, one after the other. It moves the figure only; the actor knows the cell.</summary>
public sealed partial class BattleGamePlayerMoveController : IDisposable
{
    /// <summary>In the world, a second.</summary>
    public const float RunSpeed = 18;

    /// <summary>The duration follows from the distance.</summary>
    public const float DefaultDuration = float.MinValue;

    const float Straight = 0.0001f;

    readonly Queue<Request> _requests = new();
    HalvoAvatarController _avatarController;
    Action? _onAvatarPositionChange;
    BattleGamePlayer _player;
    UserCoroutine? _coroutine;
    bool _busy;
    int _immediateCount, _generation;

    public BattleGamePlayerMoveController(HalvoAvatarController avatarController, BattleGamePlayer player, Action? onAvatarPositionChange)
    {
        (_avatarController, _player, _onAvatarPositionChange) = (avatarController, player, onAvatarPositionChange);
        _coroutine = player.StartUserCoroutine(CoUpdate());
    }

    public enum Type { Run = 0, Rapid = 1, Jump = 2, Immediate = 3 }

    /// <summary>Along a row is horizontal.</summary>
    public enum MoveDirection { None = 0, Vertical = 1, Horizontal = 2, Oblique = 3 }

    record struct Request(Type type, Vector3 to)
    {
        public int generation;
        public MoveDirection direction;
        public Action<Vector3>? onMoveWillStart;
        public Action? onMoveWillFinish, onMoveDidFinish;
        public bool keepDirection;
        public float duration;
    }

    public static MoveDirection GetMoveDirection(Vector3 from, Vector3 to)
    {
        var way = to - from;
        if (MathF.Abs(way.X) < Straight) return MoveDirection.Vertical;
        return MathF.Abs(way.Z) < Straight ? MoveDirection.Horizontal : MoveDirection.Oblique;
    }

    /// <summary>Also while moves wait for their turn.</summary>
    public bool IsMoving() => _busy;

    public void Move(int toX, int toY, float duration, bool keepDirection, Action? onMoveDidFinish) =>
        Run(BattleUtil.ToWorldPosition(toX, toY), duration, keepDirection, onMoveDidFinish);

    public void Run(Vector3 to, float duration, bool keepDirection, Action? onMoveDidFinish) =>
        Enqueue(new Request(Type.Run, to) { duration = duration, keepDirection = keepDirection, onMoveDidFinish = onMoveDidFinish });

    /// <summary>A dash along the row, else a jump.</summary>
    public void MoveForBattle(int toX, int toY, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish)
    {
        var to = BattleUtil.ToWorldPosition(toX, toY);
        MoveForBattle(to, GetMoveDirection(_avatarController.Placement.LocalPosition, to), onMoveWillStart, onMoveWillFinish, onMoveDidFinish);
    }

    public void MoveForBattle(Vector3 to, MoveDirection moveDirection, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish)
    {
        BaseScene.PlaySe("se_move");
        if (moveDirection is MoveDirection.Vertical or MoveDirection.Oblique) Jump(to, moveDirection, onMoveWillStart, onMoveWillFinish, onMoveDidFinish);
        else Rapid(to, onMoveWillStart, onMoveWillFinish, onMoveDidFinish);
    }

    public void Jump(int toX, int toY, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish)
    {
        var to = BattleUtil.ToWorldPosition(toX, toY);
        Jump(to, GetMoveDirection(_avatarController.Placement.LocalPosition, to), onMoveWillStart, onMoveWillFinish, onMoveDidFinish);
    }

    public void Jump(Vector3 to, MoveDirection direction, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish) =>
        Enqueue(new Request(Type.Jump, to) { direction = direction, onMoveWillStart = onMoveWillStart, onMoveWillFinish = onMoveWillFinish, onMoveDidFinish = onMoveDidFinish });

    public void Rapid(Vector3 to, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish) =>
        Enqueue(new Request(Type.Rapid, to) { onMoveWillStart = onMoveWillStart, onMoveWillFinish = onMoveWillFinish, onMoveDidFinish = onMoveDidFinish });

    /// <summary>Whatever was asked for before is cut short.</summary>
    public void MoveImmediately(int toX, int toY)
    {
        _immediateCount++;
        Enqueue(new Request(Type.Immediate, BattleUtil.ToWorldPosition(toX, toY)));
    }

    public void SetPosition(Vector3 newPosition)
    {
        _avatarController.Placement.LocalPosition = newPosition;
        _onAvatarPositionChange?.Invoke();
    }

    /// <summary>Nothing that was asked for moves the figure any more. Whoever waits for a move is told that it is over.</summary>
    public void Cancel() => _generation++;

    /// <summary>Moves that still wait are never played, and nobody is told.</summary>
    public void Dispose()
    {
        if (_coroutine != null) _player.StopUserCoroutine(_coroutine);
        (_coroutine, _onAvatarPositionChange, _avatarController, _player) = (null, null, null!, null!);
    }

    void Enqueue(Request request)
    {
        _requests.Enqueue(request with { generation = _generation });
        _busy = true;
    }
}
