/*
 * Holds one coin of the pick, which is closed at first and shows one of several prepared jackpot
 * faces once opened. A tap only raises OnClickCoin; the listener decides what the coin holds and
 * calls OnOpen. OnPickEnd then dims a face that was not picked, and ResetObject closes the coin
 * for the next pick. IsOpen, CurrentTarget and the tap area change together in OnOpen and
 * ResetObject.
 */
namespace SlotGame.Machine.S1064;

using Pelmora.Engine;

/// <summary>A coin of the pick, which turns into the face of a jackpot.</summary>
public sealed class PickCoin1064 : Component, IPointerClick
{
    public delegate void OnClickEvent(PickCoin1064 coin);

    [AuthoredRecord]
    public sealed class JackpotCoinInfo
    {
        public SceneObject obj;
        [Plays("Open", "OpenEnd", "HitReady", "Hit")] public Animator anim;
        public SceneObject upgrade;

        public int JackpotGrade { get; private set; }

        public void SetJackpotGrade(int grade) => JackpotGrade = grade;

        public void Open() => anim.SetTrigger("Open");

        public void OpenEnd() => anim.SetTrigger("OpenEnd");

        public void HitReady() => anim.SetTrigger("HitReady");

        public void Hit() => anim.SetTrigger("Hit");
    }

    public SceneObject defaultCoin;

    /// <summary>By grade.</summary>
    public JackpotCoinInfo[] coinInfos = [];

    public TapArea circleCollider;

    public event OnClickEvent? OnClickCoin;

    /// <summary>
    /// Null while the coin is closed, which is how PickFeature1064 leaves closed coins out when it
    /// lists faces.
    /// </summary>
    public JackpotCoinInfo? CurrentTarget { get; private set; }

    public bool IsOpen { get; private set; }

    /// <param name="isOpen">The player has picked it.</param>
    public void OnOpen(int jackpotGrade, bool upgrade, bool isOpen)
    {
        IsOpen = true;
        circleCollider.Enabled = false;
        defaultCoin.SetActive(false);
        // The grade is used as an index, so coinInfos must hold a face for it.
        CurrentTarget = coinInfos[jackpotGrade];
        CurrentTarget.SetJackpotGrade(jackpotGrade);
        foreach (JackpotCoinInfo face in coinInfos)
        {
            face.obj.SetActive(face == CurrentTarget);
            face.upgrade.SetActive(face == CurrentTarget && upgrade);
        }
        // A coin that was not picked skips the turning animation, and its caller goes straight to
        // OnPickEnd.
        if (isOpen)
            CurrentTarget.Open();
    }

    public void ResetObject()
    {
        foreach (JackpotCoinInfo face in coinInfos)
        {
            // Triggers are cleared before the face is switched off, so that none left over from
            // this pick plays in the next one.
            face.anim.ResetAllTriggers();
            face.upgrade.SetActive(false);
            face.obj.SetActive(false);
        }
        defaultCoin.SetActive(true);
        CurrentTarget = null;
        circleCollider.Enabled = true;
        IsOpen = false;
    }

    public void OnPickEnd() => CurrentTarget?.OpenEnd();

    public void OnPointerClick(PointerEvent e)
    {
        if (IsOpen)
            return;
        // Switched off before the event is raised, so a second tap cannot take another face from
        // the queue.
        circleCollider.Enabled = false;
        OnClickCoin?.Invoke(this);
    }
}
