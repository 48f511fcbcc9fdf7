namespace Halvo.Server;

sealed class OwnedSpot
{
    public int SpotId { get; set; }
    public int? OwnerFactionId { get; set; }
    public int Level { get; set; } = 1;
    public int TotalRuby { get; set; }
}
