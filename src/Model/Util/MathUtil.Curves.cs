using System;
using System.Numerics;

namespace Halvo;

/// <summary>Curves, chance and searches.</summary>
public static partial class MathUtil
{
    /// <summary>The factors of a quadratic Bezier curve, for <see cref="EvaluateQuad(Vector3, Vector3, Vector3, float)"/>.</summary>
    public static void MakeQuadBezier(Vector3 begin, Vector3 end, Vector3 controlPoint, out Vector3 a2, out Vector3 a1, out Vector3 a0)
    {
        a2 = end - 2 * controlPoint + begin;
        a1 = 2 * (controlPoint - begin);
        a0 = begin;
    }

    public static void MakeQuadBezier(Vector2 begin, Vector2 end, Vector2 controlPoint, out Vector2 a2, out Vector2 a1, out Vector2 a0)
    {
        a2 = end - 2 * controlPoint + begin;
        a1 = 2 * (controlPoint - begin);
        a0 = begin;
    }

    public static Vector3 EvaluateQuad(Vector3 a2, Vector3 a1, Vector3 a0, float t) => (a2 * t + a1) * t + a0;

    public static Vector2 EvaluateQuad(Vector2 a2, Vector2 a1, Vector2 a0, float t) => (a2 * t + a1) * t + a0;

    public static Vector3 EvaluateQuadDeriv(Vector3 a2, Vector3 a1, float t) => 2 * a2 * t + a1;

    /// <summary>Nears the goal by the same share in the same time, however long the frames are.</summary>
    public static float InterpExp(float goal, float current, float deltaTime, float speed) => current + (goal - current) * Share(deltaTime, speed);

    public static Vector2 InterpExp(Vector2 goal, Vector2 current, float deltaTime, float speed) => current + (goal - current) * Share(deltaTime, speed);

    public static Vector3 InterpExp(Vector3 goal, Vector3 current, float deltaTime, float speed) => current + (goal - current) * Share(deltaTime, speed);

    static float Share(float deltaTime, float speed) => 1 - MathF.Exp(-deltaTime * speed);
}
