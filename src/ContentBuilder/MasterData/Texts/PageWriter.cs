using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>Longer texts: "help 121003 in=121000 : 題名", "agreement shop : 題名" and "news 1 Event at=-1/12:00 npc=nagi : 題名".</summary>
public static class PageWriter
{
    /// <summary>A help item without a page is a category.</summary>
    public static void Help(Draft draft, SourceLine source)
    {
        draft.Add(draft.Document.helps, new HelpData
        {
            id = draft.Document.helps.Count + 1,
            helpId = source.Int(1, "the number"),
            title = source.NeededText,
            parentId = source.IntOption("in") ?? 0,
            platformNumber = Platform.Number.All,
            osVersion = "",
            body = source.Below.Count > 0 ? PageText.Write(source.Below, isOnPaper: true) : "",
        }, source);
        source.CheckOptions();
    }

    public static void Agreement(Draft draft, SourceLine source)
    {
        var row = new AgreementData
        {
            id = draft.Document.agreements.Count + 1,
            type = source.Word(1, "the place"),
            title = source.NeededText,
            content = string.Join("\n", source.Below.Select(line => line.Content == "-" ? "" : line.Content)),
        };
        row.sortOrder = row.id;
        draft.Add(draft.Document.agreements, row, source);
    }

    public static void News(Draft draft, SourceLine source)
    {
        if (!Enum.TryParse(source.Word(2, "the category"), out News.CategoryType category))
            throw source.Fault($"there is no category \"{source.Words[2]}\"");
        draft.Add(draft.World.news, new NewsData
        {
            id = source.Int(1, "the number"),
            categoryType = category,
            title = source.NeededText,
            displayedAt = SourceDate.Read(source.Option("at") ?? throw source.Fault("\"at=\" is missing"), source),
            npcId = draft.Id(source.Option("npc") ?? "nagi", source),
            bannerName = "",
            bannerLink = source.Option("banner") is { } banner ? $"<post><img src=\"{banner}\" width=\"487\" height=\"147\"/></post>" : "",
            imageName = "",
            body = PageText.Write(source.Below),
        }, source);
        source.CheckOptions();
    }

    /// <summary>"eventpage 1" with what the event's page is given below: "page_name : event_page_festival". "turn=2 : 怪談会" is for one of the festivals.</summary>
    public static void EventPage(Draft draft, SourceLine source)
    {
        var parameters = new Dictionary<string, string>();
        foreach (var line in source.Below.Select(line => line.Read()))
            parameters[line.Kind] = line.NeededText;
        draft.Add(draft.World.eventPages, new EventPageRules
        {
            eventMasterId = source.Int(1, "the event"),
            turn = source.IntOption("turn") ?? 0,
            name = source.Text ?? "",
            parameters = Json.Write(parameters),
        }, source);
        source.CheckOptions();
    }
}
