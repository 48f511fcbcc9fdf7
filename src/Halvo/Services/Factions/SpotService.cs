/*
 * Reads spots, enhances them with rubies and handles the executive vote. Info and InfoForChat take
 * a spot id, while Enhance and ExecutiveVote take a season spot id. Both kinds are int, so the
 * compiler does not catch one passed for the other.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>The spots of the map. A season spot id names a spot's state in this season.</summary>
public sealed class SpotService : HalvoServiceBase<SpotService.Api>
{
    public enum Api { Info, Enhance, ListForExecutiveVote, ExecutiveVote, InfoForChat }

    public Operation<SpotInfoResponse> Info(int spotId, CancellationToken? cancellationToken = null) =>
        Get<SpotInfoResponse>(Api.Info, "api/spot/info", cancellationToken, ("spot_id", spotId));

    /// <summary>
    /// The season spot id comes first and the rubies second; swapped arguments would still compile.
    /// </summary>
    public Operation<SpotEnhanceResponse> Enhance(int seasonSpotId, int ruby, CancellationToken? cancellationToken = null) =>
        Post<SpotEnhanceResponse>(Api.Enhance, "api/spot/enhance", new EnhanceRequest(seasonSpotId, ruby), cancellationToken);

    /// <summary>
    /// Takes no arguments; ExecutiveVote then sends the vote for one season spot.
    /// </summary>
    public Operation<SpotListForExecutiveVoteResponse> ListForExecutiveVote(CancellationToken? cancellationToken = null) =>
        Get<SpotListForExecutiveVoteResponse>(Api.ListForExecutiveVote, "api/spot/list_for_executive_vote", cancellationToken);

    public Operation<SpotExecutiveVoteResponse> ExecutiveVote(int seasonSpotId, CancellationToken? cancellationToken = null) =>
        Post<SpotExecutiveVoteResponse>(Api.ExecutiveVote, "api/spot/executive_vote", new ExecutiveVoteRequest(seasonSpotId), cancellationToken);

    /// <summary>
    /// Reads by Post with a record, unlike Info, which sends the same spot id as a pair by Get.
    /// </summary>
    public Operation<SpotInfoForChatResponse> InfoForChat(int spotId, CancellationToken? cancellationToken = null) =>
        Post<SpotInfoForChatResponse>(Api.InfoForChat, "api/spot/info_for_chat", new InfoForChatRequest(spotId), cancellationToken);

    public sealed record EnhanceRequest(int seasonSpotId, int ruby) : SessionRequest;

    public sealed record ExecutiveVoteRequest(int seasonSpotId) : SessionRequest;

    public sealed record InfoForChatRequest(int spotId) : SessionRequest;
}
