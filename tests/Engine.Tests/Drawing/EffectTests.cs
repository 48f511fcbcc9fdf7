using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;
using SkiaSharp;
using Xunit;

namespace Engine.Tests.Drawing;

public class EffectTests : DrawingTest
{
    static readonly Color32 red = new(255, 0, 0), green = new(0, 255, 0);

    [Fact]
    public void ParticlesAreBornLiveAndDieOnTime()
    {
        var system = new SceneObject("Sparks").Add<ParticleSystem>();
        (system.Rate, system.Duration, system.Loop) = (10, 1, false);
        (system.Lifetime, system.Speed, system.Angle) = (0.5f, 1, 0);
        system.Bursts = Curve.Parse("0:20");
        system.Play();
        for (var i = 0; i < 16; i++) Host.Step(0.02f);
        Assert.Equal(23, system.Particles.Length);
        // The burst left in the first step and has moved in the fifteen after it.
        Assert.Equal(0.3f, system.Particles[0].Position.Y, 3);
        for (var i = 0; i < 20; i++) Host.Step(0.02f);
        Assert.InRange(system.Particles.Length, 4, 6);
        Assert.True(system.IsPlaying);
        for (var i = 0; i < 20; i++) Host.Step(0.02f);
        Assert.False(system.IsPlaying);
        Assert.True(system.IsAlive);
        for (var i = 0; i < 25; i++) Host.Step(0.02f);
        Assert.False(system.IsAlive);
    }

    [Fact]
    public void StoppedAndPausedParticles()
    {
        var system = new SceneObject("Sparks").Add<ParticleSystem>();
        (system.Rate, system.Lifetime, system.Speed, system.Size, system.StartColor) = (100, 10, 0, 0.4f, (Color)red);
        Frames(5);
        system.Pause();
        var count = system.Particles.Length;
        AssertColor(Shoot("particles"), 100, 50, red);
        Assert.Equal(count, system.Particles.Length);
        system.Stop();
        Frames(5);
        Assert.Equal(count, system.Particles.Length);
        Assert.True(system.Particles[0].Age > 0);
        system.Object.Active = false;
        AssertColor(Shoot("no particles"), 100, 50, Color32.Black);
    }

    [Fact]
    public void AFilmRunsThroughAndEndsAtItsCount()
    {
        var path = Path.Combine(Path.GetTempPath(), $"film-{Guid.NewGuid():N}.mp4");
        WriteFilm(path);
        try
        {
            var player = new SceneObject("Film").Add<VideoPlayer>();
            var ends = 0;
            player.Ended += () => ends++;
            player.Path = path;
            player.Sound = player.Object.Add<AudioSource>();
            player.Prepare();
            Assert.True(Host.StepUntil(() => player.IsPrepared));
            using var heard = Engine.Audio.Record();
            Assert.Equal((60, 40, 6, -1), (player.Width, player.Height, player.FrameCount, player.Frame));
            var shown = new SceneObject("Picture").Add<SpriteRenderer>();
            shown.Sprite = new Sprite(player.Texture!);
            player.Play();
            Host.Step(0);
            Assert.Equal(0, player.Frame);
            Assert.True(Host.StepUntil(() => Host.Capture()[100, 60].R > 200, step: 0));
            // The upper half is red in the first picture, the lower one green.
            AssertColor(Host.Capture(), 100, 40, green, 12);
            for (var i = 0; i < 6; i++) Host.Step(0.1f);
            Assert.Equal((6, false, 1), (player.Frame, player.IsPlaying, ends));
            player.Loop = true;
            player.Play();
            for (var i = 0; i < 8; i++) Host.Step(0.1f);
            Assert.Equal((1, true, 2), (player.Frame, player.IsPlaying, ends));
            AssertSoundFollows(heard, player);
            player.Stop();
            Assert.False(player.IsPrepared);

            using var file = new VideoFile(path);
            Assert.Equal((8000, 1, 4800), (file.SoundRate, file.SoundChannels, file.ReadSound().Length));
        }
        finally
        {
            File.Delete(path);
        }
    }

