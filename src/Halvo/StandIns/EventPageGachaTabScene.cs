namespace Halvo;

public sealed class EventPageGachaTabScene : UnbuiltScene;
