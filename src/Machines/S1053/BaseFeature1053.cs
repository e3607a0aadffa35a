/*
 * Runs the base machine's 25 reels as five columns, together with its backgrounds, merge
 * animations, sticky wild and landing sounds. Initialize feeds the strips before it sets up the
 * reels, and SetupReelSetInfo groups them by column. Awake listens to the reel group: the start of
 * reel 0's spin puts the wild back to idle, and the end of a reel's slowdown leads to OnLanding.
 * There scatterCount grows column by column until reel 0 of the next spin resets it, so the
 * columns have to land from left to right.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The 25 reels of the base game, which spin and stop as five columns.</summary>
public sealed class BaseFeature1053 : Component
{
    const int BASE_COL = 5, DUMMY_REELSTRIP_LENGTH = 10, WILD_SYMBOL_ORDER = 40, ScattersNeeded = 3;
    const string WILD_SYMBOL_ID = "11";

    /// <summary>
    /// The first five bingo lines are the card's columns, so a reel's index is also the index of
    /// its cell, and index % 5 is its column: reel 13 lies in column 3.
    /// </summary>
    static readonly int[][] reelIndexSets = Sheet1053.BingoLines[..BASE_COL];
    /// <summary>
    /// Has to stay below reelIndexSets, since static fields are initialized in the order of their
    /// text and this one reads the other.
    /// </summary>
    static readonly int[] BASE_FEATURE_SPIN_ORDERS = [.. reelIndexSets.SelectMany(column => column)];

    public float mergeMachineDuration = 1, toDropMachineDuration = 2, firstStopInterval = 1, eachStopInterval = 0.45f;
    public ReelGroup reelGroup;
    public BaseReel wildReel;
    public ExtraManager1053 extraManager;
    public SuperBonusHUD1053 superBonusHUD;

    [Plays("Idle", "Merge", "SkipMerge", "ToDrop", "NormalBingoHit", "FreeBingoHit")]
    public Animator machineAnimator;

    [Plays("Normal", "Free")]
    public Animator bgAnimator;

    /// <summary>By <see cref="FreespinPopupType"/>, without the extra spins.</summary>
    public SceneObject[] freeSigns = [], freeWorlds = [];

    /// <summary>The cards of mega and super free spins, which cover the player's own.</summary>
    public SceneObject[] freeCards = [];

    public SoundPlayer sfxReelStop, sfxBombAppear;
    public SoundPlayer[] sfxBaseFreeAppeardScatters = [];

    SlotMachine1053 slotMachine;
    BaseWildSymbol1053? baseWildSymbol;
    int scatterCount;

    public void Initialize(SlotMachine1053 machine, bool isDummy)
    {
        slotMachine = machine;
        ReelStripFeed reelStripFeed = reelGroup.GetComponent<ReelStripFeed>()!;
        if (isDummy)
        {
            SetupDummyReel(reelStripFeed);
        }
        else
        {
            machine.Info.UpdateNextReels();
            reelStripFeed.OnReelStripChanged();
        }

        reelGroup.InitializeReels();
    }

    public void SetupWildSticky()
    {
        Symbol wild = wildReel.Stick(WILD_SYMBOL_ID);
        wild.SetAdditionalSortingOrder(WILD_SYMBOL_ORDER);
        baseWildSymbol = wild.GetComponent<BaseWildSymbol1053>()!;
        baseWildSymbol.Init(extraManager);
        baseWildSymbol.Idle();
    }

    public void SetupReelSetInfo()
    {
        slotMachine.SetSpinReelIndex(BASE_FEATURE_SPIN_ORDERS);
        reelGroup.RemoveReelSetAll();
        foreach (int[] column in reelIndexSets)
        {
            reelGroup.AddReelSet([.. column]);
            // Only the column's first reel gets the interval: by default 1 for the column that
            // begins with reel 0, and 0.45 for the others.
            reelGroup.GetReelInfo(column[0])!.stopIntervalDefault = column[0] == 0 ? firstStopInterval : eachStopInterval;
        }
    }

    public Dictionary<int, BaseReel> GetBombSymbolInfos() =>
        reelGroup.Reels().Index().Where(reel => IsBomb(reel.Item.GetMainSymbol(0))).ToDictionary(reel => reel.Index, reel => reel.Item);

    public void ActiveMachine(bool isFreespin)
    {
        SceneObject.SetActive(true);
        reelGroup.SceneObject.SetActive(true);
        machineAnimator.SceneObject.SetActive(true);
        machineAnimator.Fire(isFreespin ? "SkipMerge" : "Idle");
    }

    public void UnactiveMachine()
    {
        SceneObject.SetActive(false);
        machineAnimator.SceneObject.SetActive(false);
    }

    public void BackGroundNormal()
    {
        freeCards.ShowOnly(-1);
        bgAnimator.Fire("Normal");
    }

    public void BackGroundFree(FreespinPopupType kind)
    {
        freeWorlds.ShowOnly((int)kind);
        // The cards start with Mega, so the index is shifted to 0 there; a kind below Mega turns
        // negative, like the -1 of BackGroundNormal.
        freeCards.ShowOnly(kind - FreespinPopupType.Mega);
        bgAnimator.Fire("Free");
    }

    public IEnumerator MergeMachine(FreespinPopupType kind)
    {
        freeSigns.ShowOnly((int)kind);
        superBonusHUD.Disappear();
        machineAnimator.Fire("Merge");
        yield return Wait.Seconds(mergeMachineDuration);
    }

    public IEnumerator ToDropMachine()
    {
        superBonusHUD.Appear();
        machineAnimator.Fire("ToDrop");
        slotMachine.CheckSuperBonusHUD();
        yield return Wait.Seconds(toDropMachineDuration);
    }

    public void HitMachine(bool isFreespin) => machineAnimator.Fire(isFreespin ? "FreeBingoHit" : "NormalBingoHit");

    /// <summary>
    /// Does nothing until SetupWildSticky has placed the wild.
    /// </summary>
    public void BaseWildIdle() => baseWildSymbol?.Idle();

    protected override void Awake()
    {
        reelGroup.OnStateStart.Add(change =>
        {
            if (change is { reelIndex: 0, state: ReelState.Spin })
                BaseWildIdle();
        });
        reelGroup.OnStateEnd.Add(change =>
        {
            if (change.state == ReelState.Slowdown)
                OnLanding(change.reelIndex, change.reel);
        });
    }

    /// <summary>
    /// An id that isn't a number is no bomb and doesn't throw.
    /// </summary>
    static bool IsBomb(Symbol symbol) => long.TryParse(symbol.id, out long id) && BingoFeature1053.IsDirectPaySymbol(id);

    static void ShowScatters(IEnumerable<Symbol> symbols, SymbolVisualType visual)
    {
        foreach (Symbol scatter in symbols.Where(symbol => symbol.isScatter))
            scatter.SetVisual(visual, 0);
    }

    void SetupDummyReel(ReelStripFeed feed) =>
        feed.Feed([.. reelGroup.Reels().Select(_ => string.Join(',', Enumerable.Range(0, DUMMY_REELSTRIP_LENGTH).Select(_ => Chance.Range(1, 10))))]);

    void OnLanding(int reelIndex, BaseReel reel)
    {
        reel.GetMainSymbol(0).GetComponent<DirectPaySymbol1053>()?.ChooseTextColor(slotMachine.Info.CurrentTotalBet);
        if (reelIndex == 0)
            scatterCount = 0;
        int column = reelIndex % BASE_COL;
        // The column is judged once, when the last reel of its list lands; the others leave here.
        if (reelIndex != reelIndexSets[column][^1])
            return;

        sfxReelStop.Play();
        Symbol[] landed = [.. reelIndexSets[column].Select(index => reelGroup.GetReel(index)!.GetMainSymbol(0))];
        if (landed.Any(IsBomb))
            sfxBombAppear.Play();
        bool hasScatter = landed.Any(symbol => symbol.isScatter);
        // A column adds one however many scatters it holds, so the count can be compared with the
        // columns left.
        if (hasScatter)
            scatterCount++;
        int columnsLeft = BASE_COL - 1 - column;
        // Scatters light up only while three are still within reach. One in column 2 passes, as 1
        // + 2 columns left makes 3; a first one in column 3 fails with 1 + 1.
        if (hasScatter && scatterCount + columnsLeft >= ScattersNeeded)
        {
            ShowScatters(landed, SymbolVisualType.Etc3);
            // The sound follows the count and stays at the last one: with three sounds, a fourth
            // scatter plays the third again.
            sfxBaseFreeAppeardScatters[Math.Min(scatterCount, sfxBaseFreeAppeardScatters.Length) - 1].Play();
        }

        // When the last column leaves the count short of three, the scatters lit earlier go back
        // to idle.
        if (column == BASE_COL - 1 && scatterCount < ScattersNeeded)
            ShowScatters(reelGroup.Reels().Select(each => each.GetMainSymbol(0)), SymbolVisualType.Idle);
    }
}
