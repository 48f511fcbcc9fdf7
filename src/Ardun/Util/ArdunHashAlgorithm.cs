using System;
using System.Security.Cryptography;
using System.Text;

namespace Ardun.Util;

/// <summary>HMAC-SHA256 with a key that it keeps, as lower-case hexadecimal digits. One thread at a time.</summary>
public sealed class ArdunHashAlgorithm(byte[] key) : HMACSHA256(key)
{
    public string ComputeHashInHexString(byte[] data) => Convert.ToHexStringLower(ComputeHash(data));

    public string ComputeHashInHexString(string text, Encoding? encoding = null) => ComputeHashInHexString((encoding ?? Encoding.UTF8).GetBytes(text));

    /// <summary>With another key, this once.</summary>
    public string ComputeHashInHexString(byte[] data, byte[] key)
    {
        var own = Key;
        Key = key;
        try
        {
            return ComputeHashInHexString(data);
        }
        finally
        {
            Key = own;
        }
    }

    public string ComputeHashInHexString(string text, byte[] key, Encoding? encoding = null) => ComputeHashInHexString((encoding ?? Encoding.UTF8).GetBytes(text), key);
}
