/*
 * Numbers the season terms explicitly from 1; a default 0 names none.
 */
namespace Halvo.Models.Data;

public static class Season
{
    public enum TermNumber { OffSeason = 1, Suppression = 2, Recapture = 3 }
}
