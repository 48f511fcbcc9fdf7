using Ardun.Runtime.Serialization;

namespace Halvo.Models.Formatters;

/// <summary>Where a property lies in the head of a frame.</summary>
public sealed class BantehuHeaderPropertyMetadata(int bitOffset, int width) : ProtocolPropertyMetadata
{
    public int BitOffset => bitOffset;

    public int Width => width;
}
