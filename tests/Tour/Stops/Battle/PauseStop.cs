using System;
using System.Linq;
using System.Threading;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;

namespace Tour.Stops.Battle;

/// <summary>The server tells only after the quest has begun which of its goals have been reached. The pause menu knows them all the same.</summary>
public sealed class PauseStop : Stop
{
    const int Quest = 201;

    public override string Name => "battle-pause";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        BattleWays.SkipLessons();
        var developer = visitor.Game!.Server!.Developer;
        developer.Story(GameStoryMasterData.FindByQuestId(Quest)!.id);
        var hasBegun = new ManualResetEventSlim();
        developer.Called += path =>
        {
            if (path == "story/challenge_info") hasBegun.Wait(TimeSpan.FromMinutes(1));
        };
        visitor.EnterQuest(Quest);
        visitor.WaitUntil(static () => World.Find<BattlePveStart>() is { Object.ActiveInHierarchy: true }, "the opening", 60);
        visitor.Wait(1);
        hasBegun.Set();
        visitor.PassOpening();
        visitor.WaitUntil(static () => Thumb.Battle is { logic: { } logic } && logic.IsInMyOrderTime(), "the player's turn", 40);
        visitor.Tap("pauseButton");
        visitor.Wait(0.5f);
        var stars = World.FindAll<BattlePauseChallenge>().Where(static goal => goal.Object.ActiveInHierarchy)
            .Select(static goal => goal.Object.GetAllBelow<Image>().First(static image => image.Object.Name == "star").Sprite!.Name).ToList();
        if (stars.Count != 3 || stars.Exists(static star => star.EndsWith("off", StringComparison.Ordinal))) throw new TourException($"The goals are \"{string.Join(' ', stars)}\".");
        Back(visitor, opens: false);

        // A lesson keeps all controls closed while it waits for something.
        var controls = World.Find<BattleControlPlayerWindow>()!;
        controls.OnUnhighlight();
        Back(visitor, opens: false);
        controls.OnHighlight();
        Back(visitor, opens: true);
    }

    static void Back(Visitor visitor, bool opens)
    {
        visitor.Host.Keys.Press(Key.Escape);
        visitor.Wait(0.5f);
        if (World.Find<BattlePauseMenu>() is { isOpen: true } != opens) throw new TourException($"The key should have {(opens ? "opened" : "closed")} the menu, or left it so.");
    }
}
