/*
 * Reads the challenge information of a story and reports a story part as completed. Both methods
 * take four nullable ids, one for each kind of story, and pass them on without checking how many
 * are set.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class StoryService : HalvoServiceBase<StoryService.Api>
{
    public enum Api { ChallengeInfo, CompleteAdv }

    /// <summary>One of the four ids names the episodes or the character, the others stay empty.</summary>
    public Operation<ChallengeInfoResponse> ChallengeInfo(
        int? gameStoryEpisodeMasterId, int? characterMasterId, int? eventStoryEpisodeMasterId, int? factionStoryEpisodeMasterId,
        CancellationToken? cancellationToken = null) =>
        Get<ChallengeInfoResponse>(Api.ChallengeInfo, "api/story/challenge_info", cancellationToken,
            ("game_story_episode_master_id", gameStoryEpisodeMasterId), ("character_master_id", characterMasterId),
            ("event_story_episode_master_id", eventStoryEpisodeMasterId), ("faction_story_episode_master_id", factionStoryEpisodeMasterId));

    /// <summary>
    /// Expects ids of stories, while ChallengeInfo takes ids of episodes or of a character. They
    /// are all int?, so a mix-up compiles.
    /// </summary>
    public Operation<CompleteAdvResponse> CompleteAdv(
        int? gameStoryMasterId, int? characterStoryMasterId, int? eventStoryMasterId, int? factionStoryMasterId,
        CancellationToken? cancellationToken = null) =>
        Post<CompleteAdvResponse>(
            Api.CompleteAdv, "api/story/complete_adv",
            new CompleteAdvRequest(gameStoryMasterId, characterStoryMasterId, eventStoryMasterId, factionStoryMasterId),
            cancellationToken);

    /// <summary>
    /// Four parameters of one type are filled by position, so their order must match the call in
    /// CompleteAdv.
    /// </summary>
    public sealed record CompleteAdvRequest(
        int? gameStoryMasterId, int? characterStoryMasterId, int? eventStoryMasterId, int? factionStoryMasterId) : SessionRequest;
}
