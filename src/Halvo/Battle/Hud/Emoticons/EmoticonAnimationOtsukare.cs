/*
 * Leaves everything to TurningEmoticon, and serves as a key for its pool.
 */
namespace Halvo;

public sealed class EmoticonAnimationOtsukare : TurningEmoticon;
