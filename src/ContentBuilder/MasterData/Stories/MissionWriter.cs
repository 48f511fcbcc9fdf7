/*
 * Turns "mission" and "ordeal" lines into rules in draft.World. Mission and Ordeal read what is
 * particular to them and leave the shared part, the text, the count and the rewards from the lines
 * below, to the private Read. Both check the options last, because Read also asks for one.
 */
using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// "mission 1 Normal QuestCleared 3 link=StoryTopScene next=2 : 題名" with "lead" and "gives" below; "after=yes" for those
/// that only follow another, "on=mon,fri" for some weekdays, "from=60" and "below=60" for those who have won so many quests. "ordeal 1 2 SkillUsed 10" has a slot and a place in its chain instead of a type; place 0 is dealt to
/// newcomers only, and "event=1" only during that event.
/// </summary>
public static class MissionWriter
{
    /// <summary>
    /// Keeps ordeals in a number range of their own: slot 2, place 3 becomes 1000 + 200 + 3 = 1203.
    /// Missions use the number written in the source, so theirs have to stay clear of this range.
    /// </summary>
    const int FirstOrdeal = 1000;

    public static void Mission(Draft draft, SourceLine source)
    {
        var type = Parse<Models.Data.Mission.Type>(source.Word(2, "the type"), source);
        var mission = Read(draft, source, source.Int(1, "the number"), type, 4);
        draft.Add(draft.World.missions, new MissionRules
        {
            mission = mission,
            counter = Parse<WorldCounter>(source.Word(3, "what is counted"), source),
            nextMissionId = source.IntOption("next"),
            isFirst = source.Option("after") != "yes",
            days = source.Option("on") is { } days ? [.. days.Split(',').Select(day => ReadDay(day, source))] : [],
            from = source.IntOption("from") ?? 0,
            below = source.IntOption("below"),
        }, source);
        // The tie to an event is a row of its own in the document, numbered by its place in the
        // list; the mission's rules do not carry it.
        if (source.IntOption("event") is { } eventId)
            draft.Add(draft.Document.eventMissionMasters, new EventMissionMasterData
            {
                id = draft.Document.eventMissionMasters.Count + 1,
                eventMasterId = eventId,
                missionId = mission.id,
            }, source);
        source.CheckOptions();
    }

    public static void Ordeal(Draft draft, SourceLine source)
    {
        var (slot, order) = (source.Int(1, "the slot"), source.Int(2, "the place in its chain"));
        var eventId = source.IntOption("event");
        // Place 0 is tested first, so an ordeal with place 0 is of the beginner type even when it
        // names an event.
        var type = order == 0 ? Models.Data.Mission.Type.OrdealBeginner : eventId != null ? Models.Data.Mission.Type.OrdealEvent : Models.Data.Mission.Type.OrdealNormal;
        draft.Add(draft.World.ordeals, new OrdealRules
        {
            mission = Read(draft, source, FirstOrdeal + slot * 100 + order, type, 4),
            eventId = eventId,
            counter = Parse<WorldCounter>(source.Word(3, "what is counted"), source),
            slot = slot,
            order = order,
            bonusType = source.Option("double") == "yes" ? Models.Data.Mission.OrdealBonusType.Doubleup : Models.Data.Mission.OrdealBonusType.Normal,
        }, source);
        source.CheckOptions();
    }

    /// <summary>
    /// The number and type come from the caller, as the two kinds of line write them differently.
    /// The count is at valueAt, counted with the kind as word 0. The id also serves as the sort
    /// order.
    /// </summary>
    static MissionData Read(Draft draft, SourceLine source, int id, Models.Data.Mission.Type type, int valueAt)
    {
        var mission = new MissionData
        {
            id = id,
            type = type,
            value = source.Int(valueAt, "the count"),
            title = source.NeededText,
            leadText = "",
            link = source.Option("link") ?? "",
            sortOrder = id,
            products = [],
        };
        foreach (var line in source.Below.Select(line => line.Read()))
            if (line.Kind == "lead")
                mission.leadText = line.NeededText;
            else if (line.Kind == "gives")
            {
                var reward = new MissionIncentiveData { sortOrder = mission.products.Count + 1 };
                Rewards.Put(draft, reward, line.NeededText, line);
                // The first "gives" is also written onto the mission itself; later ones stand only
                // in products. This has to come before the Add below, while the list is still
                // empty.
                if (mission.products.Count == 0)
                    Rewards.Put(draft, mission, line.NeededText, line);
                mission.products.Add(reward);
            }
            else
                throw line.Fault($"a mission has no \"{line.Kind}\"");
        // Lines below may come in any order, so only here is it known that no reward was given.
        if (mission.products.Count == 0)
            throw source.Fault("a mission \"gives\" something");
        return mission;
    }

    /// <summary>
    /// The start of an English day name is enough, in any case: "fri" finds Friday. The cast to a
    /// nullable day matters, because without it a word that fits nothing would yield the default,
    /// Sunday, and no fault.
    /// </summary>
    static DayOfWeek ReadDay(string word, SourceLine line) =>
        Enum.GetValues<DayOfWeek>().Cast<DayOfWeek?>().FirstOrDefault(day => $"{day}".StartsWith(word, StringComparison.OrdinalIgnoreCase)) ?? throw line.Fault($"there is no weekday \"{word}\"");

    /// <summary>
    /// The names are case-sensitive, and the fault tells which enum was searched.
    /// </summary>
    static T Parse<T>(string word, SourceLine line) where T : struct, Enum =>
        Enum.TryParse(word, out T value) ? value : throw line.Fault($"there is no {typeof(T).Name} \"{word}\"");
}
