using System;
using System.Collections;
using Ardun;

namespace Halvo;

/// <summary>What the program has to tell before anybody can play. It is shown as soon as the title stands.</summary>
public static class StartNotice
{
    /// <param name="isOver">From then on it says nothing any more, and goes by itself.</param>
    public static void Show(string title, string text, Func<bool>? isOver = null) => ScriptRunner.Run(Tell(title, text, isOver ?? (() => false)));

    /// <summary>Nothing goes on before the button has been pressed.</summary>
    public static void Ask(string title, string text, string button, Action onClose)
    {
        ScriptRunner.Run(Steps());

        IEnumerator Steps()
        {
            while (!IsTitleUp) yield return null;
            PopupUtil.ShowAlert(title, text).SetOkButtonText(button).OnClose(onClose);
        }
    }

    static bool IsTitleUp => Engine.World.Find<TitleAnimation>()?.currentCutName == TitleAnimation.Loop;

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
