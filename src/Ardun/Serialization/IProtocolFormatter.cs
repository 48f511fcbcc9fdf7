using System;
using System.Collections.Generic;

namespace Ardun.Runtime.Serialization;

/// <summary>Turns objects into messages and back. A message may come in pieces; their memory belongs to the caller.</summary>
public interface IProtocolFormatter
{
    FormatterContext BeginSerialize(ProtocolObject protocolObject, FormatterStates state);

    FormatterContext BeginDeserialize(FormatterStates state);

    bool Serialize(FormatterContext context, ArraySegment<byte> buffer);

    /// <summary>True when the objects are complete; otherwise the end of the message tells.</summary>
    bool Deserialize(FormatterContext context, ArraySegment<byte> buffer);

    int EndSerialize(FormatterContext context);

    IReadOnlyList<ProtocolObject> EndDeserialize(FormatterContext context);
}
