/*
 * Switches the reel's motion settings by pasting a stored set into it; Awake first saves the
 * reel's own values so that SetDefault can bring them back.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Keeps other motion settings for the reel beside it.</summary>
public sealed class VerticalReelSpinTranstion : Component
{
    public List<VerticalReelSpinTranstionInfo> settings = [];

    VerticalReel? verticalReel;

    /// <summary>The reel's own.</summary>
    VerticalReelSpinTranstionInfo originInfo;

    public int Count() => settings.Count;

    /// <summary>Does nothing for an index that isn't there.</summary>
    public void Set(int index)
    {
        // Sections that this setting leaves disabled keep what an earlier one gave the reel, until
        // SetDefault.
        if (index >= 0 && index < settings.Count)
            settings[index].Paste(verticalReel);
    }

    public void SetDefault() => originInfo.Paste(verticalReel);

    public void AddSetting(VerticalReelSpinTranstionInfo info)
    {
        // Compared by reference, so two entries with equal values both stay.
        if (!settings.Contains(info))
            settings.Add(info);
    }

    public void RemoveSetting(VerticalReelSpinTranstionInfo info) => settings.Remove(info);

    protected override void Awake()
    {
        verticalReel = GetComponent<VerticalReel>();
        originInfo = new VerticalReelSpinTranstionInfo(verticalReel, true);
    }
}
