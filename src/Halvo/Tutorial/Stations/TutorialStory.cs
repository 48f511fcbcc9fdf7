using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The adventures of the first evening. Until there is a screen to read them, they count as read.</summary>
static class TutorialStory
{
    public static void Read(int scriptId, Action onRead, Action<Exception?> onFailed) => onRead();

    public static void ShowResult(GameStoryMasterData story, CompleteAdvResponse response, int next) => TutorialUtil.GoOnAfter(next);

    public static void RememberAutoLesson() => StoryState.Obtain().isTutorialForAutoPassed = true;

    public static void RememberPinLesson() => StoryState.Obtain().isTutorialForPinPassed = true;
}
