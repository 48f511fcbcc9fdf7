using System.Collections.Generic;

namespace Engine;

public sealed record WebAnswer(int Status, IReadOnlyDictionary<string, string> Headers, byte[] Body);
