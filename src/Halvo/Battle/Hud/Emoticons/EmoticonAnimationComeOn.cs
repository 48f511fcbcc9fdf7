/*
 * Plain EmoticonAnimation under its own type, by which the pool finds it.
 */
namespace Halvo;

public sealed class EmoticonAnimationComeOn : EmoticonAnimation;
