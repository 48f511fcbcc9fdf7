namespace Halvo;

public sealed partial class BattleGamePlayer
{
    float _prevFrameZ = float.NaN;

    public void UpdatePerFrame(float deltaTime)
    {
        PerFrameUpdatable.UpdatePerFrame(_coroutineExecutor, deltaTime);
        PerFrameUpdatable.UpdatePerFrame(_avatarShadow, deltaTime);
        if (_gameMaster == null) return;
        UpdateExpirableStatePerFrame();
        // The player finds himself at any time, also while friends do something for him.
        var isActing = IsMoving() || _avatarController.isPlayingSkill && (_avatarController.referencingSkillBlock is BattleSkillBlockAttack || !_gameMaster.logic.IsSelf(character));
        var (toLeft, toRight) = (false, false);
        if (_topAvatarStatus is { } plate)
        {
            (toLeft, toRight) = (_additionalAttackToLeftState != AdditionalAttackState.Idle, _additionalAttackToRightState != AdditionalAttackState.Idle);
            plate.UpdateInvokeButtonTree(_invokeButton);
            plate.SetSmall(isInFront);
            plate.isKneeling = plate.gaugeIsDying && _gameMaster!.playerController.FindByViewPosition(_viewPosition.x, _viewPosition.y + 1) == null;
            plate.SetCramped(isCramped);
            plate.SetOpaque(isActing || isInTheWay && !plate.isSmall ? BattleTopAvatarStatus.OpaqueType.Translucent : BattleTopAvatarStatus.OpaqueType.Opaque);
            plate.SetAdditionalAttackDisplay(toLeft, toRight);
            plate.RemoveInvalidSkillIcons();
        }
        _avatarShadow?.SetAdditionalAttackMode(toLeft || toRight || _additionalAttackPerformerState != AdditionalAttackState.Idle);
        _battleEffecter.SetDrugUse(character.IsDrugUse(), _avatarController.isPlayingSkill);
        UpdateVeil(deltaTime);
        if (!onStage) return;
        if (_gameMaster.stageScene is { IsDisposed: false } stage)
        {
            _avatarController.UpdateBillboard(stage.camera3d.Placement.LocalAngles.X);
            if (_avatarFire is { Object.Active: true }) PerFrameUpdatable.UpdatePerFrame(_avatarFire, deltaTime);
        }
        UpdateSortingOrder();
    }

    /// <summary>The nearer covers the farther; who performs a skill may stand out.</summary>
    void UpdateSortingOrder()
    {
        var z = _avatarController.Placement.Position.Z;
        if (z == _prevFrameZ && _avatarController.isAboveSortingOrder == null) return;
        _prevFrameZ = z;
        var order = BattleStage.CalcBillboardSortingOrder(z, _avatarController.isAboveSortingOrder == true ? BattleStage.SortingOrderOffset.SkillPerformer : 0);
        _avatarController.sortingOrder = order;
        _avatarFire?.SetSortingOrder(order + BattleStage.SortingOrderOffset.AvatarFire);
    }
}
