using Halvo;

namespace Tour.Stops.Root;

/// <summary>A screen to go to.</summary>
public sealed class NextStreet : SceneRoot;
