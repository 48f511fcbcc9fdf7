/*
 * Posts and lists messages in four chats: faction command, faction executive, faction and team.
 * The command chat stands apart: its entries have a title, can be edited and deleted, and are
 * listed without a range. The other three share their arguments and response types and differ in
 * path, Api value and request record, so code that handles the results of one can handle the
 * others. Their lists are bounded by olderThan and newerThan, which the caller must remember
 * between calls, since the class declares no fields.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class ChatService : HalvoServiceBase<ChatService.Api>
{
    public enum Api
    {
        FactionCommandChatPost, FactionCommandChatEdit, FactionCommandChatDelete, FactionExecutiveChatPost, FactionChatPost,
        TeamChatPost, FactionCommandChatList, FactionExecutiveChatList, FactionChatList, TeamChatList,
    }

    /// <summary>
    /// Takes text alone: there is no message type or stamp as in the other chats. The flag travels
    /// with the entry and can be changed later through FactionCommandChatEdit.
    /// </summary>
    public Operation<FactionCommandChatPostResponse> FactionCommandChatPost(
        string title, string message, bool isDisplayFactionTop, CancellationToken? cancellationToken = null) =>
        Post<FactionCommandChatPostResponse>(
            Api.FactionCommandChatPost, "api/chat/faction_command_chat/post",
            new FactionCommandChatPostRequest(title, message, isDisplayFactionTop),
            cancellationToken);

    /// <summary>
    /// Sends the title, message and flag in full beside the chatId. The body cannot mark a value as
    /// unchanged, so to alter just the title a caller must also pass the current message and flag.
    /// </summary>
    public Operation<FactionCommandChatEditResponse> FactionCommandChatEdit(
        string title, string message, bool isDisplayFactionTop, long chatId, CancellationToken? cancellationToken = null) =>
        Post<FactionCommandChatEditResponse>(
            Api.FactionCommandChatEdit, "api/chat/faction_command_chat/edit",
            new FactionCommandChatEditRequest(title, message, isDisplayFactionTop, chatId),
            cancellationToken);

    public Operation<FactionCommandChatDeleteResponse> FactionCommandChatDelete(long chatId, CancellationToken? cancellationToken = null) =>
        Post<FactionCommandChatDeleteResponse>(
            Api.FactionCommandChatDelete, "api/chat/faction_command_chat/delete", new FactionCommandChatDeleteRequest(chatId), cancellationToken);

    /// <summary>
    /// Both message and stampId may be null, and nothing here compares them with messageType. The
    /// caller has to fill the one that fits the type.
    /// </summary>
    public Operation<ChatPostCommonResponse> FactionExecutiveChatPost(
        Chat.MessageType messageType, string? message, int? stampId, CancellationToken? cancellationToken = null) =>
        Post<ChatPostCommonResponse>(
            Api.FactionExecutiveChatPost, "api/chat/faction_executive_chat/post",
            new FactionExecutiveChatPostRequest(messageType, message, stampId),
            cancellationToken);

    public Operation<ChatPostCommonResponse> FactionChatPost(
        Chat.MessageType messageType, string? message, int? stampId, CancellationToken? cancellationToken = null) =>
        Post<ChatPostCommonResponse>(
            Api.FactionChatPost, "api/chat/faction_chat/post", new FactionChatPostRequest(messageType, message, stampId), cancellationToken);

    /// <summary>
    /// Carries no team id, so the caller cannot select a team through the arguments.
    /// </summary>
    public Operation<ChatPostCommonResponse> TeamChatPost(
        Chat.MessageType messageType, string? message, int? stampId, CancellationToken? cancellationToken = null) =>
        Post<ChatPostCommonResponse>(
            Api.TeamChatPost, "api/chat/team_chat/post", new TeamChatPostRequest(messageType, message, stampId), cancellationToken);

    /// <summary>
    /// Has no bounds to pass, so a caller cannot ask for just the newer entries as with the other
    /// lists.
    /// </summary>
    public Operation<FactionCommandChatListResponse> FactionCommandChatList(CancellationToken? cancellationToken = null) =>
        Get<FactionCommandChatListResponse>(Api.FactionCommandChatList, "api/chat/faction_command_chat/list", cancellationToken);

    /// <summary>
    /// Both bounds are handed on even when null: with olderThan 500 and no newerThan, Get receives
    /// ("older_than", 500) and ("newer_than", null).
    /// </summary>
    public Operation<ChatListCommonResponse> FactionExecutiveChatList(
        long? olderThan, long? newerThan, CancellationToken? cancellationToken = null) =>
        Get<ChatListCommonResponse>(Api.FactionExecutiveChatList, "api/chat/faction_executive_chat/list", cancellationToken,
            ("older_than", olderThan), ("newer_than", newerThan));

    public Operation<ChatListCommonResponse> FactionChatList(long? olderThan, long? newerThan, CancellationToken? cancellationToken = null) =>
        Get<ChatListCommonResponse>(Api.FactionChatList, "api/chat/faction_chat/list", cancellationToken,
            ("older_than", olderThan), ("newer_than", newerThan));

    /// <summary>
    /// Takes the same two bounds as the faction lists, but values kept for one chat should not be
    /// reused for another, as each path has its own list.
    /// </summary>
    public Operation<ChatListCommonResponse> TeamChatList(long? olderThan, long? newerThan, CancellationToken? cancellationToken = null) =>
        Get<ChatListCommonResponse>(Api.TeamChatList, "api/chat/team_chat/list", cancellationToken,
            ("older_than", olderThan), ("newer_than", newerThan));

    public sealed record FactionCommandChatPostRequest(string title, string message, bool isDisplayFactionTop) : SessionRequest;

    /// <summary>
    /// Repeats the fields of the post record and adds chatId, so a field added to one usually
    /// belongs in the other too.
    /// </summary>
    public sealed record FactionCommandChatEditRequest(string title, string message, bool isDisplayFactionTop, long chatId) : SessionRequest;

    public sealed record FactionCommandChatDeleteRequest(long chatId) : SessionRequest;

    /// <summary>
    /// Has the same fields as the faction and team records. A change to the common message shape
    /// has to be made in all three.
    /// </summary>
    public sealed record FactionExecutiveChatPostRequest(Chat.MessageType messageType, string? message, int? stampId) : SessionRequest;

    public sealed record FactionChatPostRequest(Chat.MessageType messageType, string? message, int? stampId) : SessionRequest;

    public sealed record TeamChatPostRequest(Chat.MessageType messageType, string? message, int? stampId) : SessionRequest;
}
