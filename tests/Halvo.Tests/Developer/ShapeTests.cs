using System;
using System.Numerics;
using Engine;
using Engine.Tests.Ui;
using Xunit;

namespace Halvo.Tests.Developer;

/// <summary>What developers draw is there whole or not at all.</summary>
public sealed class ShapeTests : HostTest
{
    readonly Camera _camera = new SceneObject("Camera").Add<Camera>();

    /// <summary>Each has room for one of them, measured in triangles, and not for a second one.</summary>
    [Fact]
    public void Without_room_nothing_is_added()
    {
        var (x, y, z) = (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
        Try(48, shapes => shapes.AddParallelepipedFrame(Vector3.Zero, x, y, z, 0.1f));
        Try(17, shapes => shapes.AddQuadraticBezier(Vector3.Zero, 4 * x, 2 * x + y, 0.1f, true, 8));
        Try(8, shapes => shapes.AddBillbordFrame(y, 2, 1, 0.1f));
        Try(8, shapes => shapes.AddText(Vector3.Zero, x, -y, 1, "abcd"));

        void Try(int triangles, Func<DebugPrimitiveRenderer3D, bool> draw)
        {
            using var shapes = new DebugPrimitiveRenderer3D(Shader.Find("Debug/Text")!, Shader.Find("Debug/Textured")!, TestFonts.Text, _camera, triangles);
            Assert.True(draw(shapes));
            Assert.False(draw(shapes));
            shapes.LateUpdate();
            Assert.True(draw(shapes));
            shapes.SetCapacity(triangles - 1);
            Assert.False(draw(shapes));
        }
    }
}
