namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// Covers the screen in the machine's own way while things change behind it. It hands out clips; whoever waits for it adds a call to
/// them, at <see cref="Shut"/>, and gives them to <see cref="Animate"/>.
/// </summary>
public sealed class Wipe
{
    /// <summary>Seconds after which everything is covered; it takes as long to open.</summary>
    public const float Shut = 0.5f;

    const string Idle = "Idle";

    /// <summary>In front of all else on the machine.</summary>
    internal const int Order = SortingOrders.Effect + 40;

    readonly Theme theme;
    readonly Vector2 screen;
    readonly Transform body;
    readonly List<Mover> movers = [];

    /// <param name="Lead">The share of the way that the others have gone when this part sets out.</param>
    /// <param name="Early">The share of the time that is left when it arrives.</param>
    sealed record Mover(Component Part, AnimatedProperty Property, float Open, float Closed, float Lead = 0, float Early = 0);

    internal Wipe(Transform root, Theme theme, bool upright)
    {
        Root = root;
        this.theme = theme;
        screen = upright ? new(960, 1560) : new(1560, 960);
        body = root.Child<Transform>("body").Hidden();
        switch (theme.WipeOrDefault)
        {
            case WipeStyle.Doors when theme.Scenery == Scenery.Jungle: AddWings(WipeArt.Thicket(screen with { X = screen.X / 2 }), slides: true); break;
            case WipeStyle.Doors: AddWings(WipeArt.Door(theme, screen with { X = screen.X / 2 }), slides: true); break;
            case WipeStyle.Curtain: AddWings(WipeArt.Curtain(theme, screen with { X = screen.X / 2 }), slides: false); break;
            case WipeStyle.Iris: AddBlades(); break;
            default: AddWaves(); break;
        }
    }

    /// <summary>Components that the clips are to call go here.</summary>
    public Transform Root { get; }

    /// <summary>Closes, shows the hero for a moment, and opens again.</summary>
    /// <param name="hold">Seconds for which it stays shut.</param>
    /// <param name="title">Stands under the hero; it takes a hold of a second or more to read.</param>
    public Clip Pass(string name, float hold = 0.3f, string title = "", string caption = "") => Move(name, Shut, hold, Shut, AddSeal(title, caption)).Then(Idle);

    /// <summary>Closes and stays so.</summary>
    public Clip Close(string name, string title = "", string caption = "") => Move(name, Shut, 0.1f, 0, AddSeal(title, caption));

    /// <summary>Begins shut, with what it said when it closed.</summary>
    public Clip Open(string name, string title = "", string caption = "") => Move(name, 0, 0.05f, Shut, AddSeal(title, caption)).Then(Idle);

    /// <summary>Each clip's name is its trigger. Nothing is seen until the first one.</summary>
    public Animator Animate(params ReadOnlySpan<Clip> clips) => Root.Animate([Rest(), .. clips]);

    internal Clip Rest() => new Clip(Idle).Hide(body);

    Clip Move(string name, float closing, float hold, float opening, Transform seal)
    {
        const float Margin = 0.02f;
        float end = closing + hold + opening;
        Clip clip = new Clip(name, end + Margin).During(body, 0, opening > 0 ? end : Moments.Never).Show(seal);
        foreach (Mover mover in movers.Append(new Mover(seal, AnimatedProperty.Scale, 0, 1, 0.6f)))
        {
            List<(float, float)> points = closing > 0 ? [(closing * mover.Lead, mover.Open), (closing * (1 - mover.Early), mover.Closed)] : [(0, mover.Closed)];
            if (opening > 0)
                points.AddRange([(closing + hold + opening * mover.Early, mover.Closed), (end - opening * mover.Lead, mover.Open)]);
            clip.Along(mover.Part, mover.Property, [.. points]);
        }
        return clip;
    }

    Transform AddSeal(string title, string caption)
    {
        Transform seal = body.Child<Transform>("seal").Hidden();
        float y = title == "" ? 0 : 110;
        seal.Sprite(ThemeArt.Medal(theme), Order + 10).At(0, y).Scaled(1.1f);
        SpriteRenderer hero = seal.Sprite(Art.Icon(theme.HeroIcon, Cards.HeroSize), Order + 11).At(0, y).Scaled(0.8f);
        if (title == "")
            return seal;
        hero.Breathing(0.12f, 0.9f);
        float width = MathF.Min(screen.X - 280, 860), height = caption == "" ? 140 : 190;
        seal.Sprite(ThemeArt.Plaque(theme), Order + 12).At(0, -40 - height / 2, width, height);
        seal.Letters(title, 88, Order + 13).At(0, -108, width - 70, 100);
        if (caption != "")
            seal.Letters(caption, 34, Order + 13, Fonts.White).At(0, -180, width - 70, 44);
        return seal;
    }

    /// <summary>Doors slide in from the sides; a curtain is drawn out of its folds there.</summary>
    void AddWings(Sprite wing, bool slides)
    {
        float half = screen.X / 2;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Transform hinge = body.Child<Transform>("wing").At(side * half, 0);
            hinge.Sprite(wing, Order).At(-side * half / 2, 0).FlipX = side > 0;
            float home = side * half * Placing.Unit;
            movers.Add(slides ? new Mover(hinge, AnimatedProperty.PositionX, 2 * home, home) : new Mover(hinge, AnimatedProperty.ScaleX, 0, 1.01f));
        }
    }

    /// <summary>Six triangles, each sliding along its neighbour, leave a hexagon free.</summary>
    void AddBlades()
    {
        const int Blades = 6;
        for (int i = 0; i < Blades; i++)
        {
            Transform rail = body.Child<Transform>("rail").Turned(i * 360f / Blades);
            SpriteRenderer blade = rail.Sprite(WipeArt.Blade(theme), Order).At(0, WipeArt.BladeLength / 2 - 4);
            movers.Add(new Mover(blade, AnimatedProperty.PositionX, WipeArt.BladeLength * 1.16f * Placing.Unit, 0));
        }
    }

    /// <summary>A bright crest runs ahead of a dark one.</summary>
    void AddWaves()
    {
        Vector2 size = screen + new Vector2(200, WipeArt.Crest);
        foreach (bool isFront in (ReadOnlySpan<bool>)[false, true])
        {
            SpriteRenderer wave = body.Sprite(WipeArt.Wave(theme, size, isFront), Order + (isFront ? 1 : 0));
            float way = isFront ? 1 : -1;
            movers.Add(new Mover(wave, AnimatedProperty.PositionY, -(screen.Y + size.Y) / 2 * Placing.Unit, WipeArt.Crest / 2 * Placing.Unit, isFront ? 0.16f : 0, isFront ? 0 : 0.12f));
            movers.Add(new Mover(wave, AnimatedProperty.PositionX, way, -way));
        }
    }
}
