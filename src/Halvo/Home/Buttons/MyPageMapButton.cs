using Engine;

namespace Halvo;

/// <summary>A window onto the town, which goes on living below the home. Tapped, it grows until the town is all there is.</summary>
public sealed class MyPageMapButton : MyPageButtonBase
{
    [Layout] UIMeshImage mapRenderedImage = null!;

    /// <summary>The town on what grows; it stands still meanwhile.</summary>
    [Layout] UIMeshImage transitionImage = null!;

    [Layout] UiRect mapCenter = null!;

    /// <summary>Seen until the town has a picture of its own.</summary>
    [Layout] SceneObject? still = null;

    MyPageTopScene? Home => sceneManager.GetActiveScene<MyPageTopScene>();

    public void SetRenderMap(Texture texture)
    {
        mapRenderedImage.SetTexture(texture);
        transitionImage.SetTexture(texture);
        if (still != null) still.Active = false;
    }

    [Layout]
    public override void OnClickButton()
    {
        EndPointing();
        var map = sceneManager.GetActiveScene<MyPageMapScene>();
        map?.PrepareToOpen();
        Home?.HideBannerImmidiately();
        PlaySplash(FollowMap);
        FollowMap();
        map?.SetMapImageOnFactionPos();
        if (map?.openingPicture is { } town) transitionImage.SetTexture(town);
    }

    protected override void OnClickButtonAnimationComplete()
    {
        Home?.OnClickMapButton();
        sceneManager.ChangeScene<MyPageMapScene>();
    }

    void FollowMap() => transitionImage.Placement.Position = mapCenter.Object.Placement.Position;
}
