using Ardun.Runtime.Serialization;

namespace Halvo.Models;

/// <summary>Something that the server pushes; its codes tell what.</summary>
public abstract class HalvoProtocolObject : ProtocolObject
{
    public abstract byte NamespaceCode { get; }

    public abstract byte EventCode { get; }
}
