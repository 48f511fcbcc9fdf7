using System;
using System.Collections.Generic;

namespace Ardun.Scene;

public static class HalvoSceneSettings
{
    static readonly List<Type> SyncLoadSceneTypes = [];

    /// <summary>Whether a screen is loaded within one frame. None is.</summary>
    public static bool ShouldSyncLoad(Type sceneType) => SyncLoadSceneTypes.Contains(sceneType);
}
