/*
 * Runs the honey machine on screen, with free spins in which hives turn into wilds that stay.
 * StopSpin first rewrites the server's symbols so that a new wild lands as a hive. Once the reels
 * have stopped, ResultStartState turns those hives through TurnScatters, while FreespinStartState
 * does so for the hives that started the feature. FreespinEndState clears the sticky wilds again.
 */
namespace SlotGame.Machine.S1004;

using System.Collections;
using System.Globalization;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>In free spins every scatter turns into a wild that stays, from those that have started them on.</summary>
public sealed partial class SlotMachine1004 : SlotMachine
{
    const float StartDelay = 0.5f;

    public ReelEffect reelEffect;

    /// <summary>What the scatters that start free spins become.</summary>
    public string wild1ID = "";

    /// <summary>What later ones become. The server sends them under this id.</summary>
    public string wild2ID = "";
    public string sctterID = "";

    /// <summary>What lands below sticky symbols.</summary>
    public string[] otherSymbolIDs = [];
    public float stickyDelay = 0.3f;
    public float stickyDuration = 2.5f;
    public SoundPlayer shurikenSfxPlayer1;
    public SoundPlayer shurikenSfxPlayer2;

    public override void StopSpin(SpinData spinData)
    {
        // Must come before the base call, which gets the same spin data: the symbols are changed
        // in place.
        ModifySpinDataForFreeSpins(spinData);
        base.StopSpin(spinData);
    }

    protected override IEnumerator EnterState()
    {
        SetupSymbolPositionsList();
        // Someone who enters in the middle of free spins finds the wilds already won, so they are
        // held at once without the scene. In the starting round the hives are still to be turned,
        // so nothing is held yet.
        if (Info.IsFreespin && !Info.IsFreespinStart)
            foreach (ReelCell cell in ReelCell.LooseWildsOf(reelGroup))
                cell.Hold().SetVisual(SymbolVisualType.Idle, 0);
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Waves are stopped before positions are measured, so that no wave is still moving the
        // symbols.
        StopShokWave();
        if (Screen.Width != cachedScreenWidth || Screen.Height != cachedScreenHeight)
            SetupSymbolPositionsList();
        yield return base.SpinStartState();
    }

    protected override IEnumerator ResultStartState()
    {
        yield return null;
        // The round that starts free spins is left out because FreespinStartState turns its hives.
        // Turning comes before the base call, so the wilds are in place when the result is played.
        if (Info.IsFreespin && !Info.IsFreespinStart || Info.IsFreespinEnd)
        {
            RestSymbols();
            yield return TurnScatters(shurikenSfxPlayer2, 0);
        }
        yield return base.ResultStartState();
    }

    protected override IEnumerator FreespinStartState()
    {
        reelEffect.type = ReelEffectType.NONE;
        yield return base.FreespinStartState();
        yield return TurnScatters(shurikenSfxPlayer1, StartDelay);
    }

    protected override IEnumerator FreespinEndState()
    {
        reelEffect.type = ReelEffectType.GENERAL;
        yield return base.FreespinEndState();
        // Comes after the base call, so the wilds stay on the reels until its end state is over.
        reelGroupHelper.RemoveAllStickySymbols();
    }

    /// <summary>A new wild lands as a scatter, to be turned before the player's eyes.</summary>
    void ModifySpinDataForFreeSpins(SpinData? spinData)
    {
        if (!Info.IsFreespin || spinData?.syms is not { } syms)
            return;
        // The shorter of the two lengths counts, so extra or missing symbols do no harm to the
        // loop. A covered cell gets a random plain symbol, whatever the server sent. In an open
        // cell, 13 becomes 11 and is turned back into 13 by TurnScatters.
        for (int i = 0; i < Math.Min(syms.Length, Info.ReelColumn * Info.ReelRow); i++)
        {
            SlotMachineUtils.ConvertIndexToSymbolPositionIndexes(i, Info.ReelColumn, Info.ReelRow, out int column, out int row);
            if (reelGroup.GetReel(column)!.IsStickyMainSymbol(row))
                syms[i] = Parse(Chance.Pick(otherSymbolIDs));
            else if (syms[i] == Parse(wild2ID))
                syms[i] = Parse(sctterID);
        }

        static int Parse(string id) => int.Parse(id, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Collected into an array at once, because turning the cells changes what this search would
    /// find.
    /// </summary>
    ReelCell[] GetScatterPos() => [.. ReelCell.AllOf(reelGroup).Where(cell => cell.Shown.isScatter)];

    void RestSymbols() => reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);

    IEnumerator TurnScatters(SoundPlayer soundPlayer, float delay)
    {
        if (GetScatterPos() is { Length: > 0 } scatters)
            yield return StickyScatterToWildAnimation(Info.IsFreespinStart ? wild1ID : wild2ID, scatters, soundPlayer, delay);
        RestSymbols();
    }

    /// <summary>
    /// Takes the delay, then 0.3 seconds for each scatter, then 2.5. Three scatters at the start
    /// take 0.5 + 0.9 + 2.5 = 3.9 seconds. The last one begins at 1.1 and its 2.3 second scene ends
    /// at 3.4, so shortening stickyDuration much would cut into it.
    /// </summary>
    IEnumerator StickyScatterToWildAnimation(string stickySymbolID, ReelCell[] scatterPos, SoundPlayer soundPlayer, float delay)
    {
        reelGroup.ClearExtraStopDelayTimes();
        HideDimPanel();
        StopRepeatWinningLines(true);
        paylinesHelper.Clear();
        if (delay > 0)
            yield return Wait.Seconds(delay);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        RestSymbols();
        foreach (ReelCell cell in scatterPos)
        {
            Transform sticky = cell.Hold(stickySymbolID).Transform;
            cell.Reel.ChangeMainSymbol(cell.Row, stickySymbolID);
            soundPlayer.Play();

            // Those further left and higher up lie in front.
            sticky.Position = sticky.Position with { Z = 0.3f * cell.Column - cell.Row - 2 };
            // Runs beside this loop instead of being waited for, so the next scatter can begin
            // before this one has come down.
            StartRoutine(PlayShockWave(swStartDelay, cell));
            yield return Wait.Seconds(stickyDelay);
        }
        yield return Wait.Seconds(stickyDuration);
    }
}
