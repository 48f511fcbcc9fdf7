using System;
using System.Linq;
using Halvo.Server;

namespace Tour.Stops.Battle;

/// <summary>The last quest of the story by taps alone: three waves, a boss who calls for help and rages, the result.</summary>
public sealed class BossStop : Stop
{
    public override string Name => "battle-boss";

    public override void Run(Visitor visitor)
    {
        // At the level of a new player the boss wins now and then.
        visitor.StartQuest(303, new Loan { Level = 20 });
        visitor.WaitUntil(() => Thumb.Battle != null, "the board");
        visitor.Picture("start");
        var wave = 1;
        new Thumb(visitor).Play(deed =>
        {
            Console.WriteLine(deed);
            var logic = Thumb.Battle!.logic;
            if (logic.currentWaveNumber > wave) visitor.Picture($"wave{wave = logic.currentWaveNumber}");
            if (logic.bosses.Any(static boss => boss.isBuchikire)) visitor.Picture("rage");
        });
        visitor.Wait(3);
        visitor.Picture("victory");
        visitor.LeaveBattle();
    }
}
