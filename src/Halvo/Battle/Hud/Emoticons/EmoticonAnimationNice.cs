/*
 * Takes the mirrored ground from TurningEmoticon and is looked up by type.
 */
namespace Halvo;

public sealed class EmoticonAnimationNice : TurningEmoticon;
