/*
 * Gives a stage's width and height without exposing its squares.
 */
namespace Halvo.Models.Data;

public interface IStageSizeProvider
{
    int stageSizeX { get; }
    int stageSizeY { get; }
}
