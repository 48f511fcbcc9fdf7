/*
 * Turns an outline into triangle indices by repeatedly cutting off a corner that no other
 * remaining point touches. Triangulate keeps the uncut points as a list of indices in
 * counterclockwise order (y upwards), which Area decides and the sign test in Snip relies on. The
 * result refers to the points in the order they were given.
 */
using System.Collections.Generic;
using System.Numerics;

namespace Halvo;

public partial class UIMeshPolygon
{
    /// <summary>Cuts a polygon into triangles, ear by ear.</summary>
    public sealed class Triangulator(IEnumerable<Vector2> points)
    {
        readonly List<Vector2> m_points = [.. points];

        /// <summary>Three numbers of points for each triangle. An outline that crosses itself gives what was found until then.</summary>
        public int[] Triangulate()
        {
            var found = new List<int>();
            var count = m_points.Count;
            if (count < 3) return [];
            var left = new List<int>(count);
            var isForward = Area() > 0;
            for (var i = 0; i < count; i++) left.Add(isForward ? i : count - 1 - i);
            // Counts failed tries since the last cut; two rounds without an ear end the loop, so a
            // crossed outline cannot hang it.
            var budget = 2 * count;
            for (var v = count - 1; left.Count > 2;)
            {
                if (budget-- <= 0) break;
                // After a cut, v already names the following point, since the list closed up; past
                // the end it wraps to 0.
                var u = v >= left.Count ? 0 : v;
                v = u + 1 >= left.Count ? 0 : u + 1;
                var w = v + 1 >= left.Count ? 0 : v + 1;
                if (!Snip(u, v, w, left)) continue;
                found.AddRange([left[u], left[v], left[w]]);
                left.RemoveAt(v);
                budget = 2 * left.Count;
            }
            // Reversing the flat list also turns each triangle clockwise: the square (-100, 100),
            // (100, 100), (100, -100), (-100, -100) is cut as 0 3 2, 2 1 0 and returned as 0 1 2,
            // 2 3 0.
            found.Reverse();
            return [.. found];
        }

        float Area()
        {
            // Starting with the last point as the one before includes the closing edge. The sum is
            // negative for a clockwise outline.
            var area = 0f;
            for (int i = 0, before = m_points.Count - 1; i < m_points.Count; before = i++)
                area += m_points[before].X * m_points[i].Y - m_points[i].X * m_points[before].Y;
            return area / 2;
        }

        /// <summary>Whether a corner can be cut off without touching another one.</summary>
        bool Snip(int u, int v, int w, List<int> left)
        {
            var (a, b, c) = (m_points[left[u]], m_points[left[v]], m_points[left[w]]);
            // Refuses corners that bend inwards or lie on a straight line.
            if (Cross(b - a, c - a) < float.Epsilon) return false;
            for (var i = 0; i < left.Count; i++)
                if (i != u && i != v && i != w && InsideTriangle(a, b, c, m_points[left[i]])) return false;
            return true;
        }

        /// <summary>
        /// Needs a counterclockwise triangle. Points on an edge count as inside, so they block the
        /// cut.
        /// </summary>
        static bool InsideTriangle(Vector2 a, Vector2 b, Vector2 c, Vector2 point) =>
            Cross(a - c, point - c) >= 0 && Cross(c - b, point - b) >= 0 && Cross(b - a, point - a) >= 0;

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }
}
