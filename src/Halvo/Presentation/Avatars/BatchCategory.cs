namespace Halvo;

/// <summary>What a figure is put together from.</summary>
public enum BatchCategory
{
    Body = 0,
    Tops = 1,
    Bottoms = 2,
    Glove = 3,
    Shoes = 4,
}
