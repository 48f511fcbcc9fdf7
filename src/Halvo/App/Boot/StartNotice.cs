using System;
using System.Collections;
using Ardun;

namespace Halvo;

/// <summary>What the program has to tell before anybody can play. It is shown as soon as the title stands.</summary>
public static class StartNotice
{
    /// <param name="isOver">From then on it says nothing any more, and goes by itself.</param>
    public static void Show(string title, string text, Func<bool>? isOver = null) => ScriptRunner.Run(Tell(title, text, isOver ?? (() => false)));

    static IEnumerator Tell(string title, string text, Func<bool> isOver)
    {
        while (Engine.World.Find<TitleAnimation>()?.currentCutName != TitleAnimation.Loop) yield return null;
        if (isOver()) yield break;
        var isClosed = false;
        var popup = PopupUtil.ShowAlert(title, text).OnClose(() => isClosed = true);
        while (!isClosed && !isOver()) yield return null;
        if (!isClosed) popup.Close();
    }
}
