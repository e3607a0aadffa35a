/*
 * Dresses three places with vaults to suit the colours of a series and then begins the intro. Show
 * looks for the entry that matches all three flags, keeps it as the current layout and hands its
 * types to the displays. The vault sounds depend on that layout, so a place without a vault stays
 * silent. Two of the callbacks wait in fields until OnStartClose and Hide call them.
 */
namespace SlotGame.Machine.S1049;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Shows the vaults of a series before and after it.</summary>
public sealed class VaultBonusIntro1049 : Intro1049
{
    public VaultDisplay vaultCenter = new();
    public VaultDisplay vaultLeft = new();
    public VaultDisplay vaultRight = new();

    /// <summary>What the vaults bring, which is only told on the way in.</summary>
    public List<SceneObject> promises = [];
    public SoundPlayer vaultAppearSFX;
    public ValutDisplayInfo[] displayInfoList = [];

    Action? onStartClose;
    Action? onClose;
    /// <summary>
    /// Starts as an entry whose places are all None, so the appear methods are silent before the
    /// first Show.
    /// </summary>
    ValutDisplayInfo shown = new();

    public enum VaultDisplayType
    {
        /// <summary>
        /// Has to stay 0, as it is what a new ValutDisplayInfo holds for its places.
        /// </summary>
        None = 0,
        Red = 1,
        Purple = 2,
        Green = 3,
    }

    /// <summary>Shows nothing for a combination that it doesn't know.</summary>
    public void Show(bool isRed, bool isGreen, bool isPurple, Action? onStart, Action? onStartClose, Action? onClose)
    {
        // Stored before the lookup, so Hide calls onClose even when no entry was found and the
        // intro didn't begin.
        this.onStartClose = onStartClose;
        this.onClose = onClose;
        if (Array.Find(displayInfoList, info => info.red == isRed && info.green == isGreen && info.purple == isPurple) is not { } found)
            return;
        shown = found;
        vaultCenter.Set(found.center);
        vaultLeft.Set(found.left);
        vaultRight.Set(found.right);
        Begin(onStart);
    }

    public override void Hide()
    {
        onClose?.Invoke();
        // Cleared so that hiding twice reports the end once per Show.
        onClose = null;
        base.Hide();
    }

    public void OnStartClose() => onStartClose?.Invoke();

    public void OnVaultAppearToCenter() => Announce(shown.center);

    public void OnVaultAppearToLeft() => Announce(shown.left);

    public void OnVaultAppearToRight() => Announce(shown.right);

    void Announce(VaultDisplayType type)
    {
        if (type != VaultDisplayType.None)
            vaultAppearSFX.Play();
    }

    [AuthoredRecord]
    public sealed class VaultDisplay
    {
        public SceneObject red;
        public SceneObject purple;
        public SceneObject green;

        /// <summary>Shown with any of them.</summary>
        public SceneObject[] etc = [];

        public void Set(VaultDisplayType type)
        {
            // The order of the array follows the enum from Red on: Red gives 0, Purple 1, Green 2.
            // None gives -1, which matches no part.
            new[] { red, purple, green }.ShowOnlyAt(type - VaultDisplayType.Red);
            foreach (SceneObject part in etc)
                part.SetActive(type != VaultDisplayType.None);
        }
    }

    [AuthoredRecord]
    public sealed class ValutDisplayInfo
    {
        public bool red;
        public bool purple;
        public bool green;
        public VaultDisplayType center;
        public VaultDisplayType left;
        public VaultDisplayType right;
    }
}
