/*
 * Compares the engine's time for a frame of 5000 moving sprites with that of the same quads drawn
 * directly through Raylib. Run builds the scene, then alternates: the meter draws frames in which
 * each Mover places its sprite, and DrawRaw draws and times its own. Both take place, angle and
 * tint from Spot.At, so they show the same kind of motion. The results hold both times and their
 * ratio.
 */
namespace Pelmora.Desktop;

using System.Diagnostics;
using System.Numerics;
using Pelmora.Engine;
using Raylib_cs;
using Color = Pelmora.Engine.Color;
using Image = Raylib_cs.Image;
using Transform = Pelmora.Engine.Transform;

/// <summary>Thousands of moving, turning, tinted sprites, beside the same quads drawn straight through the window library.</summary>
static class SpriteBench
{
    const int Count = 5000;
    const int WarmUp = 12;

    /// <summary>Both ways take turns every few frames, so that whatever else the machine does slows them alike.</summary>
    const int Rounds = 60;
    const int FramesPerRound = 6;
    const float Side = 48;

    sealed class Mover : Component
    {
        public int index;
        SpriteRenderer picture = null!;

        /// <summary>
        /// Run adds the SpriteRenderer before the Mover, so it is there to be found. The index is
        /// set only after the Mover is added, so it is left to Update.
        /// </summary>
        protected override void Awake() => picture = GetComponent<SpriteRenderer>()!;

        protected override void Update()
        {
            Spot spot = Spot.At(index, Clock.Now);
            Transform.LocalPosition = new Vector3(spot.Place, 0);
            Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, spot.Angle);
            picture.Color = spot.Tint;
        }
    }

    /// <summary>Where one of them is at a time, in the world.</summary>
    readonly record struct Spot(Vector2 Place, float Angle, Color Tint)
    {
        /// <summary>
        /// Depends on nothing but index and time, which keeps both ways of drawing comparable. x
        /// stays within 6 of the middle and y within 3.3; the pace goes from 0.3 to 0.9 by index %
        /// 7, so index 8 gets 0.4.
        /// </summary>
        public static Spot At(int index, float time)
        {
            float phase = index * 2.399963f, way = time * (0.3f + index % 7 * 0.1f) + phase;
            return new Spot(
                new Vector2(MathF.Sin(way + index) * 6, MathF.Cos(way * 0.7f) * 3.3f), way * 2,
                new Color(0.6f + 0.4f * MathF.Sin(phase), 0.8f, 0.6f + 0.4f * MathF.Cos(phase), 0.9f));
        }
    }

    public static IEnumerable<(string, double)> Run(DesktopHost host)
    {
        // Waiting for the screen's refresh would put a floor under both times and hide their
        // difference.
        Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        Sprite picture = MakePicture();
        Transform parent = new SceneObject("sprites").Transform;
        new SceneObject("camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -100);
        for (int i = 0; i < Count; i++)
        {
            SceneObject sprite = new($"sprite {i}", parent);
            sprite.AddComponent<SpriteRenderer>().Sprite = picture;
            sprite.AddComponent<Mover>().index = i;
        }
        FrameMeter meter = new(host);
        List<double> raw = [];
        Texture2D texture = Upload(picture.Texture);
        // The 12 rounds below zero warm up; the others leave 60 * 6 = 360 frames of each kind.
        for (int round = -WarmUp; round < Rounds; round++)
        {
            if (round == 0)
            {
                meter.Forget();
                raw.Clear();
            }
            meter.Measure(FramesPerRound);
            // The added sixtieths move the quads on from one raw frame to the next.
            for (int i = 0; i < FramesPerRound; i++)
                raw.Add(DrawRaw(texture, Clock.Now + i / 60f));
        }
        Raylib.UnloadTexture(texture);
        double rawTime = FrameMeter.At(raw, 0.5);
        // A ratio of 2 means that the engine takes twice as long as the bare quads.
        return [.. meter.Results, ("raw_ms", rawTime), ("ratio", meter.FrameTime / rawTime)];
    }

    /// <summary>A ball with a soft edge, at the size it has on the reference screen.</summary>
    static Sprite MakePicture()
    {
        const int Pixels = (int)Side;
        byte[] data = new byte[Pixels * Pixels * 4];
        for (int i = 0; i < Pixels * Pixels; i++)
        {
            // Pixel centres are mapped to -1 to 1. Alpha is 1 up to one pixel inside the rim and
            // 0.5 half a pixel inside it. The colour is multiplied by alpha, as the blend mode in
            // DrawRaw expects.
            Vector2 from = new Vector2(i % Pixels + 0.5f, i / Pixels + 0.5f) / (Pixels / 2f) - Vector2.One;
            float alpha = Math.Clamp((1 - from.Length()) * Pixels / 2, 0, 1), light = 0.6f + 0.4f * Math.Clamp(-from.Y, 0, 1);
            data.AsSpan(i * 4, 3).Fill((byte)(alpha * light * 255));
            data[i * 4 + 3] = (byte)(alpha * 255);
        }
        return new Sprite(new Texture(Pixels, Pixels, data), new Engine.Rect(0, 0, Pixels, Pixels));
    }

    static double DrawRaw(Texture2D texture, float time)
    {
        long start = Stopwatch.GetTimestamp();
        Vector2 middle = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / 2;
        // At a height of 720, unit is 360 / 3.6 = 100 pixels and side is 48; at 1440 both double.
        float unit = middle.Y / 3.6f, side = Side * unit / 100;
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        for (int i = 0; i < Count; i++)
        {
            Spot spot = Spot.At(i, time);
            uint tint = Geometry.Pack(spot.Tint);
            // Place and angle change sign because y points down here. The angle is wanted in
            // degrees, and the origin at half the side makes the quad turn about its middle.
            Raylib.DrawTexturePro(
                texture, new Rectangle(0, 0, texture.Width, texture.Height),
                new Rectangle(middle.X + spot.Place.X * unit, middle.Y - spot.Place.Y * unit, side, side), new Vector2(side / 2), spot.Angle * -180 / MathF.PI,
                new Raylib_cs.Color((byte)tint, (byte)(tint >> 8), (byte)(tint >> 16), (byte)(tint >> 24)));
        }
        Raylib.EndBlendMode();
        Raylib.EndDrawing();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static unsafe Texture2D Upload(Texture texture)
    {
        // The image only borrows the pinned pixels while they are copied to the graphics side, so
        // it must not be unloaded itself. The texture belongs to the caller, and Run unloads it.
        fixed (byte* pixels = texture.Pixels)
        {
            Image image = new() { Data = pixels, Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            Texture2D copy = Raylib.LoadTextureFromImage(image);
            Raylib.SetTextureFilter(copy, TextureFilter.Bilinear);
            return copy;
        }
    }
}
