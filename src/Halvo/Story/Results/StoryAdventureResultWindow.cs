using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The end of a scenario that is only read: to be continued, what reading has brought, and back to the menus.</summary>
public sealed class StoryAdventureResultWindow : SceneRoot
{
    /// <summary>Of the cover, as soon as all is black: lanterns, questions and errors are seen over it.</summary>
    const int UnderPopups = 290;

    [Layout] CompositionView toBeContinued = null!;
    [Layout] StoryAdventureBoard board = null!;
    [Layout] Canvas cover = null!;
    [Layout] HalvoTransitionFire transition = null!;

    StoryAdventureResultWindowParam param = null!;
    bool isLeaving;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (StoryAdventureResultWindowParam)sceneParam;
    }

    public override void StartScene()
    {
        base.StartScene();
        toBeContinued.Play(() =>
        {
            // The first evening is told without interruptions. Its last black stays until the flames have covered it.
            if (param.story.firstChallengeData == null || !TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete)) OnClickOkButton();
            else
            {
                toBeContinued.Object.Active = false;
                board.Show(param.story, param.completeAdvResponse.isAdvFirstTimeCleared);
            }
        });
    }

    /// <summary>There is only one way on.</summary>
    public override bool TryClose() => true;

    [Layout]
    void OnClickOkButton()
    {
        if (isLeaving) return;
        isLeaving = true;
        transition.Burn(() =>
        {
            cover.Order = UnderPopups;
            GoOn();
        });
    }

    void GoOn()
    {
        if (param.story is GameStoryMasterData && !TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete)) GoOnWithTutorial();
        else StorySceneUtil.ChangeSceneAfter(param.story, isCleared: true, param.completeAdvResponse.isAdvFirstTimeCleared);
    }

    void GoOnWithTutorial()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var isNext = param.nextProgress == TutorialUtil.ArenaStart && !guide.hasSkippedTutorial;
        var update = isNext ? TutorialUtil.Clear(param.nextProgress) : Services.Get<UserService>().Userinfo();
        update.OnCompleted(_ =>
        {
            wait.Dispose();
            guide.progressWindow.Show(param.nextProgress).OnCompleted(_ => sceneManager.ChangeScene<MyPageScene>());
        });
    }
}

/// <param name="nextProgress">The step of the tutorial that follows; 0 outside it.</param>
public sealed record StoryAdventureResultWindowParam(IStoryMasterData story, CompleteAdvResponse completeAdvResponse, int nextProgress);
