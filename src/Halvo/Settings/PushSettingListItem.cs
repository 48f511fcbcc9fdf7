using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>One kind of calls, on or off.</summary>
public sealed class PushSettingListItem : BaseScript, IUiComponent
{
    [Layout] Text category = null!;
    [Layout] Text categoryDescription = null!;
    [Layout] SceneObject onLook = null!;
    [Layout] SceneObject offLook = null!;

    [Layout] public PushNotification.MessageCategory pushCategory { get; private set; }

    public bool isSetting { get; private set; } = true;

    public void SetOnOff(bool value)
    {
        isSetting = value;
        onLook.Active = value;
        offLook.Active = !value;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (category.Value, categoryDescription.Value) = pushCategory switch
        {
            PushNotification.MessageCategory.Battle => ("抗争", "抗争開始時間や終了時間などをお知らせ"),
            PushNotification.MessageCategory.Team => ("チーム", "チーム関係の情報をお知らせ"),
            PushNotification.MessageCategory.Faction => ("ユニオン", "ユニオン関係の情報をお知らせ"),
            PushNotification.MessageCategory.Friend => ("フレンド", "フレンド関係の情報をお知らせ"),
            PushNotification.MessageCategory.Event => ("イベント", "イベント関係の情報をお知らせ"),
            PushNotification.MessageCategory.Other => ("その他", "その他の通知"),
            _ => (category.Value, categoryDescription.Value),
        };
    }

    [Layout]
    void OnClickSwitchPushSetting()
    {
        var wanted = !isSetting;
        SetOnOff(wanted);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<PushNotificationService>().Switch(pushCategory, wanted).OnCompleted(call =>
        {
            wait.Dispose();
            // What the server has refused must not look as if it held.
            if (!call.Success && !this.IsGone()) SetOnOff(!wanted);
        });
    }
}
