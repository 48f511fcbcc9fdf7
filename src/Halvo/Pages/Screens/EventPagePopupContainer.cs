using System;

namespace Halvo.EventPage;

/// <summary>The page of a popup: every button closes it, and one that leads to a screen does so afterwards.</summary>
public sealed class EventPagePopupContainer : EventPageContainerBase
{
    public string? nextScene { get; private set; }

    public Action? closePopup { get; set; }

    protected override void HandleEventByButtonBaseSupporter(ButtonBaseSupporter supporter, int actionType, string param)
    {
        if (actionType == (int)ButtonBaseSupportActionType.ChangeScene) nextScene = param;
        closePopup?.Invoke();
    }
}
