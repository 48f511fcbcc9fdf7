/*
 * Sizes, places and scales a canvas so that its chosen area of the screen matches what the camera
 * sees. Setup runs on creation, finds the canvas and sets its camera, then calls
 * SetCanvasTransform, which can be called again after the content type or screen changes.
 * GetTransformSetting decides the fitted axis and the area.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Fits a canvas that stands in the world to the screen of an upright camera: as large as the design along one axis, over the
/// safe area or the whole screen.
/// </summary>
public sealed class CanvasInitializer : Component, IUiComponent
{
    /// <summary>
    /// World height assumed when the canvas or its camera is missing, as it is before Setup.
    /// </summary>
    const float ViewHeightWithoutCamera = 6;

    [Layout] CanvasContentType contentType = CanvasContentType.UISafeArea;

    Canvas? canvas;

    public void Setup()
    {
        canvas = Get<Canvas>();
        if (canvas != null)
        {
            canvas.Mode = CanvasMode.World;
            canvas.Camera = Camera.Main;
        }
        if (Get<CanvasScaler>() is { } scaler) scaler.ReferenceSize = new Vector2(Const.referenceScreenWidth, Const.referenceScreenHeight);
        SetCanvasTransform();
    }

    /// <summary>Seen after <see cref="SetCanvasTransform"/>.</summary>
    public void SetContentType(CanvasContentType contentType) => this.contentType = contentType;

    public void SetCanvasTransform()
    {
        GetTransformSetting(contentType, out var fitWidth, out var useSafeArea);
        var area = useSafeArea ? ScreenManager.safeArea : new Area(0, 0, 1, 1);
        var (width, height) = ((float)ScreenManager.width, (float)ScreenManager.height);
        var view = canvas?.Camera is { } camera ? 2 * camera.HalfHeight : ViewHeightWithoutCamera;
        // Canvas units for one screen pixel, chosen so that the fitted axis of the area measures
        // exactly the reference length.
        var unitsPerPixel = fitWidth ? Const.referenceScreenWidth / (width * area.Width) : Const.referenceScreenHeight / (height * area.Height);
        // With the pivot in the middle, the position set below is that of the area's centre.
        Rect.Pivot = new Vector2(0.5f);
        Rect.Size = new Vector2(width * area.Width, height * area.Height) * unitsPerPixel;
        // The area is measured from the top, the world upwards.
        Rect.LocalPosition = new Vector3((area.Center.X - 0.5f) * width / height, 0.5f - area.Center.Y, 0) * view;
        // Cancels unitsPerPixel again, so the canvas is as high in the world as view times the
        // area's height, whichever axis was fitted.
        Rect.LocalScale = new Vector3(view / (height * unitsPerPixel));
    }

    /// <summary>
    /// Screens that are not wide fit the width for each content type; on wide ones only
    /// UIBackground does. An undefined content type throws.
    /// </summary>
    public static void GetTransformSetting(CanvasContentType contentType, out bool fitWidth, out bool useSafeArea)
    {
        var isWide = ScreenManager.aspectType switch
        {
            ScreenManager.AspectType.LargerThan1_78 => true,
            ScreenManager.AspectType.Between1_33And1_78 or ScreenManager.AspectType.SmallerThan1_33 => false,
            _ => throw new InvalidOperationException("Undefined AspectType"),
        };
        if (ScreenManager.aspectType == ScreenManager.AspectType.SmallerThan1_33)
            Debug.LogWarning("想定していない仕様の画面アスペクトを検出しました。\nUI表示が崩れる場合があります");
        if (!Enum.IsDefined(contentType)) throw new ArgumentException("Undefined ContentType.");
        fitWidth = !isWide || contentType == CanvasContentType.UIBackground;
        useSafeArea = contentType == CanvasContentType.UISafeArea;
    }

    protected override void OnCreate() => Setup();
}
