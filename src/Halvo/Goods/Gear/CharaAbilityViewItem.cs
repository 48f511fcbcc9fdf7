/*
 * Writes a value and a second text beside it, and narrows the value when both together exceed
 * maxLength. Each method that changes a text ends in FixScale. Each method that changes a colour
 * begins with KeepNormal, which notes the layout's colours before the first change, so that
 * ResetTextColor can bring them back.
 */
using System;
using System.Globalization;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>One value with what it is without gear. What gets too long is squeezed.</summary>
public class CharaAbilityViewItem : BaseScript, IUiComponent
{
    /// <summary>The room for both texts.</summary>
    [Layout] float maxLength = float.MaxValue;

    [Layout] Text value = null!;
    [Layout] Text? subValue = null;
    [Layout] string prefixSubText = "(";
    [Layout] string postfixSubText = ")";

    Color? normal;
    Color? subNormal;

    public virtual void SetText(string text, string? subText)
    {
        value.Value = text;
        SetSubText(subText);
    }

    public void SetSubText(string? subText)
    {
        if (subValue != null)
        {
            subValue.Object.Active = !string.IsNullOrEmpty(subText);
            subValue.Value = string.IsNullOrEmpty(subText) ? "" : prefixSubText + subText + postfixSubText;
        }
        // Needed without a second text as well, because SetText has just changed the value.
        FixScale();
    }

    public void SetValMaxText(int value, int max)
    {
        this.value.Value = string.Create(CultureInfo.InvariantCulture, $"{value}/{max}");
        FixScale();
    }

    public void SetTextColor(Color color, bool includeSubText)
    {
        KeepNormal();
        value.Color = color;
        if (includeSubText) SetSubTextColor(color);
    }

    public void SetSubTextColor(Color color)
    {
        KeepNormal();
        if (subValue != null) subValue.Color = color;
    }

    /// <summary>As the layout has it; a value that gear raises is red.</summary>
    public void ResetTextColor(bool isRaised = false)
    {
        KeepNormal();
        // The second text goes back to its own colour even when the value is raised.
        value.Color = isRaised ? Const.HalvoAlert : normal!.Value;
        if (subValue != null) subValue.Color = subNormal!.Value;
    }

    public void FixScale()
    {
        var length = value.PreferredWidth;
        // A hidden second text takes no room.
        if (subValue is { Object.Active: true }) length += subValue.PreferredWidth;
        // With room for 120, a length of 160 is narrowed to 0.75 and one of 80 stays at 1. Lengths
        // below 1 count as 1, which avoids dividing by zero for an empty text.
        value.Rect.LocalScale = new Vector3(MathF.Min(1, maxLength / MathF.Max(1, length)), 1, 1);
    }

    void KeepNormal()
    {
        // Only the first call takes the colours; later ones would find those set here.
        normal ??= value.Color;
        subNormal ??= subValue?.Color;
    }
}
