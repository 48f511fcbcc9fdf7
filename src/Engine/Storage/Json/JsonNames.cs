namespace Engine;

/// <summary>How the keys of a class are formed from the names of its members.</summary>
public enum JsonNames { AsDeclared, CamelCase, SnakeCase }
