using System.Linq;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Whoever loses a quest twice in a row is told what it was: what this quest asks for, or a word about somebody who still stands.</summary>
static class QuestHint
{
    const string OfQuest = "quest_deed", OfFoe = "quest_lost";
    const int Patience = 2;

    /// <returns>Nothing the first time, then lines that end with a break.</returns>
    public static string AfterDefeat(BattleLogic logic)
    {
        var defeats = Preferences.GetInt(PlayerPrefsKey.LOST_QUEST_ID) == logic.questId ? Preferences.GetInt(PlayerPrefsKey.LOST_QUEST_COUNT) + 1 : 1;
        Preferences.Set(PlayerPrefsKey.LOST_QUEST_ID, logic.questId);
        Preferences.Set(PlayerPrefsKey.LOST_QUEST_COUNT, defeats);
        // Some end the program at once.
        Preferences.Save();
        return defeats >= Patience && Find(logic) is { } hint ? $"{hint.words}\n\n" : "";
    }

    /// <summary>Everybody is told of by his kind, and the one who leads them last: he may fight like any kind, else it is his person that counts.</summary>
    static NpcWordsMasterData? Find(BattleLogic logic) => Word(OfQuest, logic.questId) ?? logic.enemyTeam!.GetActiveCharacters()
        .OrderBy(static foe => foe.IsBoss())
        .Select(static foe => Word(OfFoe, foe.enemyMasterId) ?? (foe.IsBoss() ? Word(OfFoe, foe.npc?.id) : null))
        .FirstOrDefault(static hint => hint != null);

    static NpcWordsMasterData? Word(string scene, long? about) => MasterData.npcwordsmasters.FirstOrDefault(row => row.sceneName == scene && row.situationNumber == about);
}
