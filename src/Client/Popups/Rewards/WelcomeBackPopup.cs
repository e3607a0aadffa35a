/*
 * Shows rewards and books them whether the player collects or simply closes. Open refills the
 * collector and starts its routine, or closes at once if CanOpen is false. Collect and Close both
 * end in Leave, and the collect button's interactable state keeps a second one from starting.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Presents for a player who has come back. The server has granted them already.</summary>
public class WelcomeBackPopup : PopupBackable
{
    const string TRIGGER_COLLECT = "Collect";

    [Plays(TRIGGER_COLLECT)] public Animator animator;
    public SimpleRewardItemCollector itemCollector;
    public Button collectButton;

    bool initOnce;

    public virtual void Open(List<RewardInfo> rewardInfos)
    {
        // The collector is initialised on the first opening only; later ones just reset it.
        if (!initOnce)
            itemCollector.Init();
        initOnce = true;
        Reset();
        itemCollector.Setup(rewardInfos, SimpleRewardItemValueType.Verbose, true);
        if (itemCollector.CanOpen)
            StartRoutine(itemCollector.OpenRoutine(null, null, null));
        else
            Close();
    }

    public void Collect()
    {
        if (collectButton.Interactable)
            StartRoutine(CollectRoutine());
    }

    public void OnCloseClick() => Close();

    /// <summary>Rewards that weren't collected are booked all the same. Those on their way finish it, and close the popup themselves.</summary>
    public override void Close()
    {
        if (!collectButton.Interactable)
            return;
        itemCollector.BookAtOnce();
        Leave();
    }

    protected override void OnDisable()
    {
        Reset();
        base.OnDisable();
    }

    void Reset()
    {
        animator.ResetTrigger(TRIGGER_COLLECT);
        itemCollector.Reset();
        collectButton.Interactable = true;
    }

    void Leave()
    {
        // Leave calls base.Close, because the override above would stop at the disabled button.
        collectButton.Interactable = false;
        itemCollector.Release();
        base.Close();
    }

    IEnumerator CollectRoutine()
    {
        animator.SetTrigger(TRIGGER_COLLECT);
        // Locked before the wait, so that neither another press nor Close can book the same
        // rewards while they fly.
        collectButton.Interactable = false;
        yield return itemCollector.CollectRoutine(0);
        Leave();
    }
}
