namespace Engine;

/// <summary>A graphic of a canvas with the group that fades it and the mask that cuts it off.</summary>
readonly record struct CanvasEntry(Graphic Graphic, CanvasGroup? Group, DrawMask? Mask);
