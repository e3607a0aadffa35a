/*
 * Builds the popups that tell of a change in the player's class or year, and a small viewer for
 * the time. Each bundle's callback runs one builder, which makes the popup from its template, lays
 * out a window and hands the changing texts to the popup's fields. Most buttons call a method of
 * the popup directly; Rise attaches no handler and passes its button on as okButton. Year and
 * Stairs hold the parts that several popups share.
 */
namespace Pelmora.Content;

using Keltro;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The news of the VIP classes: their opening, a rise, and the turn of the year.</summary>
public static class VipNotices
{
    public static readonly ContentBundle LevelUp = new("popup_vip_levelup", bundle => bundle.Add(Rise()));

    public static readonly ContentBundle Opening = new("popup_vip_open", bundle => bundle.Add(Welcome()));

    public static readonly ContentBundle KickOff = new("popup_vip_reset_kickoff", bundle => bundle.Add(HeadStart()));

    public static readonly ContentBundle Notice = new("popup_vip_reset_notice", bundle => bundle.Add(NewYear()));

    public static readonly ContentBundle Detail = new("popup_vip_reset_detail", bundle => bundle.Add(CarriedOver()));

    public static readonly ContentBundle TimeViewer = new("vip_reset_time", bundle =>
    {
        VipResetTimeViewer viewer = Template.Ui<VipResetTimeViewer>();
        // Words ends the chain, so timeText is the text inside the well and not the well itself.
        viewer.timeText = viewer.Picture(Art.Well(), 340, 100).Pinned(Side.Left, 10).Words("", 310, 86, 18);
        bundle.Add(viewer);
    })
    { IsBuiltIn = true };

    static VipLevelUpPopup Rise()
    {
        VipLevelUpPopup popup = Template.Ui<VipLevelUpPopup>();
        popup.duration = 0;
        Image window = popup.Window("VIP LEVEL UP!", 660, 560, Tone.Purple);
        RectTransform stage = window.Box("stage"), light = stage.Box("light").At(0, 76);
        light.Rays(ShopParts.Warm, 520);
        light.Sparkles(480, 280, 14);
        popup.vipClassVisibleToggle = stage.VipEmblems(240).At(0, 76);
        RectTransform burst = stage.Box("burst").At(0, 76).Hidden(), words = stage.Box("words").At(0, -96);
        burst.Burst(30, 900);
        // The sound is triggered by enabling, and the burst starts hidden, so the clip's Show at
        // 0.45 sets off both. If the burst were visible from the start, the sound wouldn't wait
        // for the emblem.
        burst.Sound(Sounds.LevelUp).triggerType = AudioTriggerType.OnEnable;
        words.Label("YOU ARE NOW", 24).At(0, 28);
        popup.vipClassText = words.Title("PURPLE DIAMOND", 54).At(0, -18, 540, 66);
        popup.okButton = window.Button("CHECK THE BENEFITS", Tone.Green, 380).At(0, -202);
        // The emblem stays at scale 0 until 0.2, overshoots to 1.35 at 0.5, dips to 0.94 and rests
        // at 1 from 0.85. The light fades in around it, the burst comes just before the peak, and
        // the words follow from 0.65. The last key is at the clip's length of 1.1, so later steps
        // need a longer clip.
        popup.openAnimation = stage.Animate(new Clip("Rise", 1.1f)
            .Along(popup.vipClassVisibleToggle, AnimatedProperty.Scale, (0, 0), (0.2f, 0), (0.5f, 1.35f), (0.7f, 0.94f), (0.85f, 1), (1.1f, 1))
            .Fade(light, 0, 1, start: 0.3f, end: 0.6f).Show(burst, 0.45f).Scale(words, 0, 1, Ease.OutBack, 0.65f, 1)).Playing("Rise");
        return popup;
    }

    static VipOpenPopup Welcome()
    {
        VipOpenPopup popup = Template.Ui<VipOpenPopup>();
        Image window = popup.Window("VIP CLUB", 880, 500, Tone.Purple);
        window.Title("YOU ARE A MEMBER!", 40).At(0, 150);
        Stairs(window).At(0, 30);
        window.Centred("Every level and every purchase earns VIP points.\nThe higher your class, the bigger your bonuses and coin packs!", 760, 64, 23).At(0, -82);
        window.Button("TAKE A LOOK", Tone.Green, 300).At(0, -170).Click(popup.GoToCheck);
        return popup;
    }

