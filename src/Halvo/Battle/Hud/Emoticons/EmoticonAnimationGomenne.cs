/*
 * Turns its ground as TurningEmoticon does; only the type is its own.
 */
namespace Halvo;

public sealed class EmoticonAnimationGomenne : TurningEmoticon;
