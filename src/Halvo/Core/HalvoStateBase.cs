using System;
using Ardun.Data;

namespace Halvo;

/// <summary>State of a screen that survives a restart. Its owner saves it after each change worth keeping.</summary>
public abstract class HalvoStateBase : StateBase, IResumable
{
    const string PersistentKey = "default";
    const int RotateGeneration = 3;

    /// <summary>Whether a saved state of this type exists.</summary>
    public static bool IsResumable<T>() => PersistentData.Exist<T>(PersistentKey, RotateGeneration);

    public static void Remove<T>() => PersistentData.Remove<T>(PersistentKey, RotateGeneration);

    public virtual void Save() => PersistentData.Save(GetType(), PersistentKey, this, RotateGeneration);

    public virtual void Remove() => PersistentData.Remove(GetType(), PersistentKey, RotateGeneration);

    public abstract IResumable Resume();

    /// <summary>What cannot be read is as good as lost; the log tells of it.</summary>
    protected static T? RestoreOrNull<T>(string key, string complaint) where T : class
    {
        try
        {
            return PersistentData.Exist<T>(key, 1) ? PersistentData.Restore<T>(key, 1) : null;
        }
        catch (Exception error)
        {
            Debug.LogWarning($"{complaint}: {error.Message}");
            return null;
        }
    }
}
