namespace Halvo.Models.Data;

public class ConstData
{
    public string constantKey { get; set; }
    public int constantValue { get; set; }

    /// <summary>0 when no row has the key, without a word.</summary>
    public static int Get(string key) => Find(key)?.constantValue ?? 0;

    internal static ConstData? Find(string key)
    {
        foreach (var row in MasterData.constants)
            if (row.constantKey == key)
                return row;
        return null;
    }
}
