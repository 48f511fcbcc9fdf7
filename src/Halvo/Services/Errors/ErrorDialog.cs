using System.Collections.Generic;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo.Models;

/// <summary>
/// Dialogs that calls wait for. Whoever asks for one that is open already shares it: one press lets all of them go on.
/// </summary>
static class ErrorDialog
{
    static readonly Dictionary<string, OperationCompletionSource> open = [];

    static ErrorDialog() => EngineHost.Reset += open.Clear;

    /// <summary>Ends when the dialog has closed, by the player or by anything else.</summary>
    public static Operation Show(string tag, string title, string message, string okText)
    {
        if (open.TryGetValue(tag, out var waiting)) return waiting.Operation;
        var popup = Create(tag, title, message);
        var closed = open[tag] = new OperationCompletionSource();
        popup
            .SetOkButtonText(okText)
            .OnClose(() =>
            {
                open.Remove(tag);
                closed.TrySetCompleted();
            })
            .Open();
        return closed.Operation;
    }

    /// <summary>An error popup above the shields, not yet open.</summary>
    public static GeneralPopup Create(string tag, string title, string message) => Managers.Get<GeneralPopupManager>()
        .Create(tag, GeneralPopupManager.PopupDesign.Circle)
        .SetTitle(title)
        .SetMessage(message)
        .SetParent(GeneralPopupParent.OverShield)
        .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk);
}
