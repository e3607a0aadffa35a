/*
 * Checks the waiting indicator through its whole round: Get hands one out, Show and Hide fade it,
 * and it goes back for the next Get, either by itself after hiding or through Return. The
 * constructor registers the blueprint that Get needs, so it has to run before any of the tests.
 * Time is advanced by hand with Host.Run, and the fades are judged by the alpha of the group and
 * of the icon. The last test is about ImageLoader and its fallback object.
 */
namespace Pelmora.Tests;

using Keltro.UI;
using Pelmora.Engine;

public class LoadingIndicatorTests : GameTest
{
    public LoadingIndicatorTests()
    {
        SceneObject template = SceneObject.Blueprint("LoadingIndicator", rect: true);
        LoadingIndicator indicator = template.AddComponent<LoadingIndicator>();
        indicator.canvasGroup = template.AddComponent<CanvasGroup>();
        indicator.icon = new SceneObject("icon", template.Transform, rect: true).AddComponent<Image>();
        BuiltIn.Add("LoadingIndicator", template);
    }

    [Fact]
    public void The_spinner_shows_only_when_it_takes_longer()
    {
        LoadingIndicator indicator = LoadingIndicator.Get(New<Camera>("owner").Transform);
        Assert.Equal("owner", indicator.Transform.Parent!.Name);
        indicator.Show(true);
        Host.Run(0.3);
        // After 0.3 seconds the group already covers the screen and holds touches, but the icon is
        // still clear; a short wait shows no spinner. By 0.8 seconds, further down, it is fully
        // visible.
        Assert.Equal((true, 1f, true, 0f), (indicator.IsActive, indicator.canvasGroup.alpha, indicator.canvasGroup.blocksTouches, indicator.icon.Color.A));
        indicator.Hide();
        Host.Run(1);
        Assert.Equal((false, 0f, 0f), (indicator.IsActive, indicator.canvasGroup.alpha, indicator.icon.Color.A));

        indicator.Show(false);
        Host.Run(0.8);
        Assert.Equal((false, 1f), (indicator.canvasGroup.blocksTouches, indicator.icon.Color.A));
    }

    [Fact]
    public void A_hidden_one_goes_back_as_it_was()
    {
        LoadingIndicator indicator = LoadingIndicator.Get(), own = LoadingIndicator.Get(autoReturn: false);
        // Hiding now takes two seconds, so after one second the callback is still due, while the
        // other indicator has gone at its usual pace.
        indicator.SetProperteis(0, Ease.Linear, 2, Ease.Linear);
        bool isHidden = false;
        indicator.Show(true).Hide(() => isHidden = true);
        own.Show(true).Hide();
        Host.Run(1);
        Assert.Equal((false, true, false), (isHidden, indicator.SceneObject.ActiveInHierarchy, own.SceneObject.ActiveSelf));
        // Without autoReturn, the hidden indicator stays with its owner and must not be handed out
        // to somebody else.
        Assert.NotSame(own, LoadingIndicator.Get());
        Host.Run(1.1);
        Assert.True(isHidden);
        Assert.Same(indicator, LoadingIndicator.Get());
        indicator.Show(true).Hide();
        Host.Run(0.3);
        // Gone within 0.3 seconds, so the two seconds set above did not outlast the return.
        Assert.False(indicator.SceneObject.ActiveSelf);
    }

    /// <summary>Whoever gets it next would see the rest of the last wait.</summary>
    [Theory]
    [InlineData(0.3)]
    [InlineData(1)]
    public void One_that_is_given_back_while_it_shows_begins_anew(double shown)
    {
        LoadingIndicator indicator = LoadingIndicator.Get(), other = LoadingIndicator.Get();
        indicator.Show(true);
        other.Show(true);
        Host.Run(shown);
        LoadingIndicator.Return(indicator);
        Assert.Same(indicator, LoadingIndicator.Get());
        // Time goes on after the return, so a fade that was left running would make the indicator
        // visible again.
        Host.Run(1);
        Assert.Equal((false, 0f, 0f), (indicator.IsActive, indicator.canvasGroup.alpha, indicator.icon.Color.A));
    }

    [Fact]
    public void An_image_that_waits_for_its_picture_shows_something_else_only_when_it_has_to()
    {
        SceneObject fallback = new("fallback");
        ImageLoader loader = new SceneObject("picture", rect: true).AddComponent<ImageLoader>();
        loader.fallbackObject = fallback;
        loader.SetSprite(null);
        Assert.True(fallback.ActiveSelf);

        loader.image = loader.SceneObject.AddComponent<Image>();
        loader.useNativeSize = true;
        // With useNativeSize the rect takes the 30 by 20 of the texture, and the fallback gives
        // way to the picture.
        loader.SetSprite(ImageLoader.ConvertToSprite(new Texture(30, 20, null), 0, 1));
        Assert.Equal((false, true, new System.Numerics.Vector2(30, 20)), (fallback.ActiveSelf, loader.Image!.Enabled, loader.RectTransform.Size));
        loader.SetSprite(null);
        Assert.False(loader.Image.Enabled);
        Assert.Null(ImageLoader.ConvertToSprite(null, 0, 0));
    }
}
