using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour.Stops.Home;

namespace Tour.Stops.Rankings;

/// <summary>The rankings of the war, and what they pay.</summary>
public sealed class RankingStop : Stop
{
    public override string Name => "ranking";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var scenes = Managers.Get<SceneManager>();
        FactionTopInfoResponse? info = null;
        var call = Services.Get<FactionService>().TopInfo();
        call.OnCompleted(_ => info = call.Result);
        visitor.WaitUntil(() => info != null, "the war");
        RankingListPopupScene.Open(scenes, RankingListPopupScene.ListType.Around, RankingListPopupScene.TabType.Weekly, 1, info);
        visitor.Await<RankingListPopupScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("week");
        // A wheel has no finger that lets go.
        var list = World.Find<RankingList>()!;
        var before = list.itemsData[^1].data.rank;
        for (var i = 0; i < 40; i++)
        {
            visitor.Host.Pointer.Wheel(670, 300, -3);
            visitor.Wait(0.1f);
        }
        visitor.WaitUntil(() => list.itemsData[^1].data.rank > before, "the places below");
        visitor.Tap("MeritRankTab");
        visitor.WaitForScreen();
        visitor.Drag(670, 200, 670, 560);
        visitor.WaitForScreen();
        visitor.Picture("pulled");
        visitor.Tap(670, 300);
        visitor.Await<GeneralUserProfilePopupScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("profile");
        visitor.Tap("ProfileFriendButton");
        visitor.Wait(0.5f);
        visitor.Tap("ProfileCloseButton");
        visitor.Tap("TeamRankTab");
        visitor.WaitForScreen();
        visitor.Tap(670, 300);
        visitor.Await<GeneralTeamProfilePopupScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("team");
        visitor.Tap("TeamProfileCloseButton");
        visitor.Tap("RankingCloseButton");
        WeeklyRewardPopupScene.Open(scenes);
        visitor.Await<WeeklyRewardPopupScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("prizes");
        visitor.Tap("RewardCloseButton");
        visitor.Wait(0.5f);
        MeritRewardPopupScene.Open(scenes, info!.factionRankings, info.season.id);
        visitor.Await<MeritRewardPopupScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
    }
}
