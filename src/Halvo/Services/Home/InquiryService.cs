/*
 * Posts a user's inquiry, made of a comment and a list of categories.
 */
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class InquiryService : HalvoServiceBase<InquiryService.Api>
{
    public enum Api { Post }

    /// <summary>
    /// The type argument makes the inner Post bind to the inherited generic method, so this method
    /// does not call itself.
    /// </summary>
    public Operation<InquiryPostResponse> Post(
        IReadOnlyList<Inquiry.Category> categories, string comment, CancellationToken? cancellationToken = null) =>
        Post<InquiryPostResponse>(Api.Post, "api/inquiry/post", new PostRequest(categories, comment), cancellationToken);

    public sealed record PostRequest(IReadOnlyList<Inquiry.Category> categories, string comment) : SessionRequest;
}
