using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a scenario has opened is told by the next page of the menus.</summary>
static class StoryNews
{
    public static void Open(StoryUnlockPopupContentParam? news, GeneralBackButton back)
    {
        if (news == null) return;
        var guide = Managers.Get<TutorialManager>();
        if (news.gameStoryMasterData?.unlockCharacterId is { } character)
        {
            if (MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.CharaStory)) guide.charaStoryTutorialCharacterId = character;
            if (guide.charaStoryTutorialStarted) news.SetOnCloseDelegate(() => StorySceneUtil.PlayCharaStoryFirstTimeTutorial(back));
        }
        StorySceneUtil.OpenUnlockPopup(news);
    }
}
