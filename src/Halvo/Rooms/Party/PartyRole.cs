using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the first, second and third of a party do: it depends on where they fight.</summary>
static class PartyRole
{
    /// <param name="number">Counted from 1.</param>
    /// <returns>Loud is whom the player moves himself.</returns>
    public static (string Name, bool IsLoud) Of(MyUserData.CharacterDeckHistoryKey key, int number) => key switch
    {
        MyUserData.CharacterDeckHistoryKey.Gvg => ($"プレイキャラ{number}", true),
        MyUserData.CharacterDeckHistoryKey.Arena or MyUserData.CharacterDeckHistoryKey.ArenaExhibition => ($"第{number}希望", true),
        _ => number == 1 ? ("プレイキャラ", true) : ($"オート{number - 1}", false),
    };

    public static string Explain(MyUserData.CharacterDeckHistoryKey key) => key switch
    {
        MyUserData.CharacterDeckHistoryKey.Pve => "先頭のキャラを動かします。あとの2人はオートです。",
        MyUserData.CharacterDeckHistoryKey.Arena or MyUserData.CharacterDeckHistoryKey.ArenaExhibition => "第1希望のキャラから出ます。倒れたら、次の希望と交代です。",
        _ => "先頭のキャラから出ます。倒れたら、控えと交代です。",
    };
}
