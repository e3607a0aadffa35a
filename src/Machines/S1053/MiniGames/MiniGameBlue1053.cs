/*
 * Keeps high symbols on the outer reels and spins only the reels that are still free, so the grid
 * fills up over the spins. The symbols to keep come from the extras, not from what is seen on the
 * reels. After the intro and after each spin the set of spinning reels is worked out again from
 * which reels hold a sticky symbol.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>High symbols stay where they land; the lines pay at the end.</summary>
public sealed class MiniGameBlue1053 : MiniGame1053
{
    public MiniGameBlueUI1053 ui;
    public SoundPlayer sfxAppearHigh, sfxFullHigh;

    protected override MiniGameUI1053 UI => ui;

    public override void Setup(SlotMachine1053 owner, MiniGameType type, bool isEnter)
    {
        base.Setup(owner, type, isEnter);
        // When miniGameNext is 1 the per-reel data is not applied, and the game opens with no high
        // symbol held.
        if (Extra.miniGameNext != 1)
            HoldHighSymbols();
    }

    public override IEnumerator Intro(MiniGameType type, long startCoins, bool isEnter)
    {
        yield return base.Intro(type, startCoins, isEnter);
        SpinFreeReels();
    }

    public override void MiniGameSpinEnd()
    {
        // Holding must come first: SpinFreeReels goes by sticky symbols, and would otherwise send
        // a reel that has just landed a high symbol round again.
        HoldHighSymbols();
        SpinFreeReels();
    }

    public override IEnumerator MiniGameHit(float winDuration, long winCoins, WinGrade winGrade, string popupName, WinSoundInfo? winSoundInfo)
    {
        sfxFullHigh.Play();
        winPanel.Reward(Extra.winMiniGameCoins, winDuration, true);
        yield return Wait.Seconds(winDuration);
    }

    protected override void OnLanding(int reelIndex, Symbol symbol)
    {
        if (HIGH_SYMBOL_ID_LIST.Contains(symbol.id))
            sfxAppearHigh.Play();
    }

    void HoldHighSymbols()
    {
        // A value of 1 or more is itself the id to hold: 48 on reel 3 sticks symbol "48" there.
        // Reels that already hold a symbol are skipped, so none is stuck on twice.
        foreach (int index in OuterReels.Where(index => Extra.blueAppearedHighSymbolReels[index] >= 1 && !ReelAt(index).IsStickyMainSymbol(0)))
            AddStickySymbol(ReelAt(index), $"{Extra.blueAppearedHighSymbolReels[index]}");
    }

    void SpinFreeReels() => slotMachine.SetSpinReelIndex(OuterReels.Where(index => !ReelAt(index).IsStickyMainSymbol(0)));
}
