/*
 * Shows a jackpot's win as a running count, with artwork, sound and times chosen by its grade, and
 * closes itself by a delayed call.
 */
namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Celebrates a spelled jackpot for as long as its grade deserves.</summary>
public sealed class JackpotPopup1049 : PopupBehaviour
{
    public Text jackpotCoinText;

    /// <summary>By grade.</summary>
    public List<Info> infoList = [];

    public void Open(int jackpotGrade, long coin)
    {
        // Back to 0 first, so that a reopened popup does not count on from the last win.
        jackpotCoinText.SetNumber(0, true);
        jackpotCoinText.SetNumber(coin, true, GetCoinDuration(jackpotGrade), EasingFunction.Ease.Linear);
        infoList.Select(info => info.target).ShowOnlyAt(jackpotGrade);
        infoList.Select(info => info.frame).ShowOnlyAt(jackpotGrade);
        infoList[jackpotGrade].sfx.Play();
        // A close still pending from an earlier opening would otherwise cut this one short.
        CancelCalls(nameof(Close));
        CallLater(nameof(Close), infoList[jackpotGrade].closeTime);
    }

    public float GetCoinDuration(int jackpotGrade) => infoList[jackpotGrade].coinDuration;

    [AuthoredRecord]
    public sealed class Info
    {
        public float coinDuration;
        public float closeTime;
        public SceneObject target;
        public SceneObject frame;
        public SoundPlayer sfx;
    }
}
