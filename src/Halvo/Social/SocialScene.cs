using Engine;

namespace Halvo;

/// <summary>Friends or teams on pages, and Nagi, who knows them all.</summary>
public abstract class SocialScene : SceneRoot
{
    const int NagiId = 9000;

    [Layout] protected SocialPages people = null!;
    [Layout] CharacterImage nagi = null!;

    /// <summary>The names of the pages, parted by commas.</summary>
    [Layout] string pages = "";

    /// <summary>On the last page one looks for a code: where it is to be found. Without this there is no search.</summary>
    [Layout] string searchHint = "";

    /// <summary>A link may ask for another one.</summary>
    protected virtual int FirstPage => 0;

    public override void StartScene()
    {
        base.StartScene();
        CheckChangingDate();
        SoundData.PlayBgm(GetType());
        generalHeader.Setup(GetType().Name, GeneralHeader.DisplayType.Description).HideHeaderIcon().HideHeaderTitle().ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBack);
        nagi.SetupByNpcId(NagiId);
        people.Begin(pages.Split(','), searchHint, Load, FirstPage);
    }

    /// <param name="part">Long lists come in parts, from 1.</param>
    protected abstract void Load(int part);

    /// <summary>By default to the screen before this one.</summary>
    protected virtual void OnClickBack()
    {
        if (!sceneManager.BackScene()) sceneManager.ChangeScene<MyPageScene>();
    }

    protected override void Format()
    {
        people.Clear();
        base.Format();
    }

    protected void OpenProfile(long userId) => GeneralUserProfilePopupScene.Open(sceneManager, userId, true, null);
}
