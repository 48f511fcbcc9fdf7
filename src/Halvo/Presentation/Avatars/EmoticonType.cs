namespace Halvo;

/// <summary>A feeling that somebody shows: one that players send each other, or one of the game's own.</summary>
public readonly record struct EmoticonType(EmoticonType.Category category, int id, string name = "")
{
    public enum Category
    {
        MultiPlayer = 0,
        Internal = 1,
        None = 2,
    }

    public int multiPlayerId => category == Category.MultiPlayer ? id : 0;

    public int internalId => category == Category.Internal ? id : 0;
}
