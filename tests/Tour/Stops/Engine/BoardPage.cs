/*
 * Builds a battle board out of copies of one cell and lets two of its fighters act out a blow in a
 * loop. OnCreate lays the cells, marks and border and gives the fighters their side, ring and
 * gauge through Place; OnStart then shifts their motions against each other and starts Fight. Hits
 * counts the blows from outside view, and Rest ends the loop. Places on the board are whole
 * columns and rows, turned into positions around the middle.
 */
using System.Collections;
using System.Linq;
using System.Numerics;
using Engine;

namespace Tour.Stops.Engine;

/// <summary>A board of 8 by 5 cells under a tilted camera. One of the six fighters on it strikes again and again.</summary>
public sealed class BoardPage : Component
{
    const int Columns = 8, Rows = 5;

    /// <summary>A fighter of 330 units is 110 pixels high in the middle of the board.</summary>
    const float FighterScale = 0.463f;

    [Layout] readonly Camera eye = null!;
    [Layout] readonly SpriteRenderer cell = null!;
    [Layout] readonly LineRenderer edge = null!;
    [Layout] readonly LineRenderer rim = null!;
    [Layout] readonly Fighter striker = null!;
    [Layout] readonly Fighter struck = null!;
    [Layout] readonly SpriteRenderer burst = null!;
    [Layout] readonly ParticleSystem sparks = null!;
    [Layout] readonly SceneObject damage = null!;
    [Layout] readonly SpriteRenderer[] digits = [];

    /// <summary>How often the blow has landed.</summary>
    public int Hits { get; private set; }

    protected override void OnCreate()
    {
        for (var i = 0; i < Columns * Rows; i++)
        {
            var copy = SceneObject.Instantiate(cell, Object);
            // Centres the board on the origin: cell 0 lies at (-3.5, 0, -2) and cell 39 at (3.5,
            // 0, 2). The cell's own position is its middle.
            copy.Placement.LocalPosition = new Vector3(i % Columns - (Columns - 1) / 2f, 0, i / Columns - (Rows - 1) / 2f);
            copy.Object.Active = true;
        }
        foreach (var (column, row) in ((int, int)[])[(2, 2), (2, 1), (1, 2), (2, 3), (3, 1), (3, 4), (3, 0)]) Mark(column, row, "move");
        foreach (var (column, row) in ((int, int)[])[(4, 2), (5, 2), (4, 1)]) Mark(column, row, "attack");
        Mark(3, 2, "own");
        var (x, z) = (Columns / 2f, Rows / 2f);
        // The border runs half a cell outside the outermost middles, at 4 and 2.5. The first two
        // corners come again, so the line closes and also bends properly at the corner where it
        // began.
        Vector3[] corners = [new(-x, 0, -z), new(-x, 0, z), new(x, 0, z), new(x, 0, -z), new(-x, 0, -z), new(-x, 0, z)];
        edge.SetPoints(corners);
        rim.SetPoints(corners);
        foreach (var fighter in Object.GetAllBelow<Fighter>()) Place(fighter);
        burst.Object.Active = false;
        var figures = Assets.LoadAll<Sprite>("Numbers/Battle/damage_critical");
        // The renderers get the figures at the indexes 1, 2 and 8. Zip ends with the shorter side,
        // so a fourth renderer would keep its sprite.
        foreach (var (digit, value) in digits.Zip([1, 2, 8])) digit.Sprite = figures[value];
    }

    protected override void OnStart()
    {
        var late = 0f;
        // The first fighter is 0.4 s ahead, the second 0.8 s and so on, so they do not breathe in
        // step.
        foreach (var fighter in Object.GetAllBelow<Fighter>()) fighter.Advance(late += 0.4f);
        StartRoutine(Fight());
    }

    /// <summary>Nobody strikes any more; they only breathe.</summary>
    public void Rest() => resting = true;

    /// <summary>
    /// Read only at the head of Fight's loop: a blow under way is finished and both fighters return
    /// to breathing before the routine ends.
    /// </summary>
    bool resting;

    IEnumerator Fight()
    {
        while (!resting)
        {
            yield return new WaitSeconds(0.3f);
            striker.State!.Set("punch_normal", loop: false);
            yield return new WaitSeconds(0.3f);
            // The blow lands 0.3 s after the punch begins, and the count rises before the effects
            // are shown.
            Hits++;
            struck.State!.Set("damage_m", loop: false);
            burst.Object.Active = damage.Active = true;
            damage.Placement.Punch(new Vector3(0, 0.3f, 0), 0.4, vibrato: 4);
            sparks.Play();
            yield return new WaitSeconds(0.15f);
            burst.Object.Active = false;
            // Waits for the punch set above to end. The burst is gone after 0.15 s, but the number
            // stays until here, and only then do both fighters breathe again.
            yield return striker.State.Current!.Completed;
            damage.Active = false;
            striker.State.Set("idle_breathe", loop: true);
            struck.State.Set("idle_breathe", loop: true);
        }
    }

    void Mark(int column, int row, string kind)
    {
        var mark = SceneObject.Instantiate(cell, Object);
        mark.Sprite = Assets.Load<Sprite>("Battle/Board/" + kind);
        // Marks at -40 lie under the rings at -30 and the fighters at 10.
        mark.Order = -40;
        mark.Placement.LocalPosition = new Vector3(column - (Columns - 1) / 2f, 0, row - (Rows - 1) / 2f);
        mark.Object.Active = true;
    }

    /// <summary>Turns a fighter to the camera and the enemy, and gives it a ring below and a gauge above.</summary>
    void Place(Fighter fighter)
    {
        // The second character of the outfit decides the side: '1' is an own fighter, anything
        // else an enemy.
        var own = fighter.Outfit[1] == '1';
        fighter.Order = 10;
        fighter.FirstMotion = "idle_breathe";
        // Flat pictures take the camera's rotation, so its tilt does not foreshorten them.
        fighter.Placement.LocalRotation = eye.Placement.Rotation;
        // A negative width mirrors the enemies, so that the two sides face each other.
        fighter.Placement.LocalScale = new Vector3(own ? FighterScale : -FighterScale, FighterScale, 1);

        var ring = new SceneObject("Ring", Object).Add<SpriteRenderer>();
        ring.Sprite = Assets.Load<Sprite>(own ? "Battle/Board/ring_ally" : "Battle/Board/ring_enemy");
        ring.Order = -30;
        ring.Placement.LocalPosition = fighter.Placement.LocalPosition;
        ring.Placement.LocalRotation = fighter.Placement.LocalRotation;
        ring.Placement.LocalScale = new Vector3(0.5f, 0.5f, 1);

        var gauge = SceneObject.Instantiate(Layouts.Get("Engine/Gauge")!, Object);
        gauge.Placement.LocalRotation = fighter.Placement.LocalRotation;
        // Moved along the camera's up, not the board's, so the gauge stands straight above the
        // fighter in the picture; a large body needs 0.1 more.
        gauge.Placement.Position = fighter.Placement.Position + eye.Placement.Up * (fighter.Body == "large" ? 1.72f : 1.62f);
        gauge.Get<Canvas>()!.Camera = eye;
        gauge.GetBelow<Text>()!.Value = fighter.Name;
    }
}
