namespace Halvo;

public sealed partial class EmoticonMenuWindow : SceneRoot;
