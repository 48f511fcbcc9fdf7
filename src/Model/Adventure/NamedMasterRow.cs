namespace Halvo.Models.Data;

/// <summary>A row that adventure scripts refer to by its name.</summary>
public abstract class NamedMasterRow<TRow> : MasterRow<TRow> where TRow : NamedMasterRow<TRow>
{
    public string name { get; set; }

    public static TRow? GetByName(string name)
    {
        foreach (var row in MasterData.Table<TRow>())
            if (row.name == name)
                return row;
        return null;
    }
}
