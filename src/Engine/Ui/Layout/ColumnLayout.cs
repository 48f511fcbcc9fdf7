namespace Engine;

/// <summary>Children below one another, the first one on top.</summary>
[PageElement]
public class ColumnLayout() : LineLayout(column: true);
