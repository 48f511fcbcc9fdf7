using System;
using System.Numerics;

namespace Engine;

public partial class ParticleSystem
{
    internal void Advance(float seconds)
    {
        if (IsPaused || !IsAlive) return;
        seconds *= SimulationSpeed;
        if (seconds <= 0) return;
        Move(seconds);
        if (IsPlaying) Emit(seconds);
    }

    void Move(float seconds)
    {
        var fall = Gravity * seconds * (InWorld ? Vector3.UnitY : Placement.VectorToLocal(Vector3.UnitY));
        for (var i = 0; i < count; i++)
        {
            ref var one = ref particles[i];
            one.Age += seconds;
            if (one.Age >= one.Lifetime)
            {
                // The last one takes the free place, and its turn comes next.
                one = particles[--count];
                i--;
                continue;
            }
            one.Speed -= fall;
            one.Position += one.Speed * (seconds * (SpeedOverLife?.At(one.Progress) ?? 1));
            one.Rotation += one.Spin * seconds;
        }
    }

    void Emit(float seconds)
    {
        var before = time;
        time += seconds;
        owed += Rate * seconds;
        var due = (int)owed;
        owed -= due;
        due += BurstsBetween(before, time);
        if (time >= Duration)
        {
            IsPlaying = Loop;
            if (Loop)
            {
                time = Duration > 0 ? time % Duration : 0;
                due += BurstsBetween(0, time);
            }
        }
        for (; due > 0 && count < MaxCount; due--) Add();
    }

    int BurstsBetween(float from, float to)
    {
        if (Bursts == null) return 0;
        var sum = 0;
        foreach (var key in Bursts.Keys)
            if (key.Time >= from && key.Time < Math.Min(to, Duration)) sum += (int)key.Value;
        return sum;
    }

    void Add()
    {
        if (count == particles.Length) Array.Resize(ref particles, Math.Max(16, count * 2));
        var progress = Duration > 0 ? Math.Clamp(time / Duration, 0, 1) : 0;
        var (place, way) = Begin();
        var scale = 1f;
        if (InWorld)
        {
            place = Placement.ToWorld(place);
            way = Placement.DirectionToWorld(way);
            scale = Placement.WorldScale.X;
        }
        particles[count++] = new Particle
        {
            Position = place,
            Speed = way * (Speed.Pick(progress) * scale),
            Rotation = Rotation.Pick(progress),
            Spin = Spin.Pick(progress),
            Size = Size.Pick(progress) * scale,
            Lifetime = MathF.Max(Lifetime.Pick(progress), 1e-3f),
            Color = StartColor.Pick(progress),
        };
    }

    (Vector3 Place, Vector3 Way) Begin()
    {
        if (Shape == ParticleShape.Circle)
        {
            var (x, y) = MathF.SinCos(Rng.Value * MathF.Tau);
            var way = new Vector3(x, y, 0);
            return (way * (Radius * MathF.Sqrt(Rng.Value)), way);
        }
        var (side, up) = MathF.SinCos((Rng.Value * 2 - 1) * Angle * MathF.PI / 180);
        var place = Shape == ParticleShape.Box ? (new Vector3(Rng.Value, Rng.Value, Rng.Value) - new Vector3(0.5f)) * BoxSize : Vector3.Zero;
        return (place, new Vector3(side, up, 0));
    }

    public override Box Bounds
    {
        get
        {
            if (count == 0) return new Box(Placement.Position, Placement.Position);
            var (min, max, largest) = (new Vector3(float.MaxValue), new Vector3(float.MinValue), 0f);
            foreach (ref readonly var one in Particles)
            {
                var place = InWorld ? one.Position : Placement.ToWorld(one.Position);
                (min, max, largest) = (Vector3.Min(min, place), Vector3.Max(max, place), MathF.Max(largest, one.Size));
            }
            var reach = new Vector3(largest * (InWorld ? 1 : MathF.Abs(Placement.WorldScale.X)));
            return new Box(min - reach, max + reach);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (count == 0) return;
        var camera = list.Camera?.Placement;
        var (right, up) = camera == null ? (Vector3.UnitX, Vector3.UnitY) : (camera.Right, camera.Up);
        var (matrix, scale) = InWorld ? (Matrix4x4.Identity, 1f) : (Placement.ToWorldMatrix, MathF.Abs(Placement.WorldScale.X));
        var material = SharedMaterial;
        for (var i = 0; i < count; i++)
        {
            ref readonly var one = ref particles[i];
            var progress = one.Progress;
            var size = one.Size * scale * (SizeOverLife?.At(progress) ?? 1);
            var color = ColorOverLife == null ? one.Color : one.Color * ColorOverLife.At(progress);
            if (size <= 0 || color.A <= 0) continue;
            var (sin, cos) = MathF.SinCos(one.Rotation * MathF.PI / 180);
            var across = (right * cos + up * sin) * (size / 2);
            var along = (up * cos - right * sin) * (size / 2);
            WriteQuad(list, PictureAt(progress), Vector3.Transform(one.Position, matrix), across, along, color, material);
        }
    }

    Sprite? PictureAt(float progress) =>
        Sprites.Length == 0 ? null : Sprites[Math.Min((int)(progress * Sprites.Length), Sprites.Length - 1)];

    static void WriteQuad(DrawList list, Sprite? picture, Vector3 place, Vector3 across, Vector3 along, Color color, Material? material)
    {
        var texture = picture?.Texture ?? material?.MainTexture ?? Texture.White;
        if (texture.Gone || picture is { Gone: true }) return;
        var uv = picture?.Uv ?? new Area(0, 0, 1, 1);
        // Pictures keep their shape; the larger side has the size.
        if (picture != null)
        {
            var shape = picture.Size / MathF.Max(picture.Size.X, picture.Size.Y);
            (across, along) = (across * shape.X, along * shape.Y);
        }
        list.Take(texture, material, null, MaskMode.None, 4, 6, out var vertices, out var indices, out var first);
        var tint = ((Color32)color).Premultiplied;
        var (low, high) = (uv.Min * texture.UvScale + texture.UvOffset, uv.Max * texture.UvScale + texture.UvOffset);
        vertices[0] = new Vertex(place - across - along, tint, low);
        vertices[1] = new Vertex(place - across + along, tint, new Vector2(low.X, high.Y));
        vertices[2] = new Vertex(place + across + along, tint, high);
        vertices[3] = new Vertex(place + across - along, tint, new Vector2(high.X, low.Y));
        ReadOnlySpan<int> quad = [first, first + 1, first + 2, first + 2, first + 3, first];
        quad.CopyTo(indices);
    }
}
