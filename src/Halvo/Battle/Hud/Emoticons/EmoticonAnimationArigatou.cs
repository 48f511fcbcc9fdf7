/*
 * Adds no behaviour to TurningEmoticon; its type is its pool key.
 */
namespace Halvo;

public sealed class EmoticonAnimationArigatou : TurningEmoticon;
