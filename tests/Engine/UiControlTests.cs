/*
 * Drives buttons, toggles, sliders, scroll views and text fields through simulated fingers, mouse
 * and keys, and checks what they show and report. Helpers build the controls around the middle of
 * the 1280 by 720 screen, at (640, 360), and the input helpers set a state on Host.Input and step
 * the host so that the controls can react. Event handlers write to the shared Story. TakeStory
 * returns its entries joined by spaces and empties it, so a check sees what happened since the
 * last one.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class UiControlTests : UiTest
{
    /// <summary>
    /// The control is added to the image's own object and shows its state on that image. With the
    /// default anchors, x and y count from the parent's middle, so x = -200 on the canvas lies at
    /// 440 on the screen.
    /// </summary>
    T NewControl<T>(float width, float height, Transform? parent = null, float x = 0, float y = 0) where T : Control, new()
    {
        Image image = New<Image>(width, height, parent, x, y);
        T control = image.SceneObject.AddComponent<T>();
        control.targetGraphic = image;
        return control;
    }

    void Press(float x, float y) => Finger(true, x, y);

    void Release(float x, float y) => Finger(false, x, y);

    void Tap(float x = 640, float y = 360)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>
    /// Each change gets a frame of its own; a press and a release set without a step between them
    /// would leave the controls no frame in which the finger is down. Finger 1 is used throughout,
    /// so a press, its drags and its release belong together.
    /// </summary>
    void Finger(bool down, float x, float y)
    {
        Host.Input.SetFinger(1, down, new Vector2(x, y));
        Host.Step();
    }

    void Drag(float x, float y)
    {
        Host.Input.MoveFinger(1, new Vector2(x, y));
        Host.Step();
    }

    /// <summary>The brightness that the control's graphic is drawn with.</summary>
    int Shade() => (int)(Picture.Drawn[0].Color & 255);

    [Fact]
    public void A_press_shows_in_the_same_frame_and_fades_back()
    {
        Button button = NewControl<Button>(100, 100);
        int clicks = 0;
        button.clicked.Add(() => clicks++);
        Host.Step();
        Assert.Equal(255, Shade());
        Press(640, 360);
        // The pressed shade is 0.8 * 255 = 204 and is there after the one step of the press,
        // without a fade. The click has to wait for the release.
        Assert.Equal((ControlState.Pressed, 204, 0), (button.State, Shade(), clicks));
        Release(640, 360);
        Assert.Equal(1, clicks);
        // One frame after the release the shade must be on its way, neither still 204 nor back at
        // 255.
        Assert.InRange(Shade(), 205, 254);
        Host.Step(10);
        Assert.Equal(255, Shade());
    }

    [Fact]
    public void What_may_not_be_pressed_looks_so_and_stays_quiet()
    {
        Button button = NewControl<Button>(100, 100);
        button.clicked.Add(() => Story.Add("click"));
        button.Interactable = false;
        Host.Step(10);
        Assert.Equal(ControlState.Disabled, button.State);
        Tap();
        button.OnSubmit();
        button.Interactable = true;
        // The button itself may be pressed again here, so the disabled state can come only from
        // the group on the canvas above it.
        CanvasGroup group = Canvas.SceneObject.AddComponent<CanvasGroup>();
        group.interactable = false;
        Host.Step(10);
        Assert.Equal(ControlState.Disabled, button.State);
        Tap();
        Assert.Equal("", TakeStory());
        // A group on the button that ignores its parents lifts the canvas group's ban. The tap and
        // the submit then give one click each.
        button.SceneObject.AddComponent<CanvasGroup>().ignoreParentGroups = true;
        Tap();
        button.OnSubmit();
        Assert.Equal("click click", TakeStory());
    }

    [Fact]
    public void A_control_can_show_its_state_by_another_sprite()
    {
        Texture normal = new(4, 4, null), pressed = new(4, 4, null);
        Button button = NewControl<Button>(100, 100);
        Image image = (Image)button.targetGraphic!;
        image.Sprite = new Sprite(normal, new Rect(0, 0, 4, 4));
        button.transition = ControlTransition.Sprite;
        button.pressedSprite = new Sprite(pressed, new Rect(0, 0, 4, 4));
        Press(640, 360);
        // The pressed sprite changes what is drawn but leaves the Sprite property alone, so the
        // normal one can come back, even when the object is switched off in mid-press.
        Assert.Same(pressed, image.Texture);
        Assert.Same(normal, image.Sprite.Texture);
        button.SceneObject.SetActive(false);
        Assert.Same(normal, image.Texture);
    }

    [Fact]
    public void A_control_can_show_its_state_by_animation()
    {
        Button button = NewControl<Button>(100, 100);
        AnimatorController states = new();
        // Trigger, state and transition share one name. The transitions are given no state to
        // start from, so setting a trigger must lead to its state from the other one.
        foreach (string state in (string[])[button.normalTrigger, button.pressedTrigger])
        {
            states.parameters.Add(new AnimatorParameter { name = state, kind = ParameterKind.Trigger });
            states.states.Add(new AnimatorState { name = state });
            states.transitions.Add(new AnimatorTransition { to = state, conditions = [new AnimatorCondition { parameter = state }] });
        }
        button.transition = ControlTransition.Animation;
        Animator animator = button.SceneObject.AddComponent<Animator>();
        animator.Controller = states;
        Press(640, 360);
        Assert.Equal(button.pressedTrigger, animator.State);
        Release(640, 360);
        Assert.Equal(button.normalTrigger, animator.State);
    }

    [Fact]
    public void Of_grouped_toggles_one_is_on()
    {
        ToggleGroup group = Canvas.SceneObject.AddComponent<ToggleGroup>();
        Toggle a = NewToggle("a", -200), b = NewToggle("b", 200);
        Tap(440);
        Assert.Equal("a:True", TakeStory());
        Assert.True(a.checkmark!.Enabled);
        Assert.False(b.checkmark!.Enabled);
        Tap(840);
        // The toggle that goes off reports before the one that goes on.
        Assert.Equal("a:False b:True", TakeStory());
        // Tapping the toggle that is on leaves it on, as the group must keep one; only allowNone
        // lets the same tap turn it off.
        Tap(840);
        Assert.True(b.IsOn);
        group.allowNone = true;
        Tap(840);
        Assert.False(b.IsOn);
        // Drops the entry for b going off, so that the next check sees only what SetWithoutEvent
        // adds, which must be nothing.
        TakeStory();
        a.SetWithoutEvent(true);
        Assert.Equal("", TakeStory());

        Toggle NewToggle(string name, float x)
        {
            Toggle toggle = NewControl<Toggle>(100, 100, null, x);
            toggle.group = group;
            toggle.checkmark = New<Image>(10, 10, toggle.Transform);
            toggle.checkmark.Enabled = false;
            toggle.changed.Add(on => Story.Add($"{name}:{on}"));
            return toggle;
        }
    }

    [Theory]
    [InlineData(SliderDirection.LeftToRight, 590, 360, 0.25f)]
    [InlineData(SliderDirection.RightToLeft, 590, 360, 0.75f)]
    [InlineData(SliderDirection.BottomToTop, 640, 385, 0.75f)]
    [InlineData(SliderDirection.TopToBottom, 640, 385, 0.25f)]
    public void A_slider_jumps_to_a_press_and_follows_the_finger(SliderDirection direction, float x, float y, float value)
    {
        // Centred on the screen, the slider covers x from 540 to 740 and y from 310 to 410. A
        // press at x = 590 is (590 - 540) / 200 = 0.25 of the way, one at y = 385 is 0.75, and the
        // reversed directions give the rest to 1.
        Slider slider = NewSlider(200, 100);
        slider.direction = direction;
        Press(x, y);
        Near(value, slider.Value);
        // Far beyond the upper right corner the value must stop at an end: 1 where it grows to the
        // right or upwards, otherwise 0.
        Drag(2000, 2000);
        Near(direction is SliderDirection.LeftToRight or SliderDirection.BottomToTop ? 1 : 0, slider.Value);
        Release(2000, 2000);
    }

    Slider NewSlider(float width, float height)
    {
        Slider slider = NewControl<Slider>(width, height);
        slider.handle = NewRect("handle", 20, 20, slider.Transform);
        slider.fill = NewRect("fill", 0, 0, slider.Transform);
        slider.changed.Add(v => Story.Add($"{v:0.##}"));
        return slider;
    }

    [Fact]
    public void A_slider_keeps_to_its_limits()
    {
        Slider slider = NewSlider(200, 20);
        slider.MaxValue = 10;
        slider.wholeNumbers = true;
        slider.Value = 3.4f;
        slider.Value = 3.3f;
        slider.Value = 99;
        slider.Value = float.NaN;
        slider.MinValue = 2;
        // 3.4 is rounded to 3, and 3.3 gives 3 again and so no event. 99 is cut to 10, NaN becomes
        // the lower limit 0, and raising that limit to 2 pushes the value up with it.
        Assert.Equal("3 10 0 2", TakeStory());
        Near(0, slider.NormalizedValue);
        // MinValue is set first, as assignments run from right to left. With both limits at 5 the
        // range is empty, and the share must be 0 and not the NaN of 0 / 0.
        slider.MaxValue = slider.MinValue = 5;
        Near(0, slider.NormalizedValue);
        Assert.Equal(5, slider.Value);
    }

    [Fact]
    public void A_handle_is_taken_where_it_was_grabbed()
    {
        Slider slider = NewSlider(200, 20);
        slider.Value = 0.5f;
        TakeStory();
        // The handle covers 630 to 650, so this press takes it 8 from its middle and must not move
        // it. The drag of 50 then adds 50 / 200 to reach 0.75; a jump to the finger would give
        // 0.79.
        Press(648, 360);
        Assert.Equal("", TakeStory());
        Drag(698, 360);
        Near(0.75f, slider.Value);
        Near(50, slider.handle!.LocalPosition.X);
        Near(150, slider.fill!.Size.X);
    }

    ScrollView NewScrollView(float contentHeight, ScrollMovement movement = ScrollMovement.Elastic)
    {
        New<Image>(200, 200);
        // The view goes on the canvas's first child, so the image made above must be the first
        // thing on the canvas: call this before making other controls.
        ScrollView view = Canvas.Transform.GetChild(0).SceneObject.AddComponent<ScrollView>();
        view.horizontal = false;
        view.movement = movement;
        view.content = NewRect("content", 200, contentHeight, view.Transform);
        // Hung from the top middle, the content stands at Y = 0 when its top is in view, and Y
        // grows as it is scrolled down. For 1000 in a view of 200 the end is at 800.
        view.content.AnchorMin = view.content.AnchorMax = view.content.Pivot = new Vector2(0.5f, 1);
        Host.Step();
        return view;
    }

    [Fact]
    public void A_scroll_view_follows_the_finger_and_glides_on()
    {
        ScrollView view = NewScrollView(1000);
        Button button = NewControl<Button>(100, 1000, view.content);
        button.clicked.Add(() => Story.Add("click"));
        Near(1, view.NormalizedPosition.Y);
        Press(640, 300);
        for (int i = 1; i <= 10; i++)
            Drag(640, 300 + i * 10);
        // The finger has moved 100 but the content 90, because the first move of 10 only starts
        // the drag.
        Near(90, view.content.AnchoredPosition.Y);
        Release(640, 400);
        // The press began on the button, but the drag has taken it over, so the release is no
        // click.
        Assert.Equal("", TakeStory());
        Host.Step(5);
        Assert.InRange(view.content.AnchoredPosition.Y, 100, 150);
        // A press halts the glide. As the finger does not move before its release, this one does
        // click, and the content must stay where it stopped.
        Press(640, 300);
        float stopped = view.content.AnchoredPosition.Y;
        Release(640, 300);
        Assert.Equal("click", TakeStory());
        Host.Step(5);
        Near(stopped, view.content.AnchoredPosition.Y);
    }

    [Theory]
    [InlineData(ScrollMovement.Elastic, 40, 99)]
    [InlineData(ScrollMovement.Clamped, 0, 0)]
    [InlineData(ScrollMovement.Unrestricted, 100, 100)]
    public void At_its_end_a_scroll_view_gives_way_stops_or_goes_on(ScrollMovement movement, float least, float most)
    {
        ScrollView view = NewScrollView(1000, movement);
        // Without inertia, what moves after the release is only the elastic return.
        view.inertia = false;
        Press(640, 400);
        // This short move starts the drag; the next 100 downwards pull the content past its top,
        // so Y goes negative. Elastic follows by less than 100, Clamped by nothing and
        // Unrestricted by all of it.
        Drag(640, 390);
        Drag(640, 290);
        Assert.InRange(-view.content.AnchoredPosition.Y, least, most);
        Release(640, 290);
        Host.Step(60);
        Near(movement == ScrollMovement.Unrestricted ? -100 : 0, view.content.AnchoredPosition.Y);
    }

    [Fact]
    public void Wheel_and_bar_move_a_scroll_view()
    {
        ScrollView view = NewScrollView(1000);
        Slider bar = NewControl<Slider>(20, 200, null, 150);
        bar.direction = SliderDirection.BottomToTop;
        bar.handle = NewRect("handle", 20, 0, bar.Transform);
        // The view is off while it gets its bar, so that it takes up the bar when it is enabled
        // again.
        view.Enabled = false;
        view.verticalBar = bar;
        view.Enabled = true;
        Host.Step();
        Near(1, bar.Value);
        // The handle has the share of the content that is in view: 200 * 200 / 1000 = 40.
        Near(40, bar.handle.Size.Y);
        Host.Input.MoveMouse(new Vector2(640, 360));
        Host.Input.TurnWheel(-2);
        Host.Step(60);
        // Two notches scroll 2 * 60 = 120 of the 800 there are, which leaves the bar at 1 - 120 /
        // 800 = 0.85.
        Near(120, view.content.AnchoredPosition.Y);
        Near(0.85f, bar.Value);
        bar.Value = 0;
        Near(800, view.content.AnchoredPosition.Y);
        Host.Input.TurnWheel(-5);
        Host.Step(60);
        Near(800, view.content.AnchoredPosition.Y);
        // Content of 150 fits into the 200 of the view, so there is nothing to scroll: the bar's
        // object is switched off and the content returns to its top.
        view.content.SetHeight(150);
        Host.Step(60);
        Assert.False(bar.SceneObject.ActiveSelf);
        Near(0, view.content.AnchoredPosition.Y);
    }

    [Fact]
    public void A_scroll_view_goes_to_a_place()
    {
        ScrollView view = NewScrollView(1000);
        view.GoTo(new Vector2(0, 0.5f));
        Near(400, view.content.AnchoredPosition.Y);
        view.GoTo(Vector2.Zero, 0.5f);
        Host.Run(0.25);
        // Half of the time is over, but more than half of the 400 left is done, where an even pace
        // would be at 600: the move slows down towards its end.
        Assert.InRange(view.content.AnchoredPosition.Y, 700, 790);
        Host.Run(0.3);
        Near(800, view.content.AnchoredPosition.Y);
    }

    TextField NewField(string content = "")
    {
        TextField field = NewControl<TextField>(200, 40);
        field.display = NewText("", 100, 30, field.Transform);
        field.display.Align = TextAlign.MiddleLeft;
        // The content is set before the handlers are added, so the starting text leaves no entry
        // in Story.
        field.Content = content;
        field.changed.Add(c => Story.Add(c));
        field.ended.Add(c => Story.Add($"[{c}]"));
        return field;
    }

    /// <summary>
    /// The key goes up only after the step, so its release is seen in the next frame. Because this
    /// method hides the enum's name in expressions, the tests write Engine.Key for a key.
    /// </summary>
    void Key(Key key)
    {
        Host.Input.SetKey(key, true);
        Host.Step();
        Host.Input.SetKey(key, false);
    }

    void Type(string text)
    {
        Host.Input.Type(text);
        Host.Step();
    }

    [Fact]
    public void A_text_field_takes_what_is_typed_while_it_has_the_keyboard()
    {
        TextField field = NewField("ab");
        Type("x");
        Assert.Equal("", TakeStory());
        Tap();
        Type("cd");
        Assert.Equal("abc abcd", TakeStory());
        Key(Engine.Key.Left);
        Key(Engine.Key.Backspace);
        Key(Engine.Key.Home);
        Key(Engine.Key.Delete);
        Type("Z");
        // Left puts the caret between c and d, and Backspace takes the c. Home and Delete take the
        // a, and Z goes in at the front.
        Assert.Equal("abd bd Zbd", TakeStory());
        Key(Engine.Key.Enter);
        Assert.Equal("[Zbd]", TakeStory());
        Assert.False(field.IsFocused);
        Type("x");
        Assert.Equal("Zbd", field.Content);
    }

    [Fact]
    public void A_text_field_limits_and_filters()
    {
        TextField field = NewField();
        field.characterLimit = 4;
        // The filter gets one char at a time and drops it by returning '\0'. The two halves of an
        // emoji are no letters, so both go.
        field.Filter = static (_, _, typed) => char.IsLetter(typed) ? char.ToUpperInvariant(typed) : '\0';
        field.Activate();
        Type("a!b c\ud83d\ude00def");
        Assert.Equal("ABCD", field.Content);
        // Cutting at 4 would split the emoji's pair of chars, so the whole pair goes. The letters
        // stay small: the filter is for typing, not for content that is set.
        field.Content = "abc\ud83d\ude00";
        Assert.Equal("abc", field.Content);
        // The key is held down for two seconds, so it must repeat to delete all three letters.
        Host.Input.SetKey(Engine.Key.Backspace, true);
        Host.Run(2);
        Assert.Equal("", field.Content);
    }

    [Fact]
    public void Escape_takes_typing_back_and_reaches_nobody_else()
    {
        TextField field = NewField("old");
        field.Activate();
        Type("er");
        Host.Input.SetKey(Engine.Key.Escape, true);
        Host.Step();
        // The field uses up the Escape, so the game does not also take it as a step back.
        Assert.False(Input.WasBackPressed);
        Assert.Equal("old", field.Content);
        Assert.False(field.IsFocused);
        field.Activate();
        Tap(1000, 100);
        Assert.False(field.IsFocused);
        field.Activate();
        field.SceneObject.SetActive(false);
        Assert.False(field.IsFocused);
    }

    [Theory]
    [InlineData("x", "x", 1)]
    [InlineData("!", "abcd", 4)]
    [InlineData(Engine.Key.Backspace, "", 0)]
    [InlineData(Engine.Key.Delete, "", 0)]
    [InlineData(Engine.Key.Left, "abcd", 0)]
    [InlineData(Engine.Key.Right, "abcd", 4)]
    public void What_is_typed_takes_the_place_of_a_marked_text(object input, string content, int caret)
    {
        TextField field = NewField("abcd");
        // The text is as long as the limit allows, so "x" fits only if the marked text is taken
        // out before the limit is checked.
        field.characterLimit = 4;
        field.Filter = static (_, _, typed) => char.IsLetter(typed) ? typed : '\0';
        field.Activate();
        // The caret starts at the front, so the 4 expected after "!" shows that marking all moved
        // it to the end.
        Key(Engine.Key.Home);
        Host.Input.SetKey(Engine.Key.LeftControl, true);
        Key(Engine.Key.A);
        // Control is let go before the next step, so the input under test is not read as a
        // shortcut.
        Host.Input.SetKey(Engine.Key.LeftControl, false);
        Image mark = field.display.GetComponentsInChildren<Image>().Single(image => image.Name == "Selection");
        Near(field.display.Measure("abcd").X, mark.RectTransform.Size.X);
        if (input is Key key)
            Key(key);
        else
            Type((string)input);
        Assert.Equal((content, caret), (field.Content, field.CaretPosition));
        // Only "!" leaves the mark, since the filter drops it and nothing is replaced. Left and
        // Right also keep the text, but they end the marking and go to its edge.
        Assert.Equal(content == "abcd" && input is string, mark.Enabled);
        field.Deactivate();
        Assert.False(mark.Enabled);
    }

    [Fact]
    public void The_end_of_a_long_text_stays_in_sight()
    {
        TextField field = NewField();
        field.Activate();
        Type("0123456789abcdef");
        // The display is 100 wide and has room for ten of these characters. With the caret at the
        // end the first six are cut off; at Home the text is handed over whole again.
        Assert.Equal("6789abcdef", field.display.Content);
        Key(Engine.Key.Home);
        Assert.Equal("0123456789abcdef", field.display.Content);
    }
}
