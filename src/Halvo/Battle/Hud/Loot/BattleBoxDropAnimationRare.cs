/*
 * Gives the rare box a class for its own template.
 */
namespace Halvo;

public sealed class BattleBoxDropAnimationRare : BattleBoxDropAnimation;
