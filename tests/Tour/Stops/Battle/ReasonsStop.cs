using System;
using System.Linq;
using Engine;
using Halvo;
using Tour.Battles;

namespace Tour.Stops.Battle;

/// <summary>Buttons of a battle that cannot do their work say why, once for each hasty finger. The last seconds lie on the ground.</summary>
public sealed class ReasonsStop : SampleStop
{
    public override string Name => "controls-reasons";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var match = new SampleMatch(visitor.Host);
        visitor.Wait(1.2f);
        visitor.WaitForLoading();
        match.Server.friendTeam!.UpdateChainGauge(40);
        Ask<BattleChainButton>("ゲージがまだ40％：チェイン");
        Ask<BattleMoveButton>("光るマスをタップ：移動");
        match.Server.Seconds = 26.5f;
        visitor.Wait(0.15f);
        visitor.Picture("seconds");
        match.SetTurn(ours: false);
        Ask<BattleMoveButton>("味方のターン待ち：移動");
        Ask<BattleSkillCard>("味方のターン待ち：");

        void Ask<T>(string reason) where T : Component
        {
            var pixel = BaseScene.instance!.camera2d.WorldToScreen(World.Find<T>()!.Placement.Position);
            for (var i = 0; i < 3; i++) visitor.Tap(pixel.X, pixel.Y);
            visitor.WaitUntil(() => Ticker.StartsWith(reason, StringComparison.Ordinal), $"\"{reason}\"", 5);
            visitor.Wait(0.3f);
            visitor.Picture(typeof(T).Name);
            visitor.WaitUntil(static () => Ticker.Length == 0, "the end of the line: it was said more than once", 4);
        }
    }

    static string Ticker => World.Find<BattleSkillEffectLog>()!.Object.GetAllBelow<Text>().First().Value;
}
