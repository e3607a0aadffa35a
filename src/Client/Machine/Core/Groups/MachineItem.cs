namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// One reel window of a machine with everything that belongs to it. While it sleeps, no spin and no loop over the items
/// reaches it.
/// </summary>
public sealed partial class MachineItem : Component, IComparable
{
    /// <summary>The item's place among its machine's.</summary>
    public int index;

    public ReelGroup? baseReelGroup;

    /// <summary>Without a reel group the first one below the item is taken.</summary>
    public bool reelGroupAutoSetup = true;

    public DimPanel? dimPanel;

    /// <summary>Without a panel the first one below the item is taken.</summary>
    public bool dimPanelAutoSetup = true;

    ReelGroup? overrideReelGroup;
    SlotMachineInfo info;

    public ReelGroupHelper ReelGroupHelper { get; private set; } = null!;

    public ReelStripHelper ReelStripHelper { get; private set; } = null!;

    public PaylinesHelper PaylinesHelper { get; private set; } = null!;

    public Transform CachedTransform => Transform;

    public bool IsSleeping { get; private set; }

    /// <summary>The group that has taken the place of the item's own, or that one.</summary>
    public ReelGroup reelGroup => overrideReelGroup.OrNull() ?? baseReelGroup!;

    public void Setup(SlotMachineInfo info)
    {
        this.info = info;
        SetupReelGroup();
        SetupDimPannel();
        ReelStripHelper = new ReelStripHelper();
        ReelGroupHelper = new ReelGroupHelper(reelGroup);
        SetupPaylines(info);
    }

    public void SetupReelGroup()
    {
        if (reelGroupAutoSetup && !baseReelGroup.Exists())
            baseReelGroup = GetComponentInChildren<ReelGroup>(true);
    }

    /// <summary>A panel without pictures is as good as none.</summary>
    public void SetupDimPannel()
    {
        if (dimPanelAutoSetup && !dimPanel.Exists())
            dimPanel = GetComponentInChildren<DimPanel>(true);
        if (dimPanel.OrNull()?.GetCount() == 0)
            dimPanel = null;
    }

    /// <summary>Tells everybody below the item the machine's paylines, each a table of its own.</summary>
    public void SetupPaylines(SlotMachineInfo info)
    {
        List<Paylines> drawers = GetComponentsInChildren<Paylines>();
        foreach (IPaylinesDataSetter receiver in GetComponentsInChildren<IPaylinesDataSetter>(true))
        {
            if (receiver is Paylines && drawers.Count == 0)
                continue;
            List<List<int>> table = [];
            for (int i = 0; i < info.GetPaylinesCount(); i++)
                table.Add([.. info.GetPayline(i)]);
            receiver.SetPaylinesData(info.IsAllWays(), table);
        }
        PaylinesHelper = new PaylinesHelper(drawers);
    }

    /// <summary>Works on another reel group from now on.</summary>
    /// <param name="setActive">Shows that one and hides the item's own.</param>
    public void SetOverrideReelGroup(ReelGroup newReelGroup, bool setActive)
    {
        if (newReelGroup == overrideReelGroup)
            return;
        overrideReelGroup = newReelGroup;
        if (setActive)
        {
            baseReelGroup.OrNull()?.SceneObject.SetActive(false);
            newReelGroup.SceneObject.SetActive(true);
        }
        ReelGroupHelper.SetReelGroup(newReelGroup);
    }

    /// <summary>Works on its own reel group again.</summary>
    /// <param name="setActive">Shows it and hides the other one.</param>
    public void ClearOverrideReelGroup(bool setActive)
    {
        if (!overrideReelGroup.Exists())
            return;
        if (setActive)
        {
            baseReelGroup.OrNull()?.SceneObject.SetActive(true);
            overrideReelGroup.SceneObject.SetActive(false);
        }
        overrideReelGroup = null;
        ReelGroupHelper.SetReelGroup(baseReelGroup!);
    }

    public void Sleep() => IsSleeping = true;

    public void WakeUp() => IsSleeping = false;

    public void ShowDimPanel() => dimPanel.OrNull()?.Show();

    public void HideDimPanel() => dimPanel.OrNull()?.Hide();

    /// <summary>By the names of their objects.</summary>
    public int CompareTo(object? other) => other is MachineItem item
        ? string.CompareOrdinal(Name, item.Name)
        : throw new ArgumentException("The comparison target must be MachineItem");
}
