using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The way home from a screen. What is new at home is fetched while the transition covers the screen.</summary>
public class MyPageBackController : BaseScript
{
    [Inject] protected ComicTransition comicTransition = null!;

    MypageResponse? myPageResponse;

    [Layout]
    public ComicTransition OnClickBackToMyPage() => Leave<MyPageScene>();

    [Layout]
    public ComicTransition OnClickBackToMap() => Leave<MyPageMapScene>();

    ComicTransition Leave<T>() where T : SceneRoot
    {
        sceneManager.RemoveLastHistory();
        comicTransition.Transition<T>(FetchMypage, GetParam);
        return comicTransition;
    }

    Operation FetchMypage()
    {
        var fetch = MyPageScene.FetchHome();
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success) myPageResponse = fetch.Result;
        });
        return fetch;
    }

    MyPageSceneParam GetParam() => new(myPageResponse, fromHeaderBackKey: false);
}
