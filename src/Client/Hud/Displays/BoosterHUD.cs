/*
 * Shows a booster's remaining time and alternates between two faces, the time for 3 seconds and
 * the boost for 10 unless set otherwise. Follow subscribes to the booster and shows or hides the
 * parts by the seconds left, while the routines started by Enter take turns with the faces. The
 * two meet in remainSecStr, which the events write and ShowTime reads each frame. Handlers stay
 * until OnDestroy or the next Follow.
 */
namespace Keltro.UI;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The time left of one of the player's boosters. It changes between the time and what is boosted.</summary>
public class BoosterHUD : Component
{
    public BoosterType booster;

    /// <summary>Only there while the booster runs.</summary>
    public SceneObject root;
    public Text? timeText;

    /// <summary>Shown wherever else the booster has an effect.</summary>
    public List<SceneObject> boosterIcons = [];

    /// <summary>Seconds of the two faces.</summary>
    public float timeLoopDuration = 3;
    public float boostLoopDuration = 10;
    public AnimatorParser? startAnimation;
    public AnimatorParser? toBoostAnimation;
    public AnimatorParser? toTimeAnimation;

    MyBooster? followed;
    /// <summary>
    /// The highest balances seen so far, not the present ones: spending doesn't lower them.
    /// </summary>
    long currentPearl;
    long currentTicket;
    string remainSecStr = "";
    BoosterState state;

    public enum BoosterType
    {
        XP = 0,
        SecondaryCurrencies = 1,
    }

    public enum BoosterState
    {
        Boost = 0,
        Time = 1,
    }

    public void SetTimeState()
    {
        // Does nothing while the time is already showing, so repeated calls don't restart its 3
        // seconds.
        if (state != BoosterState.Time)
            Enter(BoosterState.Time, true);
    }

    protected override void Awake()
    {
        ShowParts(false);
        (currentPearl, currentTicket) = (MyInfo.Pearl, MyInfo.Ticket);
    }

    protected override void OnEnable()
    {
        Follow();
        StartRoutine(Begin());
    }

    protected override void OnDestroy() => Unfollow();

    /// <summary>Also while it is hidden, so that it is right when it shows again. Another account has another booster.</summary>
    void Follow()
    {
        // Runs at each enabling, so the earlier handlers have to go first or they would pile up.
        Unfollow();
        followed = MyInfo.Booster;
        if (booster == BoosterType.XP)
        {
            followed.onXpRemainSeconds += OnRemainSeconds;
            // Takes the present value at once instead of waiting for the next event.
            OnRemainSeconds(followed.XPRemainSec);
            return;
        }
        followed.onSecondaryCurrenciesRemainSeconds += OnRemainSeconds;
        OnRemainSeconds(followed.SecondaryCurrenciesRemainSec);
        // Balances matter only to the secondary currencies; the XP booster has returned above.
        MyInfo.OnPearlsChanged += OnPearlsChanged;
        MyInfo.OnTicketsChanged += OnTicketsChanged;
    }

    void Unfollow()
    {
        // Removed without asking which booster it is, as taking away a handler that isn't there
        // does nothing.
        MyInfo.OnPearlsChanged -= OnPearlsChanged;
        MyInfo.OnTicketsChanged -= OnTicketsChanged;
        if (followed is null)
            return;
        followed.onXpRemainSeconds -= OnRemainSeconds;
        followed.onSecondaryCurrenciesRemainSeconds -= OnRemainSeconds;
    }

    void OnRemainSeconds(long seconds)
    {
        if (seconds > 0)
            remainSecStr = seconds.ToSummaryDHMS();
        // Acts only when the booster starts or ends, not at each second.
        if (root.ActiveSelf != seconds > 0)
            ShowParts(seconds > 0);
    }

    void OnPearlsChanged(long pearls) => ShowGain(pearls, ref currentPearl);

    void OnTicketsChanged(long tickets) => ShowGain(tickets, ref currentTicket);

    /// <summary>Only what goes beyond the highest balance so far has been boosted.</summary>
    void ShowGain(long balance, ref long highest)
    {
        // With a highest of 100, a fall to 80 and a rise to 90 are both passed over; 120 becomes
        // the new highest and plays the animation.
        if (balance <= highest)
            return;
        highest = balance;
        toBoostAnimation.OrNull()?.SetTrigger();
    }

    void ShowParts(bool value)
    {
        root.SetActive(value);
        foreach (SceneObject icon in boosterIcons)
            icon.SetActive(value);
    }

    IEnumerator Begin()
    {
        // The first face waits for the start animation, if there is one, and then comes without a
        // transition of its own.
        if (startAnimation.Exists())
            yield return startAnimation.WaitForDuration(0);
        Enter(BoosterState.Time, false);
    }

    void Enter(BoosterState next, bool animation)
    {
        // Ends the other face's routine, and Begin if it is still waiting, so that only one loop
        // runs. The calling routine has nothing left to do after Enter.
        StopAllRoutines();
        state = next;
        if (animation)
            (next == BoosterState.Time ? toTimeAnimation : toBoostAnimation).OrNull()?.SetTrigger();
        StartRoutine(next == BoosterState.Time ? ShowTime() : ShowBoost());
    }

    IEnumerator ShowTime()
    {
        for (float time = 0; time < timeLoopDuration; time += Clock.Delta)
        {
            // Written each frame, so a new second is seen while this face stays.
            if (timeText.Exists())
                timeText.Content = remainSecStr;
            yield return null;
        }
        Enter(BoosterState.Boost, true);
    }

    IEnumerator ShowBoost()
    {
        yield return Wait.Seconds(boostLoopDuration);
        Enter(BoosterState.Time, true);
    }
}
