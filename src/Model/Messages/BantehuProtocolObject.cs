/*
 * Describes a 48-bit header as registered bit fields and reads them back typed. Register ties a
 * name, type, bit offset and width to this class; the properties and GetHeader unbox what GetValue
 * returns for them.
 */
using System;
using Ardun.Runtime.Serialization;

namespace Halvo.Models.Formatters;

/// <summary>The other head that a frame may have: six bytes whose bits are named by its properties.</summary>
public class BantehuProtocolObject : HalvoProtocolObject
{
    public static readonly ProtocolProperty IsCompressedProperty = Register("IsCompressed", typeof(bool), 0, 1);
    public static readonly ProtocolProperty ReservedBitProperty = Register("ReservedBit", typeof(bool), 1, 1);
    /// <summary>
    /// Offsets follow on from one another: 2 + 7 = 9 starts the event code, 9 + 7 = 16 the length.
    /// Seven bits limit both codes to 0 to 127.
    /// </summary>
    public static readonly ProtocolProperty NamespaceCodeProperty = Register("NamespaceCode", typeof(byte), 2, 7);
    public static readonly ProtocolProperty EventCodeProperty = Register("EventCode", typeof(byte), 9, 7);
    public static readonly ProtocolProperty PayloadLengthProperty = Register("PayloadLength", typeof(ulong), 16, 32);

    public override byte NamespaceCode => (byte)GetValue(NamespaceCodeProperty)!;

    public override byte EventCode => (byte)GetValue(EventCodeProperty)!;

    /// <summary>
    /// Unboxing demands the exact registered type: a cast to uint would throw, although the length
    /// has only 32 bits.
    /// </summary>
    public (bool IsCompressed, ulong PayloadLength) GetHeader() => ((bool)GetValue(IsCompressedProperty)!, (ulong)GetValue(PayloadLengthProperty)!);

    static ProtocolProperty Register(string name, Type type, int bitOffset, int width) =>
        ProtocolProperty.Register(name, typeof(BantehuProtocolObject), type, new BantehuHeaderPropertyMetadata(bitOffset, width));
}
