using System.Collections.Generic;

namespace Halvo.Models.Data;

public class ConstData
{
    static Dictionary<string, ConstData>? _byKey;

    static ConstData() => MasterData.Replaced += () => _byKey = null;

    public string constantKey { get; set; }
    public int constantValue { get; set; }

    /// <summary>0 when no row has the key, without a word.</summary>
    public static int Get(string key) => Find(key)?.constantValue ?? 0;

    internal static ConstData? Find(string key) => (_byKey ??= ReadKeys()).GetValueOrDefault(key);

    /// <summary>The first row of a key counts.</summary>
    static Dictionary<string, ConstData> ReadKeys()
    {
        var rows = new Dictionary<string, ConstData>();
        foreach (var row in MasterData.constants) rows.TryAdd(row.constantKey, row);
        return rows;
    }
}
