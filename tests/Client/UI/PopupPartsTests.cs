/*
 * Checks the parts a popup can carry by opening one through the queue of PopupTest, stepping
 * simulated time and comparing the words that callbacks leave in Story. A test first equips the
 * template, then Show opens an instance, attaches listeners to that instance and empties Story.
 * Taking the story clears it, so a comparison covers just the time since the one before.
 */
namespace Pelmora.Tests;

using System.Collections;
using Nibo.Popup;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>What popups are put together from: animations, automatic closing, switched-off cameras, loading after opening.</summary>
public class PopupPartsTests : PopupTest
{
    /// <summary>
    /// Builds a controller of three states that share a 0.5 s clip. The trigger leads to Close from
    /// any state, as that transition names no source, and Close runs out into Fade. closeAnimation
    /// may name several states separated by commas, whose times add up: "Close,Fade" takes 0.5 +
    /// 0.5 = 1 s.
    /// </summary>
    static PopupAnimator AddAnimations(PopupBehaviour popup, string closeAnimation = "Close", string closeTrigger = "Close")
    {
        PopupAnimator animations = popup.SceneObject.AddComponent<PopupAnimator>();
        animations.animator = popup.SceneObject.AddComponent<Animator>();
        AnimationClip clip = new() { length = 0.5f };
        animations.animator.Controller = new AnimatorController
        {
            parameters = [new AnimatorParameter { name = "Close", kind = ParameterKind.Trigger }],
            states = [new() { name = "Open", clip = clip }, new() { name = "Close", clip = clip }, new() { name = "Fade", clip = clip }],
            transitions =
            [
                new() { to = "Close", conditions = [new AnimatorCondition { parameter = "Close" }] },
                new() { from = "Close", to = "Fade", exitTime = 1 },
            ],
        };
        animations.closeAnimation = closeAnimation;
        animations.closeTrigger = closeTrigger;
        return animations;
    }

    PopupBehaviour Show(string name)
    {
        PopupObject<PopupBehaviour> popup = Open(name);
        // Five frames are enough for the instance to exist, yet end before the opening clip does,
        // so a listener added now still hears "shown".
        Host.Step(5);
        if (popup.GetPopup()!.GetComponent<PopupAnimator>() is { } animations)
        {
            animations.onOpen.Add(() => Story.Add("shown"));
            animations.onCloseState.Add(() => Story.Add("going"));
            animations.onClose.Add(() => Story.Add("gone"));
        }
        Story.Take();
        return popup.GetPopup()!;
    }

    /// <summary>
    /// An empty or unknown trigger starts no closing animation, so those popups must end without
    /// waiting for one.
    /// </summary>
    [Theory]
    [InlineData("Close", "Close", 0.5)]
    [InlineData("Close,Fade", "Close", 1.0)]
    [InlineData("Close", "", 0)]
    [InlineData("Close", "Unknown", 0)]
    public void A_popup_closes_once_its_closing_has_been_seen(string closeAnimation, string closeTrigger, double seconds)
    {
        AddAnimations(Template<PopupBehaviour>("A"), closeAnimation, closeTrigger);
        PopupBehaviour popup = Show("A");
        Assert.Equal("shown", Run());
        popup.Close();
        Host.Run(0.1);
        // A second request during the animation is told as closing again but doesn't put off the
        // end; after an instant close it is silent.
        popup.Close();
        bool isInstant = seconds == 0;
        Assert.Equal(isInstant ? "closing:A going gone close:A" : "closing:A going closing:A", Story.Take());
        // 0.1 s have gone by already: for 0.5 this stops at 0.4 s and the next run reaches 0.7 s,
        // so the end must fall between the two.
        Assert.Equal("", Run(Math.Max(0, seconds - 0.2)));
        Assert.Equal(isInstant ? "" : "gone close:A", Run(0.3));
        Assert.False(popup.Exists());
    }

    [Fact]
    public void A_hidden_popup_closes_without_its_animation()
    {
        AddAnimations(Template<PopupBehaviour>("A"));
        PopupBehaviour popup = Show("A");
        // An inactive object plays nothing, so "going" is missing below and the close must not
        // wait for it.
        popup.SceneObject.SetActive(false);
        popup.Close();
        Assert.Equal("closing:A gone close:A", Run());
        Assert.Equal(0, Queue.Count);
    }

    [Theory]
    [InlineData(PopupClosingType.Self, "closing:A close:A")]
    [InlineData(PopupClosingType.External, "up")]
    public void A_popup_that_nobody_closes_goes_by_itself(PopupClosingType type, string story)
    {
        PopupAutoCloser closer = Template<PopupBehaviour>("A").SceneObject.AddComponent<PopupAutoCloser>();
        (closer.type, closer.duration) = (type, 2);
        PopupBehaviour popup = Show("A");
        popup.GetComponent<PopupAutoCloser>()!.onTimesUp.Add(() => Story.Add("up"));
        // Three seconds at zero scale count for nothing, or the 2 s would be over before the first
        // check. Self closes the popup without raising onTimesUp; External raises it and leaves
        // the popup open.
        Clock.Scale = 0;
        Host.Run(3);
        Clock.Scale = 1;
        Assert.Equal("", Run(1.8));
        Assert.Equal(story, Run(0.2));
    }

