namespace SlotGame.Popup;

using System.Globalization;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Announces free spins and how many there are.</summary>
public class FreeSpinPopup : FeaturePopup
{
    public Button? start;
    public SoundPlayer? beginSound;
    public FreeSpinTextType freeSpinTextType = FreeSpinTextType.Text;

    /// <summary>For the count as one text.</summary>
    [Authored(Optional = true)] public Text freeSpinCountText;

    /// <summary>For the count with a text for each character, which climb from left to right.</summary>
    public SceneObject? freespinTextRoot;
    public List<Text> freespinTextList = [];
    public float freespinTextWidth = 100;
    public float freespinTextVerticalSpace = 10;

    /// <summary>Moves the whole count when it begins with a character of unusual width.</summary>
    public List<CharacterCalibration> firstCalibrations = [];
    public string freespinTextPrefix = "+";

    /// <summary>For counts that are pictures, each named like its number.</summary>
    public VisibleToggle? visibleToggle;

    /// <summary>Keeps the music down; without one the popup's own is looked for.</summary>
    public Soundproof? soundProof;

    [NotAuthored] public int freeSpinCount;

    public enum FreeSpinTextType
    {
        Text = 0,
        TextList = 1,
        VisibleToggle = 2,
        None = 100,
    }

    public void Initialize(int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        Initialize(enableAutoClose, useVibrate);
        soundProof = soundProof.OrNull() ?? GetComponent<Soundproof>();
        if (soundProof is not null)
            soundProof.Enabled = muteBgm;
        if (start.Exists())
        {
            start.clicked.Remove(Close);
            start.clicked.Add(Close);
        }
        beginSound.OrNull()?.Play();
        this.freeSpinCount = freeSpinCount;
        ShowCount(freeSpinCount.ToString(CultureInfo.InvariantCulture));
    }

    public override void Close()
    {
        start.OrNull()?.clicked.Remove(Close);
        base.Close();
    }

    protected override void OnTimesUp() => Close();

    void ShowCount(string count)
    {
        switch (freeSpinTextType)
        {
            case FreeSpinTextType.Text:
                freeSpinCountText.Content = count;
                break;
            case FreeSpinTextType.TextList when freespinTextRoot.Exists():
                ShowCharacters(freespinTextPrefix + count);
                break;
            case FreeSpinTextType.VisibleToggle:
                visibleToggle.OrNull()?.TurnOnByNameInMultiple(count);
                break;
        }
    }

    void ShowCharacters(string text)
    {
        float left = firstCalibrations.Find(c => text.StartsWith(c.character, StringComparison.Ordinal))?.offsetX ?? 0;
        float middle = (text.Length - 1) / 2f;
        for (int i = 0; i < freespinTextList.Count; i++)
        {
            Text letter = freespinTextList[i];
            letter.SceneObject.SetActive(i < text.Length);
            if (i >= text.Length)
                continue;
            letter.Content = text[i..(i + 1)];
            letter.Transform.LocalPosition = new Vector3(left + freespinTextWidth * (i - middle), freespinTextVerticalSpace * i, 0);
        }
    }

    [AuthoredRecord]
    public class CharacterCalibration
    {
        public string character = "";
        public float offsetX;
    }
}
