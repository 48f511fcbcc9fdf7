using System.Security.Cryptography;
using System.Text;

namespace Halvo.Server;

static class Secret
{
    /// <summary>Some are copied by hand: none looks like another.</summary>
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnpqrstuvwxyz23456789";

    public static string Text(int length) => RandomNumberGenerator.GetString(Letters, length);

    /// <summary>Compares without telling by its duration how much was right.</summary>
    public static bool Same(string a, string b) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(a), Encoding.UTF8.GetBytes(b));

    /// <summary>The form in which tokens are stored.</summary>
    public static byte[] Hash(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));
}
