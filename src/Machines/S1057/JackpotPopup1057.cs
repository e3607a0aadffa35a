/*
 * Runs one jackpot celebration: Open turns the grade into a trigger and a sound, then has the
 * amount count up from zero for the seconds set for that grade.
 */
namespace SlotGame.Machine.S1057;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>Celebrates a jackpot as it is collected.</summary>
public sealed class JackpotPopup1057 : PopupBehaviour
{
    [Plays("Grand", "Major", "Minor", "MIni")] public Animator anim;
    public Text jackpotCoinText;
    /// <summary>Seconds of the count, by grade.</summary>
    public float[] jackpotCoinDurations = [];
    public SoundPlayer miniSFX, minorSFX, majorSFX, grandSFX;

    public void Open(int jackpotGrade, long coin)
    {
        (string trigger, SoundPlayer sound) = jackpotGrade switch
        {
            0 => ("Grand", grandSFX),
            1 => ("Major", majorSFX),
            2 => ("Minor", minorSFX),
            _ => ("MIni", miniSFX),
        };
        anim.SetTrigger(trigger);
        sound.Play();
        jackpotCoinText.SetNumber(0, false);
        jackpotCoinText.SetNumber(coin, true, GetCoinDuration(jackpotGrade), Ease.Linear);
    }

    /// <summary>
    /// Grade 0 reads the first entry. Open's fallback to the mini look doesn't extend here, so the
    /// array must have an entry for the grade passed in.
    /// </summary>
    public float GetCoinDuration(int jackpotGrade) => jackpotCoinDurations[jackpotGrade];
}
