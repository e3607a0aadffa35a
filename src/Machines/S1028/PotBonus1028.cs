/*
 * Runs the pot's bonus as four steps that the caller waits for in turn: Ready, Open,
 * ShowMatchingCoin and ShowResult. Clicks and the automatic pick both go through Flip, which takes
 * the next grade from the queue whichever coin is chosen. The flag pickCompleted ends Open, and
 * popupCollected ends the wait in ShowResult. The animators are steered by Grade, where -1 means
 * that nothing is won yet or the show is over.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Coins to pick until three name the same jackpot. The server has decided what each pick shows.</summary>
public sealed class PotBonus1028 : Component
{
    const string ANIM_GRADE = "Grade", ANIM_COLLECT = "Collect";
    const int Match = 3;
    const float DimFadeTime = 0.3f;

    public Pot1028 pot;
    public Image[] potBgs = [];
    public Color potBgDefaultColor = Color.White, potBgDimColor = Color.Hex("707088");
    [Plays(ANIM_GRADE)] public Animator pickBoard;
    public float potBgDimDuration = 0.5f, potIntroDuration = 0.5f, coinFlipDuration = 2, pickCompletedDelay = 2, madeDelay = 2, outDuration = 1;
    public float autoSelect = 10, popupAutoCollect = 10, dimmedAlpha = 0.6f;
    /// <summary>What each grade is worth.</summary>
    public Text[] jackpotTexts = [];
    public PickCoin[] coins = [];
    [Plays(ANIM_GRADE, ANIM_COLLECT)] public Animator popup;
    public Text jackpotValueText;
    public Button popupCollectButton;
    public SkeletonPlayback[] popupDecoes = [];
    public Particles[] coinParticles = [];
    public Image dimmed;
    public Ease dimmedEase = Ease.OutQuad;
    public SoundPlayer sndPick, sndMatched, sndMatchedPanel, sndCongratulation, sndOutro;

    /// <summary>
    /// The caller's own queue, not a copy: picks are taken from it, and ShowResult empties what is
    /// left.
    /// </summary>
    Queue<long> potBonusPickQueue = [];
    bool pickCompleted, popupCollected, autoFreeGameAndFeature;
    int jackpotGrade;
    long jackpotWin;
    Routine? autoSelectRoutine;

    public IEnumerator Ready(int grade, long win, Queue<long> picks, bool autoFeature)
    {
        autoFreeGameAndFeature = autoFeature;
        jackpotGrade = grade;
        jackpotWin = win;
        potBonusPickQueue = picks;
        // Cleared before Open and ShowResult wait on them, or a second bonus would run straight
        // through.
        pickCompleted = popupCollected = false;
        pot.PickMode(true);
        yield return Wait.Seconds(potIntroDuration);
    }

    /// <param name="jackpots">The won one still at its win, or the board would give it away.</param>
    public IEnumerator Open(List<long> jackpots)
    {
        pot.HideLevel();
        Array.ForEach(potBgs, ground => ground.Color = potBgDefaultColor);
        pickBoard.SceneObject.SetActive(true);
        // Holds the board in its picking state until ShowMatchingCoin sets the grade.
        pickBoard.SetInt(ANIM_GRADE, -1);
        // Paired by position, and Zip stops at the shorter of the two.
        foreach ((Text text, long worth) in jackpotTexts.Zip(jackpots))
            text.Content = worth.ToComma();
        Array.ForEach(coins, coin => coin.Reset());
        if (autoFreeGameAndFeature)
            autoSelectRoutine = StartRoutine(AutoSelect());
        yield return Wait.Until(() => pickCompleted);
    }

    public IEnumerator ShowMatchingCoin()
    {
        sndMatched.Play();
        Array.ForEach(potBgs, ground => ground.TweenColor(potBgDimColor, potBgDimDuration));
        foreach (PickCoin coin in coins)
            coin.PlaySkeleton(coin.Grade == jackpotGrade ? "hit" : "dim", coin.Grade == jackpotGrade);
        yield return Wait.Seconds(coinFlipDuration);
        sndMatchedPanel.Play();
        pickBoard.SetInt(ANIM_GRADE, jackpotGrade);
        yield return Wait.Seconds(pickCompletedDelay);
        dimmed.SceneObject.SetActive(true);
        dimmed.TweenFade(dimmedAlpha, madeDelay).SetEase(dimmedEase);
        yield return Wait.Seconds(madeDelay);
    }

    public IEnumerator ShowResult()
    {
        // Leftover picks are dropped, and with an empty queue OnCoinSelect refuses further clicks.
        potBonusPickQueue.Clear();
        sndCongratulation.Play();
        OpenPopup();
        // Outside automatic play this waits for the button without a limit; in automatic play it
        // goes on after popupAutoCollect seconds.
        for (float time = 0; !popupCollected && (!autoFreeGameAndFeature || time < popupAutoCollect); time += Clock.Delta)
            yield return null;
        sndOutro.Play();
        sndCongratulation.Stop();
        // The pot held back its level while the bonus was due, so it catches up here before the
        // pile is shown again.
        pot.UpdatePotLevel();
        pot.ShowLevel();
        ClosePopup();
        yield return Wait.Seconds(outDuration);
        pickBoard.SceneObject.SetActive(false);
        popup.SceneObject.SetActive(false);
    }

    public void OnPopupCollect() => popupCollected = true;

    public void OnCoinSelect(int index)
    {
        // Refuses a click after the end, without picks left, or on a coin that already lies face
        // up.
        if (pickCompleted || potBonusPickQueue.Count == 0 || coins[index].Grade >= 0)
            return;
        // The first click stops the automatic pick for good, and the rest is left to the player.
        autoSelectRoutine?.Stop();
        sndPick.Play();
        StartRoutine(Flip(coins[index]) ? PotBonusContinue(coins[index].Grade) : PotBonusComplete());
    }

    int GetGradeCount(int grade) => coins.Count(coin => coin.Grade == grade);

    /// <summary>Answers whether the picks go on.</summary>
    bool Flip(PickCoin coin)
    {
        coin.Pick((int)potBonusPickQueue.Dequeue());
        // The coin just turned is counted too. Picks of 3, 1, 3, 3 give counts of 1, 1, 2 and 3,
        // so the fourth ends the round. An empty queue ends it as well.
        return GetGradeCount(coin.Grade) < Match && potBonusPickQueue.Count > 0;
    }

    IEnumerator PotBonusContinue(int grade)
    {
        yield return Wait.Seconds(coinFlipDuration);
        // Counted after the wait, as the player may have turned more coins meanwhile. Exactly two
        // of a grade start to pulse as a hint.
        if (GetGradeCount(grade) == Match - 1 && !pickCompleted)
            foreach (PickCoin coin in coins.Where(coin => coin.Grade == grade))
                coin.PlaySkeleton("matching", true);
    }

    IEnumerator PotBonusComplete()
    {
        // The buttons are locked at once, because pickCompleted is set only after the last coin
        // has had time to turn.
        Array.ForEach(coins, coin => coin.button.Interactable = false);
        yield return Wait.Seconds(coinFlipDuration);
        pickCompleted = true;
    }

    IEnumerator AutoSelect()
    {
        yield return Wait.Seconds(autoSelect);
        bool goesOn = true;
        // No wait between the flips, so the coins turn together. Chance picks the places, while
        // the grades still come from the queue.
        while (goesOn)
            goesOn = Flip(Chance.Pick(Array.FindAll(coins, coin => coin.Grade < 0)));
        yield return PotBonusComplete();
    }

    void OpenPopup()
    {
        jackpotValueText.SetNumber(jackpotWin, true);
        popup.SceneObject.SetActive(true);
        // A Collect trigger left from the last time would close the popup as it opens.
        popup.ResetTrigger(ANIM_COLLECT);
        popup.SetInt(ANIM_GRADE, jackpotGrade);
        foreach (SkeletonPlayback decoration in popupDecoes)
        {
            decoration.SetAnimation(0, "In", false);
            decoration.AddAnimation(0, "Idle", true);
        }
        Array.ForEach(coinParticles, fountain => fountain.Play());
    }

    void ClosePopup()
    {
        pickBoard.SetInt(ANIM_GRADE, -1);
        pot.PickMode(false);
        popup.SetInt(ANIM_GRADE, -1);
        // Closes the popup, while the -1 above sends the board to "Leave". Both are switched off
        // by ShowResult after outDuration.
        popup.SetTrigger(ANIM_COLLECT);
        Array.ForEach(popupDecoes, decoration => decoration.SetAnimation(0, "Out", false));
        Array.ForEach(coinParticles, fountain => fountain.Stop());
        dimmed.TweenFade(0, DimFadeTime).SetEase(Ease.OutCirc).OnComplete(() => dimmed.SceneObject.SetActive(false));
    }

    [AuthoredRecord]
    public sealed class PickCoin
    {
        public Button button;
        public SkeletonPlayback skeleton;

        /// <summary>-1 while it lies face down.</summary>
        public int Grade { get; private set; } = -1;

        public static string GetPrefix(int grade) => grade switch { -1 => "nomal", 0 => "grand", 1 => "major", 2 => "minor", _ => "mini" };

        public void Reset()
        {
            // Needed on every opening, since the last bonus left the buttons locked.
            button.Interactable = true;
            Grade = -1;
            PlaySkeleton("matching", true);
        }

        public void Pick(int grade)
        {
            button.Interactable = false;
            // Set before the motion, whose name is built from it: grade 2 plays "minor_pick".
            Grade = grade;
            PlaySkeleton("pick", false);
        }

        public void PlaySkeleton(string motion, bool loop) => skeleton.SetAnimation(0, $"{GetPrefix(Grade)}_{motion}", loop);
    }
}
