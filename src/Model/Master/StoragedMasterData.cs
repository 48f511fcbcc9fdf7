using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>What is built into the program, for the failures that come before the first document.</summary>
public class StoragedMasterData
{
    public List<ErrorData> errors { get; set; }
    public List<HelpData> helps { get; set; }
}
