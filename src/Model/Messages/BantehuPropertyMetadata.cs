using Ardun.Runtime.Serialization;

namespace Halvo.Models.Formatters;

/// <summary>How the value of a numbered field is written.</summary>
public enum BantehuWireType
{
    Varint = 0,
    Fixed64Bit = 1,
    LengthDelimited = 2,
    Array = 3,
}

/// <summary>The field behind the head in which a property lies.</summary>
public sealed class BantehuPropertyMetadata(BantehuWireType wireType, long fieldNumber) : ProtocolPropertyMetadata
{
    public BantehuWireType WireType => wireType;

    public long FieldNumber => fieldNumber;
}
