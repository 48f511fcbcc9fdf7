namespace Halvo.Tests.App;

/// <summary>A screen from which links lead on.</summary>
public sealed class Crossroads : SceneRoot;
