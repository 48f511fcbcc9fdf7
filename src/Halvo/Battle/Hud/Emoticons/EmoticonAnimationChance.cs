/*
 * Inherits its whole behaviour from EmoticonAnimation; the type tells its pool apart.
 */
namespace Halvo;

public sealed class EmoticonAnimationChance : EmoticonAnimation;
