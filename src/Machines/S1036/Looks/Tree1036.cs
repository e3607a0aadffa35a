/*
 * Paints a tree from plain vector shapes: the trunk with its grain first, then the leaf cushions
 * over it, from the back to the front. Draw hands each cushion to DrawCushion, which fills a
 * rounded outline and strews leaves on it. One random source with a fixed seed runs through all
 * the cushions, so the picture comes out the same for the same colours. Adding, dropping or
 * reordering a random call or a cushion moves the leaves of those that follow.
 */
namespace Pelmora.Content.S1036;

using SkiaSharp;

/// <summary>An old garden tree, whose leaves grow in round cushions.</summary>
static class Tree1036
{
    public const float Width = 232, Height = 330;

    /// <summary>From the back to the front: where a cushion is, and how wide.</summary>
    static readonly (float X, float Y, float Wide)[] cushions = [(116, 62, 66), (60, 126, 56), (174, 116, 54), (46, 190, 42), (184, 184, 44), (114, 146, 58)];

    /// <summary>
    /// Offsets and radii are shares of a cushion's width. At a width of 66 the first tuft sits
    /// 40.92 to the left and 6.6 below the middle, with a radius of 26.4.
    /// </summary>
    static readonly (float X, float Y, float Radius)[] tufts = [(-0.62f, 0.1f, 0.4f), (0.62f, 0.1f, 0.4f), (-0.3f, -0.2f, 0.46f), (0.32f, -0.2f, 0.46f), (0, 0.12f, 0.52f)];

    public static void Draw(SKCanvas c, Shades leaf, Shades bark)
    {
        using (SKPath trunk = Shapes.Svg("M74 330 Q96 306 96 272 Q92 238 112 208 Q124 182 110 120 H130 Q146 182 134 214 Q120 242 128 276 Q132 306 160 330 Q138 322 124 324 Q112 322 98 326 Z M108 232 Q76 222 48 198 L58 186 Q86 204 116 206 Z M126 218 Q158 206 178 176 L188 186 Q170 222 130 236 Z"))
        {
            // The edge goes down before the shading, which then covers whatever part of it lies
            // inside the trunk.
            c.Draw(trunk, Ink.Around(bark.Edge, 5));
            c.Draw(trunk, Ink.Shade(Ink.Across(80, 0, 160, 0, bark.Light, bark.Main, bark.Dark)));
        }
        using (SKPath grain = Shapes.Svg("M104 318 Q110 290 106 262 M118 320 Q112 280 114 250 Q120 224 124 200 M134 318 Q122 290 120 268"))
            c.Draw(grain, Ink.Line(bark.Edge.Fade(0.55f), 2));
        Random random = new(36);
        foreach ((float x, float y, float wide) in cushions)
            DrawCushion(c, x, y, wide, leaf, random);
    }

    static void DrawCushion(SKCanvas c, float x, float y, float wide, Shades s, Random random)
    {
        const int Leaves = 34;
        // These are the tufts' furthest reach: -0.2 - 0.46 = -0.66 upwards and 0.12 + 0.52 = 0.64
        // downwards. They have to follow any change to the tufts, or the shading no longer spans
        // the cushion.
        float top = y - wide * 0.66f, bottom = y + wide * 0.64f;
        // The first fill is 4 units larger all round, so the second leaves a rim of the edge
        // colour around the whole cushion and none between its tufts.
        Fill(4, Ink.Fill(s.Edge));
        Fill(0, Ink.Down(top, bottom, s.Light, s.Main, s.Dark));
        for (int i = 0; i < Leaves; i++)
        {
            // The square root spreads the leaves evenly over the area; without it they would crowd
            // in the middle. The factor 0.84 holds them back from the rim.
            float angle = random.NextSingle() * MathF.Tau, far = MathF.Sqrt(random.NextSingle()) * 0.84f;
            float leafX = x + MathF.Cos(angle) * far * wide, leafY = y + MathF.Sin(angle) * far * wide * 0.52f;
            // Y grows downwards, so the upper leaves are the lit ones. At a width of 50 the border
            // lies 4 units below the middle.
            bool isLit = leafY < y + wide * 0.08f;
            c.Save();
            c.RotateDegrees(random.Next(-35, 35), leafX, leafY);
            c.Oval(leafX, leafY, 6.4f, 2.8f, Ink.Fill((isLit ? s.Shine : s.Edge).Fade(isLit ? 0.6f : 0.3f)));
            c.Restore();
        }

        // Gathers the tufts into one path, so that the paint runs across the whole cushion. The
        // margin is added after scaling and is equally wide on small and large cushions.
        void Fill(float margin, SKPaint paint)
        {
            using SKPathBuilder cushion = new();
            foreach ((float left, float up, float radius) in tufts)
                cushion.AddCircle(x + left * wide, y + up * wide, radius * wide + margin);
            using SKPath outline = cushion.Detach();
            c.Draw(outline, paint);
        }
    }
}
