namespace SlotGame.Machine.S1054;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>A jackpot of the link, with the multiplier of super free spins on a badge.</summary>
public sealed class JackpotPopup1054 : JackpotPopup
{
    [Plays(LinkFeature1054.JackpotGrade)] public Animator animator;

    /// <summary>By grade.</summary>
    public SoundPlayer[] sfxIntroArray = [];
    public SceneObject multipleObject;

    /// <summary>From 2 on.</summary>
    public SceneObject[] multipleNumArray = [];

    public void Open(int grade, long coins, long multiple, bool autoClose, bool vibrate, WinSoundInfo? winSoundInfo)
    {
        animator.SetInt(LinkFeature1054.JackpotGrade, grade);
        sfxIntroArray.ElementAtOrDefault(grade)?.Play();
        multipleObject.SetActive(multiple > 1);
        foreach ((int i, SceneObject digit) in multipleNumArray.Index())
            digit.SetActive(i + 2 == multiple);
        Initialize(coins, autoClose, null, vibrate, winSoundInfo);
    }
}
