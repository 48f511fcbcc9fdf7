using Engine;

namespace Halvo.EventPage;

/// <summary>The root of a delivered page.</summary>
public abstract class Page : Component, IUiComponent;
