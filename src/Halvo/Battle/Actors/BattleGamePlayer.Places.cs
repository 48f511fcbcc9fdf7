using System;
using System.Numerics;

namespace Halvo;

/// <summary>Cells, the way between them, and where he looks.</summary>
public sealed partial class BattleGamePlayer
{
    /// <summary>The duration follows from the distance.</summary>
    public const float DefaultMoveDuration = BattleGamePlayerMoveController.DefaultDuration;

    public bool IsMoving() => _moveController.IsMoving();

    /// <summary>Walks, looking ahead.</summary>
    public void Move(int toX, int toY, Action? onMoveDidFinish) => Move(toX, toY, DefaultMoveDuration, false, onMoveDidFinish);

    public void Move(int toX, int toY, float duration, bool keepDirection, Action? onMoveDidFinish)
    {
        SetViewPosition(toX, toY);
        _moveController.Move(toX, toY, duration, keepDirection, onMoveDidFinish);
    }

    public void MoveImmediately(int toX, int toY)
    {
        SetViewPosition(toX, toY);
        _moveController.MoveImmediately(toX, toY);
    }

    public void MoveImmediately(IntVector2 to) => MoveImmediately(to.x, to.y);

    public void MoveForBattle(int toX, int toY, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish)
    {
        SetViewPosition(toX, toY);
        _moveController.MoveForBattle(toX, toY, onMoveWillStart, onMoveWillFinish, onMoveDidFinish);
    }

    public void Jump(int toX, int toY, Action<Vector3>? onMoveWillStart, Action? onMoveWillFinish, Action? onMoveDidFinish)
    {
        SetViewPosition(toX, toY);
        _moveController.Jump(toX, toY, onMoveWillStart, onMoveWillFinish, onMoveDidFinish);
    }

    /// <summary>Whoever moves the figure himself tells where it stands.</summary>
    public void SetViewPosition(int x, int y) => _viewPosition = new IntVector2(x, y);

    public void SetViewPosition(IntVector2 position) => _viewPosition = position;

    public void ResetViewPosition() => _viewPosition = UnsetCell;

    /// <summary>The figure leaves the board for a panel of the interface.</summary>
    public void SetAvatarOnUi(Vector3 screenPosition, float scale, int sortingOrder, bool directionIsLeft, bool clearAllAbnormalStatus)
    {
        _avatarController.SetOnUi(screenPosition, scale, sortingOrder, directionIsLeft);
        _avatarController.isDistant = false;
        ResetViewPosition();
        onStage = false;
        _avatarController.Object.Active = true;
        if (clearAllAbnormalStatus) ClearAllAbnormalStatus();
    }

    /// <summary>Goes along with a panel that slides. Whoever is back on the board walks there already.</summary>
    public void SetAvatarPositionOnUi(Vector3 screenPosition)
    {
        if (!onStage) _avatarController.SetPositionOnUi(screenPosition);
    }

    /// <summary>Back from the panel; the caller puts him on a cell.</summary>
    public void SetAvatarOnStage()
    {
        if (onStage) return;
        onStage = true;
        _avatarController.isDistant = true;
        _avatarController.Placement.LocalScale = defaultScale;
        _avatarController.PutOutsideScreen();
    }

    /// <summary>The own side stands on the left, however the board is mirrored.</summary>
    public void LookForward()
    {
        if (_gameMaster!.logic.IsAlly(character)) _avatarController.SetDirectionRight();
        else _avatarController.SetDirectionLeft();
    }

    public void LookCenter() => LookFromCell(BattleUtil.ToWorldPosition(_gameMaster!.stageSizeX * 0.5f, _gameMaster.stageSizeY * 0.5f));

    public void LookClosestEnemy()
    {
        var (closest, nearest) = ((BattleGamePlayer?)null, int.MaxValue);
        foreach (var other in _gameMaster!.playerController.players)
        {
            if (other.character.id == character.id || other.character.team.orderSequence == character.team.orderSequence || other.isKnockedOut) continue;
            var (x, y) = (other._viewPosition.x - _viewPosition.x, other._viewPosition.y - _viewPosition.y);
            if (x * x + y * y < nearest) (closest, nearest) = (other, x * x + y * y);
        }
        if (closest != null) LookFromCell(BattleUtil.ToWorldPosition(closest._viewPosition.x, closest._viewPosition.y));
    }

    /// <summary>The figure may still be on its way there.</summary>
    void LookFromCell(Vector3 to) => _avatarController.LookAt(BattleUtil.ToWorldPosition(_viewPosition.x, _viewPosition.y), to);
}
