using System;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>The numbers and words that fly over fighters, every kind over a place of its own.</summary>
public sealed class StatusNumbersStop : SampleStop
{
    public override string Name => "status-numbers";

    public override void Run(Visitor visitor)
    {
        BaseScene.Start();
        var hit = new BattleAdditionNumberIdetifier(1, 1);
        (string Name, Action<BattleFlyingObjectController> Play)[] kinds =
        [
            ("ダメージ", over => over.PlayFlyingNumber(486, false, true, false)),
            ("会心", over => over.PlayFlyingAdditionNumber(hit, 486, true, false, 1)),
            ("回復", over => over.PlayFlyingNumber(120, false, false, false)),
            ("連続攻撃", over => Hit(over, 3, 0)),
            ("追撃", over =>
            {
                over.PlayFlyingAdditionNumber(hit, 64, false, true, 1);
                over.PlayFlyingAdditionalAttackNumber(64, true);
            }),
            ("強化と数字", over =>
            {
                over.PlayFlyingText("攻撃力アップ", 0, 0.5f, true, 2 / 30f);
                over.PlayFlyingNumber(85, false, false, true);
            }),
            ("無効と残り", over =>
            {
                over.PlayFlyingTextForNullify("毒を防いだ！", 0, 0.5f, true, 2 / 30f);
                over.PlayFlyingCount(2, -50, 0.5f, true, 2 / 30f);
            }),
            ("解除", over =>
            {
                over.PlayFlyingText("防御力アップ", 0, 0.5f, false, 2 / 30f);
                over.PlayFlyingCount(0, -50, 0.5f, true, 2 / 30f);
            }),
        ];
        var canvas = new SceneObject("Numbers").Add<Canvas>();
        var ground = new SceneObject("Ground", canvas.Object).Add<Image>();
        (ground.Plain, ground.Color, ground.Rect.SizeDelta) = (true, Color.Parse("#3D336C"), new(1400, 900));
        var places = kinds.Select((kind, i) =>
        {
            var over = SceneObject.Instantiate<BattleFlyingObjectController>(Layouts.Get("Battle/BattleFlyingObjectController")!, canvas.Object);
            over.Rect.AnchoredPosition = new((i % 4 - 1.5f) * 275, i / 4 == 0 ? 150 : -130);
            kind.Play(over);
            return over;
        }).ToList();
        var gear = SceneObject.Instantiate<BattlePassiveEffectAnimationDescription>(Layouts.Get("Battle/Numbers/BattlePassiveEffectAnimationDescription")!, canvas.Object);
        gear.Rect.AnchoredPosition = new(0, -270);
        gear.Invoke(new PassiveEffectData { type = PassiveEffect.Type.NullifyDamageOverTime, count = 2 });
        gear.Invoke(new PassiveEffectData { type = PassiveEffect.Type.NullifyDraw, count = 1 });
        visitor.Sheet("numbers", 3, [0.14f, 0.17f, 0.2f, 0.3f, 0.4f, 0.5f], visitor.Wait);
        visitor.WaitUntil(() => places.TrueForAll(over => !over.IsPlaying()), "nothing flies any more", 5);

        static void Hit(BattleFlyingObjectController over, int count, int done)
        {
            over.PlayFlyingAdditionNumber(new(2, 2), 150, false, false, count);
            if (done + 1 < count) Tweens.Delay(0.3, () => Hit(over, count, done + 1));
        }
    }
}
