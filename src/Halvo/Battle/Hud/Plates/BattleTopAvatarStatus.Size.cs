using System;
using System.Numerics;

namespace Halvo;

/// <summary>
/// In a crowd the hit points lie small on their fighter's own waist: nobody else can be there, and all faces are seen. With somebody beside
/// him a plate keeps to the width of its own cell.
/// </summary>
public sealed partial class BattleTopAvatarStatus
{
    const float SmallScale = 0.74f, BossScale = 1.25f, SizeSeconds = 0.12f, StillDistance = 0.1f;

    /// <summary>Of the player's flag only the point is left, on his hair.</summary>
    const float FlagY = 26, SmallFlagY = 6, NameRoom = 14;

    /// <summary>What a plate may take on each side: as far as its cell, or nearly as far as a neighbour two cells away.</summary>
    const float HalfCell = 57, HalfRoom = 98;

    /// <summary>Where the name of a boss begins beside his mark, and any name beside the sign of those who play by themselves.</summary>
    const float NameX = -42, CrampedNameX = -21, BesideAiLabel = -26;

    /// <summary>The mark of a boss: at the end of his gauge, above it, and at the waist.</summary>
    static readonly Vector3 Mark = new(-72, 4, 1), CrampedMark = new(-39, 19, 0.6f), SmallMark = new(-57, 4, 0.6f);

    /// <summary>0 over the head, 1 at the waist.</summary>
    float _smallness;

    /// <summary>0 wide, 1 within the cell.</summary>
    float _narrowness;

    (float Way, float Smallness, float Narrowness) _shown;
    bool _isBoss;
    bool _isCramped;

    public bool isSmall { get; private set; }

    /// <summary>He can hardly stand, and nobody before him has his face where the plate goes then.</summary>
    public bool isKneeling { get; set; }

    public bool isAtWaist => _smallness > 0;

    /// <summary>From the middle of the gauge to the top of what stands on it.</summary>
    public float roomAbove => isSelf ? FlagY + 18 : NameRoom;

    /// <summary>From there to the end of what hangs below it.</summary>
    public float roomBelow => (skillEffectIconController.isEmpty ? 0 : skillIconRoot.Size.Y * skillIconRoot.LocalScale.Y) - skillIconRoot.Y;

    public void SetSmall(bool small) => isSmall = small;

    /// <summary>Somebody stands beside him.</summary>
    public void SetCramped(bool cramped)
    {
        if (_isCramped == cramped) return;
        flyingObjController.isCramped = _isCramped = cramped;
        FitName();
    }

    /// <param name="way">From over the head to the waist.</param>
    public void ShowSize(float way)
    {
        if ((_smallness, _narrowness) == (_shown.Smallness, _shown.Narrowness) && Math.Abs(way - _shown.Way) < StillDistance) return;
        _shown = (way, _smallness, _narrowness);
        var whole = _isBoss ? BossScale + (1 - BossScale) * Math.Max(_smallness, _narrowness) : 1;
        overheadCanvasGroup.Rect.LocalScale = new Vector3(whole, whole, 1);
        body.LocalScale = Vector3.Lerp(Vector3.One, new Vector3(SmallScale, SmallScale, 1), _smallness);
        body.Y = way / whole * _smallness;
        var mark = Vector3.Lerp(Vector3.Lerp(Mark, CrampedMark, _narrowness), SmallMark, _smallness);
        (bossMarkRoot.Rect.X, bossMarkRoot.Rect.Y, bossMarkRoot.Rect.LocalScale) = (mark.X, mark.Y, new Vector3(mark.Z, mark.Z, 1));
        myNameRoot.Rect.Y = FlagY + (SmallFlagY - FlagY) * _smallness;
        var isLarge = _smallness < 0.5f;
        if (nameRoot.Active == isLarge) return;
        nameRoot.Active = isLarge;
        myName?.SetSmall(!isLarge);
    }

    void ResetSize(bool isBoss)
    {
        (isSmall, _smallness, _narrowness, _shown) = (false, 0, _isCramped ? 1 : 0, (0, -1, 0));
        _isBoss = isBoss;
        ShowSize(0);
    }

    void UpdateSize(float deltaTime)
    {
        var (small, narrow) = (isSmall ? 1 : 0, _isCramped ? 1 : 0);
        if (_smallness == small && _narrowness == narrow) return;
        var step = deltaTime / SizeSeconds;
        _smallness = Math.Clamp(small, _smallness - step, _smallness + step);
        _narrowness = Math.Clamp(narrow, _narrowness - step, _narrowness + step);
        if (_smallness == 0) ShowSize(0);
    }
}
