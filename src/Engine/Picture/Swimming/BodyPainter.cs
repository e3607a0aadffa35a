/*
 * Turns the current beat and bend of a SwimmingBody into quads, once for each Draw of that body.
 * Paint first bends the spine, then places the ring corners on it and notes which quads face the
 * viewer, and then adds fins, tail and rings from far to near. The later steps read what the
 * earlier ones left in the static arrays, so their order matters. These arrays are shared by all
 * bodies and overwritten by each Paint, so two bodies can't be painted at the same time.
 */
namespace Pelmora.Engine;

using System.Numerics;
using static System.MathF;

/// <summary>
/// Puts one bent body into the batch, from far to near without any sorting. Each corner carries its normal as its colour, for the
/// shader to light.
/// </summary>
readonly struct BodyPainter
{
    /// <summary>
    /// The last joint lies at 15 * 0.12 = 1.8 body lengths, beyond the tail's end at 1.28 for the
    /// default shape.
    /// </summary>
    const int Joints = 16;
    const float JointLength = 0.12f;
    const float SideFinAt = 0.33f;

    /// <summary>For each joint its place across and along, and the sine and cosine of its angle.</summary>
    static readonly Vector4[] spine = new Vector4[Joints];

    static readonly Vertex[] corners = new Vertex[BodyRings.MostCorners];
    /// <summary>
    /// Indexed by a quad's first corner; the corners of the last ring begin no quad, so their
    /// entries aren't written.
    /// </summary>
    static readonly bool[] isFront = new bool[BodyRings.MostCorners];

    readonly QuadBatch batch;
    readonly SwimmingBody body;
    readonly BodyShape shape;
    readonly BodyRings rings;
    readonly Matrix4x4 toWorld, turn;
    readonly Vector3 look;
    readonly float finReach, length;

    public BodyPainter(QuadBatch batch, SwimmingBody body, BodyRings rings, float size)
    {
        this.batch = batch;
        this.body = body;
        this.rings = rings;
        shape = body.shape;
        finReach = shape.Reach;
        length = shape.Length;
        // The body rolls with its bend, by at most 1.3 * 0.22 = 0.29 radians.
        Matrix4x4 roll = Matrix4x4.CreateRotationZ(-body.Bend * 0.22f);
        // Rotation only, without scale, so normals turned by it keep their length.
        turn = roll * Matrix4x4.CreateFromQuaternion(body.Transform.Rotation);
        // Evenly scaled, also in an interface whose parts have no depth.
        toWorld = turn * Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(body.Transform.Position);
        look = batch.View.Towards(body.Transform.Position);
    }

    public void Paint()
    {
        BendSpine();
        PlaceCorners();
        // The transpose of a rotation is its inverse, so this is the view direction in the body's
        // own frame, where the nose points to +Z.
        Vector3 ownLook = Vector3.TransformNormal(look, Matrix4x4.Transpose(turn));
        bool facesAway = ownLook.Z > 0;
        float nearSide = ownLook.X > 0 ? -1 : 1;
        PaintSideFin(-nearSide);
        if (!facesAway)
            PaintTail();
        // The upright fins come before the rings, which then cover their roots inside the body.
        PaintUprightFin(rings.BackFin, 1);
        PaintUprightFin(rings.BellyFin, -1);
        for (int i = 0; i < rings.Count; i++)
            PaintRing(facesAway ? i : rings.Count - 1 - i);
        if (facesAway)
            PaintTail();
        PaintSideFin(nearSide);
    }

    /// <summary>Angles are summed along the spine, so that it keeps its length.</summary>
    void BendSpine()
    {
        Vector2 at = default;
        for (int i = 0; i < Joints; i++)
        {
            // The swing grows from 0.07 radians at the nose to 0.43 at the tail's root, and its
            // crests run tailwards as Phase grows. Flukes beat through Lift instead.
            float place = i * JointLength, wave = shape.hasFlukes ? 0 : (0.07f + 0.36f * Min(place * place, 1.5f)) * Sin(body.Phase - place * 4.2f);
            (float sin, float cos) = SinCos(wave - body.Bend * (place - 0.3f));
            // Each step follows the mean direction of the joints at its two ends, so the previous
            // joint must be filled in already.
            if (i > 0)
                at += new Vector2(sin + spine[i - 1].Z, cos + spine[i - 1].W) * (JointLength / 2);
            spine[i] = new Vector4(at, sin, cos);
        }
        // Moves the shoulder to the object's origin; Z and W are zeroed so that the subtraction
        // leaves the sines and cosines alone.
        Vector4 origin = JointAt(SwimmingBody.Shoulder) with { Z = 0, W = 0 };
        for (int i = 0; i < Joints; i++)
            spine[i] -= origin;
    }

    void PlaceCorners()
    {
        int around = rings.Around;
        for (int ring = 0; ring <= rings.Count; ring++)
        {
            Vector4 joint = JointAt(rings.Places[ring]);
            float lift = Lift(rings.Places[ring]);
            for (int i = ring * around; i < (ring + 1) * around; i++)
            {
                (Vector3 point, Vector3 n, Vector2 uv) = rings.Corners[i];
                // Ring normals count Z towards the tail while the body looks along +Z, hence the
                // minus signs. The point's own Z isn't used, as the joint gives the place.
                Vector3 normal = new(n.X * joint.W - n.Z * joint.Z, n.Y, -n.Z * joint.W - n.X * joint.Z);
                corners[i] = Corner(Beside(joint, point.X, point.Y + lift), uv, Vector3.TransformNormal(normal, turn));
            }
        }
        for (int a = 0; a < rings.Count * around; a++)
        {
            int b = Next(a, 1);
            // The cross product of the diagonals still gives a direction at the nose, where a and
            // b fall together. It points into the body, so a positive product with the view ray
            // means the quad faces the viewer.
            Vector3 facing = Vector3.Cross(corners[b + around].Position - corners[a].Position, corners[b].Position - corners[a + around].Position);
            isFront[a] = Vector3.Dot(facing, batch.View.Orthographic ? look : corners[a].Position - batch.View.Position) > 0;
        }
    }

    void PaintRing(int ring)
    {
        int around = rings.Around;
        for (int a = ring * around; a < (ring + 1) * around; a++)
        {
            if (!isFront[a])
                continue;
            // With 6 corners around, a = 11 wraps to b = 6, which gives c = 12 and d = 17.
            int b = Next(a, 1), c = b + around, d = a + around;
            Add(corners[a], corners[b], corners[c], corners[d]);
            if (!isFront[b])
                PaintRim(b, c, d);
            if (!isFront[Next(a, around - 1)])
                PaintRim(a, d, c);
            // Rims are drawn where the neighbouring quad faces away. The first and last ring have
            // no neighbour beyond them, and looking there would read outside the array or an entry
            // left by another body.
            if (ring > 0 && !isFront[a - around])
                PaintRim(a, b, d);
            if (ring + 1 < rings.Count && !isFront[d])
                PaintRim(d, c, a);
        }
    }

    /// <summary>The outline fades over one pixel.</summary>
    void PaintRim(int from, int to, int inner) => MeshShape.SetFade(batch.Add(1), batch.View, corners[from], corners[to], corners[inner]);

    void PaintUprightFin(float[] edges, float up)
    {
        for (int ring = 0; ring < rings.Count; ring++)
        {
            if (edges[ring] == 0 || edges[ring + 1] == 0)
                continue;
            // Places before FinsBegin have no column in the skin; a stretch wholly before it
            // shrinks to no width.
            float a = Max(rings.Places[ring], BodyShape.FinsBegin), b = Max(rings.Places[ring + 1], BodyShape.FinsBegin);
            Add(
                FinCorner(a, up * shape.HalfHeightAt(a) * 0.88f), FinCorner(a, up * Min(finReach, edges[ring] + 0.01f)),
                FinCorner(b, up * Min(finReach, edges[ring + 1] + 0.01f)), FinCorner(b, up * shape.HalfHeightAt(b) * 0.88f));
        }
    }

    void PaintTail()
    {
        // At least 2 strips, and 6 at the finest level, so that the tail can bend too.
        int strips = Math.Max(2, rings.Count / 4);
        float height = shape.tailHeight + 0.01f, step = (length - 1) / strips;
        for (int i = 0; i < strips; i++)
        {
            float a = 1 + step * i, b = a + step;
            Add(FinCorner(a, -height), FinCorner(a, height), FinCorner(b, height), FinCorner(b, -height));
        }
    }

    void PaintSideFin(float side)
    {
        // The fin's angle is measured from straight backwards. Smooth bodies move both fins
        // together between 0.8 and 1 radians; for others side shifts the beat, so the two are 2
        // radians apart.
        const float Top = BodyShape.SideFinTop / (float)BodyShape.SkinSize, Right = BodyShape.SideFinWidth / (float)BodyShape.SkinSize;
        (float outwards, float backwards) = SinCos(shape.isSmooth ? 0.9f + 0.1f * Sin(body.FinPhase) : 0.65f + 0.4f * Sin(body.FinPhase + side));
        Vector3 root = Beside(JointAt(SideFinAt), side * shape.HalfWidthAt(SideFinAt) * 0.92f, -shape.HalfHeightAt(SideFinAt) * 0.35f);
        Vector3 tip = root + Vector3.Normalize(new Vector3(side * outwards, shape.isSmooth ? -0.65f : -0.35f, -backwards)) * shape.sideFinLength;
        Vector3 across = (shape.isSmooth ? new Vector3(0, 0.1f, -0.9f) : new Vector3(0, 0.9f, -0.3f)) * Min(shape.sideFinLength, 0.26f) * 0.36f;
        // Not turned with the body, so the side fins carry the same normal whichever way it heads.
        Vector3 normal = new(0, 0.2f, -0.98f);
        Add(
            Corner(root - across, new Vector2(0, 1), normal), Corner(root + across, new Vector2(0, Top), normal),
            Corner(tip + across, new Vector2(Right, Top), normal), Corner(tip - across, new Vector2(Right, 1), normal));
    }

    /// <summary>Fins are thin, so they are lit mostly as if they faced the viewer.</summary>
    Vertex FinCorner(float place, float height)
    {
        Vector4 joint = JointAt(place);
        Vector3 normal = Vector3.TransformNormal(new Vector3(joint.W, 0, -joint.Z), turn);
        normal = (Vector3.Dot(normal, look) > 0 ? -normal : normal) + new Vector3(0, 0.15f, -0.9f);
        // Only what stands out beyond the body's outline ripples, so the fin's root stays
        // attached.
        float ripple = place < 1 && !shape.isSmooth ? 0.25f * Max(0, Abs(height) - shape.HalfHeightAt(place)) * Sin(body.FinPhase - place * 7) : 0;
        // For flukes height is measured sideways, which lays the tail flat but for a slight tilt.
        Vector3 point = shape.hasFlukes && place >= 1 ? Beside(joint, height, Lift(place) + height * 0.35f) : Beside(joint, ripple, height + Lift(place));
        // Height finReach falls on row 208, 0 on row 328 and -finReach on row 448, so no fin may
        // reach further.
        float row = BodyShape.FinsTop + BodyShape.FinsRows / 2f * (1 - height / finReach);
        return Corner(point, new Vector2((place - BodyShape.FinsBegin) / (length - BodyShape.FinsBegin), row / BodyShape.SkinSize), Vector3.Normalize(normal));
    }

    Vertex Corner(Vector3 point, Vector2 uv, Vector3 normal)
    {
        // Maps -1 to 1 onto 1 to 255, with 0 at 128; a longer normal could spill into the next
        // byte.
        Vector3 bytes = normal * 127 + new Vector3(128);
        return new Vertex { Position = Vector3.Transform(point, toWorld), Uv = uv, Color = (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | 0xff000000 };
    }

    void Add(in Vertex a, in Vertex b, in Vertex c, in Vertex d) => MeshShape.Set(batch.Add(1), a, b, c, d);

    /// <summary>The corner so many steps further round the same ring.</summary>
    int Next(int corner, int steps) => corner - corner % rings.Around + (corner + steps) % rings.Around;

    /// <summary>
    /// Nearly still at place 0.32, and up to 0.077 up and down at the tail's root.
    /// </summary>
    float Lift(float place) => shape.hasFlukes ? 0.085f * (place * place - 0.1f) * Sin(body.Phase - place * 3.4f) : 0;

    static Vector4 JointAt(float place)
    {
        // Beyond the last joint the share exceeds 1, and Lerp continues the last stretch straight
        // on.
        int before = Math.Min((int)(place / JointLength), Joints - 2);
        return Vector4.Lerp(spine[before], spine[before + 1], place / JointLength - before);
    }

    static Vector3 Beside(Vector4 joint, float across, float height) => new(across * joint.W - joint.X, height, -joint.Y - across * joint.Z);
}
