/*
 * Holds the calls of the arena: its top page and rankings, making, joining and leaving a room, and
 * what follows a battle. What only reads is mostly a GET with named query parameters; the rest are
 * POSTs whose arguments go into the SessionRequest records at the end. The methods keep no state,
 * so the caller must carry room and battle ids from one answer to the next call.
 */
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class ArenaService : HalvoServiceBase<ArenaService.Api>
{
    /// <summary>
    /// One value for each method below, passed along with its path. A new call needs its own value
    /// here.
    /// </summary>
    public enum Api
    {
        TopInfo, RentalCharacterInfo, CreateWithPasswordQueue, JoinQueue, JoinQueueByRental, JoinUser, RoomLeave, RoomInfo,
        BattlePostInfo, RankingTop, RankingAroundSelf, RematchAccept, RematchCancel, NoticeToFaction,
    }

    public Operation<ArenaTopInfoResponse> TopInfo(CancellationToken? cancellationToken = null) =>
        Get<ArenaTopInfoResponse>(Api.TopInfo, "api/arena/top_info", cancellationToken);

    public Operation<ArenaRentalCharacterInfoResponse> RentalCharacterInfo(CancellationToken? cancellationToken = null) =>
        Get<ArenaRentalCharacterInfoResponse>(Api.RentalCharacterInfo, "api/arena/rental_character_info", cancellationToken);

    /// <summary>
    /// Takes the player's own characters by their long ids, unlike JoinQueueByRental, which takes
    /// int master ids.
    /// </summary>
    public Operation<ArenaRoomCreateWithPasswordQueueResponse> CreateWithPasswordQueue(
        ArenaRoom.PrivacyType privacyType, IReadOnlyList<long> characterIds, CancellationToken? cancellationToken = null) =>
        Post<ArenaRoomCreateWithPasswordQueueResponse>(
            Api.CreateWithPasswordQueue, "api/arena/room/create_with_password_queue",
            new CreateWithPasswordQueueRequest(privacyType, characterIds),
            cancellationToken);

    /// <summary>
    /// Password and room id may each be null, and nothing here checks that one of them is given.
    /// HalvoShieldFilter hides "/api/room/join_queue" but compares whole paths, so this arena path
    /// is not covered by that entry.
    /// </summary>
    public Operation<ArenaRoomJoinQueueResponse> JoinQueue(
        long? password, long? arenaRoomId, IReadOnlyList<long> characterIds, CancellationToken? cancellationToken = null) =>
        Post<ArenaRoomJoinQueueResponse>(
            Api.JoinQueue, "api/arena/room/join_queue", new JoinQueueRequest(password, arenaRoomId, characterIds), cancellationToken);

    /// <summary>
    /// The counterpart of JoinQueue for borrowed characters: one rental master id and the master
    /// ids of the characters chosen from it, with neither password nor room id.
    /// </summary>
    public Operation<ArenaRoomJoinQueueByRentalResponse> JoinQueueByRental(
        int rentalMasterId, IReadOnlyList<int> rentalCharacterMasterIds, CancellationToken? cancellationToken = null) =>
        Post<ArenaRoomJoinQueueByRentalResponse>(
            Api.JoinQueueByRental, "api/arena/room/join_queue_by_rental",
            new JoinQueueByRentalRequest(rentalMasterId, rentalCharacterMasterIds),
            cancellationToken);

    /// <summary>Asks for a computer player.</summary>
    public Operation<ArenaRoomJoinUserResponse> JoinUser(long arenaRoomId, CancellationToken? cancellationToken = null) =>
        Post<ArenaRoomJoinUserResponse>(Api.JoinUser, "api/arena/room/join_user", new JoinUserRequest(arenaRoomId), cancellationToken);

    /// <summary>
    /// Names no room. The request has no field of its own, so the server must know from the session
    /// which room is meant.
    /// </summary>
    public Operation<ArenaRoomLeaveResponse> RoomLeave(CancellationToken? cancellationToken = null) =>
        Post<ArenaRoomLeaveResponse>(Api.RoomLeave, "api/arena/room/leave", new RoomLeaveRequest(), cancellationToken);

    /// <summary>
    /// A GET, so the id travels as a query parameter and may be null. Its path is among the hidden
    /// ones of HalvoShieldFilter, so asking repeatedly does not make the shield flicker.
    /// </summary>
    public Operation<ArenaRoomInfoResponse> RoomInfo(long? arenaRoomId, CancellationToken? cancellationToken = null) =>
        Get<ArenaRoomInfoResponse>(Api.RoomInfo, "api/arena/room/info", cancellationToken, ("arena_room_id", arenaRoomId));

    /// <summary>
    /// A POST although it asks for information. With isRefusalQuiet, the caller has to deal with an
    /// error status himself, as the error handlers are not told. The shield is not shown either,
    /// because the path contains "/battle/".
    /// </summary>
    public Operation<ArenaBattlePostInfoResponse> BattlePostInfo(long battleId, CancellationToken? cancellationToken = null) =>
        Post<ArenaBattlePostInfoResponse>(Api.BattlePostInfo, "api/arena/battle/post_info", new BattlePostInfoRequest(battleId), cancellationToken, isRefusalQuiet: true);

    /// <summary>
    /// The two user ids and the rank are optional and passed on even when null; this method does
    /// not check how they are combined. Only the season type is required.
    /// </summary>
    public Operation<ArenaRankingResponse> RankingTop(
        long? upperThanUserId, long? lowerThanUserId, int? targetRank, Arena.RankingSeasonType rankingSeasonType,
        CancellationToken? cancellationToken = null) =>
        Get<ArenaRankingResponse>(Api.RankingTop, "api/arena/ranking/top", cancellationToken,
            ("upper_than_user_id", upperThanUserId), ("lower_than_user_id", lowerThanUserId), ("target_rank", targetRank),
            ("ranking_season_type", rankingSeasonType));

    /// <summary>
    /// Answers with the same type as RankingTop, so one view can show both, but it has no position
    /// to give: the server finds it from the player.
    /// </summary>
    public Operation<ArenaRankingResponse> RankingAroundSelf(
        Arena.RankingSeasonType rankingSeasonType, CancellationToken? cancellationToken = null) =>
        Get<ArenaRankingResponse>(Api.RankingAroundSelf, "api/arena/ranking/around_self", cancellationToken,
            ("ranking_season_type", rankingSeasonType));

    /// <summary>
    /// Goes by the battle that was fought, not by the room, although the path lies under room.
    /// RematchCancel takes the same id.
    /// </summary>
    public Operation<ArenaBattlePostRematchAcceptResponse> RematchAccept(long battleId, CancellationToken? cancellationToken = null) =>
        Post<ArenaBattlePostRematchAcceptResponse>(
            Api.RematchAccept, "api/arena/room/rematch_accept", new RematchAcceptRequest(battleId), cancellationToken);

    public Operation<ArenaBattlePostRematchCancelResponse> RematchCancel(long battleId, CancellationToken? cancellationToken = null) =>
        Post<ArenaBattlePostRematchCancelResponse>(
            Api.RematchCancel, "api/arena/room/rematch_cancel", new RematchCancelRequest(battleId), cancellationToken);

    /// <summary>
    /// Needs the room id, not the battle id that the rematch calls take; both are longs, so a
    /// mix-up compiles.
    /// </summary>
    public Operation<ArenaRoomNoticeToFactionResponse> NoticeToFaction(long arenaRoomId, CancellationToken? cancellationToken = null) =>
        Post<ArenaRoomNoticeToFactionResponse>(
            Api.NoticeToFaction, "api/arena/room/notice_to_faction", new NoticeToFactionRequest(arenaRoomId), cancellationToken);

    /// <summary>
    /// Like the records below, derives from SessionRequest, which is how HalvoHttpRequestFilter
    /// recognises a body whose session belongs in the header.
    /// </summary>
    public sealed record CreateWithPasswordQueueRequest(ArenaRoom.PrivacyType privacyType, IReadOnlyList<long> characterIds) : SessionRequest;

    /// <summary>
    /// Password and id are both long? and stand side by side, so keep their order in line with
    /// JoinQueue.
    /// </summary>
    public sealed record JoinQueueRequest(long? password, long? arenaRoomId, IReadOnlyList<long> characterIds) : SessionRequest;

    public sealed record JoinQueueByRentalRequest(int rentalMasterId, IReadOnlyList<int> rentalCharacterMasterIds) : SessionRequest;

    public sealed record JoinUserRequest(long arenaRoomId) : SessionRequest;

    /// <summary>
    /// Empty on purpose of the call: the body has only what SessionRequest brings.
    /// </summary>
    public sealed record RoomLeaveRequest : SessionRequest;

    public sealed record BattlePostInfoRequest(long battleId) : SessionRequest;

    public sealed record RematchAcceptRequest(long battleId) : SessionRequest;

    public sealed record RematchCancelRequest(long battleId) : SessionRequest;

    public sealed record NoticeToFactionRequest(long arenaRoomId) : SessionRequest;
}
