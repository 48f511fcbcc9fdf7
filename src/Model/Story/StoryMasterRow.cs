/*
 * Gives the scenario tables their common fields and lookups. The same properties serve both
 * StoryMaster, with its raw challenge ids, and IStoryMasterData, with the goals found. A subclass
 * supplies its episode title and, through FindChallenge, the table in which its goals are kept.
 * TRow is the subclass itself, so that the static search runs over that subclass's own table and
 * returns its type.
 */
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>The stored fields of a scenario of any kind.</summary>
public interface StoryMaster
{
    Story.Type type { get; }
    int? questId { get; }
    int? adventureScriptId { get; }
    int scenarioNumber { get; }
    string title { get; }
    int? firstChallengeMasterId { get; }
    int? secondChallengeMasterId { get; }
    int? thirdChallengeMasterId { get; }
    int? completeChallengeMasterId { get; }
    Story.EnemyType? enemyType { get; }
}

/// <summary>A scenario. Its ids grow along the story: everything below the last unlocked one counts as cleared.</summary>
public abstract class StoryMasterRow<TRow> : MasterRow<TRow>, StoryMaster, IStoryMasterData where TRow : StoryMasterRow<TRow>
{
    public Story.Type type { get; set; }
    public int? questId { get; set; }
    public int? adventureScriptId { get; set; }
    public int scenarioNumber { get; set; }
    public string title { get; set; }
    public int? firstChallengeMasterId { get; set; }
    public int? secondChallengeMasterId { get; set; }
    public int? thirdChallengeMasterId { get; set; }
    public int? completeChallengeMasterId { get; set; }
    public Story.EnemyType? enemyType { get; set; }

    public abstract string episodeTitle { get; }

    /// <summary>
    /// The four goals are looked up on each read through the subclass; a goal id may be null, and
    /// so may the result.
    /// </summary>
    public IStoryChallengeMasterData? firstChallengeData => FindChallenge(firstChallengeMasterId);
    public IStoryChallengeMasterData? secondChallengeData => FindChallenge(secondChallengeMasterId);
    public IStoryChallengeMasterData? thirdChallengeData => FindChallenge(thirdChallengeMasterId);
    public IStoryChallengeMasterData? completeChallengeData => FindChallenge(completeChallengeMasterId);

    /// <summary>
    /// A kind of story without a tutorial inherits this answer; GameStoryMasterData overrides it.
    /// </summary>
    public virtual bool IsTutorial() => false;

    /// <summary>Of several scenarios with the quest the last.</summary>
    public static TRow? FindByQuestId(int questId) => MasterData.Table<TRow>().LastOrDefault(row => row.questId == questId);

    /// <summary>
    /// Must search the challenge table of the subclass's own kind, as the ids are handed over
    /// without the kind of story, and must accept null.
    /// </summary>
    protected abstract IStoryChallengeMasterData? FindChallenge(int? challengeId);
}
