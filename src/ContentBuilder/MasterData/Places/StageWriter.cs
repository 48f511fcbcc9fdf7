using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// "stage 1 street : 商店街" with its squares below: "." free, "#" blocked, "L" and "R" where the two sides of an online
/// battle begin.
/// </summary>
public static class StageWriter
{
    public const int Width = 8, Height = 5;

    public static void Write(Draft draft, SourceLine source)
    {
        var stage = new StageData { id = source.Int(1, "the number"), name = source.NeededText };
        draft.Name(source.Word(2, "the name for sources"), stage.id, source);
        stage.squares = SourceGrid.Read(source, (letter, line) => new StageSquareData
        {
            squareType = letter switch
            {
                '.' or 'L' or 'R' => Stage.SquareType.Normal,
                '#' => Stage.SquareType.CanNotMove,
                _ => throw line.Fault($"\"{letter}\" is no square"),
            },
        });
        if (stage.squares.Count != Height || stage.squares[0].Count != Width)
            throw source.Fault($"the camera is made for boards of {Width} by {Height}");
        draft.Add(draft.Document.stages, stage, source);
        for (var y = 0; y < Height; y++)
        {
            var row = source.Below[y].Content.Replace(" ", "");
            for (var x = 0; x < Width; x++)
                if (row[x] is 'L' or 'R')
                    draft.Add(draft.Document.stageInitialPositions, new StageInitialPositionData
                    {
                        stageId = stage.id,
                        x = x,
                        y = y,
                        stageSide = row[x] == 'L' ? BattleRoom.StageSide.Left : BattleRoom.StageSide.Right,
                    }, source.Below[y]);
        }
    }
}
