using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The rooms that open above the list.</summary>
public sealed partial class CharaTopScene
{
    public static readonly Vector2 sideBarOutPosition = new(-1000, 0);
    public static readonly Vector2 sideBarInPosition = Vector2.Zero;

    static readonly Vector2 listOutPosition = new(2000, 0);
    static readonly Vector2 footerOutPosition = new(0, -196);

    /// <summary>On whom the open room works; 0 while there is none.</summary>
    public long characterId { get; private set; }

    public CharacterLargeData? character => MyUserData.Instance!.GetCharacterFromId(characterId);

    public void AddChildScene(CharacterLargeData data, Type type, Action? onComplete = null)
    {
        var held = new ShieldObject(ShieldObject.Type.Clear);
        characterId = data.id;
        EndPointing();
        SlideOutButtonAndList().OnEnd(() =>
        {
            // Nothing opens over the title, which may have come meanwhile.
            if (this.IsGone() || !Object.Active) held.Dispose();
            else sceneManager.AddScene(type, () =>
            {
                held.Dispose();
                onComplete?.Invoke();
            }, this);
        });
    }

    public void OpenCharaGrowthTree(CharacterLargeData data) => AddChildScene(data, typeof(CharaGrowthTreeScene), charaTopList.InitializePosition);

    public Sequence OnShowChildScene(Action? onComplete = null, Vector2? sideBarPosition = null)
    {
        generalBackButton.HideBackground();
        var coming = new Sequence().Append(sideBar.cachedRectTransform.MoveTo(sideBarPosition ?? sideBarInPosition, animationDuration));
        return onComplete == null ? coming : coming.OnComplete(onComplete);
    }

    /// <param name="onComplete">The list is back.</param>
    /// <param name="mode">What the list shows then; Unknown leaves it as it began.</param>
    public Sequence OnCloseChildScene(Action? onComplete, CharaTopList.Mode mode)
    {
        if (mode != CharaTopList.Mode.Unknown) startMode = mode;
        var last = characterId;
        var closing = new Sequence().Append(SideBarDisplay(false)).Call(() =>
        {
            if (this.IsGone() || !Object.Active) return;
            canvas.Object.Active = canvas.Enabled = true;
            UpdateList(MyUserData.Instance!.GetCharacterFromId(last), CharaTopList.Mode.Unknown);
            charaTopList.StartFadeAnimation();
        }).Append(charaTopList.Rect.MoveTo(Vector2.Zero, animationDuration)).Join(footer.MoveTo(Vector2.Zero, animationDuration));
        characterId = 0;
        ShowHeader(startMode);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        return onComplete == null ? closing : closing.OnComplete(onComplete);
    }

    public Tween SideBarDisplay(bool isShow) => sideBar.cachedRectTransform.MoveTo(isShow ? sideBarInPosition : sideBarOutPosition, animationDuration);

    /// <summary>A figure for one of the rooms; whoever asks gives it back.</summary>
    public static void SetupAvatar(CharacterNormalData charaData, SceneObject parent, Action<HalvoAvatarController> onLoaded) => HalvoAvatarController.CreateAsync(charaData, null).OnCompleted(made =>
    {
        if (!made.Success) return;
        made.Result.Object.SetParent(parent);
        onLoaded(made.Result);
    });

    public static void ReturnAvatar(HalvoAvatarController? avatarController) => HalvoAvatarController.Destroy(avatarController);

    Sequence SlideOutButtonAndList() => new Sequence()
        .Append(charaTopList.Rect.MoveTo(listOutPosition, animationDuration)).Join(footer.MoveTo(footerOutPosition, animationDuration))
        .Call(() => canvas.Object.Active = canvas.Enabled = false);
}
