/*
 * Runs the pick, whose result is known before the first tap. Initialize deals the faces into a
 * queue, and each tap takes the next one, whichever coin was touched. The third face of the target
 * jackpot ends the pick: the closed coins show what is left and OnResult celebrates. OnPlay waits
 * for that end, and OnReset must follow each Initialize, as it takes the click handlers off again
 * and closes the coins.
 */
namespace SlotGame.Machine.S1064;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Whichever coins are touched, the jackpot that was paid is the first to show three times.</summary>
public sealed class PickFeature1064 : Feature1064
{
    public readonly record struct Coin(int jackpotGrade, bool upgrade);

    public const int MAX_RESULT_COUNT = 3;
    const int HIT_READY_COUNT = 2;

    /// <summary>
    /// Two of each grade. Only the target gets a third one from Deal, so no other jackpot can be
    /// completed first.
    /// </summary>
    static readonly int[] defaultJackpotList = [0, 0, 1, 1, 2, 2, 3, 3, 4, 4];

    public PickCoin1064[] pickCoins = [];

    /// <summary>Until a touched coin has turned over.</summary>
    public float openTime = 0.4f;

    public float endDelayTime = 0.5f;
    public float hitTime = 2;
    public SoundPlayer flipSound, upgradeSound, bellSound;
    public JackpotHUD plates;
    public CoinFlights coinFlights;

    readonly Queue<Coin> pickQueue = [];
    readonly Dictionary<int, int> curOpenJackpots = [];
    Action<int>? OnJackpotUpgrade;
    int resultCount;
    int targetJackpot = -1;
    bool isEnd;

    /// <summary>The faces in the order in which they show. The last four only fill the coins that stay closed.</summary>
    public static List<Coin> Deal(int target, int upgrades)
    {
        // Eleven faces are shuffled, three of them the target, so the third target shows by the
        // eleventh tap at the latest.
        List<int> grades = [.. defaultJackpotList, target];
        grades.Shuffle();
        // One more of each of the four other grades makes 15 faces, one for each coin. They stay
        // unshuffled at the end, because there they cannot show before the third target.
        grades.AddRange(defaultJackpotList.Distinct().Where(grade => grade != target));
        // The count falls with each target face, so the first ones carry the upgrades: 2 upgrades
        // give true, true, false. Other grades get a mark by an even chance.
        return [.. grades.Select(grade => new Coin(grade, grade == target ? upgrades-- > 0 : Chance.Range(0, 2) == 1))];
    }

    public override void Initialize(List<string>? startSymsList, ExtraInfo1064 extraInfo)
    {
        foreach (PickCoin1064 coin in pickCoins)
            coin.OnClickCoin += OnClickedCoin;
        // At their usual pace the plates would take a minute to show an upgrade.
        plates.useGlobalSettings = false;
        resultCount = 0;
        isEnd = false;
        targetJackpot = extraInfo.ResultJackpotGrade;
        curOpenJackpots.Clear();
        pickQueue.Clear();
        Deal(targetJackpot, extraInfo.JackpotUpgradeCount).ForEach(pickQueue.Enqueue);
    }

    /// <summary>
    /// The first handler stays, and later calls change nothing.
    /// </summary>
    public void SetJackpotUpgradeEvent(Action<int> handler) => OnJackpotUpgrade ??= handler;

    public IEnumerator OnPlay()
    {
        while (!isEnd)
            yield return null;
        yield return Wait.Seconds(endDelayTime);
    }

    public void OnReset()
    {
        plates.useGlobalSettings = true;
        foreach (PickCoin1064 coin in pickCoins)
        {
            coin.OnClickCoin -= OnClickedCoin;
            coin.ResetObject();
        }
    }

    void OnClickedCoin(PickCoin1064 coin)
    {
        if (isEnd || !pickQueue.TryDequeue(out Coin face))
            return;
        coin.OnOpen(face.jackpotGrade, face.upgrade, true);
        flipSound.Play();
        AddOpenJackpot(face.jackpotGrade);
        if (face.upgrade)
        {
            upgradeSound.Play();
            coinFlights.Fly(coin.Transform.Position, plates.GetJackpotText(face.jackpotGrade).Transform.Position);
            OnJackpotUpgrade?.Invoke(face.jackpotGrade);
        }
        if (face.jackpotGrade != targetJackpot)
            return;
        resultCount++;
        if (resultCount < MAX_RESULT_COUNT)
            return;
        // There are as many faces left as closed coins: if the third target shows on the eighth
        // tap, 7 of each remain. IsOpen is tested first, so that open coins take nothing from the
        // queue.
        foreach (PickCoin1064 closed in pickCoins)
        {
            if (closed.IsOpen || !pickQueue.TryDequeue(out Coin rest))
                continue;
            closed.OnOpen(rest.jackpotGrade, rest.upgrade, false);
            closed.OnPickEnd();
        }
        StartRoutine(OnResult());
    }

    void AddOpenJackpot(int jackpotGrade)
    {
        curOpenJackpots[jackpotGrade] = curOpenJackpots.GetValueOrDefault(jackpotGrade) + 1;
        // Testing for exactly 2 starts the routine once for each grade. The faces are listed at
        // once, while the routine itself waits until the coin has turned over.
        if (curOpenJackpots[jackpotGrade] == HIT_READY_COUNT)
            StartRoutine(GetReady(ListFaces(jackpotGrade)));
    }

    IEnumerator GetReady(List<PickCoin1064.JackpotCoinInfo> faces)
    {
        yield return Wait.Seconds(openTime);
        faces.ForEach(face => face.HitReady());
    }

    /// <summary>
    /// With the default times, OnPlay ends 0.4 + 2 + 0.5 = 2.9 seconds after the last tap. Setting
    /// isEnd is what lets it go on.
    /// </summary>
    IEnumerator OnResult()
    {
        yield return Wait.Seconds(openTime);
        bellSound.Play();
        ListFaces(targetJackpot).ForEach(face => face.Hit());
        yield return Wait.Seconds(hitTime);
        isEnd = true;
    }

    /// <summary>
    /// Closed coins have no current face, and OfType drops those nulls.
    /// </summary>
    List<PickCoin1064.JackpotCoinInfo> ListFaces(int grade) =>
        [.. pickCoins.Select(coin => coin.CurrentTarget).OfType<PickCoin1064.JackpotCoinInfo>().Where(face => face.JackpotGrade == grade)];
}
