/*
 * Shows a grid of mission icons whose open bubbles give the text for each kind of mission. The
 * layout adds one icon per sample, and after loading, Begin writes the texts into them. Both steps
 * call MakeMissionInfos and match by position, so its order must be the same at each call.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;

public sealed class TestDailyMissionTooltip : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestDailyMissionTooltip>("Every kind of mission, as its icon tells it", (scene, desk) =>
    {
        desk.Heading.At(0, 322);
        // Five to a row: icon 7 is in column 2 of row 1, at x = -540 + 2 * 250 = -40 and y = 110 -
        // 200 = -90.
        scene.visibleToggle = desk.Stage.Choice([nameof(TestDailyQuestMissionTextType.Tooltip)], (page, _) =>
            scene.dailyMissionIcons = [.. MakeMissionInfos().Select((_, i) => AddIcon(page).At(-540 + i % Columns * 250, 110 - i / Columns * 200))]);
    }) with
    { OpensPopups = false, Shows = typeof(DailyMissionIcon) };

    const int Columns = 5;

    public VisibleToggle visibleToggle;
    public List<DailyMissionIcon> dailyMissionIcons = [];

    protected override void Start() => StartRoutine(Begin());

    /// <summary>Its bubble stays open.</summary>
    static DailyMissionIcon AddIcon(Component page)
    {
        DailyMissionIcon icon = MissionIcons.AddDaily(page);
        foreach (Text text in (Text[])[icon.nextMissionTextLeft, icon.nextMissionTextRight])
        {
            RectTransform bubble = (RectTransform)text.Transform.Parent!.Parent!;
            // With its animator off, the bubble keeps the place it is given here.
            bubble.At(50, 98).GetComponent<Animator>()!.Enabled = false;
            bubble.FindChild("reset")!.Hidden();
            ((RectTransform)bubble.Children[0]).At(-50, -44);
        }
        // Hidden before the field changes below. In the other order this line would hide the right
        // bubble, the one that is meant to stay.
        icon.nextMissionTextLeft.Transform.Parent!.Parent!.Hidden();
        // Both fields now lead to the visible text, so it does not matter which side the icon
        // chooses.
        icon.nextMissionTextLeft = icon.nextMissionTextRight;
        return icon;
    }

    static List<MissionFormatInfo> MakeMissionInfos() =>
    [
        Sample(MissionFormatType.spin, 80), Sample(MissionFormatType.time, 3), Sample(MissionFormatType.bettotal, 1_000_000), Sample(MissionFormatType.wintotal, 10_000_000),
        Sample(MissionFormatType.paywin, 3, 4_000_000), Sample(MissionFormatType.paybet, 1, 400_000), Sample(MissionFormatType.lvup, 5), Sample(MissionFormatType.big, 9),
        Sample(MissionFormatType.mega, 7), Sample(MissionFormatType.epic, 4), Sample(MissionFormatType.free, 6), Sample(MissionFormatType.golden, 3), Sample(MissionFormatType.fish, 3),
    ];

    /// <summary>
    /// The requirement is the second number that paywin and paybet need, such as 3 wins of
    /// 4,000,000. The other kinds leave it at 0.
    /// </summary>
    static MissionFormatInfo Sample(MissionFormatType kind, long value, long requirement = 0) => new($"{kind}", value, requirement);

    IEnumerator Begin()
    {
        yield return SetupAndLoad(new SlotIconLoadingItem());
        // Without an active page the name is null, parsing fails and the bubbles get no text.
        if (Enum.TryParse(visibleToggle.ActiveObject?.Name, out TestDailyQuestMissionTextType mode) && mode == TestDailyQuestMissionTextType.Tooltip)
            SetupTooltips();
    }

    void SetupTooltips()
    {
        // Pairs by position and stops at the shorter list, so a missing icon would lose its text
        // without an error.
        foreach ((DailyMissionIcon icon, MissionFormatInfo sample) in dailyMissionIcons.Zip(MakeMissionInfos()))
            icon.NextMissionText.Content = sample.GetFormat(MissionFormatColor.Brown, "", " ");
    }
}
