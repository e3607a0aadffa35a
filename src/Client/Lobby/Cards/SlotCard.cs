namespace Keltro.Lobby;

using Pelmora.Engine;
using SlotGame.Skin;

/// <summary>The tile of one slot, in the lobby and wherever else a slot is shown.</summary>
public class SlotCard : Component
{
    public SlotCardSkin defaultSkin;

    /// <summary>For seasons. A season without a face of its own leaves the card as it is.</summary>
    public SkinInfo[] otherSkins = [];
    public SlotCardJackpotPanel? jackpotPanel;
    public SlotCardTagPanel? tagPanel;
    public SlotCardLockPanel? lockPanel;

    public RectTransform CachedRect => RectTransform;

    public SlotCardInfo? Info { get; private set; }

    /// <summary>The face that is shown.</summary>
    public SlotCardSkin? CurrentSkin { get; private set; }

    public SlotCardJackpotPanel? JackpotPanel => jackpotPanel;

    public string ID => Info?.slotData.slotid ?? "";

    /// <param name="jackpotRollingInfo">The slot's jackpots; without them the card shows none.</param>
    public void SetInfo(SlotCardInfo info, JackpotRollingInfo? jackpotRollingInfo)
    {
        Info = info;
        SlotCardSkin skin = CurrentSkin = FindSkin(info.skin);
        defaultSkin.SceneObject.SetActive(skin == defaultSkin);
        foreach (SkinInfo other in otherSkins)
            other.target.SceneObject.SetActive(skin == other.target);
        skin.UpdateContent(jackpotPanel, info);
        jackpotPanel.OrNull()?.UpdateContent(ID, info.jackpotProgs, jackpotRollingInfo);
        tagPanel.OrNull()?.UpdateContent(info.tagType);
        lockPanel.OrNull()?.UpdateContent(info.lockType, info.lockLevel);
    }

    SlotCardSkin FindSkin(SkinType type) =>
        type == SkinType.None ? defaultSkin : Array.Find(otherSkins, other => other.skinType == type)?.target ?? defaultSkin;

    [AuthoredRecord]
    public class SkinInfo
    {
        public SkinType skinType;
        public SlotCardSkin target;
    }
}
