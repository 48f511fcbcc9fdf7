using Halvo.Models.Data;

namespace Halvo;

public static partial class StorySceneUtil
{
    /// <summary>The scenario that a quest belongs to.</summary>
    public static IStoryMasterData? FindStoryByQuestId(int questId)
    {
        FindStoryByQuestId(out var game, out var character, out var events, out var faction, questId);
        return (IStoryMasterData?)game ?? (IStoryMasterData?)character ?? (IStoryMasterData?)events ?? faction;
    }

    /// <summary>At most one of them is found.</summary>
    public static void FindStoryByQuestId(out GameStoryMasterData? game, out CharacterStoryMasterData? character, out EventStoryMasterData? events, out FactionStoryMasterData? faction, int questId)
    {
        game = GameStoryMasterData.FindByQuestId(questId);
        character = game == null ? CharacterStoryMasterData.FindByQuestId(questId) : null;
        events = game == null && character == null ? EventStoryMasterData.FindByQuestId(questId) : null;
        faction = game == null && character == null && events == null ? FactionStoryMasterData.FindByQuestId(questId) : null;
    }
}
