using System;
using Ardun;

namespace Halvo;

/// <summary>The adventures of the first evening.</summary>
static class TutorialStory
{
    public static void Read(int scriptId, Action onRead, Action<Exception?> onFailed)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var isRead = false;
        StorySceneUtil.FetchAdvScript(scriptId).OnCompleted((Operation<string> script) =>
        {
            wait.Dispose();
            if (!script.Success) onFailed(script.Exception);
            else TutorialStage.Open<StoryAdventureScene>(new StoryAdventureSceneParam(script.Result!, isTutorial: true, End));
        });

        // An end that is reported twice would start two stations.
        void End()
        {
            if (isRead) return;
            isRead = true;
            onRead();
        }
    }
}
