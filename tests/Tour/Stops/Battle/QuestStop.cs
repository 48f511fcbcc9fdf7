using System;
using Tour.Stops.Story;

namespace Tour.Stops.Battle;

/// <summary>A whole quest by taps alone, and on into the next one.</summary>
public sealed class QuestStop : Stop
{
    public override string Name => "battle-quest";

    public override void Run(Visitor visitor)
    {
        visitor.StartQuest(201);
        visitor.WaitUntil(() => Thumb.Battle != null, "the board");
        visitor.PassOpening();
        new Thumb(visitor).Play(Console.WriteLine);
        visitor.PassResult("NextButton");
        visitor.PassAdventure();
        visitor.PassOpening();
        visitor.WaitUntil(() => Thumb.Battle is { logic: { } logic } && logic.IsInMyOrderTime(), "the next quest", 40);
    }
}
