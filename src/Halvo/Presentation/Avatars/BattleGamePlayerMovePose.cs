namespace Halvo;

/// <summary>How somebody gets from one place to another.</summary>
public enum BattleGamePlayerMovePose
{
    Run = 0,
    Rapid = 1,
    Jump = 2,
}
