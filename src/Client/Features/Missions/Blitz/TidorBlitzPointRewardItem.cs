/*
 * Shows one step of the reward list: its number, its progress and its reward. Setup hands the
 * reward to either the common or the big view and null to the other, and Show hides a view that
 * gets nothing.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>One step of the point event in the list of its rewards.</summary>
public class TidorBlitzPointRewardItem : Component
{
    public SceneObject guageObject;
    public Slider gaugeSlider;
    public Text? stepText;
    public SimpleRewardItem commonRewardItem;
    public SimpleRewardItem bigRewardItem;
    public List<VisibleToggle> commonRewardStateVisibleToggles = [];
    public List<VisibleToggle> bigRewardStateVisibleToggles = [];

    public void Setup(TidorBlitzPointRewardInfo? info, int step, long curr, long all)
    {
        guageObject.SetActive(step > 0);
        stepText.OrNull()?.Content = $"{step}";
        gaugeSlider.Value = (float)curr / all;
        // Exactly one view gets an existing reward; if info is null, both are hidden.
        Show(commonRewardItem, commonRewardStateVisibleToggles, info is { isBigIndex: false } ? info : null);
        Show(bigRewardItem, bigRewardStateVisibleToggles, info is { isBigIndex: true } ? info : null);
    }

    static void Show(SimpleRewardItem view, List<VisibleToggle> states, TidorBlitzPointRewardInfo? info)
    {
        // Null fails this pattern as well, so a missing reward and one of type none are treated
        // alike.
        bool isShown = info is { type: not RewardType.none };
        view.SceneObject.SetActive(isShown);
        states.ForEach(state => state.SceneObject.SetActive(isShown));
        if (!isShown)
            return;
        // The status is looked up by its name, so the toggle's entries must carry the names of the
        // status values.
        states.ForEach(state => state.TurnOnByNameInMultiple(info!.status.ToString()));
        view.UpdateContent(info!, SimpleRewardItemValueType.Simple, default);
    }
}
