using System.Text;

namespace Ardun.Util;

/// <summary>Texts in the compressed format.</summary>
public static class StringUtil
{
    public static byte[] TextToCompressedData(string text) => CompressUtil.Compress(Encoding.UTF8.GetBytes(text));

    public static byte[] CompressedDataToBytes(byte[] data) => CompressUtil.Decompress(data);

    public static string CompressedDataToText(byte[] data) => Encoding.UTF8.GetString(CompressUtil.Decompress(data));
}
