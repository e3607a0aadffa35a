namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The mission hub: a strip of four tabs beside their panels.</summary>
public static class MissionHub
{
    const float TabX = -540;
    const float TabStep = 152;

    /// <summary>On an upright screen the tabs stand above the panels, which then have the whole width.</summary>
    const float UprightScale = 1.15f, UprightTabY = 818, UprightTabStep = 262;

    public static readonly ContentBundle Bundle = new("popup_missionpass", bundle =>
    {
        MissionPassPopup hub = Template.Ui<MissionPassPopup>();
        RectTransform root = hub.Box("root").Filling();

        // Opaque, so that the lobby or machine behind it costs no time while the pass scrolls.
        root.Shade().Tinted(Color.Hex("04103a"));
        root.Bubbles(1280, 2200).At(0, -1140);
        RectTransform content = root.Box("content").At(0, -10);
        RectTransform window = Fit(content.Box("fit")).Box("window").MovedIfUpright(-MissionParts.PanelX * UprightScale, -110, UprightScale);
        RectTransform tabs = window.Box("tabs");
        hub.tabToggles =
        [
            Tab(tabs, 0, "PASS", "sports-medal", Tone.Blue),
            Tab(tabs, 1, "DAILY", "bullseye", Tone.Coral),
            Tab(tabs, 2, "CLAMS", "oyster", Tone.Teal),
            Tab(tabs, 3, "BLITZ", "high-voltage", Tone.Purple),
        ];
        hub.tabBlock = window.Child<TouchCatcher>("tab block").At(TabX, 0, 160, MissionParts.PanelHeight).Hidden().SceneObject;
        hub.tabBlock.Transform.Child<TouchCatcher>("upright").At(MissionParts.PanelX - TabX, UprightTabY, MissionParts.PanelWidth, 200);
        hub.contentPanels = [PassTab.Add(window, hub), DailyTab.Add(window, hub), ClamTab.Add(window, hub, root), BlitzTab.Add(window, hub)];
        hub.slotCardRef = SlotCards.Add(hub).Hidden();
        hub.playSlotSound = hub.Sound(Sounds.Whoosh);
        hub.OpensAfterLoading(root, content);
        bundle.Add(hub);
    });

    /// <summary>The least upright of the upright screens aren't high enough for the whole window.</summary>
    static RectTransform Fit(RectTransform box)
    {
        ResolutionTransform fit = box.Add<ResolutionTransform>();
        fit.executeType = ExecuteType.EveryFrame;
        fit.presets = [Step(ResolutionType.P_3_2, 1), Step(ResolutionType.P_4_3, 0.9f)];
        return box;

        static ResolutionTransform.TransformPreset Step(ResolutionType narrowerThan, float scale) => new()
        {
            condition = new() { resolution = narrowerThan, compareType = ComparisonType.LessOrEqual },
            localScale = new(scale, scale, 1),
        };
    }

    static Toggle Tab(Component strip, int index, string name, string icon, Tone tone)
    {
        // Copies of a tab are placed by others, so it is its seat that moves with the screen.
        RectTransform seat = strip.Box("seat").At(TabX, (1.5f - index) * TabStep)
            .MovedIfUpright(MissionParts.PanelX + (index - 1.5f) * UprightTabStep, UprightTabY, 1.3f);
        RectTransform tab = seat.Box(name, 144, 140);
        tab.Picture(Art.Panel(), 144, 140).HitTarget = true;
        Toggle toggle = tab.Add<Toggle>();
        toggle.transition = ControlTransition.None;
        toggle.checkmark = tab.Picture(Art.Panel(tone), 156, 148);
        RectTransform face = tab.Box("face").At(0, 16);
        Image light = face.Glow(MissionParts.Warm, 220);
        face.Icon(icon, 78).Floating(3, 2.6f + index * 0.3f);
        face.Animate(new Clip("Idle", 0.1f).Fade(light, 0.2f, 0.2f), new Clip("On", 0.6f).Pulse(face, 1.4f).Fade(light, 1, 0.2f));
        tab.Label(name, 27).At(0, -42);
        SoundPlayer click = tab.Add<SoundPlayer>();
        click.audioItems[0].value = Sounds.Click;
        click.triggerType = AudioTriggerType.MouseDown;
        return toggle;
    }
}
