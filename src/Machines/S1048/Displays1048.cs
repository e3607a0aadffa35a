namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The lights of a row of jackpots.</summary>
public sealed class JackpotUI1048 : Component
{
    public const string TRIGGER_ON = "on", TRIGGER_OFF = "off", TRIGGER_IDLE = "idle";

    /// <summary>The least amount of ten digits.</summary>
    const long TooLong = 1_000_000_000;

    [Plays(TRIGGER_ON, TRIGGER_OFF, TRIGGER_IDLE)]
    public Animator[] jackpotHitAnim = [];

    /// <summary>Amounts are written in full. When one is too long, all are shortened alike.</summary>
    public static StringUtils.KMBOption OptionFor(IEnumerable<long> amounts) =>
        StringUtils.DefaultKMBOption() with { forceKMBUnitIndex = amounts.Any(coins => coins >= TooLong) ? 0 : -1 };

    public void OnJackpotUI(int grade)
    {
        jackpotHitAnim[grade].ResetTrigger(TRIGGER_OFF);
        jackpotHitAnim[grade].SetTrigger(TRIGGER_ON);
    }

    public void OffJackpotUI(int grade, bool onIdle)
    {
        jackpotHitAnim[grade].SetTrigger(TRIGGER_OFF);
        if (onIdle)
            Array.ForEach(jackpotHitAnim, light => light.SetTrigger(TRIGGER_IDLE));
    }
}

/// <summary>What the link has won so far.</summary>
public sealed class LinkBottomUI1048 : Component
{
    public const string TRIGGER_ONOFF = "onoff", TRIGGER_HIT = "hit";

    [Plays(TRIGGER_ONOFF, TRIGGER_HIT)]
    public Animator anim;

    public Text coinText;
    public float coinTextAnimTime = 0.2f;
    public float coinUpdateTime = 0.2f;

    public void OnStart(long freeCoin)
    {
        anim.SetBool(TRIGGER_ONOFF, true);
        coinText.SetNumber(freeCoin, true);
    }

    public void OnHit() => anim.SetTrigger(TRIGGER_HIT);

    public void OnEnd() => anim.SetBool(TRIGGER_ONOFF, false);

    public IEnumerator UpdateWinCoin(long coins)
    {
        coinText.SetNumber(coins, true, coinTextAnimTime, EasingFunction.Ease.Linear);
        OnHit();
        yield return Wait.Seconds(coinUpdateTime);
    }
}

/// <summary>Says that two or three rows are full at once.</summary>
[Plays(Calls = [nameof(CloseAction)])]
public sealed class LinkMultiplierPopup1048 : Component
{
    public SceneObject num2;
    public SceneObject num3;

    public void Open(int num)
    {
        if (num is not (2 or 3))
            return;
        num2.SetActive(num == 2);
        num3.SetActive(num == 3);
    }

    public void CloseAction() => SceneObject.SetActive(false);
}

/// <summary>Hands on the moments of an animation.</summary>
public sealed class Transition1048 : Component
{
    public BoundEvent onStart = new();
    public BoundEvent onPlay = new();
    public BoundEvent onEnd = new();

    public void OnStart() => onStart.Invoke();

    public void OnPlay() => onPlay.Invoke();

    public void OnEnd() => onEnd.Invoke();

    /// <summary>For what code only shows.</summary>
    public void Hide() => SceneObject.SetActive(false);
}
