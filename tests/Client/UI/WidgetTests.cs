/*
 * Checks the small interface components one by one: gauge, pages, magnet, lock shade, fitter,
 * ellipsis, carousel, shader helpers and clip player. The cases set public fields, let the host
 * run and compare positions, scales, alphas or the words that callbacks left in Story. Components
 * that read their fields on waking are put on an inactive object, which is switched on only when
 * all is set. Many expected numbers depend on time adding up across several runs, so changing one
 * wait shifts the checks after it.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Nibo.UI;
using Nibo.Util;
using Pelmora.Engine;
using SlotGame.UI;

public sealed class WidgetTests : InterfaceTest
{
    [Fact]
    public void A_gauge_fills_up_once()
    {
        RadialGauge gauge = NewUi<RadialGauge>(10, 10);
        gauge.gaugeImage = NewUi<Image>(10, 10);
        gauge.gaugeImage.FillAmount = 0.2f;
        gauge.endEffect = NewRect(10, 10);
        gauge.onValueChanged.Add(() => Story.Add("changed"));
        // The way from 0.2 to 0.5 takes 0.3 seconds, so after 0.15 the gauge stands at 0.35.
        gauge.SetProgress(0.5f, true, () => Story.Add("done"));
        Host.Run(0.15);
        Near(0.35f, gauge.Progress);
        Host.Run(0.2);
        // Asking for the value already reached, or for one below zero, does nothing and drops the
        // callback: Story holds only the words of the first call.
        gauge.SetProgress(0.5f, true, () => Story.Add("again"));
        gauge.SetProgress(-1, true, () => Story.Add("below"));
        Host.Run(0.5);
        Assert.Equal("changed done", Story.Take());
        // The end effect turns with the fill. At 0.5 that is half a turn, which takes the x axis
        // to -1 and also shows that the call with -1 left the gauge where it was.
        Near(-1, Vector3.Transform(Vector3.UnitX, gauge.endEffect.LocalRotation).X);
        gauge.SetProgress(0.75f, false);
        // Going to zero happens at once even when animation is asked for, as no time passes before
        // the check.
        gauge.SetProgress(0, true);
        Assert.Equal((0, ""), (gauge.Progress, Story.Take()));
    }

    [Theory]
    [InlineData(PageViewDirection.Horizontal, 3, "-300 -600 -700 -700")]
    [InlineData(PageViewDirection.Vertical, 3, "300 600 700 700")]
    public void Pages_end_where_the_content_does(PageViewDirection direction, int last, string places)
    {
        SceneObject holder = NewRect(300, 300).SceneObject;
        // The view must not wake before its content and buttons are set, as it hides the button
        // for going back right when it is switched on.
        holder.SetActive(false);
        PageView view = holder.AddComponent<PageView>();
        (view.direction, view.content, view.prevButton, view.nextButton) = (direction, NewRect(1000, 1000), NewUi<Button>(10, 10), NewUi<Button>(10, 10));
        view.onMove.Add(() => Story.Add($"page{view.PageIndex}"));
        holder.SetActive(true);
        Assert.Equal((false, true), (view.prevButton.SceneObject.ActiveSelf, view.nextButton.SceneObject.ActiveSelf));
        List<float> reached = [];
        // Pages are 300 apart, but the last stop is where the content ends: 1000 - 300 = 700
        // instead of 900. The fourth click finds no further page and stays at index 3, yet onMove
        // is raised again, hence page3 twice.
        for (int i = 0; i < 4; i++)
        {
            view.nextButton.clicked.Invoke();
            Host.Run(0.8);
            reached.Add(direction == PageViewDirection.Horizontal ? view.content.AnchoredPosition.X : view.content.AnchoredPosition.Y);
        }
        Assert.Equal((places, last), (string.Join(' ', reached), view.PageIndex));
        Assert.Equal((true, false), (view.prevButton.SceneObject.ActiveSelf, view.nextButton.SceneObject.ActiveSelf));
        Assert.Equal("page1 page2 page3 page3", Story.Take());
        // Without a wait in between, the content must already be at its start, so GoTo jumps where
        // the buttons glide.
        view.GoTo(0);
        Assert.Equal(Vector2.Zero, view.content.AnchoredPosition);
    }

    [Theory]
    [InlineData(Magnet.Direction.Right, 1)]
    [InlineData(Magnet.Direction.Left, -1)]
    public void An_icon_keeps_beside_its_text(Magnet.Direction direction, int side)
    {
        Text text = NewUi<Text>(10, 30, 40, 0);
        (text.Wrap, text.Content) = (false, "12");
        Magnet magnet = text.SceneObject.AddComponent<Magnet>();
        (magnet.target, magnet.direction) = (NewRect(20, 20, 0, 7), direction);
        foreach (string content in (string[])["12", "1,234,567"])
        {
            text.Content = content;
            Host.Step();
            // The text is centred on 40, so its edge lies half its preferred width away, and the
            // icon's centre half its own width of 20 further out. The y of 7 is left alone.
            Near(40 + side * (text.PreferredSize.X / 2 + 10), magnet.target.LocalPosition.X);
        }
        text.Content = "9";
        // Align places the icon right away; otherwise a change of the text takes effect with the
        // next step.
        magnet.Align();
        Near(40 + side * (text.PreferredSize.X / 2 + 10), magnet.target.LocalPosition.X);
        Near(7, magnet.target.LocalPosition.Y);
    }

    [Fact]
    public void Only_a_long_lock_darkens_a_button()
    {
        Button button = NewUi<Button>(10, 10);
        LockShade shade = button.SceneObject.AddComponent<LockShade>();
        (shade.button, shade.shade) = (button, NewUi<Image>(10, 10));
        // Sets the lock, lets time pass and reads the shade. The calls build on each other, so
        // their order within a tuple matters.
        float Darkness(bool isLocked, double seconds)
        {
            button.Interactable = !isLocked;
            Host.Run(seconds);
            return shade.shade.Color.A;
        }
        // Unlocking for 0.1 seconds starts the count anew: two locks of 2.7 seconds leave the
        // shade clear, while the 0.8 added next make 3.5 without a break and darken it.
        Assert.Equal((0, 0, 0), (Darkness(true, 2.7), Darkness(false, 0.1), Darkness(true, 2.7)));
        Assert.Equal((shade.strength, 0), (Darkness(true, 0.8), Darkness(false, 0.1)));
        // A button that can be pressed but is useless counts as locked, with the same delay.
        shade.IsUseless = () => true;
        Assert.Equal((0, shade.strength), (Darkness(false, 2.7), Darkness(false, 0.8)));
    }

    [Fact]
    public void Items_shrink_until_they_fit_their_container()
    {
        ScaleFitter fitter = NewUi<ScaleFitter>(10, 10);
        fitter.container = NewRect(500, 100);
        fitter.items = [NewRect(200, 10, name: "a"), NewRect(300, 10, name: "b"), NewRect(500, 10, name: "c")];
        fitter.items[1].LocalScale = new Vector3(2);
        Host.Step();
        // The widths 200 + 300 + 500 make 1000 for a container of 500, which gives a factor of
        // 0.5. An item's own scale is left out of the sum but kept in the result, so "b" goes from
        // 2 to 1.
        Assert.Equal([0.5f, 1, 0.5f], Scales());
        RectTransform other = NewRect(1300, 10);
        // The substitute is found by the item's name and counts in its place: 200 + 1300 + 500 =
        // 2000 gives 0.25. It takes over the scale of "b" as well, 2 * 0.25 = 0.5, while "b"
        // itself returns to 2.
        fitter.AddSubstitute("b", other);
        Host.Step();
        Assert.Equal([0.25f, 2, 0.25f], Scales());
        Assert.Equal(0.5f, other.LocalScale.X);
        fitter.ClearSubstitute();
        fitter.container.SetWidth(1000);
        Host.Step();
        Assert.Equal([1, 2, 1], Scales());
        Assert.Equal(1, other.LocalScale.X);

        float[] Scales() => [.. fitter.items.Select(i => i.LocalScale.X)];
    }

    [Fact]
    public void A_text_too_long_ends_in_dots()
    {
        Text text = NewUi<Text>(100, 30);
        text.Wrap = false;
        // Digits of equal width make the average below the width of each one, which the expected
        // count relies on. It has to be measured before the step, because the component then
        // replaces the content.
        text.Style.evenDigits = true;
        text.SceneObject.AddComponent<TextEllipsis>();
        text.Content = "88888888888888888888888888";
        float letter = text.PreferredSize.X / text.Content.Length;
        Host.Step(2);
        // The digits get 88 of the 100 units, and the cast drops a digit that would fit only in
        // part.
        Assert.Equal(new string('8', (int)(88 / letter)) + "...", text.Content);
        text.Content = "short";
        Host.Step();
        Assert.Equal("short", text.Content);
    }

    [Theory]
    [InlineData(1000, 720, 0, 880)]
    [InlineData(1000, 720, 500, 500)]
    [InlineData(2000, 1440, 0, 940)]
    public void A_panel_is_as_wide_as_the_screen_allows_up_to_a_limit(int width, int height, float most, float expected)
    {
        Host.SetScreenSize(width, height);
        SafePanelHasMaxSize panel = NewUi<SafePanelHasMaxSize>(10, 10);
        panel.maxSize = new Vector2(most, 0);
        // The larger margin of 60 applies to both sides: 1000 - 120 = 880. At 2000 by 1440 a unit
        // is two pixels, so (2000 - 120) / 2 = 940. A limit of 0 means none, which is also why the
        // height stays at 10.
        SafePanelHasMaxSize.SetCustomSafeArea(new SafePanel.SafeMargin(20, 60, 0, 0));
        Host.Step();
        Near(expected, panel.RectTransform.Size.X);
        Near(10, panel.RectTransform.Size.Y);
    }

    [Fact]
    public void Pictures_fade_into_each_other_in_turn()
    {
        SceneObject holder = new("carousel", Canvas.Transform, rect: true);
        holder.SetActive(false);
        GraphicsTransition carousel = holder.AddComponent<GraphicsTransition>();
        Image[] images = [NewUi<Image>(10, 10), NewUi<Image>(10, 10)];
        carousel.transitionGroups = [.. images.Select(image => new GraphicsTransition.TransitionGroup { graphics = [image] })];
        carousel.delayTime = 1;
        holder.SetActive(true);
        // Counted from the start, the looks fall at 0.5, 1.15, 1.65 and 2.65 seconds. With a delay
        // of 1 the second look meets the first fade halfway, and the others find a picture
        // standing still.
        Host.Run(0.5);
        Assert.Equal("1 0", Seen());
        Host.Run(0.65);
        Assert.Contains(images, image => image.Color.A is > 0.1f and < 0.9f);
        Host.Run(0.5);
        Assert.Equal("0 1", Seen());
        Host.Run(1);
        Assert.Equal("1 0", Seen());
        // Stop takes the index of the picture to end on, and three more seconds must not bring the
        // other one back.
        carousel.Stop(1);
        Host.Run(3);
        Assert.Equal("0 1", Seen());

        // A picture switched off counts as 0, whatever alpha its colour still has.
        string Seen() => string.Join(' ', images.Select(image => image.SceneObject.ActiveSelf ? image.Color.A : 0));
    }

    [Fact]
    public void Small_widgets_do_their_one_thing()
    {
        Image source = NewUi<Image>(10, 10), copy = NewUi<Image>(10, 10);
        copy.SceneObject.AddComponent<FillSynchronizer>().target = source;
        source.FillAmount = 0.3f;
        Host.Step();
        Assert.Equal(0.3f, copy.FillAmount);

        foreach ((PlatformActivator.Platform platforms, bool stays) in ((PlatformActivator.Platform, bool)[])[
            (PlatformActivator.Platform.Android | PlatformActivator.Platform.iOS, true), (PlatformActivator.Platform.iOS, false)])
        {
            SceneObject holder = new("here");
            holder.SetActive(false);
            holder.AddComponent<PlatformActivator>().targetPlatforms = platforms;
            holder.SetActive(true);
            Assert.Equal(stays, holder.ActiveSelf);
        }

        SpriteRenderer renderer = New<SpriteRenderer>();
        renderer.SceneObject.AddComponent<ShaderProperty>().targetProperties.AddRange([
            new TargetProperty { name = "_Speed", floatValue = 2 }, new TargetProperty { name = "_Way", type = TargetPropertyType.Vector4, vector4Value = new Vector4(1, 2, 3, 4) }]);
        Host.Step();
        MaterialOverrides values = new();
        renderer.GetOverrides(values);
        // The vector is read back as a colour, its four components in the same order.
        Assert.Equal((2, new Color(1, 2, 3, 4)), (values.GetFloat("_Speed"), values.GetColor("_Way")));
    }

    [Fact]
    public void Images_get_random_looks_from_a_shared_pool()
    {
        Material shared = new() { Name = "wave" };
        ImageShaderParams first = NewLook(), second = NewLook();
        Material[] used = [.. first.images.Concat(second.images).Select(image => image.Material!)];
        // Each image gets a material of its own instead of the shared one, with a phase drawn from
        // 1 to 2.
        Assert.Equal(4, used.Distinct().Count());
        Assert.DoesNotContain(shared, used);
        Assert.All(used, material => Assert.InRange(material.GetFloat("_Phase"), 1, 2));
        first.SceneObject.SetActive(false);
        first.SceneObject.SetActive(true);
        // Switching a look off and on again must hand out materials from the same four. A newly
        // made one would lower the count, as would one given to two images.
        Assert.Equal(4, first.images.Concat(second.images).Select(image => image.Material!).Intersect(used).Count());

        ImageShaderParams NewLook()
        {
            SceneObject holder = new("look");
            holder.SetActive(false);
            ImageShaderParams look = holder.AddComponent<ImageShaderParams>();
            look.images = [NewUi<Image>(10, 10), NewUi<Image>(10, 10)];
            look.images.ForEach(image => image.Material = shared);
            look.shaderParams = [new ShaderParamInfo { name = "_Phase", minValue = 1, maxValue = 2 }];
            holder.SetActive(true);
            return look;
        }
    }

    [Fact]
    public void Clips_play_in_their_authored_order()
    {
        SceneObject holder = new("dancer");
        holder.SetActive(false);
        ClipPlayer clips = holder.AddComponent<ClipPlayer>();
        // The clip player must not start a clip by itself, so that the order comes from the
        // AnimationPlayer.
        clips.playOnEnable = false;
        clips.clips = [new AnimationClip { Name = "wave", length = 1 }, new AnimationClip { Name = "bow", length = 1 }];
        holder.AddComponent<AnimationPlayer>().customOrders = [new CustomAnimationOrder { name = "wave", count = 2 }, new CustomAnimationOrder { name = "bow", type = CustomAnimationType.PingPong }];
        holder.SetActive(true);
        // One letter for every half second, with a dot when neither clip is playing. The expected
        // string reads as a second of wave, one of bow, one of neither, and wave again.
        string played = "";
        for (int i = 0; i < 8; i++)
        {
            Host.Run(0.5);
            played += clips.IsPlaying("wave") ? 'w' : clips.IsPlaying("bow") ? 'b' : '.';
        }
        Assert.Equal("wwbb..ww", played);
    }
}
