namespace Halvo.Server;

/// <summary>An entry of the command board of a faction.</summary>
public sealed class CommandDocument
{
    public string Title { get; set; } = "";
    public string Message { get; set; } = "";
    public int NpcId { get; set; }
}
