/*
 * Links a character's scenario to its episode and puts scenarios in story order. The link is the
 * shared series id, not the episode's own id, and the episode found is kept in the row. Title and
 * last-scenario check both go through it and throw when no episode has the series.
 */
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>A scenario of a character's own story. They are ordered by series and number.</summary>
public class CharacterStoryMasterData : StoryMasterRow<CharacterStoryMasterData>
{
    public int characterStoryEpisodeSeriesId { get; set; }

    private CharacterStoryEpisodeMasterData? _characterStoryEpisodeMasterData;

    /// <summary>
    /// Takes the last episode row with this series id. A miss is not kept, so the next read
    /// searches again.
    /// </summary>
    public CharacterStoryEpisodeMasterData? characterStoryEpisodeMasterData => _characterStoryEpisodeMasterData ??=
        MasterData.characterstoryepisodemasters.LastOrDefault(row => row.characterStoryEpisodeSeriesId == characterStoryEpisodeSeriesId);

    public override string episodeTitle => characterStoryEpisodeMasterData!.title;

    /// <summary>
    /// Compares instances, so it holds for the row that sits in the master table, not for a copy
    /// with equal values.
    /// </summary>
    public bool isLastInEpisode => ReferenceEquals(this, characterStoryEpisodeMasterData!.lastScenarioData);

    public static bool operator <(CharacterStoryMasterData a, CharacterStoryMasterData b) => a.Place.CompareTo(b.Place) < 0;
    public static bool operator >(CharacterStoryMasterData a, CharacterStoryMasterData b) => a.Place.CompareTo(b.Place) > 0;
    public static bool operator <=(CharacterStoryMasterData a, CharacterStoryMasterData b) => a.Place.CompareTo(b.Place) <= 0;
    public static bool operator >=(CharacterStoryMasterData a, CharacterStoryMasterData b) => a.Place.CompareTo(b.Place) >= 0;

    /// <summary>
    /// Series decides first, then number: (3, 9) comes before (4, 1), and (4, 1) before (4, 2).
    /// </summary>
    private (int, int) Place => (characterStoryEpisodeSeriesId, scenarioNumber);

    protected override IStoryChallengeMasterData? FindChallenge(int? challengeId) => CharacterStoryChallengeMasterData.Get(challengeId);
}
