namespace Halvo.Server;

/// <summary>Currencies. Free stones are spent before paid ones.</summary>
sealed class Purse
{
    public int PaidStones { get; set; }
    public int FreeStones { get; set; }
    public int Coins { get; set; }
    public int Rubies { get; set; }

    public int Stones => PaidStones + FreeStones;
}
