using System.Collections.Generic;

namespace Engine;

/// <summary>What an attribute that builds something gets to work on.</summary>
public sealed record LayoutPlace(SceneObject Object, Component? Component, Dictionary<string, EngineObject> Ids);
