namespace SlotGame.Machine.S1065;

using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Celebrates a jackpot. The top one can't be cut short.</summary>
public sealed class JackpotPopup1065 : CountingPopup1065
{
    const string OPEN_TRIGGER_NAME = "Open", STEP_INT_NAME = "Step";
    const int NOT_SKIP_JACKPOT = 9, MAX_JACKPOT = 9, MIN_JACKPOT = 5;

    public SetNumberPlayer jackpotCoinText;

    /// <summary>From the least jackpot up; the last is for more symbols than the top one takes.</summary>
    public SoundPlayer[] sfxOpen = [];

    /// <summary>Tells that the coins include line wins.</summary>
    public SceneObject linePayObject;

    bool isNotSkip;

    protected override SetNumberPlayer Counter => jackpotCoinText;

    public void Set(long coin, int jackpot)
    {
        isNotSkip = jackpot >= NOT_SKIP_JACKPOT;
        (jackpot > MAX_JACKPOT ? sfxOpen[^1] : sfxOpen[jackpot - MIN_JACKPOT]).Play();
        StartRoutine(CountTo(coin));
        ani.SetInt(STEP_INT_NAME, Math.Min(jackpot, MAX_JACKPOT + 1));
        ani.SetTrigger(OPEN_TRIGGER_NAME);
    }

    public void SetLinePay(bool include) => linePayObject.SetActive(include);

    public override void OnClickCloseButton()
    {
        if (!isNotSkip)
            base.OnClickCloseButton();
    }
}
