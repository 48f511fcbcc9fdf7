using System;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Two scenarios teach something until the player has understood it.</summary>
public static class StoryLessons
{
    public static bool IsTutorialOnlyOnce(this GameStoryMasterData story) => story.IsTutorialOnlyOnceForAuto() || story.IsTutorialOnlyOnceForPin();

    public static bool IsTutorialOnlyOnceForAuto(this GameStoryMasterData story) =>
        IsLesson(story, MasterData.Constant.TUTORIAL_FOR_AUTO_GAME_STORY_ID, state => state.isTutorialForAutoPassed);

    public static bool IsTutorialOnlyOnceForPin(this GameStoryMasterData story) =>
        IsLesson(story, MasterData.Constant.TUTORIAL_FOR_PIN_GAME_STORY_ID, state => state.isTutorialForPinPassed);

    static bool IsLesson(GameStoryMasterData story, int storyId, Func<StoryState, bool> isPassed) =>
        story.gameStoryEpisodeMasterData is not null && story.id == storyId && !isPassed(StoryState.Obtain());
}
