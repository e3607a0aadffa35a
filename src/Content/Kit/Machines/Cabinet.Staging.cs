namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>What a machine looks like while its features run, and how wins show where they come from.</summary>
partial class Cabinet<T>
{
    /// <summary>Coins for code to send from a symbol to a counter, several at a time.</summary>
    /// <param name="seconds">Of one flight.</param>
    public CoinFlights AddCoinFlights(float seconds = 0.4f)
    {
        const int InTheAir = 6;
        CoinFlights coins = Machine.Child<CoinFlights>("coin flights");
        coins.flights = [.. Enumerable.Range(0, InTheAir).Select(i => coins.Flight(Art.Coin(), Theme.Accent.WithAlpha(0.3f), 70, seconds).Named($"flight {i}"))];
        return coins;
    }

    /// <summary>Comes last, since it only adds what the machine hasn't brought itself.</summary>
    internal void AddStaging()
    {
        AddMusic();
        AddWinPause();
        RaiseAnticipations();
        AddFeatureLook();
        AddLineAmount();
        AddJackpotLights();
        AddGhosts();
        MarkScatterRow();
        AddSharedPopups();
        DefaultSounds.Fill(Machine, Theme);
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
