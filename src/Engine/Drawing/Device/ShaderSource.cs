/*
 * Builds the GLSL text of a program's two stages as strings; compiling them and setting the
 * uniforms is left to the caller. Vertex and Fragment must be given the same variant, because the
 * vMask array that one writes and the other reads gets its length from it. Fragment wraps the
 * shader's own statements: they start from a ready result, then masks, mask picture and cut-out
 * act on what they leave there.
 */
using System.Text;

namespace Engine;

/// <summary>
/// The frame around the statements of a shader. Everything is premultiplied. Places are sent relative to the camera,
/// so that things far out in the world do not tremble.
/// </summary>
static class ShaderSource
{
    const string Version = "#version 330 core\n";

    public static string Vertex(ShaderVariant variant)
    {
        var text = new StringBuilder(Version);
        // Without masks MASKS stays undefined, so the #ifdef blocks vanish; GLSL allows no arrays
        // of length zero.
        if (variant.Masks > 0) text.Append("#define MASKS ").Append(variant.Masks).Append('\n');
        // Both matrices take places relative to uOrigin, while vPlace hands on the unshifted one.
        return text.Append("""
            layout(location = 0) in vec3 aPlace;
            layout(location = 1) in vec4 aTint;
            layout(location = 2) in vec2 aUv;
            uniform mat4 uMatrix;
            uniform vec3 uOrigin;
            uniform vec4 uTextureMove;
            out vec4 vTint;
            out vec2 vUv;
            out vec3 vPlace;
            #ifdef MASKS
            uniform mat4 uMaskToArea[MASKS];
            out vec2 vMask[MASKS];
            #endif
            void main()
            {
                vec3 place = aPlace - uOrigin;
                gl_Position = uMatrix * vec4(place, 1.0);
                vTint = aTint;
                vUv = aUv * uTextureMove.xy + uTextureMove.zw;
                vPlace = aPlace;
            #ifdef MASKS
                for (int i = 0; i < MASKS; i++) vMask[i] = (uMaskToArea[i] * vec4(place, 1.0)).xy;
            #endif
            }
            """).ToString();
    }

    public static string Fragment(Shader shader, ShaderVariant variant)
    {
        var text = new StringBuilder(Version);
        if (variant.Masks > 0) text.Append("#define MASKS ").Append(variant.Masks).Append('\n');
        foreach (var name in shader.Values.Keys) text.Append("uniform vec4 ").Append(name).Append(";\n");
        foreach (var name in shader.Keywords) text.Append("uniform vec4 ").Append(name).Append(";\n");
        text.Append("""
            uniform sampler2D uTexture;
            uniform float uTime;
            in vec4 vTint;
            in vec2 vUv;
            in vec3 vPlace;
            out vec4 oColor;
            #ifdef MASKS
            uniform vec4 uMaskEdges[MASKS];
            in vec2 vMask[MASKS];
            #endif

            """);
        if (variant.Picture) text.Append("uniform sampler2D uMaskPicture;\nuniform vec4 uMaskPictureArea;\n");
        text.Append("""
            vec4 full(vec4 color) { return vec4(color.rgb * color.a, color.a); }
            void main()
            {
                vec4 texel = texture(uTexture, vUv);
                vec4 result = texel * vTint;

            """);
        // Pasted inside main, so these statements can use texel and change result; a return among
        // them would skip the masks and the output.
        text.Append(shader.Fragment).Append('\n');
        if (variant.Masks > 0)
        {
            // A hard edge over 200 pixels has scale 200 and offset 0.5: half a pixel inside gives
            // 0.0025 * 200 + 0.5 = 1, the edge itself 0.5, half a pixel outside 0.
            text.Append("""
                    for (int i = 0; i < MASKS; i++)
                    {
                        vec2 inside = min(vMask[i], 1.0 - vMask[i]) * uMaskEdges[i].xy + uMaskEdges[i].zw;
                        result *= clamp(inside.x, 0.0, 1.0) * clamp(inside.y, 0.0, 1.0);
                    }

                """);
        }
        // Needs at least one mask, since vMask is declared only then; MaskState keeps the mask
        // with the picture at index 0.
        if (variant.Picture) text.Append("    result *= texture(uMaskPicture, vMask[0] * uMaskPictureArea.xy + uMaskPictureArea.zw).a;\n");
        // Comes after the masks, so their fading counts too: alpha 0.8 under a mask of 0.5 gives
        // 0.4 and is dropped.
        if (variant.CutOut) text.Append("    if (result.a < 0.5) discard;\n");
        return text.Append("    oColor = result;\n}\n").ToString();
    }
}
