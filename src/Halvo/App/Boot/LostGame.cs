using System;
using System.Collections;
using Ardun;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The saved game that this device has played is not there any more.</summary>
public static class LostGame
{
    /// <summary>
    /// A token that the saved game does not know would be refused for ever. Without one, the next tap on the title finds
    /// the account of this device or signs up anew.
    /// </summary>
    /// <param name="keptAs">The name of the file that could not be read, if there is one: the player is told of it.</param>
    public static void Check(Func<string, bool> isKnown, string? keptAs)
    {
        if (UserService.LoadToken() is not "" and var token && !isKnown(token)) UserService.SaveToken("");
        if (keptAs != null) ScriptRunner.Run(Tell(keptAs));
    }

    static IEnumerator Tell(string keptAs)
    {
        while (Engine.World.Find<TitleAnimation>()?.currentCutName != TitleAnimation.Loop) yield return null;
        PopupUtil.ShowAlert("セーブデータ", $"セーブデータを読み込めなかったため、\n新しいゲームを始めます。\n\n元のデータは次の名前で残してあります。\n{keptAs}");
    }
}
