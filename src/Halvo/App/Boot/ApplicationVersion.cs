/*
 * Reads three versions as decimal numbers and ranks the program's own against the required and the
 * latest one.
 */
using System.Globalization;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Compares this program with what the server asks for.</summary>
static class ApplicationVersion
{
    public enum Outcome { UpToDate, MayUpdate, MustUpdate, Unreadable }

    public static Outcome Compare(RequiredVersionResponse response)
    {
        if (!Read("applicationVersion:", Const.GetVersionString(), out var own)
            || !Read("requiredVersion:", response.requiredVersion, out var required)
            || !Read("latestVersion:", response.latestVersion, out var latest)) return Outcome.Unreadable;
        // Required is tested first, so it wins over latest. Own 1.2 with required 1.1 and latest
        // 1.3 gives MayUpdate.
        return own < required ? Outcome.MustUpdate : own < latest ? Outcome.MayUpdate : Outcome.UpToDate;
    }

    static bool Read(string name, string? text, out float version)
    {
        // The invariant culture keeps the point a decimal point on every machine. A text like
        // "1.2.3" fails.
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out version)) return true;
        Debug.LogError($"{name}{text}の解析に失敗しました");
        return false;
    }
}
