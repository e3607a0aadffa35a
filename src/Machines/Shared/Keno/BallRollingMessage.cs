namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>The line of a machine whose special ball multiplies.</summary>
[Plays(TRIGGER_NOT_ENOUGH_PICK)]
public abstract class BallRollingMessage : RollingMessage
{
    public const string TRIGGER_NOT_ENOUGH_PICK = "NotEnoughPick";

    protected static readonly string[] openings = [.. prompts, "YOU HAVE <color=#FFD400>{0}</color> HIT!!", "YOU HAVE <color=#FFD400>{0}</color> HITS!", "GOOD LUCK!"];

    public Image[] multiObj = [];
    public float fadeTime = 0.4f;

    /// <summary>The picture of the multiplier that the state tells as won; none has it in other states.</summary>
    protected abstract int WonMultiplier { get; }

    /// <summary>The picture that goes with the state.</summary>
    protected virtual int ShownMultiplier => WonMultiplier;

    public void PlayAnimNotEnoughPick()
    {
        anim.ResetTrigger(TRIGGER_NOT_ENOUGH_PICK);
        anim.SetTrigger(TRIGGER_NOT_ENOUGH_PICK);
    }

    public void FadeMultiText()
    {
        if (multiObj.ElementAtOrDefault(WonMultiplier) is { } image)
            Tweens.To(() => image.FadeAlpha, alpha => image.FadeAlpha = alpha, 0, fadeTime).SetTarget(image);
    }

    public void RestoreFadeMultiText()
    {
        foreach (Image image in multiObj)
        {
            Tweens.Kill(image);
            image.FadeAlpha = 1;
        }
    }

    public void ShowMultiplier(int index)
    {
        HideMultiplier();
        multiObj.ElementAtOrDefault(index)?.SceneObject.SetActive(true);
    }

    public void HideMultiplier()
    {
        RestoreFadeMultiText();
        foreach (Image image in multiObj)
            image.SceneObject.SetActive(false);
    }

    public override void SetMessage()
    {
        base.SetMessage();
        ShowMultiplier(ShownMultiplier);
    }
}
