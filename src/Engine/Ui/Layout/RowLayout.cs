namespace Engine;

/// <summary>Children side by side, the first one on the left.</summary>
[PageElement]
public class RowLayout() : LineLayout(column: false);
