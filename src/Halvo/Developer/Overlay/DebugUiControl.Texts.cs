/*
 * Draws text for controls, either at a given size or at one worked out from the box. DrawTextAuto
 * gets the size from CalcOptimalFontSize and writes through DrawTextMultiLine. Null or empty text
 * draws nothing.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>How controls write.</summary>
public partial class DebugUiControl
{
    /// <summary>The largest size at which so many square letters fit into the box, in as many lines as are best.</summary>
    public static float CalcOptimalFontSize(float width, float height, int textLength, float lineSpacingRatio)
    {
        // More lines leave more width for a letter but less height. For 10 letters in 100 by 48
        // with a ratio of 0.2, one line gives 10, two give 20 and three 13.3, so the loop stops
        // and returns 20. A length of 0 gives 0.
        var best = 0f;
        for (var lines = 1; lines <= textLength; lines++)
        {
            // Rounded up, as the fullest line decides: 10 letters on 3 lines need room for 4.
            var perLine = (textLength + lines - 1) / lines;
            var size = MathF.Min(width / perLine, height / ((1 + lineSpacingRatio) * lines));
            if (size <= best) break;
            best = size;
        }
        return best;
    }

    protected static void DrawTextAuto(DebugPrimitiveRenderer2D renderer, string? text, Color32 color, float leftX, float topY, float width, float height, bool rotateToVertical, float lineSpacingRatio)
    {
        if (string.IsNullOrEmpty(text)) return;
        // Rotated lines run along the height, so the two sides change places. A tenth of the size
        // is left as a margin.
        var fontSize = 0.9f * (rotateToVertical ? CalcOptimalFontSize(height, width, text.Length, lineSpacingRatio) : CalcOptimalFontSize(width, height, text.Length, lineSpacingRatio));
        DrawTextMultiLine(renderer, text, color, fontSize, leftX, topY, width, height, true, rotateToVertical, (1 + lineSpacingRatio) * fontSize);
    }

    protected static void DrawTextSingleLine(DebugPrimitiveRenderer2D renderer, string? text, Color32 color, float fontSize, float leftX, float topY, float width, float height, bool leftAlign, bool rotateToVertical)
    {
        if (string.IsNullOrEmpty(text)) return;
        renderer.color = color;
        renderer.AddText(text, fontSize, leftX, topY, width, height, leftAlign ? DebugPrimitiveRenderer.Alignment.Left : DebugPrimitiveRenderer.Alignment.Right, rotateToVertical);
    }

    protected static void DrawTextMultiLine(DebugPrimitiveRenderer2D renderer, string? text, Color32 color, float fontSize, float leftX, float topY, float width, float height, bool autoLineBreak, bool rotateToVertical, float lineHeight)
    {
        if (string.IsNullOrEmpty(text)) return;
        renderer.color = color;
        renderer.AddTextMultiLine(text, fontSize, leftX, topY, width, height, autoLineBreak, rotateToVertical, lineHeight);
    }
}
