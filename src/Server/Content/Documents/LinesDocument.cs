using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>What computer players and the administration write: lines.json.</summary>
public sealed class LinesDocument
{
    public List<string> FactionChat { get; set; } = [];
    public List<string> ExecutiveChat { get; set; } = [];
    public List<string> TeamChat { get; set; } = [];
    /// <summary>Answers to posts and mails of the player.</summary>
    public List<string> Answers { get; set; } = [];
    /// <summary>Quick announcements; {0} is a name.</summary>
    public List<string> Announcements { get; set; } = [];
    /// <summary>From the administration and the guides, the first ones for a new account; {0} is the user code, {1} the transfer code.</summary>
    public List<MailDocument> Mails { get; set; } = [];
    public List<CommandDocument> Commands { get; set; } = [];
    public List<MailDocument> FactionNews { get; set; } = [];
}
