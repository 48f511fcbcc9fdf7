using System;
using System.Collections;
using Ardun;
using Halvo.Models;
using Halvo.Net;

namespace Halvo.BattleCore;

/// <summary>
/// What a battle has brought is paid already; only its story is missing. So a refusal is asked again, at first without a word, then
/// whenever the player likes.
/// </summary>
static class BattleResultRequest
{
    const int Silent = 2, Told = 3;
    const float Pause = 0.5f;

    /// <param name="isGone">Nobody waits for it any more.</param>
    /// <param name="isEndSeen">Before that, the player doesn't know yet that the battle is over.</param>
    public static Operation<T> Ask<T>(Func<Operation<T>> ask, Func<bool> isGone, Func<bool>? isEndSeen = null) where T : class => ScriptRunner.Run<T>(CoAsk(ask, isGone, isEndSeen));

    static IEnumerator CoAsk<T>(Func<Operation<T>> ask, Func<bool> isGone, Func<bool>? isEndSeen) where T : class
    {
        for (var refusals = 0; ; refusals++)
        {
            var call = ask();
            yield return call;
            if (call.Success && call.Result is { } result) yield return result;
            if (isGone() || refusals == Silent + Told || call.Exception is MaintenanceException) throw new InvalidOperationException("バトルの結果を受け取れませんでした", call.Exception);
            if (refusals < Silent) yield return new Engine.WaitSeconds(Pause);
            else
            {
                while (isEndSeen?.Invoke() == false && !isGone()) yield return null;
                if (!isGone()) yield return ErrorDialog.Show(Const.PopupTagErrorActionTypeUserRetry, "通信エラー", "バトルの結果を受け取れませんでした。\n報酬は届いています。もう一度ためします。", "リトライ");
            }
        }
    }
}