    static VipResetKickOffPopup HeadStart()
    {
        VipResetKickOffPopup popup = Template.Ui<VipResetKickOffPopup>();
        Image window = popup.Window("VIP HEAD START", 960, 590, Tone.Purple);
        popup.titleYearText = Year(window).At(0, 176);
        popup.topContentText = window.Centred("", 820, 64, 24).At(0, 102);
        popup.middleContentText = window.Picture(Art.Well(Tone.Purple), 860, 124).At(0, -2).Centred("", 820, 104, 23).Tinted(Color.Hex("ffe052"));
        popup.bottomContentText = window.Centred("", 840, 88, 19).At(0, -118);
        window.Button("OK", Tone.Green, 220).At(0, -214).Click(popup.Close);
        return popup;
    }

    static VipResetNoticePopup NewYear()
    {
        VipResetNoticePopup popup = Template.Ui<VipResetNoticePopup>();
        Image window = popup.Window("A NEW VIP YEAR", 880, 560, Tone.Purple);
        popup.yearTexts = [Year(window).At(0, 166)];
        Stairs(window).At(0, 22);
        window.Centred("Your VIP points have been reset.\nSee what you have carried into the new year!", 760, 64, 24).At(0, -100);
        window.Button("TAKE A LOOK", Tone.Green, 300).At(0, -196).Click(popup.GoToCheck);
        return popup;
    }

    static VipResetDetailPopup CarriedOver()
    {
        VipResetDetailPopup popup = Template.Ui<VipResetDetailPopup>();
        Image window = popup.Window("YOUR HEAD START", 1000, 560, Tone.Purple);
        popup.vipPointGauge = window.PointGauge().At(-310, 10);
        RectTransform sum = window.Box("sum").At(160, 0);
        popup.yearText = Year(sum).At(0, 166);
        // The order counts, as the next line reaches the third item by its index. Share fills
        // contentTexts with a percentage and a year; a bare Line leaves it unset, so the last item
        // gets its single text afterwards.
        popup.vipResetDetailItems = [Share("% OF JAN TO NOV", 76), Share("% OF DECEMBER", 6), Line(-76, Art.Plate(Tone.Coral), "HEAD START IN")];
        popup.vipResetDetailItems[2].contentTexts = [popup.vipResetDetailItems[2].Label("2000", 24).At(-40, 1)];
        window.Button("OK", Tone.Green, 220).At(0, -196).Click(popup.GoToCheck);
        return popup;

        VipResetDetailItem Line(float y, Sprite ground, string words)
        {
            VipResetDetailItem line = sum.Picture(ground, 560, 62).At(0, y).Add<VipResetDetailItem>();
            line.Label(words, 22).Left().At(-226, 1);
            // Amounts are aligned right at 254, so their last digits stand under one another
            // whatever their length.
            line.valueText = line.Number("9,999,999", 30).Right().At(254, 1);
            return line;
        }

        VipResetDetailItem Share(string words, float y)
        {
            VipResetDetailItem line = Line(y, Art.Well(Tone.Purple), words);
            // The number ends at -226, where the words begin, so "100" and "% OF DECEMBER" read as
            // one phrase, and a shorter number still meets the percent sign.
            line.contentTexts = [line.Label("100", 24).Right().At(-226, 1), line.Label("2000", 22).At(-16, 1)];
            return line;
        }
    }

    static Text Year(Component parent)
    {
        Text year = parent.Title("2000", 72);
        // The icons hang on the text, so a caller that places the returned text moves all three
        // together.
        year.Picture(Art.Icon("party-popper", 80)).At(-140, 0).Swaying(8);
        year.Picture(Art.Icon("confetti-ball", 80)).At(140, 0).Swaying(8, 2.4f);
        return year;
    }

    /// <summary>All emblems, each a little larger than the one before.</summary>
    static RectTransform Stairs(Component parent)
    {
        RectTransform stairs = parent.Box("classes");
        stairs.Glow(ShopParts.Warm).Sized(900, 260).Twinkling(0.6f);
        // The left edge of the first emblem. Classes numbered 1 to 7 would take 81 + 90 + ... +
        // 135 = 756, twice 378, and so be centred; another count or other sizes need another
        // start.
        float x = -378;
        foreach (VipClassType kind in VipBenefitScreen.Classes)
        {
            float size = 72 + 9 * (int)kind;
            // Half the size turns the left edge into a centre and keeps all lower edges at -60:
            // class 1, with size 81, is centred at (-337.5, -19.5). The second value of Floating
            // differs per class, so the emblems don't move in step.
            stairs.Picture(Art.Vip((int)kind, size)).At(x + size / 2, size / 2 - 60).Floating(6, 2.4f + 0.15f * (int)kind);
            x += size;
        }
        stairs.Sparkles(740, 130);
        return stairs;
    }
}
