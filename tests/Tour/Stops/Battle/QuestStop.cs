using System;

namespace Tour.Stops.Battle;

/// <summary>A whole quest by taps alone.</summary>
public sealed class QuestStop : Stop
{
    public override string Name => "battle-quest";

    public override void Run(Visitor visitor)
    {
        visitor.StartQuest(201);
        visitor.WaitUntil(() => Thumb.Battle != null, "the board");
        new Thumb(visitor).Play(Console.WriteLine, 200);
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the result", 30);
    }
}
