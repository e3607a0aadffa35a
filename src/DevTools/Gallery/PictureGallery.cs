/*
 * Builds the tree of a gallery of world objects under a blueprint root, which the caller receives.
 * Build makes the main camera and then calls one helper for each theme, most of which fill a group
 * that Place has positioned. Motion comes from components hung on the objects, such as Sway, Roll,
 * ValueSway and Spin, so nothing here runs after building. The solid fish swim about 100 units
 * above the rest on a layer of their own, which the main camera leaves out and a second camera
 * draws into a part of the picture.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What stands in the world: sprites, masks, lines, meshes, particles and looks.</summary>
static class PictureGallery
{
    /// <summary>
    /// A bit number, not a mask: both cameras shift 1 by it. The main camera takes all layers but
    /// this one and the deep camera takes this one alone, so the two masks must keep using the same
    /// number.
    /// </summary>
    const int DeepLayer = 20;

    public static SceneObject Build()
    {
        SceneObject root = SceneObject.Blueprint("gallery");
        Camera camera = new SceneObject("camera", root.Transform).AddComponent<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.Mask = ~(1 << DeepLayer);
        camera.SceneObject.AddComponent<KeepShape>();
        // Order -100 puts the sea behind everything else, including the bubbles at -5.
        AddSprite(root, GalleryArt.Sea, 0, 0, -100);
        AddReels(Place(root, "reels", 0, 0.75f));
        AddSwimmers(Place(root, "swimmers", -4.6f, 1.2f));
        AddLooks(Place(root, "looks", 0, -2.35f));
        AddLines(Place(root, "lines", 0, 0.75f));
        AddParticles(root);
        AddDeepSea(root);
        AddCaption(root, "Fish, coins and bubbles", 0, 3.25f, 40);
        return root;
    }

    /// <summary>
    /// The position is local to the parent, so a child placed at 0, 0 in the reels stands at 0,
    /// 0.75 in the gallery, and moving a group takes its content along.
    /// </summary>
    static SceneObject Place(SceneObject parent, string name, float x, float y)
    {
        SceneObject made = new(name, parent.Transform);
        made.Transform.LocalPosition = new Vector3(x, y, 0);
        return made;
    }

    static SpriteRenderer AddSprite(SceneObject parent, Sprite sprite, float x, float y, int order = 0, float scale = 1)
    {
        SpriteRenderer picture = Place(parent, sprite.Name, x, y).AddComponent<SpriteRenderer>();
        picture.Transform.LocalScale = new Vector3(scale, scale, 1);
        picture.Sprite = sprite;
        picture.SortingOrder = order;
        return picture;
    }

    /// <summary>
    /// Outline and shadow grow with the font size, so that small and large captions look alike:
    /// size 40 gives an outline of 3.6, a shadow 2.8 lower and a blur of 2.4. Order 50 keeps words
    /// above the pictures and particles.
    /// </summary>
    static void AddCaption(SceneObject parent, string words, float x, float y, float size)
    {
        WorldText text = Place(parent, words, x, y).AddComponent<WorldText>();
        text.Content = words;
        text.FontSize = size;
        text.SortingOrder = 50;
        text.Style = new TextStyle
        {
            top = Color.White,
            bottom = Color.Hex("#ffe08a"),
            outline = Color.Hex("#0b2f78"),
            outlineWidth = size * 0.09f,
            shadow = Color.Hex("#04154499"),
            shadowOffset = new Vector2(0, -size * 0.07f),
            shadowBlur = size * 0.06f,
        };
    }

    /// <summary>Symbols that run behind a window: a mask cuts them, a frame lies over its edge.</summary>
    static void AddReels(SceneObject reels)
    {
        // The orders stack the machine: back 0, symbols 2, frame 3, and the lines that AddLines
        // lays over it 4.
        SpriteRenderer back = AddSprite(reels, GalleryArt.Slot, 0, 0, 0);
        (back.DrawMode, back.Size) = (SpriteDrawMode.Sliced, new Vector2(4.3f, 3));
        SpriteMask window = Place(reels, "window", 0, 0).AddComponent<SpriteMask>();
        window.sprite = GalleryArt.Disc;
        // The frame below gets the same scale, so that its ring follows the edge where the mask
        // cuts the symbols. Change both together.
        window.Transform.LocalScale = new Vector3(3.1f, 2.2f, 1);
        Sprite[] symbols = [GalleryArt.Coin, GalleryArt.Gem, GalleryArt.Star, GalleryArt.Coin];
        for (int reel = 0; reel < 4; reel++)
            for (int row = 0; row < 4; row++)
            {
                // Columns stand at -1.53, -0.51, 0.51 and 1.53, rows from -1.9 to 0.95. Adding the
                // reel to the row starts each column one symbol further on, so neighbours in a row
                // differ except where the two coins of the array meet.
                SpriteRenderer symbol = AddSprite(reels, symbols[(reel + row) % 4], reel * 1.02f - 1.53f, row * 0.95f - 1.9f, 2, 1.15f);
                symbol.MaskInteraction = MaskInteraction.VisibleInside;
                // The height must stay four rows of 0.95, that is 3.8: a symbol that drops below
                // -1.9 then returns near 1.9, one row above the topmost, and the gaps stay even.
                // Speeds rise from 0.5 to 1.4 by reel.
                Roll roll = symbol.SceneObject.AddComponent<Roll>();
                (roll.height, roll.speed) = (3.8f, 0.5f + reel * 0.3f);
            }
        SpriteRenderer frame = AddSprite(reels, GalleryArt.Ring, 0, 0, 3);
        frame.Transform.LocalScale = new Vector3(3.1f, 2.2f, 1);
    }

    static void AddSwimmers(SceneObject group)
    {
        for (int i = 0; i < 5; i++)
        {
            // Each fish is lower and smaller than the one before, from height 1 and full size down
            // to -1.48 and 0.6, and the rising order draws later ones in front.
            SpriteRenderer fish = AddSprite(group, i % 2 == 0 ? GalleryArt.Fish : GalleryArt.BlueFish, i % 3 * 0.85f - 0.8f, 1 - i * 0.62f, i, 1 - i * 0.1f);
            fish.FlipX = i % 2 == 1;
            fish.Color = i == 4 ? Color.Hex("#b6ffc8") : Color.White;
            // Periods of 5 to 9 seconds and shifted phases keep the fish from swinging in step.
            Sway sway = fish.SceneObject.AddComponent<Sway>();
            (sway.way, sway.seconds, sway.phase, sway.turn) = (new Vector3(0.35f, 0.08f, 0), 5 + i, i * 0.3f, 6);
        }
    }

    static void AddLooks(SceneObject row)
    {
        (string Shader, string? Value, float From, float To, Color? Tint)[] looks =
        [
            ("", null, 0, 0, null), ("additive", null, 0, 0, null), ("grayscale", null, 0, 0, null), ("fog", null, 0, 0, Color.Hex("#1d86d8b0")),
            ("dissolve", "_Threshold", 0, 1, null), ("flash", null, 0, 0, Color.Hex("#ffffffc0")), ("scroll", "_OffsetX", 0, 1, null),
        ];
        // Every look gets a picture, a material of its own and a caption; only looks that name a
        // value also get a ValueSway, which would otherwise write to an empty property name.
        for (int i = 0; i < looks.Length; i++)
        {
            (string shader, string? value, float from, float to, Color? tint) = looks[i];
            // Centres the row whatever its length: seven looks run from -4.35 to 4.35, with the
            // fourth at 0.
            float x = (i - (looks.Length - 1) / 2f) * 1.45f;
            SpriteRenderer picture = AddSprite(row, shader == "scroll" ? GalleryArt.Scale : i % 2 == 0 ? GalleryArt.Gem : GalleryArt.Star, x, 0, 5, shader == "scroll" ? 1.8f : 1.1f);
            Material look = new() { Name = shader, Shader = shader };
            // Both tint names are set on every material, so fog and flash need no branch; looks
            // without a tint get the default colour.
            look.SetColor("_FogColor", tint ?? default);
            look.SetColor("_FlashColor", tint ?? default);
            look.SetColor("_EdgeColor", Color.Hex("#fff6a0"));
            picture.SharedMaterial = look;
            if (value is not null)
            {
                ValueSway sway = picture.SceneObject.AddComponent<ValueSway>();
                (sway.value, sway.from, sway.to) = (value, from, to);
            }
            AddCaption(row, shader.Length == 0 ? "plain" : shader, x, -0.68f, 20);
        }
    }

    static void AddLines(SceneObject group)
    {
        AddLine(group, "payline", 0.09f, [new(-1.95f, 0.5f, 0), new(-0.6f, 0.5f, 0), new(0.4f, -0.45f, 0), new(1.4f, 0.5f, 0), new(1.95f, 0.5f, 0)], "#fff27a", "#ff5ac8");
        LineRenderer loop = AddLine(group, "loop", 0.05f, [new(1.15f, -0.85f, 0), new(1.95f, -0.85f, 0), new(1.95f, -0.1f, 0), new(1.15f, -0.1f, 0)], "#7dffea", "#7dffea");
        // Closes the line from the last point to the first, so four points are enough for four
        // sides.
        loop.loop = true;
        LineRenderer chain = AddLine(group, "chain", 0.4f, [new(-2, -1.75f, 0), new(-0.7f, -1.95f, 0), new(0.7f, -1.6f, 0), new(2, -1.8f, 0)], "#ffffff", "#ffffff");
        (chain.texture, chain.SharedMaterial) = (GalleryArt.Bubble.Texture, new Material { Shader = "reveal" });
        chain.SharedMaterial.SetFloat("_TileValue", 12);
        // Runs from 1 to 0 rather than upwards: ValueSway gives 1 at the start of its 4 second
        // period, 0 after two seconds and 1 again at the end.
        ValueSway growth = chain.SceneObject.AddComponent<ValueSway>();
        (growth.value, growth.from, growth.to) = ("_Factor", 1, 0);
    }

    static LineRenderer AddLine(SceneObject group, string name, float width, Vector3[] points, string from, string to)
    {
        LineRenderer line = Place(group, name, 0, 0).AddComponent<LineRenderer>();
        // Points count from the group, not the world; otherwise the lines would miss the group's
        // offset of 0.75 and lie too low on the reels.
        line.useWorldSpace = false;
        line.SetPoints(points);
        line.width = width;
        line.cornerVertices = 10;
        line.capVertices = 8;
        line.colors = new Gradient(Color.Hex(from), Color.Hex(to));
        line.SortingOrder = 4;
        return line;
    }

    static void AddParticles(SceneObject root)
    {
        // Prewarming fills the water with bubbles from the first moment; without it the upper part
        // would stay empty while the first ones rise from the line at -3.7.
        Particles bubbles = Place(root, "bubbles", 0, -3.7f).AddComponent<Particles>();
        bubbles.sprites = [GalleryArt.Bubble];
        (bubbles.shape, bubbles.shapeSize, bubbles.spread) = (EmitterShape.Line, new Vector3(12, 0, 0), 12);
        (bubbles.rate, bubbles.startLifetime, bubbles.startSpeed, bubbles.startSize) = (9, new FloatRange(5, 8), new FloatRange(0.7f, 1.2f), new FloatRange(0.12f, 0.42f));
        (bubbles.prewarm, bubbles.duration, bubbles.SortingOrder) = (true, 8, -5);
        // Gravity bends the throw into a fountain: a coin sent straight up at speed 5 climbs 5 * 5
        // / (2 * 5) = 2.5 units in one second and then falls until its 1.6 seconds are over.
        Particles coins = Place(root, "coins", 4.9f, -0.4f).AddComponent<Particles>();
        coins.sprites = [GalleryArt.Coin, GalleryArt.Star];
        (coins.rate, coins.spread, coins.gravity) = (14, 28, new Vector3(0, -5, 0));
        (coins.startSpeed, coins.startSize, coins.spin, coins.startLifetime) = (new FloatRange(3.4f, 5), new FloatRange(0.25f, 0.45f), new FloatRange(-260, 260), 1.6f);
        (coins.shapeSize, coins.SortingOrder) = (new Vector3(0.1f), 8);
        // At 40 a second and 1.1 seconds at the longest, about 44 sparks live at once. The
        // gradient to clear lets them fade instead of vanishing abruptly.
        Particles sparks = Place(root, "sparks", 4.9f, -0.35f).AddComponent<Particles>();
        sparks.SharedMaterial = new Material { Additive = true };
        (sparks.shape, sparks.rate, sparks.startSpeed, sparks.startSize, sparks.startLifetime) = (EmitterShape.Circle, 40, new FloatRange(0.2f, 1.4f), new FloatRange(0.08f, 0.3f), new FloatRange(0.4f, 1.1f));
        (sparks.startColor, sparks.otherStartColor) = (Color.Hex("#fff1a0"), Color.Hex("#ff9a3c"));
        sparks.colorOverLife = new Gradient(Color.White, Color.Clear);
        sparks.SortingOrder = 9;
    }

    /// <summary>A second camera with perspective looks at solid fish, through a part of the screen.</summary>
    static void AddDeepSea(SceneObject root)
    {
        // Clearing nothing leaves the main picture standing around the fish, and depth 1 is meant
        // to draw this camera over it. The height of 100 must match that of the fish below.
        Camera deep = new SceneObject("deep camera", root.Transform).AddComponent<Camera>();
        deep.Transform.LocalPosition = new Vector3(0, 100, -9.5f);
        (deep.Orthographic, deep.FieldOfView, deep.Clear, deep.Depth, deep.Mask) = (false, 36, CameraClear.Nothing, 1, 1 << DeepLayer);
        // The area is a share of the 16:9 picture, not of the screen. On a screen of aspect 2 the
        // picture is 0.889 wide between bars of 0.056, so this window begins at 0.056 + 0.7 *
        // 0.889 = 0.678.
        deep.SceneObject.AddComponent<KeepShape>().area = new Rect(0.7f, 0.55f, 0.3f, 0.35f);
        for (int i = 0; i < 4; i++)
        {
            // Each fish stands 1.4 further from the camera, at distances of 7.5 to 11.7, and takes
            // 0.2 more fog, from 0 to 0.6, so that the far ones sink into the blue.
            SceneObject fish = AddSolidFish(root, new Vector3(i * 1.7f - 2.4f, 100 + i % 2 * 1.1f - 0.5f, i * 1.4f - 2), i % 2 == 0 ? "#ff8a2a" : "#ff4f9a", i * 0.2f);
            // Set here because AddSolidFish leaves the layer alone; without it the deep camera
            // would not draw the fish.
            fish.Layer = DeepLayer;
            fish.Transform.LocalEuler = new Vector3(0, 90 + i * 40, 0);
        }
    }

    /// <param name="fog">How much of its colour the water takes.</param>
    internal static SceneObject AddSolidFish(SceneObject parent, Vector3 place, string color, float fog)
    {
        SceneObject fish = new("solid fish", parent.Transform);
        fish.Transform.LocalPosition = place;
        MeshRenderer body = fish.AddComponent<SkinnedMeshRenderer>();
        body.mesh = FishMesh.Build(Color.Hex(color), Color.Hex("#fff0c0"), Color.Hex("#ffd23c"));
        body.SharedMaterial = new Material { Shader = "fog" };
        body.SharedMaterial.SetColor("_FogColor", Color.Hex("#1d6fd0").WithAlpha(fog));
        // One full turn takes 360 / 25 = 14.4 seconds.
        fish.AddComponent<Spin>().speed = new Vector3(0, 25, 0);
        return fish;
    }
}
