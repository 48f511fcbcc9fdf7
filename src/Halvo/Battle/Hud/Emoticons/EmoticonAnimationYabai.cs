/*
 * Behaves as EmoticonAnimation does; its class is what a caller asks for.
 */
namespace Halvo;

public sealed class EmoticonAnimationYabai : EmoticonAnimation;
