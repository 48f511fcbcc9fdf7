namespace Halvo;

/// <summary>What lies over the battle until it begins.</summary>
public sealed partial class BattleScene
{
    public void ShowLoading(bool useTip)
    {
        if (!shield.loadingShield.isDisplaying) shield.loadingShield.Display(useTip);
    }

    public void HideLoading()
    {
        shield.loadingShield.TryHide();
        HideLoopingBackground(0);
    }

    public bool TryFinishLoading()
    {
        HideLoading();
        return true;
    }

    public void DestroyLoadingScene()
    {
        sceneManager.CleanResources();
        if (sceneManager.IsActive<SNSWindow>()) sceneManager.RemoveScene<SNSWindow>();
    }

    public void SetupResultHeader(bool isArena)
    {
        if (isArena) generalHeader.Setup(nameof(ArenaResultWindow), GeneralHeader.DisplayType.Drink);
        else generalHeader.Setup(nameof(BattleResultWindow), generalHeader.meritPoint, generalHeader.meritRank);
    }

    public void ShowHeader() => generalHeader.ShowImmediately();
}
