namespace Halvo.Server;

/// <summary>The flat JSON text that an event's page takes as its parameters. A row of eventPages.json.</summary>
public sealed class EventPageDocument
{
    public int EventMasterId { get; set; }
    public string Parameters { get; set; } = "";
}
