using Engine;

namespace Halvo;

/// <summary>The inventory: everything the player has besides gear and characters.</summary>
public sealed class UsualItemListScene : SceneRoot
{
    [Layout] UsualItemListController controller = null!;

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        generalHeader.ShowImmediately();
        controller.Initialize();
    }

    /// <summary>A card has changed.</summary>
    public void OnUpdateUserInfo() => controller.OnUpdateUserInfo();

    /// <summary>To where the player came from: the home, or the list of gear.</summary>
    public void OnClickBackButton()
    {
        if (!sceneManager.BackScene()) sceneManager.ChangeScene<EquipItemListScene>(isAddHistory: false);
    }

    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(UsualItemListScene), GeneralHeader.DisplayType.Description);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
    }
}
