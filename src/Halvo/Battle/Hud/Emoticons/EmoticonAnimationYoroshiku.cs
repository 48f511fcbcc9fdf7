/*
 * Relies on TurningEmoticon for its direction, and on its type for lookup.
 */
namespace Halvo;

public sealed class EmoticonAnimationYoroshiku : TurningEmoticon;
