using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A character in the window of a panel. Places are counted from the upper left corner of the own rectangle, y downwards.</summary>
public sealed class HeroPortrait : BaseScript, IUiComponent
{
    /// <summary>A bust is drawn 1.3 times as large as its people are measured.</summary>
    const float DrawnScale = 1.3f;

    static readonly Vector2 half = new(280, 360);

    /// <summary>The neck of a bust, seen from the middle of its picture.</summary>
    static readonly Vector2 neckOffset = new(-8, 52);

    [Layout] CharacterImageMeshPolygon person = null!;

    /// <summary>Where the neck is.</summary>
    [Layout] Vector2 neck = default;

    /// <summary>1 for people as large as they are measured.</summary>
    [Layout("faceSize")] float size = 1;

    /// <summary>Towards what stands beside him; people are drawn looking left.</summary>
    [Layout] bool looksRight = false;

    /// <summary>What lies outside is cut off.</summary>
    [Layout] Vector2[] window = [];

    Npc.FacialExpressionType mood;

    public CharacterImageBase Person => person;

    public void Pose(Vector2 neck, float size, Vector2[] window)
    {
        (this.neck, this.size, this.window) = (neck, size, window);
        Place();
    }

    public Ardun.Operation Show(CharacterMasterData character, Npc.FacialExpressionType mood = Npc.FacialExpressionType.Normal)
    {
        this.mood = mood;
        return person.Setup(character).OnCompleted(load =>
        {
            if (load.Success && !this.IsGone() && person.isLoaded) person.SetFaceType(this.mood);
        });
    }

    public void SetMood(Npc.FacialExpressionType mood)
    {
        this.mood = mood;
        if (person.isLoaded) person.SetFaceType(mood);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Place();
    }

    void Place()
    {
        var scale = size / DrawnScale;
        var across = looksRight ? -scale : scale;
        var middle = neck - neckOffset * new Vector2(across, scale);
        person.Rect.AnchoredPosition = middle with { Y = -middle.Y };
        person.Rect.LocalScale = new Vector3(across, scale, 1);
        ((UIMeshPolygon)person.graphic).vertices = [.. window.Select(corner => Vector2.Clamp(new Vector2(corner.X - middle.X, middle.Y - corner.Y) / new Vector2(across, scale), -half, half))];
    }
}
