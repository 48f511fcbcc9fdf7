using System.Collections.Generic;
using System.Text.Json.Serialization;

namespace Halvo.ContentBuilder;

/// <summary>One line of what content/art/draw.mjs writes.</summary>
public sealed record Drawing(string Name, string Family, int Width, int Height)
{
    public string? Svg { get; init; }

    /// <summary>Where the cache holds the pixels, once they are made.</summary>
    public string? Key { get; init; }

    /// <summary>Edges that keep their size: left, top, right, bottom.</summary>
    public int[]? Borders { get; init; }

    /// <summary>A point of the picture, from its upper left corner.</summary>
    public float[]? Pivot { get; init; }

    /// <summary>Directions in which the picture repeats.</summary>
    public string? Tile { get; init; }

    /// <summary>Films and pages of news are made of it; the program never loads it.</summary>
    [JsonIgnore]
    public bool IsMaterial => Name.StartsWith(FilmStep.Folder) || Name.StartsWith(NewsStep.Folder);

    [JsonIgnore]
    public int Density => IsMaterial ? 1 : Rasteriser.Density;

    /// <summary>The folder is a sheet: one asset with its pictures in the order in which they were drawn.</summary>
    public bool Sheet { get; init; }
}

[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull)]
[JsonSerializable(typeof(List<Drawing>))]
sealed partial class DrawingContext : JsonSerializerContext;
