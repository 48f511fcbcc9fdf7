using Ardun.Data;

namespace Halvo.Models.Data;

/// <summary>A row of a master table that is keyed by its <c>id</c>.</summary>
public abstract class MasterRow<TRow> : Identifiable where TRow : MasterRow<TRow>
{
    public int id { get; set; }

    public static TRow? Get(int id) => MasterData.Table<TRow>().Get<TRow, int>(id);

    public static TRow? Get(int? id) => id is { } value ? Get(value) : null;
}

/// <summary>A row of a master table that is keyed by a 64-bit <c>id</c>.</summary>
public abstract class MasterRowLong<TRow> : IdentifiableLong where TRow : MasterRowLong<TRow>
{
    public long id { get; set; }

    public static TRow? Get(long id) => MasterData.Table<TRow>().Get<TRow, long>(id);

    public static TRow? Get(long? id) => id is { } value ? Get(value) : null;
}
