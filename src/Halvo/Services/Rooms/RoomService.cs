/*
 * Sends the room calls of a faction battle to the server: looking a room up, queueing to create or
 * join one, changing readiness, and sending emoticons and notices. Info goes out through Get with
 * a query value; the other methods wrap their arguments in a record derived from SessionRequest
 * and hand it to Post. The Api value and the path travel together in each call, and the base
 * class's Operation is returned unchanged. The class declares no fields, so the caller has to keep
 * the room id and pass it to the later calls.
 */
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>The rooms in which players gather for a faction battle.</summary>
public sealed class RoomService : HalvoServiceBase<RoomService.Api>
{
    /// <summary>
    /// Identifies the calls for the base class, which takes this enum as its type argument. A new
    /// endpoint needs a value here as well as a path, because both are passed to Get or Post.
    /// </summary>
    public enum Api
    {
        Info, CreateWithPasswordQueue, JoinQueue, Leave, SwitchMainCharacter, Ready, ReadyForMatching, Unready, MakePublic,
        Emoticon, NoticeToTeam,
    }

    /// <summary>Without an id the player's own room.</summary>
    public Operation<RoomInfoResponse> Info(long? roomId, CancellationToken? cancellationToken = null) =>
        Get<RoomInfoResponse>(Api.Info, "api/room/info", cancellationToken, ("room_id", roomId));

    /// <summary>
    /// The body holds just the phase war and the characters, so a caller can choose neither the
    /// password nor a room id here.
    /// </summary>
    public Operation<RoomCreateWithPasswordQueueResponse> CreateWithPasswordQueue(
        int phaseWarId, IReadOnlyList<long> characterIds, CancellationToken? cancellationToken = null) =>
        Post<RoomCreateWithPasswordQueueResponse>(
            Api.CreateWithPasswordQueue, "api/room/create_with_password_queue",
            new CreateWithPasswordQueueRequest(phaseWarId, characterIds),
            cancellationToken);

    /// <summary>
    /// The three nullable arguments go into the body unchecked, so the caller must pass a
    /// combination that fits privacyType. The password is a number, which drops leading zeros: 0123
    /// and 123 are the same value.
    /// </summary>
    public Operation<RoomJoinQueueResponse> JoinQueue(
        Room.PrivacyType privacyType, int? phaseWarId, long? roomId, long? password, IReadOnlyList<long> characterIds,
        CancellationToken? cancellationToken = null) =>
        Post<RoomJoinQueueResponse>(
            Api.JoinQueue, "api/room/join_queue", new JoinQueueRequest(privacyType, phaseWarId, roomId, password, characterIds), cancellationToken);

    /// <summary>
    /// Names no room, unlike the ready calls, so the caller needs no room id to leave.
    /// </summary>
    public Operation<RoomLeaveResponse> Leave(CancellationToken? cancellationToken = null) =>
        Post<RoomLeaveResponse>(Api.Leave, "api/room/leave", new LeaveRequest(), cancellationToken);

    public Operation<RoomSwitchMainCharacterResponse> SwitchMainCharacter(
        long roomId, long toCharacterId, CancellationToken? cancellationToken = null) =>
        Post<RoomSwitchMainCharacterResponse>(
            Api.SwitchMainCharacter, "api/room/switch_main_character", new SwitchMainCharacterRequest(roomId, toCharacterId), cancellationToken);

    public Operation<RoomReadyResponse> Ready(long roomId, CancellationToken? cancellationToken = null) =>
        Post<RoomReadyResponse>(Api.Ready, "api/room/ready", new ReadyRequest(roomId), cancellationToken);

    /// <summary>
    /// Has the same body shape as Ready but its own path and response type, so the two cannot stand
    /// in for each other.
    /// </summary>
    public Operation<RoomReadyForMatchingResponse> ReadyForMatching(long roomId, CancellationToken? cancellationToken = null) =>
        Post<RoomReadyForMatchingResponse>(
            Api.ReadyForMatching, "api/room/ready_for_matching", new ReadyForMatchingRequest(roomId), cancellationToken);

    public Operation<RoomUnreadyResponse> Unready(long roomId, CancellationToken? cancellationToken = null) =>
        Post<RoomUnreadyResponse>(Api.Unready, "api/room/unready", new UnreadyRequest(roomId), cancellationToken);

    /// <summary>
    /// Works in one direction: no method of this service makes a room private again.
    /// </summary>
    public Operation<RoomMakePublicResponse> MakePublic(long roomId, CancellationToken? cancellationToken = null) =>
        Post<RoomMakePublicResponse>(Api.MakePublic, "api/room/make_public", new MakePublicRequest(roomId), cancellationToken);

    /// <summary>
    /// The type is a plain int and is sent without a range check.
    /// </summary>
    public Operation<RoomEmoticonResponse> Emoticon(long roomId, int emoticonType, CancellationToken? cancellationToken = null) =>
        Post<RoomEmoticonResponse>(Api.Emoticon, "api/room/emoticon", new EmoticonRequest(roomId, emoticonType), cancellationToken);

    public Operation<RoomNoticeToTeamResponse> NoticeToTeam(long roomId, CancellationToken? cancellationToken = null) =>
        Post<RoomNoticeToTeamResponse>(Api.NoticeToTeam, "api/room/notice_to_team", new NoticeToTeamRequest(roomId), cancellationToken);

    /// <summary>
    /// Holds a reference to the caller's list, not a copy, so the list should stay unchanged until
    /// the body has been written out.
    /// </summary>
    public sealed record CreateWithPasswordQueueRequest(int phaseWarId, IReadOnlyList<long> characterIds) : SessionRequest;

    public sealed record JoinQueueRequest(
        Room.PrivacyType privacyType, int? phaseWarId, long? roomId, long? password, IReadOnlyList<long> characterIds) : SessionRequest;

    public sealed record LeaveRequest : SessionRequest;

    public sealed record SwitchMainCharacterRequest(long roomId, long toCharacterId) : SessionRequest;

    public sealed record ReadyRequest(long roomId) : SessionRequest;

    public sealed record ReadyForMatchingRequest(long roomId) : SessionRequest;

    public sealed record UnreadyRequest(long roomId) : SessionRequest;

    public sealed record MakePublicRequest(long roomId) : SessionRequest;

    public sealed record EmoticonRequest(long roomId, int emoticonType) : SessionRequest;

    public sealed record NoticeToTeamRequest(long roomId) : SessionRequest;
}
