namespace Keltro.Lobby;

using System.Globalization;
using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Skin;
using SlotGame.Sound;

/// <summary>
/// The face of a slot's card, which is what the player presses. It holds a poster only while it is seen, since posters are
/// heavy, and can leave its card to be shown elsewhere.
/// </summary>
public class SlotCardSkin : Component, IPointerClick
{
    public Transform? visual;
    public Transform? posterRoot;

    /// <summary>The machine's name, for one that has no poster.</summary>
    public Text? posterFallbakText;
    public SoundPlayer? clickSFX;
    public SoundPlayer? lockSFX;

    /// <summary>Pressed, with the id of its slot.</summary>
    public event Action<string, SlotCardSkin>? OnClick;

    public Transform? Visual => visual;

    public RectTransform CachedRect => RectTransform;

    /// <summary>Whether it can be pressed.</summary>
    public bool Interactable { get; set; } = true;

    public SlotCardInfo? Info { get; private set; }

    public GamePoster? CurrentPoster { get; private set; }

    /// <summary>The card's own one, for a face that has left its card.</summary>
    public SlotCardJackpotPanel? JackpotPanel { get; private set; }

    public string ID => Info?.slotData.slotid ?? "";

    public void UpdateContent(SlotCardJackpotPanel? jackpotPanel, SlotCardInfo info)
    {
        (JackpotPanel, Info) = (jackpotPanel, info);
        UnloadPoster();
        LoadPoster(ID, info.skin);
    }

    /// <summary>The card is about to show something else: until then there is nothing to get a poster for.</summary>
    public void Forget() => Info = null;

    public void LoadPoster(string slotID, SkinType skin) => SetPoster(slotID, GamePosterSystem.Instance.Get(slotID, skin));

    /// <summary>A poster that comes too late is left out.</summary>
    public void SetPoster(string slotID, GamePoster? poster)
    {
        ShowName(null);
        if (slotID != ID)
            return;
        if (poster is null)
        {
            ShowName(int.TryParse(slotID, CultureInfo.InvariantCulture, out int id) ? MyInfo.SlotGame.SlotPresetList?.Find(id)?.name : null);
            return;
        }
        CurrentPoster = poster;
        Transform place = poster.Transform;
        place.SetParent(posterRoot.OrNull() ?? Transform, false);
        (place.LocalPosition, place.LocalScale, place.LocalRotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);
    }

    public void UnloadPoster()
    {
        ShowName(null);
        if (CurrentPoster.Exists())
            GamePosterSystem.InstanceOrNull?.Return(CurrentPoster);
        CurrentPoster = null;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!Interactable)
            return;
        (Info is { lockType: not SlotCardLockType.None } ? lockSFX : clickSFX).OrNull()?.Play();
        OnClick?.Invoke(ID, this);
    }

    protected override void OnEnable()
    {
        if (Info is not null && CurrentPoster is null)
            LoadPoster(ID, Info.skin);
    }

    protected override void OnDisable() => UnloadPoster();

    void ShowName(string? name)
    {
        if (!posterFallbakText.Exists())
            return;
        posterFallbakText.SceneObject.SetActive(name is not null);
        if (name is not null)
            posterFallbakText.Content = name;
    }
}
