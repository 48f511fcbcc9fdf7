/*
 * Asks the server for the player's push switches and sets the list items from the answer before
 * base.InitAsync lets the page go on. A clear shield blocks touches while the call runs.
 */
using System;
using System.Collections.Generic;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Which calls of the radio the player wants to hear. The server keeps them.</summary>
public sealed class SettingPushScene : SettingPage
{
    [Layout] List<PushSettingListItem> settingItems = [];

    protected override string HeaderKey => nameof(SettingPushScene);

    public override void InitAsync(Action onComplete)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<PushNotificationService>().Settings(ct).OnCompleted(call =>
        {
            wait.Dispose();
            // An item goes off only if the call succeeded, its category is listed and isEnable is
            // false. A missing category gives null, and null != false holds, so it stays on, as it
            // does after a failed call.
            foreach (var item in settingItems)
                item.SetOnOff(!call.Success || call.Result.userPushNotificationSwitches.Find(one => one.category == item.pushCategory)?.isEnable != false);
            base.InitAsync(onComplete);
        });
    }
}
