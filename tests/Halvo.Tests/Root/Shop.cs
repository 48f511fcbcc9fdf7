namespace Halvo.Tests.Root;

/// <summary>A screen with the common bar and the back button.</summary>
public sealed class Shop : SceneRoot
{
    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(Shop), GeneralHeader.DisplayType.CoinAndStone).ShowHeaderTitle("Shop").ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, null);
    }
}
