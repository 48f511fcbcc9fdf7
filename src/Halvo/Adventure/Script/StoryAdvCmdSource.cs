namespace Halvo;

/// <summary>Where a command comes from, and who plays it.</summary>
/// <param name="player">Null while a script is only checked.</param>
/// <param name="script">What the lines above have set.</param>
/// <param name="arguments">Pairs of key and value.</param>
/// <param name="index">Its place among all commands.</param>
/// <param name="line">Counted from 1.</param>
public sealed record StoryAdvCmdSource(StoryAdvCmdManager? player, StoryAdvScript script, string arguments, int index, int line);
