namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.Piggy;
using SlotGame.Sound;

/// <summary>Wires and moves all that a piggy machine shows. What these things look like, and where they stand, each machine says itself.</summary>
abstract partial class PiggyLooks<T>(Cabinet<T> cabinet) where T : PiggyMachine, new()
{
    /// <summary>The machine teases and changes its scene by itself.</summary>
    public const Unasked OwnParts = Unasked.Wipe | Unasked.Anticipation | Unasked.Signal | Unasked.ScatterSounds;

    /// <summary>As on the jackpots' plates.</summary>
    static readonly Tone[] gradeTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal];

    protected Cabinet<T> Cabinet => cabinet;
    protected Theme Theme => cabinet.Theme;
    protected Canvas Canvas => cabinet.Canvas;
    protected Vector2 Window => cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);

    /// <summary>What players call the link.</summary>
    protected abstract string LinkName { get; }

    /// <summary>The middle and the size of the board that shows a feature's sum.</summary>
    protected abstract (Vector2 Place, Vector2 Size) SumBoard { get; }

    T Machine => cabinet.Machine;
    Vector2 Cell => cabinet.Layout.Cell;

    /// <summary>The pictures of a sheet's piggies, from that of a plain one.</summary>
    /// <param name="worn">What marks the golden piggy and the jackpots.</param>
    public static Dictionary<string, string> Icons(MachineSheet sheet, string pig, string worn, Dictionary<string, string> others)
    {
        string[] finishes = ["ruby", "amethyst", "sapphire", "jade", "ice"];
        foreach (SymbolSheet piggy in sheet.Symbols.Where(symbol => symbol.Is(SymbolKinds.Link)))
            others[piggy.Name] = piggy.Worth > 0 ? pig : $"{pig}:{(piggy.Jackpot < 0 ? "gold" : finishes[piggy.Jackpot])} + {worn}";
        return others;
    }

    public void Build()
    {
        Machine.useLineFormatSummary = true;
        Machine.summary = "EACH PIGGY POINT PAYS {0}";
        Machine.summaryLines = PiggyRules.PointsInBet;
        Machine.slotUI = AddOwn<PiggyUI>(Machine.Child<Transform>("ui"));
        Machine.slotUI.slotMachine = Machine;
        foreach (ReelGroup.ReelInfo info in Machine.reelGroup.reelInfoList)
            info.reel.autoInitialize = BaseReel.InitializeType.None;
        ArrangeJackpots();
        AddSymbols();
        AddLocks();
        AddWonLights();
        AddSigns();
        AddAnticipation();
        AddCounters();
        AddLink();
        AddCollectSum();
        AddGoodSignal();
        AddJackpotPopup();
        AddTransition();
        ChooseSounds();
    }

    /// <summary>Moves the cabinet's plates and title, before anything is laid over them.</summary>
    protected virtual void ArrangeJackpots()
    {
    }

    /// <summary>A small board that is always there: the first tells what a point pays, the second how the grand jackpot is won.</summary>
    protected abstract RectTransform AddSign(int index);

    /// <summary>A board in the machine's metal, of any height.</summary>
    protected Image Board(Component parent, float width, float height) =>
        parent.Picture(ThemeArt.Plaque(Theme), width, height).With(board => board.PixelsPerUnitMultiplier = MathF.Max(1, 130 / height));

    /// <summary>The machine's own class of that kind.</summary>
    static TPart AddOwn<TPart>(Component holder) where TPart : Component =>
        (TPart)holder.SceneObject.AddComponent(typeof(T).Assembly.GetTypes().Single(type => type.Namespace == typeof(T).Namespace && type.IsSubclassOf(typeof(TPart))));

    static SpriteRenderer Light(Component parent, Color color, float scale, int order) =>
        parent.Sprite(Art.Glow(), order, "light").Tinted(color).Scaled(scale).With(light => light.SharedMaterial = LightParts.Shining());

    void AddSigns()
    {
        RectTransform worth = AddSign(0), grand = AddSign(1);
        worth.Label("PIGGY POINTS PAY", 16).At(0, 13, 150, 20);
        PointWorth points = worth.Add<PointWorth>();
        points.slotMachine = Machine;
        points.text = worth.Number("X100,000", 27).At(0, -9, 150, 30);

        grand.Label("15 PIGGIES WIN", 16).At(0, 13, 150, 20);
        Text open = grand.Title("THE GRAND", 25).At(0, -9, 150, 30).Hidden();
        Text shut = grand.Label("GRAND: BET MORE", 17).At(0, -9, 150, 26).Tinted(Color.Hex("ffc0b0"));
        Machine.slotUI.titleAndLink = grand.Animate(
            new Clip("Shut").Show(shut).Hide(open),
            new Clip("Open", 1.6f).Hide(shut).Show(open).Pulse(open, 1.08f).Loops().While(PiggyUI.ANIM_JP));
    }

    void AddCollectSum()
    {
        CollectSum sum = Machine.Child<CollectSum>("collect sum");
        (RectTransform board, sum.sumText) = AddSumBoard("collect board", "COLLECT");
        board.Animate(new Clip("Show").Scale(board, 0.5f, 1, Ease.OutBack));
        sum.slotMachine = Machine;
        sum.board = board.SceneObject;
        sum.coins = Machine.linkFeature.resultCoins!;
    }

    (RectTransform Board, Text Sum) AddSumBoard(string name, string words)
    {
        (float width, float height) = (SumBoard.Size.X, SumBoard.Size.Y);
        RectTransform board = Canvas.Box(name, width, height).At(SumBoard.Place.X, SumBoard.Place.Y).Hidden();
        Board(board, width, height);
        board.Label(words, 26).At(-width * 0.29f, 1, width * 0.33f, 36);
        return (board, board.Number("100,000,000", height * 0.6f).At(width * 0.17f, 1, width * 0.55f, height * 0.7f).ShowsTotal());
    }

    /// <summary>Those that their names would choose badly.</summary>
    void ChooseSounds()
    {
        PiggyLinkFeature link = Machine.linkFeature;
        link.bgms = [Music(Arrangement.Bonus), Music(Arrangement.Bonus).With(fast => fast.pitch = 1.18f), Music(Arrangement.Feature)];
        link.sfxPiggyGoldAppeared = link.Sound(Sounds.Magic);
        link.sfxLastSpin = link.Sound(Sounds.Anticipation);
        link.sfxWin = link.Sound(Sounds.Collect);
        link.sfxWinGold = link.Sound(Sounds.ChestOpen);
        link.sfxGoldTumbling = link.Sound(Sounds.CoinShower);
        link.sfxWinJackpot = link.Sound(Sounds.Alarm);
        Machine.sfxPiggyJackpotWin = Machine.Sound(Sounds.Alarm);
        Machine.sfxLinkOutroSpring = Machine.Sound(Sounds.Pop);
        Machine.sfxReelEffectSuccess = Machine.Sound(Sounds.WildLand);
        Machine.sfxGoodSignalPre = Machine.Sound(Sounds.Whoosh);
        Machine.sfxGoodSignal = Machine.Sound(Sounds.LevelUp);
        Machine.sfxGoodSignalLight = Machine.Sound(Sounds.Anticipation);
        Machine.sfxGoodSignalForceStop = Machine.Sound(Sounds.Boom);

        SoundPlayer Music(Arrangement arrangement) => link.MachineMusic(Sounds.Music(Theme, arrangement));
    }
}
