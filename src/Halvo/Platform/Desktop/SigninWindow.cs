using System;
using System.Security.Cryptography;
using System.Text;

namespace Halvo;

/// <summary>Asks for the name of an outside account. The same name is always the same account.</summary>
static class SigninWindow
{
    /// <param name="provider">Whose account it is.</param>
    /// <param name="onAnswer">Gets the account's id and name, or null for both when the player does not want to.</param>
    public static PhoneWindow Open(string provider, Action<string?, string?> onAnswer)
    {
        PhoneWindow? window = null;
        return window = PhoneWindow.Open(
            new PhoneQuestion(provider, "好きな名前を入れてください", $"お試し用なので、{provider}にはつながりません。\n同じ名前を入れれば、同じ記録に戻れます。")
            {
                Yes = "ログイン", Placeholder = "名前",
            },
            answer =>
            {
                var name = window!.Input.Text.Trim();
                if (answer == PhoneAnswer.Yes && name != "") onAnswer(Identify(provider, name), name);
                else onAnswer(null, null);
            });
    }

    static string Identify(string provider, string name) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{provider}\n{name}")))[..32];
}
