using System;
using System.Collections.Generic;
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A compiled shader in one of its variants, with the values it was last given.</summary>
sealed class GpuProgram
{
    readonly GL gl;
    readonly int matrix;
    readonly int origin;
    readonly int time;
    readonly int textureMove;
    readonly int maskPicture;
    readonly int maskPictureArea;
    readonly int[] maskToArea;
    readonly int[] maskEdges;
    readonly (string Name, int Location)[] values;
    Material? material;
    int materialVersion;

    public GpuProgram(GL gl, Shader shader, ShaderVariant variant)
    {
        this.gl = gl;
        Handle = gl.CreateProgram();
        var vertex = Compile(ShaderType.VertexShader, ShaderSource.Vertex(variant), shader.Name);
        var fragment = Compile(ShaderType.FragmentShader, ShaderSource.Fragment(shader, variant), shader.Name);
        gl.AttachShader(Handle, vertex);
        gl.AttachShader(Handle, fragment);
        gl.LinkProgram(Handle);
        gl.GetProgram(Handle, ProgramPropertyARB.LinkStatus, out var linked);
        if (linked == 0) throw new InvalidOperationException($"The shader \"{shader.Name}\" does not link: {gl.GetProgramInfoLog(Handle)}");
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        matrix = Find("uMatrix");
        origin = Find("uOrigin");
        time = Find("uTime");
        textureMove = Find("uTextureMove");
        maskPicture = Find("uMaskPicture");
        maskPictureArea = Find("uMaskPictureArea");
        maskToArea = new int[variant.Masks];
        maskEdges = new int[variant.Masks];
        for (var i = 0; i < variant.Masks; i++)
        {
            maskToArea[i] = Find($"uMaskToArea[{i}]");
            maskEdges[i] = Find($"uMaskEdges[{i}]");
        }
        var known = new List<(string, int)>();
        foreach (var name in shader.Values.Keys)
            if (Find(name) is >= 0 and var location) known.Add((name, location));
        foreach (var keyword in shader.Keywords)
            if (Find(keyword) is >= 0 and var location) known.Add((keyword, location));
        values = [.. known];
        gl.UseProgram(Handle);
        gl.Uniform1(Find("uTexture"), 0);
        if (maskPicture >= 0) gl.Uniform1(maskPicture, 1);
    }

    public uint Handle { get; }

    /// <summary>The view for which matrix and origin were last set.</summary>
    public int View { get; set; }

    public unsafe void SetView(in Matrix4x4 toClip, Vector3 from)
    {
        fixed (Matrix4x4* first = &toClip) gl.UniformMatrix4(matrix, 1, false, (float*)first);
        gl.Uniform3(origin, from.X, from.Y, from.Z);
        if (time >= 0) gl.Uniform1(time, (float)(Time.Now % 3600));
    }

    public unsafe void SetMask(int index, in Matrix4x4 toArea, Vector4 edges)
    {
        fixed (Matrix4x4* first = &toArea) gl.UniformMatrix4(maskToArea[index], 1, false, (float*)first);
        gl.Uniform4(maskEdges[index], edges.X, edges.Y, edges.Z, edges.W);
    }

    public void SetMaskPicture(Vector4 area) => gl.Uniform4(maskPictureArea, area.X, area.Y, area.Z, area.W);

    public void SetMaterial(Material? wanted, Shader shader)
    {
        if (values.Length == 0 && textureMove < 0) return;
        if (wanted == material && wanted?.Version == materialVersion && wanted != null) return;
        material = wanted;
        materialVersion = wanted?.Version ?? 0;
        foreach (var (name, location) in values)
        {
            var value = wanted == null ? shader.Values.GetValueOrDefault(name)
                : shader.Values.ContainsKey(name) ? wanted.GetVector(name)
                : new Vector4(wanted.HasKeyword(name) ? 1 : 0);
            gl.Uniform4(location, value.X, value.Y, value.Z, value.W);
        }
        if (textureMove < 0) return;
        var (scale, offset) = wanted == null ? (Vector2.One, Vector2.Zero) : (wanted.TextureScale, wanted.TextureOffset);
        gl.Uniform4(textureMove, scale.X, scale.Y, offset.X, offset.Y);
    }

    int Find(string name) => gl.GetUniformLocation(Handle, name);

    uint Compile(ShaderType type, string source, string name)
    {
        var handle = gl.CreateShader(type);
        gl.ShaderSource(handle, source);
        gl.CompileShader(handle);
        gl.GetShader(handle, ShaderParameterName.CompileStatus, out var compiled);
        if (compiled == 0) throw new InvalidOperationException($"The shader \"{name}\" does not compile: {gl.GetShaderInfoLog(handle)}");
        return handle;
    }
}
