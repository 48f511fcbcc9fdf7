namespace Halvo;

/// <summary>Lies over everything that is told.</summary>
public sealed class StoryAdvForegroundManager : StoryAdvPictureLayer;
