namespace Halvo;

public sealed class NetworkShield : Shield;