    [Fact]
    public void Cameras_come_back_when_the_last_popup_that_hides_them_goes()
    {
        Camera ground = Camera("ground", 1), sky = Camera("sky", 2), kept = Camera("kept", 3), off = Camera("off", 1);
        off.Enabled = false;
        CameraDisabler first = New<CameraDisabler>(), second = New<CameraDisabler>(), late = New<CameraDisabler>();
        foreach (CameraDisabler disabler in (CameraDisabler[])[first, second, late])
        {
            disabler.Off();
            disabler.exceptCameraNames.Add("kept");
        }
        (first.targetLayers, second.targetLayers, late.targetLayers, late.delay) = (1, 3, 3, 1);
        first.On();
        second.On();
        Assert.Equal((false, false, true), (ground.Enabled, sky.Enabled, kept.Enabled));
        second.Off();
        Assert.Equal((false, true), (ground.Enabled, sky.Enabled));
        late.On();
        // Taken back within its delay of 1 s, late must not strike afterwards.
        late.Off();
        Host.Run(2);
        Assert.True(sky.Enabled);
        sky.SceneObject.DestroyNow();
        // off was disabled before any of them hid cameras, so it must not be switched on here.
        first.Off();
        Assert.Equal((true, false), (ground.Enabled, off.Enabled));

        second.On();
        CameraDisabler.Clear();
        Assert.True(ground.Enabled);

        static Camera Camera(string name, int mask)
        {
            Camera camera = New<Camera>(name);
            camera.Mask = mask;
            return camera;
        }
    }

    [Theory]
    [InlineData("good", "filled:True shown", true)]
    [InlineData("bad", "filled:False", false)]
    [InlineData("silent", "filled: shown", true)]
    public void A_loading_popup_shows_its_content_once_it_is_there(string answer, string story, bool isShown)
    {
        Camera scene = New<Camera>("scene");
        scene.Mask = 1;
        LoadingTemplate("A");
        LoadingPopup popup = (LoadingPopup)Show("A");
        popup.answer = answer;
        popup.GetComponent<PopupAnimator>()!.onOpen.Add(() => Story.Add($"camera:{scene.Enabled}"));
        popup.heard = Story.Add;
        popup.StartLoading();
        // The second call must not start another load, or "filled" would be told twice.
        popup.StartLoading();
        Assert.Equal((true, true, false), (popup.IsInLoading, Indicator.IsActiveAndEnabled, popup.root.ActiveInHierarchy));
        string told = Run(1.2);
        // Only camera:True is cut out: a camera already off when onOpen fires would leave
        // camera:False behind and fail. It goes off after that, and only if the content is shown.
        Assert.Equal(story, told.Replace(" camera:True", ""));
        Assert.Equal((false, false, isShown, !isShown), (popup.IsInLoading, Indicator.IsActiveAndEnabled, popup.root.ActiveInHierarchy, scene.Enabled));
        popup.StartLoading();
        Run(1.2);
        Assert.False(popup.IsInLoading);
        popup.Close();
        Assert.True(scene.Enabled);
    }

    [Fact]
    public void A_popup_that_closes_while_it_loads_leaves_the_screen_free()
    {
        LoadingTemplate("A");
        LoadingPopup popup = (LoadingPopup)Show("A");
        popup.StartLoading();
        // Closes before the 0.2 s of loading are over, so the indicator has to go without a
        // result.
        Queue.Close(popup);
        Run();
        Assert.True(IsInputFree);
    }

    static void LoadingTemplate(string name)
    {
        LoadingPopup popup = Template<LoadingPopup>(name);
        AddAnimations(popup);
        popup.SceneObject.AddComponent<CameraDisabler>().targetLayers = 1;
        popup.root = new SceneObject("root", popup.Transform, rect: true);
    }

    sealed class LoadingPopup : PreLoadingPopup
    {
        [NotAuthored] public string answer = "good";
        [NotAuthored] public Action<string>? heard;

        /// <summary>
        /// With "silent" it ends without calling onResult. OnLoadComplete then gets null, which is
        /// told as "filled:" with nothing behind it, and the content is shown all the same.
        /// </summary>
        protected override IEnumerator OnLoading(Action<Result> onResult)
        {
            yield return Wait.Seconds(0.2f);
            if (answer != "silent")
                onResult(new Result(answer == "good"));
        }

        protected override void OnLoadComplete(Result? result) => heard?.Invoke($"filled:{result?.isSuccess}");
    }
}
