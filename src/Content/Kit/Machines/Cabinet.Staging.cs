namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>How features begin, what they look like meanwhile, and how wins show where they come from.</summary>
partial class Cabinet<T>
{
    /// <summary>Seconds for which a wipe stays shut to have its words read.</summary>
    const float ReadingTime = 1.4f;

    bool hasOwnWipe;

    /// <summary>What the wipe says before a link that has no popup of its own.</summary>
    (string Title, string Caption) linkOpening = ("", "");

    /// <summary>A wipe for the machine's own code to play. The one that comes with each change of the reel mode then stays away.</summary>
    public Wipe AddWipe(string name = "transition")
    {
        hasOwnWipe = true;
        return new Wipe(Machine.Child<Transform>(name), Theme, Sheet.Portrait);
    }

    /// <summary>Coins for code to send from a symbol to a counter, several at a time.</summary>
    /// <param name="seconds">Of one flight.</param>
    public CoinFlights AddCoinFlights(float seconds = 0.4f)
    {
        const int InTheAir = 6;
        CoinFlights coins = Machine.Child<CoinFlights>("coin flights");
        coins.flights = [.. Enumerable.Range(0, InTheAir).Select(i => coins.Flight(Art.Coin(), Theme.Accent.WithAlpha(0.3f), 70, seconds).Named($"flight {i}"))];
        return coins;
    }

    /// <summary>The middle of the window, for a cabinet that moves without its reels. The light of features goes with it.</summary>
    public Transform? WindowPlace { get; set; }

    /// <summary>What of the machine's own scenery is there only outside of features. It changes behind the same wipe.</summary>
    public List<SceneObject> RegularParts { get; } = [];

    /// <summary>The same for features alone.</summary>
    public List<SceneObject> FeatureParts { get; } = [];

    /// <summary>Comes last, since it only adds what the machine hasn't brought itself.</summary>
    internal void AddStaging()
    {
        AddMusic();
        AddFeatureLook();
        AddLineAmount();
        AddJackpotLights();
        AddGhosts();
        MarkScatterRow();
        AddSharedPopups();
        DefaultSounds.Fill(Machine, Theme);
    }

    void AddFeatureLook()
    {
        if (Sheet.FreeSpins is null && Sheet.Link is null)
            return;
        FeatureLook look = Machine.Child<FeatureLook>("feature look");
        if (Theme.Brings(Unasked.SecondLook))
        {
            Vector2 window = Layout.SizeOf(Sheet.MainSet);
            SpriteRenderer scenery = look.Sprite(Art.Background(Theme.InFeature, Layout.Screen.X, Layout.Screen.Y), SortingOrders.Background, "scenery");
            scenery.Add<Backdrop>();
            Transform light = (WindowPlace ?? Item.Transform).Child<Transform>("feature light");
            light.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(Theme.Accent).Twinkling(0.45f, 1.4f);
            if (Theme.FeatureTint is null or { A: > 0 })
                AddFeatureGround(light);
            light.Sparkles(window.X + 160, window.Y + 120, 12).SortingOrder = SortingOrders.ReelGround + 3;
            look.regular = [Machine.GetComponentInChildren<Backdrop>(true)!.SceneObject, .. RegularParts];
            look.feature = [scenery.Hidden().SceneObject, light.Hidden().SceneObject, .. FeatureParts];
        }
        if (hasOwnWipe || !Theme.Brings(Unasked.Wipe))
            return;
        Wipe wipe = new(look.Child<Transform>("wipe"), Theme, Sheet.Portrait);
        Clip toLink = linkOpening.Title == "" ? wipe.Pass(FeatureLook.ToLink) : wipe.Pass(FeatureLook.ToLink, ReadingTime, linkOpening.Title, linkOpening.Caption);
        look.wipe = wipe.Animate(wipe.Pass(FeatureLook.ToFree), toLink, wipe.Pass(FeatureLook.Back, 0.1f));
        look.coverTime = Wipe.Shut;
        look.onWipe.Bind(look.Sound(Sounds.Transition), nameof(SoundPlayer.Play));
    }

