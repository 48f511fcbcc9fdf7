using Ardun.Util;
using Engine;

namespace Ardun.Data;

/// <summary>A state object as the bytes of its file: JSON, scrambled, in the compressed format.</summary>
public static class ResumeCodec
{
    public static byte[] Encode(object data) => CompressUtil.Compress(Scramble(Json.WriteBytes(data)));

    public static T Decode<T>(byte[] file) where T : class => Json.Read<T>(Scramble(CompressUtil.Decompress(file)))!;

    static byte[] Scramble(byte[] data)
    {
        var table = SecretSettings.Current.ScrambleTable;
        for (var i = 0; i < data.Length; i++) data[i] ^= table[i % table.Length];
        return data;
    }
}
