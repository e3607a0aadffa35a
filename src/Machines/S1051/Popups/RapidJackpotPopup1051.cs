/*
 * Shows the object that belongs to the jackpot's grade, chooses the matching win sound, and hands
 * the coins and options to the base popup.
 */
namespace SlotGame.Machine.S1051;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Celebrates a jackpot of the base reels.</summary>
public sealed class RapidJackpotPopup1051 : JackpotPopup
{
    public SceneObject[] jackpotGradeArr = [];

    /// <summary>By grade.</summary>
    public SoundPlayer[] introSoundArr = [];

    public void Open(int jackpotGrade, long coins, bool enableAutoClose, Action? onShare, bool vibrate, WinSoundInfo? winSoundInfo)
    {
        SetJackpotGrade(jackpotGrade);
        // Chosen before Initialize runs; a grade without an entry keeps the sound already set.
        winSoundOrigin = GetIntroSoundByJackpotGrade(jackpotGrade) ?? winSoundOrigin;
        Initialize(coins, enableAutoClose, onShare, vibrate, winSoundInfo);
    }

    public void SetJackpotGrade(int jackpotGrade)
    {
        // A grade outside the array hides them all.
        for (int grade = 0; grade < jackpotGradeArr.Length; grade++)
            jackpotGradeArr[grade].SetActive(grade == jackpotGrade);
    }

    public SoundPlayer? GetIntroSoundByJackpotGrade(int jackpotGrade) => introSoundArr.ElementAtOrDefault(jackpotGrade);
}
