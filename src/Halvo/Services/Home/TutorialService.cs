using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class TutorialService : HalvoServiceBase<TutorialService.Api>
{
    public enum Api { ProgressUpdate, SkipToLoginBonus }

    public Operation<TutorialProgressUpdateResponse> ProgressUpdate(int progress, CancellationToken? cancellationToken = null, bool isRefusalQuiet = false) =>
        Post<TutorialProgressUpdateResponse>(
            Api.ProgressUpdate, "api/tutorial/progress_update", new ProgressUpdateRequest(progress), cancellationToken, isRefusalQuiet);

    public Operation<TutorialSkipToLoginBonusResponse> SkipToLoginBonus(string name, CancellationToken? cancellationToken = null) =>
        Post<TutorialSkipToLoginBonusResponse>(
            Api.SkipToLoginBonus, "api/tutorial/skip_to_login_bonus", new SkipToLoginBonusRequest(name), cancellationToken);

    public sealed record ProgressUpdateRequest(int progress) : SessionRequest;

    public sealed record SkipToLoginBonusRequest(string name) : SessionRequest;
}
