namespace Engine;

/// <summary>What a material does with the stencil of the picture: comparison 8 = draw always, operation 0 = keep, 2 = write the reference.</summary>
readonly record struct StencilState(byte Value, byte Compare, byte Operate)
{
    public const string Reference = "_Stencil";
    public const string Comparison = "_StencilComp";
    public const string Operation = "_StencilOp";

    public static readonly StencilState Off = new(0, 8, 0);

    /// <summary>Whether any material or masked sprite has ever asked for the stencil; until then none is kept.</summary>
    public static bool IsUsed { get; set; }

    public static StencilState Of(Material? material) =>
        material == null || !material.Has(Comparison)
            ? Off
            : new((byte)material.GetFloat(Reference), (byte)material.GetFloat(Comparison), (byte)material.GetFloat(Operation));
}
