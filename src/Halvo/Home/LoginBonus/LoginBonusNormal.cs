namespace Halvo;

/// <summary>The bonus of every day.</summary>
public sealed class LoginBonusNormal : LoginBonusSpeakingView
{
    protected override string Kind => "normal";
}
