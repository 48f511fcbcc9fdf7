using System.Collections.Generic;

namespace Engine;

/// <summary>A map of the binary message format. Keys count by their value, however wide the sender wrote them.</summary>
public sealed class PackedMap : Dictionary<long, object?>;
