using Engine;

namespace Halvo.Models.Data.Scene;

internal static class BuiltInSprites
{
    /// <summary>Logs a missing one.</summary>
    internal static Sprite? Load(string path, string missing)
    {
        if (Assets.Load<Sprite>(path) is { } sprite)
            return sprite;
        Debug.LogErrorFormat(missing, path);
        return null;
    }
}
