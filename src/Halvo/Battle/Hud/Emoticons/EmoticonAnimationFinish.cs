/*
 * Changes nothing in EmoticonAnimation; a separate class gives it a separate pool.
 */
namespace Halvo;

public sealed class EmoticonAnimationFinish : EmoticonAnimation;
