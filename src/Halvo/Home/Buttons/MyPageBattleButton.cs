using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Leads to the war of the factions; its state is fetched on the way.</summary>
public sealed class MyPageBattleButton : MyPageButtonBase
{
    FactionTopInfoResponse? topInfoResponse;

    protected override void OnClickButtonAnimationComplete() => comicTransition.Transition<FactionTopScene>(FetchBattleTopInfo, GetTopInfoResponse);

    Operation FetchBattleTopInfo()
    {
        topInfoResponse = null;
        var fetch = Services.Get<FactionService>().TopInfo();
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success) topInfoResponse = fetch.Result;
        });
        return fetch;
    }

    FactionTopInfoResponse? GetTopInfoResponse() => topInfoResponse;
}
