/*
 * Gives the normal box a class for its own template.
 */
namespace Halvo;

public sealed class BattleBoxDropAnimationNormal : BattleBoxDropAnimation;
