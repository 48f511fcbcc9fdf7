using System;
using System.Numerics;

namespace Halvo;

/// <summary>In a crowd the hit points lie small on their fighter's own waist: nobody else can be there, and all faces are seen.</summary>
public sealed partial class BattleTopAvatarStatus
{
    const float SmallScale = 0.74f, SizeSeconds = 0.12f, StillDistance = 0.1f;

    /// <summary>Of the player's flag only the point is left, on his hair.</summary>
    const float FlagY = 26, SmallFlagY = 2, NameRoom = 14;

    const float MarkX = -72, SmallMarkX = -56;

    /// <summary>0 over the head, 1 at the waist.</summary>
    float _smallness;

    (float Way, float Smallness) _shown;

    public bool isSmall { get; private set; }

    public bool isAtWaist => _smallness > 0;

    /// <summary>From the middle of the gauge to the top of what stands on it.</summary>
    public float roomAbove => isSelf ? FlagY + 18 : NameRoom;

    public void SetSmall(bool small) => isSmall = small;

    /// <param name="way">From over the head to the waist.</param>
    public void ShowSize(float way)
    {
        if (_smallness == _shown.Smallness && Math.Abs(way - _shown.Way) < StillDistance) return;
        _shown = (way, _smallness);
        var scale = Vector3.Lerp(Vector3.One, new Vector3(SmallScale, SmallScale, 1), _smallness);
        body.LocalScale = bossMarkRoot.Rect.LocalScale = scale;
        bossMarkRoot.Rect.X = MarkX + (SmallMarkX - MarkX) * _smallness;
        body.Y = way / overheadCanvasGroup.Rect.LocalScale.Y * _smallness;
        myNameRoot.Rect.Y = FlagY + (SmallFlagY - FlagY) * _smallness;
        var isLarge = _smallness < 0.5f;
        if (nameRoot.Active == isLarge) return;
        nameRoot.Active = isLarge;
        myName?.SetSmall(!isLarge);
    }

    void ResetSize()
    {
        (isSmall, _smallness, _shown) = (false, 0, (0, -1));
        ShowSize(0);
    }

    void UpdateSize(float deltaTime)
    {
        var goal = isSmall ? 1 : 0;
        if (_smallness == goal) return;
        var step = deltaTime / SizeSeconds;
        _smallness = Math.Clamp(goal, _smallness - step, _smallness + step);
        if (_smallness == 0) ShowSize(0);
    }
}
