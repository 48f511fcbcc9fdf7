using System.Linq;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Social;

/// <summary>A place that was copied from the map and pasted into the chat can be opened there, and voted for.</summary>
public sealed class ChatLinkStop : Stop
{
    public override string Name => "social-link";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.Vote);
        var server = visitor.Game!.Server!;
        var own = MyUserData.Instance!.user.factionId;
        var spot = server.Developer.Run(() => server.World.WarMap.Spots.First(spot => spot.OwnerFactionId != own).SpotId);
        SNSWindow.Open(new SNSWindowParam(SNSType.FactionChat, null, true, true, null, true, "", ""), null);
        visitor.Await<SNSWindow>();
        visitor.Wait(1.5f);
        World.Find<SNSWindow>()!.Object.GetBelow<HalvoInputField>()!.Text = "次はここ！ spot:" + MasterData.spots.First(row => row.id == spot).name;
        visitor.Tap("SendButton");
        visitor.WaitUntil(static () => Visitor.IsReady("SocialYesButton"), "the way to the place");
        visitor.Wait(1);
        visitor.Picture("post");
        visitor.Tap("SocialYesButton");
        visitor.WaitUntil(static () => Visitor.IsReady("ExecuteVoteButton"), "the vote");
        visitor.Wait(1);
        visitor.Picture("spot");
        visitor.Tap("ExecuteVoteButton");
        visitor.Wait(1);
        if (Visitor.IsReady("OkButton")) visitor.Tap("OkButton");
        visitor.WaitUntil(() => server.Developer.Run(() => server.World.WarMap.Votes.Exists(vote => vote.SpotId == spot)), "the vote counts");
        visitor.Wait(1);
        visitor.Picture("voted");
        visitor.Tap("CloseSpotWindowButton");
        visitor.WaitUntil(static () => World.Find<FactionMapSpotWindow>() == null, "the chat again");
    }
}
