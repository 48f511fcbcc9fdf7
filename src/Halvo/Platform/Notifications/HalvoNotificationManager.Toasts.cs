using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Messages that slide in, one after the other.</summary>
public sealed partial class HalvoNotificationManager
{
    const float ReadingDuration = 3;
    const float AfterBattleDuration = 3;

    readonly Queue<ReceiveNotification> queue = [];

    [Layout] ShowHideTween notification = null!;
    [Layout] Symbol notificationSymbol = null!;
    [Layout] Image notificationIcon = null!;
    [Layout] Sprite commonNotificationSymbol = null!;
    [Layout] Sprite mailNotificationSymbol = null!;
    [Layout] Text notificationMessage = null!;

    ReceiveNotification? currentNotification;
    Sequence? showSequence;
    CancellationToken? factionIconCt;

    public void ShowNotification(string message)
    {
        var prepared = new ReceiveNotification();
        prepared.SetData(message, (int)PushNotification.MessageCategory.Other, 0);
        ShowNotification(prepared);
    }

    public void ShowNotification(ReceiveNotification? notification)
    {
        if (notification == null) return;
        if (currentNotification != null)
        {
            queue.Enqueue(notification);
            return;
        }
        currentNotification = notification;
        SetupNotification(notification);
        showSequence = this.notification.Show().Wait(ReadingDuration).OnComplete(HideNotification);
    }

    public void OnReceivedNotificationJson(string json)
    {
        try
        {
            if (Json.ReadFields<ReceiveNotification>(json) is { } received) StartRoutine(ShowAfterBattle(received));
        }
        catch (JsonError)
        {
            Debug.LogError("Failed to parse json message. json = " + json);
        }
    }

    /// <summary>A tap ends the reading time.</summary>
    [Layout]
    void OnPressedNotification()
    {
        var showing = showSequence;
        showSequence = null;
        showing?.Finish();
    }

    void HideNotification()
    {
        showSequence = null;
        notification.Hide().OnComplete(() =>
        {
            currentNotification = null;
            if (queue.TryDequeue(out var next)) ShowNotification(next);
        });
    }

    IEnumerator ShowAfterBattle(ReceiveNotification received)
    {
        if (sceneManager.currentMainScene == typeof(BattleScene))
        {
            var battle = BattleScene.instance;
            bool isOver;
            do
            {
                isOver = battle.IsGone() || battle.proceedManager is { logic: { isSettled: true } };
                yield return new WaitSeconds(AfterBattleDuration);
            }
            while (!isOver);
        }
        ShowNotification(received);
    }

    void SetupNotification(ReceiveNotification shown)
    {
        factionIconCt?.Cancel();
        factionIconCt = null;
        notificationMessage.Value = shown.GetBody();
        switch (shown.GetNotificationCategory())
        {
            case 1 or 3 or 1001 or 1002 or 3001 or 3002 or 3003 when MyUserData.Instance?.user is { } user:
                ShowIcon(mailNotificationSymbol);
                LoadFactionIcon(user.factionId);
                break;
            case 2 or 2001 or 2002 when MyUserData.Instance?.team is { } team:
                notificationSymbol.Object.Active = true;
                notificationSymbol.Setup(team.teamSymbolSettingData);
                notificationIcon.Object.Active = false;
                break;
            case 4 or 4001 or 4002 or 4003:
                ShowIcon(mailNotificationSymbol);
                break;
            default:
                ShowIcon(commonNotificationSymbol);
                break;
        }
    }

    void ShowIcon(Sprite icon)
    {
        notificationSymbol.Object.Active = false;
        notificationIcon.Object.Active = true;
        notificationIcon.Enabled = true;
        notificationIcon.ReplaceSprite(icon);
        notificationIcon.SetNativeSize();
    }

    /// <summary>An emblem that arrives when the next message is shown already is dropped.</summary>
    void LoadFactionIcon(int factionId)
    {
        if (factionId == 0) return;
        notificationIcon.Enabled = false;
        var token = factionIconCt = new CancellationToken();
        FactionData.LoadFactionEmblemAsync(notificationIcon.Object, factionId, FactionData.FactionEmblemType.Size110x110, token).OnCompleted(load =>
        {
            if (token.IsCancellationRequested) return;
            if (load.Success && load.Result is { } asset) notificationIcon.ReplaceSprite(asset.AssetObject);
            notificationIcon.Enabled = true;
        });
    }
}
