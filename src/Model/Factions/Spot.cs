/*
 * Numbers the kinds of spot explicitly from 1; 0 names none.
 */
namespace Halvo.Models.Data;

public static class Spot
{
    public enum SpotType { Free = 1, Base = 2, Home = 3 }
}
