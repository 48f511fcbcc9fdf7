/*
 * Holds the conditions for a skill and lets each button change one of them. A handler makes a
 * changed copy of modeData and gives it to ChangeModeTo, which drops equal data, stores anything
 * else and goes on to ReloadData. There the labels and lamps are redrawn before onSkillModeChanged
 * is called. OnStart draws the first state without calling anybody.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>The buttons that change the conditions. Those that are on are green.</summary>
public sealed class DebugSkillModeController : Component, IUiComponent
{
    static readonly Color32 onColor = new(0, 128, 0), offColor = new(0, 0, 0, 160);

    /// <summary>In the order of the lamps: targets, near, cover, knock back, knock out, helpers, reduced, strength, what flies, camera.</summary>
    [Layout] Text[] labels = [];

    [Layout] Image[] images = [];

    /// <summary>Setting it changes neither buttons nor the stage.</summary>
    public DebugSkillDeformationData modeData { get; set; } = new(4, 1, 3, 1);

    public Action<DebugSkillDeformationData>? onSkillModeChanged { get; set; }

    public void ChangeModeTo(DebugSkillDeformationData data)
    {
        // Equality covers all fields of the record struct, the two positions included.
        if (data.isEqual(modeData)) return;
        modeData = data;
        ReloadData();
    }

    /// <summary>
    /// Calls the callback even when nothing has changed, unlike ChangeModeTo.
    /// </summary>
    public void ReloadData()
    {
        RefreshLayout(modeData);
        onSkillModeChanged?.Invoke(modeData);
    }

    /// <summary>
    /// Goes round Single, Multiple and Zero: from Zero, (2 + 1) % 3 is 0, which is Single again.
    /// This relies on enum values that run from 0 without gaps, and the divisor must grow with
    /// them.
    /// </summary>
    [Layout] public void OnClickTargetModeButton() => ChangeModeTo(modeData with { targetMode = (DebugSkillDeformationData.TargetMode)(((int)modeData.targetMode + 1) % 3) });

    /// <summary>
    /// From Hard, (3 + 1) % 4 is 0, which is None. The first click leads from Light to Middle.
    /// </summary>
    [Layout] public void OnClickSkillValueButton() => ChangeModeTo(modeData with { skillValueMode = (DebugSkillDeformationData.SkillValueMode)(((int)modeData.skillValueMode + 1) % 4) });

    /// <summary>
    /// Does not follow the numbers of the enum: None, All, Number, Effect and back to None.
    /// </summary>
    [Layout]
    public void OnClickFlyObjectSwitch() => ChangeModeTo(modeData with
    {
        flyObjectMode = modeData.flyObjectMode switch
        {
            DebugSkillDeformationData.FlyObjectMode.None => DebugSkillDeformationData.FlyObjectMode.All,
            DebugSkillDeformationData.FlyObjectMode.All => DebugSkillDeformationData.FlyObjectMode.Number,
            DebugSkillDeformationData.FlyObjectMode.Number => DebugSkillDeformationData.FlyObjectMode.Effect,
            _ => DebugSkillDeformationData.FlyObjectMode.None,
        },
    });

    [Layout] public void OnClickCamerShakeSwitch() => ChangeModeTo(modeData with { isCameraShake = !modeData.isCameraShake });

    [Layout] public void OnClickNearFarButton() => ChangeModeTo(modeData with { nearToTarget = !modeData.nearToTarget });

    [Layout] public void OnClickCoverButton() => ChangeModeTo(modeData with { cover = !modeData.cover });

    [Layout] public void OnClickKnockBackButton() => ChangeModeTo(modeData with { knockBack = !modeData.knockBack });

    [Layout] public void OnClickKnockOutButton() => ChangeModeTo(modeData with { KnockOut = !modeData.KnockOut });

    [Layout] public void OnClickAdditionalAttackButton() => ChangeModeTo(modeData with { additionalAttack = !modeData.additionalAttack });

    [Layout] public void OnClickDamageReducedButton() => ChangeModeTo(modeData with { damageReduced = !modeData.damageReduced });

    /// <summary>
    /// Up is the smaller y.
    /// </summary>
    [Layout] public void OnClickUpButton() => Move(0, -1);

    [Layout] public void OnClickDownButton() => Move(0, 1);

    [Layout] public void OnClickLeftButton() => Move(-1, 0);

    [Layout] public void OnClickRightButton() => Move(1, 0);

    protected override void OnStart() => RefreshLayout(modeData);

    void Move(int x, int y)
    {
        // The property returns a copy of the struct. Calling SetPerformerPosition on modeData
        // itself would change only a temporary, so the copy is changed here and handed on. The
        // target stays: from (4, 1) the right button gives (5, 1).
        var data = modeData;
        data.SetPerformerPosition(data.performerPosition.x + x, data.performerPosition.y + y);
        ChangeModeTo(data);
    }

    void RefreshLayout(DebugSkillDeformationData data)
    {
        // Zero reads as "oneself", because the stage then gives the skill no targets.
        labels[0].Value = data.targetMode switch
        {
            DebugSkillDeformationData.TargetMode.Single => "単体",
            DebugSkillDeformationData.TargetMode.Multiple => "複数",
            _ => "自分",
        };
        labels[7].Value = data.skillValueMode switch
        {
            DebugSkillDeformationData.SkillValueMode.None => "威力なし",
            DebugSkillDeformationData.SkillValueMode.Light => "威力小",
            DebugSkillDeformationData.SkillValueMode.Middle => "威力中",
            _ => "威力大",
        };
        labels[8].Value = data.flyObjectMode switch
        {
            DebugSkillDeformationData.FlyObjectMode.None => "フライ\n(OFF)",
            DebugSkillDeformationData.FlyObjectMode.Number => "フライ数字",
            DebugSkillDeformationData.FlyObjectMode.Effect => "フライ効果",
            _ => "フライ\n(ON)",
        };
        labels[9].Value = data.isCameraShake ? "カメラ揺れ\n(ON)" : "カメラ揺れ\n(OFF)";
        // The place in this span is the index into images, so both need the same order, and images
        // needs at least ten entries. The first lamp stays dark in each target mode. Strength and
        // flying count as on for anything but None.
        ReadOnlySpan<bool> lamps = [false, data.nearToTarget, data.cover, data.knockBack, data.KnockOut, data.additionalAttack, data.damageReduced,
            data.skillValueMode != DebugSkillDeformationData.SkillValueMode.None, data.flyObjectMode != DebugSkillDeformationData.FlyObjectMode.None, data.isCameraShake];
        for (var i = 0; i < lamps.Length; i++) images[i].Color = lamps[i] ? onColor : offColor;
    }
}
