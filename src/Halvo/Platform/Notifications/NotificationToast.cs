using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Messages that slide in, one after the other.</summary>
public sealed class NotificationToast : Component, IUiComponent
{
    const float ReadingDuration = 3;
    const string UsualSound = "poyo";

    [Layout] ShowHideTween plate = null!;
    [Layout] Symbol symbol = null!;
    [Layout] Image icon = null!;
    [Layout] Sprite commonSign = null!;
    [Layout] Sprite mailSign = null!;
    [Layout] Text message = null!;

    readonly Queue<ReceiveNotification> queue = [];
    ReceiveNotification? shown;
    Sequence? showSequence;
    CancellationToken? factionIconCt;

    public void Show(ReceiveNotification notification)
    {
        if (shown != null)
        {
            queue.Enqueue(notification);
            return;
        }
        shown = notification;
        Fill(notification);
        PlaySound(notification);
        showSequence = plate.Show().Wait(ReadingDuration).OnComplete(Hide);
    }

    /// <summary>A fight that begins calls everybody, also those who do not look.</summary>
    static void PlaySound(ReceiveNotification notification)
    {
        if (notification.GetNotificationCategory() == (int)PushNotification.MessageCategory.Battle) SoundData.Play(SoundData.FactionNotifySe.PhaseStart);
        else BaseScene.PlaySe(notification.sound == "" ? UsualSound : notification.sound);
    }

    /// <summary>A tap ends the reading time.</summary>
    [Layout]
    void OnPressedNotification()
    {
        var showing = showSequence;
        showSequence = null;
        showing?.Finish();
    }

    void Hide()
    {
        showSequence = null;
        plate.Hide().OnComplete(() =>
        {
            shown = null;
            if (queue.TryDequeue(out var next)) Show(next);
        });
    }

    void Fill(ReceiveNotification notification)
    {
        factionIconCt?.Cancel();
        factionIconCt = null;
        message.Value = notification.GetBody();
        switch (notification.GetNotificationCategory())
        {
            case 1 or 3 or 1001 or 1002 or 3001 or 3002 or 3003 when MyUserData.Instance?.user is { } user:
                ShowIcon(mailSign);
                LoadFactionIcon(user.factionId);
                break;
            case 2 or 2001 or 2002 when MyUserData.Instance?.team is { } team:
                symbol.Object.Active = true;
                symbol.Setup(team.teamSymbolSettingData);
                icon.Object.Active = false;
                break;
            case 4 or 4001 or 4002 or 4003:
                ShowIcon(mailSign);
                break;
            default:
                ShowIcon(commonSign);
                break;
        }
    }

    void ShowIcon(Sprite sign)
    {
        symbol.Object.Active = false;
        icon.Object.Active = true;
        icon.Enabled = true;
        icon.ReplaceSprite(sign);
        icon.SetNativeSize();
    }

    /// <summary>An emblem that arrives when the next message is shown already is dropped.</summary>
    void LoadFactionIcon(int factionId)
    {
        if (factionId == 0) return;
        icon.Enabled = false;
        var token = factionIconCt = new CancellationToken();
        FactionData.LoadFactionEmblemAsync(icon.Object, factionId, FactionData.FactionEmblemType.Size110x110, token).OnCompleted(load =>
        {
            if (token.IsCancellationRequested) return;
            if (load.Success && load.Result is { } asset) icon.ReplaceSprite(asset.AssetObject);
            icon.Enabled = true;
        });
    }
}
