/*
 * Shows on the stopped reels what a free spin has collected. SpinEndState first runs
 * GoldenBuffaloEntrance, which sends the golden buffalos one by one to the gauge and announces a
 * filled panel, and then ChangeBuffaloSymbol, which turns the animals of the filled panels. The
 * announcement goes by the gauge's own count, the turning by GoldenCount from the extras. The
 * effect pool and the popup's animator are set in Initialize, which has to run before.
 */
namespace SlotGame.Machine.S1021;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What follows the stop of every free spin: golden buffalos are collected, and animals turned.</summary>
partial class SlotMachine1021
{
    public const string FEATURE_TRIGGER = "Open";

    const float TrailDepth = -10;

    public float lineTrailDelayTime = 0.4f;
    public GoldenCollect1021 goldenCollect;
    public SceneObject collectFeaturePopup;
    public float featureShowingTime = 2.2f;
    public Animator enchantEffectReference;
    public SceneObject enchantEffectPool;
    public float enchantTime = 0.5f;
    public float buffaloTranceTime = 0.45f;
    public SceneObject lineTrail;
    public float lineTrailMoveTime = 0.45f;
    public SoundPlayer free_h1g_fire_sound;
    public SoundPlayer free_buffalorized_sound;
    public SoundPlayer free_buffalo_change_sound;

    /// <summary>What the first, second ... panel turns.</summary>
    public string[] collectedChangeSymbols = ["10", "9", "8", "7"];

    readonly List<Animator> enchantList = [];
    Animator collectFeatureAnimator = null!;
    SceneObjectPool<Animator> enchantEffectOP = null!;

    IEnumerator GoldenBuffaloEntrance()
    {
        // CellsOf returns an array made before the first step, so the loop isn't disturbed when a
        // cell's id becomes that of the buffalo.
        foreach (ReelCell cell in CellsOf(goldenBuffaloSymbolID))
        {
            cell.Landed.SetVisual(SymbolVisualType.Etc1, 0);
            yield return Wait.Seconds(lineTrailDelayTime);
            lineTrail.Transform.Position = cell.Landed.Transform.Position with { Z = TrailDepth };
            lineTrail.SetActive(true);
            lineTrail.Transform.TweenMove(goldenCollect.GetCircleTargetPos() with { Z = TrailDepth }, lineTrailMoveTime);
            free_h1g_fire_sound.Play();
            yield return Wait.Seconds(lineTrailMoveTime);
            yield return goldenCollect.Collecting_Open();
            lineTrail.SetActive(false);
            cell.Reel.ChangeMainSymbol(cell.Row, buffaloSymbolID);
            if (goldenCollect.IsCollected)
                yield return AnnouncePanel();
        }
    }

    IEnumerator AnnouncePanel()
    {
        // Beyond the last panel no animal is left to announce.
        if (goldenCollect.PannelCount <= collectedChangeSymbols.Length)
        {
            collectFeaturePopup.SetActive(true);
            free_buffalorized_sound.Play();
            collectFeatureAnimator.SetTrigger($"{FEATURE_TRIGGER}{goldenCollect.PannelCount}");
            yield return Wait.Seconds(featureShowingTime);
            collectFeaturePopup.SetActive(false);
        }
        // Cleared also when nothing was shown, so that the next golden buffalo doesn't take up the
        // same panel again.
        goldenCollect.IsCollected = false;
    }

    IEnumerator ChangeBuffaloSymbol()
    {
        // Panels filled in earlier spins count too, as their animals land anew. With one full
        // panel just "10" is looked for, and a kind that isn't on the reels is skipped without its
        // sound and waits.
        foreach (ReelCell[] cells in collectedChangeSymbols.Take(GoldenCount / GoldenCollect1021.MAX_COUNT).Select(CellsOf).Where(cells => cells.Length > 0))
        {
            foreach (ReelCell cell in cells)
            {
                enchantList.Add(enchantEffectOP.Get());
                enchantList[^1].Transform.Position = cell.Landed.Transform.Position;
            }
            free_buffalo_change_sound.Play();
            yield return Wait.Seconds(enchantTime);
            // The symbols change while the effects still play over them; these go back to the pool
            // after buffaloTranceTime.
            foreach (ReelCell cell in cells)
                cell.Reel.ChangeMainSymbol(cell.Row, buffaloSymbolID).SetVisual(SymbolVisualType.Etc1, 0);
            yield return Wait.Seconds(buffaloTranceTime);
            enchantList.ForEach(enchantEffectOP.Return);
            enchantList.Clear();
        }
    }
}
