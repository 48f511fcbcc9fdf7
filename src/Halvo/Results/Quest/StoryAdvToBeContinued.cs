namespace Halvo;

/// <summary>The banner at the end of a part of the story, for screens that carry it in their layout.</summary>
public sealed class StoryAdvToBeContinued : AfterEffectsAnimation;
