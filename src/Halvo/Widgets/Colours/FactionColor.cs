/*
 * Paints a list of graphics in one colour, chosen by colour type, by faction id or directly.
 * OnCreate applies the type from the layout; the other public methods may repaint later, and all
 * colours end in SetColorInternal.
 */
using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Gives graphics the colour of the player's faction, or of another one.</summary>
public sealed class FactionColor : BaseScript
{
    static readonly Color undecided = new(0.5f, 0.5f, 0.5f);

    [Layout] Graphic?[] graphics = [];
    [Layout] ColorType colorType = ColorType.UserFactionColor;

    public enum ColorType
    {
        UserFactionColor = 0,

        /// <summary>As the layout has it, or as code sets it.</summary>
        ManualColor = 1,
    }

    public void SetColorType(ColorType colorType)
    {
        switch (colorType)
        {
            case ColorType.ManualColor: break;
            // The guard is tested first: without a decided faction the next case paints grey, and
            // the user's factionId is not read.
            case ColorType.UserFactionColor when TutorialUtil.GetIsFactionDecided(): SetFactionId(MyUserData.Instance!.user.factionId); break;
            case ColorType.UserFactionColor: SetColorInternal(undecided); break;
            default: throw new ArgumentException("Undefined color type.");
        }
    }

    /// <summary>
    /// First throws if no faction has this id.
    /// </summary>
    public void SetFactionId(int factionId) => SetColorInternal(MasterData.factions.First(faction => faction.id == factionId).color);

    public void SetColor(Color color) => SetColorInternal(color);

    protected override void OnCreate()
    {
        base.OnCreate();
        SetColorType(colorType);
    }

    void SetColorInternal(Color color)
    {
        foreach (var graphic in graphics)
        {
            // An empty or destroyed entry is logged and skipped, so the remaining graphics still
            // get their colour.
            if (graphic.IsGone()) Debug.LogError("Null error. Required graphic component");
            else graphic.Color = color;
        }
    }
}
