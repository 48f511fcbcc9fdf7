namespace Engine;

/// <summary>Components of the interface: their object is placed by a rectangle.</summary>
public interface IUiComponent;
