/*
 * Finds the message and the action for a failed call. A code leads to its master row, or to a
 * made-up row that returns to the top. GetFromException takes the code of a failed service call,
 * or the ready row of a status code failure, and gives null for other exceptions and for null.
 * Made-up rows all come from Create and are not added to the master table.
 */
using System;
using Ardun.ServiceModel;
using Halvo.Net;

namespace Halvo.Models.Data;

/// <summary>What the player reads when a call fails, and what happens then.</summary>
public class ErrorData : MasterRow<ErrorData>
{
    public string name { get; set; }
    public Error.ActionType actionType { get; set; }
    public string message { get; set; }

    /// <summary>
    /// Is not among the ErrorId values, so errorId of a made-up row is System.
    /// </summary>
    private const int SyntheticId = int.MinValue;

    /// <summary>The codes that the client itself reacts to.</summary>
    public enum ErrorId
    {
        /// <summary>
        /// The numbers must equal the ids of the master rows, because errorId casts one to the
        /// other: 2003 becomes TeamNotFound, while an unlisted 9999 becomes System.
        /// </summary>
        System = 1001, InvalidData = 1003, LoginUserNotFound = 1005, InvalidDataWithNgword = 1010, TermOfService = 1019,
        TeamCannotJoinMemberFull = 2002, TeamNotFound = 2003, TeamJoinRequestCanceled = 2009, TeamCannotJoinDifferentFaction = 2014,
        RoomFull = 3003, RoomUserAlreadyLeft = 3007, RoomJoinWithPasswordFailed = 3009, RoomNotFound = 3010, RoomNotJoinedYet = 3013,
        RoomNotJoinRoomQueue = 3014, RoomUserDataNotFound = 3015, RoomNotFoundTarget = 3016, BattleExpired = 4041,
        BattleInvalidated = 4042, BattleCannotGetLock = 4044, ScoutAlreadyRejectedToMe = 6008, UserNotFound = 7001,
        PhaseOutOfPeriod = 8002, MailSendNotFriend = 11001, FriendOfferNotFound = 12005, SpotEnhanceOutOfDate = 15007,
        SpotEnhanceAlreadySpotLevelMax = 15008, RoomMatchingCancelGetLockFailed = 17001, DevoteOutOfDate = 18001,
        ArenaBattleIsInPhaseWarPeriod = 23002, ArenaRoomFull = 26001, ArenaRoomClosed = 26002, ArenaRoomNotFound = 26003,
        ArenaRoomUserDataNotFound = 26004, EventOutOfDate = 27001
    }

    /// <summary>System for every code that is not listed.</summary>
    public ErrorId errorId => Enum.IsDefined((ErrorId)id) ? (ErrorId)id : ErrorId.System;

    /// <summary>The row of a code. The server's own message replaces its text, never its action.</summary>
    public static ErrorData Get(int errorCode, string? overrideMessage)
    {
        // From here on there is a row in any case, so an unknown code still has an action.
        var row = Get(errorCode) ?? CreateUnknownError(errorCode);
        // Builds a new row and leaves the shared master row unchanged. An unknown code with a
        // server message shows that message and returns to the top.
        return string.IsNullOrEmpty(overrideMessage) ? row : CreateOverrideError(overrideMessage, row.actionType);
    }

    /// <summary>Why a call failed, if it was the server or the way to it.</summary>
    public static ErrorData? GetFromException(Exception? e) => e switch
    {
        ServiceFailedException failed => Get(failed.Response.ErrorCode, ""),
        StatusCodeException status => status.errorData,
        _ => null,
    };

    /// <summary>
    /// The code is kept in the text alone, as the row's id is the synthetic one.
    /// </summary>
    public static ErrorData CreateUnknownError(int errorCode) =>
        Create($"定義されていないエラーが発生しました [{errorCode}]", Error.ActionType.ReturnToTop);

    public static ErrorData CreateOverrideError(string overrideMsg, Error.ActionType actionType) => Create(overrideMsg, actionType);

    public static ErrorData CreateStatusCodeError() => Create("システムエラーが発生しました。", Error.ActionType.ReturnToTop);

    /// <summary>
    /// Adds a line for each part that is known: "503" and null give the return notice and the
    /// status code line. The brackets are needed because + binds tighter than the conditional.
    /// </summary>
    public static string ReturnToTopSubMessage(string? statusCode, string? id) => "\nタイトル画面に戻ります。"
        + (string.IsNullOrEmpty(statusCode) ? "" : $"\nstatus code:{statusCode}")
        + (string.IsNullOrEmpty(id) ? "" : $"\nid:{id}");

    /// <summary>
    /// The one place that makes rows outside the table, which keeps their id and name the same.
    /// </summary>
    private static ErrorData Create(string message, Error.ActionType actionType) =>
        new() { id = SyntheticId, name = "エラー", message = message, actionType = actionType };
}
