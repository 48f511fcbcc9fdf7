using System.Linq;
using Engine;
using Halvo;

namespace Tour.Stops.Battle;

/// <summary>What players call to each other, and the announcements of a fight, as they play.</summary>
public sealed class CallsStop : SampleStop
{
    static readonly string[] emoticons = ["Yoroshiku", "Nice", "Gomenne", "Yabai", "ComeOn", "Chance", "Otsukare", "Arigatou", "Finish", "Burst"];
    static readonly (string Name, float Seconds)[] announcements =
        [("BattleQuestClear", 2.3f), ("BattleGvgStart", 6.3f), ("BattleGvgStartCoinToss", 2), ("BattleBossBuchikireCutIn", 2), ("BattleKnockOutDisplay", 1.1f), ("BattleResultFinishAnimationPerfect", 2)];

    static readonly string[] buttons =
    [
        "MoveButtonLock", "MoveButtonLockToGo", "MoveButtonGo", "MoveButtonGoToCancel", "MoveButtonCancel", "MoveButtonStopMove",
        "ChainButtonLock", "ChainButtonLockToGo", "ChainButtonGo", "ChainButtonReady", "ChainButtonReadyToBurst", "ChainButtonBurst",
        "InvokeButtonSelectStart", "InvokeButtonSelect", "InvokeButtonSelectToAction", "InvokeButtonAction", "InvokeButtonActionEnd", "InvokeButtonSelectEnd",
    ];

    static readonly string[] marks =
    [
        "BattleApUseAeAnimation", "BattleApGainAeAnimation", "BattleApAbsorbAeAnimation", "BattleApEffApBlueThunderAeAnimation", "BattleActionStateEffect",
        "BattleActionCancelEffect", "BattleBurstChargeEffect", "BattleSkillSealBladeAnimation", "BattleSkillSealThunderAnimation", "BattleSkillCardTriggerAuraFrontAnimation",
    ];

    public override string Name => "calls";

    public override (int Width, int Height) Size => (568, 320);

    public override void Run(Visitor visitor)
    {
        var canvas = new SceneObject("Calls").Add<Canvas>();
        var ground = new SceneObject("Ground", canvas.Object).Add<Image>();
        (ground.Plain, ground.Color, ground.Rect.SizeDelta) = (true, Color.Parse("#574A86"), new(1400, 900));
        Together(visitor, canvas, "emoticons", [.. emoticons.Select(name => "EmoticonAnimation" + name)], 5, [0.15f, 0.2f, 0.25f, 0.4f, 0.5f, 1.4f]);
        Together(visitor, canvas, "buttons", [.. buttons.Select(name => "Battle" + name)], 6, [0.04f, 0.07f, 0.07f, 0.07f, 0.5f, 0.6f]);
        Together(visitor, canvas, "marks", marks, 5, [0.04f, 0.14f, 0.14f, 0.14f, 0.3f, 0.5f]);
        foreach (var (name, seconds) in announcements)
        {
            var call = Play(canvas, name);
            visitor.Sheet(name, 4, Enumerable.Repeat(seconds / 9, 8), visitor.Wait);
            call.Object.Destroy();
        }
    }

    static void Together(Visitor visitor, Canvas canvas, string title, string[] names, int columns, float[] moments)
    {
        var step = 1100f / columns;
        var calls = names.Select((name, i) =>
        {
            var call = Play(canvas, name);
            call.Rect.AnchoredPosition = new((i % columns - (columns - 1) / 2f) * step, 190 - i / columns * (title == "buttons" ? 190 : 300));
            return call;
        }).ToList();
        visitor.Sheet(title, 3, moments, visitor.Wait);
        calls.ForEach(call => call.Object.Destroy());
    }

    static AfterEffectsAnimation Play(Canvas canvas, string name)
    {
        var call = AfterEffectsAnimation.Create(Assets.Load<Composition>("Battle/" + name)!, canvas.Object);
        call.waitSoundPrefetch = false;
        call.Play(name == "BattleActionStateEffect" ? "begin" : null);
        foreach (var inner in call.Object.GetAllBelow<AfterEffectsAnimation>(inactive: false))
            if (!inner.isPlaying) throw new TourException($"{inner.name} in {name} stands still");
        return call;
    }
}
