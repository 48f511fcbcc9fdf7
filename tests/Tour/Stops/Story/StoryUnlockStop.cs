using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Kind = Halvo.StoryUnlockPopupContentType;

namespace Tour.Stops.Story;

/// <summary>What a finished scenario can unlock.</summary>
public sealed class StoryUnlockStop : SampleStop
{
    public override string Name => "unlocks";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        visitor.Show("Widgets/PopupGround");
        var stories = MasterData.characterstorymasters;
        Take(visitor, "character", new(Kind.Character, characterStoryMasterData: stories.First()));
        Take(visitor, "story", new(Kind.CharacterStory, MasterData.gamestorymasters.First(row => row.unlockCharacterId != null)));
        if (stories.FirstOrDefault(row => row.characterStoryEpisodeMasterData?.type >= CharacterStory.EpisodeType.LimitBreakCharacterFirst) is { } limit)
            Take(visitor, "limit", new(Kind.LimitBreak, characterStoryMasterData: limit));
    }

    static void Take(Visitor visitor, string name, StoryUnlockPopupContentParam param)
    {
        var isClosed = false;
        param.SetOnCloseDelegate(() => isClosed = true);
        Assets.Load<StoryUnlockPopupContent>("StoryScene/StoryUnlockPopupContent")!.Open(param);
        visitor.WaitForLoading(1);
        visitor.Picture(name);
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => isClosed, "the popup closes");
    }
}
