/*
 * Plays the dart composition for one piece of gear. Setup stores category and rarity, rebuilds the
 * composition so that its frame callbacks fit them, and places the dart and its effects on the
 * board. When the playback reaches the set frames, the callbacks start thunder, hit and sector
 * light and, below five stars, a sound. The owner must call Setup again before each dart, since
 * positions and callbacks belong to one piece of gear.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The yard with the board. The dart sticks where the gear's category and rarity are.</summary>
public sealed class GachaGearAfterEffectsAnimation : AfterEffectsAnimation
{
    /// <summary>
    /// The three frames are in playing order: the thunder begins 10 frames before the hit, and the
    /// sound of the reveal follows 34 frames after it.
    /// </summary>
    const int ThunderFrame = 340;
    const int HitFrame = 350;
    const int RevealFrame = 384;

    /// <summary>Of the board, in the coordinates of the places on it.</summary>
    static readonly Vector2 Middle = new(562, 434);

    [Layout] UiRect stuckDart = null!;
    [Layout] AfterEffectsAnimation dartsHitAnimation = null!;
    [Layout] AfterEffectsAnimation dartsThunderAnimation = null!;

    /// <summary>From the rim to the middle.</summary>
    [Layout] AfterEffectsAnimation[] resultLights = [];
    [Layout] Image backdrop = null!;

    BattleItem.CategoryType _caregory;
    int _rarity;

    public void Setup(BattleItem.CategoryType category, int rarity)
    {
        (_caregory, _rarity) = (category, rarity);
        // What is registered for the last dart must not sound again.
        Dispose();
        // Must come after the fields are set, because InitializeInstance looks at _rarity to
        // decide whether to register the reveal sound.
        Initialize();
        SetupForInit();
    }

    /// <summary>
    /// The rarer the gear, the nearer to the middle: for Shoes, one star lies 299 below it in Y and
    /// four stars only 86. Five stars, and pairs that are not listed, hit the middle itself. Y
    /// grows downwards here.
    /// </summary>
    public static Vector2 GetDartsPosition(BattleItem.CategoryType category, int rarity) => (category, rarity) switch
    {
        (BattleItem.CategoryType.Glove, 1) => new(377, 209),
        (BattleItem.CategoryType.Glove, 2) => new(415, 262),
        (BattleItem.CategoryType.Glove, 3) => new(460, 314),
        (BattleItem.CategoryType.Glove, 4) => new(506, 375),
        (BattleItem.CategoryType.Tops, 1) => new(733, 208),
        (BattleItem.CategoryType.Tops, 2) => new(704, 260),
        (BattleItem.CategoryType.Tops, 3) => new(659, 318),
        (BattleItem.CategoryType.Tops, 4) => new(609, 377),
        (BattleItem.CategoryType.Bottoms, 1) => new(835, 516),
        (BattleItem.CategoryType.Bottoms, 2) => new(766, 500),
        (BattleItem.CategoryType.Bottoms, 3) => new(701, 478),
        (BattleItem.CategoryType.Bottoms, 4) => new(633, 461),
        (BattleItem.CategoryType.Shoes, 1) => new(556, 733),
        (BattleItem.CategoryType.Shoes, 2) => new(556, 663),
        (BattleItem.CategoryType.Shoes, 3) => new(556, 590),
        (BattleItem.CategoryType.Shoes, 4) => new(556, 520),
        (BattleItem.CategoryType.Accessory, 1) => new(273, 520),
        (BattleItem.CategoryType.Accessory, 2) => new(343, 500),
        (BattleItem.CategoryType.Accessory, 3) => new(409, 482),
        (BattleItem.CategoryType.Accessory, 4) => new(482, 464),
        _ => Middle,
    };

    /// <summary>Counterclockwise, from the sector that points to the upper right.</summary>
    public static float GetLightAngle(BattleItem.CategoryType category) => category switch
    {
        BattleItem.CategoryType.Glove => 72,
        BattleItem.CategoryType.Accessory => 144,
        BattleItem.CategoryType.Shoes => 216,
        BattleItem.CategoryType.Bottoms => 288,
        _ => 0,
    };

    protected override void OnCreate()
    {
        base.OnCreate();
        GachaTopScene.LoadBackground(backdrop);
    }

    protected override void InitializeInstance(AfterEffectsInstance instance)
    {
        base.InitializeInstance(instance);
        instance.AddCallback(ThunderFrame, () => PlayOnce(dartsThunderAnimation));
        instance.AddCallback(HitFrame, () => PlayOnce(dartsHitAnimation));
        // The light is chosen and turned when the dart hits. Glove, for example, has 72 degrees,
        // which is about 1.26 radians.
        instance.AddCallback(HitFrame, () =>
        {
            var light = GetLightAnimation();
            light.Rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, GetLightAngle(_caregory) * MathF.PI / 180);
            PlayOnce(light);
        });
        // Five stars get no sound from here; four stars get the medium one and fewer the low one.
        if (_rarity < 5) instance.AddCallback(RevealFrame, () => SoundData.Play(_rarity == 4 ? SoundData.GachaSe.GachaGearMediumRarity : SoundData.GachaSe.GachaGearLowRarity));
    }

    /// <summary>
    /// One to four stars map to index 0 to 3 and everything else to 4, so the layout has to supply
    /// five lights.
    /// </summary>
    AfterEffectsAnimation GetLightAnimation() => resultLights[_rarity is >= 1 and <= 4 ? _rarity - 1 : 4];

    void SetupForInit()
    {
        // Turns a board place into an offset from the middle with Y pointing up: Shoes with one
        // star is (556, 733) - (562, 434) = (-6, 299), which becomes (-6, -299).
        stuckDart.AnchoredPosition = (GetDartsPosition(_caregory, _rarity) - Middle) * new Vector2(1, -1);
        // Takes the dart's position, so the dart has to be placed first.
        dartsHitAnimation.Rect.Position = dartsThunderAnimation.Rect.Position = stuckDart.Position;
        dartsHitAnimation.Object.Active = dartsThunderAnimation.Object.Active = false;
        foreach (var light in resultLights) light.Object.Active = false;
    }

    static void PlayOnce(AfterEffectsAnimation animation)
    {
        animation.Object.Active = true;
        // Switches itself off at its end, so that no last picture stays on the board.
        animation.Play(() => animation.Object.Active = false);
    }
}
