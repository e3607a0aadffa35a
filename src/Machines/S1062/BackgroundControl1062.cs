/*
 * Switches music, win sounds, animator, reel groups and win panel to suit one SlotMode. Set does
 * the whole change and stores the mode in CurrentMode, which PlayBgm reads to pick its track, then
 * or later. The trigger table and the music table are both indexed by the mode's number, so their
 * order must follow the enum. Other methods pass amounts to the win panel, move it, or toggle the
 * object shown before a big win.
 */
namespace SlotGame.Machine.S1062;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotMode = SlotMachine1062.SlotMode;

/// <summary>Changes all that is seen and heard around the reels with the machine's mode.</summary>
public sealed class BackgroundControl1062 : Component
{
    const int WINSOUND_BASE_INDEX = 0, WINSOUND_FREE_INDEX = 1;
    const string TRIGGER_NORMAL = "Normal", TRIGGER_FREE = "Free", TRIGGER_SPIN_MATCH = "MG01", TRIGGER_COLLECT_WIN = "MG02", TRIGGER_UPGRADE_WIN = "MG03", TRIGGER_MAJOR_WIN = "MG04";

    /// <summary>By mode.</summary>
    static readonly string[] triggers = [TRIGGER_NORMAL, TRIGGER_FREE, TRIGGER_FREE, TRIGGER_SPIN_MATCH, TRIGGER_COLLECT_WIN, TRIGGER_UPGRADE_WIN, TRIGGER_MAJOR_WIN];

    [Plays(TRIGGER_NORMAL, TRIGGER_FREE, TRIGGER_SPIN_MATCH, TRIGGER_COLLECT_WIN, TRIGGER_UPGRADE_WIN, TRIGGER_MAJOR_WIN)] public Animator machineAnimator;
    public Transform potTransform;
    public SceneObject normalReelGroup, spinMatchReelGroup, collectWinReelGroup, upgradeWinReelGroup, majorWinWinReelGroup;
    public SceneObject jackpotHUD, beforeBigWinObject;
    public DisplayToggle[] normalBg = [], freeBg = [];
    public FeatureWinPanel1062 winPanel;
    public CandyPot1062 pot;
    public WinSoundPlayer winSoundPlayer;
    public SoundPlayer baseBGM, freeBGM, spinMatchBGM, collectWinBGM, upgradeWinBGM, majorWinBGM;

    public SlotMode CurrentMode { get; private set; }

    public void Set(SlotMode mode)
    {
        bool isMiniGame = SlotMachine1062.IsMiniGame(mode);
        CurrentMode = mode;
        // Free music that is already playing runs on when a free mode is set, instead of starting
        // over. PlayBgm reads CurrentMode, so that must be set first.
        if (!SlotMachine1062.IsFreeGame(mode) || !freeBGM.IsInPlay())
            PlayBgm();
        // Collect win and upgrade win leave the juke box as the mode before them set it.
        if (mode is not (SlotMode.CollectWin or SlotMode.UpgradeWin))
            winSoundPlayer.SelectJukeBox(mode == SlotMode.Normal ? WINSOUND_BASE_INDEX : WINSOUND_FREE_INDEX);
        machineAnimator.SetTrigger(triggers[(int)mode]);
        normalReelGroup.SetActive(!isMiniGame);
        spinMatchReelGroup.SetActive(mode == SlotMode.SpinMatch);
        collectWinReelGroup.SetActive(mode == SlotMode.CollectWin);
        upgradeWinReelGroup.SetActive(mode == SlotMode.UpgradeWin);
        majorWinWinReelGroup.SetActive(mode == SlotMode.MajorWin);
        jackpotHUD.SetActive(!isMiniGame);
        // The comparison relies on the enum's order: only modes below Free hide the panel.
        winPanel.Show(mode >= SlotMode.Free);
        winPanel.Reset();
        Array.ForEach(normalBg, part => part.SetOn(mode == SlotMode.Normal));
        Array.ForEach(freeBg, part => part.SetOn(mode != SlotMode.Normal));
    }

    public void PlayBgm() => ((SoundPlayer[])[baseBGM, freeBGM, freeBGM, spinMatchBGM, collectWinBGM, upgradeWinBGM, majorWinBGM])[(int)CurrentMode].Play();

    public void PlayFreeBgm() => freeBGM.Play();

    public void SetWinPanel(Transform root)
    {
        // With false the panel keeps its local values under the new root, so position and scale
        // are then set by hand; its local rotation stays as it was.
        winPanel.Transform.SetParent(root, false);
        winPanel.Transform.LocalPosition = Vector3.Zero;
        winPanel.Transform.LocalScale = Vector3.One;
    }

    public void SetWin(long coins, float duration) => winPanel.SetWin(coins, duration);

    public void SetTotalWin(long coins, float duration) => winPanel.SetTotalWin(coins, duration);

    public Vector3 GetPotPosition() => potTransform.Position;

    public void ShowBeforeBigWin() => beforeBigWinObject.SetActive(true);

    public void HideBeforeBigWIn() => beforeBigWinObject.SetActive(false);
}
