using Halvo;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>From the house to the schedule and back, and to the list of a ranking.</summary>
public sealed class WaysStop : Stop
{
    public override string Name => "factions-ranks";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.TalkDetail);
        visitor.Look("SeasonButton", "SeasonScheduleButton", "season");
        visitor.Look("SeasonScheduleButton", "PrevPhaseButton", "schedule");
        visitor.Leave("SeasonScheduleButton");
        visitor.Leave("ScoreRankingButton");
        visitor.Look("ScoreRankingButton", "RankListButton", "rows");
        visitor.Look("RankListButton", null, "list");
        visitor.Tap("RankingCloseButton");
        visitor.WaitUntil(() => !Visitor.IsShieldUp() && Visitor.IsReady("RankListButton"), "the ranks");
        visitor.Wait(1);
        visitor.Leave("TalkRubyButton");
        visitor.Look("TalkRubyButton", "MapButton", "talk");
        visitor.Look("MapButton", "MapScheduleButton", "map");
        visitor.Look("MapScheduleButton", "SeasonDetailButton", "bills");
        visitor.Look("SeasonDetailButton", "SeasonHelpButton", "detail");
        visitor.Tap("SeasonHelpButton");
        visitor.Await<HelpTopScene>();
        visitor.Wait(1);
        visitor.Leave("SeasonHelpButton");
    }
}
