/*
 * Adds the error texts of one block, all sharing the action named in its heading. Lines are split
 * at "|" here and not by SourceLine.Read, so the message may hold "=" or ": " freely.
 */
using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>"errors Close" with "code | title | message" in each line: what follows when the player has read it.</summary>
public static class ErrorWriter
{
    public static void Write(Draft draft, SourceLine source)
    {
        if (!Enum.TryParse(source.Word(1, "what follows"), out Error.ActionType action) || action == Error.ActionType.AutoRetry)
            throw source.Fault($"\"{source.Words[1]}\" is nothing that can follow");
        foreach (var line in source.Below)
        {
            // Exactly three cells are taken, so a "|" inside the message is a fault.
            if (line.Content.Split('|', StringSplitOptions.TrimEntries) is not [var code, var name, var message])
                throw line.Fault("code, title and message are needed");
            // Looks through the whole document, so a code repeated under another heading is found
            // too.
            if (draft.Document.errors.Any(row => row.id == line.ToInt(code)))
                throw line.Fault($"error {code} stands here twice");
            draft.Add(draft.Document.errors, new ErrorData
            {
                id = line.ToInt(code),
                name = name,
                actionType = action,
                message = SourceLine.Unescape(message),
            }, line);
        }
    }
}
