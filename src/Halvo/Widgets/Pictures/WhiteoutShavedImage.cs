/*
 * Lets a shaved picture be washed towards a colour through a material of its own. The colour lives
 * in the WhiteoutMaterial, made in the constructor, so it can be set before the picture is
 * enabled.
 */
using Engine;

namespace Halvo;

public class WhiteoutShavedImage : ShavedImage, IWhiteoutGraphic
{
    readonly WhiteoutMaterial whiteout;

    [Layout] Material? materialSource = null;

    public WhiteoutShavedImage() => whiteout = new WhiteoutMaterial(this);

    [Layout]
    public virtual Color additiveColor
    {
        get => whiteout.Color;
        set => whiteout.Color = value;
    }

    public virtual float additiveColorFloat
    {
        get => whiteout.Amount;
        set => whiteout.Amount = value;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        whiteout.Enable(materialSource);
    }

    /// <summary>
    /// Destroys the material copy but not the colour, which the next OnEnable applies to a new
    /// copy.
    /// </summary>
    protected override void OnDisable()
    {
        whiteout.Disable();
        base.OnDisable();
    }
}
