namespace Pelmora.Content;

using System.Reflection;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>
/// A popup of any class in a machine's dress, with the parts that its fields ask for. A number or button that nobody asks for isn't
/// there. The fields of the shared popup classes are assigned already.
/// </summary>
public sealed class Card<T> where T : PopupBehaviour, new()
{
    readonly Celebration show;
    readonly float seconds;

    /// <param name="seconds">After them the popup goes on by itself.</param>
    /// <param name="opening">How long <see cref="Open"/> lasts.</param>
    internal Card(string name, bool upright, float seconds, float opening)
    {
        Popup = Template.Ui<T>(name);
        show = new Celebration(Popup, upright);
        this.seconds = seconds;
        Open = new Clip("Climb", opening);
    }

    public T Popup { get; }

    /// <summary>For further things to be seen.</summary>
    public RectTransform Front => show.Front;

    /// <summary>Plays once the popup is lit, for at least two seconds: the place for the calls that its code waits for.</summary>
    public Clip Open { get; }

    /// <summary>Plays for half a second before the popup goes.</summary>
    public Clip Close { get; } = new("Close", 0.5f);

    /// <summary>Further states of <see cref="Animator"/>.</summary>
    public List<Clip> States { get; } = [];

    public Animator Animator => show.Animator;

    /// <summary>The count of spins or the coins. Give it its content if the class doesn't.</summary>
    public Text Number => field ??= MakeNumber();

    /// <summary>Bind it with <c>Click</c> unless the class listens to it.</summary>
    public Button Button => field ??= show.AddMainButton(ButtonWords);

    public Button Share => field ??= show.AddShareButton();

    /// <summary>A line under the number.</summary>
    public Text Caption => field ??= show.AddCaption();

    /// <summary>Plays by itself unless it is asked for.</summary>
    public SoundPlayer Fanfare
    {
        get
        {
            Music.triggerType = AudioTriggerType.None;
            return Music;
        }
    }

    /// <summary>Soft music from the end of the fanfare on; off where the class brings the machine's music back.</summary>
    public bool HasAfterglow { get; set; } = true;

    /// <summary>Closes the popup; in a feature popup that has its own answer to it, it only tells that the time is up.</summary>
    public PopupAutoCloser AutoCloser => field ??= Popup.Add<PopupAutoCloser>().With(closer =>
    {
        closer.duration = seconds;
        closer.type = AnswersTimesUp ? PopupClosingType.External : PopupClosingType.Self;
    });

    /// <summary>Whether the machine's own wipe comes right after the card, which then just fades: one thing that shuts is enough.</summary>
    public bool IsBeforeWipe { get; set; }

    /// <summary>On a jackpot's card: name, colour and light of each grade, in the sheet's order and under its names.</summary>
    public VisibleToggle Grades { get; internal set; } = null!;

    internal Celebration Show => show;

    internal Func<Text> MakeNumber { get; set; } = null!;

    /// <summary>Adds to <see cref="Close"/> how the stage goes.</summary>
    internal Action? Leave { get; set; }

    internal string ButtonWords { get; init; } = "COLLECT";

    internal SoundPlayer Music { get; set; } = null!;

    /// <summary>Seconds in which coins count up.</summary>
    internal float Counting { get; set; }

    /// <summary>When the buttons come.</summary>
    internal float Ready { get; init; } = 0.6f;

    static bool AnswersTimesUp => typeof(T).GetMethod("OnTimesUp", BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public) is { } answer
        && answer.DeclaringType != typeof(FeaturePopup);

    internal T Finish(Action<Card<T>>? wire)
    {
        AssignSharedFields();
        wire?.Invoke(this);
        Leave?.Invoke();
        show.Play(Open, Close, Ready, [.. States]);
        if (HasAfterglow)
            AddAfterglow();
        return Popup;
    }

    /// <summary>Nobody celebrates in silence: the machine's music is down, or has been stopped for good.</summary>
    void AddAfterglow()
    {
        const float Blending = 0.8f;
        AfterglowPlayer glow = Popup.Child<AfterglowPlayer>("afterglow");
        glow.audioItems[0].value = Sounds.Afterglow;
        glow.playType = SoundPlayType.Loop;
        glow.stopWhenDisabled = true;
        glow.volume = 0.7f;
        glow.longestWait = Math.Max(0, (Music?.delay ?? 0) + Sounds.LengthOf(Music?.AudioClip) - Blending);
        glow.fadeIn = Blending;
        glow.fadeOut = Blending;
    }

    void AssignSharedFields()
    {
        if (Popup is FeaturePopup feature)
            feature.popupAutoCloser = AutoCloser;
        switch (Popup)
        {
            case FreeSpinPopup free:
                free.freeSpinCountText = Number;
                free.start = free is ExtraSpinPopup ? null : Button;
                free.beginSound = Fanfare;
                break;
            case ResultWinPopup result:
                result.countingDuration = Counting;
                result.coinsText = Number;
                result.confirm = Button;
                result.share = Share;
                result.beginSound = Fanfare;
                break;
            case ResultLosePopup lost:
                lost.confirm = Button;
                lost.soundPlayer = Fanfare;
                break;
            case BigWinPopup win:
                win.coinsText = Number.Counting(Counting);
                win.confirm = Button;
                win.share = Share;
                win.buttonActivationDelay = Ready + 0.3f;
                win.autoCloseTime = seconds;
                win.winSoundOrigin = Fanfare;
                win.winSoundNew = win.Sound(Sounds.CoinShower);
                win.skipSound = win.Sound(Sounds.CountEnd);
                break;
        }
    }
}
