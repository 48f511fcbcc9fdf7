using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>A place of the town in the column beside the map.</summary>
public sealed class MapButton : Component, IUiComponent
{
    const float Width = 380;
    const float SelectedWidth = 510;

    static readonly Color LockedTint = new(0.5f, 0.5f, 0.5f);

    [Layout] ShowHideTween showHide = null!;
    [Layout] SceneObject select = null!;
    [Layout] Text areaName = null!;
    [Layout] Text facilityName = null!;
    [Layout] SceneObject notice = null!;
    [Layout] Image buttonIcon = null!;

    /// <summary>By the number of the area.</summary>
    [Layout] List<Sprite> buttonIconSpriteList = [];

    [Layout] ColorTintGroup color = null!;
    [Layout] SceneObject locked = null!;

    Action<MapButton>? onClick;

    [Layout] public UiRect center { get; private set; } = null!;

    public MyPageMapScene.Area area { get; private set; }

    public void Setup(MyPageMapScene.Area area, string areaName, string facilityName, bool isNotice, Action<MapButton> onClick, bool isUnlocked)
    {
        this.area = area;
        this.onClick = onClick;
        this.areaName.Value = areaName;
        this.facilityName.Value = facilityName;
        notice.Active = isNotice;
        locked.Active = !isUnlocked;
        buttonIcon.ReplaceSprite(buttonIconSpriteList[(int)area]);
        // A district says nothing about the player's faction before it is known.
        buttonIcon.Enabled = (int)area > 5 || TutorialUtil.GetIsFactionDecided();
        color.tintColor = isUnlocked ? Color.White : LockedTint;
    }

    public void Select(bool isShow)
    {
        Rect.Width = isShow ? SelectedWidth : Width;
        select.Active = isShow;
    }

    public Sequence Show() => showHide.Show();

    public void ShowImmediately() => showHide.ShowImmediately();

    public void HideImmediately() => showHide.HideImmediately();

    [Layout]
    void OnClickMap() => onClick?.Invoke(this);
}
