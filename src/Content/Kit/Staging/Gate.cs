namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What a machine's <see cref="Entrance"/> is made of: it shuts over the machine, parts before the stage, and stays as its frame.</summary>
sealed class Gate
{
    /// <summary>Seconds after which it is shut at the end.</summary>
    public const float ShuttingTime = 0.2f;

    const float Overlap = Cards.Overlap;

    readonly Theme theme;
    readonly RectTransform root;
    readonly Vector2 screen;
    readonly Vector2 free;
    readonly List<Mover> movers = [];

    /// <param name="From">Where nothing is seen of it yet.</param>
    /// <param name="Framing">Where it stays while the words are read.</param>
    /// <param name="To">Where nothing is seen of it any more.</param>
    sealed record Mover(Component Part, AnimatedProperty Property, float From, float Shut, float Framing, float To);

    public Gate(Theme theme, Component stage, bool upright)
    {
        this.theme = theme;
        screen = upright ? new(960, 1560) : new(1560, 960);
        free = upright ? new(668, 1220) : new(1112, 664);
        root = stage.Box("gate");
        switch (theme.EntranceOrDefault)
        {
            case Entrance.Doors: AddWings(WipeArt.Door(theme, screen with { X = screen.X / 2 })); break;
            case Entrance.Curtain: AddWings(WipeArt.Curtain(theme, screen with { X = screen.X / 2 })); break;
            case Entrance.Iris: AddBlades(); break;
            case Entrance.Bubbles: AddBubbles(); break;
            case Entrance.Slabs: AddSlabs(); break;
            case Entrance.Mist: AddMist(); break;
            case Entrance.Scroll: AddSheet(); break;
        }
    }

    public void Shut(Clip clip)
    {
        foreach (Mover mover in movers)
            clip.Along(mover.Part, mover.Property, (0, mover.From), (clip.Seconds, mover.Shut));
    }

    /// <param name="start">When the blow falls that opens it.</param>
    public void Part(Clip clip, float start)
    {
        const float Swing = 0.4f, Settling = 0.25f, Rebound = 0.06f;
        foreach (Mover mover in movers)
            clip.Along(mover.Part, mover.Property, (0, mover.Shut), (start, mover.Shut),
                (start + Swing, mover.Framing + (mover.Framing - mover.Shut) * Rebound), (start + Swing + Settling, mover.Framing));
    }

    /// <summary>Shuts once more, and opens for good.</summary>
    public void Leave(Clip clip)
    {
        const float Rest = 0.02f;
        foreach (Mover mover in movers)
            clip.Along(mover.Part, mover.Property, (0, mover.Framing), (ShuttingTime - Rest, mover.Shut), (ShuttingTime + Rest, mover.Shut), (clip.Seconds, mover.To));
    }

    /// <summary>They hang at the sides, and are seen from the front however far they are open.</summary>
    void AddWings(Sprite wing)
    {
        float width = screen.X / 2 + Overlap;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            RectTransform hinge = Half(root, -side).At(side * width, 0).Box("hinge");
            hinge.Picture(wing, width, screen.Y + 2 * Overlap).At(width / 2, 0);
            Image shade = hinge.Picture(Art.White(), width, screen.Y + 2 * Overlap).At(width / 2, 0).Tinted(Color.Hex("05041a"));
            movers.Add(new Mover(shade, AnimatedProperty.Alpha, 0.7f, 0, 0.4f, 0.7f));
            movers.Add(new Mover(hinge, AnimatedProperty.ScaleX, 0, 1.005f, 1 - free.X / 2 / width, 0));
        }
    }

    /// <summary>Six triangles, each sliding along its neighbour, leave a hexagon free.</summary>
    void AddBlades()
    {
        const int Blades = 6;
        const float Lens = 600;
        for (int i = 0; i < Blades; i++)
        {
            RectTransform rail = root.Box("rail").Turned(i * 360f / Blades);
            Image blade = rail.Picture(WipeArt.Blade(theme)).At(0, WipeArt.BladeLength / 2 - 4);
            movers.Add(new Mover(blade, AnimatedProperty.AnchoredX, WipeArt.BladeLength * 1.16f, 0, Lens, WipeArt.BladeLength * 1.16f));
        }
    }

    /// <summary>They rise, and go on to rise.</summary>
    void AddBubbles()
    {
        Vector2 size = new(screen.X / 2 + Overlap, screen.Y + 320);
        float way = (screen.Y + size.Y) / 2;
        RectTransform wall = root.Box("wall");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            wall.Picture(GateArt.Bubbles(theme, size)).At(side * size.X / 2, 0);
        movers.Add(new Mover(wall, AnimatedProperty.AnchoredY, -way, 0, free.Y / 2 + size.Y / 2 - 40, way));
    }

    void AddSlabs()
    {
        Vector2 size = new(screen.X + 2 * Overlap, screen.Y / 2 + Overlap + GateArt.Joint);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Image slab = root.Picture(GateArt.Slab(theme, size)).Turned(side > 0 ? 0 : 180);
            float shut = size.Y / 2 - GateArt.Joint;
            movers.Add(new Mover(slab, AnimatedProperty.AnchoredY, side * (shut + size.Y), side * shut, side * (shut + free.Y / 2), side * (shut + size.Y)));
        }
    }

    /// <summary>Two banks on each side, of which the farther ones are darker and slower.</summary>
    void AddMist()
    {
        const float Billow = 300;
        Vector2 size = new(screen.X / 2 + Overlap + Billow, screen.Y + 2 * Overlap);
        Color light = theme.Time == TimeOfDay.Night ? Color.Hex("a8a4cc") : Color.White;
        foreach (bool isFront in (ReadOnlySpan<bool>)[false, true])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Image bank = Half(root, -side).Picture(GateArt.Mist(theme, size)).Tinted(isFront ? light : Color.Lerp(light, Color.Hex("4a4a78"), 0.3f));
                bank.Transform.LocalScale = new Vector3(1, side * (isFront ? 1 : -1), 1);
                float shut = Billow - size.X / 2;
                movers.Add(new Mover(bank, AnimatedProperty.AnchoredX, shut - size.X, shut, shut - free.X / 2 - (isFront ? 230 : 170), shut - size.X));
            }
    }

    /// <summary>The sheet hangs still while its roller goes down and up.</summary>
    void AddSheet()
    {
        Vector2 size = new(screen.X / 2 + Overlap, screen.Y + 2 * Overlap);
        float top = size.Y / 2, framing = free.Y / 2 + 20;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Image sheet = Half(root, side).Picture(GateArt.Sheet(theme, size)).At(size.X / 2 - 1, 0);
            (sheet.Type, sheet.FillMethod, sheet.FillOrigin) = (ImageType.Filled, FillMethod.Vertical, 1);
            movers.Add(new Mover(sheet, AnimatedProperty.FillAmount, 0, 1, (top - framing) / size.Y, 0));
        }
        Image roller = root.Picture(GateArt.Roller(theme)).Sized(2 * size.X, GateArt.RollerHeight);
        float hanging = -GateArt.RollerHeight / 2 + 20;
        movers.Add(new Mover(roller, AnimatedProperty.AnchoredY, top + hanging, -top + hanging, framing + hanging, top + hanging));
    }

    /// <summary>A place in which the way outwards is to the right, on both sides.</summary>
    static RectTransform Half(Component parent, int side)
    {
        RectTransform half = parent.Box("half");
        half.LocalScale = new Vector3(side, 1, 1);
        return half;
    }
}
