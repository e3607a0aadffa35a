namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>A framed number with a caption.</summary>
/// <param name="Flare">A light over the number, dark until a clip fades it.</param>
public sealed record NumberBoard(RectTransform Root, Text Number, Image Flare)
{
    /// <summary>Adds a jolt and a flash to a clip.</summary>
    public Clip Flashing(Clip clip) => clip.Pulse(Root, 1.1f).Fade(Flare, 1, 0, Ease.OutQuad);

    /// <summary>A pale picture behind the number, and all there is to see while that is empty.</summary>
    public NumberBoard Hinting(string icon)
    {
        Root.Picture(Art.Icon(icon, 52)).At(0, Number.RectTransform.AnchoredPosition.Y).Tinted(Color.White.WithAlpha(0.35f));
        Number.Transform.SetAsLastSibling();
        return this;
    }

    /// <summary>For code that tells no count: one trigger takes a step down, the other brings the full count back.</summary>
    public Animator CountingDown(int full, string down, string refill, params ReadOnlySpan<Clip> more)
    {
        Number.Hidden();
        Text[] numbers = [.. Enumerable.Range(0, full + 1).Select(count => Root.Number($"{count}", Number.FontSize).At(0, Number.RectTransform.AnchoredPosition.Y).Hidden())];
        List<Clip> steps = [];
        for (int count = full; count >= 0; count--)
        {
            Clip step = new Clip($"{count}", 0.4f).ShowOnly(numbers, numbers[count]).Scale(numbers[count], 1.8f, 1, Ease.OutBack);
            steps.Add(count == full ? Flashing(step) : step.Scale(Root, 1, 1).Fade(Flare, 0, 0));
        }
        Animator counter = Root.Animate([.. steps, .. more]).OnTrigger(refill, "", $"{full}");
        for (int count = full; count > 0; count--)
            counter.OnTrigger(down, $"{count}", $"{count - 1}");
        return counter;
    }
}

/// <summary>What links with code of their own count on, and play in.</summary>
partial class Cabinet<T>
{
    /// <summary>The size at which a board covers the logo between the jackpots.</summary>
    const float CrestBoardWidth = 250, CrestBoardHeight = 112;

    /// <summary>The respins that are left. At <see cref="Top"/> it takes the logo's place.</summary>
    public NumberBoard AddRespinCounter(Component parent, float width = CrestBoardWidth) => AddNumberBoard(parent, "RESPINS", "3", 62, width);

    /// <summary>The sum of a feature, which is held against what is paid.</summary>
    public NumberBoard AddSumPanel(Component parent, string caption, float width = CrestBoardWidth)
    {
        NumberBoard board = AddNumberBoard(parent, caption, "0", 52, width);
        board.Number.ShowsTotal();
        return board;
    }

    /// <summary>Single cells in wells, shown and hidden with their parent. They are heard as they land, unless the code does that.</summary>
    public ReelGroup AddReplayCells(Component parent, ReelSetSheet set, bool isHeard = true)
    {
        ReelGroup cells = AddReels(parent, set);
        cells.SceneObject.SetActive(true);
        foreach (ReelGroup.ReelInfo info in cells.reelInfoList)
            info.reel.Transform.Parent!.Sprite(Art.Well(), SortingOrders.ReelGround + 2, "well").Sized(Layout.Cell.X - 6, Layout.Cell.Y - 6);
        if (isHeard)
            AddLandingSounds(cells, 0.6f);
        Machine.paylineIgnoreType |= SlotMachine.PaylineIgnoreType.Feature1;
        Machine.saveSymbolsWithValues = true;
        return cells;
    }

    /// <summary>For buttons and texts in front of a wipe.</summary>
    public Canvas AddFrontCanvas(Component parent)
    {
        Canvas front = MakeCanvas();
        front.Transform.SetParent(parent.Transform, false);
        front.sortingOrder = Wipe.Order + 20;
        return front;
    }

    public NumberBoard AddNumberBoard(Component parent, string caption, string number, float size, float width)
    {
        RectTransform root = parent.Box(caption.ToLowerInvariant(), width, CrestBoardHeight);
        root.Picture(ThemeArt.Plaque(Theme), width, CrestBoardHeight);
        root.Label(caption, 20).At(0, 27, width - 60, 24);
        Text text = root.Number(number, size).At(0, -11, width - 44, size + 4);
        return new NumberBoard(root, text, root.Glow(Theme.Accent.WithAlpha(0), 1).Sized(width * 1.3f, 200));
    }
}
