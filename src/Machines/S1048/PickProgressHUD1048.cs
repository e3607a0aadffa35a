/*
 * Shows an entry for each kind of bubble that a pick can win, with its badge, colour and coins.
 * OnStart deals the kinds out to the entries and settles the number format, so it has to run
 * before the rest. ShowOn, Open and GaugeOn then find the entry by its bubble and drive its
 * animator, and do nothing when no entry matches. OnHit ends the round by addressing the winner
 * and the losers together.
 */
namespace SlotGame.Machine.S1048;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The jackpots that the pick is played for, each with the bubbles that have been found of it.</summary>
public sealed class PickProgressHUD1048 : Component
{
    public const string TRIGGER_OPEN = "open", TRIGGER_HIT = "hit", TRIGGER_OFF = "off", TRIGGER_ON = "on", TRIGGER_GAUGE = "gauge";

    /// <summary>Fewer kinds take the last ones.</summary>
    public ProgressInfo[] progressInfo = [];

    StringUtils.KMBOption kmbOption;

    public void OnStart(List<BubbleCoreValue> kinds, List<long> finalJackpotCoins)
    {
        // Ten less the bubble's number is its index in the coins: 9 reads index 1, and 5 reads
        // index 5.
        long[] coins = [.. kinds.Select(kind => finalJackpotCoins[Sheet1048.NumberAndGrade - kind.value])];
        kmbOption = JackpotUI1048.OptionFor(coins);
        // Blanks the entries first, so that those without a kind this time keep no bubble or coins
        // from an earlier pick.
        foreach (ProgressInfo entry in progressInfo)
            entry.SetJackpotGradeNColor(new(Sheet1048.BestNumber, 0, 0), 0);
        // With five entries and three kinds, kinds 0 to 2 go to entries 2 to 4. More kinds than
        // entries would throw.
        foreach ((int i, ProgressInfo entry) in progressInfo[^kinds.Count..].Index())
            entry.SetJackpotGradeNColor(kinds[i], coins[i]);
    }

    public ProgressInfo? GetProgressInfo(BubbleCoreValue core) => Array.Find(progressInfo, entry => entry.IsMatched(core));

    public void ShowOn(BubbleCoreValue core) => GetProgressInfo(core)?.anim.SetTrigger(TRIGGER_ON);

    public void Open(BubbleCoreValue core)
    {
        GetProgressInfo(core)?.anim.SetTrigger(TRIGGER_OPEN);
        GetProgressInfo(core)?.SetJackpotWinCoins(kmbOption);
    }

    public void GaugeOn(BubbleCoreValue core, int count) => GetProgressInfo(core)?.anim.SetInt(TRIGGER_GAUGE, count);

    public void OnHit(BubbleCoreValue core)
    {
        // Entries whose core has an origin value of 0 are left out, and get neither trigger.
        foreach (ProgressInfo entry in progressInfo.Where(entry => !entry.IsDefaluteCore()))
            entry.anim.SetTrigger(entry.IsMatched(core) ? TRIGGER_HIT : TRIGGER_OFF);
    }

    [AuthoredRecord]
    public sealed class ProgressInfo
    {
        const float textDuration = 0.5f;

        [Plays(TRIGGER_ON, TRIGGER_OPEN, TRIGGER_HIT, TRIGGER_OFF, TRIGGER_GAUGE)]
        public Animator anim;

        public Text jackpotCountText;

        /// <summary>From the best number down.</summary>
        public SceneObject[] jackpotGrades = [];

        public SceneObject[] colors = [];
        public Transform bubbleTarget;

        BubbleCoreValue currentCore;
        long jackpotWinCoins;

        public void SetJackpotGradeNColor(BubbleCoreValue core, long winCoins)
        {
            currentCore = core;
            jackpotWinCoins = winCoins;
            jackpotCountText.SetNumber(0, true);
            jackpotGrades.ShowOnlyAt(core.Badge);
            colors.ShowOnlyAt(core.Color);
        }

        /// <summary>
        /// Counts up to the coins that SetJackpotGradeNColor stored, after it had set the text to
        /// 0.
        /// </summary>
        public void SetJackpotWinCoins(StringUtils.KMBOption kmbOption) => jackpotCountText.SetNumber(jackpotWinCoins, kmbOption, textDuration, EasingFunction.Ease.Linear);

        public bool IsMatched(BubbleCoreValue core) => currentCore.IsSameKind(core);

        public bool IsDefaluteCore() => currentCore.originValue == 0;
    }
}
