using System;
using System.Collections;
using Ardun;
using Halvo.Models;

namespace Halvo;

/// <summary>What the program has to tell before anybody can play. It is shown as soon as the title stands.</summary>
public static class StartNotice
{
    /// <param name="isOver">From then on it says nothing any more, and goes by itself.</param>
    public static void Show(string title, string text, Func<bool>? isOver = null) => ScriptRunner.Run(Tell(title, text, isOver ?? (() => false)));

    /// <summary>Nothing goes on before the button has been pressed. It stands above the shield of a player who has tapped the title already.</summary>
    public static void Ask(string title, string text, string button, Action onClose)
    {
        ScriptRunner.Run(Steps());

        IEnumerator Steps()
        {
            while (!IsTitleUp && Title?.currentCutName != TitleAnimation.Tapped) yield return null;
            ErrorDialog.Create("", title, text).SetOkButtonText(button).OnClose(onClose).Open();
        }
    }

    static TitleAnimation? Title => Engine.World.Find<TitleAnimation>();

    static bool IsTitleUp => Title?.currentCutName == TitleAnimation.Loop;

    static IEnumerator Tell(string title, string text, Func<bool> isOver)
    {
        while (!IsTitleUp) yield return null;
        if (isOver()) yield break;
        var isClosed = false;
        var popup = PopupUtil.ShowAlert(title, text).OnClose(() => isClosed = true);
        while (!isClosed && !isOver()) yield return null;
        if (!isClosed) popup.Close();
    }
}
