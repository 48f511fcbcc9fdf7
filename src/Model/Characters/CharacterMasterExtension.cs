/*
 * Turns a level range into the text shown to players; a value outside the four named ranges falls
 * through to 指定なし, so a new range needs its own arm here.
 */
namespace Halvo.Models.Data;

public static class CharacterMasterExtension
{
    public static string GetDisplayString(this Character.LevelRange levelRange) => levelRange switch
    {
        Character.LevelRange.Range1to10 => "Lv.1〜10",
        Character.LevelRange.Range11to20 => "Lv.11〜20",
        Character.LevelRange.Range21to30 => "Lv.21〜30",
        Character.LevelRange.Range31over => "Lv.31〜",
        _ => "指定なし",
    };
}
