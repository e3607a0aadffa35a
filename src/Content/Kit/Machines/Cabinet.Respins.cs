/*
 * Builds what respins and links need from the sheet alone. AddHeldReels prepares a light per reel
 * and a sign for respins, while AddLink checks the sheet, creates the single-cell reels and their
 * stage, and has AddBoard fill in the stage's display and sounds. Both hand over the title if it
 * exists by then, so the header has to come first. AddLink also sets linkOpening, which AddWipes
 * reads, so it has to run before the feature look is made.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>Respins and links of machines that have no code of their own for them.</summary>
partial class Cabinet<T>
{
    const float BoardWidth = 640;

    /// <summary>In respins, reels full of wilds stay in a frame of light while the others turn.</summary>
    /// <param name="call">Stands above the reels meanwhile.</param>
    public HeldReels AddHeldReels(string call)
    {
        Vector2 window = Layout.SizeOf(Sheet.MainSet), cell = Layout.Cell;
        Item.baseReelGroup!.useIntervalForSpinningReelOnly = true;
        HeldReels held = Machine.Child<HeldReels>("held reels");
        // One light per column, in reel order and centred on the window: with 5 columns, reel 0
        // stands 2 cells left of the middle and reel 4 stands 2 cells right.
        held.lights = [.. Enumerable.Range(0, Sheet.MainSet.Columns).Select(reel =>
            Item.HeldLight(Theme, window with { X = cell.X }).At((reel - (Sheet.MainSet.Columns - 1) / 2f) * cell.X, 0).Hidden().SceneObject)];
        (held.sign, held.title) = (Canvas.Word(call, Tone.Gold, Tone.Red, 92).At(Layout.Center.X, Top).Hidden().SceneObject, title?.SceneObject);
        return held;
    }

    /// <summary>The sheet's link on cells that turn one by one, with a board that counts spins and coins.</summary>
    public LinkStage AddLink()
    {
        // The name alone is not enough: a set that matches it but lacks SingleCells is passed over
        // and ends in the exception.
        ReelSetSheet set = Array.Find(Sheet.Sets, s => s.Name == Sheet.Link!.Set && s.SingleCells)
            ?? throw new InvalidOperationException($"The link of \"{Sheet.Name}\" names no reel set with SingleCells in its Set");
        SymbolSheet blank = Array.Find(Sheet.Symbols, s => s.Is(SymbolKinds.Blank))
            ?? throw new InvalidOperationException($"\"{Sheet.Name}\" has no blank symbol for the empty cells of its link");
        if (!Sheet.Link!.TellsReelsBelow)
            throw new InvalidOperationException($"The link of \"{Sheet.Name}\" needs TellsReelsBelow, or who comes back into it finds other reels after it");
        LinkStage stage = Machine.Child<LinkStage>("link");
        (stage.item, stage.cells, stage.emptyID) = (Item, AddReels(Item, set), $"{blank.Id}");
        stage.cells.useIntervalForSpinningReelOnly = true;
        // Each well is 6 units smaller than its cell both ways, which leaves a joint between
        // neighbours.
        foreach (ReelGroup.ReelInfo info in stage.cells.reelInfoList)
            info.reel.Transform.Parent!.Sprite(Art.Well(), SortingOrders.ReelGround + 2).Sized(Layout.Cell.X - 6, Layout.Cell.Y - 6);
        (Machine.includeFeatureToLineWin, Machine.paylineIgnoreType) = (true, SlotMachine.PaylineIgnoreType.Feature1);
        Machine.Child<HeldReels>("held cells");
        AddBoard(stage);
        AddLandingSounds(stage.cells, 0.6f);
        stage.coins = AddCoinFlights(stage.addingTime);
        // Without a wipe nothing covers the change, so there is no time to wait for.
        stage.coverTime = Theme.Brings(Unasked.Wipe) ? Wipe.Shut : 0;
        linkOpening = ("HOLD AND SPIN", $"EVERY NEW COIN BRINGS {Sheet.Link!.Spins} SPINS BACK");
        return stage;
    }

    void AddBoard(LinkStage stage)
    {
        // Takes the title's place at Top, so it starts hidden and the stage receives both objects.
        RectTransform board = Canvas.Box("link board", BoardWidth, 104).At(Layout.Center.X, Top);
        (stage.board, stage.title) = (board.Hidden().SceneObject, title?.SceneObject);
        board.Picture(Art.JackpotPlate(Theme, 0), BoardWidth, 92).PixelsPerUnitMultiplier = 62 / 92f;
        // Its middle is at -320 + 56 = -264, so with a width of 130 it reaches 9 units past the
        // board's left edge.
        RectTransform counter = board.Box("counter", 130, 124).At(-BoardWidth / 2 + 56, -2);
        Image flare = counter.Glow(Theme.Accent, 260);
        counter.Picture(Art.Coin(124));
        stage.spinsText = counter.Label("3", 68).At(0, -9, 80, 76);
        counter.Label("SPINS", 18).At(0, 34);

        // In front of the counter's light, which would wash them out.
        stage.totalText = board.Number("100,000,000", 56).At(66, -2, 420, 66).ShowsTotal();
        // A multiplier of 2 reads "ALL COINS X2"; at 1 or less a full grid multiplies nothing, so
        // the hint explains the spins instead.
        string hint = Sheet.Link!.FullMultiplier > 1 ? $"FILL EVERY CELL: ALL COINS X{Sheet.Link.FullMultiplier}" : "EVERY COIN BRINGS THE SPINS BACK";
        // Lies on the same spot as the total, so the two can't be read at once.
        stage.hint = board.Label(hint, 28).At(66, -2, 420, 36).SceneObject;
        // Refill leaves the flare at 0.2 and the scale at 1, where Rest takes over without a jump.
        counter.Animate(
            new Clip("Rest", 1.6f).Along(flare, AnimatedProperty.Alpha, (0, 0.2f), (0.8f, 0.5f), (1.6f, 0.2f)).Loops(),
            new Clip("Refill", 0.6f).Along(counter, AnimatedProperty.Scale, (0, 1), (0.15f, 1.35f), (0.6f, 1)).Fade(flare, 1, 0.2f).Then("Rest"));
        stage.onRefill.Bind(counter.GetComponent<Animator>()!, nameof(Animator.SetTrigger), "Refill");
        stage.onRefill.Bind(board.Sound(Sounds.Unlock), nameof(SoundPlayer.Play));
        stage.onAdd.Bind(board.Sound(Sounds.Collect), nameof(SoundPlayer.Play));
        stage.onFull.Bind(board.Sound(Sounds.Jackpot), nameof(SoundPlayer.Play));
    }
}