    /// <summary>The sound of each picture is a level of its own: what is heard at the end of a frame belongs to the picture that shows.</summary>
    void AssertSoundFollows(SoundRecording heard, VideoPlayer player)
    {
        float Level() => heard.Samples[^200] * 32768 / 1000;
        for (var i = 0; i < 12; i++)
        {
            var shown = player.Frame;
            Host.Step(0.1f);
            Assert.Equal(shown + 1, Level(), 0.1f);
        }
        player.Pause();
        Host.Step(0.1f);
        Host.Step(0.1f);
        Assert.Equal(0, Level(), 0.1f);
        var frame = player.Frame;
        player.Play();
        Host.Step(0.05f);
        Assert.Equal(frame + 1, Level(), 0.1f);
    }

    [Fact]
    public void ADamagedFilmFailsWithAReason()
    {
        var path = Path.Combine(Path.GetTempPath(), $"film-{Guid.NewGuid():N}.mp4");
        var player = new SceneObject("Film").Add<VideoPlayer>();
        var reasons = new List<string>();
        player.Failed += reasons.Add;
        player.Path = path;
        player.Play();
        Assert.True(Host.StepUntil(() => reasons.Count == 1));
        WriteFilm(path);
        var data = File.ReadAllBytes(path);
        try
        {
            File.WriteAllBytes(path, data[..(data.Length / 2)]);
            player.Play();
            Assert.True(Host.StepUntil(() => reasons.Count == 2));
            Assert.Contains(path, reasons[1]);
            Assert.False(player.IsPlaying);
        }
        finally
        {
            File.Delete(path);
        }
    }

    static void WriteFilm(string path)
    {
        using var film = new VideoWriter(path, 60, 40, 10, 8000, 1);
        using var bitmap = new SKBitmap(60, 40);
        using var canvas = new SKCanvas(bitmap);
        for (var i = 0; i < 6; i++)
        {
            canvas.Clear(SKColors.Lime);
            using var paint = new SKPaint { Color = i == 0 ? SKColors.Red : SKColors.Blue };
            canvas.DrawRect(0, 0, 60, 20, paint);
            using var data = bitmap.Encode(SKEncodedImageFormat.Jpeg, 95);
            var sound = new short[800];
            sound.AsSpan().Fill((short)(1000 * (i + 1)));
            film.Add(data.AsSpan(), sound);
        }
    }

    [Fact]
    public void ASteadyFrameAllocatesNothing()
    {
        var system = new SceneObject("Sparks").Add<ParticleSystem>();
        (system.Rate, system.Lifetime, system.InWorld) = (100, 0.5f, true);
        system.ColorOverLife = Gradient.Parse("0:#fff 1:#fff0");
        var line = new SceneObject("Line").Add<LineRenderer>();
        line.SetPoints([Vector3.Zero, Vector3.One, new Vector3(2, 0, 0)]);
        line.Material.MainTexture = Plain(red);
        var mask = new SceneObject("Mask").Add<SpriteMask>();
        mask.Sprite = new Sprite(Plain(green));
        var blocks = new List<SpriteRenderer>();
        for (var i = 0; i < 200; i++) blocks.Add(Block(red, i, i % 7 * 5, 20, 20, i % 5));
        blocks[3].MaskMode = MaskMode.Inside;
        var texture = new RenderTexture(64, 64);
        var second = new SceneObject("Second").Add<Camera>();
        second.Target = texture;
        void Move()
        {
            line.Material.TextureOffset += new Vector2(0.1f, 0);
            foreach (var block in blocks) block.Placement.LocalPosition += new Vector3(0.01f, 0, 0.01f * (block.InstanceId % 3));
            Host.Step();
        }
        for (var i = 0; i < 60; i++) Move();
        Assert.Equal(0, Steady.Cost(() =>
        {
            for (var i = 0; i < 300; i++) Move();
        }));
    }
}
