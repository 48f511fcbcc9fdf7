using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Engine;

/// <summary>The shaders by name, with the start values of their materials.</summary>
static class ShaderTable
{
    const string Tint = "result *= full(_Color);";
    const string Add = "result *= full(_TintColor); result.a = 0.0;";

    // Transparent where the place lies outside the range, full when deeper inside than the edges are soft.
    const string SoftClip = """
        result *= full(_Color);
        vec2 clip = (1.0 - abs(vPlace.xy * _ClipRange.zw + _ClipRange.xy)) * _ClipArgs.xy;
        result *= clamp(min(clip.x, clip.y), 0.0, 1.0);
        """;

    const string Gray = "vec3(dot(result.rgb, vec3(0.299, 0.587, 0.114)))";

    static readonly Vector4 white = Vector4.One;

    public static readonly Shader Plain = new("Plain", "") { IsPlain = true };

    static readonly Shader[] all =
    [
        new("UI/Default", Tint, ("_Color", white)) { IsPlain = true },
        new("Sprites/Default", Tint, ("_Color", white)) { IsPlain = true },
        new("UI/Additive", Add, ("_TintColor", white)),
        new("Sprites/Additive", Add, ("_TintColor", white)),
        new("UI/Whiteout", Tint + "result.rgb += _AdditiveColor.rgb * result.a;", ("_Color", white), ("_AdditiveColor", Vector4.UnitW)),
        new("UI/WhiteShape", "result = vec4(result.a) * _Color.a;", ("_Color", white)),
        new("UI/Gray", Tint + "result.rgb = " + Gray + ";", ("_Color", white)),
        new("UI/Sepia", Tint + "result.rgb = " + Gray + " * vec3(1.07, 0.94, 0.74);", ("_Color", white)),
        // Printed in the colour of the tint alone: ink in its deep tone, paper in its light one.
        new("UI/Poster", """
            vec3 tone = vTint.rgb / max(vTint.a, 0.004);
            float light = dot(texel.rgb, vec3(0.299, 0.587, 0.114));
            result.rgb = mix(tone * tone * texel.a, mix(tone, vec3(1.0), 0.2) * texel.a, light / max(texel.a, 0.004)) * vTint.a;
            """),
        new("UI/GraySwitch", Tint + "result.rgb = mix(result.rgb, " + Gray + ", GRAY_SCALE_SWITCH.x);", ("_Color", white)) { Keywords = ["GRAY_SCALE_SWITCH"] },
        new("UI/Shine", """
            result *= full(_Color);
            float way = fract((vPlace.x + vPlace.y * 0.5 - uTime * _Speed.x) / _Distance.x) * _Distance.x;
            float band = 1.0 - clamp(abs(way - _Distance.x * 0.5) / _Width.x, 0.0, 1.0);
            result.rgb += _ShineColor.rgb * (_ShineColor.a * band * band * result.a);
            """, ("_Color", white), ("_ShineColor", new(1, 1, 1, 0.7f)), ("_Speed", new(4, 0, 0, 0)), ("_Width", new(0.4f, 0, 0, 0)), ("_Distance", new(8, 0, 0, 0))),
        new("VevizIrere/UI/Default Soft Clip", SoftClip, ("_Color", white), ("_ClipRange", new(0, 0, 1, 1)), ("_ClipArgs", new(20, 20, 0, 0))),
        new("VevizIrere/Unlit/Transparent Soft Clip", SoftClip, ("_Color", white), ("_ClipRange", new(0, 0, 1, 1)), ("_ClipArgs", new(20, 20, 0, 0))),
        new("Unlit/AlphaBlend", """
            result = mix(texel, vec4(texel.a), _TextureFade.x) * vTint * full(_Color) * full(_MaskColor);
            result.rgb = mix(result.rgb, _BlendNormalColor.rgb * result.a, _BlendNormalColor.a);
            result.rgb = mix(result.rgb, mix(vec3(0.09, 0.07, 0.11), vec3(1.0, 0.98, 0.94), step(0.16 * result.a, dot(result.rgb, vec3(0.3, 0.59, 0.11)))) * result.a, _Ink.x);
            // Round holes that all parts of a figure share, so that what stands behind shows, not its own joints.
            result *= mix(1.0, smoothstep(0.38, 0.45, length(fract(vPlace.xz * vec2(13.0, 15.0)) - 0.5)), _Veil.x);
            """, ("_Color", white), ("_MaskColor", white), ("_BlendNormalColor", default), ("_TextureFade", default), ("_Ink", default), ("_Veil", default),
            (StencilState.Reference, default), (StencilState.Comparison, new(8, 0, 0, 0)), (StencilState.Operation, default)) { IsPlain = true },
        new("Ardun.Rendering/DSB_Blit", "") { Replaces = true },
        new("Debug/Text", ""),
        new("Debug/Textured", ""),
    ];

    static readonly Dictionary<string, Shader> byName = all.ToDictionary(shader => shader.Name);

    public static Shader? Find(string name) => byName.GetValueOrDefault(name);
}
