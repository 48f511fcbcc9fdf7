/*
 * Gives bosses a mark class, and so a template and pool, of their own.
 */
namespace Halvo;

public sealed class BattleKnockOutDisplayBoss : KnockOutMark;
