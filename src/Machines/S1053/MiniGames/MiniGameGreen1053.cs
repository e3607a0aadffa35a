/*
 * Spins the outer reels around the middle one and counts each spin upwards on the UI. The win
 * panel follows the running total in the extras, and a big win also opens the popup.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Respins that are counted upwards, for as long as the server goes on.</summary>
public sealed class MiniGameGreen1053 : MiniGame1053
{
    public float bigWinDelayTime = 0.5f;
    public MiniGameGreenUI1053 ui;
    public SoundPlayer sfx5Spin;

    protected override MiniGameUI1053 UI => ui;

    public override IEnumerator Intro(MiniGameType type, long startCoins, bool isEnter)
    {
        long won = isEnter ? Math.Max(0, Extra.greenTotalWin) : 0;
        // Without a restored win the count starts at 0, whatever the extras hold. A total of 500
        // with a count of 3 resumes at 3.
        ui.Count(won < 1 ? 0 : Math.Max(0, Extra.greenRespinCount));
        yield return base.Intro(type, won, isEnter);
        slotMachine.SetSpinReelIndex(OuterReels);
    }

    public override void MiniGameSpinStart()
    {
        ui.CountTo(ui.GetCount() + 1);
        // Tested after the count has gone up, and for equality, so the sound plays on reaching
        // this spin and not on later ones.
        if (ui.GetCount() == Sheet1053.GreenSpins)
            sfx5Spin.Play();
    }

    public override IEnumerator MiniGameHit(float winDuration, long winCoins, WinGrade winGrade, string popupName, WinSoundInfo? winSoundInfo)
    {
        bool isBig = slotMachine.IsBigWin(winGrade);
        winPanel.Reward(Extra.greenTotalWin, winDuration, true);
        // A big win waits only briefly because the popup follows; a smaller one waits for the
        // panel's full counting time.
        yield return Wait.Seconds(isBig ? bigWinDelayTime : winDuration);
        if (isBig)
            yield return base.MiniGameHit(winDuration, winCoins, winGrade, popupName, winSoundInfo);
    }
}
