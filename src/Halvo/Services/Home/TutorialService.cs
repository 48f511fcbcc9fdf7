/*
 * Reports how far the player is in the tutorial and asks the server to skip ahead to the login
 * bonus. Both calls wrap their argument in a SessionRequest record and give it to the inherited
 * Post with an Api value and a relative path, which the client completes with its base address.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class TutorialService : HalvoServiceBase<TutorialService.Api>
{
    public enum Api { ProgressUpdate, SkipToLoginBonus }

    /// <summary>
    /// Sends the same path and body as TryProgressUpdate, but without isRefusalQuiet, so an error
    /// status goes through the common error handlers.
    /// </summary>
    public Operation<TutorialProgressUpdateResponse> ProgressUpdate(int progress, CancellationToken? cancellationToken = null) =>
        Post<TutorialProgressUpdateResponse>(
            Api.ProgressUpdate, "api/tutorial/progress_update", new ProgressUpdateRequest(progress), cancellationToken);

    /// <summary>The caller deals with a refusal himself.</summary>
    internal Operation<TutorialProgressUpdateResponse> TryProgressUpdate(int progress) =>
        Post<TutorialProgressUpdateResponse>(Api.ProgressUpdate, "api/tutorial/progress_update", new ProgressUpdateRequest(progress), null, isRefusalQuiet: true);

    public Operation<TutorialSkipToLoginBonusResponse> SkipToLoginBonus(string name, CancellationToken? cancellationToken = null) =>
        Post<TutorialSkipToLoginBonusResponse>(
            Api.SkipToLoginBonus, "api/tutorial/skip_to_login_bonus", new SkipToLoginBonusRequest(name), cancellationToken);

    public sealed record ProgressUpdateRequest(int progress) : SessionRequest;

    public sealed record SkipToLoginBonusRequest(string name) : SessionRequest;
}
