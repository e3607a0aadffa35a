/*
 * Lights tiles for show only; the picks play no part in it. OnFlash jumps about at random until
 * EndShuffle, which runs beside it, clears onFlash. ClimbRows sends the light up the board for
 * both intros. OnSuffle waits for OnFlash to end before it matches the picks.
 */
namespace SlotGame.Machine.S1055;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The lights that run over the board before an offer.</summary>
partial class TopDollarFeature1055
{
    const int WHILE_BREAK_COUNT = 1000, topDollarLineValue = 3, SoundsPerOffer = 2;

    public float flashTime = 0.11f;
    public float flashIntroTime = 0.09f;
    public float endSuffleTime = 2;
    [Authored(Min = SoundsPerOffer * (OFFER_MAX_COUNT + 1))] public List<SoundPlayer> offerSounds = [];

    bool onFlash = true;

    /// <summary>For the intro's animation.</summary>
    public void OnIntro() => StartRoutine(OnFlashSlotIntro());

    IEnumerator OnFlash()
    {
        OnShuffleSoundPlay();
        StartRoutine(EndShuffle());
        onFlash = true;
        int index = -1;
        // The flag is read once per flash, so the last one still gets its full flashTime.
        while (onFlash)
        {
            index = GetRandomIndex(index);
            topDollarObjects[index].OnFlash();
            yield return Wait.Seconds(flashTime);
        }
    }

    IEnumerator EndShuffle()
    {
        yield return Wait.Seconds(endSuffleTime);
        onFlash = false;
    }

    /// <summary>
    /// Each offer has two sounds to draw from: offer 4 takes index 8 or 9, which is why the list
    /// needs ten.
    /// </summary>
    void OnShuffleSoundPlay() => offerSounds[SoundsPerOffer * offerCount + Chance.Range(0, SoundsPerOffer)].Play();

    /// <summary>
    /// The first call passes -1, which equals no index. The retry limit lets a repeat through in
    /// the end; a board of one tile would otherwise loop forever.
    /// </summary>
    int GetRandomIndex(int prevIndex)
    {
        int index, retries = 0;
        do
            index = Chance.Range(0, topDollarObjects.Count);
        while (index == prevIndex && retries++ <= WHILE_BREAK_COUNT);
        return index;
    }

    IEnumerator OnFlashFeatureIntro() => ClimbRows(4, tile => tile.OnFlashIntro(), flashIntroTime);

    IEnumerator OnFlashSlotIntro()
    {
        yield return ClimbRows(3, tile => tile.OnFlashIntro(), flashIntroTime);
        yield return ClimbRows(4, tile => tile.OnFlash(), flashIntroTime / 2);
    }

    /// <summary>
    /// Goes by a tile's kind, not its place in the list, from row 3 up to row 0. Four passes at
    /// 0.09 s make 16 waits, about 1.44 s.
    /// </summary>
    IEnumerator ClimbRows(int passes, Action<TopDollar1055> flash, float interval)
    {
        for (int pass = 0; pass < passes; pass++)
            for (int row = EXTRA_COUNT_TOP_BATCH / topDollarLineValue - 1; row >= 0; row--)
            {
                topDollarObjects.FindAll(tile => (int)tile.TopDollarKind / topDollarLineValue == row).ForEach(flash);
                yield return Wait.Seconds(interval);
            }
    }
}
