namespace Halvo.Server;

public sealed class MailDocument
{
    public string Subject { get; set; } = "";
    public string Body { get; set; } = "";
    public int? NpcId { get; set; }
}
