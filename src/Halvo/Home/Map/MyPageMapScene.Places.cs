using System;
using System.Numerics;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where the ground, its marks and the camera stand.</summary>
public sealed partial class MyPageMapScene
{
    const float MapGlobalScale = 0.66f;
    const float MapLocalScale = 1;

    /// <summary>Size of the town's picture on the ground.</summary>
    const float Ground = 4;

    static readonly Vector2 mapDefaultPos = new(-13.15991f, 63);
    static readonly Vector3 cameraPositionDefault = new(0, 0, -17);
    static readonly Quaternion mapRotationDefault = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 6);
    static readonly Quaternion mapRotationMyPage = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 12);

    /// <summary>The houses of the factions on the picture, from its middle.</summary>
    static readonly Vector2[] Houses = [new(-594, 408), new(586, 388), new(666, -362), new(-24, -492), new(-684, -322)];

    /// <summary>Where the player's own one stands on the ground, whichever it is: the town is moved below the marks.</summary>
    static readonly Vector2 OwnHouse = new(-1110, 14);

    bool lockMapCameraMoveAnimation;

    public void SetMapRotation(bool isMyPage)
    {
        mapTransform.Rotation = mapContentTransform.Rotation = isMyPage ? mapRotationMyPage : mapRotationDefault;
        foreach (var icon in settings) icon.StandUp();
    }

    public void SetMapImageOnFactionPos() => mapImage.AnchoredPosition = OwnHouse - Ground * Houses[Math.Clamp(myFactionId, 1, Houses.Length) - 1];

    public MapIconSetting? GetMapIconSetting(int factionId) => FactionData.IsValidId(factionId) ? GetAreaSetting((Area)factionId) : null;

    public void SetCameraZoomOutPosition() => mapCamera.Placement.LocalPosition = new Vector3(0, 0, -40);

    public void SetCameraPosition(bool useOnlyMap)
    {
        if (useOnlyMap) SetCameraZoomOutPosition();
        else mapCamera.Placement.LocalPosition = cameraPositionDefault;
    }

    /// <summary>Before the player goes from the home into the map: nothing but the ground, seen as it will be, and as large.</summary>
    public void PrepareToOpen()
    {
        SetActiveIconBalloons(false);
        SetMapRotation(false);
        StopMapCameraMove();
        HideMapIcons();
        LockMapCameraMove();
        mapCamera.Placement.LocalPosition = cameraPositionDefault;
        ReturnOpeningPicture();
        openingPicture = RenderTexture.Borrow((int)MathF.Ceiling(mainCanvas.Rect.Width), (int)MathF.Ceiling(mainCanvas.Rect.Height));
        mapRenderTextureCamera.Target = openingPicture;
        mapRenderTextureCamera.FieldOfView = mapCamera.FieldOfView;
    }

    void ReturnOpeningPicture()
    {
        openingPicture?.Return();
        openingPicture = null;
    }

    public void StartMapCameraProcess() => StartMapCameraMove(DateTimeUtil.Now);

    public void StopMapCameraMove() => cameraTour.Stop();

    /// <summary>Until the town lies beside the home again.</summary>
    public void LockMapCameraMove() => lockMapCameraMoveAnimation = true;

    public void StartMapCameraMove(DateTime now)
    {
        if (lockMapCameraMoveAnimation || !withCameraAnimation) return;
        SetCameraZoomOutPosition();
        HideTouredBalloons();
        cameraTour.Begin(GetMapIconSetting(myFactionId), GetAreaSetting(Area.G_Gacha), GetAreaSetting(Area.G_Shop), IsInBattle(now), now);
    }

    void HideTouredBalloons()
    {
        foreach (var icon in settings)
            if (icon.area is Area.G_Gacha or Area.G_Shop || icon.area == GetAreaFromFactionId(myFactionId)) icon.HideBalloonByScale();
    }

    void SetSettingsPos()
    {
        SetMapImageOnFactionPos();
        foreach (var icon in settings)
            icon.Rect.AnchoredPosition = icon.area == GetAreaFromFactionId(myFactionId) ? OwnHouse : icon.basePosition;
    }

    void PlaceMap(Vector2 position, float scale)
    {
        mapTransform.AnchoredPosition = mapContentTransform.AnchoredPosition = position;
        mapTransform.LocalScale = mapContentTransform.LocalScale = new Vector3(scale, scale, 1);
    }
}
