namespace Halvo.Server;

static class Colours
{
    /// <returns>The colour, or none for a part that has its own.</returns>
    public static int? Allowed(Master master, int? colour, bool canChange)
    {
        if (colour is not { } id || !canChange) return null;
        return master.Document.colors.Exists(row => row.id == id) ? id : throw Refusal.Malformed();
    }
}
