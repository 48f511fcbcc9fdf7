using Engine;

namespace Halvo;

/// <summary>A text whose lines and letters keep their places on every screen. All texts do; layouts may say so.</summary>
public class SmoothScaleText : Text;
