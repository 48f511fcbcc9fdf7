using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>At the first visit map, tribute and vote are explained; each lesson ends by taps alone and does not come again.</summary>
public sealed class LessonsStop : Stop
{
    public override string Name => "factions-lessons";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.Vote, isFirstVisit: true);
        visitor.Tap("TalkRubyButton");
        visitor.Tap("MapButton");
        Listen(visitor, "map");
        visitor.Leave("MapButton");
        visitor.Tap("DevoteButton");
        Listen(visitor, "tribute");
        visitor.Leave("MapButton");
        visitor.Leave("TalkExecutiveButton");
        visitor.Tap("TalkExecutiveButton");
        visitor.Tap("VoteButton");
        Listen(visitor, "vote");
        visitor.Leave("VoteButton");
        visitor.Tap("VoteButton");
        visitor.WaitUntil(() => Visitor.IsReady("VoteRow"), "the spots");
        visitor.Wait(2);
        if (IsSomebodyTalking) throw new TourException("the lesson comes again");
    }

    static bool IsSomebodyTalking => Visitor.Guide.isCharacterInstantiated && Visitor.Guide.character.Object.ActiveInHierarchy;

    static void Listen(Visitor visitor, string name)
    {
        visitor.WaitUntil(static () => IsSomebodyTalking, "somebody who explains");
        visitor.Wait(1.5f);
        var pictures = new List<Pixels>();
        for (var i = 0; IsSomebodyTalking; i++)
        {
            if (i == 60) throw new TourException("the lesson does not end");
            pictures.Add(visitor.Host.Capture());
            if (World.FindAll<SerifBalloon>().FirstOrDefault(static balloon => balloon.Object.ActiveInHierarchy && balloon.Object.GetAbove<TutorialCharacter>() != null) is { } words) visitor.Tap(words.Object);
            visitor.Wait(2);
            visitor.WaitForLoading(0.2f);
        }
        visitor.Sheet(name, 4, pictures, static picture => picture);
        visitor.Wait(1);
    }
}
