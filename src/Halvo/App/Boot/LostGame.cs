using System;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The saved game that this device has played is not there any more.</summary>
public static class LostGame
{
    /// <summary>
    /// A token that the saved game does not know would be refused for ever. Without one, the next tap on the title finds
    /// the account of this device or signs up anew.
    /// </summary>
    /// <param name="isKnown">Whether a token opens an account.</param>
    /// <param name="hasAccount">Whether this device has one all the same: it was taking over another account when the program ended.</param>
    /// <param name="keptAs">The name of a copy in which something could not be read, if there is one: the player is told of it.</param>
    /// <param name="goesOn">The rest of it was taken over.</param>
    /// <param name="detail">What is missing, or why it was not taken over.</param>
    public static void Check(Func<string, bool> isKnown, Func<bool> hasAccount, string? keptAs, bool goesOn, string? detail)
    {
        if (UserService.LoadToken() is not "" and var token && !isKnown(token))
        {
            var isLost = !hasAccount();
            // What was remembered here belongs to the former account.
            if (!isLost) UserService.DeleteUserData(keepUuid: true, keepSubdomain: true, keepSessionData: true, isMoving: true);
            UserService.SaveToken("");
            if (!isLost && keptAs == null) return;
            goesOn &= !isLost;
        }
        else if (keptAs == null) return;
        var kept = (detail == null ? "" : $"\n{detail}") + (keptAs == null ? "" : $"\n\n元のデータは次の名前で残してあります。\n{keptAs}");
        StartNotice.Show("セーブデータ", (keptAs, goesOn) switch
        {
            (null, _) => "前回のセーブデータが見つからないため、\n新しいゲームを始めます。",
            (_, true) => "セーブデータの一部が壊れていました。\n残りのデータで続けます。",
            _ => "セーブデータを読み込めなかったため、\n新しいゲームを始めます。",
        } + kept);
    }
}
