using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Data;

/// <summary>How often the player has drawn from each gacha; −1 for one that the server has not told of.</summary>
public static partial class MyUserData
{
    private static readonly Dictionary<int, UserGachaDrawData> _gachaDrawDict = [];

    static MyUserData() => EngineHost.Reset += _gachaDrawDict.Clear;

    public static int GetSingleDrawCount(int gachaId) => _gachaDrawDict.GetValueOrDefault(gachaId)?.drewCount ?? -1;

    public static int GetMultiDrawCount(int gachaId) => _gachaDrawDict.GetValueOrDefault(gachaId)?.multipleDrewCount ?? -1;

    public static void UpdateGachaDraw(UserGachaDrawData data) => _gachaDrawDict[data.gachaId] = data;

    /// <summary>For another account.</summary>
    public static void ForgetGachaDraws() => _gachaDrawDict.Clear();

    public static void UpdateGachaDraw(List<UserGachaDrawData>? list)
    {
        foreach (var data in list ?? []) UpdateGachaDraw(data);
    }
}
