namespace Pelmora.Content.S1038;

using SkiaSharp;

/// <summary>The whole statue, from torch to pedestal.</summary>
static class Liberty1038
{
    public const float Width = 132, Height = 460;

    public static void Draw(SKCanvas c)
    {
        Shades copper = Shades.Of(Ink.Rgb("46c8a8")), stone = Shades.Of(Ink.Rgb("b8a890")), gold = Shades.Of(Tone.Gold);
        Part("M22 352 H110 V366 H102 L110 440 H124 V460 H8 V440 H22 L30 366 H22 Z", stone);
        Part("M27 84 H38 L44 140 L62 176 L42 200 L29 150 Z", copper);
        Part("M58 172 Q72 166 88 174 Q104 184 102 220 L104 352 H32 Q42 280 40 196 Z", copper);
        Part("M50 140 L38 124 L56 132 L52 108 L66 127 L73 100 L79 127 L94 108 L89 132 L108 124 L95 140 Z", copper);
        Part("M58 140 Q73 128 88 140 Q90 172 73 176 Q56 172 58 140 Z", copper);
        Part("M94 196 L122 204 L112 256 L84 248 Z", copper);
        Part("M102 236 Q108 258 90 262 Q78 258 84 246 Z", copper);
        Part("M18 70 H47 L42 82 H37 L35 104 H30 L28 82 H23 Z", gold);
        Part("M33 24 Q36 40 44 48 Q50 66 33 69 Q14 66 23 48 Q30 42 33 24 Z", Shades.Of(Ink.Rgb("ffa81a")));
        using SKPath folds = Shapes.Svg("M90 180 Q66 222 42 232 M86 206 Q68 250 41 266 M54 268 L46 348 M68 256 L64 348 M82 266 L80 348 M94 272 V348 M64 150 h5 M77 150 h5 M73 152 v8 M69 166 h8 M58 141 Q73 134 88 141");
        c.Draw(folds, Ink.Line(copper.Edge.Fade(0.7f), 1.8f));

        void Part(string outline, Shades s)
        {
            using SKPath path = Shapes.Svg(outline);
            c.Draw(path, Ink.Around(s.Edge, 4));
            c.Draw(path, Ink.Shade(Ink.Across(path.Bounds.Left, 0, path.Bounds.Right, 0, s.Shine, s.Light, s.Main, s.Dark)));
        }
    }
}
