/*
 * Places the scenery of a sea as flat pictures standing at different depths, with colliders that
 * keep fish out of the solid pieces. The constructor sets up the roots, the water and the
 * materials; then a builder calls Stand, Reef, Column, Weed and the others, and Finish comes last.
 * Stand notes a shadow for each piece on the sand, and Floor, called from Finish, bakes those
 * shadows into the colours of the sand. One random generator serves the whole layout, so the order
 * of the calls is part of the result.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro;
using Keltro.Ocean;
using Pelmora.Engine;
using static Shading;

/// <summary>Lays out the scenery of a sea. Places are units of the sea: the camera stands 9.5 before depth 0 and sees 12 by 7 there.</summary>
public sealed class SeaBed
{
    /// <summary>
    /// The lower order is drawn first, so the surface lies behind the sand.
    /// </summary>
    const int FloorOrder = -7, SurfaceOrder = -8;

    /// <summary>Fish don't get farther than this, so nothing behind it is an obstacle.</summary>
    const float FarthestFish = 8;

    public const float LandmarkNearness = 4.5f;

    readonly SeaPlan plan;
    /// <summary>
    /// Seeded with the plan's id, so a sea comes out the same each time. Each draw shifts those
    /// after it: a piece added in the middle changes the look of whatever is built later.
    /// </summary>
    readonly Random random;
    readonly Transform layer;
    readonly Material submerged, landmark, shining = LightParts.Shining();
    /// <summary>
    /// Place holds x and depth, so its Y is a z of the scene. Stand fills the list and LightOn
    /// reads it.
    /// </summary>
    readonly List<(Vector2 Place, float Radius)> shadows = [];

    internal SeaBed(Sea2D sea, SeaPlan plan)
    {
        this.plan = plan;
        random = new Random(plan.Id);
        submerged = FishBundles.Underwater("submerged", plan.Water);
        landmark = FishBundles.Underwater("submerged", plan.Water, LandmarkNearness);
        sea.depthRoot = sea.Child<Transform>("scenery").OnLayer(DrawingLayers.Land);
        layer = sea.depthRoot.Child<Transform>("Depth");
        sea.bgRoot = sea.Child<Transform>("background");
        SpriteRenderer water = sea.bgRoot.Sprite(Art.White(), name: "water");
        water.SharedMaterial = FishBundles.Underwater("water", plan.Water);
        water.Add<SpriteContainer>().scaleMode = SpriteScaleMode.Expand;
    }

    /// <summary>In the order in which they light up.</summary>
    internal List<Transform> Lamps { get; } = [];

    /// <summary>
    /// Static, so heights can be asked for without a sea bed. A Clouds value of 0.5 gives -3.1, and
    /// 1 gives -2.85.
    /// </summary>
    public static float GroundAt(float x, float z) => -3.1f + (Clouds(x / 4 + 9, z / 4 + 20) - 0.5f) * 0.5f;

    /// <param name="lift">How high above the sand it stands, on something else.</param>
    public SwayingPicture Stand(Sculpture piece, float x, float z, float width, float lift = 0)
    {
        // The foot sinks into the sand by 3 percent of the width, 0.12 for a width of 4, so no gap
        // shows on uneven ground. The height follows from the sculpture's proportions.
        SwayingPicture picture = Picture(Art.Sculpted(piece), new Vector3(x, GroundAt(x, z) - 0.03f * width + lift, z), width, width * piece.Size.Height / piece.Size.Width);
        picture.sway = piece.Growth switch { Growth.Fan => 0.035f * width, Growth.Anemone => 0.16f * width, _ => 0 };
        // A lifted piece doesn't touch the sand and leaves no shadow. Solid growths get about
        // twice the radius: at a width of 3 a rock has 1.86 and a fan 0.9.
        if (lift == 0)
            shadows.Add((new Vector2(x, z), width * (piece.Growth is Growth.Rock or Growth.Wreck or Growth.Temple ? 0.62f : 0.3f)));
        return picture;
    }

    /// <summary>What the sea is known by. It stands far back, and still shows its colours.</summary>
    public SwayingPicture Landmark(float x, float z, float width)
    {
        SwayingPicture picture = Stand(plan.Landmark, x, z, width);
        // Replaces the material that Picture has set, which is shared with the other pieces and so
        // must not be changed itself.
        picture.SharedMaterial = landmark;
        return picture;
    }

    /// <summary>A rock with corals on and before it.</summary>
    public void Reef(float x, float z, float width, int corals)
    {
        Stand(plan.Rocks[random.Next(plan.Rocks.Length)], x, z, width);
        if (z < FarthestFish)
            Obstacle<SphereCollider>(new Vector3(x, GroundAt(x, z), z)).radius = width * 0.42f;
        // Starts at a random coral and takes the next ones in turn, so none repeats before the
        // plan's list is used up. With zero corals just the rock is left.
        for (int i = 0, first = random.Next(plan.Corals.Length); i < corals; i++)
        {
            // Gives each coral its own slice of the range from -1 to 1, with some play: of four,
            // the first lands between -0.9 and -0.6.
            float aside = (i + Between(0.2f, 0.8f)) / corals * 2 - 1;
            Sculpture coral = plan.Corals[(first + i) % plan.Corals.Length];
            float size = width * (coral.Growth == Growth.Brain ? Between(0.15f, 0.2f) : Between(0.26f, 0.37f));
            // Even ones stand on the rock, just behind its picture, so that it hides their feet.
            // The lift falls from 0.36 of the width in the middle to 0.05 at the rim, as the rock
            // slopes; it stays above 0, so they leave no shadow. Brain corals, anemones and the
            // odd ones stand on the sand in front.
            if (i % 2 == 0 && coral.Growth is not (Growth.Brain or Growth.Anemone))
                Stand(coral, x + aside * width * 0.33f, z + 0.1f + i * 0.01f, size, width * (0.36f - MathF.Abs(aside) * 0.31f));
            else
                Stand(coral, x + aside * width * 0.46f, z - Between(0.3f, 0.9f), size);
        }
    }

    public SwayingPicture Column(Sculpture column, float x, float z, float width, float tilt)
    {
        SwayingPicture picture = Stand(column, x, z, width).Turned(tilt);
        // Sinks the column further, since a tilted foot would otherwise lift one corner out of the
        // sand. The collider below is placed from the ground height and stays upright.
        picture.Transform.LocalPosition -= new Vector3(0, 0.15f, 0);
        if (z < FarthestFish)
            Obstacle<BoxCollider>(new Vector3(x, GroundAt(x, z), z)).size = new Vector3(width * 0.6f, width * 6, 0.4f);
        return picture;
    }

    /// <summary>A light on a piece of scenery, which is dark until the story is told.</summary>
    /// <param name="share">Where on the piece, from its lower left corner.</param>
    public void Lamp(SwayingPicture piece, Vector2 share, float width)
    {
        Transform lamp = layer.Child<Transform>($"lamp {Lamps.Count}").Hidden();
        // Share counts from the lower left, but the picture's origin is the middle of its foot,
        // hence the 0.5: on a piece of 2 by 3, a share of (0.5, 1) becomes (0, 3), slightly nearer
        // to the viewer. TransformPoint includes the tilt, so the piece must have its final place
        // and turn first.
        lamp.LocalPosition = piece.Transform.TransformPoint(new Vector3((share - new Vector2(0.5f, 0)) * piece.size, -0.05f));
        Shine(lamp, plan.Lamplight.WithAlpha(0.8f), width).Breathing(0.12f, Between(1.6f, 2.6f));
        Shine(lamp, Color.White, width * 0.35f);
        Lamps.Add(lamp);
    }

    public void Weed(float x, float z, float height, int blades)
    {
        // Each blade has its own height, and lean and sway scale with it, so short ones don't bend
        // more than tall ones. They go through Picture rather than Stand and leave no shadows.
        for (int i = 0; i < blades; i++)
        {
            float own = height * Between(0.55f, 1);
            Vector3 root = new(x + Between(-0.1f, 0.1f) * height, GroundAt(x, z) - 0.05f, z);
            SwayingPicture blade = Picture(Art.Blade(plan.Weed.Foot, plan.Weed.Tip), root, 0.08f + 0.045f * height, own);
            blade.lean = Between(-0.2f, 0.2f) * own;
            blade.sway = 0.06f * own;
            blade.lag = 6;
        }
    }

    /// <param name="light">How brightly it lights the water around it.</param>
    public void Jellyfish(string color, float x, float y, float z, float width, float light = 0)
    {
        SwayingPicture jelly = Picture(Art.Jellyfish(color), new Vector3(x, y, z), width, width * 1.67f);
        jelly.pulse = 0.14f;
        jelly.speed = 2.4f;
        jelly.lag = -5;
        jelly.Turned(Between(-14, 14)).Floating(45, Between(8, 13));
        if (light == 0)
            return;
        SpriteRenderer halo = Shine(jelly.Transform, Color.Hex(color).WithAlpha(light), width * 3.4f);
        // The halo is a child of the jellyfish and drifts with it, at 68 percent of its height and
        // a little behind it.
        halo.Transform.LocalPosition = new Vector3(0, jelly.size.Y * 0.68f, 0.02f);
        halo.Breathing(0.15f, Between(2, 3.2f));
    }

    /// <summary>A string of bubbles out of the sand.</summary>
    public void Spring(float x, float z)
    {
        Particles bubbles = layer.Bubbles(25, 700, 3.5f);
        bubbles.startSize = new FloatRange(5, 15);
        bubbles.Transform.LocalPosition = new Vector3(x, GroundAt(x, z), z);
    }

    /// <summary>What every sea has. It comes last, since the floor takes the shadows of all that stands on it.</summary>
    internal void Finish()
    {
        // Reads the collected shadows, so a piece stood up after this would leave none on the
        // sand.
        Floor();
        // The box is 2 high around -4.2, so its top is at -3.2, close to the mean height of the
        // sand.
        Obstacle<BoxCollider>(new Vector3(0, -4.2f, 0)).size = new Vector3(60, 2, 60);
        QuadSheet surface = Sheet("surface", new Material { Shader = "surface" }, SurfaceOrder);
        // The corners run far left, near left, near right, far right, and the colours below follow
        // the same order: clear in the distance, bright near the viewer.
        surface.corners = [new(-26, 5, 20), new(-11, 5, 2), new(11, 5, 2), new(26, 5, 20)];
        surface.colors = [Color.Clear, plan.Light.WithAlpha(0.8f), plan.Light.WithAlpha(0.8f), Color.Clear];
        for (int i = 0; i < 7; i++)
            Sunbeam(-4.6f + i * 1.25f + Between(-0.4f, 0.4f), i % 2 == 0 ? 4.5f : 0.5f);
        Particles specks = layer.Bubbles(0, 60, 14).Named("specks");
        specks.sprites = [];
        specks.shape = EmitterShape.Box;
        specks.shapeSize = new Vector3(1400, 700, 800);
        specks.spread = 180;
        specks.startSize = new FloatRange(3, 7);
        specks.startColor = specks.otherStartColor = plan.Light;
        specks.SharedMaterial = shining;
    }

    void Sunbeam(float x, float z)
    {
        // Zero at x -3.2 and growing to the right. It shifts the foot, leans and turns the beam
        // together, so the beams fan out instead of standing parallel. At x 1.8 it is 2.75, a turn
        // of 13.75.
        float slant = (x + 3.2f) * 0.55f;
        SwayingPicture beam = Picture(Art.Sunbeam(), new Vector3(x + slant, -2.6f, z), Between(0.7f, 1.5f), (z + 10) * 0.38f + 4.2f);
        beam.SharedMaterial = shining;
        beam.color = plan.Light.WithAlpha(0.3f);
        beam.lean = -slant * 0.3f;
        beam.Turned(slant * 5);
        beam.pulse = 0.3f;
        beam.sway = 0.25f;
        beam.speed = Between(0.3f, 0.6f);
        beam.lag = 0;
    }

    /// <summary>Fanned out to the view, the far rows first.</summary>
    void Floor()
    {
        const int Columns = 32, Rows = 20;
        const float Nearest = 6.4f, Farthest = 38, Camera = -10;
        // Four corners per tile, 2560 in all. Far rows come first so that nearer sand is drawn
        // over them.
        List<Vector3> corners = [];
        for (int row = Rows - 1; row >= 0; row--)
            for (int column = 0; column < Columns; column++)
                corners.AddRange(Corner(column, row), Corner(column, row + 1), Corner(column + 1, row + 1), Corner(column + 1, row));
        QuadSheet floor = Sheet("floor", FishBundles.Underwater("sand", plan.Water), FloorOrder);
        floor.corners = [.. corners];
        // One colour per corner, in the order of the corners. The sand also darkens towards the
        // sides, to 65 percent at the most, measured by the angle from the camera so that it looks
        // even at each depth.
        floor.colors = [.. corners.Select(at => Color.Lerp(plan.Shadow, plan.Sand, Unit(LightOn(at) * (1 - 0.35f * Ramp(0.3f, 0.7f, MathF.Abs(at.X) / (at.Z - Camera))))))];

        static Vector3 Corner(int column, int row)
        {
            // Rows grow by a constant factor: row 0 is 6.4 from the camera, row 10 about 15.6 and
            // row 20 is 38. Thus the tiles are small where they are seen closely, and the sheet
            // widens with the distance.
            float distance = Nearest * MathF.Pow(Farthest / Nearest, row / (float)Rows), x = (column * 2f / Columns - 1) * distance * 0.88f;
            return new Vector3(x, GroundAt(x, distance + Camera), distance + Camera);
        }
    }

    /// <summary>
    /// Starts at 0.9, brighter where the sand drops away behind the point. Each shadow then
    /// multiplies, down to 0.45 at its core, so two that overlap leave about 0.2 of the light.
    /// Depth counts 1.5 times, which makes the shadows flat ovals.
    /// </summary>
    float LightOn(Vector3 at) => shadows.Aggregate(
        0.9f + (at.Y - GroundAt(at.X, at.Z + 0.3f)) * 3,
        (light, shadow) => light * (1 - 0.55f * Ramp(1.25f, 0.4f, Length(at.X - shadow.Place.X, (at.Z - shadow.Place.Y) * 1.5f) / shadow.Radius)));

    QuadSheet Sheet(string name, Material material, int order)
    {
        QuadSheet sheet = layer.Child<QuadSheet>(name);
        sheet.sprite = Art.SeaBedPattern();
        sheet.SharedMaterial = material;
        sheet.SortingOrder = order;
        return sheet;
    }

    SwayingPicture Picture(Sprite sprite, Vector3 foot, float width, float height)
    {
        SwayingPicture picture = layer.Child<SwayingPicture>($"{sprite.Name} {layer.ChildCount}");
        picture.Transform.LocalPosition = foot;
        picture.sprite = sprite;
        picture.size = new Vector2(width, height);
        // Neighbours with equal sway would otherwise move in unison. This takes one number from
        // the shared generator for each picture.
        picture.phase = Between(0, MathF.Tau);
        picture.SharedMaterial = submerged;
        return picture;
    }

    SpriteRenderer Shine(Transform at, Color color, float width)
    {
        Sprite glow = Art.Glow();
        // Turns the wanted width into a scale: a glow of 200 pixels at 100 per unit is 2 wide, so
        // a width of 1 needs a scale of 0.5.
        SpriteRenderer shine = at.Sprite(glow, name: "shine").Tinted(color).Scaled(width * glow.PixelsPerUnit / glow.Size.X);
        shine.SharedMaterial = shining;
        return shine;
    }

    /// <summary>
    /// Sets just the position; the caller gives the returned collider its radius or size.
    /// </summary>
    T Obstacle<T>(Vector3 middle) where T : Collider, new() => layer.Child<T>("obstacle").With(shape => shape.Transform.LocalPosition = middle);

    float Between(float low, float high) => float.Lerp(low, high, random.NextSingle());
}
