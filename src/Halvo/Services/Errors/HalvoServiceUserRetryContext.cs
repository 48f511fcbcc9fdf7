/*
 * Decides after an error response whether the call may be sent again, by looking up the error code
 * and asking the player through ErrorDialog.
 */
using System.Collections;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;

namespace Halvo.Models;

/// <summary>Offers to send a call again when the error table says so, at most twice.</summary>
public sealed class HalvoServiceUserRetryContext : UserRetryContext
{
    const int RetryChance = 2;

    /// <summary>
    /// Counts over several responses until ResetRetryCounter sets it back.
    /// </summary>
    int retryCount;

    public override void ResetRetryCounter() => retryCount = 0;

    public override Operation<RetryStatus> HandleUserRetry(IServiceResponse data) => ScriptRunner.Run<RetryStatus>(CheckRetry(data));

    IEnumerator CheckRetry(IServiceResponse data)
    {
        var errorData = ErrorData.Get(data.ErrorCode, "");
        if (errorData.actionType != Error.ActionType.UserRetry) yield return RetryStatus.None;
        // Counting comes before the test: the first and second errors reach the dialog, the third
        // makes 3 > 2 and fails.
        if (++retryCount > RetryChance) yield return RetryStatus.Failed;
        yield return ErrorDialog.Show(Const.PopupTagErrorActionTypeUserRetry, "エラー", errorData.message, "リトライ");
        yield return RetryStatus.Success;
    }
}