    /// <summary>
    /// The colour that the reels' ground has in features, for a machine that stages its second look itself. It lies over each reel by
    /// itself, so that the metal between them keeps its shine.
    /// </summary>
    /// <param name="parent">In the middle of the window.</param>
    public Transform AddFeatureGround(Component parent)
    {
        float rail = Theme.Shape == CabinetShape.Drums ? 10 : 3;
        Color tint = Theme.FeatureTint ?? FeatureTints.For(Theme);
        Transform ground = parent.Child<Transform>("feature ground");
        for (int i = 0; i < Sheet.MainSet.Columns; i++)
        {
            float x = (i - (Sheet.MainSet.Columns - 1) / 2f) * Layout.Cell.X;
            ground.Sprite(Art.White(), SortingOrders.ReelGround + 1).At(x, 0).Sized(Layout.Cell.X - rail, Layout.Cell.Y * Sheet.MainSet.Rows).Tinted(tint);
        }
        return ground;
    }

    void AddLineAmount()
    {
        const int Order = SortingOrders.Frame + 8;
        if (!Theme.Brings(Unasked.LineAmounts))
            return;
        LineAmount amount = Machine.Child<LineAmount>("line amount");
        Transform sign = amount.Child<Transform>("sign"), body = sign.Child<Transform>("body").At(0, -Layout.Cell.Y * 0.3f);
        body.Sprite(ThemeArt.Plaque(Theme), Order).Sized(290, 116).Scaled(0.46f);
        amount.item = Item;
        amount.text = body.Letters("1,000,000", 28, Order + 1).At(0, 1, 110, 34);
        if (Sheet.Lines.Length == 0)
            amount.ways = body.Letters("3 WAYS", 26, Order + 1, Fonts.White).At(0, 38, 130, 30);
        sign.Animate(new Clip("Show", 1.6f).Along(body, AnimatedProperty.Scale, (0, 0), (0.14f, 1.2f), (0.26f, 1), (1.45f, 1), (1.6f, 0)));
        amount.sign = sign.Hidden().SceneObject;
    }

    void AddJackpotLights()
    {
        if (Machine.GetComponentInChildren<JackpotHUD>(true) is not { } jackpots)
            return;
        JackpotLights lights = Machine.Child<JackpotLights>("jackpot lights");
        RectTransform[] boxes = [.. jackpots.jackpotItemList.Select(item => item.text.Transform.Parent!.Box("won").Hidden())];
        foreach (RectTransform box in boxes)
        {
            box.SetAsFirstSibling();
            box.Glow(Color.Hex("ffd24a"), 300).Sized(340, 150).Twinkling(0.1f, 0.4f);
            box.Sparkles(200, 60, 20);
        }
        lights.lights = [.. boxes.Select(box => box.SceneObject)];
        lights.factors = [.. boxes.Select(box => box.Title("X2", 40).At(0, -50, 100, 48))];
    }

    /// <summary>Most places of a link's strips are blank; a pale coin rushes by on them, so that the cells are seen to turn.</summary>
    void AddGhosts()
    {
        if (Cards.SymbolOf(SymbolKinds.Link) is not { } coin)
            return;
        foreach (Symbol blank in Sheet.Symbols.Where(symbol => symbol.Is(SymbolKinds.Blank)).Select(symbol => Symbol(symbol.Id)))
        {
            if (Array.Exists(blank.visualGroups, group => group.visualType == SymbolVisualType.Spin))
                continue;
            SpriteRenderer ghost = blank.Sprite(Art.Symbol(Theme, coin, Layout.Cell).Blur, SortingOrders.Symbol, "Spin").Tinted(Color.White.WithAlpha(0.36f));
            ghost.MaskInteraction = MaskInteraction.VisibleInside;
            blank.Look(SymbolVisualType.Spin, ghost);
            if (!Array.Exists(blank.visualGroups, group => group.visualType == SymbolVisualType.Stop))
                blank.Look(SymbolVisualType.Stop, blank.Transform.FindChild("Idle")!);
        }
    }
}
