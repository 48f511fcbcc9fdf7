using System;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.BattleCore;

namespace Tour.Stops.Battle;

/// <summary>All that can work on a fighter, each on one of them.</summary>
public sealed class StatusStop : SampleStop
{
    static readonly (string Name, Action<BattleEffecter, BattleAvatarFire> Begin)[] states =
    [
        ("毒", (effects, _) => effects.PlayAbnormalStatusEffect(true, false, false)),
        ("やけど", (effects, _) => effects.PlayAbnormalStatusEffect(false, false, true)),
        ("回復", (effects, _) => effects.PlayAbnormalStatusEffect(false, true, false)),
        ("移動封じ", (effects, _) => effects.PlayRestraints(true, false)),
        ("ガード", (effects, _) => effects.PlayRestraints(false, true)),
        ("瀕死", (effects, _) => effects.PlayDyingBreath()),
        ("ドーピング", (effects, _) => effects.PlayDrugUse()),
        ("バースト", (_, fire) => fire.Play(BattleAvatarFire.Type.Burst)),
        ("ブチギレ", (_, fire) => fire.Play(BattleAvatarFire.Type.Buchikire)),
        ("ため", (effects, _) => effects.PlayChargeForWaitingResponse()),
        ("予告", (effects, _) => effects.PlayChargeForAttackWarning(null)),
        ("三つ", (effects, _) =>
        {
            effects.PlayAbnormalStatusEffect(true, false, true);
            effects.PlayRestraints(true, false);
        }),
    ];

    static readonly Color[] tints = [new(0.5f, 0, 0.5f, 0.3f), new(1, 0.45f, 0.1f, 0.2f), new(0, 1, 0, 0.2f)];

    public override string Name => "status";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        using var pool = new BattleEffectController();
        var arena = new Arena(visitor, 8, 5);
        int[] cast = [Cast.Ren, Cast.Gou, Cast.Momo, Cast.Shizuku];
        var fighters = states.Select((state, i) =>
        {
            var figure = Arena.Add(visitor, cast[i % 4], (i % 6 - 2.5f) * 1.2f, i / 6 * 2.2f - 1);
            if (i < tints.Length) figure.SetBlendNormalColor(tints[i]);
            var shadow = SceneObject.Instantiate<BattleAvatarShadow>(Layouts.Get("Battle/BattleAvatarShadow")!);
            shadow.Setup(figure.Placement, BattleStage.SortingOrder.AvatarShadow);
            shadow.OnSetCharacter((BattleCoreCharacter.ThemeColor)(i % 4), isBoss: state.Name == "ブチギレ");
            if (state.Name == "ブチギレ") shadow.SetBossMode();
            shadow.SetActiveState(true);
            shadow.SetAdditionalAttackMode(state.Name == "三つ");
            shadow.UpdateMoveState(i % 5 / 4f);
            var fire = SceneObject.Instantiate<BattleAvatarFire>(Layouts.Get("Battle/BattleAvatarFire")!, figure.Object);
            fire.SetSortingOrder(figure.sortingOrder + BattleStage.SortingOrderOffset.AvatarFire);
            var effects = new BattleEffecter(pool, figure);
            if (state.Name == "瀕死")
            {
                figure.isDying = true;
                figure.PlayIdleAnimation(true);
            }
            state.Begin(effects, fire);
            Caption(arena, figure.Placement.LocalPosition, state.Name);
            return (shadow, fire);
        }).ToList();
        for (var frame = 0; frame < 45; frame++)
        {
            foreach (var (shadow, fire) in fighters)
            {
                shadow.UpdatePerFrame(Time.Delta);
                fire.UpdatePerFrame(Time.Delta);
            }
            visitor.Wait(1 / 30f);
        }
        visitor.Picture();
    }

    static void Caption(Arena arena, Vector3 place, string text)
    {
        var caption = new SceneObject("Caption").Add<WorldText>();
        (caption.Value, caption.Order, caption.Size, caption.OutlineWidth) = (text, BattleStage.SortingOrder.AboveAll, 22, 7);
        caption.Placement.LocalPosition = place + new Vector3(0, 0, -0.62f);
        caption.Placement.LocalAngles = arena.Eye.Placement.LocalAngles;
    }
}
