using System;
using System.Security.Cryptography;
using System.Text;

namespace Ardun.Util;

/// <summary>HMAC-SHA256 as 64 lower-case hexadecimal digits.</summary>
public static class DigestUtill
{
    public static string ByteArrayToHexString(byte[] bytes, bool upperCase) => upperCase ? Convert.ToHexString(bytes) : Convert.ToHexStringLower(bytes);

    public static string HmacSha256Hex(string data, string key) => HmacSha256Hex(data, Encoding.UTF8.GetBytes(key));

    public static string HmacSha256Hex(string data, byte[] key) => HmacSha256Hex(Encoding.UTF8.GetBytes(data), key);

    public static string HmacSha256Hex(byte[] data, byte[] key) => Convert.ToHexStringLower(HMACSHA256.HashData(key, data));
}
