using System;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Battle;

/// <summary>The first quests after the lessons, for somebody who looks at the board, reads a card and thinks before each deed: two to four minutes each.</summary>
public sealed class PaceStop : Stop
{
    const float Thinks = 3, Reads = 4;

    public override string Name => "battle-pace";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        BattleWays.SkipLessons();
        visitor.Game!.Server!.Developer.Lend(MyUserData.Instance!.user.id, new Loan { Level = 1 });
        foreach (var quest in new[] { 201, 202 })
        {
            visitor.EnterQuest(quest);
            var began = Time.Now;
            visitor.WaitUntil(() => Thumb.Battle != null || World.Find<BattlePveStart>() is { Object.ActiveInHierarchy: true }, "the start", 60);
            visitor.Wait(Reads);
            var thumb = new Thumb(visitor) { Thinks = Thinks };
            thumb.PassPages();
            visitor.WaitUntil(() => Thumb.Battle != null, "the battle", 60);
            thumb.Play(deed => Console.WriteLine("  " + deed));
            var took = Time.Now - began;
            Console.WriteLine($"quest {quest}: {took:0} s");
            if (took is < 110 or > 240) throw new TourException($"quest {quest} takes {took:0} s");
            visitor.LeaveBattle();
        }
    }
}
