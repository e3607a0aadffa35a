/*
 * Puts a number of card-sized boxes into a copy of the reward popup's row and checks that the row,
 * as scaled, fits the width of the screen.
 */
namespace Pelmora.Content.Tests;

using Keltro.Popup;
using Pelmora.Engine;

public sealed class RewardViewTests : IDisposable
{
    const float ScreenWidth = 1280;

    readonly HeadlessHost host = new();

    public RewardViewTests() => Log.ToConsole = false;

    /// <summary>The richest pack of the shop brings six at once.</summary>
    [Theory, InlineData(1), InlineData(4), InlineData(6)]
    public void Rewards_side_by_side_stay_on_the_screen(int count)
    {
        RewardViewPopup popup = ContentCheck.TemplatesOf(RewardViews.Bundle).Select(template => template.GetComponent<RewardViewPopup>()).First(found => found is not null)!;
        SceneObject canvas = new("canvas", rect: true);
        canvas.AddComponent<Canvas>();
        // Copies the parent of the item holder, not the holder alone, so the row keeps its
        // surroundings.
        SceneObject front = popup.itemHolder.Parent!.SceneObject.Copy(canvas.Transform);
        RectTransform row = front.GetComponentInChildren<HorizontalLayout>()!.RectTransform;
        float width = popup.rewardItemTemplate.RectTransform.Size.X;
        for (int i = 0; i < count; i++)
            row.Box($"reward {i}", width, 400);
        // The sizes are read only after the layout has had time to run.
        host.Run(0.2);
        Assert.InRange(row.Size.X * row.LocalScale.X, width, ScreenWidth);
        // The unscaled row keeps the full width of its cards, so the fitting has to come from its
        // scale and not from squeezing or overlapping them.
        Assert.Equal(width * count, row.Size.X);
    }

    public void Dispose()
    {
        host.Dispose();
        GC.SuppressFinalize(this);
    }
}
