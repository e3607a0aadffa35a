/*
 * Flies pooled trail effects from point to point and times their sounds and hits. Awake builds a
 * Kind for each template, holding its pool, flight time and after-delay, and each flight goes
 * through the static Trail method, which takes a copy and sends it off. The coroutines wait for
 * the flight and give their copies back themselves. ScatterTrail and ExtraBombTrail only launch:
 * the caller gets the copy, can time it with GetTrailDuration and GetTrailAfterDelay, and has to
 * hand it back through ReturnPoolTrail. Nothing can fly before Awake has run.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Everything that flies: bombs, scatters, random symbols and rewards.</summary>
public sealed class TrailManager1053 : Component
{
    const int SCATTER_APPEAR_MAX_COUNT = 5, BOMB_SYMBOL_APPEAR_MAX_COUNT = 25, EXTRA_BOMB_SYMBOL_APPEAR_MAX_COUNT = 50, BINGO_REWARD_TRAIL_MAX_COUNT = 3;

    public CurveMovement scatterTrail, bombSymbolTrail, extraBombSymbolTrail, rewardTrail, randomBingoSymbolTrail, redRewardTrail, purpleRewardTrail;
    public SceneObject trailRoot;
    public float scatterTrailDuration = 0.7f;
    public float bombTrailDurationTime = 0.55f, bombTrailAfterDelayTime = 0.05f;
    public float extraBombTrailDurationTime = 0.4f, extraBombTrailAfterDelayTime = 0.05f;
    public float rewardTrailDurationTime = 0.4f, rewardTrailAfterDelayTime = 0.05f;
    public float randomBingoSymbolTrailDurationTime = 0.55f, randomBingoSymbolTrailAfterDelayTime = 0.05f;
    public float redRewardTrailDurationTime = 0.5f, redRewardTrailAfterDelayTime = 0.05f;
    public float purpleRewardTrailDurationTime = 0.7f, purpleRewardTrailAfterDelayTime = 0.05f;
    public SoundPlayer sfxBombTrail, sfxBombArrive, sfxExtraTrail, sfxExtraArrive, sfxRewardTrail, sfxRewardTrailArrive, sfxPurpleRewardTrail;
    public CellGroup1053 cellGroup;
    public Transform randomBingoSymbolTrailStartPosition;

    /// <summary>
    /// Filled in Awake and only read after that. The public lookups by TrailType answer null, or do
    /// nothing, for a type without an entry, while the trail methods index it directly and would
    /// throw.
    /// </summary>
    readonly Dictionary<TrailType, Kind> kinds = [];
    /// <summary>
    /// Kept apart from kinds, so the lookups by TrailType do not reach them; RandomBingoSymbolTrail
    /// and RedRewardTrail return their own copies.
    /// </summary>
    Kind random, red;

    /// <summary>
    /// -1 means that the reel's first main symbol has no DirectPaySymbol1053; a coin worth 0 still
    /// gives 0.
    /// </summary>
    public static long GetDirectPayCoins(BaseReel reel) => reel.GetMainSymbol(0).GetComponent<DirectPaySymbol1053>()?.GetDirectPay() ?? -1;

    public Wait? GetTrailDuration(TrailType type) => kinds.TryGetValue(type, out Kind? kind) ? Wait.Seconds(kind.Duration) : null;

    public Wait? GetTrailAfterDelay(TrailType type) => kinds.GetValueOrDefault(type)?.AfterDelay;

    public void ReturnPoolTrail(TrailType type, CurveMovement trail) => kinds.GetValueOrDefault(type)?.Pool.Return(trail);

    public void PlaySfxExtraTrail() => sfxExtraTrail.Play();

    public void PlaySfxExtraArrive() => sfxExtraArrive.Play();

    public CurveMovement ScatterTrail(Vector3 start, Vector3 end) => Trail(kinds[TrailType.Scatter], start, end);

    public CurveMovement ExtraBombTrail(Vector3 start, Vector3 end) => Trail(kinds[TrailType.ExtraBomb], start, end);

    public IEnumerator RewardTrail(Vector3 start, Vector3 end) => FlyOne(kinds[TrailType.Reward], start, end, sfxRewardTrail, sfxRewardTrailArrive);

    public IEnumerator RedRewardTrail(Vector3 start, Vector3 end) => FlyOne(red, start, end, null, null);

    public IEnumerator PurpleRewardTrail(Vector3 start, Vector3 end) => FlyOne(kinds[TrailType.PurpleReward], start, end, sfxPurpleRewardTrail, null);

    /// <param name="trailInfos">The reels that show a bomb, by their cell.</param>
    public IEnumerator BombTrail(Dictionary<int, BaseReel> trailInfos)
    {
        // The hits are settled before the launch, so a reel that is hidden during the flight still
        // has its cell hit. Reels already inactive get neither trail nor hit.
        Kind bomb = kinds[TrailType.Bomb];
        (Cell1053 Cell, BaseReel Reel)[] hits = [.. trailInfos.Where(info => info.Value.SceneObject.ActiveInHierarchy).Select(info => (cellGroup.GetCell(info.Key), info.Value))];
        CurveMovement[] trails = [.. hits.Select(hit => Trail(bomb, hit.Reel.Transform.Position, hit.Cell.Position))];
        sfxBombTrail.Play();
        yield return Wait.Seconds(bomb.Duration);
        sfxBombArrive.Play();
        foreach ((Cell1053 cell, BaseReel reel) in hits)
            cell.HitBomb(false, GetDirectPayCoins(reel));
        // Runs on its own, so BombTrail ends when the bombs land (0.55 s by default) and the
        // copies go back 0.05 s later without holding up the caller.
        StartRoutine(ReturnTrail(bomb, trails));
    }

    public IEnumerator RandomBingoSymbolTrail(IEnumerable<int> targetCellIndexes)
    {
        // Building the array runs the query at once, so the trails all leave together, before the
        // wait.
        CurveMovement[] trails = [.. targetCellIndexes.Select(index => Trail(random, randomBingoSymbolTrailStartPosition.Position, cellGroup.GetCell(index).Position))];
        yield return Wait.Seconds(random.Duration);
        StartRoutine(ReturnTrail(random, trails));
    }

    protected override void Awake()
    {
        kinds[TrailType.Scatter] = Make(scatterTrail, SCATTER_APPEAR_MAX_COUNT, scatterTrailDuration, 0);
        kinds[TrailType.Bomb] = Make(bombSymbolTrail, BOMB_SYMBOL_APPEAR_MAX_COUNT, bombTrailDurationTime, bombTrailAfterDelayTime);
        kinds[TrailType.ExtraBomb] = Make(extraBombSymbolTrail, EXTRA_BOMB_SYMBOL_APPEAR_MAX_COUNT, extraBombTrailDurationTime, extraBombTrailAfterDelayTime);
        kinds[TrailType.Reward] = Make(rewardTrail, BINGO_REWARD_TRAIL_MAX_COUNT, rewardTrailDurationTime, rewardTrailAfterDelayTime);
        kinds[TrailType.PurpleReward] = Make(purpleRewardTrail, BINGO_REWARD_TRAIL_MAX_COUNT, purpleRewardTrailDurationTime, purpleRewardTrailAfterDelayTime);
        random = Make(randomBingoSymbolTrail, Extra.RANDOM_BINGO_SYMBOL_MAX_COUNT, randomBingoSymbolTrailDurationTime, randomBingoSymbolTrailAfterDelayTime);
        red = Make(redRewardTrail, BINGO_REWARD_TRAIL_MAX_COUNT, redRewardTrailDurationTime, redRewardTrailAfterDelayTime);

        // Durations are copied here, so changing the public fields after Awake has no effect on
        // later flights.
        Kind Make(CurveMovement template, int size, float duration, float afterDelay) =>
            new(template.PoolOfCopies(trailRoot, size), duration, Wait.Seconds(afterDelay));
    }

    /// <summary>
    /// A pooled copy may still stand where its last flight ended, so its position and duration are
    /// set before Move starts it.
    /// </summary>
    static CurveMovement Trail(Kind kind, Vector3 start, Vector3 end)
    {
        CurveMovement trail = kind.Pool.Get();
        trail.Transform.Position = start;
        trail.duration = kind.Duration;
        trail.Move(end);
        return trail;
    }

    /// <summary>
    /// Unlike BombTrail, this also waits out the after-delay: by default a reward trail takes 0.4 +
    /// 0.05 = 0.45 s before the caller goes on. A null sound is skipped.
    /// </summary>
    static IEnumerator FlyOne(Kind kind, Vector3 start, Vector3 end, SoundPlayer? launch, SoundPlayer? arrival)
    {
        launch?.Play();
        CurveMovement trail = Trail(kind, start, end);
        yield return Wait.Seconds(kind.Duration);
        arrival?.Play();
        yield return ReturnTrail(kind, [trail]);
    }

    static IEnumerator ReturnTrail(Kind kind, CurveMovement[] trails)
    {
        yield return kind.AfterDelay;
        foreach (CurveMovement trail in trails)
            kind.Pool.Return(trail);
    }

    sealed record Kind(SceneObjectPool<CurveMovement> Pool, float Duration, Wait AfterDelay);
}
