namespace Halvo.Models.Data;

/// <summary>A point of a growth curve.</summary>
public interface GrowthTypeValue
{
    int growthTypeId { get; }
    int level { get; }
    int value { get; }
}
