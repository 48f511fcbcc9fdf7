/*
 * Lists, marks, deletes and sends the player's mail. List selects by category and filter and can
 * be bounded by mail ids on either side; the other methods post a record. The class declares no
 * fields, so the caller keeps the ids.
 */
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class UserMailService : HalvoServiceBase<UserMailService.Api>
{
    public enum Api { List, MarkAsRead, Delete, Send }

    /// <summary>
    /// The bounds are ids of mails: with olderThanUserMailId 900, the query asks for mails older
    /// than mail 900.
    /// </summary>
    public Operation<UserMailListResponse> List(
        Mail.CategoryType categoryType, Mail.FilterType filterType, long? olderThanUserMailId, long? newerThanUserMailId,
        CancellationToken? cancellationToken = null) =>
        Get<UserMailListResponse>(Api.List, "api/user/mail/list", cancellationToken,
            ("category_type", categoryType), ("filter_type", filterType), ("older_than_user_mail_id", olderThanUserMailId),
            ("newer_than_user_mail_id", newerThanUserMailId));

    /// <summary>
    /// Takes several ids in one call, whereas Delete takes a single one.
    /// </summary>
    public Operation<UserMailMarkAsReadResponse> MarkAsRead(IReadOnlyList<long> userMailIds, CancellationToken? cancellationToken = null) =>
        Post<UserMailMarkAsReadResponse>(Api.MarkAsRead, "api/user/mail/mark_as_read", new MarkAsReadRequest(userMailIds), cancellationToken);

    /// <summary>
    /// Needs the same category and filter arguments as List in addition to the id.
    /// </summary>
    public Operation<UserMailDeleteResponse> Delete(
        long userMailId, Mail.CategoryType categoryType, Mail.FilterType filterType, CancellationToken? cancellationToken = null) =>
        Post<UserMailDeleteResponse>(Api.Delete, "api/user/mail/delete", new DeleteRequest(userMailId, categoryType, filterType), cancellationToken);

    public Operation<UserMailSendResponse> Send(long targetUserId, string body, CancellationToken? cancellationToken = null) =>
        Post<UserMailSendResponse>(Api.Send, "api/user/mail/send", new SendRequest(targetUserId, body), cancellationToken);

    /// <summary>
    /// Keeps the caller's list by reference, so it should not change while the call is being
    /// prepared.
    /// </summary>
    public sealed record MarkAsReadRequest(IReadOnlyList<long> userMailIds) : SessionRequest;

    public sealed record DeleteRequest(long userMailId, Mail.CategoryType categoryType, Mail.FilterType filterType) : SessionRequest;

    public sealed record SendRequest(long targetUserId, string body) : SessionRequest;
}
