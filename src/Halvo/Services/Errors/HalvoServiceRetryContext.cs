using System;
using Ardun;
using Ardun.Net.Http;
using Ardun.ServiceModel;

namespace Halvo.Models;

/// <summary>Lets the player try again after a network failure, as often as it occurs.</summary>
public sealed class HalvoServiceRetryContext : RetryContext
{
    public override Operation Post(long token, Exception? error) => error is WebException or TimeoutException
        ? ErrorDialog.Show(
            Const.PopupTagErrorActionTypeUserRetry, "通信エラー", "ネットワークに接続できません。\nネットワークの設定を確認して、\n再度お試しください。", "リトライ")
        : Operation.Canceled;
}
