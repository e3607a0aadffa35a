/*
 * Builds the body from rings of points along z, joins neighbouring rings with triangles, and adds
 * two flat fins. The rings must come first, since their triangles count points from 0.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A plump fish made of rings, with its nose towards +z.</summary>
static class FishMesh
{
    const int Rings = 9;
    const int Around = 10;

    public static Mesh Build(Color back, Color belly, Color fins)
    {
        List<Vector3> positions = [];
        List<Color> colors = [];
        List<int> triangles = [];
        for (int ring = 0; ring < Rings; ring++)
        {
            // The tail end is 0.02 thick, the widest part about 0.32 a little behind the middle,
            // and the nose about 0.09.
            float along = ring / (Rings - 1f), thick = MathF.Sin(MathF.Pow(along, 0.75f) * MathF.PI * 0.93f) * 0.3f + 0.02f;
            for (int i = 0; i < Around; i++)
            {
                float angle = i * MathF.Tau / Around, up = MathF.Cos(angle);
                positions.Add(new Vector3(MathF.Sin(angle) * thick * 0.55f, up * thick, along * 1.3f - 0.65f));
                Color stripe = ring % 3 == 1 ? Color.Lerp(back, Color.White, 0.45f) : back;
                // The clamp gives pure belly colour at the bottom (-0.35 becomes 0) and pure
                // stripe at the top (1.45 becomes 1).
                colors.Add(Color.Lerp(belly, stripe, Math.Clamp(up * 0.9f + 0.55f, 0, 1)));
            }
        }
        for (int ring = 0; ring + 1 < Rings; ring++)
            for (int i = 0; i < Around; i++)
            {
                // The remainder closes the ring: after point 9 comes point 0 of the same ring.
                int a = ring * Around + i, b = ring * Around + (i + 1) % Around;
                triangles.AddRange([a, b, a + Around, b, b + Around, a + Around]);
            }
        AddFin([new(0, 0, -0.6f), new(0, 0.36f, -1.05f), new(0, 0.05f, -0.9f), new(0, -0.3f, -1.02f)]);
        AddFin([new(0, 0.26f, 0.2f), new(0, 0.5f, -0.12f), new(0, 0.42f, -0.3f), new(0, 0.2f, -0.3f)]);
        return new Mesh { Name = "fish", positions = [.. positions], colors = [.. colors], triangles = [.. triangles] };

        void AddFin(ReadOnlySpan<Vector3> corners)
        {
            int first = positions.Count;
            positions.AddRange(corners);
            foreach (Vector3 corner in corners)
                colors.Add(Color.Lerp(fins, Color.White, MathF.Abs(corner.Y)));
            // A fan around the first corner: four corners give the triangles 0, 1, 2 and 0, 2, 3.
            for (int i = 2; i < corners.Length; i++)
                triangles.AddRange([first, first + i - 1, first + i]);
        }
    }
}
