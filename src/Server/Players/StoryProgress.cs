using System;
using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>Scenarios that a player has touched, by kind and master id.</summary>
sealed class StoryProgress
{
    public Dictionary<int, Marks> Game { get; set; } = [];
    public Dictionary<int, Marks> Character { get; set; } = [];
    public Dictionary<int, Marks> Event { get; set; } = [];
    /// <summary>The start of the festival in which a scenario of <see cref="Event"/> was touched last.</summary>
    public Dictionary<int, DateTime> EventTerms { get; set; } = [];
    public Dictionary<int, Marks> Faction { get; set; } = [];
    /// <summary>Character scenarios that another scenario opened.</summary>
    public HashSet<int> Opened { get; set; } = [];

    public sealed class Marks
    {
        public bool IsRead { get; set; }
        public bool IsCleared { get; set; }
        public bool Second { get; set; }
        public bool Third { get; set; }
        public bool IsCompleteRewarded { get; set; }
    }
}
