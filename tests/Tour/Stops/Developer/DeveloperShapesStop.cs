/*
 * Sets up a rehearsed battle without the developers' windows, gives its stage a renderer for
 * shapes in space and adds Marks to the battle's windows. Marks then draws boxes, arcs, panels and
 * texts around two fighters in every update, and one picture is taken after a second.
 */
using System.Numerics;
using Engine;
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>Marks in space on the board of a battle.</summary>
public sealed class DeveloperShapesStop : SampleStop
{
    public override string Name => "developer-shapes";

    public override void Run(Visitor visitor)
    {
        // Using declarations are disposed of in reverse order, so the battle goes before this
        // stage.
        using var shared = new Stage();
        using var battle = new Rehearsal(visitor.Host, new RehearsalLogic());
        var stage = battle.stageScene;
        stage.debugPrimitiveRenderer3D = new DebugPrimitiveRenderer3D(Shader.Find("Debug/Text")!, Shader.Find("Debug/Textured")!, Font.Main!, stage.camera3d, DebugPrimitiveRenderer.DefaultTriangleCapacity);
        battle.Windows.Add(new Marks(stage.debugPrimitiveRenderer3D, battle));
        visitor.Wait(1);
        visitor.Picture();
    }

    sealed class Marks(DebugPrimitiveRenderer3D shapes, Rehearsal battle) : IPerFrameUpdatable
    {
        public bool IsDisposed => false;

        public void UpdatePerFrame(float deltaTime)
        {
            // Both places are read anew in every update, so the marks follow fighters that move.
            var (me, other) = (Place(RehearsalLogic.Me), Place(5));
            // The colour is state of the renderer: it is set before the shapes it is meant for and
            // holds until the next assignment.
            shapes.color = new Color32(255, 220, 0);
            // Starting half a unit back in x and z, with edges one unit long there, puts the
            // fighter in the middle of the box's floor.
            shapes.AddParallelepipedFrame(me - new Vector3(0.5f, 0, 0.5f), Vector3.UnitX, 1.6f * Vector3.UnitY, Vector3.UnitZ, 0.05f);
            shapes.AddBillboardText(me + 2 * Vector3.UnitY, 1.2f, 0.4f, "はこ");
            shapes.color = new Color32(255, 40, 90);
            // The ends are raised by 1 and the middle point by 4, so over level ground the arc
            // peaks at 0.25 + 2 + 0.25 = 2.5.
            shapes.AddQuadraticBezier(me + Vector3.UnitY, other + Vector3.UnitY, (me + other) / 2 + 4 * Vector3.UnitY, 0.08f, true, 16);
            shapes.color = new Color32(0, 200, 255, 160);
            shapes.AddBillboard(other + 2.2f * Vector3.UnitY, 1.4f, 0.5f);
            shapes.color = Color32.White;
            shapes.AddBillbordFrame(other + 2.2f * Vector3.UnitY, 1.4f, 0.5f, 0.05f);
            shapes.AddText(other - new Vector3(0.6f, 0, 0.5f), Vector3.UnitX, -Vector3.UnitZ, 0.4f, "ここまで");
            shapes.AddTriangle(me + Vector3.UnitX, me + 2 * Vector3.UnitX, me + new Vector3(1.5f, 0, 1));
            shapes.AddParallelogramFrame(other + Vector3.UnitX, Vector3.UnitX, Vector3.UnitZ, 0.05f);
            // Called by hand, and last, so that it finds all shapes of this update.
            shapes.LateUpdate();
        }

        public void Dispose() { }

        Vector3 Place(long id) => battle[id].emoticonLocator.position;
    }
}
