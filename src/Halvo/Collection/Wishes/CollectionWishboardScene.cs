using Engine;

namespace Halvo;

/// <summary>What the others are looking for: perhaps it lies in one's own drawer.</summary>
public sealed class CollectionWishboardScene : SceneRoot, ILinkTarget
{
    [Layout] ShowHideTween _showHideTween = null!;
    [Layout] CharacterImage characterImage = null!;
    [Layout] SerifBalloon balloon = null!;
    [Layout] CollectionWishList _wishList = null!;

    Param? _param;

    public static object ReadLink(string? text, object? from) => new Param(HalvoSceneChanger.From);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = sceneParam as Param;
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        generalHeader.ShowImmediately();
        var opening = new ShieldObject(ShieldObject.Type.Clear);
        _showHideTween.Show().OnEnd(() =>
        {
            opening.Dispose();
            _wishList.SetList();
            balloon.Say("collection_board", characterImage);
        });
    }

    public void OnClickBackButton()
    {
        if (_param is { fromScene.Length: > 0 } from) HalvoSceneChanger.Instance.ChangeScene(from.fromScene, null, null);
        else if (!sceneManager.BackScene()) sceneManager.ChangeScene<CollectionTopScene>(isAddHistory: false);
    }

    protected override void Init()
    {
        base.Init();
        generalHeader.Setup(nameof(CollectionWishboardScene), GeneralHeader.DisplayType.Description);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
        characterImage.SetupByNpcId(Keeper.NpcId);
        balloon.HideImmediately();
    }

    public sealed record Param(string fromScene);
}
